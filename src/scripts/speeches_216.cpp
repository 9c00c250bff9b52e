/*
 * Holds the ring speeches numbered 216 to 226, in which wrestlers greet a newcomer, form or mock
 * partnerships, and look back at an earlier match. Small functions over a Talk come first, and the
 * table takes them by name: as conditions, as effects of a line, or in the source of a starred
 * word such as {*home}. They read the roles A1, A2 and A3 and the running game through the Talk.
 * Two of them also change the game: BlameForSolitude makes enemies, and PartForBooker clears ties
 * in A1's record.
 */
#include "characters/relationships.h"
#include "promos/script.h"

namespace {

// The relation is the index into A1's relationships, and the result is a character's number. Zero
// stands for an empty slot, so BlameForSolitude and GoesSolo compare with 0 before they reckon
// with a person.
int TieOfA1(const Talk& talk, int relation) { return talk[A1].charRelationship[relation]; }

// ---- Where a newcomer was before ----

/// A signature in a wrestler's career has noted it.
int OldHouse(const Talk& talk) { return InWrestlersCareer(talk) ? talk.game.gamPromoVariable[talk.game.gamDate] : talk[A1].charOldFed; }
// Two tests must hold. The old house must be numbered above Fed::Legends, and it must not be the
// one A2 works for: with A2 in house 5, an old house 5 gives false. The scene's word {*home} asks
// OldHouse again, so the name spoken belongs to the number tested here.
bool ComesFromElsewhere(const Talk& talk) { return OldHouse(talk) > Fed::Legends && OldHouse(talk) != talk[A2].charFed; }

// ---- Who stands by whom ----

/// The third and the fourth are not the same person.
bool HasFourth(const Talk& talk) {
    // The fourth is whoever stands in A1's friend slot. The scene's {*friend} reads the same slot
    // without a check of its own, so its line has to stay behind If(HasFourth).
    const int fourth = TieOfA1(talk, Relation::Friend);
    // The third is the scene's other, taken from A1's manager. One person may fill several slots:
    // with 12 as both friend and manager, the last comparison fails and nobody is announced twice.
    return HasOther(talk) && MayBeOther(talk, fourth) && fourth != TieOfA1(talk, Relation::Partner) && fourth != TieOfA1(talk, Relation::Manager);
}

// A full team match has two on each side. With 3 wrestlers in teams somebody stands alone and this
// is true; with 4 it is false.
bool IsOutnumbered(const Talk& talk) { return InTeams(talk) && talk.game.no_wrestlers < 4; }

/// He blames whoever should have been here, or else the one who says so.
void BlameForSolitude(const Talk& talk) {
    // Read from A1's own record, because nobody in the ring plays the missing partner's role.
    const int partner = TieOfA1(talk, Relation::Partner);
    // Without a partner on record there is nobody absent to blame, so the quarrel is between A3,
    // who speaks the mocking line, and A1.
    if (partner > 0) BecomeEnemies(talk.game, talk.Char(A1), partner, 0);
    else BecomeEnemies(talk.game, talk.Char(A3), talk.Char(A1), 0);
}

/// A booker's word is enough to part them. Elsewhere they have parted already, or he talks nonsense.
bool GoesSolo(const Talk& talk) { return InBookersCareer(talk) || (TieOfA1(talk, Relation::Manager) == 0 && TieOfA1(talk, Relation::Partner) == 0); }
// Runs from the line in which A1 says he needs nobody. GoesSolo, on that same line, is true in a
// booker's career whatever the ties are, so clearing them cannot change its answer.
void PartForBooker(const Talk& talk) {
    // The check for a number above 0 keeps the write away from record 0 when A1's role has no
    // character. With manager 7 and partner 12, both slots end at 0.
    if (InBookersCareer(talk) && talk.Char(A1) > 0) talk[A1].charRelationship[Relation::Manager] = talk[A1].charRelationship[Relation::Partner] = 0;
}

}  // namespace

