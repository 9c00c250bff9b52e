#pragma once
#include <initializer_list>

struct GameState;

/// What a meeting is about; negTopic. Each career counts its own.
namespace WrestlersTopic {
enum : int {
    Protection = 1, ExtraMatch, RingsideHelp, GuestReferee, NewOutfit, NewHair, NewName, Moustache, NewTheme, NewGestures, NewAttacks, NewMoves,
    Challenge, HairMatch, LoserLeaves,                                                       // in three weeks
    WrestleHurt, ForcedToWork, FasterHealing, Surgery, GymDrugs, Painkillers, DrugFine, DayOff, LeftOffCard,
    Sabotage, RealFight, Peace, TurnHeel, TurnFace, JoinHeel, JoinFace, BannedMove, Damages, Advert, PayCut, Dismissal,
    Outsider, Colleague, OutsidersLook, OffScript, Bully, StolenClothes, VisitorsStolenClothes, Loan, HelpWithDebts, Drink, GiveUpFriend,
    AgainstBullying, DontTryThis, Rights, ComingOut, PowerCut,
    AskManager = 101, DismissManager, ManagerLeaves, ManagerWantsMore, ManagerOffers, NewManager, ManagersLook,
    AskPartner = 111, DismissPartner, PartnerLeaves, PartnerComplains, PartnerOffers, NewPartner, PartnersLook, Stable, StableForLoner, RivalsTeam
};
}
namespace BookersTopic {
enum : int {
    HandOver = 1, Takeover, NewOutfit = 5, NewHair, NewName, Moustache, NewTheme, NewGestures, NewAttacks, NewMoves, NewPartner, TeamSplit, NewManager, DropManager,
    Exhausted, LongInjury, LostStat, TiredOfGym, Painkillers, Heir, IdolsLook, ShowAfterDeath, Death, CharityNextMonth, TourNextMonth, Guests, NoAudience, NoRing, NoRopes,
    OtherRole, ManagerStops, Damages, StolenClothes, Recognition, PayEnvy, ClauseEnvy, Quarrel = 41, Leader, Grievance, Bail, PowerCut, WantsToLeave,
    Rights = 50, PartnersLook = 117, RivalBid = 1000, Release
};
}
namespace MissionTopic { enum : int { Offered = 200, Met = 250, Failed }; }  // in both; a mission is offered by Offered + its number

/// For what a player or a house gives its name; negVariable of Rights.
namespace Product { enum : int { Movie = 1, Videogame, Book, Music, Toy, Clothing, Fragrance }; }

/// And what talks about a contract are about.
namespace ContractTopic {
enum : int { None = 0, Renewal = 1, Offer, Films, ManagersAdvice = 5, FilmsAreOver, NoRenewal, BeatTheirs, ThroughFriend };  // a wrestler's own
enum : int { Signing = 2, BuyOut, Approach, ApproachThroughFriend };  // of whom a booker wants
}

bool IsAbout(const GameState&, std::initializer_list<int> topics);

/// What the topic changes before anybody comes in, so that it is seen and can be talked about: a new look, a match,
/// whoever is proposed. Entry 0 of the people keeps who somebody was. False when nobody can be found to talk about.
bool PrepareTopic(GameState&);
