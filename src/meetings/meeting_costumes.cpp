/*
 * Chooses ring attire or casual clothes for somebody at a talk, by the career, the topic and his
 * slot.
 */
#include "meetings/meeting_costumes.h"

#include "core/game_state.h"
#include "meetings/meeting_topics.h"

namespace {

/// Some talks are about what somebody wears in the ring.
bool ShowsRingAttire(const GameState& game, int slot) {
    constexpr int toCompanion = 2;
    const bool isPlayer = slot == game.matchPlayer, isVisitor = slot == game.negVisitor;
    if (game.screen != Screen::Meeting) return false;
    if (game.gamMode == Career::Wrestler) {
        using namespace WrestlersTopic;
        return (isPlayer && IsAbout(game, {NewOutfit, NewHair, OutsidersLook, ManagersLook, PartnersLook})) || (isVisitor && IsAbout(game, {PartnersLook}));
    }
    using namespace BookersTopic;
    // The visitor's companion has the slot two after his: with negVisitor at 2 he would be in slot
    // 4. He shows ring attire just for PartnersLook, all others beside the visitor stay casual.
    const bool isPartner = slot == game.negVisitor + toCompanion;
    return (isVisitor && IsAbout(game, {NewOutfit, NewHair, Heir, IdolsLook, PartnersLook})) || (isPartner && IsAbout(game, {PartnersLook}));
}

}  // namespace

int GetMeetingCostume(const GameState& game, const PlayerRecord& body) { return ShowsRingAttire(game, body.id) ? CostumeKind::Wrestling : CostumeKind::Casual; }
