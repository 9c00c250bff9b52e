#pragma once
#include "core/table.h"

struct MeetingsState {
    int negTopic = 0, negChar = 0, negVisitor = 0, negSetting = 0;
    int negStage = 0;    ///< 0 speech, 1 choice, 2 reply, 3 contract form, 4 signing, 5 closing words
    int negVerdict = 0;  ///< 1 the upper answer, -1 the lower one
    int negPayOff = 0;   ///< the money that is spoken of
    int negVariable = 0;  ///< what else the talk is about: a third character, a week, a stat
};
