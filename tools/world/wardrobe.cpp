/*
 * Dresses and shapes character records from three tables of colours, outfits and builds, which the
 * constructor reads once. Grow sets the body's measures and answers the bare torso that Wear needs
 * as `bare`. Wear works in layers: Choose picks the outfit's pictures, Change replaces some of
 * them, and Paint then reads the pictures back from the record to decide which colour goes where,
 * so this order matters. A word that no table or list knows ends in a Mistake with the line it
 * came from.
 */
#include "wardrobe.h"

#include <algorithm>
#include <cmath>

#include "characters/appearance.h"

namespace {

// The order counts: a motif's picture is its place here plus firstMotif, so "plain" is 4 and
// "stars", at index 9, is 13.
constexpr const char* motifs[] = {"plain", "band", "stripe", "halves", "waves", "name", "laces", "flames", "bolts", "stars", "tiger", "scales", "chequers", "fringe"};
// These must agree with the places in motifs: "flames" at index 7 is 4 + 7 = 11. Inserting a name
// before them shifts them.
constexpr int firstMotif = 4, flames = 11, tiger = 14, chequers = 16;
constexpr std::array trouserLegs{18, 19, 24, 25, 27, 28, 29, 45};

bool Has(const auto& list, int value) { return std::ranges::find(list, value) != std::end(list); }

int MotifOf(const std::string& name, const SourceLine& line) {
    const auto found = std::ranges::find(motifs, name);
    if (found == std::end(motifs)) throw Mistake(line, "no motif is called " + name);
    return firstMotif + static_cast<int>(found - motifs);
}

/// A part of an outfit is a picture's number, or the one that fits the motif or the build.
int Choose(const std::string& part, int motif, int bare, const SourceLine& line) {
    constexpr int plainBoots = 10, plainPads = 38, padsWithFlames = 40, plainTop = 48, topWithFlames = 66;
    if (part == "motif") return motif;
    if (part == "bare") return bare;
    // Motifs below 10 have no boots of their own and get the plain ones: "stars" stays 13, "band"
    // (5) becomes 10.
    if (part == "boots") return std::max(motif, plainBoots);
    // Kickpads exist for the run from flames to tiger, 11 to 14, which becomes 40 to 43; other
    // motifs get plain pads.
    if (part == "kickpads") return motif >= flames && motif <= tiger ? motif - flames + padsWithFlames : plainPads;
    // Flames to chequers, 11 to 16, become 66 to 71. "fringe" (17) lies beyond and gets the plain
    // top.
    if (part == "top") return motif >= flames && motif <= chequers ? motif - flames + topWithFlames : plainTop;
    // A misspelt part name lands here too and is reported as no number.
    return Number(line, part);
}

/// What stretches over a fat belly has pictures of its own.
int FitBelly(int body) { return body == 15 || body == 13 ? 54 : body == 16 ? 55 : body == 14 ? 10 : body; }

/// Cloth takes the colour of its limb; where the limb is bare, the garment lies in the part that hangs on it.
void Paint(CharacterRecord& person, int coz, const std::array<Colour, 3>& dyes, bool topDiffers) {
    const auto worn = [&](int slot) { return person.charLimb[coz][slot]; };
    const auto bare = [&](int slot) { return FindFlesh(slot, worn(slot)); };
    // With topDiffers the dyes are top, legs and a third shared by trim and feet. Otherwise top
    // and legs share the first, the second is trim and the third is for the feet.
    const Colour top = dyes[0], legs = topDiffers ? dyes[1] : dyes[0], trim = topDiffers ? dyes[2] : dyes[1], feet = dyes[2];
    const auto paint = [&](std::initializer_list<int> slots, Colour colour) {
        // Each slot is given its own picture again, so only the colour changes. Going slot by slot
        // keeps a left side that differs from the right.
        for (int slot : slots) DressSlots(person, coz, {slot}, worn(slot), colour);
    };
    paint({Slot::Hips, Slot::RightThigh, Slot::LeftThigh}, legs);
    DressSlots(person, coz, {Slot::HipsPattern}, 1, bare(Slot::Hips) ? legs : trim);
    // The right thigh decides for both sides, as the right foot does for the shoes below.
    DressSlots(person, coz, {Slot::RightPattern, Slot::LeftPattern}, 1, bare(Slot::RightThigh) ? legs : trim);
    const bool trousers = Has(trouserLegs, worn(Slot::RightFoot));
    paint({Slot::RightFoot, Slot::LeftFoot}, trousers ? legs : feet);
    // Under trousers the shin has the colour of the legs, so the shoe takes that of the feet. Over
    // a bare shin the shoe slot takes the colour the shin would have had.
    DressSlots(person, coz, {Slot::RightShoe, Slot::LeftShoe}, 1, bare(Slot::RightFoot) ? (trousers ? legs : feet) : trousers ? feet : trim);
    paint({Slot::Body, Slot::RightBicep, Slot::LeftBicep, Slot::RightForearm, Slot::LeftForearm}, top);
    DressSlots(person, coz, {Slot::Shirt}, 1, bare(Slot::Body) ? top : trim);
    constexpr int stripedSleeve = 19;
    // Sleeves follow the top, except with this one bicep picture, where they take the trim.
    DressSlots(person, coz, {Slot::Sleeves}, 1, worn(Slot::RightBicep) == stripedSleeve ? trim : top);
    paint({Slot::RightHand, Slot::LeftHand}, trim);
    DressSlots(person, coz, {Slot::RightGlove, Slot::LeftGlove}, 1, trim);
    // A mask belongs to the top's colour, any other hat to the trim.
    paint({Slot::Hat}, HidesFace(worn(Slot::Hat)) ? top : trim);
}

// Pads and wristbands are put on with their colour at once. The other changes only swap the
// picture, so this has to run before Paint, which colours by the pictures it finds.
void Change(CharacterRecord& person, int coz, const std::string& change, Colour trim, const SourceLine& line) {
    if (change == "elbows") return DressSlots(person, coz, {Slot::RightElbowPad, Slot::LeftElbowPad}, 1, trim);
    if (change == "elbow") return DressSlots(person, coz, {Slot::LeftElbowPad}, 1, trim);
    if (change == "wrists") return DressSlots(person, coz, {Slot::RightWristband, Slot::LeftWristband}, 1, trim);
    if (change == "wrist") return DressSlots(person, coz, {Slot::RightWristband}, 1, trim);
    if (change == "knees") return DressSlots(person, coz, {Slot::RightKneePad, Slot::LeftKneePad}, 1, trim);
    if (change == "knee") return DressSlots(person, coz, {Slot::RightKneePad}, 1, trim);
    // "glove" and "arm" change the left side only, for outfits that are not the same on both
    // sides.
    static const std::map<std::string, std::vector<int>> parts{{"hips", {Slot::Hips}}, {"body", {Slot::Body}}, {"thigh", {Slot::RightThigh, Slot::LeftThigh}},
        {"shin", {Slot::RightFoot, Slot::LeftFoot}}, {"bicep", {Slot::RightBicep, Slot::LeftBicep}}, {"forearm", {Slot::RightForearm, Slot::LeftForearm}},
        {"hand", {Slot::RightHand, Slot::LeftHand}}, {"hat", {Slot::Hat}}, {"glove", {Slot::LeftHand}}, {"arm", {Slot::LeftForearm}}};
    // "thigh=12" gives "thigh" and "12". Without "=" the value is empty, which Number refuses.
    const std::string name = change.substr(0, change.find('=')), value = change.substr(name.size() + (name.size() < change.size() ? 1 : 0));
    const auto part = parts.find(name);
    if (part == parts.end()) throw Mistake(line, "nothing to wear is called " + change);
    // Cuts off a colour: "hat=42:gold" stores 42 here, and Wear sees to the gold after painting.
    for (int slot : part->second) person.charLimb[coz][slot] = Number(line, value.substr(0, value.find(':')));
}

}  // namespace

