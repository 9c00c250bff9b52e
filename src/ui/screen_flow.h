#pragma once
#include <string_view>

class Clip;
struct GameState;

/// A screen: what builds it once, and what then runs once a frame.
struct ScreenEntry {
    int screen;
    const char* name;
    void (*setUp)(GameState&);
    void (*loop)(GameState&);
    bool runsInBackground = false;  ///< also while the player has left the program
    void (*tearDown)(GameState&) = nullptr;  ///< takes down what is this screen's alone
    void (*keep)(GameState&) = nullptr;  ///< saves what is not saved before the way out: the program may end here
};

void PlayFrame(GameState&);                ///< one frame of the program: input, files that arrived, the live screen
void EnterScene(GameState&, const ScreenEntry&);  ///< builds it; its loop runs from the next frame on

// ---- What the set-ups and loops of most screens share ----

void StartScreen(GameState&);                    ///< counters and camera at rest
void StartPage(GameState&);                      ///< another page of the same screen has yet to be seen, too, before anything on it is chosen
Clip PlacePicture(GameState&, std::string_view art, double x, double y, int frame = 1);  ///< in design units, as large as the screen makes them
void ShowMenuBackground(GameState&, int frame);  ///< by the edition on the shell screens, by the career on others
void HangLamps(GameState&);                      ///< over it, on screens that have nothing else at their top
void ShowBackArrow(GameState&, double x = 55, double y = 45);
bool HasSettled(const GameState&);  ///< since it began: what is pressed now was not meant for the last screen
bool TakesInput(const GameState&);  ///< it has, and the last press is over, too
/// Fades the arrow in. True when the player asks to go back, by the arrow or the exit key.
bool AsksBack(GameState&);
bool GoesBack(GameState&);  ///< the same with its sound
bool GoesOn(const GameState&);  ///< a click, the exit key or the controller's button, on screens that only tell something
void AskForPress(const GameState&, Picture& mark, double x, double y, bool isReady);  ///< their "GoesOnMark"
void StartMenuFrame(GameState&);  ///< hides the texts of the last frame and lets a controller move the focus
void EndMenuFrame(GameState&);    ///< draws the boxes and counts the frame
/// Takes everything of this screen off the stage and opens the next one.
void LeaveScreen(GameState&);
