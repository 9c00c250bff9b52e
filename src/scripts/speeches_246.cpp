/*
 * Supplies the dialogue of scenes 246 to 252, in which two wrestlers trade boasts and insults
 * before a match, as a table from scene number to turns. A turn may name speaker and listener, set
 * mood and gesture, give two lines of text and end with the crowd's reaction or a change in a
 * relationship. The small functions above the table feed it: some fill the {*...} gaps in the
 * text, one is a condition for If, and one changes the match itself. They take everything from the
 * Talk they are given and keep no state of their own.
 */
#include "characters/relationships.h"
#include "match/match_descriptions.h"
#include "moves/move_names.h"
#include "promos/script.h"
#include "promos/turns.h"
#include "ui/formatting.h"

namespace {

// The city comes from the promotion A1 belongs to, even if A2 belongs elsewhere. The arena's
// background number is the index into that promotion's cities, so it has to be one that fedCity
// has an entry for.
std::string CityOfTonight(const Talk& talk) { return talk.game.feds[talk[A1].House()].fedCity[talk.game.arenaBackground]; }
// The quotation marks are added here, so a script line writes {*his move} without any. Wrapping
// the name in std::string lets the plus signs join it to the literals.
std::string SpecialOf(const CharacterRecord& person) { return "'" + std::string(MoveName(person.charMove[MoveSlot::Special])) + "'"; }
// Describes the match as it stands when the word is filled in, so a change to talk.game before
// that shows up in the text.
std::string MatchInQuotes(const Talk& talk) { return "'" + DescribeMatch(talk.game) + "'"; }
// Counts A1's contract, not the speaker's: {*weeks} is used where A2 mocks A1 for being stuck here
// longer.
std::string WeeksLeft(const Talk& talk) { return CountWeeks(talk[A1].charContract); }

// Raises the match type to at least BestOfThree and never lowers it, so a type with a higher
// number is kept and a second call changes nothing. It relies on the numeric order of Aim.
// MatchInQuotes reads the same game, so its text depends on whether this has already run.
void AskForMoreFalls(const Talk& talk) { talk.game.matchType = std::max(talk.game.matchType, int(Aim::BestOfThree)); }

// A narrower case of GuaranteedPay, which also needs the Booker edition. It must therefore be
// tested before plain GuaranteedPay in scene 252; after it, it could never be reached.
bool IsPaidToBook(const Talk& talk) { return Boasts<Clause::GuaranteedPay>(talk) && talk.game.gamMasterMode == Edition::Booker; }

}  // namespace

