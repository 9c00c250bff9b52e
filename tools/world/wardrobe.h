#pragma once
#include <array>
#include <map>
#include <string>

#include "characters/appearance.h"
#include "characters/character_record.h"
#include "source_text.h"

bool HidesFace(int hat);

/// Colours, outfits and builds by name.
class Wardrobe {
public:
    explicit Wardrobe(const std::string& folder);

    /// "trunks:stars red/white knees hat=42:gold": an outfit with its motif, colours, pads and what differs from it.
    /// `bare` is the torso he shows where the outfit leaves it bare.
    void Wear(CharacterRecord&, int coz, int bare, const std::string& description, const SourceLine&) const;
    /// "6'2 muscular"; answers his bare torso.
    int Grow(CharacterRecord&, const std::string& description, const SourceLine&) const;
    /// "16 tan, 13 blond, 6 ginger": head, hair and beard with their colours.
    void GiveHead(CharacterRecord&, const std::string& description, const SourceLine&) const;


private:
    struct Outfit {
        std::array<std::string, 8> parts;  ///< hips, body, thigh, shin, bicep, forearm, hand, hat
        bool topDiffers = false;           ///< its colours are those of top, legs and shoes
        bool suit = false;                 ///< a jacket and trousers of one cloth
    };
    struct Build { int torso = 100, arms = 100, legs = 100, bare = 1; };

    Colour Find(const std::string& name, const SourceLine&) const;

    std::map<std::string, Colour> colours;
    std::map<std::string, Outfit> outfits;
    std::map<std::string, Build> builds;
};
