/*
 * Gives people their moves, stance, taunts, music, light and stats from the style they fight in
 * and their own tastes. The constructor reads the styles and looks up each move in them at once,
 * so a misspelt one shows even if nobody uses that style. For a person, Rate sets the stats and
 * Teach the rest; both only read the styles and draw from the chance handed in. The table of
 * purposes ties a word in the text files to the moves allowed for it and to the fields it fills.
 */
#include "fighting_styles.h"

#include <algorithm>
#include <span>

#include "characters/move_pools.h"
#include "moves/move_names.h"

namespace {

// The place in this list is what charLight stores: "Red" is 7. A new light in the middle would
// renumber those behind it.
constexpr const char* lights[] = {"Normal", "Blackout", "Dark", "Fast Disco", "Smooth Disco", "Fast Murkiness", "Smooth Murkiness", "Red", "Green", "Blue", "Pink", "Yellow", "White"};

/// What a list of moves is for: who offers them and where they are kept.
struct Purpose {
    const char* key;
    std::span<const int> (*pool)();
    // The pointers lead into the record itself, so they are for use at once, before it is moved or
    // copied.
    std::vector<int*> (*places)(CharacterRecord&);
};
std::vector<int*> Moves(CharacterRecord& person, std::initializer_list<int> slots) {
    std::vector<int*> places;
    for (int slot : slots) places.push_back(&person.charMove[slot]);
    return places;
}
// The places run from 4 down to 2, so the first wish goes to place 4.
std::vector<int*> Holds(CharacterRecord& person, int end) { return {&person.charGroundMove[end][4], &person.charGroundMove[end][3], &person.charGroundMove[end][2]}; }

// Teach goes through the rows in this order and each may draw from the same chance, so moving a
// row changes the moves people get. A new row is enough for a new purpose: IsTaste, the
// constructor and Teach all read this table.
const Purpose purposes[] = {
    {"quick", LibMove, [](CharacterRecord& person) { return Moves(person, {1, 2, 3, 4}); }},
    {"run", LibRunMove, [](CharacterRecord& person) { return Moves(person, {MoveSlot::Run}); }},
    {"throw", LibMove, [](CharacterRecord& person) { return Moves(person, {6, 8, MoveSlot::CircleOneWay, MoveSlot::CircleOtherWay}); }},
    {"lift", LibMove, [](CharacterRecord& person) { return Moves(person, {9, 10, 11, 12}); }},
    {"finish", LibMove, [](CharacterRecord& person) { return Moves(person, {MoveSlot::Special}); }},
    {"counter", LibMove, [](CharacterRecord& person) { return Moves(person, {MoveSlot::Momentum}); }},
    {"head", [] { return LibGroundMove(1); }, [](CharacterRecord& person) { return Holds(person, 1); }},
    {"legs", [] { return LibGroundMove(2); }, [](CharacterRecord& person) { return Holds(person, 2); }},
    {"punch", [] { return LibAttack(0); }, [](CharacterRecord& person) { return std::vector{&person.charAttack[0], &person.charAttack[1]}; }},
    {"low", [] { return LibAttack(2); }, [](CharacterRecord& person) { return std::vector{&person.charAttack[2]}; }},
    {"big", [] { return LibAttack(3); }, [](CharacterRecord& person) { return std::vector{&person.charAttack[3]}; }},
    {"charge", [] { return LibAttack(4); }, [](CharacterRecord& person) { return std::vector{&person.charAttack[4]}; }},
    {"dive", [] { return LibAttack(5); }, [](CharacterRecord& person) { return std::vector{&person.charAttack[5]}; }},
    {"stomp", [] { return LibCrush(1); }, [](CharacterRecord& person) { return std::vector{&person.charCrush[1], &person.charCrush[2]}; }},
    {"drop", [] { return LibCrush(3); }, [](CharacterRecord& person) { return std::vector{&person.charCrush[3], &person.charCrush[4]}; }},
    {"splash", [] { return LibCrush(5); }, [](CharacterRecord& person) { return std::vector{&person.charCrush[5]}; }},
};

// The name is sought only among the moves offered for the purpose; a real move of another kind is
// refused too.
int FindMove(std::span<const int> pool, const std::string& name, const SourceLine& line) {
    const auto found = std::ranges::find_if(pool, [&](int id) { return MoveName(id) == name; });
    if (found == pool.end()) throw Mistake(line, "\"" + name + "\" is no move for this");
    return *found;
}

std::map<std::string, int> ReadNumbered(const std::string& file) {
    std::map<std::string, int> numbered;
    // The number stands first in the line and the name after it; the map turns this round. If a
    // name is repeated, the last number holds.
    for (const SourceLine& line : ReadLines(file)) numbered[line.Rest()] = Number(line, line.Key());
    return numbered;
}

/// His own tastes in their order, then those of the style in any.
std::vector<std::string> Wishes(const std::string& key, const Tastes& own, const Tastes& style, Random& chance) {
    std::vector<std::string> wishes, common;
    if (const auto found = own.find(key); found != own.end()) wishes = found->second;
    if (const auto found = style.find(key); found != style.end()) common = found->second;
    // Shuffles from the end, swapping each place with one drawn from those not yet settled. The
    // style's list is a copy, so the style itself keeps its order for the next person.
    for (std::size_t left = common.size(); left > 1; --left) std::swap(common[left - 1], common[chance.Below(static_cast<int>(left))]);
    // With A as his own and B, A, C from the style, the result is A, then B and C in either order.
    for (std::string& wish : common)
        if (std::ranges::find(wishes, wish) == wishes.end()) wishes.push_back(std::move(wish));
    return wishes;
}

int FindNumbered(const std::map<std::string, int>& names, const std::string& name, const SourceLine& line) {
    const auto found = names.find(name);
    if (found == names.end()) throw Mistake(line, "nothing is called \"" + name + "\"");
    return found->second;
}

template <class List>
int FindPlace(const List& list, const std::string& name, const SourceLine& line) {
    // Compares text even where the list holds plain char pointers, since the name is a
    // std::string.
    const auto found = std::ranges::find(list, name);
    if (found == std::end(list)) throw Mistake(line, "nothing is called \"" + name + "\"");
    return static_cast<int>(found - std::begin(list));
}

}  // namespace

