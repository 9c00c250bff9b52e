/*
 * Holds twelve scenes of ring talk, numbered 280 to 291, in one constant table, along with the
 * small functions its rows lean on. A row names who speaks and to whom, mood and gesture, two
 * lines of text, and then reactions and deeds. Conditions, finders and words are stored as
 * functions, not as results, so they are put to the Talk in which a scene is used. The finders
 * supply the third person whom a text calls {other}, and the named words fill the places marked
 * with a star. The helpers keep no state: what they know comes from the Talk and its game.
 */
#include "promos/called_out.h"

namespace {

// ---- Champions who are called out ----

bool BothAreKnown(const Talk& talk) { return HasOther(talk) && MayBeOther(talk, FindChampion<Title::TagTwo>(talk)); }

// Written once because three scenes share it, the call-outs 281 to 283. As an Else row it has to
// stand directly behind the If row it answers, so each of those scenes lists it second. In 281 and
// 282 that condition is HasOther; in 283 it is BothAreKnown, so a tag team of which only one
// champion can be named ends up here too. The text therefore names nobody, and it must stay free
// of {other}, {*one} and {*two}, since there may be no one to fill them.
constexpr Row somebodyHides{A1, Else, Angry, Point, "There's gold back there, and somebody is hiding", "behind it. I can see both elbows!", Laugh(Speaker), LookForOther};

// ---- How many are in the ring ----

bool IsCrowded(const Talk& talk) { return talk.game.no_wrestlers != 2; }

// Joins a number and its noun for scene 284, where the words "others" and "opponents" both come
// from here and differ only in the nouns they pass. Each noun brings its own leading space, since
// nothing is put in between. With four in the match the texts read "3 other people" and "3
// opponents". The singular would belong to a match of two, for which the scene's condition
// IsCrowded is false.
std::string Count(const Talk& talk, const char* one, const char* several) {
    // The speaker is one of the wrestlers but not his own opponent, hence one less. IsCrowded
    // reads the full number, speaker included, which is why it compares with 2 where this line
    // would give 1.
    const int others = talk.game.no_wrestlers - 1;
    // Exactly 1 takes the first noun and any other number the second, 0 included. The brackets are
    // needed because + binds more tightly than == and ?:. The number has to be a std::string
    // before the noun is joined, as a bare int added to a char pointer would move the pointer
    // instead.
    return std::to_string(others) + (others == 1 ? one : several);
}

// ---- Bookers and beginners ----

bool IsBooker(const Talk& talk) { return talk.Char(A2) > 0 && talk.game.feds[talk[A2].House()].fedBooker == talk.Char(A2); }

/// Whom he met last. A booker does not remember, so it is whoever his man has quarrelled with.
int FindLastOpponent(const Talk& talk) { return InWrestlersCareer(talk) ? FindBooked(talk) : FirstOf<EnemyOf(A1)>(talk); }

/// A wrestler's own career does not make villains of those who are rude to beginners.
void TakeSides(const Talk& talk) {
    // The inner RiskTurn only describes the deed between A2 and A1, and Deeds::RiskTurn carries it
    // out on this talk. Scenes 280, 286 and 291 put the same RiskTurn(A2, A1) straight into a row,
    // without asking about the career. Scene 290 names TakeSides instead, so that only this risk
    // depends on the career, while the Enemies(A2, A1) beside it does not.
    if (InBookersCareer(talk)) Deeds::RiskTurn(talk, RiskTurn(A2, A1));
}

// ---- Coming out ----

bool HasReferee(const Talk& talk) { return talk.game.no_refs > 0; }
// A plain function that takes the Talk can stand in a row beside the ready-made deeds, as
// TakeSides does in 290. This one serves scene 291, whose row already carries Applaud and ComeOut,
// and gives the crowd a cheer on top of the applause, not in its place.
void CheerAsWell(const Talk& talk) { Pop(talk.game, 0, Crowd::Cheer, 1); }

}  // namespace

