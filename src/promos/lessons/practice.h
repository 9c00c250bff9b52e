#pragma once

/// What a student tries out while gamTutorial has that value: it already counts the next lesson.
namespace Practice {
enum : int {
    Arriving = 1, Walking, Running, Strikes, BigBlows, Stomps, Flying, Grabs, GrabbingAgain, Moves, ZigZags, Finisher, Catches, ThrowingOut, DraggingUp, Holds, Taunts, Pins,
    Refereeing, PickingUp, Furniture, Tables, Weapons, Nothing  ///< all was taught
};
}
