#pragma once
#include <SDL.h>

#include <map>
#include <vector>

#include "stage/input.h"
#include "stage/painter.h"

/// Turns what the system reports into the game's own events. Knows the connected controllers and the fingers that are down.
class Devices {
public:
    Devices();
    ~Devices();
    Devices(const Devices&) = delete;

    void Read(InputQueue& queue, const Painter& painter, const Stage& stage);

private:
    void Take(const SDL_Event& event, InputQueue& queue);
    void TakeFinger(const SDL_TouchFingerEvent& finger, InputKind kind, InputQueue& queue);
    void TakeWindow(const SDL_WindowEvent& event, InputQueue& queue);
    void AddPad(int device, InputQueue& queue);
    void RemovePad(SDL_JoystickID id, InputQueue& queue);
    void MovePad(SDL_JoystickID id, PadPlace place, const SDL_GameControllerButtonBind& bind, double value, InputQueue& queue);
    void MoveUnknownPad(SDL_JoystickID id, int control, bool isAxis, double value, InputQueue& queue);

    struct Opened {
        SDL_GameController* known = nullptr;  ///< in SDL's database
        SDL_Joystick* joystick = nullptr;
    };
    Opened PadWith(SDL_JoystickID id) const;
    std::map<SDL_JoystickID, Opened> pads;
    std::vector<SDL_FingerID> fingers;  // by the game's number; 0 is free
    View view;
    SDL_Point pixels{1, 1}, windowSize{1, 1};
    bool away = false;
};
