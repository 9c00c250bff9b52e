/*
 * Settles what a match was fought for and can take it back for a restart. AwardTitle writes
 * champions and ShaveLosers takes hair, both going by matchReward; DropEmptyStake removes a hair
 * stake when nobody has hair to lose. RememberStakes copies teams, hair, partners and bookings
 * into BeforeTheEnd and ReturnStakes puts them back, so the copy has to be made before the end of
 * the match changes any of them.
 */
#include "match/stakes.h"

#include <algorithm>
#include <vector>

#include "characters/hair.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/gimmick_ids.h"
#include "promos/casting.h"
#include "promos/speech_ids.h"

namespace {

FederationRecord& House(GameState& game) { return game.feds[game.fed]; }

/// By the rules of the house no title changes hands through a foul, unless fouls are what the match is about.
bool IsWonCleanly(const GameState& game) {
    // A disqualification counts only under the NoDisqualification preset.
    const bool fouls = game.matchWinStyle == WinStyle::Disqualification && game.matchPreset != Preset::NoDisqualification;
    return game.matchWinStyle > WinStyle::None && !fouls;
}

void AwardBelt(GameState& game, int title, int champion) {
    FederationRecord& house = House(game);
    // Compared before the new champion goes in; a holder who wins again is announced without "New"
    // and the exclamation mark.
    const bool isNew = house.fedChamp[title] != champion;
    game.comSubText = (isNew ? "New " : "") + house.fedBeltName[title] + " Champion" + (isNew ? "!" : "");
    house.fedChamp[title] = champion;
}

int PartnerOf(const GameState& game, const PlayerRecord& winner) {
    // The first other wrestler on the team counts as partner. A winner who stands alone is
    // answered himself, and AwardTagTitles then puts him in both places.
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (slot != winner.id && game.players[slot].pTeam == winner.pTeam) return game.players[slot].pChar;
    return winner.pChar;
}

void AwardTagTitles(GameState& game, const PlayerRecord& winner) {
    auto& champions = House(game).fedChamp;
    const int champion = winner.pChar, partner = PartnerOf(game, winner);
    // Holding either half is enough for a defence, even beside another partner.
    const bool isNew = champions[Title::TagOne] != champion && champions[Title::TagTwo] != champion;
    game.comSubText = isNew ? "New Tag Champions!" : "Tag Champions";
    champions[Title::TagOne] = champion;
    champions[Title::TagTwo] = partner;
    // Nobody may become his own partner.
    if (partner == champion) return;
    game.characters[champion].charRelationship[Relation::Partner] = partner;
    game.characters[partner].charRelationship[Relation::Partner] = champion;
}

void Shave(GameState& game, PlayerRecord& body) {
    CharacterRecord& person = game.characters[body.pChar];
    body.pBlind += 1000;
    if (body.pLimb[Slot::Head]) body.pLimb[Slot::Head]->Child("Hair").visible = false;
    // Asked before the hair is cleared below, so that only a real loss adds to the score.
    if (!IsBald(person)) game.entScore += body.pPop;
    for (int costume = 1; costume <= 3; ++costume) person.charLimb[costume][Slot::Hair] = 0;
    if (game.gamMode > Career::None) person.charEditBlock = EditLock::Costumes;
}

}  // namespace

void DropEmptyStake(GameState& game) {
    // An empty slot, with pChar 0, may still get somebody with hair, so it keeps the stake alive.
    const auto mayHaveHair = [&](const PlayerRecord& body) { return body.id <= game.no_wrestlers && (body.pChar == 0 || !IsBald(game.characters[body.pChar])); };
    if (game.matchReward != Reward::Hair || std::ranges::any_of(game.players, mayHaveHair)) return;
    game.matchReward = Reward::NonTitle;
    if (game.matchGimmick == Gimmick::HairVsHair) game.matchGimmick = Gimmick::None;
}

