#pragma once
#include "bodies/depth_list.h"
#include "bodies/frame_table.h"
#include "bodies/player_record.h"

/// A health meter of the match: whom it shows.
struct MeterRecord {
    static constexpr const char* kind = "The health meters";
    int id = 0;
    int meterFoc = 0, meterOldFoc = 0;
};

/// The people of the scene, by slot: wrestlers first, then referees, then managers and extras.
struct BodiesState : FrameTable, DepthList {
    Table<PlayerRecord> players;
    int no_plays = 0;
    Table<MeterRecord> meters{2};
    ListFrom1<Clip, 60> menuPortrait;  ///< heads that a screen asked for
    int no_portraits = 0;
};