bool HidesFace(int hat) {
    constexpr std::array masks{26, 32, 37, 39};
    return Has(masks, hat);
}

Wardrobe::Wardrobe(const std::string& folder) {
    for (const SourceLine& line : ReadLines(folder + "/colours.txt")) {
        const std::vector<std::string> words = Words(line.text);
        if (words.size() != 4) throw Mistake(line, "a colour has a name, red, green and blue");
        // The table has percentages: 50 becomes 0.5. A name given twice keeps the later colour.
        colours[words[0]] = {Number(line, words[1]) / 100.0, Number(line, words[2]) / 100.0, Number(line, words[3]) / 100.0};
    }
    for (const SourceLine& line : ReadLines(folder + "/outfits.txt")) {
        const std::vector<std::string> words = Words(line.text);
        if (words.size() < 9) throw Mistake(line, "an outfit has a name and eight parts");
        Outfit& outfit = outfits[words[0]];
        std::copy_n(words.begin() + 1, outfit.parts.size(), outfit.parts.begin());
        // Any tenth word makes the top differ; the word "suit" also makes it a suit, so a suit
        // always has topDiffers.
        outfit.topDiffers = words.size() > 9;
        outfit.suit = words.size() > 9 && words[9] == "suit";
    }
    for (const SourceLine& line : ReadLines(folder + "/builds.txt")) {
        const std::vector<std::string> words = Words(line.text);
        if (words.size() != 5) throw Mistake(line, "a build has a name, widths of torso, arms and legs, and a bare torso");
        builds[words[0]] = {Number(line, words[1]), Number(line, words[2]), Number(line, words[3]), Number(line, words[4])};
    }
}

