/*
 * Judges which pictures suit a character and rewrites the three costumes of a record, where each
 * slot holds a variant number and a colour. The judgements compare a worn variant with the number
 * ranges of the appearance tables. Changes of costume put the variants in place first and settle
 * afterwards what depends on them: the torso for the gender, the hat against the hair, and last
 * the skin. Bare skin has no colour of its own but takes it from the head, so ConsistentSkin has
 * to follow whatever bares or swaps a limb. Character 0 serves as a stored self and as the
 * editor's draft.
 */
#include "characters/appearance.h"

#include <cstdio>

#include "characters/appearance_table.h"
#include "characters/character_rules.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/trace.h"
#include "meetings/meeting_topics.h"

namespace {

// Skin rules hold only up to this slot. LibraryOf clamps higher slots to its last entry, so a hat
// asked about here would be judged as a hand.
constexpr int bodyLimbs = Slot::LeftHand, anyVariant = 1;
// Variants that stripping puts on. All of them stand in the skin lists, so ConsistentSkin colours
// them. Torso 4 also counts as fat, so stripping twice gives the same body.
constexpr int underwear = 3, bareFeet = 1, bareArm = 1, womansBareArm = 15, athleticTorso = 1, fatTorso = 4, sportsBra = 6;
constexpr int skinColouredHat = 34;
constexpr int coverHimself = 970;  // pose

// Variant and colour travel together. Source and target may be the same record, as in CopyLimb,
// because ColourOf returns a copy before anything is painted.
void CopySlot(const CharacterRecord& source, int sourceCoz, int sourceSlot, CharacterRecord& target, int targetCoz, int targetSlot) {
    target.charLimb[targetCoz][targetSlot] = source.charLimb[sourceCoz][sourceSlot];
    PaintSlot(target, targetCoz, targetSlot, ColourOf(source, sourceCoz, sourceSlot));
}

/// A woman's open jackets show a dark top, which the picture draws; its colour follows the torso.
bool HasDarkTop(int torso) { return torso == 76 || torso == 78 || torso == 80; }

// These three slots stay with the person when only the clothes are copied.
bool IsOwnLook(int slot) { return slot == Slot::Head || slot == Slot::Hair || slot == Slot::Beard; }
bool IsHeadSlot(int slot) { return IsOwnLook(slot) || slot == Slot::Hat; }

// A torso without an entry stays as it is. For a woman torso 1 becomes 6 or 7, while 13 has 8
// twice and so takes no random draw.
int SwapTorso(GameState& game, int gender, int torso) {
    for (const appearance::Swap& swap : appearance::TorsoSwaps(gender)) {
        if (swap.from != torso) continue;
        return swap.to != swap.orTo && game.random.OneIn(2) ? swap.orTo : swap.to;
    }
    return torso;
}

// Only hips and feet decide; torso and arms are not looked at.
bool StandsBare(const CharacterRecord& person, int coz) {
    const auto& worn = person.charLimb[coz];
    return worn[Slot::Hips] == underwear && worn[Slot::RightFoot] == bareFeet && worn[Slot::LeftFoot] == bareFeet;
}

/// Somebody who is stripped for a talk backstage.
bool IsStrippedInMeeting(const GameState& game, const PlayerRecord& body) {
    if (game.screen != Screen::Meeting) return false;
    // A topic counts only together with its career, since wrestlers and bookers have separate
    // lists of topics.
    const bool wrestles = game.gamMode == Career::Wrestler, books = game.gamMode == Career::Booker;
    if (wrestles && game.negTopic == WrestlersTopic::StolenClothes) return body.id == game.matchPlayer;
    const bool visitorStrips = (wrestles && game.negTopic == WrestlersTopic::VisitorsStolenClothes) || (books && game.negTopic == BookersTopic::StolenClothes);
    return visitorStrips && body.id == game.negVisitor;
}

}  // namespace

Colour ColourOf(const CharacterRecord& person, int coz, int slot) {
    return {person.charR[coz][slot], person.charG[coz][slot], person.charB[coz][slot]};
}

void PaintSlot(CharacterRecord& person, int coz, int slot, const Colour& colour) {
    person.charR[coz][slot] = colour.red;
    person.charG[coz][slot] = colour.green;
    person.charB[coz][slot] = colour.blue;
}

