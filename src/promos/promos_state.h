#pragma once
#include <string>

#include "core/table.h"
#include "stage/clip.h"

/// The speech that is being held.
struct Speech {
    int matchPromo = 0, promoPage = 0, promoTim = 0, promoReact = 0;
    int promoFoc = 0;                       ///< who speaks, by slot
    ListFrom1<int, 4> promoActor, promoChar;  ///< who plays in it: his slot and his character
    int promoGesture = 0, promoTopic = 0;
    std::string promoLineA, promoLineB;
    int promoColourA = 0, promoColourB = 0;
    std::string optionA, optionB;  ///< the two answers to a question
    int promoStake = 0;            ///< the money that is asked about
    int promoCall = 0, promoCallTim = 0;  ///< what the crowd last called out, and for how long it is still written over the stands
    Clip gSpeech;
    int promoX = 0, promoTX = 0, promoY = 0;
};

/// What speeches of this match leave to the news: the slot of the speaker, or 0.
struct SpeechConsequences {
    int promoNonsense = 0, promoScrewUp = 0, promoShoot = 0, promoConsequence = 0;
};

/// The speech that somebody books for a match.
struct SpeechChoice {
    int promoCategory = 0, promoScript = 0, promoUpdated = 0;
};

struct PromosState : Speech, SpeechConsequences, SpeechChoice {};
