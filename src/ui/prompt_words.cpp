/*
 * Swaps the usual word for a control for one that fits the player's present state. WordNow goes
 * through the whole table of moments, and a row counts when its usual word matches and its test
 * holds. Words are compared by their text, so one spelt differently from the table comes back
 * unchanged.
 */
#include "ui/prompt_words.h"

#include <string_view>

#include "bodies/anim.h"
#include "bodies/ruling_commands.h"
#include "core/game_state.h"

namespace {

bool IsUnderWay(const GameState& game, const PlayerRecord&) { return game.matchState > 0; }
bool HasHandsFull(const GameState&, const PlayerRecord& player) { return player.pHolding > 0 || player.pCarrying > 0; }
// The check of pFoc comes first, so that 0 is not looked up as an opponent.
bool MayPinHisFocus(const GameState& game, const PlayerRecord& player) { return player.pFoc > 0 && MayPin(game, player, game.players[player.pFoc]); }
bool LocksUp(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::LockUp; }
bool MayGetUp(const GameState& game, const PlayerRecord& player) {
    // Groggy, he must wait until pDT has run out; lying, he needs pDT below optLieTim and nobody
    // grappling him.
    if (player.pAnim == Anim::Groggy) return player.pDT <= 0;
    return Anim::Lying.Has(player.pAnim) && player.pGrappler == 0 && player.pDT < game.optLieTim;
}
bool MayKickOut(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::Pinned && player.pDT <= 0; }

struct Moment {
    bool (*hasCome)(const GameState&, const PlayerRecord& player);
    std::string_view usual;
    const char* now;
};
/// Later rows win.
constexpr Moment moments[] = {
    {IsUnderWay, "Skip", "Quit"},
    {HasHandsFull, "Pick up", "Drop"},
    {MayPinHisFocus, "Taunt / Pin", "Pin"},
    {LocksUp, "Attack", "Throw"}, {LocksUp, "Run", "Throw"}, {LocksUp, "Pick up", "Throw"}, {LocksUp, "Grapple", "Whip"}, {LocksUp, "Taunt / Pin", "Special"},
    {MayGetUp, "Move", "Get up"},
    {MayKickOut, "Move", "Kick out"}, {MayKickOut, "Attack", "Kick out"}, {MayKickOut, "Grapple", "Kick out"}};

}  // namespace

const char* WordNow(const GameState& game, const char* usual) {
    const PlayerRecord& player = game.players[game.matchPlayer];
    const char* word = usual;
    // No early exit: with his hands full "Pick up" turns into "Drop", but in a lock-up the later
    // row makes it "Throw".
    for (const Moment& moment : moments)
        if (moment.usual == usual && moment.hasCome(game, player)) word = moment.now;
    return word;
}
