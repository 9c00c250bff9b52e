/*
 * Scripts four talks around the booker's desk: the welcome of a new booker, an offer from another
 * house, and two wrestlers who want to change sides. The small functions at the top compare houses
 * and turn figures into words for the first two scenes. Scene 1 just hands over the desk, whereas
 * a yes in scene 2 runs ChangeHouse, which includes the same hand-over and then replaces money,
 * arena and card. In scenes 3 and 4 it is the visitor who is changed by the answer, not the
 * player.
 */
#include "arena/arena_look.h"
#include "career/show_card.h"
#include "characters/relationships.h"
#include "match/exhibition.h"
#include "meetings/hand_over.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

// The house where the talk takes place, which needn't be the player's own. In scene 2 he is a
// guest here, and his own house is reached through talk[Player].House() instead.
const FederationRecord& House(const Talk& talk) { return talk.game.feds[talk.game.fed]; }
bool Leads(const Talk& talk) { return talk.game.fed == talk.game.fedLeader; }
// The scenes ask this before Leads, so if one house were both first and last, it would be spoken
// of as the last.
bool IsLast(const Talk& talk) { return talk.game.fed == talk.game.fedLoser; }
// True if the player's own house is more popular than the one making the offer. Equal ratings
// count as false: with 60 against 60 he is told that he's wasted where he is.
bool LooksUp(const Talk& talk) { return talk.game.feds[talk[Player].House()].fedPop > House(talk).fedPop; }
// Meant for the row that is left when the house is neither last nor leading. There the leader is
// always another house, so nobody is said to be behind himself.
std::string Leader(const Talk& talk) { return talk.game.feds[talk.game.fedLeader].fedName; }
std::string Ratings(const Talk& talk) { return std::to_string(House(talk).fedPop) + "%"; }
// Used in scene 1, where the new booker takes over the money that is there. Scene 2 doesn't use
// it, because ChangeHouse puts another sum in its place.
std::string Bank(const Talk& talk) { return Dollars(talk.game.gamBank); }

// The visitor is passed on together with the house because he is the one giving up the desk. It
// serves as the end of scene 1 and as one step of ChangeHouse.
void TakeDesk(const Talk& talk) { HandOver(talk.game, talk.game.fed, talk.Char(Visitor)); }
// Belongs to the words of acceptance in scene 2. The change of house itself waits for the End row,
// where ChangeHouse plays a sound of its own.
void SignPaper(const Talk& talk) { ProduceSound(talk.game, sSignature); }

/// His old owner won't forgive him. The new house has its own money, arena and card.
void ChangeHouse(const Talk& talk) {
    GameState& game = talk.game;
    // Kept as a number of its own, so that the steps after the hand-over go on meaning the house
    // that made the offer.
    const int house = game.fed;
    // Has to stay ahead of TakeDesk. The old owner is found through the player's own House(), and
    // that must still be the house he is leaving.
    BecomeEnemies(game, game.gamChar, game.feds[talk[Player].House()].fedOwner, 1);
    TakeDesk(talk);
    // A reference, so the two lines below change the character himself and not a copy.
    int& popularity = talk[Player].charStat[Stat::Popularity];
    // Moves his popularity one point towards that of the new house. With 60 against 64 he gets 61,
    // and with 70 against 64 he drops to 69. If they are equal, nothing happens. One point up can
    // at most reach the house's value, so the next line can't take it back.
    if (popularity < game.feds[house].fedPop) popularity += 1;
    if (popularity > game.feds[house].fedPop) popularity -= 1;
    ProduceSound(game, sCash);
    // Replaces the balance instead of adding to it: the money he managed at the old house doesn't
    // come with him.
    game.gamBank = game.negPayOff;
    GenerateArena(game, house);
    // The card is cleared before the exhibition is made, so that the clearing can't undo anything
    // the exhibition sets up.
    ResetCard(game);
    GenerateExhibition(game);
}

}  // namespace

