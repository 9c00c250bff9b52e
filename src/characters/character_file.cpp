/*
 * Turns characters and federations into bar-separated text and back. The format has no field
 * names, so each reader must take its values in exactly the order of its writer, and a change to
 * one needs the same change in the other and in the counts below. Characters have to be read
 * before rosters: reading a person takes him out of his federation, and ReadRosters then puts him
 * into one. The readers return an empty text on success and otherwise the problem in words.
 */
#include "characters/character_file.h"

#include "characters/bar_values.h"
#include "characters/character_rules.h"
#include "characters/move_layout.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "ui/formatting.h"

namespace {

// A person has 78 values besides his costumes, and each slot adds 4 in each of 3 costumes; 450
// thus stands for 31 slots. A federation has 6 up to its size, then the booker, the titles and 2
// belt names.
constexpr int valuesOfCharacter = 450, valuesOfFederation = 14;  // a federation has one more for each member

void ReadCostumes(BarValues& file, CharacterRecord& person) {
    for (int coz = 1; coz <= 3; ++coz)
        for (int slot = 1; slot <= Slot::count; ++slot) {
            person.charLimb[coz][slot] = file.Int();
            person.charR[coz][slot] = file.Real();
            person.charG[coz][slot] = file.Real();
            person.charB[coz][slot] = file.Real();
        }
}

void WriteCostumes(BarText& file, const CharacterRecord& person) {
    for (int coz = 1; coz <= 3; ++coz)
        for (int slot = 1; slot <= Slot::count; ++slot)
            file << person.charLimb[coz][slot] << person.charR[coz][slot] << person.charG[coz][slot] << person.charB[coz][slot];
}

// Assumes that ReadCharacters has checked the length, since missing values would silently read as
// 0.
void ReadPerson(BarValues& file, CharacterRecord& person) {
    person.charName = file.Text();
    for (int* value : {&person.charGender, &person.charAge, &person.charRole, &person.charHeel, &person.charEyes, &person.charTheme, &person.charLight, &person.charProp})
        *value = file.Int();
    file.Fill(person.charRelationship, 1, 6);
    file.Fill(person.charStat, 1, 8);
    // Widths and attacks start at index 0, unlike the other lists.
    file.Fill(person.charScale, 0, 13);
    ReadCostumes(file, person);
    person.charStance = file.Int();
    person.charWalk = file.Int();
    file.Fill(person.charTaunt, 1, 4);
    file.Fill(person.charMove, 1, 16);
    for (int end : {1, 2}) file.Fill(person.charGroundMove[end], 1, 4);
    file.Fill(person.charAttack, 0, 5);
    file.Fill(person.charCrush, 1, 5);
}

void WritePerson(BarText& file, const CharacterRecord& person) {
    file << person.charName;
    for (int value : {person.charGender, person.charAge, person.charRole, person.charHeel, person.charEyes, person.charTheme, person.charLight, person.charProp}) file << value;
    file.Write(person.charRelationship, 1, 6);
    file.Write(person.charStat, 1, 8);
    file.Write(person.charScale, 0, 13);
    WriteCostumes(file, person);
    file << person.charStance << person.charWalk;
    file.Write(person.charTaunt, 1, 4);
    file.Write(person.charMove, 1, 16);
    for (int end : {1, 2}) file.Write(person.charGroundMove[end], 1, 4);
    file.Write(person.charAttack, 0, 5);
    file.Write(person.charCrush, 1, 5);
}

/// What the file does not tell of a person.
void BeginAnew(CharacterRecord& person) {
    // Made from the name, so ReadPerson must have run.
    person.charSlogan = ShortName(person.charName, NamePart::Last);
    person.charDeviceTheme.clear();
    person.charThemeName = "None";
    person.charPeaked = 0;
    // Below 0 means in no federation, which ReadFederation tests before it lets him join.
    person.charFed = -1;
    person.charContract = person.charSalary = person.gamNegotiated = 0;
    person.charClause = {};
    person.charVacant = person.charInjured = person.charInjuryTime = person.charTraining = person.charWorked = 0;
    person.charHealth = 100;
    person.charArrived = 1;
    ResetOldStats(person);
}

// ---- Federations ----

std::string ReadFederation(GameState& game, BarValues& file, int id) {
    if (file.Left() < valuesOfFederation) return "it is cut off";
    FederationRecord& fed = game.feds[id];
    fed.fedName = file.Text();
    fed.fedShortName = file.Text();
    // The old value is set as well, so the first comparison shows no change.
    fed.fedPop = fed.fedOldPop = file.Int();
    fed.fedRep = fed.fedOldRep = file.Int();
    fed.fedBank = file.Int();
    const int size = file.Int();
    // Six values are read by now, so 8 must remain besides the members: a size of 30 needs 38.
    if (size < 0 || size > game.no_chars || file.Left() < size + valuesOfFederation - 6) return "it is cut off";
    for (int member = 0; member < size; ++member) {
        const int person = file.Int();
        // The number is consumed even when he is not admitted, which keeps the following values in
        // place. Whoever is listed twice stays with the first federation.
        if (person >= 1 && person <= game.no_chars && game.characters[person].charFed < 0) JoinRoster(game, person, id);  // nobody stands in two
    }
    // A number outside the cast becomes 0, nobody, so later lookups stay within the characters.
    const auto character = [&] { const int who = file.Int(); return who >= 0 && who <= game.no_chars ? who : 0; };
    // The file holds one number for both posts.
    fed.fedBooker = fed.fedOwner = character();
    for (int title = Title::World; title <= Title::Cup; ++title) fed.fedChamp[title] = character();
    // Cleared only after reading, because the file has these values for every federation.
    if (id == Fed::School || id == Fed::Hollywood) fed.fedChamp = {};
    if (id == Fed::IronWill) fed.fedChamp[Title::TagOne] = fed.fedChamp[Title::TagTwo] = 0;
    fed.fedBeltName[1] = file.Text();
    fed.fedBeltName[2] = file.Text();
    return "";
}

void EmptyRosters(GameState& game) {
    for (CharacterRecord& person : game.characters) person.charFed = -1;
    for (int id = 0; id <= game.no_feds; ++id) {
        // Members count from 1, so entry 0 is a filler.
        game.feds[id].fedRoster.assign(1, 0);
        game.feds[id].fedSize = 0;
    }
}

}  // namespace