// One variant goes into every slot given, so the slots should share their numbering, as a left and
// a right limb do.
void DressSlots(CharacterRecord& person, int coz, std::initializer_list<int> slots, int variant, const Colour& colour) {
    for (int slot : slots) {
        person.charLimb[coz][slot] = variant;
        PaintSlot(person, coz, slot, colour);
    }
}

int CostumeVariants(int slot) { return appearance::Variants(slot); }

std::string CostumeArt(int limb, int variant) {
    // Hips have 48 variants, so 99 falls back to 1, whose art number is 8: "Hips08". Variant 4
    // gives "Hips01".
    if (variant < 1 || variant > CostumeVariants(limb)) variant = anyVariant;
    char name[24];
    std::snprintf(name, sizeof name, "%s%02d", appearance::Family(limb), appearance::ArtNumber(limb, variant));
    return name;
}

bool FindFlesh(int limb, int c) { return appearance::Lists(appearance::SkinVariants(limb), c); }
bool FatBody(int body) { return appearance::Lists(appearance::fatTorsos, body); }

bool HairBase(int hair) {
    // Zero is even too, so it needs its own test. 102 is based and 101 is not; from 103 on only
    // the list counts, so 105 is and 104 is not.
    if (hair <= 102) return hair > 0 && hair % 2 == 0;
    return appearance::Lists(appearance::basedHair, hair);
}

int HeadType(const GameState& game, int character, int coz) {
    return appearance::HeadTypeOf(game.characters[character].charLimb[coz][Slot::Head]);
}

// Fails only when the hat covers and the hair is big: hat 5 goes with hair 12 but not with hair
// 13. Hat 0 is in no range and so goes with any hair.
bool HatHair(const GameState& game, int character, int coz) {
    const auto& worn = game.characters[character].charLimb[coz];
    return !appearance::Lists(appearance::coveringHats, worn[Slot::Hat]) || !appearance::Lists(appearance::coveredHair, worn[Slot::Hair]);
}

bool HidesHair(int hat) { return appearance::Lists(appearance::closedMasks, hat); }

bool GenderCompatible(const GameState& game, int character, int coz, int limb) {
    using namespace appearance;
    const CharacterRecord& person = game.characters[character];
    const bool woman = person.charGender == Gender::Female;
    const int worn = person.charLimb[coz][limb];
    switch (limb) {
        // Women have a list of what suits and men one of what does not, so a head may suit both.
        // Head 32 is for women only, 1 for men only, 22 for either.
        case Slot::Head: return woman ? Lists(womenHeads, worn) : !Lists(menNotHeads, worn);
        case Slot::Hair: return Lists(woman ? womenHair : menHair, worn);
        case Slot::Body: return !Lists(woman ? womenNotTorsos : menNotTorsos, worn);
        default: return true;
    }
}

bool AgeCompatible(const GameState& game, int character, int coz, int limb) {
    const CharacterRecord& person = game.characters[character];
    // Eighteen still counts as young. Slots other than hair suit any age.
    if (limb != Slot::Hair || person.charAge > 18) return true;
    return !appearance::Lists(appearance::grownUpHair, person.charLimb[coz][limb]);
}

Colour SeenColour(const GameState& game, int character, int coz, int slot) {
    constexpr Colour paleSkin{0.98, 0.78, 0.62};
    const CharacterRecord& person = game.characters[character];
    const Colour shade = ColourOf(person, coz, slot);
    // Cloth shows its stored colour. For skin the stored colour is only a shade, multiplied with
    // the pale skin and, on the head, with the tint of its type.
    if (slot > bodyLimbs || !FindFlesh(slot, person.charLimb[coz][slot])) return shade;
    // ConsistentSkin has already multiplied the tint into the other limbs, and a second time would
    // darken them. With head type 1 and a head of red 1, a limb stores 0.7, and both show 0.98 *
    // 0.7 = 0.686.
    const appearance::Tint tint = appearance::SkinTint(slot == Slot::Head ? HeadType(game, character, coz) : 0);  // other limbs took it over
    return {paleSkin.red * tint.red * shade.red, paleSkin.green * tint.green * shade.green, paleSkin.blue * tint.blue * shade.blue};
}

