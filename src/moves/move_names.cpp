/*
 * Turns the number of a grapple or strike into its English name. Grapples sit in two dense tables,
 * indexed by the number less 210 or 410, while strikes sit in families that carry their own first
 * number. MoveName tries the tables first and then the families, and answers with an empty string
 * where it finds no name. The grapple tables follow the enum in move_ids.h entry by entry, so the
 * two must change together.
 */
#include "moves/move_names.h"

namespace {

/// Standing grapples from 210 on.
constexpr const char* grapples[] = {
    "Irish Whip", "Body Slam", "Shoulder Boulder", "Shoulder Face Drop", "Shoulder Knee Strike", "Samoan Drop", "Drag", "", "Suplex",
    "Stalling Suplex", "Snap Suplex", "Brainbuster", "Stalling Brainbuster", "German Suplex", "Sleeper Hold", "Piledriver", "Powerbomb",
    "Sitting Powerbomb", "Press Slam", "Powerslam", "Sitting Facebuster", "Falling Facebuster", "Underhook Facebuster", "Suplex Slam",
    "Suplex Piledriver", "Suplex Powerbomb", "Suplex Sitting Powerbomb", "Suplex Shoulder Drop", "Shoulder Facebuster", "Shoulder Press",
    "Suplex Facebuster", "Powerbomb Facebuster", "Powerbomb Piledriver", "Suplex Powerslam", "Shoulder Powerslam", "Powerbomb Powerslam",
    "Powerbomb Pancake", "Powerbomb GTS", "Powerbomb Press", "Powerbomb F5", "Powerbomb Suplex", "Press Powerslam", "Press Facebuster",
    "Press GTS", "Press Shoulder Drop", "Press F5", "Press Suplex", "Suplex GTS", "Suplex F5", "Suplex Press Slam", "Shoulder Suplex",
    "Press German Suplex", "Back Suplex", "German Back Suplex", "DDT", "Tornado DDT", "Atomic Drop", "Headlock", "Bulldog",
    "Abdominal Stretch", "Bear Hug", "Back Suplex Powerbomb", "Back Suplex Facebuster", "Powerbomb Back Suplex", "Powerbomb Atomic Drop",
    "Powerbomb DDT", "Press DDT", "Suplex DDT", "Shoulder DDT", "Shoulder Bulldog", "Press Piledriver", "Hurricanranna", "Leaping Pancake",
    "Leaping DDT", "Leaping Bulldog", "Northern Lights Suplex", "Belly-To-Belly Suplex", "Shoulder Northern Lights",
    "Shoulder Belly-To-Belly", "Powerbomb Northern Lights", "Powerbomb Belly-To-Belly", "Powerbomb Choke Slam", "Powerbomb Rock Bottom",
    "Fisherman's Suplex", "Collar Bone Slam", "Choke Slam", "Choke Spike Slam", "Choke Powerbomb", "Choke DDT", "Choke Shoulder Drop",
    "Choke Northern Lights", "Choke Press", "Choke Powerslam", "Choke Facebuster", "Shoulder Choke Slam", "Shoulder Rock Bottom",
    "Full Nelson", "Full Nelson Suplex", "Cobra Clutch", "Skull Crusher", "Tiger Suplex", "Underhook Suplex", "Underhook Powerbomb",
    "Underhook DDT", "Underhook Piledriver", "Underhook Pancake", "Cradle DDT", "Arm Bar", "Hammer Lock", "Snapmare", "Shoulder Snapmare",
    "Powerbomb Snapmare", "Suplex Snapmare", "Press Snapmare", "Tombstone", "Shoulder Tombstone", "Press Tombstone", "Suplex Tombstone",
    "Scoop Tombstone", "Shoulder Breaker", "Shoulder Snapmare", "Inverted Piledriver", "Backbreaker", "Corvane Driver", "Choke Backbreaker",
    "Powerbomb Backbreaker", "Press Backbreaker", "Code Breaker", "Spear", "Grab Legs", "Dragon Screw", "Headlock Takedown",
    "Back Body Drop", "Plancha", "Pellgrave Press", "Sunset Flip", "Sunset Piledriver", "Schoolboy Roll-Up", "Small Package",
    "Suplex Takedown", "Dragon Sleeper", "Reverse Suplex", "Reverse DDT", "High Reverse DDT", "Side Slam", "Side Backbreaker",
    "Reverse Hurricanranna", "Victory Roll", "Leapfrog Bulldog", "Spinebuster", "Inverted Atomic Drop", "Test Of Strength", "Burning Hammer",
    "Gutwrench Suplex", "Reverse Shoulder Breaker", "Dominator", "Crucifix Powerbomb", "Backslide", "Sitting Neckbreaker",
    "Falling Neckbreaker", "Falling Clothesline", "Step Through Neckbreaker", "Shoulder Neckbreaker", "Skyscraper Powerbomb",
    "Crucifix Sitting Powerbomb", "Jumping Facebuster", "Powerbomb X-Factor", "Arm Drag", "Flying Crossbody", "Seated Roll-Up",
    "Monkey Flip", "Russian Legsweep"};

/// Grapples on the ground from 410 on.
constexpr const char* groundGrapples[] = {
    "Drag Up By Head", "Drag Up By Feet", "Sharpshooter", "Anaconda Vice", "Sleeper Hold", "Elevated Crab", "Figure 4 Leglock",
    "Crossface Clutch", "Camel Clutch", "Leg Stretch", "Ankle Lock", "Surfboard", "Boston Crab", "Half Crab", "Mounted Punches",
    "Choke Hold", "Triangle Hold", "Arm Bar", "Front Face Lock", "Lying Headlock", "Dragon Sleeper", "Chin Lock", "Bow & Arrow", "Slingshot",
    "Groin Stomp", "Groin Kick", "Head Snap"};

// Strikes are numbered in groups a hundred apart, so each group keeps its first number beside its
// names, which spares one table with long gaps.
struct Strikes {
    int first;
    // A family with fewer than twenty names leaves the rest as null pointers. The 20 is repeated
    // in MoveName and must change with it.
    const char* names[20];
};
// The place in the list is the number: Superman Punch is 1119 in the second family and 1320 in the
// last. That last family fills all twenty places, so one more strike there needs a larger array.
constexpr Strikes strikes[] = {
    {1001, {"Punch", "Kick", "Heavy Punch", "Slap", "Left Jab", "Right Jab", "Chop", "High Kick", "Side Kick", "Low Punch", "Left Hook", "Rear Kick",
            "Right Uppercut", "Left Uppercut", "Left Hammer", "Right Hammer", "Right Palm", "Left Palm"}},
    {1101, {"Dropkick", "Double Axe-Handle", "Brogue Kick", "Spinning Punch", "Clothesline", "Flying Clothesline", "Shoulder Block",
            "Spinning Heel Kick", "Super Kick", "Flying Kick", "Big Boot", "Spear", "Headbutt", "High Knee", "Palm Strike", "Shove", "Spit",
            "Front Dropkick", "Superman Punch"}},
    {1201, {"Stomp", "Leg Drop", "Double Axe-Handle", "Moonsault", "Swanton Bomb", "Splash", "Kick", "Forward Elbow Drop", "Elbow Drop",
            "Reverse Elbow Drop", "Knee Drop", "Shooting Star Press", "450 Splash", "Frog Splash"}},
    {1301, {"Leg Drop", "Dropkick", "Double Axe-Handle", "Moonsault", "Swanton Bomb", "Splash", "Elbow Drop", "Reverse Elbow Drop", "Knee Drop",
            "Shooting Star Press", "450 Splash", "Frog Splash", "Flying Clothesline", "Reverse 450 Splash", "Somersault Senton",
            "Somersault Leg Drop", "Shoulder Block", "Spinning Heel Kick", "Front Dropkick", "Superman Punch"}},
};

}  // namespace

std::string MoveName(int id) {
    // The table covers 210 to 381, so 264 reads entry 54, DDT. RollIn, 217, has an empty entry
    // that keeps the later names in step. The cast makes the comparison signed, like id.
    if (id >= 210 && id - 210 < static_cast<int>(std::size(grapples))) return grapples[id - 210];
    // 414 reads entry 4, Sleeper Hold, the same words that 224 gives for the standing hold, so a
    // name can't be turned back into one number.
    if (id >= 410 && id - 410 < static_cast<int>(std::size(groundGrapples))) return groundGrapples[id - 410];
    // The null test matters, as a std::string must not be built from a null pointer: 1120 lies
    // within its family's twenty places but has no name, so the search goes on and ends below. The
    // ranges don't overlap, so at most one family matches.
    for (const Strikes& family : strikes)
        if (id >= family.first && id - family.first < 20 && family.names[id - family.first]) return family.names[id - family.first];
    // Also the answer for 0 and for the gaps between the runs, such as 382 to 409, so callers may
    // pass any of these numbers.
    return "";
}
