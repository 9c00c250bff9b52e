/*
 * Supplies the talks numbered 37 to 47, about other people's contracts, somebody else's act,
 * clothes, money and friendship. The table at the end pairs spoken lines with effects, and the
 * functions above it add what these scenes need of their own: moving a character between feds,
 * handing over costumes, emptying the health of two drinkers. Scenes about a third character cast
 * him as Other through ThirdParty, which reads negVariable, so his number has to be there before
 * the talk begins. The player's own clothes come from before the talk as well: WearOwnClothes
 * copies them back from oldSelf.
 */
#include <algorithm>
#include <array>

#include "characters/appearance.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "promos/new_ways.h"
#include "promos/script.h"

namespace {

/// Whom the talk is about.
int ThirdParty(const Talk& talk) { return talk.game.negVariable; }

// ---- His contract ----

void Hire(const Talk& talk) { MoveChar(talk.game, talk.Char(Other), talk.game.fed); }
// One of three effects on the contract of Other, so the scene has to cast him. Hire moves him into
// the current fed, Keep has new terms made for him where he is, and Release moves him out. Keep
// needs no MoveChar, because in scene 38 he already works here.
void Keep(const Talk& talk) { GenerateContract(talk.game, talk.Char(Other)); }
// Follows a no in scene 38. It moves Other and not the player, whose word costs him the place, so
// the two roles mustn't be mixed up here. The destination is the same one that the player himself
// is sent to when his own contract ends in scenes 35 and 36.
void Release(const Talk& talk) { MoveChar(talk.game, talk.Char(Other), Fed::School); }

// ---- Somebody else's act ----

void WearOwnClothes(const Talk& talk) { CopyCostumes(talk.game, oldSelf, talk.Char(Player)); }

// ---- Clothes ----

void GiveClothesAway(const Talk& talk) {
    // Giver first, then receiver, as in WearOwnClothes: the visitor gets the player's costumes in
    // place of his own. This has to come before the stripping, or he would be given what is left
    // afterwards and the clothes would be gone for both. The copy takes nothing from the player;
    // that is left to the loop below.
    CopyCostumes(talk.game, talk.Char(Player), talk.Char(Visitor));
    // StripCostume takes one kind at a time, and the kinds are named one by one, so a kind that
    // isn't in this list is left as it is. Nothing is set aside for the player before he is
    // stripped. Scene 43 locks his costumes with a separate effect on the same line; this function
    // doesn't do it.
    for (int costume : {CostumeKind::Wrestling, CostumeKind::Casual}) StripCostume(talk.game, talk.Char(Player), costume);
}

// ---- Friends ----

/// The player has found others since.
bool IsOldFriend(const Talk& talk) {
    // A reference, since the ties are just read. They are indexed by the kind of tie and hold the
    // number of the character at the other end, which is why talk.Char(Other) is compared below
    // and not the record. Scene 47 asks this on its first line, before an answer can make the
    // player new friends or enemies.
    const auto& ties = talk[Player].charRelationship;
    // True when none of the three ties leads to Other. Say Other is 57: if manager, partner and
    // friend are 12, 57 and 3, the partner matches, the answer is false and the visitor says "Your
    // friend". With 12, 20 and 3 it is true, and he says "You were a friend". Whether they ever
    // were friends isn't tested, so that has to be settled when scene 47 is chosen. The lambda
    // takes an int because the Relation values serve as indices.
    return std::ranges::none_of(std::array{Relation::Manager, Relation::Partner, Relation::Friend}, [&](int tie) { return ties[tie] == talk.Char(Other); });
}

// ---- A long night ----

void DrinkTillMorning(const Talk& talk) { talk[Player].charHealth = talk[Visitor].charHealth = 0; }

}  // namespace

