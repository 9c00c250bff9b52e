/*
 * Holds the speeches 315 to 329, mostly about what a match does to partners, managers and rivals:
 * teams formed or broken, managers hired, rematches and challenges. The functions before the table
 * carry out the answers, and many of them look at the career first, because only a wrestler's
 * career has a next date to book. Two templates build rows whose consequences are the same and
 * whose words differ. Talk gives two kinds of number that must not be mixed: Slot is a body in
 * this match, Char is the person in the career records.
 */
#include "career/booking/booking.h"
#include "career/dates.h"
#include "career/schedule.h"
#include "characters/relationships.h"
#include "match/match_end.h"
#include "match/stakes.h"
#include "promos/fallings_out.h"
#include "promos/script.h"

namespace {

// Follows a yes in scenes 323 and 324. It works only in a wrestler's career with a next date,
// where 0 stands for none. The opponent is entered before the date is booked, in the same order as
// in AcceptChallenge.
void BookRematch(const Talk& talk) {
    GameState& game = talk.game;
    if (game.gamMode != Career::Wrestler || game.gamNextDate == 0) return;
    BookOpponent(game, game.gamNextDate, talk.Char(A2));
    BookDate(game, game.gamNextDate);
}
// The price of a refusal in scenes 322 to 324. It is the next date that is cleared, in 322 as
// well, and not the day for which the challenge was meant. With 0 there is nothing to clear.
void DropNextMatch(const Talk& talk) {
    if (talk.game.gamNextDate > 0) ResetDate(talk.game, talk.game.gamNextDate);
}
/// Where no week can be booked the rematch is now.
void FightOn(const Talk& talk) {
    // The counterpart of BookRematch: that one acts only in a wrestler's career, this one only
    // outside it, so a yes never leads to both a booking and a restart.
    if (talk.game.gamMode != Career::Wrestler) RestartMatch(talk.game);
}

// A1 hires A2. The relation is written into A1's own record, over whoever was his manager before,
// while the cut is kept once for the whole game.
void HireManager(const Talk& talk) {
    // Scene 318 speaks of ten per cent twice, so the text has to change together with this number.
    constexpr int percent = 10;
    if (talk.game.gamMode == Career::None || talk.Char(A1) == 0) return;
    BecomeFriends(talk.game, talk.Char(A1), talk.Char(A2), 0);
    talk[A1].charRelationship[Relation::Manager] = talk.Char(A2);
    talk.game.gamManagerCut = percent;
}

// ---- The challenge: a month from now ----

int DayOfChallenge(const GameState& game) { return game.gamDate + 4; }

// What a yes means depends on the career. A booker gets a feud between the two, a wrestler gets a
// date with A2 as his opponent, and in other modes the answer changes nothing.
void AcceptChallenge(const Talk& talk) {
    GameState& game = talk.game;
    // The word {*date} in scene 322 is made from the same function, so the day that is spoken of
    // is the day that is booked. If gamDate is 10, both are 14.
    const int date = DayOfChallenge(game);
    if (game.gamMode == Career::Booker) return BecomeEnemies(game, talk.Char(A2), talk.Char(A1), 0);
    if (game.gamMode != Career::Wrestler) return;
    // Only an empty day becomes a taping. A show that is already planned there stays what it is,
    // and the match is put into it.
    if (game.gamSchedule[date] == Show::None) game.gamSchedule[date] = Show::Taping;
    BookOpponent(game, date, talk.Char(A2));
    BookDate(game, date);
}

// Asks about the body in this match, hence the slot and not the person. In scene 325 the winner's
// row and the loser's row both depend on it, so they agree on whether there was any hair to lose.
bool LostHair(const Talk& talk) { return HadHair(talk.game, talk.game.players[talk.Slot(A1)]); }

// ---- Hit by his own side ----

bool IsManager(const Talk& talk) { return talk.Slot(A2) > 0 && talk.game.players[talk.Slot(A2)].pRole == Role::Manager; }

// Makes a row in which A2 turns his back on A1, who has hit him. The parts are the condition and
// the two lines, and they go before the consequences, which are thus the same for every wording.
// The choice is ChangeSides or LeaveSide. It says nothing about what he does next, so the End of
// the scene has to match it: JoinFight in 327, GoHome in 328.
template <class... Parts>
consteval Row PartWays(void (*choice)(const Talk&), const Parts&... parts) {
    // RiskTurn names A1 first here, the one who struck. DropLoser names A2 first, since there it
    // is the speaker who does the wrong.
    return Row(A2, A1, Angry, parts..., Boo(Speaker), RiskTurn(A1, A2), Enemies(A2, A1), choice, Rematch(A1, A2, 1), OpponentGloats(A2));
}

// ---- The loser is alone ----

template <class... Parts>
consteval Row DropLoser(const Parts&... parts) {
    // Both wordings of scene 316 share these consequences. Nobody changes sides in the match here,
    // so there is no choice to pass; instead A2 stands alone, and A1 loses a point of happiness.
    return Row(A2, A1, Angry, parts..., Anything(Speaker), RiskTurn(A2, A1), Enemies(A2, A1), StandAlone, Rematch(A1, A2, 1), OpponentGloats(A2), Happiness(A1, -1));
}

}  // namespace