// Rows run in order, and one that names no speaker goes on with the last pair. An Else belongs to
// the If just before it, so such rows must stay adjacent. The braces after a scene's rows say who
// {other} is and where its starred words come from; a new starred word needs an entry there. In
// scene 222 A1 falls out with A2 on the first line, and on the second with his partner or A3.
const Scenes speeches216{

// Not welcome here
{216, {
    {A2, A1, If(ComesFromElsewhere), Angry, Point, "You're a long way from home, {A1}! Go", "back to '{*home}' before they notice.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, Angry, Point, "You're a long way from home, {A1}!", "Go back before they rent out your room.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, PointAt, "Perhaps you stood out in a small company.", "At {A2.fed} the cleaners are tougher.", YesChant(Speaker)},
    {Angry, "This is my ring, and those are my fans.", "Nobody has a career here unless I approve it.", Excite(Speaker)},
    {A1, A2, Angry, "My contract is with {A2.booker}, not with you.", "You aren't even in the small print.", Laugh},
    {A2, A1, Angry, Point, "{A2.booker} can't protect you in the ring.", "Paper tears, and so do newcomers. Behave!", Excite},
}, {.words = {{"home", [](const Talk& talk) { return talk.game.feds[OldHouse(talk)].fedName; }}}}},

// Under new management
{217, {
    {A1, If(HasOther), Offer, "From now on {other} looks after me.", "I do the wrestling. {other.He} reads what I sign.", Yay(Speaker), SideWith(A1, Other)},
    {Else, Offer, "From now on I'm in the best of hands!", "I only have to find out whose.", Yay(Speaker), Needs(HasOther)},
    {A1, "My days as a beginner are over. I couldn't", "wish for a better guide, or a cheaper one.", YesChant(Speaker)},
    {A2, A1, Angry, "You have to pay people to stand next to you?", "I'd have charged you double.", Laugh(Speaker)},
    {Angry, "All the help in the world won't beat me for", "you. It may carry you home, though.", Excite(Speaker)},
}, {.other = FirstOf<ManagerOf(A1), PartnerOf(A1)>}},

// Team formation
{218, {
    {A1, If(IsAlone), Offer, "I've joined forces with myself!", "From tonight I'm a team. It saves a cab.", Cheer(Speaker), Needs(InTeams)},
    {Else, Offer, "{A2} and I have joined forces!", "From tonight we're a team. We share a cab.", Cheer(Speaker), Team(A1, A2), Needs(InTeams)},
    {A2, Angry, "A warning to all teams of {A2.fed}:", "we take turns at being the nasty one.", Yay(Speaker)},
    {A1, A2, "Enough words! Let's show them what we can do", "before we find out ourselves.", Excite(Speaker)},
}},

// Stable formation
{219, {
    {A1, "They say there are no friends in this business.", "We'll prove them wrong, and split the fee.", Yay(Speaker), Team(A1, A2), Needs(InTeams)},
    {A1, "I have a whole family behind me now. Together", "we'll run {A1.fed}. Families do.", Excite(Speaker)},
    {A1, A2, If(Both<HasOther, InTeams>), Docile, Offer, "In the ring {A2} stands by me,", "and outside it {other}, with the bill.", Cheer(Speaker)},
    {A1, If(HasFourth), Point, "{*friend} is ready to be our fourth.", "Every family needs a driver.", Yay(Speaker)},
    {A1, Angry, "It's an uprising, and it starts tonight!", "We all rise together. The last one locks up.", Excite(Speaker)},
}, {.other = FirstOf<ManagerOf(A1)>, .words = {{"friend", [](const Talk& talk) { return talk.game.characters[TieOfA1(talk, Relation::Friend)].charName; }}}}},

// Guest partner
{220, {
    {A2, A1, If(IsAlone), Docile, Offer, "Please welcome my special guest partner: me!", "I only had to ask nine others.", Cheer(A1), Needs(InTeams)},
    {Else, Docile, Offer, "Please welcome my special guest partner,", "{A1}! I only had to ask nine others.", Cheer(A1), Friends(A1, A2), Needs(InTeams)},
    {A2, A3, If(IsAlone), Angry, Point, "{A3}, tonight we'll teach you a lesson!", "I've brought myself for the long words.", Yay(Speaker)},
    {Else, Angry, Point, "{A3}, tonight we'll teach you a lesson!", "I've brought {A1} for the long words.", Yay(Speaker)},
    {A3, A2, Angry, Point, "You could have pulled somebody from the crowd.", "Just as useful, and with a ticket of their own.", Laugh(Speaker)},
}},

// Odd couple
{221, {
    {A2, A1, Angry, Offer, "{A2.booker} has made you my partner! You!", "I said 'anybody'. I didn't mean it.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {A1, A2, Angry, PointAt, "{A2}, I can't stand you, either.", "It's the first thing we've agreed on.", Laugh(Speaker)},
    {A2, A1, Angry, Point, "Then stay away from me! I'll win this alone,", "and you may hold my jacket.", Cheer(Speaker)},
    {A3, A2, Angry, "What a lovely couple! I'll break you up for", "nothing. A lawyer takes half the house.", Excite(Speaker)},
}},

// Outnumbered
{222, {
    {A2, A1, Angry, Offer, "{A1}, why are you alone? Did your", "partner find out who you're fighting?", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1), Needs(IsOutnumbered)},
    {A3, A1, Angry, Point, "I don't think there ever was a partner. Who", "writes to you at Christmas? The gas company?", Laugh(Speaker), RiskTurn(A3, A1), BlameForSolitude},
    {A1, A3, Angry, "You only dare to fight me in a crowd!", "Bring one more, to carry you two out.", Cheer(Speaker)},
}},

// Going solo
{223, {
    {A2, A1, If(HasOther), Angry, Point, "All alone, {A1}? Where's {other}?", "{other.He} used to hold your hand in the dark.", Laugh(Speaker)},
    {Else, If(InWrestlersCareer), Angry, Point, "All alone, {A1}? Then who's going to", "hold your hand when the lights go out?", Laugh(Speaker)},
    {A1, A2, Angry, "I don't need anybody's help in a ring.", "I've counted: there's only one of you.", AnyLoud(Speaker), Always(PartForBooker), Needs(GoesSolo)},
    {A1, Angry, "At last I'm free of those who held me back!", "They also held the car keys. I walked here.", Yay(Speaker)},
    {A2, A1, Angry, "You picked the wrong night to go it alone.", "Against me you'd need a whole bus.", Excite},
}, {.leads = A2, .other = FindBooked}},

// Won last time
{224, {
    {A2, A1, Angry, "Is that {A1}? I didn't recognise you", "with your feet at the bottom.", Laugh(Speaker)},
    {Angry, Point, "Last time I left you flat on your back.", "Tonight I've brought you a pillow.", Excite(Speaker)},
}},

// Lost last time
{225, {
    {A2, A1, Angry, Point, "All right, {A1}, you beat me last time.", "One win! I've won more than that in raffles.", Yay(Speaker)},
    {Angry, "What counts is form, and lately I've been", "winning. Your victory lines my parrot's cage.", Excite(Speaker)},
}},

// Friendly rivalry
{226, {
    {A2, A1, Docile, Offer, "You and me, {A1}! Somebody booked us", "against each other, and called it a good idea.", Yay(Speaker), Friends(A1, A2)},
    {A1, A2, Docile, ScratchHead, "It will be odd. But I won't hold back:", "you'd never let me forget it if I did.", YesChant(Speaker)},
    {A2, A1, Docile, "Good! I need this win as much as you do.", "The loser buys dinner. Bring money.", Excite(Speaker)},
}},

};