// Scenes 1 and 2 test IsLast, then Leads, then neither, twice in a row: once for the ratings and
// once for the task. Both groups must keep the same order, or the advice wouldn't fit the figures.
// In scenes 3 and 4 a no binds only a visitor who may not decide. If VisitorDecides holds, he
// turns all the same, with the same Lock as after a yes, but unhappier. The last row has neither
// the turn nor the Lock, so he stays as he was.
const Scenes office1{

// A new booker, who may have worked here for years, is welcomed by the old one. Ratings and money are told in given words.
{1, {
    {Visitor, Player, Docile, "Welcome to {fed}'s office,", "{player}! So you're the one who gets my chair?"},
    {If(IsLast), Angry, "{fed} is currently the world's worst", "brand of wrestling with ratings of {*ratings}."},
    {Else, If(Leads), Docile, "{fed} is currently the world's leading", "brand of wrestling with ratings of {*ratings}."},
    {Else, Neutral, "{fed} is currently behind", "{*leader} with ratings of {*ratings}."},
    {If(IsLast), Neutral, Point, "Turn that around, and make {fed}", "something that people admit to watching!"},
    {Else, If(Leads), Neutral, Point, "Your job is to keep things that way for a", "long time. I've already bought the frame."},
    {Else, Neutral, Point, "Your job is to do better than that, and to", "help {fed} gain some ground."},
    {Docile, "There's {*bank} available to invest in", "the talent you need to get the job done."},
    {Neutral, "I'm stepping down from the daily running of", "things, but I stay on as the owner."},
    {Angry, Point, "I'll look in from time to time, to make sure", "that you aren't ruining it. I did that myself."},
    {Neutral, "Don't get me wrong: we're on the same side.", "We both want to see those seats full."},
    {Docile, "Good luck, {player}! Enjoy running the show.", "Somebody in this office should."},
    End(TakeDesk),
}, {.words = {{"leader", Leader}, {"ratings", Ratings}, {"bank", Bank}}}},

// Another house wants the player at its desk. Ratings, money and answers are given.
{2, {
    {Visitor, Player, Neutral, "{player}, I'm thinking of leaving the daily", "running of {fed} to somebody."},
    {If(LooksUp), Docile, "We've seen what you've done for", "{player.fed}. We could use some of that."},
    {Else, Angry, "You're wasted at {player.fed}!", "At a company like ours you could thrive."},
    {If(IsLast), Angry, "{fed} is currently the world's worst", "brand of wrestling with ratings of {*ratings}."},
    {Else, If(Leads), Docile, "{fed} is currently the world's leading", "brand of wrestling with ratings of {*ratings}."},
    {Else, Neutral, "{fed} is currently behind", "{*leader} with ratings of {*ratings}."},
    {If(IsLast), Neutral, Point, "You'd have to turn it around, and make us", "a brand that somebody would want to sell."},
    {Else, If(Leads), Neutral, Point, "You'd have to keep things that way. It's", "lonely at the top, but the chairs are soft."},
    {Else, Neutral, Point, "You'd have to do better than that, and help", "{fed} gain some ground."},
    {Docile, "And we can invest {sum} to make it happen.", "So what do you say - are you up to the task?"},

    IfYes("Yes, I'd like to take control of {fed}!"),
    {Docile, "Then that desk is yours! I'll stay on as the", "owner, and take the chair that leans back.", SignPaper},
    End(ChangeHouse),

    IfNo("No, I'm happy at {player.fed}."),
    {Angry, "Then stay at {player.fed}! You don't", "have the ambition for {fed}."},
}, {.words = {{"leader", Leader}, {"ratings", Ratings}}}},

// A hero wants to be a villain. The answers are given.
{3, {
    {Visitor, Player, Angry, "{player}, isn't it time that I turned", "on the fans? My smile gives me a headache."},

    IfYes("Yes, you should turn Heel!"),
    {Docile, "Thank you! A new point of view is just what", "I need. I'll start with somebody's sandwich.", TurnHeel(Visitor), Lock(Visitor, EditLock::AllegianceOnly), Attitude(Visitor, -1, 1),
        Happiness(Visitor, 1)},

    IfNo("No, we need you as a Face."),
    {If(VisitorDecides), Angry, "My contract says I decide. So I'll be", "a villain, and you were the first victim.", TurnHeel(Visitor), Lock(Visitor, EditLock::AllegianceOnly),
        Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "It was only a suggestion! I'll go on smiling.", "It hurts, but I'm insured.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

// A villain wants to be a hero. The answers are given.
{4, {
    {Visitor, Player, Docile, "{player}, isn't it time that I made friends", "with the fans? I'd like to be waved at for once."},

    IfYes("Yes, you should turn Face!"),
    {Docile, "Thank you! A change of air will do me good.", "I've already learned three first names in row one.", TurnFace(Visitor), Lock(Visitor, EditLock::AllegianceOnly), Attitude(Visitor, -1, 1),
        Happiness(Visitor, 1)},

    IfNo("No, we need you as a Heel."),
    {If(VisitorDecides), Angry, "My contract says I decide. So I'll be", "a hero, whether you like it or not!", TurnFace(Visitor), Lock(Visitor, EditLock::AllegianceOnly),
        Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "It was only a suggestion! I'll go on shouting", "at people who paid to see me.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

};
