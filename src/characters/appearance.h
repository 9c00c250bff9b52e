#pragma once
#include <initializer_list>
#include <string>

#include "stage/picture.h"

struct CharacterRecord;
struct GameState;
struct PlayerRecord;

/// Which pictures suit whom, and how costumes are copied, converted and stripped.
/// `limb` is a costume slot, `coz` a costume 1..3, `c` a picture's number.

constexpr int oldSelf = 0;  ///< the character that keeps who somebody was, while a talk shows him in another look

int CostumeVariants(int slot);                  ///< how many pictures it has to choose from
std::string CostumeArt(int limb, int variant);  ///< the picture's name; a wrong number shows the first

Colour ColourOf(const CharacterRecord&, int coz, int slot);
Colour SeenColour(const GameState&, int character, int coz, int slot);  ///< with the colour of bare skin, which lies in the pictures
void PaintSlot(CharacterRecord&, int coz, int slot, const Colour&);
void DressSlots(CharacterRecord&, int coz, std::initializer_list<int> slots, int variant, const Colour&);
bool FindFlesh(int limb, int c);  ///< the picture shows bare skin
bool FatBody(int body);
bool HairBase(int hair);  ///< the style lies on cropped hair
int HeadType(const GameState&, int character, int coz);
bool HatHair(const GameState&, int character, int coz);  ///< the hat can sit on the hair
bool HidesHair(int hat);  ///< a mask closed all round
bool GenderCompatible(const GameState&, int character, int coz, int limb);
bool AgeCompatible(const GameState&, int character, int coz, int limb);

void ConsistentSkin(GameState&, int character, int coz);    ///< all bare skin takes the colour of that costume's head
void ConformToGender(GameState&, int character, int coz);   ///< the torso suits the character
void StripCostume(GameState&, int character, int coz);      ///< down to the underwear
bool IsStripped(const CharacterRecord&);                    ///< of what he wrestles in
void GrowMuscles(CharacterRecord&);                          ///< by a step, as far as bodies go
/// `appearance` also copies head, hair and beard.
void CopyCostume(GameState&, int sourceChar, int sourceCoz, int targetChar, int targetCoz, bool appearance);
void CopyCostumes(GameState&, int sourceChar, int targetChar);
/// `editorBody` is the person that shows the character in the editor, 0 nobody.
void CopyLimb(GameState&, int character, int sourceCoz, int sourceLimb, int targetCoz, int targetLimb, int editorBody);
void CopyColour(GameState&, int character, int coz, int sourceLimb, int targetLimb);

void DepictNaked(GameState&, PlayerRecord&);          ///< covers himself when he stands undressed
int FindCostumeChanges(const GameState&, int character);  ///< what the editor's changes cost