// `coz` only chooses the head that sets the colour; the skin of all three costumes is repainted.
void ConsistentSkin(GameState& game, int character, int coz) {
    CharacterRecord& person = game.characters[character];
    const Colour head = ColourOf(person, coz, Slot::Head);
    const appearance::Tint tint = appearance::SkinTint(HeadType(game, character, coz));
    // A head of type 1 with red 0.5 gives limbs of 0.35.
    const Colour skin{tint.red * head.red, tint.green * head.green, tint.blue * head.blue};
    for (int costume = 1; costume <= 3; ++costume) {
        // The head is left out because it is the source: painted with its own tinted colour, it
        // would change again at each call.
        for (int limb = 1; limb <= bodyLimbs; ++limb)
            if (limb != Slot::Head && FindFlesh(limb, person.charLimb[costume][limb])) PaintSlot(person, costume, limb, skin);
        // This hat follows the skin at nine tenths, so a skin of 0.35 gives 0.315.
        if (person.charLimb[costume][Slot::Hat] == skinColouredHat)
            PaintSlot(person, costume, Slot::Hat, {0.9 * skin.red, 0.9 * skin.green, 0.9 * skin.blue});
    }
}

void ConformToGender(GameState& game, int character, int coz) {
    CharacterRecord& person = game.characters[character];
    auto& worn = person.charLimb[coz];
    // Kept because the torso is overwritten next, and both branches below need to know what it
    // was.
    const int before = worn[Slot::Body];
    worn[Slot::Body] = SwapTorso(game, person.charGender, before);
    if (person.charGender == Gender::Female) {
        for (int arm : {Slot::RightBicep, Slot::LeftBicep})
            if (worn[arm] == bareArm) worn[arm] = womansBareArm;
        // Painted only when the swap has just brought the dark top, so a woman who already wore
        // one keeps its colour.
        if (HasDarkTop(worn[Slot::Body]) && worn[Slot::Body] != before) PaintSlot(person, coz, Slot::Body, {0.25, 0.25, 0.25});
    } else if (HasDarkTop(before)) {
        // The stored colour belonged to the dark top. The man's torso, 22 in place of 76 for
        // instance, would be tinted by it, so it goes back to white.
        PaintSlot(person, coz, Slot::Body, {1, 1, 1});
    }
}

// Without `appearance` the clothes are fitted to the target's gender and hair. Limbs still bring
// the source's skin colour, so the caller runs ConsistentSkin afterwards, as CopyCostumes does.
void CopyCostume(GameState& game, int sourceChar, int sourceCoz, int targetChar, int targetCoz, bool appearance) {
    const CharacterRecord& source = game.characters[sourceChar];
    CharacterRecord& target = game.characters[targetChar];
    Trace(game, "Copying " + source.charName + "'s #" + std::to_string(sourceCoz) + " costume to " + target.charName);
    for (int slot = 1; slot <= Slot::count; ++slot)
        if (appearance || !IsOwnLook(slot)) CopySlot(source, sourceCoz, slot, target, targetCoz, slot);
    // A full copy needs no fitting because head and hair come along. What character 0 keeps goes
    // back unchanged, where a torso swap could alter it.
    if (appearance || sourceChar == 0) return;
    ConformToGender(game, targetChar, targetCoz);
    // The target kept his own hair, so the copied hat may not sit on it and is then taken off.
    if (!HatHair(game, targetChar, targetCoz)) target.charLimb[targetCoz][Slot::Hat] = 0;
}

void CopyCostumes(GameState& game, int sourceChar, int targetChar) {
    for (int coz = 1; coz <= 3; ++coz) CopyCostume(game, sourceChar, coz, targetChar, coz, false);
    // Once after the loop is enough, since it paints all three costumes from the head of the
    // first.
    ConsistentSkin(game, targetChar, 1);
}

void GrowMuscles(CharacterRecord& person) {
    constexpr int widest = Limits::width.last, trunk = 5, arms = 10;
    auto& widths = person.charScale;
    widths[Slot::Body] = std::min(widths[Slot::Body] + trunk, widest);
    // Hips may trail the torso by one trunk step at most. Where the limit allows it, a torso of
    // 100 grows to 105, and hips of 90 are raised to 100. The legs then take the same width
    // outright; otherwise they stay as they are.
    if (const int slimmest = widths[Slot::Body] - trunk; widths[Slot::Hips] < slimmest) {
        widths[Slot::Hips] = slimmest;
        for (int leg = Slot::RightThigh; leg <= Slot::LeftFoot; ++leg) widths[leg] = slimmest;
    }
    for (int arm = Slot::RightBicep; arm <= Slot::LeftHand; ++arm) widths[arm] = std::min(widths[arm] + arms, widest);
}

