/*
 * Keeps the player's events in the order in which they came, and notes the pointer's place and the
 * controllers while they are pushed. So Pads and PointerX may be ahead of the event that Next
 * hands out. Finger events bring pointer events with them, which go through Push again.
 */
#include "stage/input.h"

#include <algorithm>

bool InputQueue::Next(InputEvent& event) {
    if (waiting.empty()) return false;
    event = std::move(waiting.front());
    waiting.pop_front();
    return true;
}

void InputQueue::Push(InputEvent event) {
    const auto isSame = [&](const Pad& pad) { return pad.id == event.id; };
    const auto point = [&](InputKind kind) { Push({.kind = kind, .x = event.x, .y = event.y}); };
    switch (event.kind) {
        case InputKind::PointerDown:
        case InputKind::PointerMove:
        case InputKind::PointerUp:
            pointerX = event.x;
            pointerY = event.y;
            break;
        case InputKind::PadAdded:
            // A second PadAdded with a known id adds no second entry, though the event itself is
            // still queued.
            if (std::ranges::none_of(pads, isSame)) pads.push_back({event.id, event.text});
            break;
        case InputKind::PadRemoved:
            std::erase_if(pads, isSame);
            break;
        default: break;
    }
    // Copied, not moved, since the lines below still read it.
    waiting.push_back(event);

    // A finger moves the pointer too.
    if (event.kind == InputKind::FingerDown && (pointingFinger < 0 || newestFingerPoints)) {
        // Lifts the pointer for the old finger before the new one presses, but at the new finger's
        // place, since point takes x and y from this event.
        if (pointingFinger >= 0) point(InputKind::PointerUp);
        pointingFinger = event.id;
        point(InputKind::PointerDown);
    } else if (event.kind == InputKind::FingerMove && event.id == pointingFinger) {
        point(InputKind::PointerMove);
    } else if (event.kind == InputKind::FingerUp && event.id == pointingFinger) {
        pointingFinger = -1;
        point(InputKind::PointerUp);
    }
}

bool InputQueue::HasClose() const {
    return std::ranges::any_of(waiting, [](const InputEvent& event) { return event.kind == InputKind::Close; });
}

int InputQueue::PlugPad(std::string_view name) {
    const int id = nextPad++;
    Push({.kind = InputKind::PadAdded, .id = id, .text = std::string(name)});
    return id;
}

void InputQueue::UnplugPad(int id) { Push({.kind = InputKind::PadRemoved, .id = id}); }

void InputQueue::MovePad(int id, PadPlace place, double value) {
    // The number is the place in the enum: South gives BUTTON_5, LeftX gives AXIS_13.
    const bool isAxis = place == PadPlace::LeftX || place == PadPlace::LeftY || place == PadPlace::RightX || place == PadPlace::RightY;
    Push({.kind = InputKind::PadControl, .id = id, .control = (isAxis ? "AXIS_" : "BUTTON_") + std::to_string(static_cast<int>(place)),
          .place = place, .value = value});
}
