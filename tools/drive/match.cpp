#include "career/booking/booking.h"
#include "commands.h"
#include "match/exhibition.h"
#include "match/match_rules.h"
#include "promos/speech.h"
#include "ui/screen_flow.h"

namespace {

/// Before an exhibition: its kind and its gimmick, by number. A tag match in a cage: match 14 3
void Book(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    const int preset = Take<int>(words, "a kind of match"), gimmick = Take<int>(words, "a gimmick");
    GetMatchRules(game, preset);
    AddGimmick(game, gimmick);
    CastMatch(game, game.players[1].pChar, game.players[2].pChar);
}

/// Who stands in the match that is set up, by character: cast 1 2 3
void SetCast(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    game.matchCast.assign(1, 0);
    for (int character = 0; words >> character;) {
        game.matchCast.push_back(character);
        if (const int slot = static_cast<int>(game.matchCast.size()) - 1; slot <= game.players.Count()) game.players[slot].pChar = character;
    }
}

/// Before a match: who wrestles, from the first slot on. A giant and a small woman: people 4 152
void SetPeople(Drive& drive, Words& words) {
    for (int slot = 1, character = 0; words >> character; ++slot) drive.Game().players[slot].pChar = character;
}

/// Before a match: the colour of the cage that it gets, 0 none.
void SetCage(Drive& drive, Words& words) { drive.Game().arenaCage = Take<int>(words, "a colour"); }

/// At the next match people walk to the ring.
void WithEntrances(Drive& drive, Words&) { drive.Game().optEntrances = drive.entrances = true; }

/// A lesson of the tutorial that does not exist teaches nothing, but whoever is held keeps still: lesson 99
void SetLesson(Drive& drive, Words& words) { drive.Game().gamTutorial = Take<int>(words, "a lesson"); }

/// What is said. Before the match it opens it, in the match it begins at once, between people by slot: speech 324 1 2
void HoldSpeech(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    const int promo = Take<int>(words, "a speech");
    if (game.screen != Screen::Match) {
        game.matchStartPromo = promo;
        return;
    }
    TriggerPromo(game, promo);
    if (game.matchPromo != promo) throw Failure("nobody has written it");
    for (int role = 1, slot = 0; role <= 4 && words >> slot; ++role) game.promoActor[role] = slot;
}

/// At once into the ring: the player is the first wrestler of the match that was set up, or of a new one once that was played.
void Begin(Drive& drive, Words&) {
    GameState& game = drive.Game();
    if (game.matchState != 0) GenerateExhibition(game);
    game.matchState = 0;
    for (PlayerRecord& body : game.players) body.pControl = Control::Computer;
    game.players[1].pControl = game.optControl;
    game.matchPlayer = game.optControl > 0 ? 1 : 0;
    game.screen = Screen::Match;
    LeaveScreen(game);
}

}  // namespace

const Commands matchCommands{{"match", Book}, {"cast", SetCast}, {"people", SetPeople}, {"cage", SetCage}, {"entrances", WithEntrances}, {"lesson", SetLesson}, {"speech", HoldSpeech}, {"begin", Begin}};
