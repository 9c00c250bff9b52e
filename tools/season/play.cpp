/*
 * Plays one match frame by frame with the computer in control of everybody, and gathers what
 * happened into a Result. Play starts the game, casts the match through OpenMatch and then takes
 * one of two ways: PlayToEnd and Judge for a plain match, StayToTheLast for one whose angles are
 * wanted. In both, a Watch looks at the bodies after each frame, counts their moves and writes
 * down the first who is stuck.
 */
#include <chrono>
#include <cmath>
#include <cstdio>

#include "bodies/anim.h"
#include "career/booking/booking.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/exhibition.h"
#include "match/match_end.h"
#include "match/match_rules.h"
#include "match/officials/legal_men.h"
#include "promos/speech_ids.h"
#include "season.h"
#include "shell/start_up.h"
#include "ui/screen_flow.h"

namespace {

// At 15 frames a second a minute is 900 frames, and `longest` 54000.
constexpr int minute = 15 * 60;        // frames
constexpr int longest = 60 * minute;  // a match that isn't over by now never will be

void OpenMatch(GameState& game, const Booking& booking) {
    StartUp(game);
    for (int frame = 0; frame < 600 && game.screen != Screen::Title; ++frame) PlayFrame(game);
    // Seeded again, so that the match does not depend on how many numbers were drawn on the way to
    // the title.
    game.random = Random(booking.seed);
    game.optControl = Scheme::Computer;
    GenerateExhibition(game);
    GetMatchRules(game, booking.preset);
    AddGimmick(game, booking.gimmick);
    CastMatch(game, game.players[1].pChar, game.players[2].pChar);
    for (PlayerRecord& body : game.players) body.pControl = Control::Computer;
    game.matchPlayer = 0;
    game.screen = Screen::Match;
    LeaveScreen(game);
}

/// Notices who does the same at the same place for a minute.
class Watch {
public:
    // Entries are found by body.id, which is looked at up to no_plays, hence one more than there
    // are people. The match must be cast before.
    Watch(const GameState& game, bool told) : seen(static_cast<std::size_t>(game.no_plays) + 1), told(told) {}

    void Look(const GameState& game, Result& result) {
        for (const PlayerRecord& body : game.players)
            if (body.id <= game.no_plays) Look(game, body, result);
    }

private:
    struct Sight { double x = 0, y = 0; int anim = 0, still = 0; };

    void Look(const GameState& game, const PlayerRecord& body, Result& result) {
        Sight& last = seen[body.id];
        // Measured from the last place that was stored, not from the last frame: somebody who
        // creeps 2 a frame has moved in the third, at 6.
        const bool moved = std::abs(body.pX - last.x) + std::abs(body.pY - last.y) > 5;
        if (body.pAnim != last.anim) Note(game, body, result);
        const bool fights = game.matchState > 0 && game.matchPromo == 0 && LegalMan(game, body) && body.pAnim != Anim::Seated;  // who has sat down likes it there
        last.still = fights && !moved && body.pAnim == last.anim ? last.still + 1 : 0;
        if (moved) last.x = body.pX, last.y = body.pY;
        last.anim = body.pAnim;
        // Equality reports a standstill once, and only the first trouble of a Result is kept.
        if (last.still == minute && result.trouble.empty())
            result.trouble = std::to_string(body.id) + " stuck in state " + std::to_string(body.pAnim) + " at " + std::to_string(Whole(body.pX)) + " " +
                             std::to_string(Whole(body.pY)) + " on " + std::to_string(body.pPlatform) + ", agenda " + std::to_string(body.pAgenda);
    }

