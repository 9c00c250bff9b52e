/*
 * Turns the rows of a script into finished text. WordsOf chooses the language of a row, and
 * Complete copies one line and puts text in place of each word in braces. Say looks that word up,
 * first among the fixed words, then among the scene's own, then among the controls, and last as a
 * person, whom About and Pronoun describe.
 */
#include "promos/script_texts.h"

#include <cctype>

#include "career/dates.h"
#include "career/titles.h"
#include "characters/names.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "promos/control_names.h"
#include "promos/script.h"
#include "ui/formatting.h"

using namespace Script;

namespace {

struct Name { std::string_view word; Who who; };
// The same seven words stand in `people` in script_row.h, which measures the lines at compile
// time. One added only there would pass that check, but FindWho would answer Nobody for it.
constexpr Name names[] = {{"A1", A1}, {"A2", A2}, {"A3", A3}, {"A4", A4}, {"player", Player}, {"visitor", Visitor}, {"other", Other}};

Who FindWho(std::string_view word) {
    for (const Name& name : names)
        if (name.word == word) return name.who;
    return Nobody;
}

std::string NameOf(const GameState& game, int character) { return character > 0 ? game.characters[character].charName : "somebody"; }
/// While nobody has the post, the letters still come from somewhere. So they do where he stands in the ring himself and speaks.
std::string BookerOf(const Talk& talk, int fed) {
    const int booker = FindBooker(talk.game, fed);
    const bool isAway = talk.game.screen != Screen::Match || MayBeOther(talk, booker);
    return booker > 0 && isAway ? NameOf(talk.game, booker) : "the office";
}

std::string Pronoun(const CharacterRecord& person, std::string_view form) {
    // Looked up by the masculine form, so a script writes {A1.his} for women too. Both him and his
    // become her.
    constexpr struct { const char *his, *hers; } pronouns[] = {{"he", "she"}, {"him", "her"}, {"his", "her"}, {"He", "She"}, {"His", "Her"}};
    for (const auto& pronoun : pronouns)
        if (form == pronoun.his) return ForGender(person, pronoun.his, pronoun.hers);
    return {};
}

std::string About(const Talk& talk, Who who, std::string_view form) {
    const CharacterRecord& person = talk[who];
    if (form.empty()) return NameOf(talk.game, talk.Char(who));
    if (form == "fed") return talk.game.feds[person.House()].fedName;
    if (form == "booker") return BookerOf(talk, person.House());
    if (form == "mate") return NameOf(talk.game, talk.Char(who == Player ? PlayersMate : VisitorsMate));
    if (form == "title") return DescribeTitle(talk.game, person.id);
    if (form == "salary") return Dollars(person.charSalary);
    if (form == "age") return std::to_string(person.charAge);
    return Pronoun(person, form);
}

// The order matters: {salary} is found here and gives negSalary, while {A1.salary} falls through
// to About and gives that person's charSalary.
std::string Say(const Talk& talk, std::string_view word) {
    const GameState& game = talk.game;
    if (word == "sum") return Dollars(game.negPayOff);
    if (word == "salary") return Dollars(game.negSalary);
    if (word == "weeks") return CountWeeks(game.negContract);
    if (word == "fed") return game.feds[talk.House()].fedName;
    if (word == "booker") return BookerOf(talk, talk.House());
    if (word == "aim") return DisplayFigure(game.gamTarget);
    if (word == "deadline") return DescribeDate(game, game.gamDeadline, -1);
    for (const OwnWord& own : talk.scene.extras.words)
        if (word.starts_with('*') && word.substr(1) == own.name) return own.says(talk);
    if (const std::string control = ControlName(game, word); !control.empty()) return control;
    // Without a dot both positions are clamped to the length, so A1 leaves an empty form, which
    // means the name. In A1.his the dot is at 2 and the form begins at 3.
    const std::size_t dot = std::min(word.find('.'), word.size());
    return About(talk, FindWho(word.substr(0, dot)), word.substr(std::min(dot + 1, word.size())));
}

/// After this. What stands for a name does not always begin with a capital.
bool OpensSentence(std::string_view before) {
    const std::size_t last = before.find_last_not_of(' ');
    return last == before.npos || before[last] == '.' || before[last] == '!' || before[last] == '?';
}

}  // namespace

// Only the first half decides: a translation without a second half is returned as it is, with no
// English to fill the gap.
const Line& WordsOf(const GameState& game, const Row& row) {
    const Line& translated = row.lines[game.optLanguage];
    return translated.first ? translated : row.lines[Language::English];
}

std::string Complete(const Talk& talk, const char* line, const char* before) {
    std::string complete;
    for (std::string_view rest = line ? line : ""; !rest.empty();) {
        // In "Hi {A1.he}!" from is 3 and to is 9, so the word is A1.he and "!" remains. Without a
        // brace both are the length, and the whole rest is copied.
        const std::size_t from = std::min(rest.find('{'), rest.size()), to = std::min(rest.find('}', from), rest.size());
        complete += rest.substr(0, from);
        // While nothing has been written yet, the line above decides, so a sentence that runs on
        // from it gets no capital.
        const bool opens = OpensSentence(complete.empty() && before ? before : complete);
        std::string word = from < to ? Say(talk, rest.substr(from + 1, to - from - 1)) : "";
        // The cast is needed because toupper is undefined for negative values, which the bytes of
        // accented letters can be.
        if (opens && !word.empty()) word[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(word[0])));
        complete += word;
        rest.remove_prefix(std::min(to + 1, rest.size()));
    }
    return complete;
}