// In scene 39 he wears the other's clothes before he answers. A yes ends in Imitate and a lock on
// his costumes. A no has four lines, tried in order, so the one that needs both conditions must
// come first. The two under PlayerDecides give him his clothes back; the other two don't, and the
// End after them imitates anyway if PlayerObeys. In scene 42 both answers make enemies, but only
// paying returns the clothes. In scene 46 both lines after yes have the same effects, and
// DrinkTillMorning leaves player and visitor at 0 health.
const Scenes meetings37{

// Somebody new. He stands there.
{37, {
    {Visitor, Player, Neutral, FoldArms, "{player}, do you know {other}?", "{other.He} has been standing here since Tuesday."},
    {Docile, "We might bring {other.him} to {fed}. What", "do you think? Speak as if {other.he} weren't here."},

    IfYes("Yes, you should hire {other.him}."),
    {Docile, "We'll make it happen! {other} already", "has a friend here. That's one more than I have.", Hire, RealFriends(Player, Other), Attitude(Player, 1)},

    IfNo("No, {other.he} doesn't belong here."),
    {Neutral, "Then it's not worth pursuing. Thank you for being", "honest! {other} will thank you in person.", RealEnemies(Player, Other), Attitude(Player, -1)},
}, {.other = ThirdParty}},

// A colleague's contract. He hears it, too.
{38, {
    {Visitor, Player, Neutral, FoldArms, "{player}, you've met {other} here.", "What do you think of {other.him}? I only know the bills."},
    {Docile, "{other.His} contract ends soon, and I can't decide", "whether to renew it. My coin is in the bank."},

    IfYes("Yes, you should keep {other.him}."),
    {Docile, "Then we'll try to keep {other.him}! {other} will", "value your support. It's cheaper than a rise.", Keep, RealFriends(Player, Other), Attitude(Player, 1)},

    IfNo("No, {other.he} doesn't fit in here."),
    {Neutral, "You're right, it's time for {other.him} to move on.", "I'd break it to {other.him}, but you just have.", Release, RealEnemies(Player, Other), Attitude(Player, -1)},
}, {.other = ThirdParty}},

// Somebody else's act. The player wears his clothes already.
{39, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "Do you know {other} of {other.fed}?", "You ought to. You have {other.his} clothes on."},
    {Else, Neutral, "Have you ever seen {other} of", "{other.fed}? No? Then look in the mirror!"},
    {If(EveryOtherTime), Docile, "We could do that gimmick better! Will you be", "our own {other}? Only louder, and cheaper."},
    {Else, Docile, "That gimmick would look better on us. Will you", "be our version? Nobody reads the label."},

    IfYes("Alright, I'll imitate {other}."),
    {If(EveryOtherTime), Docile, "We'll outdo them with their own idea! Imitation", "is the sincerest form of not paying.", Attitude(Player, 1), Happiness(Player, -1)},
    {Else, Docile, "We'll beat {other.fed} at their own", "game! They only had the idea. We have a copier.", Attitude(Player, 1), Happiness(Player, -1)},
    End(Imitate(Player, Other), Lock(Player, EditLock::Costumes)),

    IfNo("No, I'll keep my own identity."),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "It doesn't count who did it first, but who does", "it best! I heard that somewhere.", WearOwnClothes, Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "Nobody asks who was first, only who's best!", "Or do you know who invented the hat?", WearOwnClothes, Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "{fed} needs you to be more like", "{other}! You can be yourself at home.", Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "We need less of you and more of {other}!", "Your identity can wait in the car.", Attitude(Player, -1), Happiness(Player, -1)},
    End(If(PlayerObeys), Imitate(Player, Other), Lock(Player, EditLock::Costumes)),
}, {.other = ThirdParty}},

