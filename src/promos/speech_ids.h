#pragma once

/// The speeches that open a match, by number. promo_catalogue_table.cpp tells what each is about.
namespace SpeechId {
enum : int {
    ExplainRules = 201, WorldContender, InterContender, TagContender, GuestReferee, CorruptReferee, InterPromotional, CharityAppeal, MemorialTribute,
    ReturnFromInjury, DrugScandal, Farewell, GoodRiddance, NewcomersGoals, BringingThunder, NotWelcome, NewManagement, TeamFormation, StableFormation,
    GuestPartner, OddCouple, Outnumbered, GoingSolo, WonLastTime, LostLastTime, FriendlyRivalry, TaleOfTheTape, WeakChampion, FaceTurn, HeelTurn,
    UndefeatedStreak, UnfairDefence, NonTitleMatch, FriendTheft, ThreesACrowd, EnemyByAssociation, Avenger, ProductPlacement, BribeOpponent,
    BribedByOpponent, Wager, BribeReferee, ShootOnCompany, CentreOfAttention, SetupAllAlong, InterferenceBoast, InsultCity, InsultCostume, InsultName,
    InsultMoves, MultipleFalls, PriceComparison, CriticizeManager, CriticizePartner, RelishHandicap, AskAudience, Prejudice, FemmeFatale,
    QueenOfTheRing, ShootFight, PlayByTheRules, HardcoreHeaven, SteelCage, EmptyArena, OutOfTheShadows, Deadweight, BlameForLoss, AntiBullying,
    DontTryAtHome, KissItGoodbye, CelebrityGuest, HollywoodBigshot, InternetDarling, FaceCelebration, HeelCelebration, TeamCelebration,
    IntroduceChampion, NoRespect, CallOutEnemy, BiggestThreat, CallOutWorldChampion, CallOutInterChampion, CallOutTagChampions, MakingUpNumbers,
    BookerWrestles, BookerVendetta, DefeatedLastOpponent, LostToLastOpponent, FirstDayAtSchool, NewKid, OutOfTheCloset
};
}  // namespace SpeechId
