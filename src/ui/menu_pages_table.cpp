/*
 * Holds the boxes of each page of the title screen and the editor as constant rows of type, place
 * and English title. Two lists at the end of their sections join page numbers to rows, and
 * menu_pages.cpp looks a page up there and copies its rows. The position of a row becomes the
 * number of its box, counted from 1, so inserting or moving a row renumbers the boxes behind it.
 * Places are unscaled; LoadMenuBoxes multiplies them by the resolution and has the titles
 * translated.
 */
#include "ui/menu_pages_table.h"

#include "editors/edit_page.h"

namespace {

// A button has one text; a value box gets a second text field for its setting.
constexpr int button = 1, value = 3;  // BoxType
// Offsets of the two columns from the middle that EditorRows adds, drawn closer together on a
// television.
constexpr double left = -87, right = 87;

// ---- Title screen ----

constexpr BoxRow start[] = {{button, 300, 40, "Play"}, {button, 300, 90, "Editor"}, {button, 300, 140, "Options"}};
// On the title screen x is final, and 300 is what menus.cpp takes for the middle of the screen.
constexpr BoxRow play[] = {{button, 300, 40, "Training"}, {button, 300, 90, "Exhibition"}, {button, 300, 140, "Career"}};
// The title of the first row is replaced to suit the career, so "Continue" has to stay in front.
constexpr BoxRow career[] = {{button, 300, 40, "Continue"}, {button, 300, 90, "Start Wrestling"}, {button, 300, 140, "Start Booking"}};
constexpr BoxRow restart[] = {{button, 300, 120, "Restart"}};
constexpr BoxRow universe[] = {{button, 300, 40, "Inherit Universe"}, {button, 300, 90, "Generate Universe"}, {button, 300, 140, "Restore Default"}};
constexpr BoxRow reset[] = {{button, 300, 120, "Reset"}};

// Numbers are those of screenPage. They need not be continuous: 5 has no entry and so gets no
// boxes.
constexpr MenuPage titles[] = {{1, start}, {2, play}, {3, career}, {4, restart}, {6, universe}, {7, reset}};

// ---- Editor ----

constexpr BoxRow mainPage[] = {
    {button, 0, 60, "Profile"}, {button, 0, 105, "Attributes"}, {button, 0, 150, "Gimmick"}, {button, 0, 195, "Costumes"},
    {button, 0, 240, "Moves"}, {button, 0, 285, "Relationships"}, {button, 0, 341, "Save & Exit"}};
// "Name" must stay first: menus.cpp treats box 1 of this page specially and ignores the pointer on
// its left half.
constexpr BoxRow profile[] = {
    {value, 0, 55, "Name"}, {value, 0, 95, "Age"}, {value, 0, 135, "Gender"}, {value, 0, 175, "Height"},
    {value, 0, 220, "Role"}, {value, 0, 260, "Allegiance"}, {value, 0, 300, "Demeanour"}, {value, 0, 345, "Prop"}};
// Eight rows at even steps of 42, from 55 to 349.
constexpr BoxRow attributes[] = {
    {value, 0, 55, "Popularity"}, {value, 0, 97, "Strength"}, {value, 0, 139, "Skill"}, {value, 0, 181, "Agility"},
    {value, 0, 223, "Stamina"}, {value, 0, 265, "Toughness"}, {value, 0, 307, "Attitude"}, {value, 0, 349, "Happiness"}};
// Steps of 40 within a group and 45 between groups, which sets off the first two and the last two
// rows.
constexpr BoxRow gimmick[] = {
    {value, 0, 55, "Stance"}, {value, 0, 95, "Walk"}, {value, 0, 140, "Entrance"}, {value, 0, 180, "Taunt"},
    {value, 0, 220, "Special"}, {value, 0, 260, "Celebration"}, {value, 0, 305, "Lighting"}, {value, 0, 345, "Theme"}};
constexpr BoxRow costumes[] = {{button, 0, 125, "Wrestling Costume"}, {button, 0, 210, "Casual Costume"}, {button, 0, 320, "Referee Costume"}};
constexpr BoxRow moves[] = {
    {button, 0, 100, "Attacks"}, {button, 0, 150, "Crushes"}, {button, 0, 200, "Main Moves"}, {button, 0, 250, "Special Moves"},
    {button, 0, 300, "Ground Moves"}};
// Three pairs: 45 within a pair, 55 to the next.
constexpr BoxRow relationships[] = {
    {value, 0, 80, "Manager"}, {value, 0, 125, "Partner"}, {value, 0, 180, "Friend"},
    {value, 0, 225, "Enemy"}, {value, 0, 280, "Real Friend"}, {value, 0, 325, "Real Enemy"}};

// The right limbs stand in the left column, as on a figure that faces the player. Both boxes of a
// pair need exactly the same y, because menus.cpp uses equal heights to find neighbours when a
// press falls between them. Box numbers here are not the page numbers of the parts: "Head" is box
// 1 but page 3.
constexpr BoxRow bodyMap[] = {
    {button, 0, 55, "Head"}, {button, 0, 95, "Body"},
    {button, left, 135, "Right Bicep"}, {button, right, 135, "Left Bicep"},
    {button, left, 175, "Right Forearm"}, {button, right, 175, "Left Forearm"},
    {button, left, 215, "Right Hand"}, {button, right, 215, "Left Hand"},
    {button, 0, 255, "Hips"},
    {button, left, 295, "Right Thigh"}, {button, right, 295, "Left Thigh"},
    {button, left, 335, "Right Foot"}, {button, right, 335, "Left Foot"}};

// The pages of body parts start at 195 and go down in steps of 40, with the part itself first and
// its size second.
constexpr BoxRow hips[] = {{value, 0, 195, "Hips"}, {value, 0, 235, "Size"}, {button, 0, 275, "Pattern"}, {button, 0, 315, "Copy To Legs"}};
constexpr BoxRow body[] = {{value, 0, 195, "Body"}, {value, 0, 235, "Size"}, {button, 0, 275, "Shirt"}, {button, 0, 315, "Skin Tone"}};
// Five rows are the longest of these pages and end at 195 + 4 * 40 = 355.
constexpr BoxRow head[] = {
    {value, 0, 195, "Head"}, {value, 0, 235, "Size"}, {value, 0, 275, "Hair"}, {value, 0, 315, "Beard"}, {value, 0, 355, "Headwear"}};

// The right and left page of a limb differ only in their first title; keep their rows in the same
// order, so that a box number means the same on both.
constexpr BoxRow rightThigh[] = {
    {value, 0, 195, "Right Thigh"}, {value, 0, 235, "Size"}, {button, 0, 275, "Pattern"}, {button, 0, 315, "Knee Pad"}, {button, 0, 355, "Copy To Other"}};
constexpr BoxRow leftThigh[] = {
    {value, 0, 195, "Left Thigh"}, {value, 0, 235, "Size"}, {button, 0, 275, "Pattern"}, {button, 0, 315, "Knee Pad"}, {button, 0, 355, "Copy To Other"}};
constexpr BoxRow rightFoot[] = {{value, 0, 195, "Right Foot"}, {value, 0, 235, "Size"}, {button, 0, 275, "Footwear"}, {button, 0, 315, "Copy To Other"}};
constexpr BoxRow leftFoot[] = {{value, 0, 195, "Left Foot"}, {value, 0, 235, "Size"}, {button, 0, 275, "Footwear"}, {button, 0, 315, "Copy To Other"}};
constexpr BoxRow rightBicep[] = {
    {value, 0, 195, "Right Bicep"}, {value, 0, 235, "Size"}, {button, 0, 275, "Sleeve"}, {button, 0, 315, "Elbow Pad"}, {button, 0, 355, "Copy To Other"}};
constexpr BoxRow leftBicep[] = {
    {value, 0, 195, "Left Bicep"}, {value, 0, 235, "Size"}, {button, 0, 275, "Sleeve"}, {button, 0, 315, "Elbow Pad"}, {button, 0, 355, "Copy To Other"}};
constexpr BoxRow rightForearm[] = {
    {value, 0, 195, "Right Forearm"}, {value, 0, 235, "Size"}, {button, 0, 275, "Wristband"}, {button, 0, 315, "Copy To Other"}};
constexpr BoxRow leftForearm[] = {{value, 0, 195, "Left Forearm"}, {value, 0, 235, "Size"}, {button, 0, 275, "Wristband"}, {button, 0, 315, "Copy To Other"}};
constexpr BoxRow rightHand[] = {{value, 0, 195, "Right Hand"}, {value, 0, 235, "Size"}, {button, 0, 275, "Glove"}, {button, 0, 315, "Copy To Other"}};
constexpr BoxRow leftHand[] = {{value, 0, 195, "Left Hand"}, {value, 0, 235, "Size"}, {button, 0, 275, "Glove"}, {button, 0, 315, "Copy To Other"}};

// A wider gap of 55 splits the six rows into three, two and one.
constexpr BoxRow attacks[] = {
    {value, 0, 80, "Upper Left"}, {value, 0, 125, "Upper Right"}, {value, 0, 170, "Lower Attack"},
    {value, 0, 225, "Big Attack"}, {value, 0, 270, "Running Attack"}, {value, 0, 325, "Flying Attack"}};
constexpr BoxRow crushes[] = {{value, 0, 110, "Stomp"}, {value, 0, 180, "Crush"}, {value, 0, 240, "Running Crush"}, {value, 0, 310, "Flying Crush"}};
// Four rows for each of the two buttons, 45 apart, with 55 between the groups; the last one
// reaches 365, the lowest place in these tables.
constexpr BoxRow mainMoves[] = {
    {value, 0, 40, "Attack"}, {value, 0, 85, "Attack + Side"}, {value, 0, 130, "Attack + Up"}, {value, 0, 175, "Attack + Down"},
    {value, 0, 230, "Run"}, {value, 0, 275, "Run + Side"}, {value, 0, 320, "Run + Up"}, {value, 0, 365, "Run + Down"}};
// The last two rows stand apart from the four of "Pick", each after a gap of 55.
constexpr BoxRow specialMoves[] = {
    {value, 0, 80, "Pick"}, {value, 0, 125, "Pick + Side"}, {value, 0, 170, "Pick + Up"}, {value, 0, 215, "Pick + Down"},
    {value, 0, 270, "Momentum"}, {value, 0, 325, "Special"}};
constexpr BoxRow groundMoves[] = {
    {value, 0, 80, "Head A"}, {value, 0, 125, "Head B"}, {value, 0, 170, "Head C"},
    {value, 0, 225, "Legs A"}, {value, 0, 270, "Legs B"}, {value, 0, 315, "Legs C"}};

// The first entry with a page number wins, so a number may stand here only once, and the plain
// numbers 1 to 13 must stay clear of the EditPage values. Right comes before left: the other leg
// part is 2 pages away, as 4 and 6, the other arm part 3 pages, as 8 and 11.
constexpr MenuPage editor[] = {
    {EditPage::Main, mainPage}, {EditPage::Profile, profile}, {EditPage::Attributes, attributes}, {EditPage::Gimmick, gimmick},
    {EditPage::Costumes, costumes}, {EditPage::Moves, moves}, {EditPage::Relationships, relationships}, {EditPage::BodyParts, bodyMap},
    {1, hips}, {2, body}, {3, head}, {4, rightThigh}, {5, rightFoot}, {6, leftThigh}, {7, leftFoot},
    {8, rightBicep}, {9, rightForearm}, {10, rightHand}, {11, leftBicep}, {12, leftForearm}, {13, leftHand},
    {EditPage::Attacks, attacks}, {EditPage::Crushes, crushes}, {EditPage::MainMoves, mainMoves}, {EditPage::SpecialMoves, specialMoves},
    {EditPage::GroundMoves, groundMoves}};

}  // namespace

// The extern declaration in the header is what makes these visible elsewhere, as a const at this
// level is otherwise private to its file. The spans only point at the arrays above, which last as
// long as the program.
const std::span<const MenuPage> titlePages = titles, editorPages = editor;