bool IsStripped(const CharacterRecord& person) { return person.charLimb[CostumeKind::Wrestling][Slot::Hips] == underwear; }

// Works by order: a later line overrides an earlier one for women, and the loops rely on legs and
// arms, and likewise the pads, having consecutive slot numbers.
void StripCostume(GameState& game, int character, int coz) {
    CharacterRecord& person = game.characters[character];
    auto& worn = person.charLimb[coz];
    const bool woman = person.charGender == Gender::Female;
    worn[Slot::Hips] = underwear;
    // Torsos 1 to 5 stay. Above that the build is kept: 54 is fat and becomes 4, while 20 becomes
    // 1.
    if (worn[Slot::Body] > 5) worn[Slot::Body] = FatBody(worn[Slot::Body]) ? fatTorso : athleticTorso;
    if (woman) worn[Slot::Body] = sportsBra;
    for (int limb = Slot::RightThigh; limb <= Slot::LeftHand; ++limb) worn[limb] = 1;
    // Has to follow the loop, which sets the upper arms to 1 for everybody.
    if (woman) worn[Slot::RightBicep] = worn[Slot::LeftBicep] = womansBareArm;
    for (int pad = Slot::RightElbowPad; pad <= Slot::LeftKneePad; ++pad) worn[pad] = 0;
    worn[Slot::Hat] = 0;
    // Last, because the limbs just bared still carry the colours of their clothes.
    ConsistentSkin(game, character, coz);
}

void CopyLimb(GameState& game, int character, int sourceCoz, int sourceLimb, int targetCoz, int targetLimb, int editorBody) {
    CharacterRecord& person = game.characters[character];
    // Widths exist for parts of the body only, and they belong to the person and not to a costume,
    // so a copied limb changes its width in all three.
    if (editorBody > 0 && sourceLimb <= bodyLimbs && targetLimb <= bodyLimbs) {
        person.charScale[targetLimb] = person.charScale[sourceLimb];
        ReplaceLimb(game, game.players[editorBody], targetLimb, person.charLimb[sourceCoz][sourceLimb]);
    }
    CopySlot(person, sourceCoz, sourceLimb, person, targetCoz, targetLimb);
}

void CopyColour(GameState& game, int character, int coz, int sourceLimb, int targetLimb) {
    CharacterRecord& person = game.characters[character];
    PaintSlot(person, coz, targetLimb, ColourOf(person, coz, sourceLimb));
}

void DepictNaked(GameState& game, PlayerRecord& body) {
    const CharacterRecord& person = game.characters[body.pChar];
    // Wrestling and casual clothes must both be gone, and he must be in one of the two; a later
    // costume covers him.
    const bool hasNothingElse = body.pCostume <= CostumeKind::Casual && StandsBare(person, CostumeKind::Wrestling) && StandsBare(person, CostumeKind::Casual);
    // For somebody robbed in the meeting the casual costume alone decides. In all other cases the
    // pose is left as it was.
    const bool isRobbed = IsStrippedInMeeting(game, body) && StandsBare(person, CostumeKind::Casual);
    if (hasNothingElse || isRobbed) body.pAnimFrame = coverHimself;
}

// Compares the draft in character 0 with the character himself. Colours are free. The same new hat
// in all three costumes costs 25 once, and with a new theme 1025.
int FindCostumeChanges(const GameState& game, int character) {
    constexpr int garment = 25, theme = 1000, lighting = 250;
    const CharacterRecord &draft = game.characters[0], &person = game.characters[character];
    int price = 0;
    for (int coz = 1; coz <= 3; ++coz)
        for (int slot = 1; slot <= Slot::count; ++slot) {
            const int worn = draft.charLimb[coz][slot];
            // Head, hair, beard and hat are paid for in the first costume only, as long as the
            // others match it.
            const bool sameAsInRing = coz > 1 && IsHeadSlot(slot) && worn == draft.charLimb[1][slot];
            // An empty slot in the draft is free, so taking something off costs nothing.
            if (worn > 0 && worn != person.charLimb[coz][slot] && !sameAsInRing) price += garment;
        }
    if (draft.charTheme > 0 && draft.charTheme != person.charTheme) price += theme;
    if (draft.charLight > 0 && draft.charLight != person.charLight) price += lighting;
    return price;
}
