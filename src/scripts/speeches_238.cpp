/*
 * Holds the ring speeches numbered 238 to 245: a sales pitch, four offers of money over a result,
 * an outburst against the company, and two turns to the bad. The bargaining scenes first set a
 * price, then put a question, and go on along the rows for yes or the rows for no. The functions
 * at the top supply that price, store the answer, and look up the names and title holders that the
 * speeches mention. They share the game behind the Talk, where the price, the verdict and the
 * day's notes are kept.
 */
#include <cctype>

#include "arena/prop_kinds.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

// ---- Something to sell ----

const WeaponKind& PropOf(const Talk& talk) { return weaponKinds[talk[A1].charProp]; }
// Prop 0 means empty hands. PropOf doesn't test for it, so the rows with {*prop} and {*price} ask
// here first.
bool HasProp(const Talk& talk) { return talk[A1].charProp > 0; }
std::string PropName(const Talk& talk) {
    // A copy, so that the lower case stays in the speech and the weapon's own name keeps its
    // capitals.
    std::string name = PropOf(talk).weapName;
    // The cast to unsigned char is needed because tolower is undefined for negative values other
    // than EOF, and a plain char may be negative for letters outside ASCII.
    for (char& letter : name) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
    return name;
}

// ---- Money for a result ----

void AskForTwoWeeksPay(const Talk& talk) { talk.game.negPayOff = 2 * talk[A2].charWorth; }
// The referee's price goes by what A1 earns, not A2: a worth of 500 gives 1000. The other three
// offers use A2's worth through bargain.
void AskForTwoWeeksOfHisPay(const Talk& talk) { talk.game.negPayOff = 2 * talk[A1].charWorth; }
// Files the verdict under today's date, where it outlasts the talk. It can only run once the
// question is answered, so it stands in the End of both branches of scenes 239 to 241.
void KeepAnswer(const Talk& talk) { talk.game.gamPromoVariable[talk.game.gamDate] = talk.game.negVerdict; }
// The referee's scene takes this as its other, so that A2 can side with or against A1's opponent,
// who has no lines in it.
int TonightsOpponent(const Talk& talk) { return talk.game.gamOpponent[talk.game.gamDate]; }

/// Whoever sells something begins in passing: nobody looks at him before he speaks.
const Extras bargain{.leads = Speaker, .always = AskForTwoWeeksPay};

// ---- What is wrong with the house ----

const FederationRecord& House(const Talk& talk) { return talk.game.feds[talk[A1].House()]; }
std::string Leader(const Talk& talk) { return talk.game.feds[talk.game.fedLeader].fedName; }
// True only if there is a leader and it isn't A1's own house. The first test also keeps Leader
// from naming house 0.
bool OthersLead(const Talk& talk) { return talk.game.fedLeader > 0 && talk.game.fedLeader != talk[A1].House(); }

// The title is a template argument, so that Belt<Title::World> is a plain function of a Talk and
// can stand in the list of words as it is.
template <int title>
std::string Belt(const Talk& talk) { return House(talk).fedBeltName[title]; }
// A vacant title leads to character 0 here, so the rows that name a champion come after IsHeld or
// HasTeamChampions.
template <int title>
std::string Champion(const Talk& talk) { return talk.game.characters[House(talk).fedChamp[title]].charName; }
template <int title>
bool IsHeld(const Talk& talk) { return House(talk).fedChamp[title] > 0; }
// Asking IsHeld first matters when the title is vacant: a holder 0 must not match an A1 whose
// number is 0.
template <int title>
bool IsHis(const Talk& talk) { return IsHeld<title>(talk) && House(talk).fedChamp[title] == talk.Char(A1); }

// One holder doesn't make a team: with 12 and 0 in the two slots, there are no tag champions.
bool HasTeamChampions(const Talk& talk) { return IsHeld<Title::TagOne>(talk) && IsHeld<Title::TagTwo>(talk); }
// Either half will do for A1, but only while both are held. With holders 12 and 15, it is true for
// 12 and for 15.
bool IsTeamChampion(const Talk& talk) { return HasTeamChampions(talk) && (IsHis<Title::TagOne>(talk) || IsHis<Title::TagTwo>(talk)); }

}  // namespace

