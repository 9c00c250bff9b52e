#pragma once
#include "bodies/depth_list.h"
#include "bodies/frame_table.h"
#include "bodies/player_record.h"

/// The people of the scene, by slot: wrestlers first, then referees, then managers and extras.
struct BodiesState : FrameTable, DepthList {
    Table<PlayerRecord> players;
    int no_plays = 0;
    ListFrom1<Clip, 60> menuPortrait;  ///< heads that a screen asked for
    int no_portraits = 0;
};
