/*
 * Lays the stored people and federations over those already in the game, and writes them back. Two
 * stores are used: "Characters" for what belongs to a person, "Rosters" for who belongs to which
 * house. Both hold one list per field, with the id as index. Loading reads the people first, then
 * rebuilds the rosters through JoinRoster, places whoever is left over, and fills the offices
 * last, when membership is settled.
 */
#include "characters/people_store.h"

#include "characters/character_rules.h"
#include "characters/move_layout.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/stores.h"
#include "core/trace.h"
#include "ui/formatting.h"

namespace {

/// A store with this mark holds its moves in today's slots.
constexpr const char* layoutMark = "moveLayout";
// Loading asks only whether the mark is there; this number is what saving writes beside it.
constexpr int todaysLayout = 2;

/// Names every stored field of a character with its value.
template <class Person, class Visit>
void ForEachField(Person& person, Visit visit) {
    // These names are the keys in the store, so renaming one cuts off what was saved under it.
    // Reading and writing share the list. Its order matters to ReadFields: charName must come
    // before charSlogan, and charStat before charWorth, because the later one may be worked out
    // from the earlier. charFed is absent, as membership comes from the rosters.
    visit("charName", person.charName);
    visit("charSlogan", person.charSlogan);
    visit("charGender", person.charGender);
    visit("charAge", person.charAge);
    visit("charDebut", person.charDebut);
    visit("charRole", person.charRole);
    visit("charHeel", person.charHeel);
    visit("charEyes", person.charEyes);
    visit("charProp", person.charProp);
    visit("charTheme", person.charTheme);
    visit("charDeviceTheme", person.charDeviceTheme);
    visit("charThemeName", person.charThemeName);
    visit("charLight", person.charLight);
    visit("charRelationship", person.charRelationship);
    visit("charStat", person.charStat);
    visit("charPeaked", person.charPeaked);
    visit("charScale", person.charScale);
    visit("charLimb", person.charLimb);
    visit("charR", person.charR);
    visit("charG", person.charG);
    visit("charB", person.charB);
    visit("charStance", person.charStance);
    visit("charWalk", person.charWalk);
    visit("charTaunt", person.charTaunt);
    visit("charMove", person.charMove);
    visit("charGroundMove", person.charGroundMove);
    visit("charAttack", person.charAttack);
    visit("charCrush", person.charCrush);
    visit("charWorth", person.charWorth);
    visit("charContract", person.charContract);
    visit("charSalary", person.charSalary);
    visit("charClause", person.charClause);
    visit("charVacant", person.charVacant);
    visit("charInjured", person.charInjured);
    visit("charInjuryTime", person.charInjuryTime);
    visit("charHealth", person.charHealth);
    visit("charTraining", person.charTraining);
    visit("charOldFed", person.charOldFed);
    visit("charArrived", person.charArrived);
    visit("charWorked", person.charWorked);
    visit("gamNegotiated", person.gamNegotiated);
    visit("charEditBlock", person.charEditBlock);
    visit("charEvent", person.charEvent);
}

// The same scheme for a federation. fedSize is left out because ReadFederation needs it only as a
// bound on the roster, and counts the members anew.
template <class Federation, class Visit>
void ForEachFedField(Federation& fed, Visit visit) {
    visit("fedName", fed.fedName);
    visit("fedShortName", fed.fedShortName);
    visit("fedPop", fed.fedPop);
    visit("fedOldPop", fed.fedOldPop);
    visit("fedRep", fed.fedRep);
    visit("fedOldRep", fed.fedOldRep);
    visit("fedBank", fed.fedBank);
    visit("fedPolicy", fed.fedPolicy);
    visit("fedBannedMove", fed.fedBannedMove);
    visit("fedRoster", fed.fedRoster);
    visit("fedBooker", fed.fedBooker);
    visit("fedOwner", fed.fedOwner);
    visit("fedChamp", fed.fedChamp);
    visit("fedBeltName", fed.fedBeltName);
}

void SetEntry(Store& store, const char* field, int id, StoredValue value) {
    StoredValue& stored = store.values[field];
    // A field that is new or holds a single value becomes a list first. Ids count from 0, so
    // writing id 7 into an empty list makes it 8 long, with blank entries before it.
    if (!std::holds_alternative<std::vector<StoredValue>>(stored.value)) stored.value = std::vector<StoredValue>{};
    auto& list = std::get<std::vector<StoredValue>>(stored.value);
    if (list.size() <= static_cast<std::size_t>(id)) list.resize(id + 1);
    list[id] = std::move(value);
}

/// Somebody whom the store does not know stays as the game's own files made him.
bool Knows(const Store& store, const CharacterRecord& person) {
    // A stored name is the test, because lists are filled up with blank entries for ids that were
    // not written.
    const StoredValue* name = store.Entry("charName", person.id);
    return name && std::holds_alternative<std::string>(name->value);
}

/// Takes what the store holds of him. A slogan or a worth that it lacks follows from the name and the stats.
void ReadFields(GameState& game, const Store& store, CharacterRecord& person) {
    const bool known = Knows(store, person);
    ForEachField(person, [&](std::string_view field, auto& value) {
        // The derived slogan is set before the store is asked, so a stored one replaces it. The
        // worth goes the other way round: it is calculated only when nothing could be taken.
        if (field == "charSlogan") person.charSlogan = ShortName(person.charName, NamePart::Last);
        const StoredValue* entry = known ? store.Entry(field, person.id) : nullptr;
        const bool taken = entry && entry->To(value);
        if (field == "charWorth" && !taken) person.charWorth = CalculateWorth(game, person.id);
    });
}

void ReadPerson(GameState& game, const Store& store, CharacterRecord& person, bool knownLayout) {
    const bool hasOwnMoves = Knows(store, person) && store.Entry("charMove", person.id);
    ReadFields(game, store, person);
    // Must follow ReadFields, since HasOlderSlots looks at the moves just read. Moves that did not
    // come from the store are not treated as older ones, even when the mark is missing.
    RemapMoves(person, !knownLayout && hasOwnMoves && HasOlderSlots(person));
    InsertRunningMove(game, person, MoveSlot::Run);
    KeepWithinRules(person);
    // Old and new stats start out equal, so the profile card shows no rise or fall after loading.
    person.charOldStat = person.charStat;
}

void WritePerson(Store& store, const CharacterRecord& person) {
    ForEachField(person, [&](const char* field, const auto& value) { SetEntry(store, field, person.id, StoredValue(value)); });
    SetEntry(store, "charOldStat", person.id, StoredValue(person.charStat));
}

// ---- Federations ----

void ReadFederation(GameState& game, const Store& store, int id) {
    FederationRecord& fed = game.feds[id];
    ForEachFedField(fed, [&](const char* field, auto& value) {
        if (const StoredValue* entry = store.Entry(field, id)) entry->To(value);
    });
    // Place 0 of a roster is not a member, hence the one less. A stored fedSize replaces this
    // count, but the loop below also stops at the end of the list: size 5 with members {0, 12, 7}
    // tries only 12 and 7.
    int size = static_cast<int>(fed.fedRoster.size()) - 1;
    if (const StoredValue* entry = store.Entry("fedSize", id)) entry->To(size);
    // A copy, because the roster is emptied and built up again by JoinRoster. Ids out of range are
    // dropped, and so is anyone who already has a house: a person listed twice stays with the
    // federation that was read first.
    const std::vector<int> members = fed.fedRoster;
    fed.fedRoster.assign(1, 0);
    fed.fedSize = 0;
    for (int place = 1; place <= size && place < static_cast<int>(members.size()); ++place) {
        const int member = members[place];
        if (member >= 1 && member <= game.no_chars && game.characters[member].charFed < 0) JoinRoster(game, member, id);
    }
    for (int* percent : {&fed.fedPop, &fed.fedOldPop, &fed.fedRep, &fed.fedOldRep}) *percent = std::clamp(*percent, 0, 100);
    fed.fedPolicy = std::clamp(fed.fedPolicy, int(Policy::None), int(Policy::HealthCover));
    // 0 means vacant. CheckOffices uses the champions as indices, so a bad id must be gone before
    // it runs.
    for (int* person : {&fed.fedBooker, &fed.fedOwner, &fed.fedChamp[1], &fed.fedChamp[2], &fed.fedChamp[3], &fed.fedChamp[4], &fed.fedChamp[5]})
        if (*person < 0 || *person > game.no_chars) *person = 0;
}

/// The first of its list who is not the player.
int FirstColleague(const GameState& game, const FederationRecord& fed) {
    // Needs at least one member. A player who is alone on the roster is returned himself.
    const bool isPlayer = fed.fedRoster[1] == game.gamChar;
    return fed.fedRoster[isPlayer && fed.fedSize > 1 ? 2 : 1];
}

/// No title is held from another house, and every house belongs to somebody and is run by somebody.
void CheckOffices(const GameState& game, FederationRecord& fed) {
    for (int title = Title::World; title <= Title::TagTwo; ++title)
        if (game.characters[fed.fedChamp[title]].charFed != fed.id) fed.fedChamp[title] = 0;
    // Titles are checked even here, but booker and owner are left as they are: an empty house has
    // no first colleague to offer.
    if (fed.id == Fed::Legends || fed.fedSize == 0) return;
    const bool mayWait = game.gamActive == Career::Booker;  // the magazine names who follows the player
    if (fed.fedBooker == 0 && !mayWait) fed.fedBooker = FirstColleague(game, fed);
    // Comes after the booker, so that an owner who is missing can be the booker just appointed.
    if (fed.fedOwner == 0) fed.fedOwner = fed.fedBooker > 0 ? fed.fedBooker : FirstColleague(game, fed);
}

void WriteFederation(Store& store, const FederationRecord& fed) {
    ForEachFedField(fed, [&](const char* field, const auto& value) { SetEntry(store, field, fed.id, StoredValue(value)); });
    // Tells ReadFederation how many places of the stored roster count.
    SetEntry(store, "fedSize", fed.id, StoredValue(fed.fedSize));
}

/// False when there are none.
bool LoadDeviceRosters(GameState& game) {
    Trace(game, "Loading rosters from device");
    Store store;
    LoadStore(game, "Rosters", store);
    // Without this entry the federations keep the rosters they have, but the steps after it still
    // run.
    if (store.Has("fedLeader")) {
        store.Get("fedLeader", game.fedLeader);
        store.Get("fedLoser", game.fedLoser);
        game.fedLeader = std::clamp(game.fedLeader, 0, game.no_feds);
        game.fedLoser = std::clamp(game.fedLoser, 0, game.no_feds);
        // Everybody must be without a house before the first federation is read, since
        // ReadFederation accepts only people whose charFed is below 0.
        for (CharacterRecord& person : game.characters) person.charFed = -1;
        for (int id = 0; id <= game.no_feds; ++id) ReadFederation(game, store, id);
    }
    const bool mayBeOnTheWay = game.gamActive == Career::Booker;  // whom the player has signed comes weeks later
    for (CharacterRecord& person : game.characters) {
        // Whoever no roster claimed gets a house by chance. This has to happen before
        // CheckOffices, which compares champions with their houses and picks from the rosters.
        if (person.charFed < 0) JoinRoster(game, person.id, Rnd(game, Fed::School, Fed::Hollywood));
        if (game.gamMasterMode == Edition::Wrestler && !mayBeOnTheWay) person.charArrived = 1;
    }
    for (int id = 0; id <= game.no_feds; ++id) CheckOffices(game, game.feds[id]);
    return !store.IsEmpty();
}

}  // namespace