// A row without a speaker goes on with the one before: in 286 A2 talks for four rows until A1
// answers in the fifth. Both pairs of If and Else in 288 ask HasOther, so the two halves of the
// speech agree on whether the man has a name. The If in 291 has no Else; without a referee that
// line falls away, and the next row names its speaker anew. A name under .words must match the one
// in the text, as "one" does for {*one}.
const Scenes speeches280{

// Biggest threat yet
{280, {
    {A2, A1, Angry, Beckon, "{A1}, you've kept that {A1.title}title", "only because you were busy whenever I called.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1), Needs(IsChampion<A1>)},
    {Angry, Point, "I'm the biggest threat that belt has ever faced,", "and it has been in lost luggage twice.", Cheer(Speaker)},
    {Angry, "You can't put me off any longer! This moment", "is what your career will be known for. Smile!", YesChant(Speaker)},
    {Angry, "It will also be the last. You were right to fear", "me all along. It's the one thing you got right.", Excite},
}},

// Call out World champion
{281, {
    {A1, If(HasOther), Angry, Point, "{other} is cowering back there, clutching", "{other.his} {other.title}title like a hot-water bottle!", Laugh(Speaker), LookForOther},
    somebodyHides,
    {A1, Angry, "It may be safe back there. But a treasure can't", "stay buried for ever. I've brought a spade.", Yay(Speaker), RiskTurn(A1, Other), Enemies(A1, Other)},
    {A1, Angry, Point, "You have something that I want. In the end", "I always get what I want. Ask my brothers.", Cheer(Speaker)},
    {A1, Opponent, Angry, Offer, "Until then somebody else has to suffer for it,", "and you were kind enough to turn up.", Excite(Speaker)},
}, {.other = FindChampion<Title::World>}},

// Call out Inter champion
{282, {
    {A1, If(HasOther), Angry, Point, "{other} is cowering back there, holding on to", "{other.his} {other.title}title like a handrail!", Laugh(Speaker), LookForOther},
    somebodyHides,
    {A1, Angry, "It may be safe back there. But buried treasure", "gets dug up one day. X marks the locker!", Yay(Speaker), RiskTurn(A1, Other), Enemies(A1, Other)},
    {A1, Angry, Point, "You have what I want, and in the end I always", "get it. You could save us both the walk.", Cheer(Speaker)},
    {A1, Opponent, Angry, Offer, "Until then I need somebody to take it out on.", "It's nothing personal. You were nearest.", Excite(Speaker)},
}, {.other = FindChampion<Title::Inter>}},

// Call out tag champions
{283, {
    {A1, If(BothAreKnown), Angry, Point, "Back there {*one} and {*two}", "cling to their titles as if the ship were sinking!", Laugh(Speaker), LookForOther},
    somebodyHides,
    {A1, Angry, "Nobody can sit on a treasure for ever, not even", "in shifts. One of you has to sleep!", Yay(Speaker), RiskTurn(A1, Other), Enemies(A1, Other)},
    {A1, Angry, Point, "You two have something that I want. In the end I", "always get it, and I've brought a large bag.", Cheer(Speaker)},
    {A1, Opponent, Angry, Offer, "Until they come out, somebody else has to suffer.", "I'd planned for two, so you get double.", Excite(Speaker)},
}, {.other = FindChampion<Title::TagOne>, .words = {
    {"one", Champion<Title::TagOne>},
    {"two", Champion<Title::TagTwo>},
}}},

// Making up the numbers
{284, {
    {A1, Angry, "A star like me, making up the numbers in a match", "with {*others}? I don't even share applause!", Yay(Speaker), Needs(IsCrowded)},
    {Angry, Beckon, "That spotlight is mine alone! I should be", "the main event of every event. Even of weddings.", RubbishChant(Speaker)},
    {"But if I have to wipe out {*opponents} to", "get there, so be it. Form an orderly queue!", Cheer(Speaker)},
}, {.words = {
    {"others", [](const Talk& talk) { return Count(talk, " other person", " other people"); }},
    {"opponents", [](const Talk& talk) { return Count(talk, " opponent", " opponents"); }},
}}},

// Booker wrestles
{285, {
    {A2, Docile, "Yes, it's me, the booker of {A2.fed},", "in the ring for once! It's calmer than my office.", Yay(Speaker), Needs(IsBooker)},
    {"You don't get my job with clean hands. I was", "a wrestler, until I found out who gets paid.", RubbishChant(Speaker)},
    {"It's hard to leave it all behind. Now and then", "I like to be near the action. It counts as travel.", YesChant},
    {A2, A1, Offer, "Give me your best shot, {A1}! I'd like", "to see whether you're worth {A1.salary} a week.", Laugh},
}},

// Booker vendetta
{286, {
    {A2, A1, Angry, Point, "{A1}, running {A2.fed} won't stop", "me from beating you. It's in my diary.", Cheer(Speaker), RiskTurn(A2, A1), Enemies(A2, A1), Needs(IsBooker)},
    {Angry, Beckon, "I got my hands dirty long before I got a desk.", "I was a wrestler, too. Today I hit with the desk.", RubbishChant(Speaker)},
    {Angry, Point, "When one of my animals gets out of line, I come", "down here and train it myself. Sit!", Excite},
    {Angry, Point, "You cost me {A1.salary} a week, and I can't see", "what for. I've looked under the ring, too.", Laugh},
    {A1, A2, Angry, "I'm not here to entertain you, but the fans.", "They paid, and you got in for free!", Applaud},
    {Angry, Point, "They'll enjoy seeing a boss flattened by {A2.his}", "lowliest employee. Most of them have a boss, too.", Excite},
}},

// Defeated last opponent
{287, {
    {A2, A1, If(HasOther), Angry, Point, "We all heard of the beating you gave {other}.", "It means as much to me as your autograph.", Yay(Speaker)},
    {A2, A1, Else, Angry, Point, "We all heard of the beating you gave somebody.", "I forget who. That's how much it means to me.", Yay(Speaker)},
    {Angry, "I'm quite another matter. Your winning formula", "ends tonight. It was mostly luck, times two.", Cheer(Speaker)},
}, {.other = FindLastOpponent}},

// Lost to last opponent
{288, {
    {A2, A1, If(HasOther), Angry, "If you can't even beat {other}, what are", "you doing in a ring with me? Are you lost?", Yay(Speaker)},
    {A2, A1, Else, Angry, "If you couldn't even win your last match, what are", "you doing in a ring with me? Are you lost?", Yay(Speaker)},
    {If(HasOther), Angry, "{other} is nothing next to me. That makes", "you less than nothing. You owe us a wrestler.", Cheer(Speaker)},
    {Else, Angry, "Whoever beat you is nothing next to me. That makes", "you less than nothing. You owe us a wrestler.", Cheer(Speaker)},
}, {.other = FindLastOpponent}},

// First day at school
{289, {
    {A2, A1, Docile, Offer, "Welcome to Ringcraft, {A1}!", "You didn't think you'd start at the top, did you?", Yay(Speaker)},
    {Neutral, "Here you pay your dues. With a bit of luck", "the big time calls. It has my number, too.", Murmur},
    {Angry, Point, "You have a dream? I've seen this ring turn", "better ones into nightmares before lunch.", Boo},
    {Angry, ThumbOut, "Some have wrestled here for years and never", "saw the bright lights. We can't afford any.", Yay(Speaker)},
    {Angry, "Others did see them, and came back here hurt.", "They say it's mostly lights in your eyes.", Murmur},
    {Angry, "And those who made it? Have a look at their", "contracts. They got to keep the pen.", Laugh(Speaker)},
    {Docile, ScratchHead, "I don't want to frighten you. That's just", "the business. Frightening people costs extra.", Yay(Speaker)},
    {Docile, Offer, "Now let's see what you've got! There may be", "something special about you. Surprise us both.", Excite},
}},

// The new kid
{290, {
    {A2, A3, Angry, ThumbOut, "Why do I have to babysit a beginner, referee?", "{A1.He} doesn't belong in a ring. Not even alone!", Yay(Speaker), TakeSides, Enemies(A2, A1)},
    {A3, A2, Angry, Point, "{A2}, I remember your own first time here.", "You shook hands with a ring post.", Laugh},
    {A3, A1, Docile, Offer, "We've all stood here once and didn't know what to", "do with our hands. Now it's your chance!", Applaud(Speaker)},
    {A2, A1, Angry, CutThroat, "Then it's {A1.his} first chance and {A1.his} last.", "{A1.He} should have signed up for pottery instead.", Murmur},
}},

// Out of the closet
{291, {
    {A1, Angry, "I've been living a lie for {A1.age} years.", "Tonight I want to be honest, first with myself.", Murmur},
    {Docile, "I'm gay, and I'm proud of it.", "It's good to say that out loud!", Applaud, ComeOut, CheerAsWell},
    {A2, A1, Angry, Point, "They clap for that? I'm far gayer than you,", "and have been for longer. Nobody gave me flowers!", Laugh},
    {Angry, "I'm the gayest wrestler of {A2.fed}!", "It's the one title nobody can take from me.", RubbishChant},
    {A3, If(HasReferee), Docile, Beckon, "And I'm the gayest referee of {A3.fed}.", "I did the count myself, and it was fair.", Applaud},
    {A2, A1, Angry, Point, "You only came out to get attention, and all of", "that was mine! Tonight I'm taking it back.", Boo, RiskTurn(A2, A1), Enemies(A2, A1)},
}},

};
