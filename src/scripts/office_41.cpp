/*
 * Holds the talks for topics 41 to 46 and 50, in which somebody comes with a demand, an offer or
 * bad news and the booker answers yes or no. Each talk is data: opening pages, then the pages for
 * either answer, with the consequences listed beside the words they go with. The small functions
 * above the table supply what the data can't hold, as conditions, as words for the {*...} places
 * and as larger effects. They are handed over by name and work on the game state reached through
 * the Talk, so nothing is kept here between pages.
 */
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/backstage_words.h"
#include "promos/house_affairs.h"
#include "promos/script.h"

namespace {

// Topic 41 names this function as its other person, so negVariable must hold a character's number
// before that talk opens. {other}, {other.he} and the effects on Other then all mean that one. A
// yes keeps him away and cheers the visitor by 1; a no keeps the visitor away and cheers the other
// by 1.
int Rival(const Talk& talk) { return talk.game.negVariable; }

// ---- The locker room ----

/// Towards his: up one time in two, down one time in four.
void Drift(GameState& game, int& stat, int model) {
    // Moves a stat by one point at most, so it can reach the model but never jump past it. With a
    // model of 75, a 60 becomes 60 or 61; an 80 first has to pass the one-in-two test and then
    // draws 0 or 1, which gives 79 one time in four. A stat equal to the model takes neither
    // branch and stays.
    if (stat < model) stat += Rnd(game, 0, 1);
    else if (stat > model && game.random.OneIn(2)) stat -= Rnd(game, 0, 1);
}

/// Everybody becomes a little more like him.
void LeadLockerRoom(const Talk& talk) {
    // The house is looked up once and only read. The changes go to the characters its roster
    // points to, so the size and order of the roster hold still during the loop.
    const FederationRecord& house = talk.game.feds[talk.game.fed];
    // Places on the roster count from 1 up to and including fedSize. The inner loop needs the
    // stats from Strength to Happiness to be numbered without gaps, and a stat added between them
    // would be drawn in too. If the visitor is on the roster himself, each of his stats meets
    // itself as the model and stays as it is, so the others are measured against the same values
    // whatever his place.
    for (int place = 1; place <= house.fedSize; ++place)
        for (int stat = Stat::Strength; stat <= Stat::Happiness; ++stat)
            Drift(talk.game, talk.game.characters[house.fedRoster[place]].charStat[stat], talk[Visitor].charStat[stat]);
}

// ---- Trouble ----

constexpr Deed toughened{Deeds::ChangeStat, Visitor, Nobody, Stat::Toughness, 1, 5};

// ---- Contracts ----

void SetFree(const Talk& talk) { MoveChar(talk.game, talk.Char(Visitor), Fed::School); }
// Gives the bare number, since the page that asks for {*weeks} writes the word itself: 12 becomes
// "the next 12 weeks". Only the page after a no in topic 46 uses it, where the contract goes on; a
// yes runs SetFree instead, which moves him to Fed::School.
std::string WeeksLeft(const Talk& talk) { return std::to_string(talk[Visitor].charContract); }

// ---- A product with the name of the house on it ----

bool IsFree(const Talk& talk) { return !IsSold(talk); }

// The second line shared by all seven openings of topic 50. Six of them test for a product in
// turn, and the last has no test, so whatever is left over becomes the fragrance. {sum} is still a
// placeholder here. After a yes, IsSold picks between the page that backs out and the page that
// pays, and Sell stands behind IsFree, so a product that was sold before isn't sold a second time.
constexpr const char* offer = "and we're willing to pay {sum} for the rights?";

}  // namespace

