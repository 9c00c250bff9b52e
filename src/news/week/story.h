#pragma once
#include <functional>
#include <vector>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "news/pages.h"
#include "news/wording.h"

/// The words in which the week's stories are written: docs/stories.md. A row is a number, what stands on the cover, and what happens, in this order:
///
///     {17, "Condition Worsens", NeedLonger, Says("{name}'s injury is worse than first thought. ..."), Happiness(-1)},
///
/// What stands before Says has happened when the words are written.
namespace Weekly {

struct Story;

/// A story while it happens.
struct News {
    GameState& game;
    const Story& story;
    int who = 0, other = 0;  ///< whom it is about, and the second on the cover
    int page = 0;

    CharacterRecord& Person() const { return game.characters[who]; }
    CharacterRecord& Other() const { return game.characters[other]; }
    FederationRecord& House() const { return game.feds[game.fed]; }  ///< whose week is told; hardly ever another than his own
    NewsArticle& Page() const { return game.articles[page]; }
};

using Finder = int (*)(const News&);
using Test = bool (*)(const News&);
using Deed = void (*)(const News&);

/// One thing after another. Before there is a page, each has to succeed.
struct Step {
    std::function<bool(News&)> does;
    bool beforePage = false;
};

enum class Stand { SideBySide, Facing, BackToBack };               ///< friends, rivals, and those who part
enum class Clothes { CasualFirst, CasualSecond, CasualBoth };
enum class Sound { Boo = Crowd::Boo, Excitement = Crowd::Excite, Applause = 9, Silence = -1, Cash = -2 };

struct Story {
    int event;
    const char* headline = "{name}";  ///< with one text on the cover his name is it
    Titles subline;
    std::vector<Step> steps;
    std::vector<Word<News>> words;

    template <class... Parts>
    Story(int event, const Parts&... parts) : event(event) { (Take(parts), ...); }

private:
    void Take(const char* title);
    void Take(const Titles& titles) { subline = titles; }
    void Take(const Step& step) { steps.push_back(step); }
    void Take(const Word<News>& word) { words.push_back(word); }
    void Take(Deed deed);
    void Take(Stand);
    void Take(Clothes);
    void Take(Sound);
};
using Stories = std::vector<Story>;

// ---- Who. Where nobody is found there is no news ----

Step About(Finder);      ///< whom the story finds itself
Step With(Finder);       ///< the second on the cover
Step With(int tie);      ///< With(Relation::RealFriend)
Step PerhapsWith(Finder);
/// Of several rows with a number the first that applies is told.
Step If(Test);

// ---- What is said: one of the texts. Of several Says the first that applies ----

Step Write(std::vector<const char*> texts, std::function<bool(News&)> applies);
template <class... Texts>
Step Says(const char* text, const Texts*... more) { return Write({text, more...}, nullptr); }
template <class... Texts>
Step Says(const Step& condition, const char* text, const Texts*... more) { return Write({text, more...}, condition.does); }
/// A word of the story's own: Where("{height}", HeightOf)
inline Word<News> Where(const char* mark, std::string (*says)(const News&)) { return {mark, says}; }

// ---- What it does to him, as the page will show it. By so much, or by something between two numbers: Popularity(1, 5) ----

Step Change(int stat, int least, int most);
inline Step Popularity(int least, int most) { return Change(Stat::Popularity, least, most); }
inline Step Attitude(int least, int most) { return Change(Stat::Attitude, least, most); }
inline Step Happiness(int least, int most) { return Change(Stat::Happiness, least, most); }
inline Step Popularity(int by) { return Popularity(by, by); }
inline Step Attitude(int by) { return Attitude(by, by); }
inline Step Happiness(int by) { return Happiness(by, by); }
Step Health(int value);
Step InPose(int number);

using enum Stand;
using enum Clothes;
using enum Sound;

// ---- What several stories need ----

bool IsPlayer(const News&, int character);
bool IsHeel(const News&);
bool IsElsewhere(const News&);     ///< the second belongs to another house
bool IsAwayForWeeks(const News&);  ///< his injury takes more than one
/// Of somebody whom the page is not about. He may have one of his own in this magazine, which must not undo it.
void ChangeOther(CharacterRecord& other, int stat, int by);

/// Draws until somebody suits. `may` always holds; after so many tries the last who may is taken, suited or not, and 0 when there was none.
template <class Draw, class May, class Suits>
int Choose(int tries, Draw draw, May may, Suits suits) {
    int last = 0;
    for (int number = 1; number <= tries; ++number) {
        const int drawn = draw();
        if (drawn <= 0 || !may(drawn)) continue;
        last = drawn;
        if (suits(drawn, number)) break;
    }
    return last;
}
/// The same where a rule gives no end: 0 when nobody came in a thousand.
template <class Draw, class May>
int ChooseOnly(Draw draw, May may) {
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int drawn = draw(); drawn > 0 && may(drawn)) return drawn;
    return 0;
}

}  // namespace Weekly

using namespace Weekly;  // only stories include this
