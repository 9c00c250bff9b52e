/*
 * Chooses the word shown for a control, and the warning for the man in matchPlayer, from the state
 * of the match and his animation. Each row of a table ties a condition to a usual word and to the
 * word that takes its place; WordNow walks the whole table and keeps the last row that fits. So
 * general rows stand first and their exceptions after them. WarningNow does without the table but
 * shares its conditions, and gives one message at most.
 */
#include "ui/controls/prompt_words.h"

#include <string_view>

#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/commands/ruling_commands.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/match_flow.h"
#include "promos/choices.h"

namespace {

bool IsShow(const GameState& game, const PlayerRecord&) { return game.matchState <= 0; }  // entrances, celebrations
bool IsSpeech(const GameState& game, const PlayerRecord&) { return game.matchPromo > 0; }
bool IsQuestion(const GameState& game, const PlayerRecord&) { return game.matchPromo > 0 && AwaitsPlayer(game); }
bool IsCareer(const GameState& game, const PlayerRecord&) { return game.gamMode != Career::None; }
bool HasHandsFull(const GameState&, const PlayerRecord& player) { return player.pHolding > 0 || player.pCarrying > 0; }
bool MayPinHisFocus(const GameState& game, const PlayerRecord& player) { return player.pFoc > 0 && MayPin(game, player, game.players[player.pFoc]); }
/// The referee would call the ropes.
bool PinsAtRopes(const GameState& game, const PlayerRecord& player) {
    // A man already pinned counts before the one in focus. Once the pin is on, the pinning man's
    // own touch of the ropes counts too; before it only the victim's does, and only if he could be
    // pinned.
    const PlayerRecord& victim = game.players[player.pPinning > 0 ? player.pPinning : player.pFoc];
    const bool touches = victim.pRopes > 0 || (player.pPinning > 0 && player.pRopes > 0);
    return touches && game.matchRules == Rules::Strict && (player.pPinning > 0 || MayPinHisFocus(game, player));
}
bool IsCountedOutside(const GameState& game, const PlayerRecord& player) { return player.pOutCount > 0 && !InsideRing(game, player); }
bool LocksUp(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::LockUp; }
bool HoldsDown(const GameState&, const PlayerRecord& player) { return Anim::GroundHold.Has(player.pAnim); }  // by head or legs
bool Pins(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::Pinning; }
bool IsHeld(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::Held; }
bool IsInHold(const GameState& game, const PlayerRecord& player) { return IsHeld(game, player) && player.pStretched != 0; }
bool MayStandUp(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::Groggy && player.pDT <= 0; }
bool IsOnAllFours(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::AllFours || player.pAnim == Anim::Crawl; }
bool MayRise(const GameState& game, const PlayerRecord& player) { return IsOnAllFours(game, player) && player.pDT < game.optCrawlTim; }
bool Lies(const GameState&, const PlayerRecord& player) { return Anim::Lying.Has(player.pAnim) || player.pAnim == Anim::Pinned; }
// Pinned men are left out, though Lies takes them in: their deeds turn to "Kick out" by a row of
// their own, once pDT is down to 0.
bool MayGetUp(const GameState& game, const PlayerRecord& player) { return Anim::Lying.Has(player.pAnim) && player.pGrappler == 0 && player.pDT < game.optLieTim; }
bool MayKickOut(const GameState&, const PlayerRecord& player) { return player.pAnim == Anim::Pinned && player.pDT <= 0; }

constexpr std::string_view allDeeds, allButMove = "*";
constexpr const char *held = "Held", *dazed = "Dazed";
// The rows for all deeds leave these labels alone. A new control that is no deed must be listed,
// or it would read "Held" or "Dazed" while he is down.
constexpr std::string_view noDeeds[] = {"Quit", "Switch", switchByTriggers, "Pause"};
bool IsDeed(std::string_view usual) { return !FindInArray(noDeeds, usual); }

// One row of the table: when hasCome is true, now replaces the usual word. In place of a single
// word, usual may hold one of the two marks above, which cover a group.
struct Moment {
    bool (*hasCome)(const GameState&, const PlayerRecord& player);
    std::string_view usual;
    const char* now;
    bool Concerns(std::string_view word) const { return usual == word || (usual == allDeeds && IsDeed(word)) || (usual == allButMove && IsDeed(word) && word != "Move"); }
};
/// Later rows win.
constexpr Moment moments[] = {
    {IsCareer, "Quit", "Pause"}, {IsShow, "Quit", "Skip"}, {IsSpeech, "Quit", "Skip"}, {IsQuestion, "Quit", "No"},
    {HasHandsFull, "Pick up", "Drop"},
    {MayPinHisFocus, "Taunt / Pin", "Pin"}, {PinsAtRopes, "Taunt / Pin", "Ropes!"},
    {LocksUp, "Attack", "Throw"}, {LocksUp, "Run", "Throw"}, {LocksUp, "Pick up", "Throw"}, {LocksUp, "Grapple", "Whip"}, {LocksUp, "Taunt / Pin", "Special"},
    {HoldsDown, "Attack", "Hold"}, {HoldsDown, "Run", "Hold"}, {HoldsDown, "Pick up", "Hold"}, {HoldsDown, "Grapple", "Let go"}, {Pins, "Grapple", "Let go"},
    {MayStandUp, "Move", "Get up"},
    {IsOnAllFours, allButMove, dazed}, {MayRise, allButMove, "Get up"},  // meanwhile he crawls
    {IsHeld, allDeeds, held}, {IsInHold, "Move", "Crawl"},  // to the ropes
    {Lies, allDeeds, dazed}, {MayGetUp, allDeeds, "Get up"}, {MayKickOut, allDeeds, "Kick out"}};

/// It is his turn to come, or only he is missing: nobody leads him to the ring.
bool IsAwaited(const GameState& game, const PlayerRecord& player) {
    const bool comes = game.matchEnter == player.id && !InsideRing(game, player), isMissed = game.matchEnter == 0 && BellWaitsFor(game, player);
    return game.arenaRing > 0 && player.pActive > 0 && (comes || isMissed);
}

// On the cage he is told at once; on foot only when he has stood still for more than 60 counts of
// pAnimTim.
const char* WayToRing(const GameState& game, const PlayerRecord& player) {
    constexpr int patience = 60;
    if (!IsAwaited(game, player)) return nullptr;
    if (Platform::CageOutside.Has(player.pPlatform)) return "Climb over the cage!";
    if (Platform::CageInside.Has(player.pPlatform)) return "Climb down!";
    return player.pAnim == Anim::Stance && player.pAnimTim > patience ? "Walk to the ring!" : nullptr;
}

/// An arrow alone gets nobody up from his hands and knees.
bool CrawlsForNothing(const GameState& game, const PlayerRecord& player) {
    constexpr int patience = 18;
    return player.pAnim == Anim::Crawl && player.pAnimTim > patience && MayRise(game, player);
}

}  // namespace

