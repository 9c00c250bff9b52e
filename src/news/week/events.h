#pragma once

/// What the week's news tell: numbers for AddEvent. Their words stand in the tables of this folder.
namespace Week {
enum : int {
    // A person: wounds and deaths, in a match that nobody played and outside the ring
    InjuredInMatch = 1, InjuredInAccident = 5, DiesOfDrugs = 9, IsKilled = 10, TakesOwnLife = 11, DiesOfAge = 12,
    Recovers = 13, Stripped = 13,  ///< of a title: more by the number of its belt
    Worsens = 17, Improves = 18,

    // His work
    ContractEnds = 20, CanBePoached = 21, Renews = 22, MovesOn = 23, Released = 24, Retires = 25, Bought = 26, Discovered = 27, Returns = 28,
    WelcomesFriend = 30, MeetsEnemyAgain = 31, GladEnemyLeft = 32, MissesFriend = 33, Arrives = 34,

    // His body and form
    Peaks = 40, FallsIll = 41, FeelsGreat = 42, Grows = 43, Shrinks = 44, GainsWeight = 45, LosesWeight = 46,
    StatRose = 46, StatFell = 54,  ///< more by the number of the stat
    ComesOut = 63,

    // His friends and enemies
    HiresManager = 80, LeavesManager = 81, FightsManager = 82, FindsPartner = 83, LeavesPartner = 84, FightsPartner = 85,
    LiftedByTie = 85, HeldDownByTie = 88, TurnedByTie = 97,  ///< more by the number of the tie: manager, partner, friend
    MakesFriend = 92, MakesEnemy = 93, LosesFriend = 94, MakesPeace = 95, Turns = 96, TurnedByFans = 97,

    // What a booker hears of his own people
    Benched = 101, NoShow = 102, Drunk = 103, TooOldToTrain = 104, HurtInTraining = 105, FightsBackstage = 106, Ridiculed = 107, Overheard = 108, FeudGoesCold = 109,

    // A house
    NewBooker = 200, NewWorldChampion = 201, LosesWorldTitle = 202, NewInterChampion = 203, LosesInterTitle = 204, NewTagChampions = 205, LoseTagTitles = 206,
    AdoptsPolicy = 207, DropsPolicy = 208, Leads = 209, HousePoll = 210,
    CancelsShow = 220, IsChallenged = 221, Charity = 222, Tour = 223, Trails = 224, GainsViewers = 225, LosesViewers = 226, ChampionDraws = 227, ChampionFails = 228,
    ChampionVisits = 229, BansMove = 230, AllowsMove = 231, WorldTitleVacant = 232, InterTitleVacant = 233, TagTitlesVacant = 234, NewOwner = 235,

    // The industry
    WorldPoll = 300, MemorialShow = 310, GoodYear = 311, BadYear = 312, TicketsRise = 313, TicketsFall = 314,

    // The player
    NewYear = 400, YearInReview = 401, OnMission = 402, Booked = 403, MatchCancelled = 404, OpponentBacksOut = 405, EndedCareer = 406, KilledOpponent = 407,
    LacksExposure = 408, GoesViral = 409, MatchOfYear = 410, ShowOfYear = 411, Millionaire = 413
};
}  // namespace Week
