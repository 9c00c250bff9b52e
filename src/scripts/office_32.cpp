/*
 * Covers demands about role, ties, money and rights in scenes 32 to 40. The functions before the
 * table supply words, tests and effects, and negVariable tells them what is wanted: a role in
 * scene 32, the envied colleague in 37 to 40. It has to be set before the talk, since it is just
 * read here. Scenes 37 to 40 share the rows thanks and walksOut, and the last three are built by
 * WantsClause, where the scene number itself selects the clause. Effects that would spoil the
 * words, such as a change of role, wait for the closing row.
 */
#include "career/dates.h"
#include "characters/appearance.h"
#include "core/game_state.h"
#include "promos/house_affairs.h"
#include "promos/script.h"

namespace {

// ---- Another role ----

std::string RoleWord(int role) {
    // The position is the number of the role, so 2 gives "manager". The order has to follow the
    // numbers stored in charRole.
    constexpr const char* words[] = {"guest", "wrestler", "manager", "referee"};
    // There is no check, so the role must lie between 0 and 3.
    return words[role];
}
// Reads the role as it is at the moment. ChangeRole therefore stands in the closing row: if it ran
// sooner, the visitor would say that he enjoyed being what he is about to become.
std::string OldRole(const Talk& talk) { return RoleWord(talk[Visitor].charRole); }
// In this scene negVariable holds a role and no character, and it is the same value that
// ChangeRole writes, so the role he asks for is the one he gets.
std::string NewRole(const Talk& talk) { return RoleWord(talk.game.negVariable); }

/// Whoever teamed up with a wrestler has no use for a referee.
void ChangeRole(const Talk& talk) {
    // The visitor's number, kept for comparison with the ids and ties of everybody in the loop.
    const int changed = talk.Char(Visitor);
    talk[Visitor].charRole = talk.game.negVariable;
    // Goes through everybody by reference, because ties to the visitor lie in other people's
    // records and can't be found from his own.
    for (CharacterRecord& person : talk.game.characters)
        for (int tie : {Relation::Manager, Relation::Partner}) {
            // People of other houses keep their ties to the visitor; the test guards just the
            // second half of the condition below.
            const bool isInHouse = person.charFed == talk.game.fed;
            // Two cases lead to 0. The visitor loses his manager and his partner whoever they are;
            // a colleague loses a tie if it points to the visitor. With visitor 12, a colleague
            // who has manager 12 and partner 8 loses the manager and keeps the partner.
            if (person.id == changed || (isInHouse && person.charRelationship[tie] == changed)) person.charRelationship[tie] = 0;
        }
}

// ---- His manager, who does the talking ----

int Manager(const Talk& talk) { return talk.Char(VisitorsMate); }
// In scene 33 the manager sits in the mate's place and makes the demand, so his clause is looked
// up and not that of the visitor.
bool ManagerDecides(const Talk& talk) { return talk[VisitorsMate].charClause[Clause::CreativeControl] > 0; }
// Chooses between two rows with the same words and a different gesture, so any change of wording
// has to be made in both.
bool IsInOffice(const Talk& talk) { return talk.game.negSetting == 1; }
// The tie lies in the record of the one who is managed, so it is the visitor's entry that is
// cleared, although the manager is the one who leaves. After a no this happens only behind
// ManagerDecides.
void LoseManager(const Talk& talk) { talk[Visitor].charRelationship[Relation::Manager] = 0; }

// ---- What was broken ----

/// A show that is over can't be called off any more, and the last week has no next one.
void LoseVenues(const Talk& talk) {
    // A deed is normally run from a row. Here it is built as a constant so that it can be run by
    // hand, under a condition that a row wouldn't check.
    constexpr Deed callOffNext = PlanShow(Show::None, 1);
    // Tonight can be called off while segments remain: with 3 of 6 done the show is stopped, with
    // 6 of 6 this is skipped. The deed is passed to its own act as well, as the function expects
    // it beside the talk.
    if (talk.game.gamSegments < talk.game.no_segments) CallOffTonight.act(talk, CallOffTonight);
    // Independent of the line above, so one refusal can cost two shows. In the last week there is
    // no following entry to write to, and the step is left out.
    if (talk.game.gamDate < lastWeek) callOffNext.act(talk, callOffNext);
}

// ---- His clothes ----

void WearOwnClothes(const Talk& talk) { CopyCostumes(talk.game, oldSelf, talk.Char(Visitor)); }

// ---- What a colleague has ----

int Envied(const Talk& talk) { return talk.game.negVariable; }

// Hangs on the yes row of scene 37, after the visitor has named both wages. Done before his
// complaint, it would make the two sums the same.
void RaisePay(const Talk& talk) {
    ProduceSound(talk.game, sCash);
    // The pay is matched and not added to: with 500 against 800 he gets 800. It is taken over
    // once, so a later change for the colleague doesn't reach him.
    talk[Visitor].charSalary = talk[Other].charSalary;
}

// Turns the scene number into the number of a clause: 38 gives 1, 39 gives 2 and 40 gives 3.
// Renumbering these scenes would hand out the wrong rights, and scene 37, which is about pay, must
// not use it.
int ClauseOf(const Talk& talk) { return talk.scene.id - 37; }
std::string ClauseWord(const Talk& talk) {
    // The first entry keeps the positions in step, as the scenes start at 1. Scene 39 gives 2 and
    // so "unconditional pay"; the order must follow the numbering of charClause, because
    // GrantClause uses the same number.
    constexpr const char* words[] = {"", "creative control", "unconditional pay", "health cover"};
    return words[ClauseOf(talk)];
}
void GrantClause(const Talk& talk) {
    ProduceSound(talk.game, sSignature);
    // Takes over the colleague's value instead of writing a fixed one, so both stand equal in this
    // clause afterwards.
    talk[Visitor].charClause[ClauseOf(talk)] = talk[Other].charClause[ClauseOf(talk)];
}

// The reply to a yes in scenes 37 to 40. It carries mood and attitude, while the raise or the
// clause is granted on the IfYes row before it. The name in {other} comes from the scene that uses
// the row, so each of them has to supply its envied colleague.
constexpr Row thanks{Docile, "Thanks for this! I'm glad you appreciate that", "I'm just as valuable as {other}.", Attitude(Visitor, -1), Happiness(Visitor, 1)};
// The counterpart after a no. Here the penalty is part of the row, so all four scenes punish a
// refusal alike, with the same StayAway(Visitor, 2) as the refused bonus in scene 36.
constexpr Row walksOut{Angry, "Fine, if {other} is so special then", "{other.he} can wrestle all of MY matches too!", StayAway(Visitor, 2), Attitude(Visitor, -1), Happiness(Visitor, -1)};

/// He wants the clause that a colleague has, and says what happens otherwise.
Scene WantsClause(int topic, const Row& threat) {
    // The topic is more than a label: ClauseOf reads it back from the running scene to find the
    // word and the right to grant. Just the threat differs between the three scenes, so the caller
    // supplies that row and the rest is shared.
    return {topic, {
        {Visitor, Player, Angry, "Hey, how come {other} has", "{*clause} whereas I don't?!"},
        threat,
        IfYes("OK, you can have {*clause}.", GrantClause), thanks,
        IfNo("No, honour your own contract!"), walksOut,
    }, {.other = Envied, .words = {{"clause", ClauseWord}}}};
}

}  // namespace

