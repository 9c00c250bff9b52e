#pragma once
#include <memory>
#include <string_view>

#include "stage/picture.h"

struct Stage;
struct Lettering;

[[noreturn]] void StopOnNothingHeld();

/// Takes a drawn thing off its stage.
struct LeaveStage {
    Stage* stage = nullptr;
    void operator()(Picture*) const;
    void operator()(Lettering*) const;
};

/// Holds one drawn thing, or nothing. The thing leaves the stage with its holder.
///
///     game.gLogo = Clip(game, "GameLogo");
///     game.gLogo->x = 300 * game.resX;
///     if (body.pShadow) body.pShadow->alpha = 0.5;
///     game.gLogo = {};                                  // gone
class Clip {
public:
    Clip() = default;
    Clip(Stage& stage, std::string_view art, int frame = 1);
    explicit operator bool() const { return held != nullptr; }
    /// Stops with a message when nothing is held.
    Picture* operator->() const {
        if (!held) StopOnNothingHeld();
        return held.get();
    }
    Picture& operator*() const { return *operator->(); }
    /// Puts it above everything of the same depth.
    void ToTop() const;

private:
    std::unique_ptr<Picture, LeaveStage> held;
};