std::string ReadCharacters(GameState& game, std::string_view text, int& read) {
    BarValues file(text);
    if (file.Left() < 1) return "it is empty";
    const int count = file.Int();
    // The upper bound also keeps the product below within an int: 100000 * 450 is 45 million. A
    // beginning that is no number reads as 0 and is reported as nobody.
    if (count < 0 || count > 100000) return "it does not begin with a number of people";
    if (count == 0) return "it holds nobody";
    // Measured by the number the file claims, even if fewer fit, and before any record is touched.
    if (file.Left() < count * valuesOfCharacter) return "it is cut off";
    // People beyond the game's own number are ignored. `read` is set only once the checks are
    // passed.
    read = std::min(count, game.no_chars);
    for (int id = 1; id <= read; ++id) {
        CharacterRecord& person = game.characters[id];
        ReadPerson(file, person);
        RemapMoves(person, person.charMove[MoveSlot::Whip] == 0);  // a place in the pool: the file is older than today's slots
        InsertRunningMove(game, person, MoveSlot::Run);
        KeepWithinRules(person);
        BeginAnew(person);
    }
    return "";
}

std::string CharactersText(const GameState& game) {
    BarText file;
    file << game.no_chars;
    for (int id = 1; id <= game.no_chars; ++id) WritePerson(file, game.characters[id]);
    return file.text;
}

std::string ReadRosters(GameState& game, std::string_view text) {
    BarValues file(text);
    // Everybody must be free first, or JoinRoster would be skipped for those who still have a
    // federation.
    EmptyRosters(game);
    // Stops at the first problem; the federations before it stay filled.
    for (int id = 1; id <= game.no_feds; ++id)
        if (const std::string problem = ReadFederation(game, file, id); !problem.empty()) return problem;
    return "";
}

std::string RostersText(const GameState& game) {
    BarText file;
    for (int id = 1; id <= game.no_feds; ++id) {
        const FederationRecord& fed = game.feds[id];
        // The size goes before the members, since the reader needs it to know where they end.
        file << fed.fedName << fed.fedShortName << fed.fedPop << fed.fedRep << fed.fedBank << fed.fedSize;
        file.Write(fed.fedRoster, 1, fed.fedSize);
        file << fed.fedBooker;
        file.Write(fed.fedChamp, Title::World, Title::Cup);
        file << fed.fedBeltName[1] << fed.fedBeltName[2];
    }
    return file.text;
}