void AwardTitle(GameState& game, const PlayerRecord& winner) {
    // The winner must belong to the house; an outsider leaves the champions as they are.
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
    if (game.matchReward != Reward::Hair) return;
    Pop(game, 0, Crowd::Laugh, 1);
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (game.players[slot].pTeam != winner.pTeam) Shave(game, game.players[slot]);
    // The scene comes half the time and needs a named loser who is not on the winner's side.
    if (!game.random.OneIn(2) || game.matchLoser == 0 || game.players[game.matchLoser].pTeam == winner.pTeam) return;
    PlayScene(game, AngleId::HairIsGone, game.matchLoser, winner.id);
    game.promoTim = -50;
}

// ---- A restart ----

namespace {

/// What the end of a match changes for somebody.
struct Stake {
    int slot, side;
    ListFrom1<int, 3> hair;
    int charEditBlock, partner;
};
struct BeforeTheEnd : ScreenMemory {
    std::vector<Stake> people;
    int date = 0, match = 0, tonight = 0;
    // One value for each entry of booked, in the same order; a seventh field there needs more room
    // here.
    ListFrom1<int, 6> booking;
};

/// What else is booked for the week in which sequels take place.
constexpr ByWeek<int> Calendar::*booked[] = {&Calendar::gamMatchSize, &Calendar::gamGimmick, &Calendar::gamOpponent, &Calendar::gamPromo, &Calendar::gamPromoPerspective, &Calendar::gamPromoVariable};

void GiveHairBack(const GameState& game, PlayerRecord& body) {
    body.pBlind = 0;
    // Reads the hair of the costume on show, so ReturnStakes has to restore charLimb first.
    const bool hadSome = game.characters[body.pChar].charLimb[body.pCostume][Slot::Hair] > 0;
    if (body.pLimb[Slot::Head]) body.pLimb[Slot::Head]->Child("Hair").visible = hadSome;
}

}  // namespace

bool HadHair(GameState& game, const PlayerRecord& body) {
    const auto& people = game.Own<BeforeTheEnd>().people;
    const auto his = std::ranges::find(people, body.id, &Stake::slot);
    // Somebody who was not remembered counts as having had hair.
    return his == people.end() || his->hair[CostumeKind::Wrestling] > 0;
}

void RememberStakes(GameState& game) {
    auto& before = game.Own<BeforeTheEnd>();
    // Cleared first, so a second ending leaves no doubled entries for a slot.
    before.people.clear();
    for (const PlayerRecord& body : game.players) {
        const CharacterRecord& person = game.characters[body.pChar];
        Stake& his = before.people.emplace_back(Stake{body.id, body.pTeam, {}, person.charEditBlock, person.charRelationship[Relation::Partner]});
        for (int costume = 1; costume <= 3; ++costume) his.hair[costume] = person.charLimb[costume][Slot::Hair];
    }
    before.tonight = game.gamSchedule[game.gamDate];
    // The date is kept as well, so ReturnStakes writes to the same place in the calendar even if
    // gamNextDate has moved on.
    before.date = game.gamNextDate;
    before.match = game.gamMatch[before.date];
    int field = 0;
    for (const auto values : booked) before.booking[++field] = (game.*values)[before.date];
}

void ReturnStakes(GameState& game) {
    const auto& before = game.Own<BeforeTheEnd>();
    if (before.people.empty()) return;  // it never ended
    // Champions come from fedOldChamp in the federation's own record, so RememberStakes keeps
    // none.
    if (game.fed > Fed::Legends && game.matchReward >= Reward::World && game.matchReward <= Reward::Trophy) House(game).fedChamp = House(game).fedOldChamp;
    for (const Stake& his : before.people) {
        PlayerRecord& body = game.players[his.slot];
        // The memory goes by slot, so each slot must still hold the same character as when it was
        // remembered.
        CharacterRecord& person = game.characters[body.pChar];
        body.pTeam = his.side;
        for (int costume = 1; costume <= 3; ++costume) person.charLimb[costume][Slot::Hair] = his.hair[costume];
        person.charEditBlock = his.charEditBlock;
        person.charRelationship[Relation::Partner] = his.partner;
        if (game.matchReward == Reward::Hair) GiveHairBack(game, body);
    }
    game.gamSchedule[game.gamDate] = before.tonight;
    game.gamMatch[before.date] = before.match;
    int field = 0;
    for (const auto values : booked) (game.*values)[before.date] = before.booking[++field];
}
