#include "news/week/locker_room.h"
#include "news/week/story_list.h"

const Stories lockerRoomStories{

{82, "Battle Of Wills", With(Relation::Manager), Facing, CasualSecond, Says(
    "{name} has fallen out with {his} manager, {other}. Both say that they made the other one.",
    "{name} has fallen out with {his} manager, {other}, about who carries whose bag."),
    FallOut, Attitude(-1), Happiness(-1)},

};
