#pragma once
#include <string>
#include <vector>

#include "characters/character_record.h"
#include "characters/federation_record.h"

/// The people of the world and their federations.
struct CharactersState {
    Table<CharacterRecord, 350> characters;  ///< 0 is the editor's working copy
    Table<FederationRecord, 9> feds;         ///< from 0
    int no_chars = 350, no_feds = 9;
    int fed = 1;  ///< the federation that screens and matches work on; 0 between federations
    int fedLeader = 2, fedOldLeader = 0, fedLoser = 1, fedOldLoser = 0;

    int editChar = 1, focChar = 0, clipChar = 0;  ///< whom the selection and editor screens work on
    int limbFoc = 0, limbOldFoc = 0;

    /// Words that the language option replaces.
    std::vector<std::string> textGender{"Male", "Female"};
    std::vector<std::string> textRole{"None", "Wrestler", "Manager", "Referee"};
    std::vector<std::string> textAllegiance{"Face", "Heel"};
    std::vector<std::string> textDemeanour{"None", "Angry", "Neutral", "Docile"};
};
