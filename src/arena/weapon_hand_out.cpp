/*
 * Fills the weapon table for a match and changes it later. LoadWeapons makes the random weapons
 * first, then what is at stake, then what people carry, with no_weaps as the running count that
 * Add raises. The roles are cast before the handing out, because Speaks asks who has one.
 * AddWeapon appends a single weapon during play, and RemoveWeapons empties the table and restores
 * the booked number for the next loading.
 */
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "arena/weapons.h"
#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/casting.h"
#include "promos/speech_ids.h"

namespace {

constexpr int mostThings = 100;

bool Opens(const GameState& game, int first, int last) { return game.matchStartPromo >= first && game.matchStartPromo <= last; }

/// The next free slot.
WeaponRecord& Add(GameState& game, int kind) {
    // The count is raised first, so the new weapon gets the slot after the last one in use.
    // LoadWeapons has already made room for it.
    LoadWeapon(game, game.no_weaps += 1, kind);
    return game.weapons[game.no_weaps];
}

// ---- What is at stake ----

void PlaceStake(const GameState& game, WeaponRecord& stake) {
    constexpr int drop = 100;
    const bool onDesk = game.items.Count() >= 2;  // it falls onto what stands there
    // With at least two items it starts 100 px above its ground line near the right edge;
    // otherwise it rests at the middle of the front edge.
    stake.weapX = onDesk ? game.arenaWidth - 85 : game.ringX;
    stake.weapGround = stake.weapZ = onDesk ? game.enterY + 30 : FrontEdge(game);
    stake.weapY = onDesk ? stake.weapGround - drop : stake.weapGround;
}

void ShowStake(GameState& game) {
    game.matchTrophy = game.matchTeamTrophy = 0;
    // A title reward is used directly as the weapon kind, so the two sets of numbers must agree;
    // the trophy alone is translated.
    const int kind = game.matchReward == Reward::Trophy ? WeaponType::Trophy : game.matchReward;
    if (game.matchReward < Reward::World || game.matchReward > Reward::Trophy) return;
    WeaponRecord& stake = Add(game, kind);
    PlaceStake(game, stake);
    game.matchTrophy = stake.id;
    if (game.matchReward < Reward::Tags || game.matchTeams <= Teams::Individuals) return;
    WeaponRecord& second = Add(game, kind);
    // The pair is spread around the first one's place: x 500 becomes 480 and 520. The second
    // copies its height as well, so both fall alike.
    stake.weapX -= 20;
    second.weapX = stake.weapX + 40;
    second.weapY = stake.weapY;
    second.weapGround = second.weapZ = stake.weapGround;
    game.matchTeamTrophy = second.id;
}

// ---- Champions ----

bool Holds(const GameState& game, const PlayerRecord& body, int title) {
    const int fed = game.characters[body.pChar].charFed;
    return body.pChar > 0 && fed > 0 && game.gamCard == 0 && game.feds[fed].fedChamp[title] == body.pChar;
}
bool HoldsTagTitle(const GameState& game, const PlayerRecord& body) { return Holds(game, body, Title::TagOne) || Holds(game, body, Title::TagTwo); }

/// A champion of the house who wrestles defends his title, where nothing else was agreed. The first decides which.
void AcknowledgeTitle(GameState& game, const PlayerRecord& body) {
    if (game.matchReward != Reward::AcknowledgeTitles || body.id > game.no_wrestlers || game.characters[body.pChar].charFed != game.fed) return;
    // Tag titles need a team match with exactly four wrestlers, single titles a match without
    // teams.
    const bool alone = game.matchTeams <= Teams::Individuals, pairs = !alone && game.no_wrestlers == 4;
    if (alone && Holds(game, body, Title::World)) game.matchReward = Reward::World;
    else if (alone && Holds(game, body, Title::Inter)) game.matchReward = Reward::Inter;
    else if (pairs && HoldsTagTitle(game, body)) game.matchReward = Reward::Tags;
}

/// The belt that he wears to the ring. One that was at stake from the start waits there.
int BeltOf(const GameState& game, const PlayerRecord& body, int stake) {
    int belt = 0;
    if (Holds(game, body, Title::World) && stake != Reward::World) belt = WeaponType::WorldTitle;
    else if (Holds(game, body, Title::Inter) && stake != Reward::Inter) belt = WeaponType::InterTitle;
    const bool inTeam = game.matchTeams > Teams::Individuals;
    // A tag belt replaces a single one in team matches only. Someone who holds the World and a tag
    // title wears the World belt when alone, provided it was not at stake from the start.
    return HoldsTagTitle(game, body) && (belt == 0 || inTeam) ? WeaponType::TagTitle : belt;
}

// ---- What people bring ----

bool Speaks(const GameState& game, const PlayerRecord& body) {
    const bool bare = game.matchStartPromo == SpeechId::InterPromotional || Opens(game, SpeechId::BribeOpponent, SpeechId::BribeReferee);
    return game.arenaCrowd > 0 && game.matchStartPromo > 0 && !bare && FindActor(game, body.id) > 0;
}

/// What comes later takes the place of what came before.
int ChooseProp(const GameState& game, const PlayerRecord& body, int stake) {
    const CharacterRecord& person = game.characters[body.pChar];
    const bool career = game.gamMode == Career::Wrestler;
    // The order of these lines is the ranking: an injured champion with a speaking part ends up
    // with his belt, not the microphone or the crutch. Product placement comes last, so that a
    // person's own prop beats even the belt.
    int prop = Speaks(game, body) ? WeaponType::Microphone : 0;
    if (game.gamMode > Career::None && person.charInjured > 0) prop = WeaponType::Crutch;
    if (person.charProp > 0) prop = person.charProp;
    if (career && game.gamDate == lastWeek) prop = WeaponType::Gift;
    if (career && game.gamOpponent[game.gamDate] == body.pChar && Opens(game, SpeechId::BribedByOpponent, SpeechId::Wager)) prop = WeaponType::Money;
    if (const int belt = BeltOf(game, body, stake)) prop = belt;
    if (game.matchStartPromo == SpeechId::ProductPlacement && person.charProp > 0) prop = person.charProp;
    return prop;
}

/// A champion who made it a title match defends his own belt.
void PutAtStake(GameState& game, const WeaponRecord& prop) {
    if (game.matchReward < Reward::World || game.matchReward > Reward::Tags || !IsBelt(prop.weapType)) return;
    // Worked out before matchTrophy is filled in below. Thus the first tag belt becomes
    // matchTrophy, the next one matchTeamTrophy, and a third changes nothing.
    const bool second = game.matchReward == Reward::Tags && prop.weapType == WeaponType::TagTitle && game.matchTrophy > 0;
    if (second && game.matchTeamTrophy == 0) game.matchTeamTrophy = prop.id;
    if (game.matchTrophy == 0) game.matchTrophy = prop.id;
}

void HandOver(GameState& game, PlayerRecord& body, int kind) {
    WeaponRecord& prop = Add(game, kind);
    // The belt is registered here by its slot, so a champion's own belt can be the prize without a
    // second copy being made.
    PutAtStake(game, prop);
    if (IsBelt(kind)) prop.weapWear = Rnd(game, 0, 2);
    if (kind == WeaponType::Guitar) prop.weapWear = Rnd(game, 0, 1);
    GiveWeapon(prop, body);
    prop.weapDir = body.pDir;
}

bool MayBringProp(const GameState& game, const PlayerRecord& body) {
    // A referee comes with empty hands except in the contender openings, a range that depends on
    // the order of the speech numbers.
    return body.pRole != Role::Referee || Opens(game, SpeechId::WorldContender, SpeechId::TagContender);
}

void HandOut(GameState& game, bool withProps) {
    // Copied before the loop because AcknowledgeTitle may change matchReward. Compared with the
    // old value, a champion whose title was acknowledged just now still brings his belt, and
    // PutAtStake makes it the prize.
    const int stake = game.matchReward;
    for (PlayerRecord& body : game.players) {
        if (!MayBringProp(game, body)) continue;
        AcknowledgeTitle(game, body);
        // Without props the titles are still acknowledged, but nobody gets anything in his hands.
        const int prop = withProps ? ChooseProp(game, body, stake) : 0;
        if (prop > 0) HandOver(game, body, prop);
    }
}

/// Everybody has one for each weapon, before the first fall.
void ListStings(GameState& game) {
    // All flags start spent, so no weapon hurts anybody until a throw, fall or strike arms them.
    for (PlayerRecord& body : game.players) body.pWeapSting.assign(game.no_weaps + 1, 0);
}

}  // namespace