/// Answers are given, but for the second one of 43.
const Scenes office41{

// He or I
{41, {
    {Visitor, Player, Angry, ThumbOut, "I can't stay in the same building as {other}", "a moment longer! I've already tried the roof."},
    {Angry, ThumbOut, "{fed} isn't big enough for both of us!", "Either {other.he} goes or I do. And not in one car."},

    IfYes("Alright, we'll send {other} home."),
    {Docile, "Thank you for taking my side! Without {other.him} the", "show will be better, and lunch will be quieter.", StayAway(Other, 2), Attitude(Visitor, -1), Happiness(Visitor, 1),
        Attitude(Other, 1), Happiness(Other, -1)},

    IfNo("No, you'll have to learn to co-exist."),
    {Angry, "In that case, I'll make the decision for you!", "So long as {other} is here, I won't be...", StayAway(Visitor, 2), Attitude(Visitor, -1), Happiness(Visitor, -1), Attitude(Other, 1),
        Happiness(Other, 1)},
}, {.other = Rival}},

// A leader for the locker room
{42, {
    {If(EveryOtherTime), Visitor, Player, Docile, "I'd make a fine leader for the locker room,", "{player}. They already listen when I snore."},
    {Else, Visitor, Player, Docile, "Somebody has to lead these people, {player}.", "I would! I've been doing the voice for weeks."},
    {If(EveryOtherTime), Docile, "I have skills and experience to pass on, and I'd", "whip them into shape! The whistle is my own."},
    {Else, Docile, "With my skills and my experience I'd soon have", "them in shape! Breakfast would be at five."},

    IfYes("Yes, you should lead the locker room!", Attitude(Visitor, 1), Happiness(Visitor, 1), LeadLockerRoom),
    {If(EveryOtherTime), Docile, "Thank you for letting me pass the torch! I'll make", "them all in my own image. Order some mirrors."},
    {Else, Docile, "Thank you! I'll pass on the torch until they're", "all like me. Forty of me, and only one fridge!"},

    IfNo("No, let them develop their own skills.", Attitude(Visitor, -1), Happiness(Visitor, -1)),
    {If(EveryOtherTime), Angry, "Then let the sheep lead the dog! Every company", "needs a standard, and yours just left the room."},
    {Else, Angry, "Then let the passengers fly the plane! A company", "needs a standard, and I'm taking mine home."},
}},

// Somebody was bullied and robbed. Nobody jokes about it, and nobody doubts it.
{43, {
    {Visitor, Player, Angry, "I've been bullied for weeks in the locker room", "of {fed}, and now I've been robbed."},
    {Angry, Point, "If you don't go cough up {sum} in", "damages, I'll take my story to the press!"},

    IfYes("Alright, here's {sum} to keep quiet."),
    {Docile, "Thank you. It doesn't undo what happened,", "but it will help me to get over it.", PlayerPays, Attitude(Visitor, -1), Happiness(Visitor, 1)},

    IfNo("I'm sorry, but we won't pay damages."),
    {Angry, "Then people will read about it. And I won't", "work in a place where I'm not safe.", FameOfHouse(-1), Popularity(Visitor, 1), StayAway(Visitor, 2), Attitude(Visitor, -5, -1), Happiness(Visitor, -5, -1)},
}},

// Bail
{44, {
    {If(EveryOtherTime), Visitor, Player, Angry, "They've arrested me on trumped-up charges,", "{player}! I've never seen that horse before."},
    {Else, Visitor, Player, Angry, "I'm under arrest, {player}! It's all made up:", "I was only holding the door of that bank."},
    {Docile, "If I don't come up with {sum} in bail,", "I could be going away for a very long time!"},

    IfYes("Alright, here's {sum} to make bail."),
    {If(EveryOtherTime), Docile, "You've saved my life! It'll never happen again.", "At least not in this town.", PlayerPays, Happiness(Visitor, 1)},
    {Else, Docile, "You've saved my life! It'll never happen again.", "Not that it happened this time.", PlayerPays, Happiness(Visitor, 1)},
    End(Attitude(Visitor, -5, -1)),

    IfNo("Sorry, you'll have to serve your time."),
    {If(EveryOtherTime), Angry, "You're leaving me to rot in jail?!", "I'll come out worse. They have courses for it.", StayAway(Visitor, 4, 8), toughened, Happiness(Visitor, -5, -1)},
    {Else, Angry, "You're leaving me to rot in jail?!", "I'll come out worse! And with better references.", StayAway(Visitor, 4, 8), toughened, Happiness(Visitor, -5, -1)},
    End(Attitude(Visitor, -5, -1)),
}},

// A power cut
{45, {
    {Visitor, Player, Angry, "Tonight's hall has had a power cut, {player}!", "There's no light. I've just lost to a broom."},
    {Neutral, "Do we carry on in the dark, or do we cancel the", "show? Raise your hand. No, say it."},

    IfYes("Yes, let's carry on with no light!"),
    {Docile, "A bold move! You have to turn such things to your", "advantage: nobody will see the empty seats."},
    End(TurnLightsOff),

    IfNo("No, we have to cancel the show."),
    {Angry, "True, there's no point if nobody can see. But our", "ratings will be in the dark for longer.", EverybodysMood(0, -1), CallOffTonight, FameOfHouse(-1)},
    End(TurnLightsOff),
}},

// Out of a contract
{46, {
    {Visitor, Player, Angry, "This isn't working out for me, {player}.", "I've begun to envy the people who watch."},
    {Docile, "Let's end my contract today. You save money,", "and I save you a long face in every corridor."},

    IfYes("OK, let's terminate the contract."),
    {Neutral, "A pity it has to end like this! But it would", "be worse to drag it out. I've seen our matches.", SetFree},

    IfNo("No, you should see the contract out!"),
    {Docile, "Thank you! That's kind, in a way.", Fixed("Let's see how the next {*weeks} weeks pan out..."), Attitude(Visitor, 1), Happiness(Visitor, 1)},
}, {.words = {{"weeks", WeeksLeft}}}},

// The rights to a product
{50, {
    {Visitor, Player, Docile, If(IsAbout<Product::Movie>), Fixed("Listen, we'd like to film a '{fed}' movie"), offer},
    {Else, Docile, If(IsAbout<Product::Videogame>), Fixed("Listen, we'd like to develop a '{fed}' videogame"), offer},
    {Else, Docile, If(IsAbout<Product::Book>), Fixed("Listen, we'd like to publish a '{fed}' book"), offer},
    {Else, Docile, If(IsAbout<Product::Music>), Fixed("Listen, we'd like to release a '{fed}' music album"), offer},
    {Else, Docile, If(IsAbout<Product::Toy>), Fixed("Listen, we'd like to make some '{fed}' action figures"), offer},
    {Else, Docile, If(IsAbout<Product::Clothing>), Fixed("Listen, we'd like to release a '{fed}' clothing line"), offer},
    {Else, Docile, Fixed("Listen, we'd like to concoct a '{fed}' fragrance"), offer},

    IfYes("Yes, accept {sum} for {*right} rights."),
    {If(IsSold), Angry, "Oh, I see that you already sold the", Fixed("{*right} rights for {*price}? Never mind...")},
    {Else, Docile, Fixed("Great, thanks for your co-operation. This partnership will"), Fixed("make the '{fed}' brand more popular than ever!"), PlayerEarns, FameOfHouse(+1)},
    End(If(IsFree), Sell),

    IfNo("No, you can't have the {*right} rights."),
    {Angry, Fixed("Fine, the {*right} rights weren't worth {sum} anyway!"), "Doing business with you is like juggling soup."},
}, {.words = {{"right", Right}, {"price", OldPrice}}}},

};
