/*
 * Plays single sounds, runs the loops of hall and room, and looks after the music. A sound with a
 * place goes through FallOff for its loudness and Side for its direction, both reckoned from the
 * camera. StartHallSounds works out the size of the crowd and the kind of atmosphere before it
 * starts the loops; ManageCrowd, ManageAtmos and ManageFire then move their volumes a little at
 * each call. The music's number and volume stay in the game state, so that RestoreSounds can bring
 * it back after StopSounds.
 */
#include "core/sound.h"

#include <cstdio>

#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"

namespace {

/// How much of the way to the far end of the world lies between a sound and the part that is always heard fully.
double Share(double beyond, double world) {
    if (world <= 0) return beyond > 0 && !std::isfinite(beyond) ? 1 : 0;  // the whole world is in the picture
    return beyond / world;
}

// Answers the part of the loudness that is lost, from 0 to 1. The place 0, 0 stands for no place
// and loses nothing. With a picture 800 wide, an arena 2000 wide and camX 0, a sound at x 1200 is
// 800 from the middle; 200 of that are free, and 600 of 1200 lose half, if the height does not lie
// further out.
double FallOff(const GameState& game, double x, double y) {
    if ((x == 0 && y == 0) || game.optCamera >= 2) return 0;
    const double width = game.screenWidth, height = game.screenHeight;
    const double beyondX = std::abs(width / 2 - game.camX - x) - width / 4;
    const double beyondY = std::abs(height / 2 - game.camY - y) - height / 4;
    double share = beyondX >= beyondY ? Share(beyondX, game.arenaWidth - width) : Share(beyondY, game.arenaHeight - height / 2);
    // Outside the arena a sound fades twice as fast.
    if (x < 0 || x > game.arenaWidth || y < 0 || y > game.arenaHeight) share *= 2;
    // A clamp would pass a NaN on, so a place that is no number is made silent first.
    return std::isnan(share) ? 1 : std::clamp(share, 0.0, 1.0);
}

/// What happens at the edge of the picture is heard from there: a little, for one sits in front of the whole hall.
double Side(const GameState& game, double x, double y) {
    constexpr double edge = 0.4;
    if ((x == 0 && y == 0) || !std::isfinite(x) || game.screenWidth <= 0) return 0;
    const double middle = game.screenWidth / 2.0;
    // Within the picture the value grows evenly from the middle, and beyond its edge it stays at
    // 0.4. With a width of 800 and camX 0, x 500 gives 0.1.
    return edge * std::clamp((game.camX + x - middle) / middle, -1.0, 1.0);
}

/// Loudness moves slowly and rests just below its target.
void Drift(double& loudness, double target) {
    constexpr double step = 0.0025;
    // Both tests run in one call, so a step past the target is taken back at once. The way from
    // 0.1 to 0.5 takes about 160 calls.
    if (loudness < target) loudness += step;
    if (loudness > target) loudness -= step;
}

}  // namespace

void ProduceSound(GameState& game, Sound sound, double volume) {
    if (!sound.empty()) game.soundPlayer.Play(sound, volume);
}

void ProduceSound(GameState& game, Sound sound, double soundX, double soundY, double volume) {
    if (!sound.empty()) game.soundPlayer.Play(sound, volume * (1 - FallOff(game, soundX, soundY)), Side(game, soundX, soundY));
}

void ProduceSound(GameState& game, const PlayerRecord& body, Sound sound, double volume) {
    const double share = game.screen == Screen::Editor ? 0.5 : 1;  // there a move is shown over and over
    ProduceSound(game, sound, body.pX, body.pY, volume * share);
}

// ---- The crowd ----

namespace {

// Three of the reactions are wildcards and are drawn here from a span of real ones; the others
// pass unchanged. The ends of a span come up half as often as the rest.
int PickReaction(GameState& game, int reaction) {
    switch (reaction) {
        case Crowd::Anything: return Rnd(game, Crowd::Yes, Crowd::What);
        case Crowd::Mixed: return Rnd(game, Crowd::Cheer, Crowd::Murmur);
        case Crowd::Loud: return Rnd(game, Crowd::Cheer, Crowd::Groan);
        default: return reaction;
    }
}

/// Three pairs of reactions answer a face with the first and a heel with the second.
int TakeSides(const GameState& game, const PlayerRecord& body, int reaction) {
    const bool paired = reaction >= Crowd::Cheer && reaction <= Crowd::Murmur;
    // Rounds down to the even number that opens the pair and adds charHeel: 4 and 5 both become 4
    // for a face and 5 for a heel.
    return paired ? reaction / 2 * 2 + game.characters[body.pChar].charHeel : reaction;
}

}  // namespace