    void Note(const GameState& game, const PlayerRecord& body, Result& result) {
        // Runs only when the state has changed, so a pin held for 100 frames counts once.
        result.pins += body.pAnim == Anim::Pinning;
        result.falls += body.pAnim == Anim::OnBack || body.pAnim == Anim::FaceDown;
        result.blows += Anim::Strike.Has(body.pAnim) || Anim::Crush.Has(body.pAnim) || Anim::Flight.Has(body.pAnim);
        result.grapples += Anim::StandingMove.Has(body.pAnim) || Anim::GroundMove.Has(body.pAnim);
        if (!told) return;
        std::printf("%2d:%02d.%02d  %d %-5d at %4d %3d on %d  means %d  agenda %d  health %d  DT %d\n", game.matchMins, game.matchSecs, game.matchClock, body.id, body.pAnim,
                    Whole(body.pX), Whole(body.pY), body.pPlatform, body.pFoc, body.pAgenda, Whole(body.pHealth), body.pDT);
    }

    std::vector<Sight> seen;
    bool told;
};

void PlayToEnd(GameState& game, Watch& watch, Result& result) {
    // Each call has its own limit, so a restarted match gets another full hour.
    for (int frame = 0; frame < longest && game.matchState >= 0 && game.screen == Screen::Match; ++frame) {
        PlayFrame(game);
        ++result.frames;
        watch.Look(game, result);
    }
    result.ended = game.matchState < 0;
}

/// Angles that follow, also those that start the match again.
void StayToTheLast(GameState& game, Watch& watch, Result& result) {
    int heard = 0;
    for (int frame = 0; frame < 2 * longest && game.screen == Screen::Match; ++frame) {
        PlayFrame(game);
        ++result.frames;
        watch.Look(game, result);
        // Counts an angle when it comes on, not in each frame that it lasts.
        if (game.matchPromo != heard && angleSpeeches.Has(game.matchPromo)) result.angles.push_back(game.matchPromo);
        heard = game.matchPromo;
    }
    // Here the end is that the screen was left, not that matchState fell below 0.
    result.ended = game.screen != Screen::Match;
    if (result.ended) return;
    if (!result.trouble.empty()) return;
    result.trouble = "nobody goes home after " + std::to_string(game.matchMins) + " minutes; speech " + std::to_string(game.matchPromo) + " at stage " + std::to_string(game.negStage);
    for (const int angle : result.angles) result.trouble += ", heard " + std::to_string(angle);
}

double SizeOf(const GameState& game, const PlayerRecord& body) {
    const auto& scale = game.characters[body.pChar].charScale;
    return scale[0] * scale[Slot::Body];
}

void Judge(const GameState& game, Result& result) {
    result.winner = game.matchWinner;
    result.winStyle = game.matchWinStyle;
    result.seconds = game.matchMins * 60 + game.matchSecs;
    result.byTime = game.matchTimeLim > 0 && game.matchTeams >= Teams::Individuals && game.matchMins >= game.matchTimeLim;
    double all = 0;
    // Sizes of 1.0 and 1.2 average 1.1, so the bigger one as winner gives about 1.09. Without a
    // winner the size stays 1.
    for (const PlayerRecord& body : game.players)
        if (body.id <= game.no_wrestlers) all += SizeOf(game, body) / game.no_wrestlers;
    if (game.matchWinner > 0) result.size = SizeOf(game, game.players[game.matchWinner]) / all;
}

}  // namespace

Result Play(const Booking& booking, const std::string& stores) {
    const auto began = std::chrono::steady_clock::now();
    Result result;
    result.booking = booking;
    GameState game;
    game.random = Random(booking.seed);
    game.stores.KeepIn(stores);
    OpenMatch(game, booking);
    PlayFrame(game);
    Watch watch(game, booking.told);
    if (booking.watched) {
        game.matchPlayer = game.matchLegit = 1;
        StayToTheLast(game, watch, result);
    } else {
        PlayToEnd(game, watch, result);
        // Frames, falls and blows add up over both runs; Judge sees only how the second ended.
        if (booking.restarted && result.ended) {
            RestartMatch(game);
            PlayToEnd(game, watch, result);
        }
        Judge(game, result);
    }
    result.cost = std::chrono::duration<double>(std::chrono::steady_clock::now() - began).count();
    return result;
}