// Take "Attack" for a man lying free: the row of Lies makes it "Dazed", and once pDT is below
// optLieTim the next row makes it "Get up". The result is either the caller's own pointer or a
// literal, so usual must live as long as the word is used.
const char* WordNow(const GameState& game, const char* usual) {
    const PlayerRecord& player = game.players[game.matchPlayer];
    const char* word = usual;
    for (const Moment& moment : moments)
        if (moment.Concerns(usual) && moment.hasCome(game, player)) word = moment.now;
    return word;
}

// Compares the text, not the address, so a copy of either word is known too.
bool IsIdle(std::string_view word) { return word == held || word == dazed; }

const char* WarningNow(const GameState& game) {
    const PlayerRecord& player = game.players[game.matchPlayer];
    if (game.matchState < 0 || game.matchPlayer == 0 || game.matchPromo > 0) return nullptr;  // a speech is heard out
    if (game.matchState == 0) return WayToRing(game, player);
    // Only a match under way gets this far, and the first cause that fits wins: a crawler hears of
    // the button before the count outside.
    if (CrawlsForNothing(game, player)) return "Any button gets you up!";
    if (IsCountedOutside(game, player)) return "Back to the ring!";
    return Pins(game, player) && PinsAtRopes(game, player) ? "First drag your rival away!" : nullptr;
}
