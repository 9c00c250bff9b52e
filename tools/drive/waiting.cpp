#include "commands.h"

namespace {

void WaitFrames(Drive& drive, Words& words) { Wait(drive, Take<int>(words, "a number of frames")); }

template <class Condition>
void Await(Drive& drive, int frames, Condition holds) {
    for (int i = 0; i < frames && !holds(drive.Game()); ++i) drive.Frame();
    if (!holds(drive.Game())) throw Failure("it does not come");
}

/// Of his own moves: a slot 1 to 16, or on the ground 12 for the second by the head, 24 for the fourth by the legs.
int MoveInSlot(const GameState& game, const PlayerRecord& body, const std::string& what, int slot) {
    const CharacterRecord& person = game.characters[body.pChar];
    return what == "slot" ? person.charMove[slot] : person.charGroundMove[slot / 10][slot % 10];
}

bool Fulfils(const GameState& game, const PlayerRecord& body, const std::string& what, int wanted) {
    if (what == "slot" || what == "groundslot") {  // some hand over at once
        const int move = MoveInSlot(game, body, what, wanted);
        return body.pAnim == move || body.pOldAnim == move;
    }
    if (what == "state") return body.pAnim == wanted;
    if (what == "platform") return body.pPlatform == wanted && body.pAnim <= 10;
    if (what == "health") return body.pHealth < wanted;
    if (what == "active") return body.pActive >= wanted;
    if (what == "x") return std::abs(body.pX - wanted) < 15;
    if (what == "y") return std::abs(body.pY - wanted) < 15;
    throw Failure("this cannot be awaited");
}

bool IsOn(const GameState& game, const std::string& what, int wanted) {
    constexpr int halfRead = 55;
    if (what == "match") return game.matchState == wanted;
    return what == "screen" ? game.screen == wanted : game.matchPromo > 0 && game.promoPage == wanted && game.promoTim >= halfRead;
}

/// For at most so many frames: until screen 50 60. Or until the page of a speech has been half read: until page 2 300.
/// Or until the bell has rung: until match 1 300. Or until a person has a state, a platform under his feet, a place, has come
/// as far as that (1 called, 2 in the hall, 3 in the ring), or plays one of his
/// own moves: until x 1 350 100, until active 1 3 900, until slot 1 7 30
void Until(Drive& drive, Words& words) {
    const std::string what = Take<std::string>(words, "screen, page, match, active, state, platform, x or y");
    const bool ofSomebody = what != "screen" && what != "page" && what != "match";
    const int person = ofSomebody ? Take<int>(words, "a person") : 0;
    const int wanted = Take<int>(words, "a number"), frames = Take<int>(words, "a number of frames");
    Await(drive, frames, [&](const GameState& game) { return ofSomebody ? Fulfils(game, game.players[person], what, wanted) : IsOn(game, what, wanted); });
}

}  // namespace

void Wait(Drive& drive, int frames) {
    for (int i = 0; i < frames; ++i) drive.Frame();
}

void AwaitInput(Drive& drive) {
    const GameState& game = drive.Game();
    for (int i = 0; i < 60 && (game.gotim <= 11 || game.keytim > 0); ++i) drive.Frame();
}

const Commands waitingCommands{{"wait", WaitFrames}, {"until", Until}};
