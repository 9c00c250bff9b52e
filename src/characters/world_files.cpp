#include "characters/world_files.h"

#include <charconv>

#include "bodies/pose_table.h"
#include "core/data_files.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"

namespace {

/// Cuts a text at each "|".
class Values {
public:
    explicit Values(std::string_view text) : rest(text), left(static_cast<int>(std::count(text.begin(), text.end(), '|'))) {}
    int Left() const { return left; }
    std::string Text() {
        const std::size_t end = rest.find('|');
        const std::string value(rest.substr(0, end));
        rest.remove_prefix(end == std::string_view::npos ? rest.size() : end + 1);
        left -= 1;
        return value;
    }
    double Real() {
        const std::string value = Text();
        double number = 0;
        std::from_chars(value.data(), value.data() + value.size(), number);
        return number;
    }
    int Int() { return Whole(Real()); }
    template <class List>
    void Fill(List& list, int from, int to) {
        for (int i = from; i <= to; ++i) list[i] = Int();
    }

private:
    std::string_view rest;
    int left;
};

constexpr int valuesOfCharacter = 450, valuesOfFederation = 14;  // a federation has one more for each member

void ReadCostumes(Values& file, CharacterRecord& character) {
    for (int costume = 1; costume <= 3; ++costume)
        for (int slot = 1; slot <= Slot::count; ++slot) {
            character.charLimb[costume][slot] = file.Int();
            character.charR[costume][slot] = file.Real();
            character.charG[costume][slot] = file.Real();
            character.charB[costume][slot] = file.Real();
        }
}

void ReadCharacter(Values& file, CharacterRecord& character) {
    character.charName = file.Text();
    character.charGender = file.Int();
    character.charAge = std::max(file.Int(), 18);
    character.charRole = file.Int();
    character.charHeel = file.Int();
    character.charEyes = file.Int();
    character.charTheme = file.Int();
    character.charLight = file.Int();
    character.charProp = file.Int();
    file.Fill(character.charRelationship, 1, 6);
    file.Fill(character.charStat, 1, 8);
    file.Fill(character.charScale, 0, 13);
    ReadCostumes(file, character);
    character.charStance = file.Int();
    character.charWalk = file.Int();
    file.Fill(character.charTaunt, 1, 4);
    file.Fill(character.charMove, 1, 16);
    file.Fill(character.charGroundMove[1], 1, 4);
    file.Fill(character.charGroundMove[2], 1, 4);
    file.Fill(character.charAttack, 0, 5);
    file.Fill(character.charCrush, 1, 5);
    character.charFed = -1;
}

void GenerateFrom(GameState& game, int first) {
    for (int id = first; id <= game.no_chars; ++id) {
        GenerateCharacter(game, id);
        game.characters[id].charFed = -1;
    }
}

std::string ReadFederation(GameState& game, Values& file, int id) {
    if (file.Left() < valuesOfFederation) return "it is cut off";
    FederationRecord& fed = game.feds[id];
    fed.fedName = file.Text();
    fed.fedShortName = file.Text();
    fed.fedPop = fed.fedOldPop = file.Int();
    fed.fedRep = fed.fedOldRep = file.Int();
    fed.fedBank = file.Int();
    const int size = file.Int();
    if (size < 0 || size > game.no_chars || file.Left() < size + valuesOfFederation - 6) return "it is cut off";
    fed.fedSize = 0;
    fed.fedRoster.assign(1, 0);
    for (int member = 0; member < size; ++member) {
        const int id = file.Int();
        if (id < 1 || id > game.no_chars || game.characters[id].charFed >= 0) continue;  // nobody stands in two rosters
        fed.fedRoster.push_back(id);
        fed.fedSize += 1;
        game.characters[id].charFed = fed.id;
    }
    fed.fedBooker = fed.fedOwner = file.Int();
    file.Fill(fed.fedChamp, 1, 5);
    fed.fedBeltName[1] = file.Text();
    fed.fedBeltName[2] = file.Text();
    return "";
}

void PlaceLostCharacter(GameState& game, CharacterRecord& character) {
    FederationRecord& fed = game.feds[Rnd(game, 7, 8)];
    Trace(game, "Assigning lost character " + std::to_string(character.id) + " to new roster.");
    character.charFed = fed.id;
    fed.fedRoster.push_back(character.id);
    fed.fedSize += 1;
}

void SettleEverybody(GameState& game) {
    game.loadedDefaultRosters = 1;
    for (CharacterRecord& character : game.characters) {
        if (character.charFed < 0) PlaceLostCharacter(game, character);
        character.charOldFed = character.charFed;
        character.charArrived = 1;
    }
    GenerateCharacter(game, 0);
    game.characters[0].charFed = 0;
}

std::string ArrivedFrames(GameState& game, std::string_view text) {
    std::string reason;
    FramesLoaded(game, text, reason);
    return reason;
}

/// The player's changes are read once a run, and so are the poses.
void GoOnLoading(GameState& game) {
    if (game.optRestore > 0 && game.loadedDeviceChars == 0) LoadDeviceChars(game);
    if (game.loadedFrames == 0) {
        Trace(game, "Loading animation.");
        RequestFile(game, "Frames.txt", ArrivedFrames);
    }
}

}  // namespace

