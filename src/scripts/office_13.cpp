/*
 * Plays the office talks about a visitor and a mate: a new team in scene 13 and its end in 14, a
 * manager in 15 and his end in 16, matching costumes in 117. Each scene is a list of rows with the
 * opening words, then a yes branch and a no branch, and the effects hang on the rows beside the
 * words. The functions and row builders above the table are plugged into it as tests, effects and
 * word sources. In scenes 13 to 16 a refusal splits on VisitorDecides, and the closing row repeats
 * that test so that words and outcome agree.
 */
#include "characters/appearance.h"
#include "promos/script.h"

namespace {

// ---- The division without them ----

int TagChampion(const Talk& talk, int place) { return talk.game.feds[talk.game.fed].fedChamp[place]; }
// Both places must hold a character number above 0; one champion without the other counts as none.
// With 7 and 0 the result is false, and scene 13 falls through to the row that says the house has
// no Tag Champions.
bool HasTagChampions(const Talk& talk) { return TagChampion(talk, Title::TagOne) > 0 && TagChampion(talk, Title::TagTwo) > 0; }
// Feeds the word "first" in scene 13. It doesn't test for an empty place itself, so a row that
// uses the word has to stand behind HasTagChampions, as the one row with both names does.
std::string FirstChampion(const Talk& talk) { return talk.game.characters[TagChampion(talk, Title::TagOne)].charName; }
// Same rule as for the first name. The order in the sentence follows the title places, TagOne and
// then TagTwo, not rank or fame.
std::string SecondChampion(const Talk& talk) { return talk.game.characters[TagChampion(talk, Title::TagTwo)].charName; }

// ---- Whom he has brought was written down as his own already ----

void ForgetPartner(const Talk& talk) { talk[Visitor].charRelationship[Relation::Partner] = 0; }
// The tie stands in the visitor's record before the player has answered, so a refusal has to take
// it out again; without this he would keep the manager he was just denied. It is hung on the row
// where the visitor can't overrule the player. The mate's own record isn't touched here.
void ForgetManager(const Talk& talk) { talk[Visitor].charRelationship[Relation::Manager] = 0; }

// Used when the player refuses the shared costume in scene 117. The mate then takes over the
// visitor's own look, so the two still end up dressed alike, but in the other costume.
void DressMateLikeVisitor(const Talk& talk) {
    // The source comes first and the target second. This has to happen before the next copy,
    // because the visitor came in wearing the mate's costume; in the reverse order the mate would
    // just be given his own clothes back.
    CopyCostumes(talk.game, oldSelf, talk.Char(Visitor));
    // By now the visitor is back in his own clothes, and those are what the mate receives.
    CopyCostumes(talk.game, talk.Char(Visitor), talk.Char(VisitorsMate));
}

// ---- How it ends between the two; FallOut(If(VisitorDecides)) ----

template <class... When>
consteval Row BecomeTeam(When... when) {
    // The caller's conditions go in front, so an If heads the row and governs what follows. With
    // no arguments, as after a yes, the row has no condition. Both people get the lock on their
    // relationships, since the new tie concerns both.
    return End(when..., Team(Visitor, VisitorsMate), RealFriends(Visitor, VisitorsMate), Lock(Visitor, EditLock::Relationships), Lock(VisitorsMate, EditLock::Relationships));
}
// Closes the manager scene. No manager is entered here, because the visitor's record has him
// already; what is added is the friendship and the two locks.
template <class... When>
consteval Row WorkTogether(When... when) {
    // Built by a consteval function, so the arguments must be constants. The question whether the
    // visitor decides can't be answered that early, which is why the caller hands over the test
    // If(VisitorDecides) and not its result.
    return End(when..., RealFriends(Visitor, VisitorsMate), Lock(Visitor, EditLock::Relationships), Lock(VisitorsMate, EditLock::Relationships));
}
// Serves the end of a team and the end of a manager alike, as it names two people and no kind of
// tie. After a yes it is called bare; after a no it gets If(VisitorDecides), so a pair that the
// player keeps together doesn't become enemies.
template <class... When>
consteval Row FallOut(When... when) {
    // Two kinds of enmity are set, RealEnemies and Enemies, so a change to how a split ends has to
    // consider both.
    return End(when..., RealEnemies(Visitor, VisitorsMate), Enemies(Visitor, VisitorsMate), Lock(Visitor, EditLock::Relationships), Lock(VisitorsMate, EditLock::Relationships));
}

}  // namespace