// Scene 252 holds two chains, one for A2 and one for A1. A chain starts with a plain If, goes on
// with If and Else together, and ends in a bare Else, so that one boast is chosen even if no
// clause fits. Somebody with guaranteed pay but no creative control gets the line about staying in
// bed in the Booker edition, otherwise the one about being paid whatever happens. The later
// alternatives name no speaker, so they depend on the turn that opens the chain. In scene 250,
// 'his move' stays A1's move even when A1 says it.
const Scenes speeches246{

// Interference boast
{246, {
    {A2, A1, "{A1}, you must be wondering why I joined", "your last match. Nobody had asked me to.", Boo(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {A1, A2, Angry, Point, "I don't care why you came. I'm only glad", "that you came back. I owe you something.", Excite},
    {A2, A1, Angry, "Is that the thanks I get? They had only paid", "to see you, and for one minute they got me!", Groan},
    {Angry, "That time I only knocked. Tonight I'm coming", "in, and I'm bringing the door with me!", Excite},
}},

// Insult city
{247, {
    {A1, Docile, "Good evening, {*city}! On behalf of", "{A1.fed}: you're a beautiful sight!", Excite, TurnFace(A1)},
    {A2, A1, Angry, "You came after dark, {A1}. I've seen", "{*city} by day: it's a car park with a mayor!", Boo, TurnHeel(A2)},
    {A2, Angry, "This town doesn't deserve my best. I haven't", "even unpacked. I want the first train out!", Groan},
    {A1, A2, Angry, Point, "We won't keep you, {A2}! {*city}", "only wants to see me beat you first.", Excite, Enemies(A1, A2)},
}, {.words = {{"city", CityOfTonight}}}},

// Insult costume
{248, {
    {A2, A1, Angry, Offer, "{A1}, who did that to you? Even your boots", "look as if they wanted to leave without you!", Laugh, RiskTurn(A2, A1)},
    {Docile, "People cross the street to see my clothes! Why", "did you never ask for my advice?", Yay(Speaker)},
    {Angry, "But I understand. With a career like yours", "one has to shop before the bins are emptied!", Laugh},
    {A1, A2, Angry, Point, "These boots aren't going anywhere, {A2},", "except up to the mouth that laughed at them!", Excite, Enemies(A1, A2)},
}},

// Insult name
{249, {
    {A2, A1, Angry, "'{A1}'! Were you given that name,", "or did you choose it? Either way, I'm sorry!", Laugh, RiskTurn(A2, A1)},
    {Angry, "As '{A1}' I'd have got nowhere. My name", "looks so good on bills that I never pay them!", Yay(Speaker)},
    {Angry, Point, "But don't change it now, it isn't worth it.", "After tonight nobody will need to call you!", Cheer(Speaker)},
    {A1, A2, Angry, Point, "They'll remember my name! It will stand in the", "last line about the career of '{A2}'.", Excite, Enemies(A2, A1)},
}},

// Insult moves
{250, {
    {A2, A1, Docile, PushAway, "All rise for {A1}, the master", "of the {*his move}! It looks good on a poster.", Laugh, RiskTurn(A2, A1)},
    {Angry, "I've been hit harder by a wet towel,", "and the towel said sorry.", Yay(Speaker)},
    {A1, A2, Angry, Point, "You'll see the {*his move} once more tonight.", "Then you'll see the ceiling.", Cheer(Speaker)},
    {A2, A1, Angry, Point, "My {*my move} doesn't end matches, it ends", "careers. Yours won't even notice!", Excite, Enemies(A2, A1)},
}, {.words = {
    {"his move", [](const Talk& talk) { return SpecialOf(talk[A1]); }},
    {"my move", [](const Talk& talk) { return SpecialOf(talk[A2]); }},
}}},

// Multiple falls
{251, {
    {A2, A1, Point, "No lucky win will save you tonight, {A1}!", "You've used up your luck, and some of mine.", Yay(Speaker)},
    {Angry, "{*match}! That can only be won by", "somebody who deserves it. That rules you out.", Cheer(Speaker)},
    {A1, A2, Angry, Point, "I like {*match}! Where else could I", "beat you, help you up, and beat you again?", Laugh, RiskTurn(A1, A2)},
}, {.always = AskForMoreFalls, .words = {{"match", MatchInQuotes}}}},

// Price comparison
{252, {
    {A2, A1, Neutral, "{A1}, we have to talk about business.", "Bring your lawyer, if he takes small coins.", Yay(Speaker), FeudForBooker},

    {If(Boasts<Clause::CreativeControl>), Angry, "I run my own career. Yours is run by others,", "between lunch and the next meeting!", Cheer(Speaker)},
    {If(IsPaidToBook), Else, Angry, "If I'd stayed in bed tonight, I'd still earn", "more than you. I only came to tell you that!", Cheer(Speaker)},
    {If(Boasts<Clause::GuaranteedPay>), Else, Angry, "I'm paid, whatever happens. You'll lose, and", "then you get nothing. Have you eaten?", Cheer(Speaker)},
    {If(Boasts<Clause::HealthCover>), Else, Angry, "I have health cover, and you haven't. What", "a pity that only one of us will need it!", Cheer(Speaker)},
    {If(Boasts<ContractBoast::EndsSooner>), Else, Angry, "You're stuck here for {*weeks} more. Soon I'll", "be free. I've begun to be nice to the doorman.", Cheer(Speaker)},
    {If(Boasts<ContractBoast::EarnsMore>), Else, Angry, "You get {A1.salary} a week? A star like me would", "leave that as a tip. If I ever left one!", Cheer(Speaker)},
    {Else, Angry, "I don't know what they pay you, but in here", "it won't buy you a win. I've asked the referee.", Cheer(Speaker)},

    {A1, A2, If(Boasts<Clause::CreativeControl>), Angry, Point, "I'm in charge of my career, {A2}. Tonight", "I'll take over yours. I see a long rest in it.", Excite(Speaker)},
    {If(IsPaidToBook), Else, Angry, Point, "I'd be paid if I went home now, {A2}. But", "I love my work. You're about to see how much!", Excite(Speaker)},
    {If(Boasts<Clause::GuaranteedPay>), Else, Angry, Point, "Win or lose, I get my money. Beating you isn't", "work, {A2}. It's what others call a bonus!", Excite(Speaker)},
    {If(Boasts<Clause::HealthCover>), Else, Angry, Point, "Well, I have health cover, and you haven't. I can", "afford to land on you all night. Can you?", Excite(Speaker)},
    {If(Boasts<ContractBoast::EndsSooner>), Else, Angry, Point, "I'll be free long before you are, {A2}!", "I'll write. The address won't change, will it?", Excite(Speaker)},
    {If(Boasts<ContractBoast::EarnsMore>), Else, Angry, Point, "I get {A1.salary} a week, and tonight I'll prove", "that I'm worth it. You'll be the receipt!", Excite(Speaker)},
    {Else, Angry, Point, "There's no money that will save you tonight,", "{A2}! But leave it here, for the cleaners.", Excite(Speaker)},
}, {.words = {{"weeks", WeeksLeft}}}},

};
