/*
 * Gives the screens fixed numbers, which ScreenState::screen holds and which other code compares,
 * as the sounds do to tell a match from a meeting.
 */
#pragma once

/// The numbers by which screens name the next one.
namespace Screen {
enum : int {
    PoseEditor = -1,
    Loader = 0,
    // The same number as Loader, so one switch cannot have a case for each.
    Quit = 0,
    Title = 1,
    Options = 2,
    Display = 3,
    Language = 4,
    Controls = 8,
    Calibration = 9,
    RosterSelect = 10,
    CharacterSelect = 11,
    Preview = 12,
    CardSelect = 13,
    Rules = 14,
    Props = 15,
    Arena = 16,
    Search = 17,
    Calendar = 20,
    News = 21,
    Finances = 22,
    NewDate = 23,
    Feed = 24,
    Charts = 25,
    Match = 50,
    Editor = 60,
    Training = 61,
    Meeting = 70,
    Negotiations = 71,
    AdWall = 100,
    Advert = 101,
};
}  // namespace Screen
