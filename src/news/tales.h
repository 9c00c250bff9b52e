#pragma once

/// What a match leaves to tell of somebody: charEvent, and eEvent of his page. Above 0 are the news of the week.
namespace Tale {
enum : int {
    NothingNew = 0,

    // Of who won. Who lost has the same, and asLoser
    Wins = -1, BeatsMany = -2, MajorNight = -3, Upset = -4, Squash = -5, WorldTitle = -6, InterTitle = -7, TagTitles = -8, BeatsHouse = -9,
    LastsLonger = -10, GetsExposure = -11, ActsInMovie = -12, ClientWins = -13,

    GreatMatch = -14, PoorMatch = -15, GrowingPains = -18, GlassCeiling = -19, BailsOut = -20, JobsAgain = -31, WonBrawl = -35, LostBrawl = -34,
    LastsToEnd = -36, Eliminates = -37,
    FalseAlarm = -40, Injured = -41, BadlyInjured = -42, Paralyzed = -43, Dies = -44, Stitches = -45, Exhausted = -46,
    HasNoHair = -59, LosesHair = -60, MustLeave = -61, Interferes = -62, Turns = -63, BannedMove = -64, Endorses = -65,
    Overworked = -66, WorksInjured = -67, TalksNonsense = -68, StumblesOverWords = -69, SpeaksOut = -70,
    WalksOut = -71, GoesHome = -72, MakesEnemy = -73, MakesFriend = -74, Sidelined = -75, ComesOut = -76
};
constexpr int asLoser = -20;
constexpr int statRose = -100;  ///< less the number of the stat
}  // namespace Tale
