#pragma once
#include <string>

/// What the editors remember from frame to frame.
struct EditorsState {
    int optEditMode = 0;  ///< of the pose editor: 0 a limb's entry, 1 the bodies' places
    int cycFoc = 1;       ///< the selected body
    int savePressed = 0;
    std::string editorMessage;
};