void LoadWeapons(GameState& game) {
    // The booked number is put aside, since no_weaps counts stakes and props too from here on.
    const int booked = game.no_bookedWeaps = game.no_weaps;
    // With 12 people at most 88 random weapons are made. The inner max keeps the upper bound from
    // falling below 0, as std::clamp needs bounds in order.
    const int random = std::clamp(booked, 0, std::max(mostThings - game.no_plays, 0));
    // Room for the random weapons, two at stake and one prop for each of no_plays.
    game.weapons = Table<WeaponRecord>(random + 2 + game.no_plays);
    // Set before the loop because ChooseKind uses the number for its odds, and Add continues from
    // it.
    game.no_weaps = random;
    for (int slot = 1; slot <= random; ++slot) LoadWeapon(game, slot, 0);
    game.matchTrophy = game.matchTeamTrophy = 0;
    if (booked > 0) ShowStake(game);
    if (game.matchStartPromo > 0) CastActors(game, game.matchStartPromo);
    HandOut(game, booked > 0);
    // Cuts the table down to the slots in use, so that loops over the weapons don't meet empty
    // ones.
    game.weapons.SetCount(game.no_weaps);
    ListStings(game);
    WeaponCycle(game);
}

WeaponRecord& AddWeapon(GameState& game, int type, double x, double y) {
    game.no_weaps = game.weapons.Count() + 1;
    // The table has to grow before LoadWeapon can fill the new slot.
    game.weapons.SetCount(game.no_weaps);
    LoadWeapon(game, game.no_weaps, type);
    WeaponRecord& weapon = game.weapons[game.no_weaps];
    weapon.weapX = x;
    weapon.weapY = weapon.weapGround = weapon.weapZ = y;
    // The lists get a place for the new slot, and the weapon flags of everybody are spent until
    // armed again.
    ListStings(game);
    return weapon;
}

void RemoveWeapons(GameState& game) {
    // The entity list refers to the weapons' pictures, so its entries are cleared before the table
    // is emptied.
    for (const WeaponRecord& weapon : game.weapons)
        if (weapon.weapSprite) game.unsortedEntities[weapon.weapLogID].sprite = nullptr;
    game.weapons.SetCount(0);
    game.no_weaps = game.no_bookedWeaps;
}