Colour Wardrobe::Find(const std::string& name, const SourceLine& line) const {
    const auto found = colours.find(name);
    if (found == colours.end()) throw Mistake(line, "no colour is called " + name);
    return found->second;
}

void Wardrobe::Wear(CharacterRecord& person, int coz, int bare, const std::string& description, const SourceLine& line) const {
    const std::vector<std::string> words = Words(description);
    if (words.size() < 2) throw Mistake(line, "a costume has an outfit and its colours");
    const std::vector<std::string> name = Split(words[0], ':'), dyes = Split(words[1], '/');
    const auto found = outfits.find(name[0]);
    if (found == outfits.end()) throw Mistake(line, "no outfit is called " + name[0]);
    const Outfit& outfit = found->second;
    // An outfit without a motif gets "plain".
    const int motif = name.size() > 1 ? MotifOf(name[1], line) : firstMotif;
    const auto part = [&](std::size_t index) { return Choose(outfit.parts[index], motif, bare, line); };
    const bool woman = person.charGender == Gender::Female;
    // For a woman, arm picture 1 is replaced, by 15 on the biceps and 7 on the forearms; other
    // pictures stay.
    const auto arm = [&](int worn, int slim) { return woman && worn == 1 ? slim : worn; };

    // A single colour serves as the second too.
    const Colour first = Find(dyes[0], line), second = Find(dyes.size() > 1 ? dyes[1] : dyes[0], line);
    // A third colour left out is black where the top differs or the outfit itself has trousers,
    // else the first. Changes such as "shin=18" come later and do not count here.
    const Colour third = dyes.size() > 2 ? Find(dyes[2], line) : outfit.topDiffers || Has(trouserLegs, part(3)) ? Find("black", line) : first;
    // The empty colours from here to the hat are placeholders until Paint replaces them.
    DressSlots(person, coz, {Slot::Hips}, part(0), {});
    DressSlots(person, coz, {Slot::Body}, FatBody(bare) ? FitBelly(part(1)) : part(1), {});
    DressSlots(person, coz, {Slot::RightThigh, Slot::LeftThigh}, part(2), {});
    DressSlots(person, coz, {Slot::RightFoot, Slot::LeftFoot}, part(3), {});
    DressSlots(person, coz, {Slot::RightBicep, Slot::LeftBicep}, arm(part(4), 15), {});
    DressSlots(person, coz, {Slot::RightForearm, Slot::LeftForearm}, arm(part(5), 7), {});
    DressSlots(person, coz, {Slot::RightHand, Slot::LeftHand}, part(6), {});
    DressSlots(person, coz, {Slot::Hat}, part(7), {});
    // Sets all pads to 0 before the changes, so only those named in the description end up on. The
    // loop needs the pad slots to be consecutive.
    for (int pad = Slot::RightElbowPad; pad <= Slot::LeftKneePad; ++pad) DressSlots(person, coz, {pad}, 0, second);
    for (std::size_t word = 2; word < words.size(); ++word) Change(person, coz, words[word], second, line);
    constexpr double jacket = 0.5;  // jackets are drawn dark, trousers light
    // Halves the trousers' colour so that they match the jacket: a red of 0.8 becomes 0.4. Pads
    // were already given the full colour.
    const Colour legs = outfit.suit ? Colour{second.red * jacket, second.green * jacket, second.blue * jacket} : second;
    Paint(person, coz, {first, legs, third}, outfit.topDiffers);
    // Comes after Paint, which would otherwise colour the hat over again.
    for (std::size_t word = 2; word < words.size(); ++word)  // "hat=42:gold" has a colour of its own
        if (const auto colon = words[word].find(':'); colon != std::string::npos && words[word].starts_with("hat"))
            DressSlots(person, coz, {Slot::Hat}, person.charLimb[coz][Slot::Hat], Find(words[word].substr(colon + 1), line));
}