bool LoadDeviceChars(GameState& game) {
    Trace(game, "Loading characters from device");
    Store store;
    LoadStore(game, "Characters", store);
    const bool knownLayout = store.Has(layoutMark);
    for (CharacterRecord& person : game.characters) ReadPerson(game, store, person, knownLayout);
    game.loadedDeviceChars = 1;
    // The rosters stand first in the condition so that they are loaded even when the store of
    // characters is empty.
    return LoadDeviceRosters(game) && !store.IsEmpty();
}

void SaveDeviceChars(GameState& game, int character) {
    if (game.optRestore <= 0) return;
    Trace(game, "Saving characters to device");
    Store store;
    // The store is saved as a whole, so to change one person the others must be loaded first. An
    // empty store has no mark either, and then everybody is written.
    if (character > 0) LoadStore(game, "Characters", store);
    if (character > 0 && !store.Has(layoutMark)) store.Clear(), character = 0;  // an older store is written whole, so that its mark is true
    for (const CharacterRecord& person : game.characters)
        if (character == 0 || person.id == character) WritePerson(store, person);
    store.Set(layoutMark, todaysLayout);
    SaveStore(game, "Characters", store);
}

void SaveDeviceRosters(GameState& game) {
    if (game.optRestore <= 0) return;
    Trace(game, "Saving rosters to device");
    Store store;
    // Starts from a blank store, as every federation is written each time.
    store.Set("fedLeader", game.fedLeader);
    store.Set("fedLoser", game.fedLoser);
    for (int id = 0; id <= game.no_feds; ++id) WriteFederation(store, game.feds[id]);
    SaveStore(game, "Rosters", store);
}

bool ArePeopleSaved(const GameState& game) { return !game.stores.IsUnsaved("Characters") && !game.stores.IsUnsaved("Rosters"); }
