/*
 * Supplies scenes 268 to 279, speeches about fame, titles and old enemies, as a table from scene
 * number to turns. Much of the logic deals with tag champions, whose second half may be standing
 * beside the speaker, be somewhere else or not exist. FellowChampion works that out from the title
 * holders, and the conditions and the {*fellow} word are built on its answer, so wording and names
 * agree. Other scenes adapt in simpler ways: the speaker may be the booker himself, or the enemy
 * he calls for may not be found.
 */
#include "career/titles.h"
#include "promos/called_out.h"
#include "ui/formatting.h"

namespace {

// ---- Champions ----

bool HoldsTagTitle(const Talk& talk) { return TitleHolder(talk.game, talk.Char(A1)) == Belt::Tag; }

/// With whom he holds it, whoever stands by him tonight.
int FellowChampion(const Talk& talk) {
    // Looks up the holders of both halves of the tag title and gives the one who isn't A1. If the
    // halves belong to characters 12 and 30, A1 as 12 gets 30, and A1 as 30 gets 12. Anybody else
    // gets 0, which stands for nobody. The result is also 0 when A1 holds one half and the other
    // has no holder, so 0 doesn't prove that A1 is no champion. It compares character numbers, so
    // the fellow needn't take part in the talk.
    const int one = FindChampion<Title::TagOne>(talk), two = FindChampion<Title::TagTwo>(talk);
    return talk.Char(A1) == one ? two : talk.Char(A1) == two ? one : 0;
}
// True if a fellow champion exists and A2 is somebody else. With fellow 30, an A2 of 30 gives
// false and an A2 of 7 gives true; with fellow 0 it is false whoever A2 is. Scene 276 tests it
// first, so that the absent fellow is named even when another person stands beside A1. Next comes
// IsAlone, and the last alternative can then name A2, who is either the fellow or a companion
// while no fellow is known.
bool IsWithoutFellow(const Talk& talk) { return FellowChampion(talk) > 0 && FellowChampion(talk) != talk.Char(A2); }
// Both turns of A2 in scene 276 use this one test, so he keeps to "they" or to "we" throughout. If
// A1 is alone it is false, even with a fellow elsewhere, and the "we" lines are chosen. Testing
// IsWithoutFellow there instead would put "they" into that case as well.
bool HasStandIn(const Talk& talk) { return IsWithoutFellow(talk) && !IsAlone(talk); }  ///< who answers him is no champion
// Reads the record straight from the game's characters, because the fellow may have no place in
// this talk. The number is used as an index without a test. {*fellow} stands in a single turn,
// behind If(IsWithoutFellow), which guarantees a number above 0; a new line with that word needs
// the same condition.
std::string NameOfFellow(const Talk& talk) { return talk.game.characters[FellowChampion(talk)].charName; }

// Asks for both halves, because scene 277 then reads out two names. If A1 holds one half and the
// other is vacant, this is false, and the referee introduces him alone by his own title. The names
// come in the order of the title's halves, so A1 may be the second. A2 plays no part in the test,
// as he is the challenger there.
bool BothHoldTagTitle(const Talk& talk) { return HoldsTagTitle(talk) && FindChampion<Title::TagOne>(talk) > 0 && FindChampion<Title::TagTwo>(talk) > 0; }

// ---- People who are only spoken of ----

bool RunsTheHouse(const Talk& talk) { return talk.game.feds[talk[A1].House()].fedBooker == talk.Char(A1); }

}  // namespace

