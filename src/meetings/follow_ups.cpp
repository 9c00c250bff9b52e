/*
 * Turns the ending of a meeting into a match at once. PrepareFollowUp reads the ending from
 * game.go, settles old deals, sets the house and calls one of four functions, each of which loads
 * the rules first and then casts the fighters. Only when that function reports success does the
 * screen change to the match.
 */
#include "meetings/follow_ups.h"

#include <utility>

#include "arena/arena_look.h"
#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/match_rules.h"
#include "meetings/meeting_topics.h"
#include "meetings/wishes.h"
#include "promos/speech_ids.h"

namespace {

constexpr int enoughTries = 100;

// A place that isn't in the table, the office for example, gets any hall from 10 to 14.
int HallNear(GameState& game) {
    constexpr struct { int place, hall; } halls[] = {
        {MeetingPlace::Street, 10}, {MeetingPlace::Washroom, 11}, {MeetingPlace::CarPark, 13}, {MeetingPlace::SickBay, 14}, {MeetingPlace::Bar, 12}};
    for (const auto& row : halls)
        if (row.place == game.negSetting) return row.hall;
    return Rnd(game, 10, 14);
}

/// A partner may come along, unless he is the one who is fought.
void GoBackstage(GameState& game, int foe) {
    // AddGimmick has to find the foe in tonight's booking, so he is entered there just for that
    // call. Afterwards the real opponent is put back, and the calendar isn't changed by a brawl.
    int& booked = game.gamOpponent[game.gamDate];
    const int opponentOfTonight = std::exchange(booked, foe);
    AddGimmick(game, Gimmick::Backstage);
    booked = opponentOfTonight;
}

bool Brawl(GameState& game) {
    // When a wrestler hears about a bully, the foe is the one who was talked about, not the one he
    // talks to.
    const bool meansOther = Wrestles(game) && IsAbout(game, {WrestlersTopic::Bully});
    const int foe = meansOther ? game.negVariable : game.negChar;
    GetMatchRules(game, Preset::Confrontation);
    // Set after the preset, so that the preset can't replace it; LoadRules keeps the same order.
    game.matchLegit = -1;
    GoBackstage(game, foe);
    game.arenaBackground = HallNear(game);
    CastMatch(game, game.gamChar, foe);
    return true;
}

void LoadRules(GameState& game, int gimmick) {
    RestoreArena(game);
    GetMatchRules(game, game.fed == Fed::IronWill ? int(Preset::ShootFight) : int(Preset::OneOnOne));
    game.matchLegit = 1;
    AddGimmick(game, gimmick);
}

/// Of one of tonight's wrestlers. The player has something else to do.
int OpponentOf(GameState& game, int character) {
    int opponent = 0;
    // Asks again while the answer is nobody or the player; the limit ends the search if the draw
    // finds no one else.
    for (int tries = 0; tries < enoughTries && (opponent == 0 || opponent == game.gamChar); ++tries)
        opponent = AssignOpponent(game, character, game.gamDate, BookingTask::MainOpponent);
    return opponent;
}

bool WrestleAgain(GameState& game) {
    LoadRules(game, Gimmick::None);
    int& opponent = game.gamOpponent[game.gamDate];
    // Must be noted before the next line overwrites the booking through the reference.
    game.gamMetBefore = opponent;
    opponent = AssignOpponent(game, game.gamChar, game.gamDate, BookingTask::MainOpponent);
    CastMatch(game, game.gamChar, opponent);
    return true;
}

bool SecondVisitor(GameState& game) {
    LoadRules(game, Gimmick::GuestManager);
    CastMatch(game, game.negChar, OpponentOf(game, game.negChar));
    return true;
}

bool MayWrestle(const GameState& game, int member) {
    return member != game.gamChar && IsHere(game, member) && game.characters[member].charRole != Role::Referee;
}

/// The first referee gives way.
bool RuleMatch(GameState& game) {
    // Drawn before any rules are loaded, so that a failure leaves the arena and the rules alone.
    const int wrestler = DrawVisitor(game, MayWrestle);
    if (wrestler == 0) return false;
    LoadRules(game, Gimmick::GuestReferee);
    CastMatch(game, wrestler, OpponentOf(game, wrestler));
    // The first slot behind the wrestlers, 3 for two of them. If a referee was cast he stands
    // there, and the player takes his place; if not, the counts are raised to make room.
    const int referee = game.no_wrestlers + 1;
    if (game.no_refs == 0) game.no_refs = 1, game.no_plays = referee;
    // The list may grow but never shrink here, and it has to reach the slot before the slot is
    // written.
    game.players.SetCount(std::max(game.players.Count(), referee));
    game.matchCast[referee] = game.players[referee].pChar = game.gamChar;
    game.matchPlayer = referee;
    return true;
}

/// Bribes and bets were about the match that they opened, and are settled.
void ForgetDeals(GameState& game) {
    // Relies on the speeches from BribeOpponent to Wager being numbered in a row.
    const int opened = game.gamPromo[game.gamDate];
    if (opened >= SpeechId::BribeOpponent && opened <= SpeechId::Wager) game.gamPromoVariable[game.gamDate] = 0;
}

}  // namespace

void PrepareFollowUp(GameState& game) {
    // In the order of the endings from Brawl to GuestReferee, since the ending less Brawl is the
    // index. A new ending needs its function at the same place.
    constexpr bool (*fights[])(GameState&) = {Brawl, WrestleAgain, SecondVisitor, RuleMatch};
    if (game.go < Ending::Brawl || game.go > Ending::GuestReferee) return;
    ForgetDeals(game);
    // Comes before the fight is prepared, because LoadRules chooses its preset by the house.
    game.fed = PlayersHouse(game);
    if (!fights[game.go - Ending::Brawl](game)) return;  // nobody is there for it
    game.screen = Screen::Match;
    game.screenAgenda = Request::None;
}