// A cyc of 0 means that no wrestler is the cause: popularity and sides are left out, and the sound
// has no place.
void Pop(GameState& game, int cyc, int reaction, double minVol) {
    if (game.arenaCrowd <= 0) return;
    double loudness = RandomDecimal(game, minVol, 1);
    if (cyc > 0) loudness *= game.players[cyc].pPop / 100.0;
    // The cap keeps a single shout close to the murmur of the hall. A draw of 0.8 with a pPop of
    // 50 is 0.4; at a crowdVol of 0.2 it is cut to 0.3, and a crowdSize of 0.5 leaves 0.15.
    loudness = std::min(loudness, game.crowdVol + 0.1) * game.crowdSize;

    // Wildcards are settled first, since what is drawn may belong to a pair that takes sides. A
    // running mood comes last and overrides both.
    reaction = PickReaction(game, reaction);
    if (cyc > 0) reaction = TakeSides(game, game.players[cyc], reaction);
    if (game.crowdMoodTim > 0 && reaction >= Crowd::Cheer && reaction <= Crowd::Applaud) reaction = game.crowdMood;
    if (cyc > 0) ProduceSound(game, game.players[cyc], sCrowd[reaction], loudness);
    else ProduceSound(game, sCrowd[reaction], loudness);
}

void ManageCrowd(GameState& game) {
    // Two numbers of 500 count, so a new target comes about once in 250 calls.
    if (game.random.Below(500) <= 1) game.crowdTarget = game.random.Real();
    Drift(game.crowdVol, game.crowdTarget);
    game.soundPlayer.SetVolume(SoundLoop::Crowd, game.crowdVol * game.crowdSize);
    if (game.random.Below(1000) == 1) {
        Trace(game, "YES! mood!");
        game.crowdMood = Crowd::Yes;
        // The mood lasts 100 to 199 calls, this one included, because the countdown below already
        // takes one off.
        game.crowdMoodTim = 100 + game.random.Below(100);
    }
    CountDown(game.crowdMoodTim);
    // One draw decides both whether there is a chant and which: 10 of 20000 numbers count, about
    // one call in 2000, and a 7 picks the seventh after SpecialChant.
    const int chant = game.random.Below(20000);
    if (chant >= 1 && chant <= 10) Pop(game, 0, Crowd::SpecialChant + chant, 0);
}

void ManageAtmos(GameState& game) {
    if (game.random.Below(500) <= 1) game.atmosTarget = game.random.Real() / 2;
    Drift(game.atmosVol, game.atmosTarget);
    game.soundPlayer.SetVolume(SoundLoop::Atmosphere, game.atmosVol);
}

void ManageFire(GameState& game) {
    game.soundPlayer.SetVolume(SoundLoop::Fire, std::min(game.arenaFire, 1.0));
    // Emptied after use, so a fire has to be reported anew for each call or it falls silent.
    game.arenaFire = 0;
}

// ---- Bodies ----

namespace {

constexpr int loudFootwear = 50;  // the lower leg's picture

bool StandsOnBoards(const GameState& game, const PlayerRecord& body) {
    const auto& x = game.ringDimX;
    const auto& y = game.ringDimY;
    const bool inRing = body.pX >= x[Ring::FrontLeft] && body.pX <= x[Ring::FrontRight] && body.pY >= y[Ring::BackRight] && body.pY <= y[Ring::FrontRight];
    return inRing || Platform::Aprons.Has(body.pPlatform);
}

/// The first of the two sounds for what is under his feet, or on them.
int FirstStep(const GameState& game, const PlayerRecord& body) {
    // Loud footwear is heard on any floor, so it is asked about before the boards.
    if (game.characters[body.pChar].charLimb[body.pCostume][Slot::RightFoot] == loudFootwear) return 7;
    return StandsOnBoards(game, body) ? 1 : 3;
}

bool WalksWithCrutch(const GameState& game, const PlayerRecord& body) {
    // The test for a held weapon comes before its number is used as an index.
    return body.pAnim < Anim::StandingGrapple.first && body.pHolding > 0 && game.weapons[body.pHolding].weapType == WeaponType::Crutch;
}

}  // namespace

void PainSound(GameState& game, const PlayerRecord& body, double volume) {
    const bool female = game.characters[body.pChar].charGender == Gender::Female;
    // Gives 1..5, with 1 and 5 half as likely as the others.
    const int cry = 1 + Rnd(game, 0, 4);
    ProduceSound(game, body, female ? sFemPain[cry] : sPain[cry], volume);
}

void StepSound(GameState& game, const PlayerRecord& body, double volume) {
    if (body.pPlatform > Platform::Items) return ProduceSound(game, body, sItem, volume);
    // Adds 0 or 1 to choose within the pair: 1 or 2 on boards, 3 or 4 elsewhere, 7 or 8 for loud
    // footwear.
    const int step = FirstStep(game, body) + game.random.Below(2);
    ProduceSound(game, body, sStep[step], std::max(volume, 0.1));
    if (WalksWithCrutch(game, body) && game.random.OneIn(2)) ProduceSound(game, body, "GunImpact", game.random.Real() / 6);
}

