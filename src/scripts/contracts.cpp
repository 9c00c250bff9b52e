/*
 * Holds the talk of contract meetings as a table of topics, whose pages are picked by the state of
 * the game at the time. Small tests on the Talk decide between an If page and its Else, and small
 * word functions fill the starred placeholders in the lines. Topics 1 to 9 lay out why the meeting
 * takes place. The anyTopic entry answers the terms by verdict number and then closes with an
 * agreement or without one. The tests, the words and the closing sound share the neg fields of the
 * game.
 */
#include "core/helpers.h"
#include "core/sound.h"
#include "meetings/meeting_cast.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

// Equal figures count as glad: with a charWorth of 5000, a negWorth of 5000 passes and 4900 does
// not. The exact negWorth is compared here, not the rounded one that Worth prints.
bool AreGladOfHim(const Talk& talk) { return talk.game.negWorth >= talk[Player].charWorth; }
// Compares with game.fed, the same index by which IsAStepUp and Ratings find the house that makes
// the offer. It also picks the closing page, so a renewal isn't greeted with a welcome.
bool WorksHere(const Talk& talk) { return talk[Player].charFed == talk.game.fed; }
// One side is enough: the visitor's RealEnemy slot is read, and the player's own record isn't
// asked.
bool HateEachOther(const Talk& talk) { return talk[Visitor].charRelationship[Relation::RealEnemy] == talk.game.gamChar; }

// Gives BringsManager the Talk signature that If() takes. Topic 2 uses it to choose who opens.
// Topic 5 has PlayersMate speak in each branch without this test, so it counts on that role being
// filled.
bool HasManager(const Talk& talk) { return BringsManager(talk.game); }

// Returns a reference into game.feds, not a copy, so it follows later changes to the record.
// House() has to give a valid index, since nothing is checked here.
const FederationRecord& OwnHouse(const Talk& talk) { return talk.game.feds[talk[Player].House()]; }
// WorksHere matters for renewals: a house compared with itself is no step up, so without this test
// the manager would call the player's own house inferior. School and Hollywood are matched by the
// id in the record, not by the index.
bool LooksForWork(const Talk& talk) { return WorksHere(talk) || OwnHouse(talk).id == Fed::School || OwnHouse(talk).id == Fed::Hollywood; }
// Strictly greater: 72 against 60 is a step up, while 60 against 60 falls through to the last page
// of topic 5.
bool IsAStepUp(const Talk& talk) { return talk.game.feds[talk.game.fed].fedPop > OwnHouse(talk).fedPop; }

// The worth goes through RoundOff with a step of 100 before it is formatted, which is why the line
// that uses it says "around".
std::string Worth(const Talk& talk) { return Dollars(Whole(RoundOff(talk.game.negWorth, 100))); }
// Prints the fedPop of the house that makes the offer, the left side of the comparison in
// IsAStepUp. A whole value of 72 gives "72%". The player's own rating isn't shown.
std::string Ratings(const Talk& talk) { return std::to_string(talk.game.feds[talk.game.fed].fedPop) + "%"; }
// Gives the bare figure, because the line adds "-week" itself: 26 becomes "a 26-week contract".
std::string Number(const Talk& talk) { return std::to_string(talk.game.negContract); }
// Reads negOldContract, not the negContract that Number uses: the reply to verdict 50 has to name
// the length that was offered, not the one that was asked for.
std::string Offered(const Talk& talk) { return CountWeeks(talk.game.negOldContract); }

// With a gamDate of 12 this reads entry 11, which suits the "last week" in topic 8. gamDate must
// be at least 1 there, and the entry must hold a real opponent, because {other} and the Enemies()
// effect both depend on it.
int LastOpponent(const Talk& talk) { return talk.game.gamOpponent[talk.game.gamDate - 1]; }

// An effect, not a test: it hangs on the pages that close a deal, so it belongs after Agreed().
void CashIn(const Talk& talk) {
    // A payoff of 0 or less is closed in silence.
    if (talk.game.negPayOff > 0) ProduceSound(talk.game, sCash);
}

}  // namespace

