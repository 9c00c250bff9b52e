/*
 * Scripts the contract talks: topics 1 to 5 open them, each for a different kind of visitor, and
 * the pages under anyTopic answer the terms that were signed. A verdict number picks the answer,
 * where 0 and -1 accept and the others object, and the closing pages stand under Agreed and
 * NotAgreed. Within a group the pages form a chain of If and Else, so the narrower condition has
 * to come first. The functions above the table are mostly those conditions and the words for
 * {*...}; they read the visitor's record and the neg fields of the current talk.
 */
#include "career/titles.h"
#include "core/sound.h"
#include "meetings/meeting_cast.h"
#include "meetings/meeting_topics.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

// The person the contract is about, even on pages where his mate does the talking. The conditions
// and words below read him through this const reference, so none of them can change him by it.
const CharacterRecord& Him(const Talk& talk) { return talk[Visitor]; }
const FederationRecord& Ours(const Talk& talk) { return talk.game.feds[talk.game.fed]; }
// Asks where he is now. It separates a renewal from a change of houses, and under verdict 0 it is
// asked first: one of ours only has to confirm the details, whatever negArriveDelay says.
bool IsOurs(const Talk& talk) { return Him(talk).charFed == talk.game.fed; }
// Compares charOldFed, a separate field from the charFed of IsOurs, so both can hold at once.
// Under Agreed it comes after IsOurs, CameWithFriend and HasFriendHere, and so serves only those
// whom none of these fits.
bool WasOurs(const Talk& talk) { return Him(talk).charOldFed == talk.game.fed; }
// Decides verdict 47: with weeks left on a contract he only has doubts, and his chances are left
// alone; at 0 he gloats, and LastWord sets them to zero.
bool HasContract(const Talk& talk) { return Him(talk).charContract > 0; }
// With a delay of 0 he starts right away, with 1 next week, and any other value, such as 3, falls
// through to "a couple of weeks". All three pages come after IsOurs, since somebody who is already
// here has nowhere to arrive from.
bool ComesAtOnce(const Talk& talk) { return talk.game.negArriveDelay == 0; }
bool ComesNextWeek(const Talk& talk) { return talk.game.negArriveDelay == 1; }
// The closing pages are shared by all topics, so they need negTopic to still name the one that
// opened the talk. That is how they know to mention {visitor.mate}, in thanks or in anger.
bool CameWithFriend(const Talk& talk) { return talk.game.negTopic == ContractTopic::ApproachThroughFriend; }
// Picks the page that names {*friend}, so the friend must exist and be in this house today; one
// who works elsewhere doesn't count.
bool HasFriendHere(const Talk& talk) {
    const int other = Him(talk).charRelationship[Relation::RealFriend];
    // A relation of 0 means nobody. The test comes first so that slot 0 is never taken for a
    // friend, even if its charFed happened to match.
    return other > 0 && talk.game.characters[other].charFed == talk.game.fed;
}
// Topic 3 asks this for three pages in a row, and each has a twin for a visitor who comes alone.
// They must stay in step, or the player would answer somebody who hasn't spoken.
bool HasSpokesman(const Talk& talk) { return IsAccompanied(talk.game, talk.game.negVisitor); }
// Another house's champion doesn't count, and for him TitleHolder isn't even called. Whoever
// passes this test passes IsOurs too, so under NotAgreed it has to stand before IsOurs; the other
// way round, the page about the title would never be shown.
bool IsChampion(const Talk& talk) { return IsOurs(talk) && TitleHolder(talk.game, Him(talk).id) != Belt::None; }

/// What is heard ninety times a year has several wordings. Within a talk it stays the same one.
template <int wording, int wordings = 3>
bool Draws(const Talk& talk) { return (Him(talk).id + talk.game.gamDate) % wordings == wording; }