// Off script
{40, {
    {Visitor, Player, Angry, "{player}, aren't you tired of saying what", "others want you to say? They can't even spell it."},
    {Neutral, Point, "With a microphone in your hand you're in charge.", "So why not tell them what you think?"},

    IfYes("You're right! Tonight I'll go off script."),
    {Docile, "I can't wait to hear it! I'll sit near the exit,", "in case they ask who gave you the idea.", Book(243, tonight), RealFriends(Player, Visitor), Attitude(Player, -1)},

    IfNo("No, I keep to what I'm given."),
    {Angry, "'I keep to what I'm given.' Did they write", "that for you, too? You're a good little robot!", Attitude(Player, 1)},
}},

// Somebody who bullies people. He is fought at once.
{41, {
    {Visitor, Player, Angry, If(EveryOtherTime), "{other} thinks that {other.he} owns this place!", "Whoever wants to sit down has to ask {other.him}."},
    {Else, Angry, "{other} acts like the owner of this place", "and makes us all miserable. Owners do it by post."},
    {If(EveryOtherTime), Docile, CutThroat, "Teach {other.him} some manners, and {sum} is yours!", "We put up a notice first. {other.He} corrected it."},
    {Else, Docile, CutThroat, "Will you take {other.him} out for {sum}?", "We've had a collection. Some gave twice."},

    IfYes("Alright, I'll teach {other} a lesson!"),
    {Angry, "Thank you! Now the bully gets what {other.he} deserves.", "{other.He}'s in the next room, eating my lunch.", PlayerEarns, RealFriends(Player, Visitor), RealEnemies(Player, Other),
        RealEnemies(Visitor, Other), Attitude(Player, -5, -1)},
    End(Brawl),

    IfNo("No, I have no problem with {other.him}."),
    {If(EveryOtherTime), Angry, Point, "Whoever defends {other} is my enemy!", "You'll be named on the next notice.", RealEnemies(Player, Visitor), RealFriends(Visitor, Other), Attitude(Player, 1)},
    {Else, Angry, Point, "Whoever defends {other} is my enemy!", "Now we'll need a second collection.", RealEnemies(Player, Visitor), RealFriends(Visitor, Other), Attitude(Player, 1)},
}, {.other = ThirdParty}},

// The player has been robbed
{42, {
    {Player, Visitor, Angry, "Somebody has stolen my clothes! I can't go out", "like this. They even took the hanger!"},
    {Visitor, Player, "An improvement: nothing clashes! I'd sell it all", "back for {sum}. I found it before you lost it."},

    IfYes("Alright, {sum} for my own clothes!"),
    {Docile, "That's more than anybody else would have paid!", "The charity shop had asked me for money.", PlayerPays, WearOwnClothes, Attitude(Player, -1), Happiness(Player, 1)},
    End(RealEnemies(Player, Visitor)),

    IfNo("No, they aren't worth it."),
    {Angry, "Then I'll sell them to somebody else! You can", "wrestle in your underwear. The ropes are cold.", Lock(Player, EditLock::Costumes), Attitude(Player, 1), Happiness(Player, -5, -1)},
    End(RealEnemies(Player, Visitor)),
}},

// The visitor has been robbed
{43, {
    {Visitor, Player, Angry, "Some thief has taken my clothes! I can't go out", "like this. My knees have never been outdoors."},
    {Docile, "Will you sell me your gear for {sum}?", "My wallet was all that I'd held on to."},

    IfYes("Alright, you get my clothes for {sum}."),
    {Docile, "You've saved me! I hope I can do the same for", "you one day. About now, by the look of it.", PlayerEarns, GiveClothesAway, RealFriends(Player, Visitor), Lock(Player, EditLock::Costumes),
        Attitude(Player, 1), Happiness(Player, -1)},

    IfNo("No, find some clothes elsewhere."),
    {Angry, "Thanks for nothing! One day you'll stand here", "like this, and I'll walk past in two coats.", RealEnemies(Player, Visitor), Attitude(Player, -1)},
}},