// In scene 268 RunsTheHouse compares A1 with the booker of his own promotion, so a booker says
// "Me!" instead of speaking of himself by name. {A1.title} is written directly against the next
// word, so the title has to bring its own space; adding one in the text would double it. Scene 279
// looks among A1's enemies first and then among his real ones. Both its opening turns carry
// LookForOther, and the second avoids {other}, since nobody was found. In scene 273 the handle is
// the name without spaces: Red Fox becomes @RedFox.
const Scenes speeches268{

// Anti-bullying campaign
{268, {
    {A1, Docile, "I want to speak about bullying. Yes, I know:", "a butcher who worries about the cows.", YesChant(Speaker)},
    {Neutral, "What we do in here is bullying with a timetable.", "You even bought tickets for it.", Laugh(Speaker)},
    {If(RunsTheHouse), Angry, "Backstage is worse, and nobody rings a bell.", "The biggest bully of all is the booker. Me!", Yay(Speaker)},
    {Else, Angry, "Backstage is worse, and nobody rings a bell.", "The biggest bully of all? {A1.booker}!", Yay(Speaker)},
    {Docile, "I live among bullies, and something must be done.", "I tried leaflets. They ate them.", Applaud(Speaker)},
    {Angry, "Luckily I'm strong enough to defend myself.", "So here's the new plan: I'll bully the bullies!", Excite},
}},

// Don't try this at home
{269, {
    {A1, "You sit there with your popcorn and think:", "how glamorous! I could do that, too.", YesChant(Speaker)},
    {A2, Docile, "{A1} and I are athletes. It took us", "years of training to fall over this well.", Yay(Speaker)},
    {A1, Angry, Point, "So don't try this at home! Not because it's", "forbidden. Because you'd be no good at it.", Boo},
    {A2, Angry, Point, "Yes, we both began at home ourselves.", "But you mustn't! We've been through three sofas.", RubbishChant(Speaker)},
    {A1, A2, Angry, "And now, {A2}, we'll show them why nobody", "wants to be in your boots tonight. Hold still!", Laugh},
}},

// Kiss it goodbye
{270, {
    {A2, A1, Docile, PointAt, "{A1}, you love your {A1.title}title", "so much! Does it ever call you back?", Yay(Speaker), Needs(IsChampion<A1>)},
    {Angry, "Whatever we love leaves us one day, and yours", "has a train to catch. Kiss it goodbye!", Cheer(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, Point, "I'm going to win it, and then I'll rub it in", "your face until one of them shines!", Laugh},
    {A1, A2, Angry, "To rub it in you'd have to hold the gold first,", "and I don't even let go of it to shake hands.", Cheer(Speaker)},
    {Angry, Point, "Only one heart breaks here tonight, {A2}:", "yours. The rest of you I'll only bend.", Yay(Speaker)},
}},

// Celebrity guest
{271, {
    {A1, Docile, "I've been all over the world, and I'd rather be", "at {A1.fed}. That's what it says here.", Cheer(Speaker)},
    {Docile, "You've all seen me on television.", "I've never seen you. Have you tried being on it?", Yay(Speaker)},
    {Docile, "So it means a lot to be here in person at last.", "To you, I mean. I'm me every day.", Excite},
    {A2, A1, Angry, "If you love it so much, why do we never see you?", "Even the tax office drops in more often.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, Point, "We're only a stepping stone to you, on your way", "to somewhere else. And you never wipe your feet.", YesChant(Speaker)},
    {Angry, "The rest of us were here every week, and worked.", "You sent a postcard. Your agent had signed it.", Applaud(Speaker)},
    {Angry, ThumbOut, "You don't even change in our locker room!", "It's good enough for us, and for the mice.", Laugh(Speaker)},
    {Angry, "You like being famous? After tonight you will be:", "they'll use the pictures in a first-aid course.", Excite(Speaker)},
}},

// Hollywood bigshot
{272, {
    {A2, A1, Docile, Offer, "What an honour! I share the ring with", "a real superstar: '{A1}'!", Yay(Speaker)},
    {Angry, Point, "Shouldn't you be making a film? Or writing", "a book? You could read one first.", Laugh(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "Stick to that! In here nobody shouts 'cut',", "and you do your own falling.", Cheer(Speaker)},
    {A1, A2, Docile, "That's the trouble with being a giant:", "you step on people and never notice.", Laugh(Speaker)},
    {Angry, Point, "I'd insult you back, but nobody has told me", "who you are. I did ask.", Cheer(Speaker)},
    {Angry, "Tonight I'll make you famous. They say there's", "no bad publicity. They haven't seen yours.", Excite},
}},

// Internet darling
{273, {
    {A1, A2, Docile, "This match is for the fans who never leave me:", "for all who follow me at {*handle}!", Yay(Speaker)},
    {A2, A1, Angry, "And where are they? At home! They only get up", "to look for the charger.", Laugh(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "A few excited followers won't help you in here.", "Not one of them can take a punch for you.", Cheer(Speaker)},
    {A1, A2, Angry, Point, "You're a dinosaur! But I'll make you trend", "worldwide. The others had to wait for a comet.", Excite},
}, {.words = {
    {"handle", [](const Talk& talk) { return "@" + RemoveSpaces(talk[A1].charName); }},
}}},

// Face celebration
{274, {
    {A1, Gesture(-17), "I've won the {A1.title}title!", "A historic night. I still can't find my car.", Cheer(Speaker), Needs(IsChampion<A1>)},
    {Docile, "Thanks to all who cheered me on that night, and", "to all who celebrate now and say they did.", Applaud(Speaker), TurnFace(A1)},
    {Docile, "Many people thought I'd never do it. On some", "nights I was one of them. I owe myself an apology.", Laugh},
    {Docile, "This gold has put an end to the dark days.", "I'm the light of {A1.fed}! Turn me up!", Excite(Speaker)},
}},

// Heel celebration
{275, {
    {A1, Gesture(-17), "The whole world knows, I rang it myself: the new", "{A1.title}champion of {A1.fed} is me!", Cheer(Speaker), Needs(IsChampion<A1>)},
    {Angry, Point, "You doubted me, you ignorant lot! Say it now:", "'I was wrong!' There's a form at the exit.", Yay(Speaker), TurnHeel(A1)},
    {Angry, "I did it without any help from anybody.", "So I thank one person: me. I was always there.", RubbishChant},
    {Angry, "And you should thank me! The {A1} era", "will change {A1.fed} for ever. Wet paint!", Cheer(Speaker)},
}},

// Team celebration
{276, {
    {A1, If(IsWithoutFellow), Gesture(-17), "{*fellow} and I have become the new", "tag champions of {A1.fed}. Both of us!", Cheer(Speaker), Needs(HoldsTagTitle)},
    {Else, If(IsAlone), Gesture(-17), "I've become the new tag champions", "of {A1.fed}. Both of them!", Cheer(Speaker), Needs(HoldsTagTitle)},
    {Else, Gesture(-17), "{A2} and I have become the new", "tag champions of {A1.fed}. Both of us!", Cheer(Speaker), Needs(HoldsTagTitle)},
    {A2, If(HasStandIn), "They've called themselves the best from day one.", "Now it's official, so it's going to get louder.", Yay(Speaker)},
    {Else, "We've called ourselves the best from day one.", "Now it's official, so we have to say it louder.", Yay(Speaker)},
    {A1, "For years a tag match was when you all went to", "buy drinks. From now on you'll be thirsty!", Applaud},
    {A2, If(HasStandIn), "People ask when they'll break up. Never!", "The only teams that break up are those they meet.", Laugh(Speaker)},
    {Else, "People ask when we'll break up. Never!", "The only teams that break up are those we meet.", Laugh(Speaker)},
    {A1, "Loyalty took us to the top, and chemistry will", "keep us there. The legal kind!", Excite(Speaker)},
}, {.words = {{"fellow", NameOfFellow}}}},

// Introduce champion
{277, {
    {A3, A1, If(BothHoldTagTitle), Docile, Offer, "One, two... That will do! Please welcome", "the tag champions, {*one} and {*two}!", Cheer(A1)},
    {A3, A1, Else, Docile, Offer, "One, two... Sorry, force of habit! Please welcome", "the {A1.title}champion, '{A1}'!", Cheer(A1), Needs(IsChampion<A1>)},
    {A2, A3, "Referee, you forgot to welcome the next champion:", "'{A2}'. That's me.", Laugh(Speaker)},
    {A2, A1, Angry, Point, "{A1}, you bring shame on every title here.", "Your reign has to end. It was only a drizzle.", Cheer(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
}, {.words = {
    {"one", Champion<Title::TagOne>},
    {"two", Champion<Title::TagTwo>},
}}},

// No respect
{278, {
    {A1, Angry, Point, "However often I win, you don't respect me,", "you ignorant people! Some of you are chewing.", Yay(Speaker), TurnHeel(A1)},
    {Angry, "You treat me like somebody from next door.", "I'm your master! Tremble, or at least stop waving.", RubbishChant(Speaker)},
    {A1, A2, Angry, Point, "So I'll teach them respect. And you, {A2},", "have been chosen as the blackboard.", Cheer(Speaker), Enemies(A1, A2)},
    {A2, A1, Angry, "It's not how often you win that makes you great.", "It's how. You mostly win while nobody looks.", Applaud(Speaker)},
    {Angry, Point, "You'll learn it from the way I beat you now.", "Take notes, while you can still hold a pencil!", Excite},
}},

// Call out enemy
{279, {
    {A1, If(HasOther), Angry, Point, "{other}, I know you're back there,", "watching me from behind the coffee machine!", Yay(Speaker), LookForOther},
    {Else, Angry, Point, "Somebody back there hates me, and is watching me", "right now from behind the coffee machine!", Yay(Speaker), LookForOther},
    {A1, A2, Angry, PointAt, "You can't hide for ever. Soon you'll stand where", "{A2} stands now, and {A2.he} wants to go home.", Cheer(Speaker)},
    {A1, Angry, "This beating for {A2.him} is nothing next to yours.", "It's only the trailer!", Excite(Speaker)},
}, {.other = FirstOf<EnemyOf(A1), RealEnemyOf(A1)>}},

};
