/*
 * Makes up names for characters and texts for the signs in the crowd, out of the word tables and
 * the names already on the roster. GenerateName draws a complete table name first and now and then
 * returns a mix of other people's names instead; GiveOwnName repeats that, through CleanName,
 * while somebody else bears the name. GenerateSign works alike: a table phrase is the fallback,
 * and during a match somebody's name or move may take its place.
 */
#include "characters/names.h"

#include <algorithm>

#include "characters/names_table.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "moves/move_names.h"
#include "ui/formatting.h"

namespace {

/// By which somebody can be called: "The", "El" and "La" are no names.
std::string FirstWord(std::string_view name) {
    // Each article is tried once, in this order: "The El X" loses both, "La The X" only the first.
    for (const std::string_view article : {"The ", "El ", "La "})
        if (name.starts_with(article)) name.remove_prefix(article.size());
    return ShortName(name, NamePart::First);
}
std::string LastWord(const std::string& name) { return ShortName(name, NamePart::Last); }

template <class List>
std::string Draw(GameState& game, const List& list) {
    return std::string(RndArray(game, list, 0));
}

const std::string& AnyName(GameState& game) { return game.characters[Rnd(game, 1, game.no_chars)].charName; }

/// Somebody else of the same gender; after many tries, whoever was drawn last.
const CharacterRecord& DrawIdol(GameState& game, const CharacterRecord& person) {
    // The last one drawn can be the person themselves. The roster must hold somebody, which
    // GenerateName checks before it calls.
    int idol = 0;
    for (int tries = 0; tries < mostTries; ++tries) {
        idol = Rnd(game, 1, game.no_chars);
        if (idol != person.id && game.characters[idol].charGender == person.charGender) break;
    }
    return game.characters[idol];
}

std::string OwnName(GameState& game, bool woman) {
    if (Rnd(game, 0, 3) == 0) return Draw(game, textNickName);
    // Drawn in a statement of its own, because `+` does not fix which operand is evaluated first,
    // and the same random sequence could then give another name.
    const std::string first = woman ? Draw(game, textFemaleName) : Draw(game, textFirstName);
    return first + " " + Draw(game, textSurname);
}

// ---- Signs ----

const CharacterRecord& DrawStar(GameState& game) {
    // With 4 wrestlers among 6 players, slots 5 and 6 send the search to the whole roster, where
    // School and IronWill are passed over.
    const int slot = Rnd(game, 1, game.no_plays);
    if (slot <= game.no_wrestlers) return game.characters[game.players[slot].pChar];
    int character = 0;
    for (int tries = 0; tries < mostTries; ++tries) {
        character = Rnd(game, 1, game.no_chars);
        const int fed = game.characters[character].charFed;
        if (fed != Fed::School && fed != Fed::IronWill) break;
    }
    return game.characters[character];
}

std::string WithAffix(GameState& game, const std::string& text, const std::string& name) {
    constexpr const char* after[] = {" sucks", " rules", " stinks", " FTW", " loses", " wins"};
    constexpr const char* before[] = {"Fear ", "Marry me ", "Screw ", "Go "};
    // Six endings, four beginnings and five phrases share 15 outcomes: 7 gives before[1], "Marry
    // me ".
    const int affix = Rnd(game, 0, 14);
    if (affix <= 5) return text + after[affix];
    if (affix <= 9) return before[affix - 6] + text;
    if (affix == 10) return FirstWord(name) + " tripped " + FirstWord(name);
    if (affix == 11) return "Come on " + text;
    if (affix == 12) return "I came to see " + text;
    return text + (affix == 13 ? " HOF" : " RIP");
}

std::string NameSign(GameState& game, int size, int style) {
    const CharacterRecord& star = DrawStar(game);
    std::string text = star.charName;
    if (!text.empty() && text != " " && size < 3) {
        if (style == 1) text = FirstWord(star.charName);
        if (style == 2) text = LastWord(star.charName);
    }
    // A shortened name gets an affix from size 2 up, a full name only at size 3.
    if ((style > 0 && size > 1) || (style == 0 && size > 2)) text = WithAffix(game, text, star.charName);
    // In 3 of 11 cases a move's name replaces all that was built above.
    const int move = Rnd(game, 0, 10);
    if (move <= 1) return MoveName(star.charMove[MoveSlot::Special]);
    if (move == 2) return MoveName(star.charMove[Rnd(game, 1, 12)]);
    return text;
}

std::string WithMark(GameState& game, const std::string& text) {
    const int mark = Rnd(game, 0, 8);
    if (mark <= 2) return text + "!";
    if (mark == 3) return text + "?";
    if (mark == 4) return "#" + text;
    return mark == 5 ? "@" + text : text;
}

}  // namespace

