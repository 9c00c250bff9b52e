#pragma once
#include "core/core_state.h"

/// What only the running speech has to remember.
struct SpeechMemory : ScreenMemory {
    int other = -1;          ///< who is only spoken of; below 0 until the speech has begun
    bool stillHeld = false;  ///< a key or button is down since before the question
    bool stillFights = false;  ///< or since before the speech, or an answer
    int heard = 0;           ///< of which speech in the ring a word was said
};