int Wardrobe::Grow(CharacterRecord& person, const std::string& description, const SourceLine& line) const {
    // "6'2 muscular" gives the words "6'2" and "muscular", and the first splits into 6 and 2.
    const std::vector<std::string> words = Words(description), size = Split(words.empty() ? "" : words[0], '\'');
    if (words.size() != 2 || size.size() != 2) throw Mistake(line, "a body has a height such as 6'2 and a build");
    const auto found = builds.find(words[1]);
    if (found == builds.end()) throw Mistake(line, "no build is called " + words[1]);
    const Build& build = found->second;
    auto& scale = person.charScale;
    constexpr int inchesToFoot = 12, heightOffset = 26;
    // Slot 0 holds the height: 6'2 is 6 * 12 + 2 + 26 = 100.
    scale[0] = Number(line, size[0]) * inchesToFoot + Number(line, size[1]) + heightOffset;
    scale[Slot::Head] = 100;
    // The hips lie between torso and legs, rounded down: 105 and 100 give 102.
    scale[Slot::Hips] = (build.torso + build.legs) / 2;
    scale[Slot::Body] = build.torso;
    // Both loops rely on the order of the slots: thighs to feet in one run, biceps to hands in
    // another.
    for (int limb = Slot::RightThigh; limb <= Slot::LeftFoot; ++limb) scale[limb] = build.legs;
    for (int limb = Slot::RightBicep; limb <= Slot::LeftHand; ++limb) scale[limb] = build.arms;
    return build.bare;
}

void Wardrobe::GiveHead(CharacterRecord& person, const std::string& description, const SourceLine& line) const {
    const std::vector<std::string> parts = Split(description, ',');
    constexpr std::array<int, 3> slots{Slot::Head, Slot::Hair, Slot::Beard};
    if (parts.size() > slots.size()) throw Mistake(line, "there are only head, hair and beard");
    Colour colour;
    for (std::size_t part = 0; part < slots.size(); ++part) {
        // Parts left out at the end count as picture 0, but an empty part between commas, or an
        // empty description, is a mistake.
        const std::vector<std::string> words = part < parts.size() ? Words(parts[part]) : std::vector<std::string>{"0"};
        if (words.empty()) throw Mistake(line, "a head, hair or beard is missing");
        // "16 tan, 13 blond, 6" gives a blond beard, since the colour carries over from the hair;
        // "16 tan, 13" leaves the hair with the default colour.
        if (part == 1) colour = {};  // hair does not take after the skin, a beard takes after the hair
        if (words.size() > 1) colour = Find(words[1], line);
        // All three costumes share the same head.
        for (int coz = 1; coz <= 3; ++coz) DressSlots(person, coz, {slots[part]}, Number(line, words[0]), colour);
    }
}