/// Somebody comes with his partner or his manager, or because of him. Nearly all words are given.
const Scenes office13{

// A team
{13, {
    {Visitor, Player, Docile, FoldArms, "Listen, {visitor.mate} and I were thinking", "that we would make a pretty good team?"},

    IfYes("Yes, you should form a team with {visitor.mate}!"),
    {VisitorsMate, Player, Docile, "Thanks for this opportunity, {player}!", "I'm sure we can make it work for both of us.",
        Attitude(Visitor, 1), Happiness(Visitor, 1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, 1)},
    BecomeTeam(),

    IfNo("No, I don't see you as a team."),
    {If(VisitorDecides), Visitor, Player, Angry, "I have creative control, so I think you'll", "find I can team up with whoever I want!",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, 1)},
    {Else, If(HasTagChampions), VisitorsMate, Player, Angry, Fixed("Hey, we could have injected new life into the division!"),
        Fixed("Good luck with {*first} and {*second} as champions..."),
        Attitude(VisitorsMate, -1, 1), Happiness(VisitorsMate, -1), Attitude(Visitor, -1, 1), Happiness(Visitor, -1), ForgetPartner},
    {Else, VisitorsMate, Player, Angry, Fixed("Hey, we could have injected new life into the division!"), Fixed("{fed} doesn't even have Tag Champions at the moment..."),
        Attitude(VisitorsMate, -1, 1), Happiness(VisitorsMate, -1), Attitude(Visitor, -1, 1), Happiness(Visitor, -1), ForgetPartner},
    BecomeTeam(If(VisitorDecides)),
}, {.words = {{"first", FirstChampion}, {"second", SecondChampion}}}},

// Out of a team
{14, {
    {Visitor, Player, Angry, "Listen, no offence to {visitor.mate}, but I", "don't think I need to be in a team anymore!"},

    IfYes("OK, let's break up the team."),
    {VisitorsMate, Visitor, Angry, Point, "Be careful what you wish for, {visitor}!", "Everybody knows you're nothing without me...",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, -1)},
    FallOut(),

    IfNo("No, you should stay as a team!"),
    {If(VisitorDecides), Visitor, Player, Angry, ThumbOut, Fixed("I have creative control, so if I want to get rid of"), "this deadweight then that's exactly what I'll do!",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, -1)},
    {Else, VisitorsMate, Player, Docile, Fixed("Thanks for talking some sense into {visitor.him}, {player}!"), "I don't know what {visitor} was thinking...",
        Attitude(Visitor, -1, 1), Happiness(Visitor, -1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, 1)},
    FallOut(If(VisitorDecides)),
}},

// A manager
{15, {
    {Visitor, Player, Docile, FoldArms, "Listen, I've been thinking that it would be cool", "to have {visitor.mate} as my manager at ringside?"},
    {Docile, "A second pair of hands out there would help me", "to win. Mine are busy covering my face."},

    IfYes("Yes, {visitor.mate} can be your manager!"),
    {VisitorsMate, Visitor, Docile, "Thanks for arranging this, {visitor}!", "I'm sure we can make it work for both of us.",
        Attitude(Visitor, 1), Happiness(Visitor, 1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, 1)},
    WorkTogether(),

    IfNo("No, you don't need a manager."),
    {If(VisitorDecides), Visitor, Player, Angry, "I have creative control, so I think you'll", "find I can have whoever I want as my manager!",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, 1)},
    {Else, VisitorsMate, Visitor, Angry, Point, "I told you {player.he} wouldn't go for it, {visitor}!", Fixed("That angle could have been the making of us both..."),
        Attitude(VisitorsMate, -1), Happiness(VisitorsMate, -1), Attitude(Visitor, -1, 1), Happiness(Visitor, -1), ForgetManager},
    WorkTogether(If(VisitorDecides)),
}},

// Without a manager
{16, {
    {Visitor, Player, Angry, "Listen, no offence to {visitor.mate}, but I", "don't think I need a manager at ringside anymore!"},

    IfYes("OK, get rid of {visitor.mate}."),
    {VisitorsMate, Visitor, Angry, Point, "Be careful what you wish for, {visitor}!", "Everybody knows you're nothing without me...",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, -1)},
    FallOut(),

    IfNo("No, you need {visitor.mate}!"),
    {If(VisitorDecides), Visitor, Player, Angry, ThumbOut, Fixed("I have creative control, so if I want to get rid of"), "this deadweight then that's exactly what I'll do!",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, -1)},
    {Else, VisitorsMate, Player, Docile, Fixed("Thanks for talking some sense into {visitor.him}, {player}!"), "I don't know what {visitor} was thinking...",
        Attitude(Visitor, -1, 1), Happiness(Visitor, -1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, 1)},
    FallOut(If(VisitorDecides)),
}},

// The partner's costume. He has it on, and after either answer both wear the same.
{117, {
    {Visitor, Player, Angry, Fixed("Listen, {visitor.mate} and I are supposed to be a team"), "but nobody would know it to look at us!"},
    {Docile, "Let's both wear this costume! We'd look united.", "At the moment we look like a queue."},

    IfYes("Yes, you should both wear that costume!", Lock(Visitor, EditLock::Costumes), Lock(VisitorsMate, EditLock::Costumes)),
    {Docile, "Thank you! I was ready for a change of appearance.", "And now I can blame the stains on somebody.", Attitude(Visitor, 1), Happiness(Visitor, 1)},

    IfNo("No, stick to your own costumes.", Lock(Visitor, EditLock::Costumes), Lock(VisitorsMate, EditLock::Costumes)),
    {VisitorsMate, Player, Angry, Point, "In that case, I'll wear {visitor}'s costume!", "If you don't promote our team then WE will...",
        DressMateLikeVisitor, Attitude(Visitor, 1), Happiness(Visitor, 1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, -1)},
}},

};
