#pragma once
#include "bodies/figure/depth_list.h"
#include "bodies/figure/frame_table.h"
#include "bodies/figure/grips.h"
#include "bodies/player_record.h"

/// A health meter of the match: whom it shows.
struct MeterRecord {
    static constexpr const char* kind = "The health meters";
    int id = 0;
    Clip meter, meterPortrait;
    int meterFoc = 0;
    int meterOldFoc = 0;  ///< 0 while it is hidden: what it shows is new when it comes back
};

/// The people of the scene, by slot: wrestlers first, then referees, then managers and extras.
struct BodiesState : FrameTable, GripTable, DepthList {
    Table<PlayerRecord> players;
    int no_plays = 0;
    Table<MeterRecord, 2> meters;
    ListFrom1<Clip, 60> menuPortrait;  ///< heads that a screen asked for
};
