#include "match/stakes.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "promos/promo.h"

namespace {

FederationRecord& House(GameState& game) { return game.feds[game.fed]; }

/// By the rules of the house no title changes hands through a foul, unless fouls are what the match is about.
bool IsWonCleanly(const GameState& game) {
    const bool fouls = game.matchWinStyle == WinStyle::Disqualification && game.matchPreset != Preset::NoDisqualification;
    return game.matchWinStyle > WinStyle::None && !fouls;
}

void AwardBelt(GameState& game, int title, int champion) {
    FederationRecord& house = House(game);
    const bool isNew = house.fedChamp[title] != champion;
    game.comSubText = (isNew ? "New " : "") + house.fedBeltName[title] + " Champion" + (isNew ? "!" : "");
    house.fedChamp[title] = champion;
}

int PartnerOf(const GameState& game, const PlayerRecord& winner) {
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (slot != winner.id && game.players[slot].pTeam == winner.pTeam) return game.players[slot].pChar;
    return winner.pChar;
}

void AwardTagTitles(GameState& game, const PlayerRecord& winner) {
    auto& champions = House(game).fedChamp;
    const int champion = winner.pChar, partner = PartnerOf(game, winner);
    const bool isNew = champions[Title::TagOne] != champion && champions[Title::TagTwo] != champion;
    game.comSubText = isNew ? "New Tag Champions!" : "Tag Champions";
    champions[Title::TagOne] = champion;
    champions[Title::TagTwo] = partner;
    if (partner == champion) return;
    game.characters[champion].charRelationship[Relation::Partner] = partner;
    game.characters[partner].charRelationship[Relation::Partner] = champion;
}

void Shave(GameState& game, PlayerRecord& body) {
    CharacterRecord& person = game.characters[body.pChar];
    body.pBlind += 1000;
    if (body.pLimb[Slot::Head]) body.pLimb[Slot::Head]->Child("Hair").visible = false;
    if (person.charLimb[1][Slot::Hair] > 0) game.entScore += body.pPop;
    for (int costume = 1; costume <= 3; ++costume) person.charLimb[costume][Slot::Hair] = 0;
    if (game.gamMode > Career::None) person.charEditBlock = EditLock::Costumes;
}

}  // namespace

void AwardTitle(GameState& game, const PlayerRecord& winner) {
    if (!IsWonCleanly(game) || game.characters[winner.pChar].charFed != game.fed || game.fed <= 0) return;
    switch (game.matchReward) {
        case Reward::World: return AwardBelt(game, Title::World, winner.pChar);
        case Reward::Inter: return AwardBelt(game, Title::Inter, winner.pChar);
        case Reward::Tags: return AwardTagTitles(game, winner);
        case Reward::Trophy:
            House(game).fedChamp[Title::Cup] = winner.pChar;
            game.comSubText = "Cup Winner!";
            return;
        default: return;
    }
}

void ShaveLosers(GameState& game, const PlayerRecord& winner) {
    constexpr int hairIsGone = 325;
    if (game.matchReward != Reward::Hair) return;
    Pop(game, 0, Crowd::Laugh, 1);
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (game.players[slot].pTeam != winner.pTeam) Shave(game, game.players[slot]);
    if (Rnd(game, 0, 1) != 0 || game.matchLoser == 0 || game.players[game.matchLoser].pTeam == winner.pTeam) return;
    PlayScene(game, hairIsGone, game.matchLoser, winner.id);
    game.promoTim = -50;
}

void ReturnTitles(GameState& game) {
    if (game.fed <= 0 || game.matchReward < Reward::World || game.matchReward > Reward::Trophy) return;
    for (int title = Title::World; title <= Title::Cup; ++title) House(game).fedChamp[title] = House(game).fedOldChamp[title];
}
