#pragma once
#include "core/sounds.h"

struct GameState;
struct PlayerRecord;

/// What the crowd can do, for Pop. The last three stand for a draw of its own.
namespace Crowd {
enum : int {
    Special = 0,  // of an empty hall; Pop never plays it
    Yes = 1,
    Cheer, Boo, Yay, Groan, Excite, Murmur, Laugh, Applaud, SpecialChant,
    BoredChant, YesChant, NameChant, AwesomeChant, VeteranChant, FederationChant, WowChant, MessedUpChant, WrestleChant, RubbishChant,
    What,
    Loud = 0,       ///< one of Cheer..Groan
    Mixed = -1,     ///< one of Cheer..Murmur
    Anything = -2,  ///< any of all
};
}  // namespace Crowd

void ProduceSound(GameState&, Sound, double volume = 1);                             ///< without a place: equally loud everywhere
void ProduceSound(GameState&, Sound, double soundX, double soundY, double volume);   ///< fades with its way from the middle of the picture
void ProduceSound(GameState&, const PlayerRecord&, Sound, double volume = 1);        ///< where he stands

/// The crowd reacts to the person in slot cyc, or by itself when cyc is 0, at least as loud as minVol.
void Pop(GameState&, int cyc, int reaction, double minVol);

void PainSound(GameState&, const PlayerRecord&, double volume);
void StepSound(GameState&, const PlayerRecord&, double volume);
void RopeSound(GameState&, const PlayerRecord&, double volume);

void PlayTheme(GameState&, int theme, double startTim, double volume);  ///< theme 0 is silence
void ChangeMusicVol(GameState&, double volume);
void PlayMenuTheme(GameState&);  ///< unless it plays already

// ---- The match's own noise. The match screen starts it, steps it once a frame and stops it ----

void StartHallSounds(GameState&);
void ManageCrowd(GameState&);
void ManageAtmos(GameState&);
void ManageFire(GameState&);  ///< as loud as what burned in the last frame
void StopHallSounds(GameState&);

void StartRoomSound(GameState&);  ///< very soft, where people talk backstage
void StopRoomSound(GameState&);

void StopSounds(GameState&);     ///< the game goes into the background
void RestoreSounds(GameState&);  ///< and comes back