void RopeSound(GameState& game, const PlayerRecord& body, double volume) {
    // Barbed wire is heard twice over, as rope and as metal; without ropes there is no sound.
    if (game.arenaRopes != Ropes::None) ProduceSound(game, body, sRope, volume);
    if (game.arenaRopes == Ropes::BarbedWire) ProduceSound(game, body, sCageSmash, volume);
}

// ---- Music ----

void PlayTheme(GameState& game, int theme, double startTim, double volume) {
    Trace(game, "Playing theme #" + std::to_string(theme));
    game.soundPlayer.StopMusic();
    // Theme 0 just stops the music. The number gets two digits in the name, so 7 asks for
    // "Theme07".
    if (theme > 0 && theme <= no_themes) {
        char name[16];
        std::snprintf(name, sizeof name, "Theme%02d", theme);
        game.soundPlayer.PlayMusic(name, volume, startTim);
    }
    // Must be set before the call below, which reaches the player only while a theme is noted.
    game.chThemePlaying = theme;
    ChangeMusicVol(game, volume);
}

void ChangeMusicVol(GameState& game, double volume) {
    if (game.chThemePlaying > 0) game.soundPlayer.SetMusicVolume(volume);
    game.chThemeVol = volume;
}

void PlayMenuTheme(GameState& game) {
    // A menu theme that already plays goes on instead of starting over with each screen.
    if (game.chThemePlaying != 1) PlayTheme(game, 1, 0, game.optMusicVol / 100.0);
}

// ---- The noise of a match ----

namespace {

void StartCrowd(GameState& game) {
    if (game.arenaCrowd > 0) game.soundPlayer.Start(SoundLoop::Crowd, sCrowdLoop, game.crowdVol * game.crowdSize);
}

/// It fades in from silence.
void StartAtmosphere(GameState& game) {
    if (game.arenaAtmos <= 0) return;
    game.atmosVol = 0;
    game.soundPlayer.Start(SoundLoop::Atmosphere, sAtmos[game.arenaAtmos], 0);
}

void StartFire(GameState& game) {
    game.arenaFire = 0;
    game.soundPlayer.Start(SoundLoop::Fire, sFireLoop, 0);
}

// This factor scales the loop and every reaction of the crowd.
double SizeOfCrowd(const GameState& game) {
    if (game.arenaCrowd <= 0) return 0;
    switch (game.arenaBackground) {
        case 2: case 10: case 11: return 0.25;
        case 1: case 8: return 0.75;
        default: return 0.5;
    }
}

int AtmosphereOf(const GameState& game) {
    constexpr int emptyHall = 1, city = 2, beach = 3;
    switch (game.arenaBackground) {
        case 3: case 5: case 6: case 9: return city;
        case 4: return beach;
        // A crowd drowns the empty hall, so no atmosphere is started then; city and beach are
        // heard with or without one.
        default: return game.arenaCrowd > 0 ? 0 : emptyHall;
    }
}

}  // namespace

void StartHallSounds(GameState& game) {
    game.soundPlayer.StopMusic();
    game.chThemePlaying = 0;
    // Both values must be known before the starts below, which read them.
    game.crowdSize = SizeOfCrowd(game);
    game.arenaAtmos = AtmosphereOf(game);
    StartCrowd(game);
    StartAtmosphere(game);
    StartFire(game);
}

void StopHallSounds(GameState& game) {
    for (SoundLoop loop : {SoundLoop::Crowd, SoundLoop::Atmosphere, SoundLoop::Fire}) game.soundPlayer.Stop(loop);
    PlayMenuTheme(game);
}

void StartRoomSound(GameState& game) {
    constexpr double soft = 0.3;
    // The room uses the same loop as the hall's atmosphere, and a setting without a sound starts
    // nothing.
    if (const Sound room = sRoom[game.negSetting]; !room.empty()) game.soundPlayer.Start(SoundLoop::Atmosphere, room, soft);
}

void StopRoomSound(GameState& game) { game.soundPlayer.Stop(SoundLoop::Atmosphere); }

// chThemePlaying is left as it is, since RestoreSounds needs it to find the theme again.
void StopSounds(GameState& game) { game.soundPlayer.StopAll(); }

void RestoreSounds(GameState& game) {
    // The theme begins again from its start, at the volume it last had.
    if (game.chThemePlaying > 0) PlayTheme(game, game.chThemePlaying, 0, game.chThemeVol);
    if (game.screen == Screen::Meeting || game.screen == Screen::Negotiations) StartRoomSound(game);
    if (game.screen != Screen::Match) return;
    // crowdSize and arenaAtmos still hold what StartHallSounds found, so they are not worked out
    // again.
    StartCrowd(game);
    StartAtmosphere(game);
    StartFire(game);
}
