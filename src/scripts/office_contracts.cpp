#include "core/sound.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

bool IsOurs(const Talk& talk) { return talk[Visitor].charFed == talk.game.fed; }
bool WasOurs(const Talk& talk) { return talk[Visitor].charOldFed == talk.game.fed; }
bool ComesAtOnce(const Talk& talk) { return talk.game.negArriveDelay == 0; }
bool ComesNextWeek(const Talk& talk) { return talk.game.negArriveDelay == 1; }

std::string WeeksLeft(const Talk& talk) { return std::to_string(talk[Visitor].charContract) + " weeks"; }
std::string Wage(const Talk& talk) { return "$" + DisplayFigure(talk[Visitor].charSalary); }
std::string Price(const Talk& talk) { return "$" + DisplayFigure(talk.game.negBuyOut); }

void PayAtOnce(const Talk& talk) {
    if (talk.game.negPayOff > 0) ProduceSound(talk.game, sCash);
}

}  // namespace

const Scenes officeContracts{

// One of ours, whose contract has run out. The second page is given.
{1, {
    {Player, Visitor, Docile, "{visitor}, your contract has run out.", "Do you still have plans, or only a lawyer?"},
    {Neutral, "If you were to stay at {fed}", "it would have to be under these conditions:"},
}},

// Somebody who is free. The first page is given.
{2, {
    {If(WasOurs), Player, Visitor, Docile, "Hello again, {visitor}. We invited you here", "today to discuss coming back to {fed}?"},
    {Else, Player, Visitor, Docile, Fixed("Nice to meet you, {visitor}. We invited you here"), "today to discuss working for {fed}?"},
    {Player, Visitor, Docile, "You'd make a great addition to the roster.", "Here's the deal. The pen is yours to keep."},
}},

// Somebody who is bound to another house. The words are given.
{3, {
    {If(WasOurs), Player, Visitor, Docile, "Hello again, {visitor}. We invited you here", "today to discuss coming back to {fed}?"},
    {Else, Player, Visitor, Docile, Fixed("Nice to meet you, {visitor}. We invited you here"), "today to discuss working for {fed}?"},
    {VisitorsMate, Player, Angry, "{visitor} still has {*weeksLeft} left at", "{visitor.fed} at {*wage} per week!"},
    {Angry, "It'll cost at least {*price} to buy {visitor.him}", "out of that contract, {player}..."},
    {Player, VisitorsMate, Neutral, "Alright, {visitor.mate}, I understand the situation!", Fixed("With that in mind, we're prepared to offer this deal:")},
}, {.words = {{"weeksLeft", WeeksLeft}, {"wage", Wage}, {"price", Price}}}},

// Somebody wants to join. The second page is given.
{4, {
    {Visitor, Player, Docile, "{player}, I'm a great fan! {fed}", "is a joy to watch. I'd love to be in it."},
    {Neutral, "What would you be prepared to offer me", "if I came here from {visitor.fed}?"},
}},

// A friend brings somebody. The words are given.
{5, {
    {VisitorsMate, Player, Docile, Fixed("{visitor} is a friend of mine and I've convinced"), "{visitor.him} to consider joining us at {fed}!"},
    {Neutral, "What deal could you offer {visitor}", "if {visitor.he} came here from {visitor.fed}?"},
}},

// To the terms that the booker signed. What agrees is given.
{anyTopic, {
    Verdict(0),
    {If(IsOurs), Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "Just confirm the details and it's done."},
    {Else, If(ComesAtOnce), Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "I'm available to start right away."},
    {Else, If(ComesNextWeek), Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "I'll be available to start next week?"},
    {Else, Visitor, Player, Docile, "OK, I'm happy to sign up for that deal!", "But I won't be available for a couple of weeks?"},
    Verdict(-1), {Visitor, Player, Angry, "Alright, if that's as good as it's going", "to get then I suppose it will have to do."},
    Verdict(1), {Visitor, Player, Angry, Fixed("We've already talked about this enough for one day!"), "Come back when one of us has changed his mind."},
    End(NoDeal),
    Verdict(23), {Visitor, Player, Angry, "You expect me to work for you for FREE?!", "My landlord has asked me the same thing."},
    AnyVerdict(), {Visitor, Player, Angry, "No, I'm not signing off on that contract.", "It's kind to everybody in it but me."},

    Agreed(),
    {If(IsOurs), Visitor, Player, Docile, "Good, I'm glad we could come to an agreement!", "I look forward to the next {weeks}.", PayAtOnce},
    {Else, Visitor, Player, Docile, "Great, I'm glad we could come to an agreement.", "I can't wait to debut for {fed}!", PayAtOnce},
    NotAgreed(),
    {If(IsOurs), Visitor, Player, Angry, "Well, we're obviously not on the same page anymore", "so I think it's best if we go our separate ways."},
    {Else, Visitor, Player, Angry, "Alright, this meeting isn't going anywhere.", "Let's just forget about it for the time being."},
}},

};