FightingStyles::FightingStyles(const std::string& folder) : taunts(ReadNumbered(folder + "/taunts.txt")), themes(ReadNumbered(folder + "/music.txt")) {
    Style* style = nullptr;
    // The pointer stays good while more styles are added, since a map does not move its entries. A
    // style named twice is not begun anew: emplace keeps the first, and further lines add to it.
    for (const SourceLine& line : ReadLines(folder + "/styles.txt"))
        if (!line.indented) style = &styles.emplace(line.text, Style{{}, line}).first->second;
        else if (!style || !IsTaste(line.Key())) throw Mistake(line, "a style has no \"" + line.Key() + "\"");
        else {
            style->tastes[line.Key()] = ListOf(line);
            for (const Purpose& purpose : purposes)
                if (line.Key() == purpose.key)
                    for (const std::string& move : style->tastes[line.Key()]) FindMove(purpose.pool(), move, line);
        }
}

// Music is parted by semicolons, so that a title may contain a comma.
std::vector<std::string> FightingStyles::ListOf(const SourceLine& line) { return Split(line.Rest(), line.Key() == "music" ? ';' : ','); }

bool FightingStyles::IsTaste(const std::string& key) {
    constexpr std::string_view others[] = {"stats", "stance", "walk", "taunts", "music", "light"};
    // These words have no pool of moves; all others come from the purposes.
    return std::ranges::find(others, key) != std::end(others) || std::ranges::any_of(purposes, [&](const Purpose& purpose) { return key == purpose.key; });
}

const FightingStyles::Style& FightingStyles::Find(const std::string& name, const SourceLine& line) const {
    const auto found = styles.find(name);
    if (found == styles.end()) throw Mistake(line, "no style is called " + name);
    return found->second;
}

void FightingStyles::Teach(CharacterRecord& person, const std::string& name, const Tastes& own, Random& chance, const SourceLine& line) const {
    const Style& style = Find(name, line);
    const auto wishes = [&](const char* key) {
        std::vector<std::string> list = Wishes(key, own, style.tastes, chance);
        // An empty list ends here, blamed on the style's line, so the code below can take the
        // first wish and divide by the list's size.
        if (list.empty()) throw Mistake(style.line, std::string("the style offers no ") + key);
        return list;
    };
    for (const Purpose& purpose : purposes) {
        const std::vector<std::string> list = wishes(purpose.key);
        const std::vector<int*> places = purpose.places(person);
        // Wishes go round when there are fewer than places: two for "quick" fill its four as A, B,
        // A, B. With more wishes than places, those at the end go unused, so his own come first.
        for (std::size_t place = 0; place < places.size(); ++place) *places[place] = FindMove(purpose.pool(), list[place % list.size()], line);
    }
    LearnCommonMoves(person);

    person.charStance = Number(line, wishes("stance")[0]);
    person.charWalk = Number(line, wishes("walk")[0]);
    const std::vector<std::string> poses = wishes("taunts");
    for (int taunt = 1; taunt <= 4; ++taunt) person.charTaunt[taunt] = FindNumbered(taunts, poses[taunt - 1 % poses.size()], line);
    // The first wish is his own favourite if he has one, otherwise a random one of the style's.
    person.charTheme = FindNumbered(themes, wishes("music")[0], line);
    person.charLight = FindPlace(lights, wishes("light")[0], line);
}

void FightingStyles::Rate(CharacterRecord& person, const std::string& name, int popularity, int ability, Random& chance, const SourceLine& line) const {
    const Style& style = Find(name, line);
    const auto offsets = style.tastes.find("stats");
    // The offsets come from the style alone and are counted here, not when the styles are read, so
    // a style without them fails only when somebody uses it.
    if (offsets == style.tastes.end() || offsets->second.size() != 5) throw Mistake(style.line, "a style has five stats, from strength to toughness");
    // Keeps all that is set here within 50 to 99; a person's own "stats" line is written later and
    // does not pass through this.
    const auto rate = [&](int stat, int value) { person.charStat[stat] = std::clamp(value, 50, 99); };
    rate(Stat::Popularity, popularity);
    // Ability 80 with an offset of 10 and a draw of 4 gives 94; ability 95 with the same would be
    // 109 and is cut to 99. The offsets stand in the order of the stats from Strength on.
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat)
        rate(stat, ability + Number(style.line, offsets->second[stat - Stat::Strength]) + chance.Rnd(-4, 4));
    // Heels centre on 70 and others on 78, so the alignment must be known before this is called.
    rate(Stat::Attitude, (person.charHeel == Alignment::Heel ? 70 : 78) + chance.Rnd(-15, 15));
    rate(Stat::Happiness, 74 + chance.Rnd(-14, 14));
}
