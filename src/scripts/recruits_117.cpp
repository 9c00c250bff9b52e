#include "characters/appearance.h"
#include "characters/relationships.h"
#include "meetings/recruitment.h"
#include "promos/script.h"

namespace {

/// Before the talk the player's own looks were copied to the editor's working copy, and he wears his partner's.
void KeepOwnCostume(const Talk& talk) {
    CopyCostumes(talk.game, 0, talk.Char(Player));
    CopyCostumes(talk.game, talk.Char(Player), talk.Char(Visitor));
}

// ---- A stable. Nobody who joins it as a friend wants money ----

int& PlayersTie(const Talk& talk, int relation) { return talk[Player].charRelationship[relation]; }

/// The visitor takes the place that is free, beside the player's manager or his partner.
void JoinForces(const Talk& talk) {
    if (PlayersTie(talk, Relation::Manager) == 0) talk.game.gamManagerCut = 0;
    PlayersTie(talk, PlayersTie(talk, Relation::Partner) > 0 ? Relation::Manager : Relation::Partner) = talk.Char(Visitor);
}

void JoinBoth(const Talk& talk) {
    talk.game.gamManagerCut = 0;
    PlayersTie(talk, Relation::Partner) = talk.Char(Visitor);
    PlayersTie(talk, Relation::Manager) = talk.Char(VisitorsMate);
    if (PlayersTie(talk, Relation::Friend) > 0) return;
    for (Who who : {VisitorsMate, Visitor}) BecomeFriends(talk.game, talk.Char(Player), talk.Char(who), 0);
}

}  // namespace

const Scenes recruits117{

// The partner's costume. The words are given, but for the thanks.
{117, {
    {Visitor, Player, Neutral, "Hey, {player}, we're supposed to be a team", "but nobody would know it to look at us!"},
    {Docile, "Why don't you wear the same costume as me?", "We'd present more of a united front that way!"},

    IfYes("Yes, let's both wear this costume!"),
    {Docile, "With a new look they'll have to take us seriously!", "Or at least they'll have to look twice.", Lock(Player, EditLock::Costumes), Attitude(Player, 1), Happiness(Visitor, 1), PerhapsBook(248, nextShow)},

    IfNo("No, I prefer my own costume."),
    {Angry, "Alright, I suppose I could wear your costume.", "At least one of us should be a team player...", KeepOwnCostume, Attitude(Player, -1), Happiness(Visitor, -1)},
}},

// Two and two make a stable. The words are given.
{118, {
    {Visitor, Player, Docile, Offer, "Hey, {player}, how would you and {player.mate}", "like to form a stable with me and {visitor.mate}?"},
    {Angry, CutThroat, "We may be insignificant as individuals, but", "together we could rule {fed}!"},

    IfYes("Yes, let's join forces!"),
    {Docile, "Welcome aboard! So long as we stick together,", "nobody in {fed} can stop us...", JoinForces, Friends(Player, VisitorsMate), Do<BookStable>, Happiness(Player, 1)},
    End(Attitude(Player, -1, 1)),

    IfNo("No, we don't need your help."),
    {Angry, Fixed("We can either be your best friends or your worst enemies!"), Fixed("We'll be stronger without weak links like you anyway."), Enemies(Player, Visitor), Enemies(PlayersMate, VisitorsMate), Happiness(Player, -1)},
    End(Attitude(Player, -1, 1)),
}},

// A stable for somebody who is alone. The words are given.
{119, {
    {Visitor, Player, Angry, Offer, "Hey, {player}, I've noticed you're all alone?", "Why don't you join me and {visitor.mate}?"},
    {Angry, CutThroat, "We may be insignificant as individuals, but", "together we could rule {fed}!"},

    IfYes("Yes, let's form our own stable!"),
    {Docile, "Welcome aboard! So long as we stick together,", "nobody in {fed} can stop us...", JoinBoth, Do<BookStable>, Happiness(Player, 1)},
    End(Attitude(Player, -1, 1)),

    IfNo("No, I don't need your help."),
    {Angry, Fixed("We can either be your best friends or your worst enemies!"), Fixed("You would have been the weakest link in our group anyway."), Enemies(Player, VisitorsMate), Enemies(Player, Visitor), Happiness(Player, -1)},
    End(Attitude(Player, -1, 1)),
}},

// A rival wants a team. The words are given, but for the thanks.
{120, {
    {Visitor, Player, Angry, "Listen, {player}, I think we've kicked the", "crap out of each other enough for one lifetime!"},
    {Docile, CutThroat, "Why don't we join forces and kick the", "crap out of everybody else for a change?"},

    IfYes("OK, let's form a team!"),
    {Docile, "Two warriors always have something in common! I'd", "rather fight beside you. It hurts less there.", Team(Player, Visitor), Do<BookTagMatch>, Do<BookStable>, Attitude(Player, 1), Happiness(Visitor, 1), Happiness(Player, 1)},
    End(Do<TalkNoMore>),

    IfNo("No, we can't co-exist."),
    {Angry, "Hey, I just gave you a way out of this mess!", "Now I'll never stop waging war against you...", Enemies(Player, Visitor), Attitude(Player, -1), Happiness(Player, -1)},
    End(Do<TalkNoMore>),
}},

};
