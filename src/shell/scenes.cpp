/*
 * Ties screen numbers to the functions that set a screen up, run its frames and, where given, tear
 * it down or keep its changes. FindScene looks a number up in the table and hands out a pointer to
 * its row. Two more entries stand outside the table and are reached by name. The table is constant
 * and lives as long as the program, so such a pointer stays good.
 */
#include "shell/scenes.h"

#include <algorithm>
#include <iterator>

#include "adverts/app_wall_screen.h"
#include "adverts/promotion_screen.h"
#include "career/desk/calendar_screen.h"
#include "career/desk/card_screen.h"
#include "career/desk/charts_screen.h"
#include "career/desk/feed_screen.h"
#include "career/desk/finances_screen.h"
#include "career/desk/new_date_screen.h"
#include "career/gym/training_screen.h"
#include "characters/profile_cards.h"
#include "contracts/contract_screen.h"
#include "core/options.h"
#include "core/screens.h"
#include "editors/character_editor.h"
#include "editors/keeping.h"
#include "editors/pose_editor.h"
#include "editors/rosters/character_select_screen.h"
#include "editors/rosters/roster_select_screen.h"
#include "editors/rosters/search_screen.h"
#include "match/match_screen.h"
#include "match/match_setup.h"
#include "match/setup/arena_screen.h"
#include "match/setup/preview_screen.h"
#include "match/setup/props_screen.h"
#include "match/setup/rules_screen.h"
#include "meetings/meeting_scene.h"
#include "meetings/meeting_screen.h"
#include "news/news_screen.h"
#include "shell/calibration_screen.h"
#include "shell/controls_screen.h"
#include "shell/delay_screen.h"
#include "shell/display_screen.h"
#include "shell/language_screen.h"
#include "shell/loader_screen.h"
#include "shell/options_screen.h"
#include "shell/title_screen.h"

// The header declares this entry and the next as extern. Without that include a const at this
// level would be private to the file, and the loader could not link to it.
const ScreenEntry loaderScene{Screen::Loader, "Loader", SetUpLoader, LoaderScreen, true};
// It has the same number as the calendar's row. In the table one of the two would hide the other,
// because the search stops at the first match, so this entry must be used by name.
const ScreenEntry delayScene{Screen::Calendar, "Delay", SetUpDelay, DelayScreen, false, nullptr, SaveAtOnce};

namespace {

// The order of the rows does not matter to the search as long as no number occurs twice. After the
// frame function come a flag, the tear-down and the function that keeps changes; a row that needs
// only a later one has to fill those before it, hence the false and nullptr. Meeting and
// Negotiations share one tear-down.
constexpr ScreenEntry scenes[] = {
    {Screen::PoseEditor, "Framer", SetUpFramer, FramerScreen, true, TearDownFramer},
    {Screen::Title, "Titles", SetUpTitles, TitleScreen},
    {Screen::Options, "Options", SetUpOptions, OptionsScreen, false, nullptr, SaveOptions},
    {Screen::Display, "Display", SetUpDisplay, DisplayScreen, false, nullptr, SaveOptions},
    {Screen::Language, "Language", SetUpLanguage, LanguageScreen},
    {Screen::Controls, "Controls", SetUpControls, ControlsScreen, false, nullptr, SaveOptions},
    {Screen::Calibration, "Calibration", SetUpCalibration, CalibrationScreen},
    {Screen::RosterSelect, "Roster Select", SetUpRosterSelect, RosterSelectScreen, false, nullptr, KeepEditedPeople},
    {Screen::CharacterSelect, "Character Select", SetUpCharSelect, CharSelectScreen, false, TearDownCharSelect, KeepEditedPeople},
    {Screen::Preview, "Match Preview", SetUpPreview, MatchPreviewScreen, false, TearDownPreview},
    {Screen::CardSelect, "Card Select", SetUpCard, CardSelectScreen},
    {Screen::Rules, "Rules Setup", SetUpRules, RulesScreen},
    {Screen::Props, "Prop Setup", SetUpProps, PropsScreen},
    {Screen::Arena, "Arena Setup", SetUpArena, ArenaScreen, false, TearDownArena},
    {Screen::Search, "Search", SetUpSearch, SearchScreen, false, nullptr, KeepEditedPeople},
    {Screen::Calendar, "Calendar", SetUpCalendar, CalendarScreen, false, RemoveProfile},
    {Screen::News, "News", SetUpNews, NewsScreen, false, TearDownNews},
    {Screen::Finances, "Finances", SetUpFinances, FinanceScreen},
    {Screen::NewDate, "NewDate", SetUpNewDate, NewDateScreen},
    {Screen::Feed, "Feed", SetUpFeed, FeedScreen, false, TearDownFeed},
    {Screen::Charts, "Charts", SetUpCharts, ChartsScreen},
    {Screen::Match, "Game", SetUpMatch, GameScreen, false, TearDownMatch},
    {Screen::Editor, "Editor", SetUpEditor, EditScreen, false, TearDownEditor, KeepEdited},
    {Screen::Training, "Training", SetUpTraining, TrainingScreen, false, TearDownTraining},
    {Screen::Meeting, "Meeting", SetUpMeeting, MeetingScreen, false, TearDownMeeting},
    {Screen::Negotiations, "Negotiations", SetUpNegotiations, ContractScreen, false, TearDownMeeting},
    {Screen::AdWall, "AdWall", SetUpAdWall, AdWallScreen, true},
    {Screen::Advert, "Advert", SetUpAdvert, AdvertScreen, true},
};

}  // namespace

const ScreenEntry* FindScene(int screen) {
    // A number above Advert is brought down to it, so a new screen with a higher number would open
    // the advert instead of its own row.
    screen = std::min<int>(screen, Screen::Advert);  // one scene for all promotion pages
    const auto found = std::find_if(std::begin(scenes), std::end(scenes), [&](const ScreenEntry& scene) { return scene.screen == screen; });
    // A number up to Advert that has no row gives null, which the caller has to check before use.
    return found == std::end(scenes) ? nullptr : found;
}
