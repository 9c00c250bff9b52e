/*
 * Fills character records with built-in people, so that sheets can be drawn without a people's
 * file. DressVolunteer picks a row of looks and has Dress put it on, once for each of three
 * costumes.
 */
#include "volunteers.h"

#include "characters/appearance.h"
#include "characters/character_record.h"

namespace {

constexpr Colour drawn{1, 1, 1}, red{0.95, 0.2, 0.2}, purple{0.65, 0.2, 0.8}, blue{0.2, 0.45, 1}, dark{0.22, 0.22, 0.26}, white{1.08, 1.08, 1.08}, amber{1, 0.72, 0.2};
constexpr Colour blond{1, 0.8, 0.35}, brown{0.42, 0.25, 0.14}, black{0.35, 0.3, 0.25}, darkSkin{0.62, 0.5, 0.42};

struct Look {
    const char* name;
    int gender, hips, body, head, thigh, shin, bicep, forearm, hair;
    Colour cloth, boots, hairColour, skin;
};
// The row is who - 1, so the order settles who is who. With fewer rows than volunteers the rest
// would be zeroed looks without a name; with more it does not compile.
constexpr Look looks[volunteers] = {
    {"Rex Redmond", Gender::Male, 4, 1, 1, 1, 10, 1, 1, 1, red, white, brown, drawn},
    {"Violet Vane", Gender::Female, 5, 6, 32, 1, 10, 15, 7, 45, purple, dark, blond, drawn},
    {"Cobalt Cole", Gender::Male, 4, 15, 3, 5, 10, 1, 1, 3, blue, white, black, darkSkin},
    {"Referee", Gender::Male, 24, 33, 5, 24, 19, 12, 1, 2, dark, dark, brown, drawn},
    {"Ebony Earle", Gender::Male, 5, 1, 29, 1, 10, 1, 1, 1, amber, white, black, drawn},
    {"Opal Okoro", Gender::Female, 5, 6, 74, 1, 10, 15, 7, 57, amber, white, black, drawn}};

void Dress(CharacterRecord& person, int coz, const Look& look) {
    // Gives the slots a plain start, frame 1 up to LeftHand and 0 after it. The calls below
    // replace parts of this, so it has to stay first.
    for (int slot = 1; slot <= Slot::count; ++slot) DressSlots(person, coz, {slot}, slot <= Slot::LeftHand ? 1 : 0, look.skin);
    DressSlots(person, coz, {Slot::Hips}, look.hips, look.cloth);
    DressSlots(person, coz, {Slot::Body}, look.body, look.skin);
    DressSlots(person, coz, {Slot::Head}, look.head, look.skin);
    // Thigh frames above 4 take the colour of the cloth: the 5 of the third look is blue, while
    // the 1 of the first has the colour of the skin.
    for (int leg : {Slot::RightThigh, Slot::LeftThigh}) DressSlots(person, coz, {leg}, look.thigh, look.thigh > 4 ? look.cloth : look.skin);
    for (int foot : {Slot::RightFoot, Slot::LeftFoot}) DressSlots(person, coz, {foot}, look.shin, look.boots);
    for (int arm : {Slot::RightBicep, Slot::LeftBicep}) DressSlots(person, coz, {arm}, look.bicep, look.skin);
    for (int arm : {Slot::RightForearm, Slot::LeftForearm}) DressSlots(person, coz, {arm}, look.forearm, look.skin);
    DressSlots(person, coz, {Slot::Hair}, look.hair, look.hairColour);
    // Body 33 belongs to the fourth look, whose cloth is dark but whose top is to be white.
    const Colour top = look.body == 33 ? white : look.cloth;
    for (int worn : {int(Slot::Sleeves), int(Slot::RightShoe), int(Slot::LeftShoe), int(Slot::RightPattern), int(Slot::LeftPattern), int(Slot::HipsPattern), int(Slot::Shirt), int(Slot::RightGlove), int(Slot::LeftGlove)})
        DressSlots(person, coz, {worn}, 1, worn == Slot::RightShoe || worn == Slot::LeftShoe ? look.boots : top);
}

}  // namespace

void DressVolunteer(CharacterRecord& person, int who) {
    const Look& look = looks[who - 1];
    person.charName = look.name;
    person.charSlogan = "REX";
    person.charGender = look.gender;
    // In percent: 100 makes SizeOf give 1, so a volunteer lifts exactly as high as the pair says.
    for (int& scale : person.charScale.values) scale = 100;
    // The three costumes are alike, so it makes no difference which of them a sheet asks for.
    for (int coz = 1; coz <= 3; ++coz) Dress(person, coz, look);
}