// The rows after IfYes belong to that answer until IfNo begins the other. An effect on the
// question itself, such as PlayerPays, therefore goes with one answer only. In scene 243 the rows
// about a title run from the narrowest case to the widest: his own, somebody else's, nobody's.
// IsHeld is also true for a title of his own, so with the first two swapped he would blame
// himself. The extras are named in the order in which their type declares them, as C++ demands.
const Scenes speeches238{

// Product placement
{238, {
    {If(HasProp), A1, Docile, "I can't go another day without telling you", "about my {*prop}! Nor can my agent.", Groan},
    {Else, A1, Docile, "I can't go another day without telling you", "about this thing! Nor can my agent.", Groan, Needs(HasProp)},
    {Docile, "My life has changed since. I used to be just a", "wrestler. Now I'm a satisfied customer.", RubbishChant},
    {Docile, "You needn't be a star of {fed}", "to own the same. It helps with the instalments.", MessedUpChant},
    {If(HasProp), Docile, Point, "Only {*price}! Buy now, while stocks last.", "They'll last for as long as you keep buying.", Boo},
    {Else, Docile, Point, "I'd show it to you, but I left it on the bus.", "Buy it quickly, before somebody finds it!", Boo},
    {A2, A1, Angry, Point, "You've sold out, and so has this hall. They", "came for a beating: yours. There are no refunds!", Excite},
}, {.words = {
    {"prop", PropName},
    {"price", [](const Talk& talk) { return Dollars(PropOf(talk).weapCost); }},
}}},

// Bribe opponent
{239, {
    {A2, A1, Angry, Point, "If I really wanted to win this, {A1},", "you'd be on your way home by now!", Cheer(Speaker), AtOnce},
    {Docile, ScratchHead, "But I need money more than one more win.", "My landlord doesn't take trophies.", Yay(Speaker), AtOnce},
    {Neutral, Offer, "For {sum} I'd lie down and hand you a win.", "You won't have earned it, but who's counting?", RubbishChant(Speaker), AtOnce},

    IfYes("Sure, I'll pay you {sum} to throw the match!", Boo, PlayerPays),
    {Docile, "Thank you for your generous donation!", "I won't fight back. I may even snore."},
    End(KeepAnswer),

    IfNo("No, I don't need to buy a victory over you.", Excite, Enemies(A2, A1)),
    {Angry, "I offered you myself on a plate! {sum}", "will look cheap when you see the doctor's bill."},
    End(KeepAnswer),
}, bargain},

// Bribed by opponent
{240, {
    {A2, A1, Angry, Point, "Usually I beat you with one hand, {A1}.", "The other one signs autographs.", Cheer(Speaker), AtOnce},
    {Neutral, ScratchHead, "But tonight I can't leave anything to chance.", "I've played cards with chance. It cheats.", Yay(Speaker), AtOnce},
    {Docile, Offer, "Would you lose for {sum}? You'd only do", "what you always do, and get paid for it.", RubbishChant(Speaker), AtOnce},

    IfYes("Sure, I'll accept {sum} to throw the match.", Boo),
    {Docile, "Good! I'll pay when they lift my arm. Not before:", "I know what people do for money."},
    End(KeepAnswer),

    IfNo("No, a victory over me cannot be bought!", Excite, Enemies(A2, A1)),
    {Angry, "I was only doing my bit for charity! I need no", "help to win. You'll need some to get up."},
    End(KeepAnswer),
}, bargain},

// The wager
{241, {
    {A2, A1, Angry, "You think you'll win, {A1}. I think", "I will. So only one of us is thinking.", NameChant(Speaker), AtOnce},
    {Neutral, Offer, "Let's bet on it! I have {sum} here that", "says I win. It has never said anything else.", Excite(Speaker), AtOnce},

    IfYes("Alright, I bet {sum} that I win!", Excite),
    {Angry, "Good! I'll take your money, and your dignity,", "too. The money I'll keep."},
    End(KeepAnswer),

    IfNo("No, I don't gamble with my career.", BoredChant),
    {Angry, Point, "You wouldn't even bet on yourself? Well,", "you know the horse better than I do."},
    End(KeepAnswer),
}, bargain},

// Bribe referee
{242, {
    {A2, A1, Docile, Offer, "I don't care who wins tonight, {A1}.", "I'm the ideal referee.", Groan, AtOnce},
    {Neutral, ScratchHead, "They say we make history in here. But it's", "a business. I make out the bills.", RubbishChant, AtOnce},
    {Docile, Offer, "For {sum} this match might go your way.", "I blink a lot. I could blink when it suits you.", Boo, AtOnce},

    IfYes("Sure, I'll pay you {sum} to help me win!", Boo, PlayerPays, Friends(A2, A1), Enemies(A2, Other)),
    {Docile, PointAt, "Thank you for the donation! I'll do all I can", "to make you win. Just fall on somebody."},

    IfNo("No, I don't need any help to win.", Yay, Enemies(A2, A1), Friends(A2, Other)),
    {If(HasOther), Angry, "Then maybe {other} will value my help. I'm", "paid either way. That's what I call neutral."},
    {Else, Angry, "Then maybe your opponent will value my help. I'm", "paid either way. That's what I call neutral."},
}, {.leads = Speaker, .other = TonightsOpponent, .always = AskForTwoWeeksOfHisPay}},

// Shoot on company
{243, {
    {A1, Angry, "They wrote me a speech for tonight. It's in", "the bin. I have something real to say.", Murmur},
    {If(OthersLead), Angry, "{*leader} beats {A1.fed}", "in the ratings. So does the weather report.", Yay},
    {Else, Angry, "{A1.fed} may be number one. But the", "wrestling is so bad that I've begun to boo, too.", Yay},

    {If(IsHis<Title::World>), Neutral, "The {*world} title means nothing any more.", "Somebody should do something. Yes, I know: me.", Groan},
    {Else, If(IsHeld<Title::World>), Neutral, "Blame {*champion}! The {*world} title", "should be mine. I'd at least dust it.", Groan},
    {Else, Neutral, "There's no {*world} champion to lead us.", "The belt does it alone, and nobody complains.", Groan},

    {If(IsTeamChampion), Angry, "I'm tag champion. Do you know how much power", "I have? Half of none. My partner has the rest.", Laugh},
    {Else, If(HasTeamChampions), Angry, "{*one} and {*two} are tag", "champions, not friends. They shake hands by post.", Laugh},
    {Else, Angry, "We have no tag division. {A1.fed}", "cares so little that it never noticed.", Laugh},

    {If(IsHis<Title::Inter>), Angry, "They gave me the {*inter} title to shut me", "up. As you can hear, it was too small.", Excite},
    {Else, If(IsHeld<Title::Inter>), Angry, "{*hope} is the future? Then give me", "the {*inter} title, and I'll prevent it.", Excite},
    {Else, Angry, "Nobody holds the {*inter} title. There you", "have our hope for the future: position vacant.", Excite},

    {Angry, "They'll fire me. But somebody had to tell you", "the truth. Ring the bell while I work here!", Applaud},
    End(AttackHouse),
}, {.words = {
    {"leader", Leader},
    {"world", Belt<Title::World>}, {"inter", Belt<Title::Inter>},
    {"champion", Champion<Title::World>}, {"hope", Champion<Title::Inter>}, {"one", Champion<Title::TagOne>}, {"two", Champion<Title::TagTwo>},
}}},

// Centre of attention
{244, {
    {A1, Angry, "The whole world is shocked at what I did, and", "wants to know why. Look at it listen!", Murmur, TurnHeel(A1)},
    {Angry, "That's why! Everybody in wrestling talks about", "me. I used to have to do that alone.", Boo},
    {Angry, "Some people wanted to keep me in the shadows.", "I didn't buy these teeth for the dark!", Groan},
    {Angry, "The spotlight stays on me from now on. Only one", "name matters: {A1}! The rest is credits.", Murmur},
}},

// Setup all along
{245, {
    {A1, Angry, "It was a setup all along! I deserve an award", "for that act. This is my speech of thanks.", Boo, TurnHeel(A1)},
    {Angry, "All the world's a stage. You have the cheap", "seats, and I have the keys.", Murmur},
    {Angry, "I direct this show, and you were my puppets.", "I'd like to thank my fingers.", Boo},
    {Angry, "You think and do whatever I want. Go on, boo!", "You see? And this story never ends.", Groan},
}},

};