// Uses the stored relation as a character's number without asking whether there is one; a 0 would
// give the name in slot 0. The pages have to see to that: {*friend} appears only behind
// HasFriendHere, and {*enemy} only under verdict 43.
std::string NameOf(const Talk& talk, int relation) { return talk.game.characters[Him(talk).charRelationship[relation]].charName; }
// The text has to bring its own noun, since the page says only "{*weeksLeft} left at".
std::string WeeksLeft(const Talk& talk) { return CountWeeks(Him(talk).charContract); }
std::string Wage(const Talk& talk) { return Dollars(Him(talk).charSalary); }
std::string Price(const Talk& talk) { return Dollars(talk.game.negBuyOut); }
// The part of the payment that is left once the buy-out is taken off: 50,000 with a buy-out of
// 30,000 leaves 20,000. It makes sense only when the payment covers the buy-out; for an offer that
// falls short there is verdict 10, which shows {*price} instead.
std::string Extra(const Talk& talk) { return Dollars(talk.game.negPayOff - talk.game.negBuyOut); }
// Spreads the payment over the weeks: 12,000 for 4 weeks is 3,000 a week. The lower bound of 1
// keeps a contract of 0 weeks from dividing by zero.
std::string AWeek(const Talk& talk) { return Dollars(talk.game.negPayOff / std::max(talk.game.negContract, 1)); }
// Turns a fraction into a percentage, cut off and not rounded: 0.256 becomes 25.6 and then "25%".
std::string Share(const Talk& talk) { return std::to_string(static_cast<int>(talk.game.negPayOffPrefer * 100)) + "%"; }
// Bare digits, because the page builds "{*number}-week contract" around them; {weeks} brings its
// noun along and wouldn't fit.
std::string Number(const Talk& talk) { return std::to_string(talk.game.negContract); }
std::string Enemy(const Talk& talk) { return NameOf(talk, Relation::RealEnemy); }
std::string FriendHere(const Talk& talk) { return NameOf(talk, Relation::RealFriend); }
std::string TitleAtStake(const Talk& talk) {
    const int belt = TitleHolder(talk.game, Him(talk).id);
    // The tag title has a word of its own; any other belt is named by the house. std::max keeps
    // the index at Belt::World or above, and its int is spelled out so that both sides are
    // compared as the same type. The page adds "Champion" on its next line, so the name comes
    // without it.
    return belt == Belt::Tag ? "Tag" : Ours(talk).fedBeltName[std::max<int>(belt, Belt::World)];
}

// Makes the sound of cash and moves no money itself. It hangs on all six pages under Agreed, so a
// new page there needs it as well if the sound is to be heard.
void PayAtOnce(const Talk& talk) {
    // A deal without a payment up front closes in silence.
    if (talk.game.negPayOff > 0) ProduceSound(talk.game, sCash);
}

/// Nothing that is written on the form can change his mind.
void LastWord(const Talk& talk) { talk.game.negChances = 0; }

}  // namespace

