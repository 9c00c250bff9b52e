/*
 * Fills the slots of a scene and finds which slot a character holds. ResetCast empties the slots;
 * once wrestlers and referees are cast, AddExtras puts strangers into empty slots, adds companions
 * and intruders, and trims the table. Slots count from 1, 0 means nobody, and no_plays tells how
 * many are cast even while the table is longer. Companions and intruders are looked up with
 * FindCharacter before they are added, so that nobody joins twice.
 */
#include "match/scene_cast.h"

#include "career/booking/booking_steps.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int guestManager = 24, walksOutAlone = 223;  // gimmick, speech

/// A slot is as good as new; what the last scene drew of him stays with him until he is loaded.
void MakeRoom(GameState& game, int slots) {
    // It grows and doesn't shrink; AddExtras cuts the surplus at the end.
    if (game.players.Count() < slots) game.players.SetCount(slots);
}

int AddSlot(GameState& game, int character) {
    game.no_plays += 1;
    MakeRoom(game, game.no_plays);
    PlayerRecord& extra = game.players[game.no_plays];
    extra.pChar = character;
    // The slot may have served an earlier scene, so its old links and controls must go.
    extra.pManager = extra.pClient = extra.pControl = extra.pGamepad = 0;
    return game.no_plays;
}

int DrawStranger(GameState& game) {
    int character = 0;
    // When every try hits somebody already present, the last one drawn is returned all the same,
    // so a small roster can yield a duplicate.
    for (int tries = 0; tries < mostTries; ++tries)
        if (character = Rnd(game, 1, game.no_chars); FindCharacter(game, character) == 0) break;
    return character;
}

void FillEmptySlots(GameState& game) {
    for (PlayerRecord& body : game.players)
        if (body.id <= game.no_plays && body.pChar <= 0) body.pChar = DrawStranger(game);
}

// ---- Companions ----

bool AdmitsCompanions(const GameState& game) {
    if (game.matchTeams < 0) return false;
    // Setting 1 allows companions with up to four wrestlers, higher settings with up to ten. The
    // guest manager's match ignores both limits, but not a negative matchTeams.
    const bool few = game.optManagers == 1 && game.no_wrestlers <= 4, more = game.optManagers > 1 && game.no_wrestlers <= 10;
    return few || more || game.matchGimmick == guestManager;
}

// Keeps the earlier choice unless the new character exists and isn't in the scene yet.
int OrIfFree(const GameState& game, int companion, int character) { return character > 0 && FindCharacter(game, character) == 0 ? character : companion; }

int GuestManagerOf(const GameState& game, const PlayerRecord& wrestler, int companion) {
    if (game.gamMode != Career::Wrestler || game.matchGimmick != guestManager) return companion;
    if (wrestler.pChar == game.negChar) return game.gamChar;
    // Slot 1 is served first, so it goes without when a single place is left: with a limit of 10
    // and 9 cast, the place is kept for gamChar.
    return wrestler.id == 1 && game.no_plays >= game.optCastLimit - 1 ? 0 : companion;
}

// Later choices override earlier ones: a free manager beats a free partner, who beats the booker.
// Vacancy is tested after that, so a vacant manager leaves the wrestler alone and doesn't bring
// the partner back.
int ChooseCompanion(const GameState& game, const PlayerRecord& wrestler) {
    const CharacterRecord& person = game.characters[wrestler.pChar];
    const bool career = game.gamMode > Career::None;
    int companion = 0;
    if (career && game.gamSchedule[game.gamDate] == Show::InterPromotional) companion = FindBooker(game, person.House());
    companion = OrIfFree(game, companion, person.charRelationship[Relation::Partner]);
    companion = OrIfFree(game, companion, person.charRelationship[Relation::Manager]);
    companion = GuestManagerOf(game, wrestler, companion);
    if (career && game.characters[companion].charVacant > 0) companion = 0;
    const bool isStar = game.gamMode == Career::Wrestler ? wrestler.pChar == game.gamChar : wrestler.id == 1;
    return game.matchStartPromo == walksOutAlone && isStar ? 0 : companion;
}

