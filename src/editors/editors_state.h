#pragma once
#include <string>
#include <vector>

/// What the editors remember from frame to frame.
struct PoseEditing {
    int optEditMode = 0;  ///< of the pose editor: 0 a limb's entry, 1 the bodies' places
    int cycFoc = 1;       ///< the selected body
    int savePressed = 0;
    std::string editorMessage;
};

/// What the screens that choose somebody hand on to one another.
struct Selection {
    int searchChar = 0;  ///< whom the search found
    int moveFoc = 0;     ///< the place in the roster that is being dragged; kept while a new federation is asked for
    std::string searchCriteria = "A";
    std::vector<int> searchResult{0};  ///< from 1
    int no_results = 0;
};

/// The character editor works on the copy in character 0.
struct CharacterEditing {
    int editPoints = 0;  ///< what is left to give to the stats
    int oldCostume = -1; ///< the costume that the figure was last dressed in; -1 dresses it again
};

struct EditorsState : PoseEditing, Selection, CharacterEditing {};
