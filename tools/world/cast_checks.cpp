/*
 * Checks a filled game against the tables it came from and returns the complaints as sentences; an
 * empty list means that none was found. Each member is looked up in the game by name, and then
 * looks, ties and clothes are judged on the game's record, while the complaint points at the
 * member's line in the table. The helpers get a complain function and need not know about lines.
 * It has to run after the cast has entered, since numbers, houses and ties are read from the game.
 */
#include "cast_checks.h"

#include <algorithm>
#include <cmath>
#include <set>

#include "characters/appearance.h"
#include "characters/names.h"
#include "core/game_state.h"

namespace {

constexpr int adult = 18, everybody = 350;

// Goes through all three costumes, so a fault that they share, such as hair unfit for the age, is
// reported once for each.
void CheckLooks(const GameState& game, const CharacterRecord& person, const auto& complain) {
    for (int coz = 1; coz <= 3; ++coz) {
        for (int slot : {int(Slot::Head), int(Slot::Body), int(Slot::Hair)})
            if (!GenderCompatible(game, person.id, coz, slot)) complain("does not suit what lies in slot " + std::to_string(slot) + " of costume " + std::to_string(coz));
        if (!AgeCompatible(game, person.id, coz, Slot::Hair)) complain("is too young for that hair");
        if (person.charLimb[coz][Slot::Hat] > 0 && !HatHair(game, person.id, coz)) complain("cannot wear that hat on that hair");
        // Limbs up to LeftHand must all show a picture, counted from 1. Hat and beard may be 0 for
        // none and are tested apart.
        for (int limb = 1; limb <= Slot::LeftHand; ++limb)
            if (const int worn = person.charLimb[coz][limb]; worn < 1 || worn > CostumeVariants(limb)) complain("wears picture " + std::to_string(worn) + " on limb " + std::to_string(limb));
    }
    if (person.charGender == Gender::Female && person.charLimb[1][Slot::Beard] > 0) complain("has a beard");
}

/// The colour that fills most of the eye: that of the top, or of the legs below a bare chest.
std::string ClothesOf(const CharacterRecord& person) {
    // Wrestlers are compared in their ring clothes, others in what they wear on the street.
    const int coz = person.charRole == Role::Wrestler ? CostumeKind::Wrestling : CostumeKind::Casual;
    constexpr int bareChests = 5;
    // Body pictures up to 5 are bare chests, so there the legs give the colour: that of the
    // pattern if FindFlesh holds for the hips, otherwise that of the hips themselves.
    const int slot = person.charLimb[coz][Slot::Body] <= bareChests ? (FindFlesh(Slot::Hips, person.charLimb[coz][Slot::Hips]) ? Slot::HipsPattern : Slot::Hips) : Slot::Shirt;
    std::string clothes;
    for (int limb : {int(Slot::Hips), int(Slot::Body), int(Slot::RightThigh), int(Slot::RightFoot), int(Slot::Hat)}) {
        const int worn = person.charLimb[coz][limb];
        // All bare chests count as 1, so two men in the same trunks look alike even with chests 2
        // and 4. The space keeps "1 12" apart from "11 2".
        clothes += std::to_string(limb == Slot::Body && worn <= bareChests ? 1 : worn) + " ";
    }
    // Colours are rounded to tenths: 0.48 and 0.52 both become 5 and count as the same.
    for (double colour : {person.charR[coz][slot], person.charG[coz][slot], person.charB[coz][slot]}) clothes += std::to_string(std::lround(colour * 10)) + " ";
    return clothes;
}

void CheckTies(const GameState& game, const CharacterRecord& person, const auto& complain) {
    for (int slot = 1; slot <= 6; ++slot) {
        const int other = person.charRelationship[slot];
        if (other == person.id) complain("is tied to himself");
        // Only the slots up to Partner bind people to one house; friends and enemies may work
        // elsewhere.
        if (other > 0 && slot <= Relation::Partner && game.characters[other].charFed != person.charFed) complain("works with " + game.characters[other].charName + " of another house");
    }
    if (const int manager = person.charRelationship[Relation::Manager]; manager > 0 && game.characters[manager].charRole == Role::Referee) complain("is managed by a referee");
    // The first test matters, because two empty slots are equal as well.
    if (person.charRelationship[Relation::Friend] > 0 && person.charRelationship[Relation::Friend] == person.charRelationship[Relation::Enemy]) complain("is friend and enemy of the same person");
}

/// Tag titles need teams that can win them, and women somebody to team up with.
void CheckTeams(const GameState& game, const FederationRecord& fed, std::vector<std::string>& problems) {
    constexpr int wantedTeams = 4;
    int partners = 0, women = 0;
    for (const CharacterRecord& person : game.characters) {
        const int other = person.charRelationship[Relation::Partner];
        // A team counts only if each names the other. The test for 0 stands before the lookup, so
        // nobody is looked up under an empty slot.
        if (person.charFed != fed.id || other == 0 || game.characters[other].charRelationship[Relation::Partner] != person.id) continue;
        partners += 1;
        women += person.charGender == Gender::Female;
    }
    const bool hasTagTitles = fed.id != Fed::School && fed.id != Fed::Hollywood && fed.id != Fed::IronWill;
    // Both halves of a team are counted, so four teams are eight partners.
    if (hasTagTitles && partners < 2 * wantedTeams) problems.push_back(fed.fedName + " has too few teams");
    if (women < 2) problems.push_back(fed.fedName + " has no team of women");
    const int champion = fed.fedChamp[Title::TagOne];
    // With a vacant first half, the other half is not looked at.
    if (champion > 0 && game.characters[champion].charRelationship[Relation::Partner] != fed.fedChamp[Title::TagTwo]) problems.push_back(fed.fedName + " has tag champions who are no team");
}

}  // namespace

std::vector<std::string> CheckCast(const GameState& game, const std::vector<Member>& members) {
    std::vector<std::string> problems;
    if (members.size() != everybody) problems.push_back("there are " + std::to_string(members.size()) + " people in place of " + std::to_string(everybody));
    std::set<std::string> names;
    std::set<std::pair<int, std::string>> clothes;
    for (const Member& member : members) {
        // The Mistake is built only for its text with the line, and is not thrown.
        const auto complain = [&](const std::string& why) { problems.push_back(Mistake(member.line, member.person.charName + " " + why).what()); };
        const auto found = std::ranges::find(game.characters, member.person.charName, &CharacterRecord::charName);
        if (!names.insert(member.person.charName).second || found == game.characters.end()) {
            complain("is there twice");
            // Nothing more is asked of this member, as found may be the end and hold no record.
            continue;
        }
        const CharacterRecord& person = *found;
        if (person.charName != CleanName(person.charName) || person.charName.empty()) complain("has a name that the game cannot keep");
        if (person.charAge < adult) complain("is no adult");
        CheckLooks(game, person, complain);
        CheckTies(game, person, complain);
        // The house is part of the key, so the same look is allowed in two houses. Only the later
        // of two lookalikes is reported.
        if (person.charRole != Role::Referee && !clothes.emplace(person.charFed, ClothesOf(person)).second) complain("looks like somebody else of his house");
    }
    // Teams are counted only once the people themselves have passed.
    if (problems.empty())
        for (const FederationRecord& fed : game.feds) CheckTeams(game, fed, problems);
    return problems;
}
