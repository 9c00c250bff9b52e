/*
 * Gives bodies in a match to people and later moves a person from one body to another. A seat is
 * the pair pControl and pGamepad, with port 0 for no controller. AssignControls seats matchPlayer
 * first, then a possible second person, then one for each connected port from 2 to 4. During play
 * ControlNewPlayer looks for a free body and PassControl moves the seat there.
 */
#include "ui/controls/control_assignment.h"

#include "bodies/humans.h"
#include "core/game_state.h"
#include "core/options.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/officials/legal_men.h"

namespace {

void Seat(PlayerRecord& body, int control, int port) {
    body.pControl = control;
    body.pGamepad = port;
}

void SeatPlayer(GameState& game) {
    if (game.matchPlayer == 0) return;
    PlayerRecord& body = game.players[game.matchPlayer];
    // PlayWithController sets Scheme::Touch together with optGamepad 1, so this pair means buttons
    // on port 1. Otherwise the scheme itself serves as the control and pGamepad stays as it was.
    if (game.optControl == Scheme::Touch && game.optGamepad > 0) Seat(body, Control::Buttons, 1);
    else body.pControl = game.optControl;
}

void SeatAnother(GameState& game, int port) {
    if (const int newcomer = IncludeHuman(game); newcomer > 0) Seat(game.players[newcomer], Control::Buttons, port);
}

/// Keyboard and first controller seat one each; with two controllers the keyboard stays out.
void SeatSecond(GameState& game) {
    if (!OnDesktop(game) || game.matchPlayer == 0 || game.pads[1].padConnected == 0) return;
    // With Scheme::Buttons the first player has the keyboard, so the newcomer gets port 1.
    // Otherwise he gets the keyboard, unless port 2 brings a second player anyway.
    if (game.optControl == Scheme::Buttons) SeatAnother(game, 1);
    else if (game.pads[2].padConnected == 0) SeatAnother(game, 0);
}

std::string Name(const PlayerRecord& body) { return "P" + std::to_string(body.id); }

// ---- Passing control on ----

bool IsFree(const PlayerRecord& body, NewPlayer wanted) {
    const bool suits = wanted == NewPlayer::Anybody || body.pRole == Role::Wrestler;
    return body.pControl == Control::Computer && body.pActive > 0 && body.pEliminated == 0 && suits;
}

/// Control never goes from the man in the ring to his partner on the apron, nor to another federation's people in a booker's career.
bool IsRejected(GameState& game, const PlayerRecord& from, const PlayerRecord& to) {
    const bool bothWrestle = from.pRole == Role::Wrestler && to.pRole == Role::Wrestler;
    if (game.matchTeams == Teams::Tag && bothWrestle && LegalMan(game, from) && !LegalMan(game, to)) {
        Trace(game, "Rejecting " + Name(to) + " because of tagging");
        return true;
    }
    const int fed = game.characters[to.pChar].charFed;
    if (game.gamMode != Career::Booker || fed == game.characters[game.gamChar].charFed) return false;
    Trace(game, "Rejecting " + Name(to) + " because fed=" + std::to_string(fed));
    return true;
}

}  // namespace

void AssignControls(GameState& game) {
    game.missingPads.clear();
    if (game.optControl == Scheme::Computer) return;
    SeatPlayer(game);
    if (game.optMultiplayer == Humans::One || game.gamTutorial > 0) return;  // a trainer has his own will
    SeatSecond(game);
    for (const int port : {2, 3, 4})
        if (game.pads[port].padConnected > 0) SeatAnother(game, port);
}

void PassControl(GameState& game, PlayerRecord& from, PlayerRecord& to) {
    ProduceSound(game, sSwing);
    // The seat must be copied before the next line clears it. Both must be different bodies, or
    // the person would lose control altogether.
    Seat(to, from.pControl, from.pGamepad);
    Seat(from, Control::Computer, 0);
    if (game.matchPlayer == from.id) game.matchPlayer = to.id;
    game.matchControlTim = 50;  // the marker shows where the players are now
    Trace(game, "Passing control from " + Name(from) + " to " + Name(to));
    Trace(game, Name(to) + " gamepad=" + std::to_string(to.pGamepad));
}

void ControlNewPlayer(GameState& game, PlayerRecord& from, NewPlayer wanted) {
    Trace(game, "Finding new character to control...");
    for (int step = 1; step < game.no_plays; ++step) {
        // Goes round the cast from the one after `from` and stops before reaching him: with 4
        // people and id 3 the order is 4, 1, 2.
        PlayerRecord& to = game.players[(from.id - 1 + step) % game.no_plays + 1];
        Trace(game, "Considering " + Name(to));
        if (!IsFree(to, wanted)) continue;
        Trace(game, "Happy with " + Name(to));
        // A rejected body only moves the search on; if nobody is left, control stays where it is.
        if (!IsRejected(game, from, to)) return PassControl(game, from, to);
    }
}