void AddCompanion(GameState& game, int slot) {
    // Cleared before the early returns, so that a wrestler who gets nobody keeps no old link.
    game.players[slot].pManager = 0;
    if (!AdmitsCompanions(game) || game.no_plays >= game.optCastLimit) return;
    const int companion = ChooseCompanion(game, game.players[slot]);
    // The booker and the guest manager didn't pass through OrIfFree, so presence is tested again
    // here.
    if (companion == 0 || FindCharacter(game, companion) > 0) return;
    game.no_managers += 1;
    const int extra = AddSlot(game, companion);
    game.players[slot].pManager = extra;
    game.players[extra].pClient = slot;
}

// ---- Intruders ----

/// A friend or an enemy of one of the wrestlers may be the one who interferes.
int OrTiedTo(GameState& game, int candidate, int relation) {
    // With four wrestlers the draw runs from 0 to 8 and 1 to 4 name a slot, so more often than not
    // the candidate stays as he was.
    const int slot = Rnd(game, 0, 2 * game.no_wrestlers);
    if (slot < 1 || slot > game.no_wrestlers) return candidate;
    const int tied = game.characters[game.players[slot].pChar].charRelationship[relation];
    if (tied == 0) return candidate;
    const bool stranger = game.fed > 0 && game.characters[tied].charFed != game.fed;
    // The 0 makes AddIntruder draw again, which halves the chances of ties from other houses.
    return stranger && game.random.OneIn(2) ? 0 : tied;
}

int DrawIntruder(GameState& game) {
    const int faithful = game.gamMode == Career::Booker ? 6 : 3;
    int candidate = Rnd(game, 1, game.no_chars);
    // A booker's draw of 0 to 6 keeps to the house in six cases of seven, otherwise 0 to 3 does in
    // three of four.
    if (Rnd(game, 0, faithful) <= faithful - 1 && game.fed > 0 && game.feds[game.fed].fedSize > 0) candidate = DrawMember(game, game.fed);
    candidate = OrTiedTo(game, candidate, Relation::Friend);
    return candidate > 0 ? OrTiedTo(game, candidate, Relation::Enemy) : 0;
}

void AddIntruder(GameState& game) {
    // A rejected candidate costs a try; when they run out, the scene goes without this intruder.
    for (int tries = 0; tries < mostTries; ++tries) {
        const int candidate = DrawIntruder(game);
        if (candidate == 0 || game.characters[candidate].charFed <= Fed::Legends || FindCharacter(game, candidate) > 0) continue;
        AddSlot(game, candidate);
        return;
    }
}

}  // namespace

void ResetCast(GameState& game) {
    MakeRoom(game, game.optCastLimit);
    for (PlayerRecord& body : game.players) body.pChar = body.pControl = body.pGamepad = body.pManager = body.pClient = 0;
    for (TeamRecord& team : game.teams) team.teamLegal = team.teamFalls = 0;
    game.matchPlayer = 0;
}

void AddExtras(GameState& game) {
    MakeRoom(game, game.no_plays);
    // Strangers come first, since a companion is chosen by the relationships of whoever holds the
    // slot.
    FillEmptySlots(game);
    game.no_managers = 0;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) AddCompanion(game, slot);
    // Two may come for up to four wrestlers, one for more; the cast limit can still stop them in
    // the loop below.
    const int intruders = game.optIntruders <= 0 || game.matchTeams < 0 || game.gamTutorial > 0 ? 0 : game.no_wrestlers <= 4 ? 2 : 1;
    for (int i = 0; i < intruders && game.no_plays < game.optCastLimit; ++i) AddIntruder(game);
    game.players.SetCount(game.no_plays);  // the scene holds nobody else
}

void GivePreparedMatchBack(GameState& game) {
    // A new table drops what the other screen left in the records. Slots beyond the end of
    // matchCast keep their initial pChar.
    game.players = Table<PlayerRecord>(game.no_plays);
    for (PlayerRecord& body : game.players)
        if (body.id < static_cast<int>(game.matchCast.size())) body.pChar = game.matchCast[body.id];
}

// Records past no_plays are leftovers and don't count. If a character appears twice, the last slot
// is returned.
int FindCharacter(const GameState& game, int character) {
    int found = 0;
    if (character > 0)
        for (const PlayerRecord& body : game.players)
            if (body.id <= game.no_plays && body.pChar == character) found = body.id;
    return found;
}

int FindInCast(const GameState& game, int character) {
    int found = 0;
    for (int slot = 1; slot <= game.no_plays && slot < static_cast<int>(game.matchCast.size()); ++slot)
        if (character > 0 && game.matchCast[slot] == character) found = slot;
    return found;
}