/// Answers are given, and most of the questions.
const Scenes office32{

// Another role
{32, {
    {Visitor, Player, Angry, "Listen, {player}, I don't really", "see myself as a {*oldRole} anymore."},
    {Docile, "Wouldn't I be more use to the show", "if I reinvented myself as a {*newRole}?"},

    IfYes("Yes, you should become a {*newRole}!"),
    {Docile, "Thanks, I enjoyed working as a {*oldRole} but", "I can't wait to experience life as a {*newRole}!", Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(ChangeRole, Lock(Visitor, EditLock::RoleOnly)),

    IfNo("No, stick to being a {*oldRole}."),
    {If(VisitorDecides), Angry, "I have creative control, so if I want to be", "a {*newRole} then that's exactly what I'll be!", Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "Hey, I would have been a great {*newRole}!", "Anything is better than being a {*oldRole}...", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(VisitorDecides), ChangeRole, Lock(Visitor, EditLock::RoleOnly)),
}, {.words = {{"oldRole", OldRole}, {"newRole", NewRole}}}},

// A manager has had enough. The other is he.
{33, {
    {VisitorsMate, Player, Angry, Fixed("Listen, I don't think I should be {visitor}'s manager anymore!"), "Isn't it about time {visitor.he} stood on {visitor.his} own two feet?"},

    IfYes("OK, stop managing {visitor}.", Attitude(Visitor, 1), Happiness(Visitor, -1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, 1)),
    {If(IsInOffice), Visitor, VisitorsMate, Angry, Gesture(485), "Be careful what you wish for, {other}!", "Everybody knows you're nothing without me..."},
    {Else, Visitor, VisitorsMate, Angry, Point, "Be careful what you wish for, {other}!", "Everybody knows you're nothing without me..."},
    End(LoseManager, RealEnemies(Visitor, VisitorsMate), Enemies(Visitor, VisitorsMate), Lock(Visitor, EditLock::Relationships), Lock(VisitorsMate, EditLock::Relationships)),

    IfNo("No, {visitor} needs you!"),
    {If(ManagerDecides), VisitorsMate, Player, Angry, "I have creative control, so if I want to distance", Fixed("myself from {visitor.him} then that's exactly what I'll do!"),
        Attitude(Visitor, 1), Happiness(Visitor, -1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, -1)},
    {Else, Visitor, Player, Docile, FoldArms, Fixed("Thanks for talking some sense into {other.him}, {player}!"), "I don't know what {other} was thinking...",
        Attitude(Visitor, 1), Happiness(Visitor, 1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, -1)},
    End(If(ManagerDecides), LoseManager, RealEnemies(Visitor, VisitorsMate), Enemies(Visitor, VisitorsMate), Lock(Visitor, EditLock::Relationships),
        Lock(VisitorsMate, EditLock::Relationships)),
}, {.other = Manager}},

// What was broken
{34, {
    {Visitor, Player, Angry, Point, "I like a spectacle. But you made a hell of a mess", "out there, {player}! Even the exit sign limps."},
    {Angry, "If you ever want to set foot in this venue again,", "I figure we have to cough up {sum} in damages?"},

    IfYes("Alright, we'll pay for the damage."),
    {Neutral, "That should help to clear things up. But tone", "the carnage down! They only had two doors.", Attitude(Player, 1), Happiness(Player, -1), PlayerPays},

    IfNo("No, that's not my responsibility!"),
    {Angry, "Then I'll keep you out of such halls until you", "can behave! You may practise in a car park.", LoseVenues, Attitude(Player, -1), Happiness(Player, -1)},
}},

// Robbed. He stands there in his underwear.
{35, {
    {If(EveryOtherTime), Visitor, Player, Angry, "Some joker in the locker room has stolen my", "clothes! I've had better fun, and warmer."},
    {Else, Visitor, Player, Angry, "My clothes are gone! It's a stupid prank, and the", "whole locker room is in on it. I feel a draught."},
    {Docile, "Could you give me {sum} to replace my gear?", "Otherwise I won't be able to go out there!"},

    IfYes("OK, here's {sum} for some new clothes.", PlayerPays, WearOwnClothes, Lock(Visitor, EditLock::Costumes), Happiness(Visitor, 1)),
    {If(EveryOtherTime), Docile, "You've just saved my life! It'll never happen", "again. From now on I shower in my coat."},
    {Else, Docile, "You've just saved my life! It'll never happen", "again. Tomorrow I'm buying a lock, and a dog."},

    IfNo("No, wrestlers are supposed to be half-naked!"),
    {Angry, "So you're in on it too?! Well laugh it", "up while I go home to get changed...", MissShow(Visitor), Lock(Visitor, EditLock::Costumes), Happiness(Visitor, -5, -1)},
}},

// A bonus
{36, {
    {Visitor, Player, Angry, Beckon, "Listen, {player}, I'm not sure you appreciate", "how valuable I am to {fed}!"},
    {Angry, "I suggest you give me an extra {sum}", "right now or I'll take my expertise elsewhere!"},

    IfYes("OK, here's an extra {sum}."),
    {Angry, "About time! Without me this show would be", "a lot of chairs that look at a rope.", PlayerPays, Attitude(Visitor, -1), Happiness(Visitor, 1)},

    IfNo("No, honour your contract!"),
    {Angry, "If I'm so unimportant, you won't even notice", "I'm gone. I'll slam the door, to help you.", StayAway(Visitor, 2), Attitude(Visitor, -1), Happiness(Visitor, -1)},
}},

// A colleague's pay
{37, {
    {Visitor, Player, Angry, "Hey, how come {other} earns {other.salary}", "whereas I'm only paid {visitor.salary} per week?!"},
    {If(EveryOtherTime), Angry, "Pay me that much, too, or I'll take my expertise", "elsewhere! It has a suitcase of its own."},
    {Else, Angry, "I want the same! Or my expertise goes to somebody", "who can count. I've shown him your books."},
    IfYes("OK, you can have a pay rise.", RaisePay), thanks,
    IfNo("No, honour your own contract!"), walksOut,
}, {.other = Envied}},

// A colleague's rights
WantsClause(38, {Angry, "Give me that, too, or I'll be creative somewhere", "else! My first idea is to leave."}),
WantsClause(39, {Angry, "Give me that, too, or I'll go where they pay me", "for sitting about! Here I do it for love."}),
WantsClause(40, {Angry, "Give me that, too, or I'll take my bones to", "another company while I can still carry them!"}),

};
