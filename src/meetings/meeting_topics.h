#pragma once
#include <initializer_list>

struct GameState;

/// What a meeting is about; negTopic. Each career counts its own.
namespace WrestlersTopic {
enum : int {
    Protection = 1, ExtraMatch, NewOutfit = 5, NewHair, Moustache = 8, NewTheme, Challenge = 13, FasterHealing = 18, Surgery, Sabotage = 25, Advert = 34,
    Outsider = 37, Colleague, OutsidersLook, Rival = 41, StolenClothes, VisitorsStolenClothes, Rights = 50,
    NewManager = 106, ManagersLook, NewPartner = 116, PartnersLook
};
}
namespace BookersTopic {
enum : int {
    Takeover = 2, NewOutfit = 5, NewHair, Moustache = 8, NewPartner = 13, TeamSplit, NewManager, LostStat = 19, Painkillers = 21, Heir, IdolsLook,
    OtherRole = 32, Damages = 34, StolenClothes, Grievance = 43, Bail, Rights = 50, PartnersLook = 117, SignOutsider = 211, RivalBid = 1000, Release
};
}
namespace MissionTopic { enum : int { Met = 250, Failed }; }  // in both

/// And what talks about a contract are about.
namespace ContractTopic {
enum : int { None = 0, Renewal = 1, Offer, Films, ManagersAdvice = 5, FilmsAreOver, NoRenewal, BeatTheirs, ThroughFriend };  // a wrestler's own
enum : int { Signing = 2, BuyOut, Approach, ApproachThroughFriend };  // of whom a booker wants
}

bool IsAbout(const GameState&, std::initializer_list<int> topics);

/// What the topic changes before anybody comes in, so that it is seen and can be talked about: a new look, a match,
/// whoever is proposed. Entry 0 of the people keeps who somebody was. False when nobody can be found to talk about.
bool PrepareTopic(GameState&);
