/*
 * Gives lessons, opening speeches and angles one shared row of numbers, so that a single int such
 * as matchPromo can hold any of them and its range tells the kind. NoticeEnd, for one, asks the
 * last two ranges whether the words must change. Both enums count up from their first entry, so an
 * insertion renumbers everything after it.
 */
#pragma once
#include "core/range.h"

/// What is said in the ring, by number.
constexpr Range lessonSpeeches{101, 123}, openingSpeeches{201, 299}, angleSpeeches{301, 350};
// Lesson 1 gives 101 and lesson 23 gives 123, the ends of lessonSpeeches; the argument is not
// checked.
constexpr int SpeechOfLesson(int lesson) { return 100 + lesson; }

/// The speeches that open a match, by number. promo_catalogue_table.cpp tells what each is about.
namespace SpeechId {
// The count ends with OutOfTheCloset at 291, which leaves room below 299. HeelCelebration must
// stay right behind FaceCelebration, since CelebrateBelt adds charHeel to reach it.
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

/// What breaks out during a match or follows it.
namespace AngleId {
// PowerCut comes to 350, the upper number of angleSpeeches, so one more entry needs a wider range
// too.
enum : int {
    RefereeRunsIn = 301, DisputesEnd, OffersAnother, ExtraTime, TurnsOnPartner, LeavesPartner, ClearsRingside, RefereeLeaves, RefereeDoubts, BookerOrders,
    ManagerIsPaid, ManagerIsNotPaid, ShotIsGranted, BadReferee, FormsTeam, DropsLoser, BlamesPartner, OffersToManage, ThreatensLoser, ManagerIsBlamed,
    ManagerGloats, Challenge, SavedByBell, Respect, HairIsGone, LoserLeaves, ChangesSides, GoesHome, RefereeWalksOut, RefereeThreatens, FinestOfAll,
    EasyVictory, EnjoysBelt, AnotherVictim, BeatenChampion, StreakIsOver, HitWithWeapon, ThroughFurniture, BribeIsPaid, BribeIsKept, BetIsWon, BetIsLost,
    BetweenHouses, HasHadEnough, DemandsToConcede, NeverBeaten, LuckyPin, WantsToJoin, JoinsBooker, PowerCut
};
}  // namespace AngleId