// A friend without money
{44, {
    {Visitor, Player, ScratchHead, "I've made a mess of my finances, {player}. I", "need money badly. I've begun to tip in buttons."},
    {Docile, "We're good friends. Could you lend me {sum}?", "I'd do the same for you, if I were you."},

    IfYes("Alright, here's your {sum}."),
    {Docile, "That saves me! One day I'll return the favour,", "as long as it doesn't cost anything.", PlayerPays, Attitude(Player, 1, 5), Happiness(Player, -1)},

    IfNo("No, I have no {sum} to spare."),
    {Angry, "Now I know who my real friends are! It's the", "only list that I can still afford.", RealEnemies(Player, Visitor), Attitude(Player, -5, -1)},
}},

// A friend with money
{45, {
    {Visitor, Player, Docile, "I hear you're short of money, {player}.", "You've started to laugh at the boss's jokes."},
    {Docile, "We're good friends, so I'm giving you {sum}.", "Don't thank me. And don't buy a trumpet."},

    IfYes("Thank you, I'll take the {sum}!"),
    {Docile, "I look after my friends! That's why I can't", "afford more than two.", PlayerEarns, Attitude(Visitor, 1, 5), Attitude(Player, -1), Happiness(Player, 1, 5)},

    IfNo("No, I don't need any money."),
    {Neutral, "I only meant to help! Then it goes back under", "the mattress. I hadn't slept well without it.", Attitude(Player, 1)},
}},

// A drink with the others
{46, {
    {Visitor, Player, If(EveryOtherTime), "Have you ever seen this town, {player}?", "We haven't. We know a bar without windows."},
    {Else, "There's more to this business than the ring,", "{player}. There's also the bar."},
    {If(EveryOtherTime), Docile, "Join us tonight! The last round is paid by", "whoever falls asleep first. I practise."},
    {Else, Docile, "A few of us are having a drink. Join us!", "Somebody has to remember where we live."},

    IfYes("Alright, but only one drink."),
    {If(EveryOtherTime), Docile, "One drink it is! But we never said how large", "it is, or who does the counting.", RealFriends(Player, Visitor), DrinkTillMorning, Attitude(Player, -5, -1), Happiness(Player, 1, 5)},
    {Else, Docile, "'Only one drink'! That's a good story already.", "Now we'll tell you some of ours.", RealFriends(Player, Visitor), DrinkTillMorning, Attitude(Player, -5, -1), Happiness(Player, 1, 5)},

    IfNo("No, I'm not here to make friends."),
    {If(EveryOtherTime), Angry, "Too good for us, are you? Then we'll talk about", "you all night. You'd better not come later.", RealEnemies(Player, Visitor), Attitude(Player, 1)},
    {Else, Angry, "So you think you're better than the rest of us!", "The ring will tell. Not tomorrow, but it will.", RealEnemies(Player, Visitor), Attitude(Player, 1)},
}},

// To give up a friend
{47, {
    {Visitor, Player, Angry, Point, If(IsOldFriend), "You were a friend of {other}'s, {player}!", "{other.He}'s my enemy, and {other.he} still praises you.", RealEnemies(Visitor, Other)},
    {Else, Visitor, Player, Angry, Point, "You keep bad company, {player}! Your friend", "{other} is my enemy. Parties are a nightmare.", RealEnemies(Visitor, Other)},
    {Angry, CutThroat, "You're no better! But drop {other.him}, and I'll leave", "you in peace. It beats leaving you in pieces."},

    IfYes("I never liked {other} anyway."),
    {Angry, "Then {other} has no friend left! And you're", "better than I thought. It wasn't hard.", RealFriends(Player, Visitor), RealEnemies(Player, Other), Attitude(Player, -1)},

    IfNo("No, I'll never side against {other.him}!"),
    {Angry, CutThroat, "{other} would never do that for you! Shout", "for {other.him}, if you like. I'll wait.", RealEnemies(Player, Visitor), Attitude(Player, 1)},
    End(Brawl),
}, {.other = ThirdParty}},

};