std::string GenerateName(GameState& game, int character) {
    const CharacterRecord& person = game.characters[character];
    const bool woman = person.charGender == Gender::Female;
    const std::string name = OwnName(game, woman);
    if (game.no_chars < 1) return name;  // the world is still empty
    const CharacterRecord& idol = DrawIdol(game, person);
    // Of 31 outcomes men mix names in six, 0 to 5, and women in two, 3 and 5.
    const int mix = Rnd(game, 0, 30);
    if (FirstWord(idol.charName).empty()) return name;
    if (mix <= 2 && !woman) return FirstWord(idol.charName) + " " + LastWord(AnyName(game));
    if (mix == 4 && !woman) return FirstWord(idol.charName) + " " + FirstWord(AnyName(game));
    if (mix != 3 && mix != 5) return name;
    const std::string last = LastWord(AnyName(game));
    return last + " " + (mix == 3 ? FirstWord(AnyName(game)) : LastWord(AnyName(game)));
}

void GiveOwnName(GameState& game, int character) {
    CharacterRecord& person = game.characters[character];
    const auto isTaken = [&](const CharacterRecord& other) { return other.id != character && other.charName == person.charName; };
    // A name that nobody shares is left alone. After the last try the new name stays, even if it
    // is taken.
    for (int tries = 0; tries < mostTries && std::ranges::any_of(game.characters, isTaken); ++tries)
        person.charName = person.charSlogan = CleanName(GenerateName(game, character));
}

void Rename(CharacterRecord& person, const std::string& name) {
    // Both tests need the old name, so charName changes last: when "Bram Kovarek" becomes "Silas
    // Loxtell", a slogan "Kovarek" becomes "Loxtell".
    if (person.charSlogan == person.charName) person.charSlogan = name;
    else if (person.charSlogan == LastWord(person.charName)) person.charSlogan = LastWord(name);
    person.charName = name;
}

std::string GenerateSign(GameState& game, int size) {
    std::string text;
    if (size <= 1) text = Draw(game, textSign1);
    else if (size == 2) text = Draw(game, textSign2);
    else if (size == 3) text = Draw(game, textSign3);
    if (game.screen != Screen::Match) return text;
    const int style = Rnd(game, 0, 8);
    // In a match 2 of 9 small signs name somebody, and 3 of 9 larger ones.
    const bool namesSomebody = style == 1 || style == 2 || (style == 0 && size > 1);
    return namesSomebody ? WithMark(game, NameSign(game, size, style)) : text;
}

std::string CleanName(std::string_view name) {
    constexpr std::size_t mostBytes = 4 * longestName;  // the widest letters take four
    std::string clean;
    int letters = 0;
    for (char byte : name) {
        // The cast matters: where char is signed, bytes from 128 up are negative and would pass
        // for control characters, which would drop letters outside ASCII.
        if (byte == '|' || static_cast<unsigned char>(byte) < ' ' || byte == 127) continue;
        // Stops as the 25th letter begins, before it is added, so the 24th keeps its bytes.
        if (clean.size() == mostBytes || (StartsLetter(byte) && ++letters > longestName)) break;
        clean += byte;
    }
    return clean;
}

std::string ForGender(const CharacterRecord& person, const char* his, const char* hers) { return person.charGender == Gender::Female ? hers : his; }
