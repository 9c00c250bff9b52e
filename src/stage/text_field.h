#pragma once
#include <cstdint>
#include <string>

#include "stage/clip.h"

/// A text on the stage: plain values that the stage reads when it draws.
struct Lettering {
    explicit Lettering(const Stage& stage) : stage(stage) {}
    Lettering(const Lettering&) = delete;
    Lettering& operator=(const Lettering&) = delete;

    std::string text;
    Font font = Font::Comic;
    double size = 20;           ///< of the font, in stage pixels
    int colour = 0xFFFFFF;
    int outline = 0;            ///< colour of the line round the letters, or -1 for none
    Align align = Align::Left;  ///< what x means
    double x = 0;
    double y = 0;               ///< the middle of the capitals of the first line
    double wrap = 0;            ///< the width at which lines break; 0 keeps one line
    double alpha = 1;
    double depth = 1000000;     ///< among pictures and texts; texts lie above pictures unless told otherwise
    bool visible = true;
    bool glides = false;        ///< far in one step, or with other words: it goes with something that is dragged or scrolled

    /// Where it stood at the last step of the rules. Another text has no way.
    struct Way { std::string text; double fromX = 0, fromY = 0, toX = 0, toY = 0; } way;

    /// Measured with the letters that are drawn, in stage pixels.
    double Width() const;

private:
    friend class Painter;
    friend class TextField;
    friend struct Stage;
    const Stage& stage;
    std::int64_t order = 0;
};

/// Holds one text, or nothing, as a Clip holds a picture.
class TextField {
public:
    TextField() = default;
    explicit TextField(Stage& stage);
    explicit operator bool() const { return held != nullptr; }
    Lettering* operator->() const {
        if (!held) StopOnNothingHeld();
        return held.get();
    }
    Lettering& operator*() const { return *operator->(); }
    /// Puts it above everything of the same depth.
    void ToTop() const;

private:
    std::unique_ptr<Lettering, LeaveStage> held;
};