// Draws adds his id to gamDate and takes the remainder. With id 20 on date 100, topic 1 gets 120 %
// 6 = 0, the first wording; a date later it is 1, the second. Remainder 5 has no test of its own
// and falls to the last Else, so a new wording also needs the divisor raised. LastWord marks the
// verdicts that a better offer can't turn round: 1 to 6, 10, and the second page of 47. AnyVerdict
// closes the list and answers numbers without a page, such as 7.
const Scenes officeContracts{

// One of ours, whose contract has run out. The second page is given.
{1, {
    {If(Draws<0, 6>), Player, Visitor, Docile, "{visitor}, your contract has run out.", "Do you still have plans, or only a lawyer?"},
    {Else, If(Draws<1, 6>), Player, Visitor, Docile, "Your contract has expired, {visitor}.", "Sit down. We have to talk about your future."},
    {Else, If(Draws<2, 6>), Player, Visitor, Docile, "Your old contract ended at midnight, {visitor}.", "I hope you've slept well without one."},
    {Else, If(Draws<3, 6>), Player, Visitor, Docile, "That was the last week you had signed for,", "{visitor}. How many more can you stand?"},
    {Else, If(Draws<4, 6>), Player, Visitor, Docile, "{visitor}, nothing ties you to us any more.", "So I've locked the door until we've talked."},
    {Else, Player, Visitor, Docile, "{visitor}, as of today you work for nobody.", "Before you enjoy it: let's talk about next year."},
    {Neutral, "If you were to stay at {fed}", "it would have to be under these conditions:"},
}},

// Somebody who is free. The first page is given.
{2, {
    {If(WasOurs), Player, Visitor, Docile, "Hello again, {visitor}. We invited you here", "today to discuss coming back to {fed}?"},
    {Else, Player, Visitor, Docile, Fixed("Nice to meet you, {visitor}. We invited you here"), "today to discuss working for {fed}?"},
    {Player, Visitor, Docile, "You'd make a great addition to the roster.", "Here's the deal. The pen is yours to keep."},
}},

// Somebody who is bound to another house. The words are given. Whom nobody accompanies speaks for himself.
{3, {
    {If(WasOurs), Player, Visitor, Docile, "Hello again, {visitor}. We invited you here", "today to discuss coming back to {fed}?"},
    {Else, Player, Visitor, Docile, Fixed("Nice to meet you, {visitor}. We invited you here"), "today to discuss working for {fed}?"},
    {If(HasSpokesman), VisitorsMate, Player, Angry, "{visitor} still has {*weeksLeft} left at", "{visitor.fed} at {*wage} per week!"},
    {Else, Visitor, Player, Angry, "I still have {*weeksLeft} left at", "{visitor.fed} at {*wage} per week!"},
    {If(HasSpokesman), VisitorsMate, Player, Angry, "It'll cost at least {*price} to buy {visitor.him}", "out of that contract, {player}..."},
    {Else, Visitor, Player, Angry, "It'll cost at least {*price} to buy me", "out of that contract, {player}..."},
    {If(HasSpokesman), Player, VisitorsMate, Neutral, "Alright, {visitor.mate}, I understand the situation!", Fixed("With that in mind, we're prepared to offer this deal:")},
    {Else, Player, Visitor, Neutral, "Alright, {visitor}, I understand the situation!", Fixed("With that in mind, we're prepared to offer this deal:")},
}, {.words = {{"weeksLeft", WeeksLeft}, {"wage", Wage}, {"price", Price}}}},

// Somebody wants to join. The second page is given.
{4, {
    {If(WasOurs), Visitor, Player, Docile, "{player}, I've now seen {fed}", "from the cheap seats. I'd like to come back."},
    {Else, Visitor, Player, Docile, "{player}, I'm a great fan! {fed}", "is a joy to watch. I'd love to be in it."},
    {Neutral, "What would you be prepared to offer me", "if I came here from {visitor.fed}?"},
}},

// A friend brings somebody. The words are given.
{5, {
    {If(WasOurs), VisitorsMate, Player, Docile, Fixed("{visitor} is a friend of mine and I've convinced"), "{visitor.him} to consider coming back to {fed}!"},
    {Else, VisitorsMate, Player, Docile, Fixed("{visitor} is a friend of mine and I've convinced"), "{visitor.him} to consider joining us at {fed}!"},
    {Neutral, "What deal could you offer {visitor}", "if {visitor.he} came here from {visitor.fed}?"},
}},

// To the terms that the booker signed. The first lines are given, and where they hold a name or a sum the second as well.
{anyTopic, {
    Verdict(0),
    {If(IsOurs), Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "Just confirm the details and it's done."},
    {Else, If(ComesAtOnce), Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "I'm available to start right away."},
    {Else, If(ComesNextWeek), Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "I'll be available to start next week?"},
    {Else, Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "But I won't be available for a couple of weeks?"},
    Verdict(-1), {Visitor, Player, Angry, "Alright, if that's as good as it's going", "to get then I suppose it will have to do."},

    // Nothing can be done about these
    Verdict(1), {Visitor, Player, Angry, Fixed("We've already talked about this enough for one day!"), "Come back when you've slept on it. I will.", LastWord}, End(NoDeal),
    Verdict(2), {Visitor, Player, Angry, "In case you haven't noticed, I'm", "busy running {visitor.fed}!", LastWord},
    Verdict(3), {Visitor, Player, Angry, "In case you haven't noticed, I'm dead! This", "conversation only happens in your head.", LastWord}, End(NoDeal),
    Verdict(4), {Visitor, Player, Angry, "Sorry, but I wouldn't work for an asshole", "like you for all the money in the world!", LastWord}, End(NoDeal),
    Verdict(5), {Visitor, Player, Angry, "You don't have {sum} to pay me!", "I only take promises that the bank takes, too.", LastWord},
    Verdict(6), {Visitor, Player, Angry, "I'm already the owner of {fed}!", "It's my name at the top of your pay cheque.", LastWord}, End(NoDeal),
    Verdict(10), {Visitor, Player, Angry, "That doesn't even cover the {*price}", "that it takes to get me out of my contract!", LastWord},

    // Money
    Verdict(11), {Visitor, Player, Angry, Fixed("Even a {*number}-week contract is worth more than that!"), "My time may be short, but it isn't cheap."},
    Verdict(12),
    {If(Draws<0>), Visitor, Player, Angry, "If you want me to commit to {weeks} then you", "have to pay what I'll be worth by then!"},
    {Else, If(Draws<1>), Visitor, Player, Angry, "If you want me to commit to {weeks} then you", "should ask what I'll cost when I'm famous."},
    {Else, Visitor, Player, Angry, "If you want me to commit to {weeks} then you", "pay for the star, not for the beginner."},
    Verdict(13), {Visitor, Player, Angry, Fixed("Don't try to hypnotize me with {*extra} in cash!"), "That works out at about {*aWeek} per week."},
    Verdict(14), {Visitor, Player, Angry, "If that's all I'm worth to {fed}", "then why are we talking at all?"},
    Verdict(15),
    {If(Draws<0>), Visitor, Player, Angry, Fixed("We both know I'm worth more than {salary} per week!"), "Let's hear a more reasonable figure."},
    {Else, If(Draws<1>), Visitor, Player, Angry, Fixed("We both know I'm worth more than {salary} per week!"), "One of us is too polite to say how much."},
    {Else, Visitor, Player, Angry, Fixed("We both know I'm worth more than {salary} per week!"), "Try again, and this time with the good pen."},
    Verdict(16), {Visitor, Player, Angry, "No, I'm not signing off on that contract.", "It's weighted too heavily in your favour."},
    Verdict(17), {Visitor, Player, Angry, "{*price} of that is for {visitor.fed}!", "I only count what ends up in my own pocket."},
    Verdict(18), {Visitor, Player, Angry, "I'd rather not receive any money upfront.", "Put it into my weekly wage instead."},
    Verdict(19), {Visitor, Player, Angry, Fixed("I'd prefer to receive {*share} of my payment upfront?"), "I don't want to run after my money every week."},
    Verdict(20), {Visitor, Player, Angry, "What's the point in signing up for just {weeks}?!", "I'd still be looking for the showers."},
    Verdict(21), {Visitor, Player, Angry, "How am I supposed to live on {salary} per week?!", "That doesn't even cover my expenses!"},
    Verdict(22), {Visitor, Player, Angry, "How dare you offer me such a pathetic contract?!", "You're obviously not taking me seriously."},
    Verdict(23), {Visitor, Player, Angry, "You expect me to work for you for FREE?!", "Then let the fans in for free as well!"},
    Verdict(24),
    {If(IsOurs), Visitor, Player, Angry, "I'm earning more than that already!", "Why should I tolerate a pay-cut?"},
    {Else, Visitor, Player, Angry, "I'm earning more than that already!", "I'd need an incentive to switch sides."},
    Verdict(25), {Visitor, Player, Angry, "Sorry, but I can't give you {weeks}!", "There's more to life than wrestling."},
    Verdict(26), {Visitor, Player, Angry, "There was a time when I would accept a deal", "like that, but those days are behind me."},
    Verdict(27), {Visitor, Player, Angry, "It seems you don't value the gold", "that I carry around for you!"},
    Verdict(28), {Visitor, Player, Angry, "It would take more than {*extra}", "in one envelope to make me sign this."},

    // Clauses
    Verdict(31), {Visitor, Player, Angry, "It's important that I have creative control.", "I know what's best for my career."},
    Verdict(32), {Visitor, Player, Angry, "It's important that I get paid no matter what.", "Or you'll find reasons not to use me."},
    Verdict(33), {Visitor, Player, Angry, "It's important that I have health cover.", "My life is on the line, and so is my neck."},
    Verdict(34), {Visitor, Player, Angry, "I'm entitled to creative control, so you'd", "have to pay me for giving it up."},
    Verdict(35), {Visitor, Player, Angry, "If you don't want to pay me when I'm not used,", "then pay me better when I am!"},
    Verdict(36), {Visitor, Player, Angry, "I'm entitled to health cover, so you'd", "have to pay enough for my own doctor."},
    Verdict(37), {Visitor, Player, Angry, "If you're not prepared to give me any benefits", "then the salary has to be a lot more generous."},

    // Ties
    Verdict(41), {Visitor, Player, Angry, "Sorry, but I'm a {visitor.fed} champion", "and I take that duty seriously."},
    Verdict(42), {Visitor, Player, Angry, "Sorry, but I've got a lot of friends here", "and I won't leave them behind."},
    Verdict(43),
    {If(IsOurs), Visitor, Player, Angry, "Sorry, but I can't stay in the same company", "as an asshole like {*enemy} any longer!"},
    {Else, Visitor, Player, Angry, "Sorry, but I could never work in the same", "company as an asshole like {*enemy}!"},
    Verdict(44), {Visitor, Player, Angry, "Sorry, but I haven't enjoyed working for you!", "It'll take a lot more than that to keep me."},
    Verdict(45), {Visitor, Player, Angry, "Why should I leave a superior brand like", "{visitor.fed} to slum it at {fed}?!"},
    Verdict(46), {Visitor, Player, Angry, Fixed("Sorry, but I'm too big a star for {fed}!"), "I've got nothing to gain here but luggage."},
    Verdict(47),
    {If(HasContract), Visitor, Player, Angry, "I don't know - it didn't work out too well the", "last time I worked for {fed}!"},
    {Else, Visitor, Player, Angry, "I used to work for {fed}!", "I knew you'd come crawling back eventually...", LastWord},
    Verdict(48), {Visitor, Player, Angry, "I don't know about another {weeks}. I've got", "other projects that need my attention."},
    AnyVerdict(), {Visitor, Player, Angry, "No, I'm not signing off on that contract.", "Read it again from my side of the table."},

    Agreed(),
    {If(Both<IsOurs, Draws<0>>), Visitor, Player, Docile, "Good, I'm glad we could come to an agreement!", "My bag never left the locker room.", PayAtOnce},
    {Else, If(IsOurs), Visitor, Player, Docile, "Good, I'm glad we could come to an agreement!", "I look forward to the next {weeks}.", PayAtOnce},
    {Else, If(CameWithFriend), Visitor, Player, Docile, Gesture(485), "Great, I'm glad we could come to an agreement.", "Thanks for arranging this, {visitor.mate}!", PayAtOnce},
    {Else, If(HasFriendHere), Visitor, Player, Docile, "Great, I'm glad we could come to an agreement.", "I can't wait to catch up with {*friend}!", PayAtOnce},
    {Else, If(WasOurs), Visitor, Player, Docile, "Great, I'm glad we could come to an agreement.", "I can't wait to catch up with everybody again!", PayAtOnce},
    {Else, Visitor, Player, Docile, "Great, I'm glad we could come to an agreement.", "I can't wait to debut for {fed}!", PayAtOnce},
    NotAgreed(),
    {If(IsChampion), Visitor, Player, Angry, Fixed("Well, it looks like you'll have to find a new {*title}"), Fixed("Champion because you obviously don't value this one!")},
    {Else, If(IsOurs), Visitor, Player, Angry, Fixed("Well, we're obviously not on the same page anymore"), "so I think it's best if we go our separate ways."},
    {Else, If(CameWithFriend), Visitor, Player, Angry, "Alright, this meeting isn't going anywhere.", "I told {visitor.mate} it would be a waste of time!"},
    {Else, Visitor, Player, Angry, "Alright, this meeting isn't going anywhere.", "Let's just forget about it for the time being."},
}, {.words = {{"price", Price}, {"extra", Extra}, {"aWeek", AWeek}, {"share", Share}, {"number", Number}, {"enemy", Enemy}, {"friend", FriendHere}, {"title", TitleAtStake}}}},

};