void LoadDefaultChars(GameState& game) {
    Trace(game, "Loading characters.");
    game.loadedDefaultChars = game.loadedDefaultRosters = 0;
    RequestFile(game, "Characters.txt", LoadedDefaultChars);
}

std::string LoadedDefaultChars(GameState& game, std::string_view text) {
    Values file(text);
    if (file.Left() < 1) return "it is empty";
    const int count = file.Int();
    if (count < 0 || count > 100000) return "it does not begin with a number of people";
    if (file.Left() < count * valuesOfCharacter) return "it is cut off";
    const int read = std::min(count, game.no_chars);
    for (int id = 1; id <= read; ++id) ReadCharacter(file, game.characters[id]);
    Trace(game, "Loaded " + std::to_string(count) + " characters.");
    game.loadedDefaultChars = 1;
    GenerateFrom(game, read + 1);
    LoadDefaultRosters(game);
    return "";
}

void LoadDefaultRosters(GameState& game) {
    Trace(game, "Loading rosters.");
    RequestFile(game, "Rosters.txt", LoadedDefaultRosters);
}

std::string LoadedDefaultRosters(GameState& game, std::string_view text) {
    Values file(text);
    for (CharacterRecord& character : game.characters) character.charFed = -1;
    for (int id = 1; id <= game.no_feds; ++id)
        if (const std::string problem = ReadFederation(game, file, id); !problem.empty()) return problem;
    Trace(game, "Loaded rosters.");
    SettleEverybody(game);
    GoOnLoading(game);
    return "";
}

void GoOnWithGenerated(GameState& game) {
    if (game.loadedDefaultChars == 0) {
        GenerateFrom(game, 1);
        game.loadedDefaultChars = 1;
        return LoadDefaultRosters(game);
    }
    for (FederationRecord& fed : game.feds) {
        fed.fedRoster.assign(1, 0);
        fed.fedSize = 0;
    }
    game.fileRequest = {};
    SettleEverybody(game);
    GoOnLoading(game);
}

void InitFederations(GameState& game) {
    game.feds[0].fedName = game.feds[0].fedShortName = "Legends";
    for (int id = 0; id <= game.no_feds; ++id) {
        FederationRecord& fed = game.feds[id];
        fed.fedPop = fed.fedOldPop = RandomBetween(game, 50, 100);
        fed.fedRep = fed.fedOldRep = RandomBetween(game, 50, 100);
        fed.fedBank = RandomBetween(game, 10000, 1000000);
        fed.fedBeltName[1] = "World";
        fed.fedBeltName[2] = "Inter";
    }
}

void GenerateCharacter(GameState& game, int id) {
    const int fed = game.characters[id].charFed;
    game.characters.Renew(id).charFed = fed;
    game.characters[id].charName = "Newcomer " + std::to_string(id);
}

void LoadDeviceChars(GameState& game) { game.loadedDeviceChars = game.loadedDeviceRosters = 1; }
void SaveDeviceChars(GameState&, int) {}
void SaveDeviceRosters(GameState&) {}