// Conditions in a chain go from the narrow to the wide. In 328 a manager is first tried with
// EveryOtherTime, then without it, and only then come the rows for everybody else. If the first
// two changed places, the plain IsManager row would catch every manager and the other would never
// be heard. In 323 and 324 the booking stands in the row and FightOn in the End of the yes, so a
// match that starts again does so after the last word. Scene 319 also needs an A3, the manager who
// is praised.
const Scenes angles315{

// A partner for good
{315, {
    {A2, A1, Docile, "What a partner you are, {A1}! We won,", "and I only got in your way four times.", Yay(Speaker), AtOnce},
    {Docile, "Let's stay together as a regular team!", "I've already had the towels embroidered.", YesChant(Speaker), AtOnce},

    IfYes("Alright! From now on we're a tag team.", Yay),
    {A2, A1, Docile, "Wonderful! I can see our future: titles,", "posters and a cheap hotel. You'll love the floor.", Team(A2, A1)},

    IfNo("No. It was only for tonight.", Groan),
    {A2, A1, Angry, "A simple 'no, thank you' would have done! I've", "been let down more politely by a lift.", Enemies(A2, A1), StandAlone, Enrage(Speaker, 1000)},
}},

// The loser is dropped, by his partner or by his manager
{316, {
    DropLoser(If(EveryOtherTime), "We're finished, {A1}! I've told everybody", "that the loser beside me was a stranger."),
    DropLoser(Else, "You lost, {A1}, and I was seen with you!", "From now on you can be a loser by yourself."),
    End(Enrage(Speaker, 100)),
}},

// The partner who lost the fall
{317, {
    {A2, A1, Docile, "We lost because of me, {A1}. Forgive me!", "I did look for somebody else to blame.", Murmur, AtOnce},

    IfYes("I forgive you. It can happen to anybody.", Yay),
    {A2, A1, Docile, "Thank you, {A1}! I'll do better next time.", "You'll notice it at once. Anybody would."},

    IfNo("No. You've cost me enough. We're finished!", Boo),
    {A2, A1, Angry, "Then I take it back! You lost us this match.", "I only lay down because I couldn't watch you.",
     Enemies(A2, A1), RiskTurn(A1, A2), StandAlone, Enrage(Speaker, 1000)},
}},

// Somebody at ringside would like to be his manager
{318, {
    {A2, A1, Docile, "You had help in there, {A1}. For half the", "match I held a foot, and it wasn't yours.", Cheer(Speaker), AtOnce},
    {Docile, "Let me do it for good! I'd carry your bags,", "your grudges, and ten per cent of your pay.", Yay(Speaker), AtOnce},

    IfYes("Alright! I can use somebody like you.", Excite),
    {A2, A1, Docile, "You won't regret it! You keep winning,", "and I'll keep finding feet.", HireManager},

    IfNo("No. I'd rather win on my own.", Groan),
    {A2, A1, Angry, "A bad choice! As a manager I'd have cost you", "ten per cent. As an enemy I'm free.", Enemies(A2, A1), StandAlone, Enrage(Speaker, 1000)},
}},

// The winner whose manager won
{319, {
    {A2, A1, If(EveryOtherTime), Angry, ThumbOut, "That was {A3}'s win, {A1}! All you", "did was sign for the delivery.", YesChant(Speaker),
     Enemies(A2, A1), Enemies(A2, A3), Friends(A1, A3)},
    {Else, Angry, ThumbOut, "{A1}, you owe this win to {A3}!", "You were only there when it happened.", YesChant(Speaker),
     Enemies(A2, A1), Enemies(A2, A3), Friends(A1, A3)},
    {If(EveryOtherTime), Angry, "Sooner or later {A3} will catch a cold.", "That day I'll come and see you. With flowers.", Excite(Speaker)},
    {Else, Angry, "One day {A3} won't be there to shield you.", "I've asked for {A3.his} holiday dates.", Excite(Speaker)},
    End(Enrage(Speaker, 100), Rematch(A1, A2, 2), Rematch(A3, A2, 2), OpponentGloats(A1), OpponentGloats(A3), PlayerGloats(A2)),
}},

// The manager who is to blame
{320, {
    {A2, A1, If(EveryOtherTime), Angry, Point, "I had won until you came along, {A1}! I'll", "end your career for it. You may help there, too.", Cheer(Speaker),
     RiskTurn(A1, A2), Enemies(A2, A1)},
    {Else, Angry, Point, "You cost me this win, {A1}! I'll take", "your career for it, and I don't give change.", Cheer(Speaker),
     RiskTurn(A1, A2), Enemies(A2, A1)},
    End(Enrage(Speaker, 100), Rematch(A1, A2, 1), OpponentGloats(A1), PlayerGloats(A2)),
}},

// The manager who is proud of it
{321, {
    {A2, A1, If(EveryOtherTime), Angry, "Don't blame yourself, {A1}! You couldn't", "have lost like that without my help.", Anything(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, Angry, "Thank the one who made you lose, {A1}:", "me! You may kneel. You know the way down.", Anything(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {If(EveryOtherTime), Angry, "I write the lists in here: winners and losers.", "You're on the second one. It's laminated.", Excite(Speaker)},
    {Else, Angry, "I decide who wins in here, and who's a loser.", "You were the easiest form I ever filled in.", Excite(Speaker)},
    End(Rematch(A1, A2, 1), OpponentGloats(A2), Enrage(Speaker, 100)),
}},

// A challenge for next month
{322, {
    {A2, A1, If(EveryOtherTime), Angry, PointAt, "Keep the {*date} free, {A1}!", "We'll have a fight then, and you'll have a nap.", Excite, AtOnce},
    {Else, Angry, PointAt, "I challenge you, {A1}! We'll fight in the", "{*date}. Don't wait up!", Excite, AtOnce},
    {If(EveryOtherTime), Angry, Point, "Tonight was a rehearsal. Come and show me the", "real thing, if you've got one!", Murmur, AtOnce},
    {Else, Angry, Point, "Tonight you only played. Show me that you", "can fight, too, when somebody hits back!", Murmur, AtOnce},

    IfYes("Agreed! See you in the {*date}.", Excite),
    {A2, A1, Angry, "You do have courage! It won't help. You'll", "lose, but they'll say nice things about you.", AcceptChallenge},

    IfNo("I'm afraid my calendar is full.", Boo),
    {A2, A1, Angry, Point, "Full of what? Hiding? I'll keep coming back", "until you've found a free evening for me.", Enemies(A2, A1), DropNextMatch},
}, {.words = {{"date", [](const Talk& talk) { return DescribeDate(talk.game, DayOfChallenge(talk.game), -1); }}}}},

// Saved by the bell
{323, {
    {A2, A1, Angry, Point, "Thank the bell, {A1}! One more minute, and", "only one of us would have heard it.", AnyLoud(Speaker), AtOnce},
    {Angry, "Let's do it again, if you dare! And this time", "we stop when you do.", Excite, AtOnce},

    IfYes("Alright, you can have your rematch!", Excite),
    {A2, A1, Angry, "Good! This time I'll win early. You'll be", "home in time to see it again on the news.", BookRematch},
    End(FightOn),

    IfNo("No. A draw is more than you deserve.", Boo),
    {A2, A1, Angry, Point, "So you hide behind a bell, {A1}!", "It isn't even a big one.", Enemies(A2, A1), DropNextMatch},
}},

// The lucky win
{324, {
    {A2, A1, Angry, Point, "That was luck, {A1}! If you fell into", "a river, you'd come up with a fish!", RubbishChant(Speaker), AtOnce},
    {Angry, "Give me a rematch, if you dare! This time", "I'll be the one who brings the luck.", Excite, AtOnce},

    IfYes("Any time! You can lose twice for one ticket.", Excite),
    {A2, A1, Angry, "Good! It won't take long. Tell your driver", "to leave the engine running.", BookRematch},
    End(FightOn),

    IfNo("No. Once was hard enough to watch.", Boo),
    {A2, A1, Angry, Point, "You're a fraud! You'd rather keep the win", "than find out whose it was.", Enemies(A2, A1), DropNextMatch},
}},

// His hair was the stake
{325, {
    {A2, A1, If(LostHair), Docile, "You look so much lighter, {A1}! I'll keep", "the hair. My boots need a good brush.", Laugh, RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, Docile, "I won your hair, {A1}, and there's none!", "I'd like a word with whoever booked this.", Laugh, RiskTurn(A2, A1), Enemies(A2, A1)},
    {A1, A2, If(LostHair), Angry, Despair, "My hair! It was with me for years, and never", "lost a match. You'll pay for it, {A2}!", Excite},
    {Else, Angry, Despair, "I bet hair that I haven't got, {A2}, and", "still lost! You'll pay for it all the same.", Excite},
    End(Enrage(Speaker, 1000)),
}},

// The loser leaves
{326, {
    {A2, A1, Docile, "Goodbye for ever, {A1}! The ring will", "miss you. It had got used to your back.", Murmur, Enemies(A2, A1)},
}},

// Hit by his own side: he tries the other
{327, {
    PartWays(ChangeSides, If(IsManager), "Is that how you treat your manager, {A1}?", "The others have a better offer, and better aim!"),
    PartWays(ChangeSides, Else, If(EveryOtherTime), "You call that teamwork, {A1}? I'll help", "the others. At least they warn me first!"),
    PartWays(ChangeSides, Else, "So you don't want me on your side, {A1}!", "I'll go and see if the others hit softer."),
    End(JoinFight),
}},

// Hit by his own side: he goes home
{328, {
    PartWays(LeaveSide, If(Both<IsManager, EveryOtherTime>), "I take a tenth of your money, {A1}, not of", "your punches! Look for another manager."),
    PartWays(LeaveSide, Else, If(IsManager), "I hold your coat, {A1}, I don't catch your", "fist! From now on you carry both."),
    PartWays(LeaveSide, Else, If(EveryOtherTime), "Was that meant for me, {A1}? Then I'm off!", "Send me my share, and a bag of ice."),
    PartWays(LeaveSide, Else, "That's the last time you've hit me, {A1}!", "I'm going home. My sofa has never done that."),
    End(GoHome),
}},

// The referee has been hit once too often
{329, {
    {A2, A1, Angry, Point, "I'm paid to count, {A1}, not to be hit!", "I'm off while I still know my numbers.", Murmur, BlameA1},
    End(StopRefereeing),
}},

};
