/*
 * Holds five scenes, numbered 48 to 52, in which a visitor puts something to the player and the
 * answer decides what follows. A scene runs from the opening rows into either the IfYes or the
 * IfNo part. A row can carry its own effects next to its words, so choosing a line also chooses
 * its consequences, while an End row adds effects that don't depend on which line was spoken.
 * PraiseHouse and BlameHouse are one pair of deeds with opposite signs, shared by the two campaign
 * scenes, so that yes and no weigh the same for the house.
 */
#include "promos/backstage_words.h"
#include "promos/house_affairs.h"
#include "promos/script.h"

namespace {

// ---- What people think of the house ----

constexpr Deed PraiseHouse = FameOfHouse(1), BlameHouse = FameOfHouse(-1);

// ---- A product with his name on it ----

bool MaySell(const Talk& talk) { return PlayerDecides(talk) && !IsSold(talk); }

}  // namespace

// Rows that start with Else hang on the If before them, so their order decides. In scene 50 the
// last opening row has no condition and catches whatever product the six above it don't name.
// After a yes, IsSold is asked before PlayerDecides: rights already sold get the angry answer even
// if he may decide. MaySell has to stay true for just the row with PlayerEarns. Sold and free to
// decide gives no Sell; unsold and free gives the money and Sell; unsold but bound gives neither.
// In scene 52 both answers end in TurnLightsOff, because the hall is dark whatever he says.
const Scenes meetings48{

// Against bullying
{48, {
    {Visitor, Player, Neutral, "Call us hypocrites, {player}, but I'd like", "{fed} to speak out against bullying."},
    {Angry, CutThroat, "I know: all we do here is organised bullying! And", "pushing you around is what I get up for."},
    {Docile, "All the same, speaking out would help the good", "name of our sport. We'd have to find one first."},

    IfYes("Alright, I'll campaign against bullying."),
    {Docile, "How noble! I'm moved. For a week I'll only shout", "at you in writing.", Book(268, tonight), PraiseHouse, Popularity(Player, 1), Attitude(Player, 1), Happiness(Player, 1)},

    IfNo("No, that would be laughable hypocrisy!"),
    {Angry, Point, "You're the hypocrite! You want the whole world to", "watch you, and then you won't lie to it.", BlameHouse, Popularity(Player, -1), Attitude(Player, -1), Happiness(Player, -1)},
}},

// Don't try this at home
{49, {
    {Visitor, Player, Angry, Point, "All over the country fans copy you, {player},", "and get hurt! My uncle has pinned a postman."},
    {Neutral, "Will you speak out before it hurts the name of", "{fed}? Bones heal. Brands don't."},

    IfYes("Yes, I'll say it: don't try this at home!"),
    {Docile, "Very good! Only leave out that you began in a", "backyard yourself. The gnomes won't talk.", Book(269, tonight), PraiseHouse, Popularity(Player, 1), Attitude(Player, 1), Happiness(Player, 1)},

    IfNo("No. I began by copying wrestlers, too."),
    {Angry, ThumbOut, "Then let them copy this: you're staying at home", "tonight! My uncle can do that sitting down.", MissTonight, BlameHouse, Popularity(Player, -1), Attitude(Player, -1), Happiness(Player, -1)},
}},

// The rights to a product
{50, {
    {Visitor, Player, Docile, If(IsAbout<Product::Movie>), "We'd like to film '{player}: The Movie'!", "{sum} for the rights. A plot will turn up."},
    {Else, Docile, If(IsAbout<Product::Videogame>), "We'd like to develop a game called '{player}'!", "{sum} for the rights. The bugs are free."},
    {Else, Docile, If(IsAbout<Product::Book>), "We'd like to publish a book: 'I, {player}'!", "{sum} for the rights, and you needn't read it."},
    {Else, Docile, If(IsAbout<Product::Music>), "Let us release your theme song as '{player}'!", "{sum} for the rights. We'd only add a tune."},
    {Else, Docile, If(IsAbout<Product::Toy>), "We'd like to make a '{player}' action figure!", "{sum} for the rights. Its knees will still work."},
    {Else, Docile, If(IsAbout<Product::Clothing>), "We're planning a '{player}' clothing line!", "{sum} for the rights. One size fits nobody."},
    {Else, Docile, "We'd like to concoct a fragrance: '{player}'!", "{sum} for the rights. We won't use the original."},

    IfYes("Alright, {sum} for the {*right} rights!"),
    {If(IsSold), Angry, "You've sold the {*right} rights already, for", "{*price}! Films get sequels, signatures don't."},
    {Else, If(PlayerDecides), Docile, "Your brand will be more popular than ever!", "Do try to keep up with it.", PlayerEarns, Popularity(Player, 1), Attitude(Player, -1), Happiness(Player, 1)},
    {Else, Angry, "Your contract says you don't even own your", "{*right} rights! You're only renting yourself."},
    End(If(MaySell), Sell),

    IfNo("No, the {*right} rights stay mine."),
    {Angry, "Your {*right} rights weren't worth {sum}!", "It's impossible to do business with you. Lunch?"},
}, {.words = {{"right", Right}, {"price", OldPrice}}}},

// Coming out. Only who wants to speaks about it in the ring.
{51, {
    {Visitor, Player, Neutral, "{player}, have you ever thought of coming out", "as gay? On air, I mean. At about nine."},
    {Docile, "That's in fashion, and {fed} needs more", "of it! I've promised our sponsor at least six."},

    IfYes("I am gay. And I'd like to say so myself."),
    {Docile, "That takes courage, and I'm glad! It'll be the", "first true word ever spoken on this show.", Book(291, tonight), Attitude(Player, 1), Happiness(Player, 1)},

    IfNo("I'm not. And if I were, it wouldn't be for sale."),
    {If(PlayerDecides), Angry, "Whoever has a problem with that can stay at home", "tonight! Above all whoever costs me a sponsor.", MissTonight, Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "I told our lawyer that you have no choice! He", "laughed for an hour, and I had to pay for it.", Attitude(Player, -1), Happiness(Player, -1)},
}},

// A power cut
{52, {
    {Visitor, Player, Angry, "The hall has no power, {player}, and no light!", "I found the ring with my forehead."},
    {Neutral, "Will you wrestle in the dark? Or do we call", "your match off, and somebody finds the exit?"},

    IfYes("I'll wrestle anyway!"),
    {Docile, "That's the spirit! We'll call it art,", "and charge extra for the atmosphere.", Attitude(Player, 1)},
    End(TurnLightsOff),

    IfNo("Not in the dark."),
    {If(PlayerDecides), Angry, "You have a point: nobody would see you win.", "But nobody will remember you next week, either.", MissTonight, Popularity(Player, -1),
        Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "You'll wrestle, whatever happens! If you hit", "something soft, it's your opponent.", Attitude(Player, -1), Happiness(Player, -1)},
    End(TurnLightsOff),
}},

};
