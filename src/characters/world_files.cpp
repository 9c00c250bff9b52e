/*
 * Brings the world in one step at a time: characters, then rosters, then a contract and a worth
 * for everybody, then the player's changes and the poses. Each arrival function reads its text and
 * asks for the next file; when the text is refused it returns the reason, and the chain goes no
 * further. GoOnWithGenerated joins the same chain in place of a missing file and tells by
 * loadedDefaultChars which one that was.
 */
#include "characters/world_files.h"

#include "bodies/figure/pose_table.h"
#include "career/progress.h"
#include "characters/character_file.h"
#include "characters/federations_table.h"
#include "characters/generation.h"
#include "characters/people_store.h"
#include "characters/relationships.h"
#include "characters/transfers.h"
#include "characters/universe.h"
#include "contracts/contract_terms.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "shell/data_files.h"
#include "stage/store.h"

namespace {

void PlaceIfLost(GameState& game, const CharacterRecord& person) {
    if (person.charFed >= 0) return;
    JoinRoster(game, person.id, Rnd(game, Fed::School, Fed::Hollywood));
    Trace(game, "Assigning lost character " + std::to_string(person.id) + " to new roster.");
}

void Sign(GameState& game, CharacterRecord& person) {
    // Old house and present house start out the same, and nobody is still on his way.
    person.charOldFed = person.charFed;
    person.charArrived = 1;
    GenerateContract(game, person.id);
    // Only a running contract gets a new length, from 0 to 48, so that they do not all end
    // together. One of 0 stays 0.
    if (person.charContract > 0) person.charContract = RandomBetween(game, 0, 48);
    person.charWorth = CalculateWorth(game, person.id);
}

void SettleEverybody(GameState& game) {
    game.loadedDefaultRosters = 1;
    // Comes before the loop, so that whoever gets a house here is no longer lost and is signed
    // with the others.
    SettleHouses(game);
    for (CharacterRecord& person : game.characters) {
        PlaceIfLost(game, person);
        Sign(game, person);
        PartFromOtherHouses(game, person);
    }
    // The loop has passed over number 0 as well, so he is made anew after it. Only his house
    // number is set; he joins no roster.
    GenerateCharacter(game, 0);
    game.characters[0].charFed = Fed::Legends;
}

std::string ArrivedFrames(GameState& game, std::string_view text) {
    std::string reason;
    if (FramesLoaded(game, text, reason)) {
        LoadGrips(game, ReadData("Grips.txt").text);
        Trace(game, "Loaded " + std::string(text.substr(0, text.find('|'))) + " frames of animation.");
    }
    return reason;
}

/// The player's changes are read once a run, and so are the poses.
void GoOnLoading(GameState& game) {
    if (game.optRestore > 0 && game.loadedDeviceChars == 0) CheckProgress(game, LoadDeviceChars(game));
    // A world loaded a second time ends here, as the frames are still there.
    if (game.loadedFrames > 0) return;
    Trace(game, "Loading animation.");
    RequestFile(game, "Frames.txt", ArrivedFrames);
}

void LoadDefaultRosters(GameState& game) {
    Trace(game, "Loading rosters.");
    RequestFile(game, "Rosters.txt", LoadedDefaultRosters);
}

}  // namespace

void LoadDefaultChars(GameState& game) {
    Trace(game, "Loading characters.");
    // Both are cleared before the request, because GoOnWithGenerated relies on them if no file
    // comes.
    game.loadedDefaultChars = game.loadedDefaultRosters = 0;
    RequestFile(game, "Characters.txt", LoadedDefaultChars);
}

std::string LoadedDefaultChars(GameState& game, std::string_view text) {
    int read = 0;
    if (const std::string problem = ReadCharacters(game, text, read); !problem.empty()) return problem;
    Trace(game, "Loaded " + std::to_string(read) + " characters.");
    game.loadedDefaultChars = 1;
    // With 300 people read, the made-up ones start at 301. They must exist before the rosters are
    // asked for.
    MakeUpPeople(game, read + 1);
    LoadDefaultRosters(game);
    return "";
}

void SaveDefaultChars(GameState& game) {
    if (!WriteData("Characters.txt", CharactersText(game))) game.notice = "Characters.txt could not be saved";
}

std::string LoadedDefaultRosters(GameState& game, std::string_view text) {
    if (const std::string problem = ReadRosters(game, text); !problem.empty()) return problem;
    Trace(game, "Loaded rosters.");
    SettleEverybody(game);
    GoOnLoading(game);
    return "";
}

void SaveDefaultRosters(GameState& game) {
    Trace(game, "Saving default rosters");
    if (!WriteData("Rosters.txt", RostersText(game))) game.notice = "Rosters.txt could not be saved";
}

void GoOnWithGenerated(GameState& game) {
    if (game.loadedDefaultChars == 0) {
        MakeUpPeople(game, 1);
        game.loadedDefaultChars = 1;
        return LoadDefaultRosters(game);
    }
    // Places in a roster count from 1, so an empty one still holds place 0.
    for (FederationRecord& fed : game.feds) {
        fed.fedRoster.assign(1, 0);
        fed.fedSize = 0;
    }
    // Below zero means lost, which lets SettleEverybody find everybody a house again.
    for (CharacterRecord& person : game.characters) person.charFed = -1;
    // Must come before GoOnLoading, whose own request would be wiped out otherwise.
    game.fileRequest = {};
    SettleEverybody(game);
    GoOnLoading(game);
}

void InitFederations(GameState& game) {
    for (int id = 0; id <= game.no_feds; ++id) {
        FederationRecord& fed = game.feds[id];
        const FederationStart& start = federationStarts[id];
        fed.fedName = start.name;
        fed.fedShortName = start.shortName;
        fed.fedBeltName[1] = start.beltOne;
        fed.fedBeltName[2] = start.beltTwo;
        // The old value equals the new one, so no house starts with a rise or a fall.
        fed.fedPop = fed.fedOldPop = RandomBetween(game, 50, 100);
        fed.fedRep = fed.fedOldRep = RandomBetween(game, 50, 100);
        fed.fedBank = RandomBetween(game, 10000, 1000000);
        for (int place = 0; place <= 15; ++place) fed.fedCity[place] = CityOf(id, place);
    }
}
