#pragma once

/// What a student tries out while gamTutorial has that value: it already counts the next lesson.
namespace Practice { enum : int { Stomps = 6, Flying, Finisher = 12, ThrowingOut = 14, DraggingUp, Holds, Taunts, Pins }; }
