/*
 * Replaces English words in the game state by their Chinese or Japanese counterpart, in place.
 * Both entry points pass single strings to Translate, which looks for an exact match in the table
 * and leaves the string alone when there is none.
 */
#include "ui/translation.h"

#include <algorithm>
#include <iterator>

#include "core/game_state.h"
#include "ui/translation_table.h"

namespace {

constexpr int translatedScreens[] = {Screen::Title, Screen::Options, Screen::Display, Screen::Calendar, Screen::Match, Screen::Editor};

void Translate(std::string& text, int language) {
    const auto found = std::find_if(translations.begin(), translations.end(), [&](const Translation& one) { return one.english == text; });
    if (found != translations.end()) text = language == Language::Chinese ? found->chinese : found->japanese;
}

}  // namespace

void TranslateText(GameState& game) {
    // Translate knows just two target columns and would take the Japanese one for English.
    if (game.optLanguage == Language::English) return;
    for (std::vector<std::string>* words : {&game.textGender, &game.textRole, &game.textAllegiance, &game.textDemeanour, &game.textOnOff, &game.textLevel,
                                            &game.textLength, &game.textTagControl, &game.textControl, &game.textMeters, &game.textCrowd})
        for (std::string& word : *words) Translate(word, game.optLanguage);
}

void TranslateMenus(GameState& game) {
    // Captions on a screen outside the list stay as they were built.
    const bool translated = std::find(std::begin(translatedScreens), std::end(translatedScreens), game.screen) != std::end(translatedScreens);
    for (MenuBoxRecord& box : game.menuBoxes)
        if (translated) Translate(box.menuTitle, game.optLanguage);
}