// An Else belongs to the If before it, so keep such pages together and in order. In topic 5 an own
// fedPop of 60 against 72 fails LooksForWork, passes IsAStepUp and prints "72%". Topics 6 and 7
// stop at End(NoDeal), as there is nothing to sign. Topic 8 brings its own page for an agreement
// and topic 9 its own for a failure. In the anyTopic entry, verdicts without a reply of their own,
// such as 12 or 36, are left to AnyVerdict(). A starred word must be listed under .words of its
// topic.
const Scenes contracts{

// His contract has run out
{1, {
    {Visitor, Player, Neutral, "Your contract has run out, {player}.", "So has the coffee. Let's talk about the first."},
    {If(AreGladOfHim), Docile, "You've come a long way, and I'd like to keep you.", "This deal should say so better than I can."},
    {Else, Angry, "Things haven't worked out as we had hoped.", "You'll find that the deal has noticed."},
}},

// Another house wants him. The second page is given.
{2, {
    {If(HasManager), PlayersMate, Player, Docile, "Good news! I talked to {fed} until", "they agreed to see you. Or to see me leave."},
    {Else, Visitor, Player, Docile, "Good to meet you, {player}! Do sit down.", "I'd like to see you at {fed}."},
    {If(AreGladOfHim), Visitor, Player, Docile, "We feel you'd make a great addition to the roster", "and we'll make it happen with this deal."},
    {Else, Visitor, Player, Neutral, "You're not exactly a priority for us right now,", "but we'd consider you with this deal."},
}},

// A film
{3, {
    {Visitor, Player, Docile, "This is your big break! You could be", "an even bigger star, only with a trailer."},
    {Docile, "We always need wrestlers for action movies.", "They fall down stairs and ask for another take."},
    {Docile, "It's no different from what you do now,", "but the terms are much more attractive."},
}},

// His manager has a word with him before he sees the form. The words are given.
{5, {
    {If(LooksForWork), PlayersMate, Player, Docile, "Before you agree to anything, bear in mind that", Fixed("your worth to them is around {*worth} per week...")},
    {Else, If(IsAStepUp), PlayersMate, Player, Docile, "This could be a step up for you because theirs", Fixed("is the superior brand with ratings of {*ratings}!")},
    {Else, PlayersMate, Player, Docile, "Before you agree to anything, bear in mind that", Fixed("they're an inferior brand with ratings of {*ratings}...")},
}, {.words = {{"worth", Worth}, {"ratings", Ratings}}}},

// The film career is over
{6, {
    {Visitor, Player, Neutral, "Thank you for all you did here, {player}.", "The last film is in the can. So is your part."},
    {Docile, "Good luck in the ring! If we need somebody", "who falls down stairs, we'll call you first."},
    End(NoDeal),
}},

// His own house lets him go. What an enemy says is given.
{7, {
    {Visitor, Player, Neutral, "Thank you for your time with us, {player},", "but we won't renew your contract."},
    {If(HateEachOther), Angry, Point, "I've waited a long time to get rid of you", "and I'm not going to waste this opportunity!"},
    {Else, Docile, "On behalf of everybody at {fed}:", "the best of luck to you."},
    End(NoDeal),
}},

// He beat one of theirs. The first page and the last are given.
{8, {
    {Visitor, Player, Neutral, "Hey, {player}, we heard about the beating", "that you gave {other} last week!"},
    {Docile, "Whoever does that to our people", "had better be one of our people. Here's the deal."},
    Agreed(),
    {Docile, "I'm glad we could come to an agreement! This thing", "with {other} could be the making of you...", Enemies(Player, Other), CashIn},
}, {.other = LastOpponent}},

// A friend arranged it. All but the second page is given.
{9, {
    {VisitorsMate, Player, Docile, "Hey, {player}, I've convinced {visitor}", "to discuss bringing you to {fed}!"},
    {If(AreGladOfHim), Visitor, Player, Docile, "We feel you'd make a great addition to the roster", "and we'll make it happen with this deal."},
    {Else, Visitor, Player, Neutral, "You're not exactly a priority for us right now,", "but we'd consider you with this deal."},
    NotAgreed(),
    {VisitorsMate, Player, Angry, "This has been a waste of time, {player}!", "It's the last time I try to do you a favour...", Strangers(Player, VisitorsMate)},
}},

// To the terms that he signed, whatever they came for. All words are given but the welcome and the last two lines.
{anyTopic, {
    Verdict(0), {Visitor, Player, Docile, Fixed("OK, I'm happy to sign off on that contract for you!"), "Just confirm the details and it's a done deal."},
    Verdict(-1), {Angry, "Alright, if you insist on those terms then", "I suppose we can make an exception for you."},
    Verdict(2), {Angry, "What's the point in signing up for just {weeks}?!", "We can't invest in someone that's not committed."},
    Verdict(3), {Angry, Fixed("You're not getting {sum} now AND {salary} per week!"), Fixed("At least one of those figures will have to come down.")},
    Verdict(4), {Angry, Fixed("No, you're not worth that much to {fed}!"), Fixed("The amount we offered you was perfectly reasonable.")},
    Verdict(5), {Angry, "No, I don't see you earning {salary} per week!", Fixed("The salary we offered you was perfectly reasonable.")},
    Verdict(6), {Angry, Fixed("No, even a {*number}-week contract isn't worth that much!"), Fixed("You'll have to come up with a more realistic figure.")},
    Verdict(7), {Angry, "No, we can't invest that much for just {weeks}!", "That kind of money requires a bigger commitment."},
    Verdict(8), {Angry, "Who do you think you are to make those demands?!", "You're obviously not taking this very seriously."},
    Verdict(9), {Angry, Fixed("Sorry, but you can't receive {sum} of your payment upfront!"), "You'll have to re-negotiate that as a weekly wage."},
    Verdict(11), {Angry, "No, we can't trust you with creative control.", "We know what is best for your career."},
    Verdict(13), {Angry, "No, we can't give you unconditional pay! Very few", "performers are THAT important to the company."},
    Verdict(15), {Angry, Fixed("No, you're not an ideal candidate for health cover."), "You need an incentive to look after yourself!"},
    Verdict(17), {Angry, "You want big money AND a cushy contract?!", "We gave you those sweeteners to reduce the price."},
    Verdict(18), {Angry, Fixed("You can't have a cushier contract for the same money!"), Fixed("Either your expectations come down or your price does.")},
    Verdict(19), {Angry, Fixed("Sorry, but even those sacrifices don't justify what"), Fixed("you're asking for! The figures simply don't add up.")},
    Verdict(20), {Angry, "You may have commanded that much in the past,", "but I'm afraid those days are behind you now!"},
    Verdict(31), {Angry, "Sorry, but we prefer to pay talent upfront.", "You'll have to accept that salary as a lump sum."},
    Verdict(32), {Angry, Fixed("Sorry, but we prefer to pay talent on a weekly basis."), "You can't have {sum} upfront."},
    Verdict(33), {Angry, "Sorry, but we prefer short-term agreements.", "{weeks} is too long for {fed}."},
    Verdict(34), {Angry, "Sorry, but we prefer long-term commitments.", "{weeks} is too short for {fed}."},
    Verdict(35), {Angry, "Sorry, but we don't give creative control", "to any wrestler at {fed}."},
    Verdict(37), {Angry, "Sorry, but we don't give unconditional pay", "to any employee at {fed}."},
    Verdict(39), {Angry, "Sorry, but we don't offer health cover", "to any wrestler at {fed}."},
    Verdict(50), {Angry, "You don't get to choose how long a job lasts!", "The part requires that you stay for {*offered}."},
    AnyVerdict(), {Angry, "No, I'm not signing off on that contract.", "It's weighted too heavily in your favour."},

    Agreed(),
    {If(WorksHere), Docile, "Good, I'm glad we could come to an agreement!", "Let's make the next {weeks} your best yet.", CashIn},
    {Else, Docile, "Welcome to {fed}!", "I trust you'll be an asset to the show.", CashIn},
    NotAgreed(),
    {If(WorksHere), Neutral, Fixed("Well, it seems {fed} is no longer the place"), Fixed("for you so we wish you luck finding employment elsewhere.")},
    {Else, Angry, "This meeting is going nowhere.", "Let's forget it for the time being."},
}, {.words = {{"number", Number}, {"offered", Offered}}}},

};
