/*
 * Holds the words shown for the codes of a match, each table indexed directly by its code. The
 * order of the entries must therefore follow the enums in match_state.h wherever there is one. A
 * table with too many words does not compile, but one with too few ends in null pointers without a
 * warning.
 */
#include "match/match_words.h"

// By Preset, from Training at 0 to NoDisqualification at 25.
const std::array<const char*, 26> textMatch{
    "Training Session", "Confrontation", "One On One", "Best Of Three", "Iron Man", "Last Laugh", "Submission", "Last Man Standing",
    "To The Death", "First Blood", "Fist Fight", "Shoot Fight", "Triple Threat", "Handicap", "Tag Team", "Tag Elimination",
    "Simultaneous Tag", "War", "Elimination", "Battle Royal", "Countdown Battle Royal", "Countdown Elimination", "Escape To Victory",
    "Furniture Smash", "Sumo Contest", "No Disqualification"};
const std::array<const char*, 33> textGimmick{
    "", "Hardcore", "Furniture Smash", "Steel Cage", "Empty Arena", "Locked Cell", "Hair Vs Hair", "Loser Leaves", "Race Against Time",
    "Multiple Referee", "Guest Referee", "Mystery Guest", "Handicap", "Backstage", "No Ring", "Furniture Mix", "Tag Team", "Team",
    "Fisticuffs", "Submission", "To The Death", "First Blood", "Torture Chamber", "Non Title", "Guest Manager", "Ropeless Ring",
    "Ropeless Cage", "Barbed Wire", "Exploding", "Exploding Barbed Wire", "Inferno", "Blackout", "Disco"};
// By Aim; its code 2, for instance, is BestOfThree.
const std::array<const char*, 6> textAim{
    "Aimless", "First Fall Wins", "Best Of Three", "Most Falls Wins", "Last Fall Wins", "Elimination"};
const std::array<const char*, 3> textRules{
    "Hardcore", "Inside Ring", "Strict"};
// By Teams from 0 on. Countdown is -1 and has no word, so it must be caught before the lookup.
const std::array<const char*, 3> textFormat{
    "Individuals", "Teams", "Tag Teams"};
const std::array<const char*, 2> textIgnore{
    "Ignore", "Count"};
// By KnockOuts.
const std::array<const char*, 3> textKOs{
    "Ignore", "No Health", "10 Count"};
// By CountOuts.
const std::array<const char*, 5> textCountOuts{
    "Ignore", "Fast 10 Count", "Slow 10 Count", "Elimination", "Victory"};
// By Reward from 0 to 6 only. NonTitle at -1 and the title shots from 7 on lie outside the table.
const std::array<const char*, 7> textReward{
    "Acknowledge Titles", "Crown New World", "Crown New Inter", "Crown New Tags", "Trophy", "Hair Vs Hair", "Loser Leaves"};
const std::array<const char*, 3> textLayout{
    "Random", "Outside", "Inside"};
const std::array<const char*, 5> textCage{
    "None", "Silver Steel", "Black Steel", "Blue Steel", "Random"};
const std::array<const char*, 13> textLight{
    "Normal", "Blackout", "Dark", "Fast Disco", "Smooth Disco", "Fast Murkiness", "Smooth Murkiness", "Red", "Green", "Blue", "Pink", "Yellow", "White"};
const std::array<const char*, 6> textArenaFilter{
    "Normal", "Barbed Wire", "Ropeless", "No Ring", "Backstage", "No Crowd"};
