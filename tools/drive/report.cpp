/*
 * Tells a script what the game holds. StateLine gathers the helpers' lists into one line of JSON,
 * which the state command prints and which main adds to the report of a failed line. The see
 * command plays a few frames while it waits for a text, and shot saves a picture; both throw when
 * they fail, which ends the script.
 */
#include <algorithm>
#include <cstdio>
#include <nlohmann/json.hpp>

#include "arena/prop_kinds.h"
#include "commands.h"
#include "ui/screen_flow.h"

namespace {

nlohmann::json Boxes(const GameState& game) {
    nlohmann::json boxes = nlohmann::json::array();
    for (const MenuBoxRecord& box : game.menuBoxes) {
        // "value" is left out for buttons and "inactive" for active boxes, so a missing key has a
        // meaning. A box whose menuActive is 0 is listed as inactive, yet the press command still
        // finds it.
        nlohmann::json row{{"title", box.menuTitle}};
        if (box.menuType != BoxType::Button) row["value"] = box.menuVariable;
        if (box.menuActive <= 0) row["inactive"] = true;
        boxes.push_back(row);
    }
    return boxes;
}

// Fields without a message, hidden ones and empty ones are left out, so a place in this list is
// not a place in textFields.
nlohmann::json Texts(const GameState& game) {
    nlohmann::json texts = nlohmann::json::array();
    for (const TextPair& pair : game.textFields)
        if (pair.textMessage && pair.textMessage->visible && !pair.textMessage->text.empty()) texts.push_back(pair.textMessage->text);
    return texts;
}

// The keys carry the names of the record's fields, so a value can be traced back to the code; only
// slot and name differ.
nlohmann::json People(const GameState& game) {
    nlohmann::json people = nlohmann::json::array();
    for (const PlayerRecord& body : game.players)
        people.push_back({{"slot", body.id}, {"name", game.characters[body.pChar].charName}, {"pAnim", body.pAnim}, {"pX", body.pX}, {"pY", body.pY}, {"pHealth", body.pHealth},
                          {"pPlatform", body.pPlatform}, {"pTX", body.pTX}, {"pTY", body.pTY}, {"pFoc", body.pFoc}, {"pAgenda", body.pAgenda}, {"pControl", body.pControl}, {"pGamepad", body.pGamepad}});
    return people;
}

nlohmann::json Furniture(const GameState& game) {
    nlohmann::json items = nlohmann::json::array();
    for (const ItemRecord& item : game.items)
        items.push_back({{"item", item.id}, {"name", KindOf(item).iName}, {"iX", item.iX}, {"iY", item.iY}, {"iGround", item.iGround}, {"iAnim", item.iAnim},
                         {"iBroken", item.iBroken}, {"iStacked", item.iStacked}, {"iCarrier", item.iCarrier}, {"iRider", item.iRider}, {"iFire", item.iFire}});
    return items;
}

nlohmann::json Weapons(const GameState& game) {
    nlohmann::json weapons = nlohmann::json::array();
    for (const WeaponRecord& weapon : game.weapons)
        weapons.push_back({{"weapon", weapon.id}, {"name", KindOf(weapon).weapName}, {"weapX", weapon.weapX}, {"weapY", weapon.weapY}, {"weapGround", weapon.weapGround},
                           {"weapHolder", weapon.weapHolder}, {"weapWear", weapon.weapWear}, {"weapStacked", weapon.weapStacked}, {"weapFire", weapon.weapFire}});
    return weapons;
}

// Needs a game that it may change, unlike the helpers above, because TakePlayed is called on the
// sound player itself. StateLine takes its game the same way for this.
nlohmann::json Sounds(GameState& game) {
    nlohmann::json sounds = nlohmann::json::array();
    for (const PlayedSound& sound : game.soundPlayer.TakePlayed()) sounds.push_back({{"name", sound.name}, {"volume", sound.volume}});
    return sounds;
}

void Shot(Drive& drive, Words& words) {
    if (!drive.Game().SaveScreenshot(Take<std::string>(words, "a file"))) throw Failure("the picture cannot be written");
}

void State(Drive& drive, Words&) {
    std::printf("%s\n", StateLine(drive.Game()).c_str());
    // Output into a file or pipe is held back in a buffer; this hands the line on at once, while
    // the script still runs.
    std::fflush(stdout);
}

// The whole text must match, not a part of it.
bool IsShown(const GameState& game, const std::string& text) {
    return std::any_of(game.textFields.begin(), game.textFields.end(), [&](const TextPair& pair) {
        return pair.textMessage && pair.textMessage->visible && pair.textMessage->text == text;
    });
}

/// A text has to come within a moment.
void See(Drive& drive, Words& words) {
    const std::string wanted = TakeTitle(words);
    // Looks before each frame, so a text that is already there costs no time; the check below also
    // covers the fifth frame.
    for (int i = 0; i < 5 && !IsShown(drive.Game(), wanted); ++i) drive.Frame();
    if (!IsShown(drive.Game(), wanted)) throw Failure("this text is not shown");
}

}  // namespace

std::string StateLine(GameState& game) {
    const nlohmann::json state{{"screen", game.screen}, {"scene", game.scene ? game.scene->name : ""}, {"screenPage", game.screenPage},
                               {"gotim", game.gotim}, {"foc", game.foc}, {"boxes", Boxes(game)}, {"texts", Texts(game)},
                               {"people", People(game)}, {"furniture", Furniture(game)}, {"weapons", Weapons(game)}, {"sounds", Sounds(game)}, {"missingArt", game.MissingArt()}};
    // Without an indent dump writes no line breaks, and those inside texts are escaped, so the
    // state stays on one line. The keys come out in alphabetical order, not in the order above.
    return state.dump();
}

const Commands reportCommands{{"shot", Shot}, {"state", State}, {"see", See}};
