/*
 * Shows one of several advertising pages, each with a swinging poster, slanted lines of text, a
 * button that opens a web address and one that goes on. The number of the screen picks the page;
 * SetUpAdvert stores it with the pictures, and AdvertScreen reads it back every frame, so the
 * set-up must come first. The frame counter gotim also times the way out: it runs upwards while
 * the page is read and downwards once the address was opened. LeaveAdvert serves the advert wall
 * too.
 */
#include "adverts/promotion_screen.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "ui/menus.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

// The first two are box numbers and must match the order of the boxes in SetUpAdvert, counted from
// 1. Presses count only once gotim is above the third.
constexpr int visit = 1, proceed = 2, settled = 10;

struct Page {
    std::vector<std::string_view> words;  ///< at most 24 letters a line, or the lowest leave the screen
    const char* caption;
    // A pointer to a member lets this constant table name an address whose text is looked up in
    // the running game.
    std::string OutsideLinks::* address;
    int size = 20;
};

const Page pages[] = {
    {{"Visit our web site!", "Open all night.", "Free entrance.", "No bouncers.", "Wipe your boots:", "the floor is new,", "as is the door."},
     "Visit Website", &OutsideLinks::linkWebsite, 25},
    {{"You hum it in the shower.", "Your neighbours hum it.", "Now hear it to the end:", "the Ringcraft theme,", "all seven verses of it,", "with both its chords", "and one wrong note."},
     "Hear More", &OutsideLinks::linkThemeSong},
    {{"News from the ring", "before the ring knows!", "Who signed, who limps,", "who says he's fine.", "Follow our fan page.", "The fans are friendly.", "They only throw words."},
     "Visit Website", &OutsideLinks::linkFanPage},
    {{"Coming soon to your sofa:", "headlocks from both sides!", "See every match again.", "Learn what each key does.", "And what each fist does.", "Free, like a good chair", "to the back."},
     "Watch Now", &OutsideLinks::linkVideos},
    {{"You made a wrestler:", "the hair, the boots,", "the regrettable trousers.", "Don't keep that at home!", "Film every win.", "Film every fall.", "Then show everybody."},
     "Start Sharing", &OutsideLinks::linkSocial},
    {{"The polls are open!", "One player, one vote.", "No referee will count", "to three. So tell them", "which game deserves", "the golden belt and", "a very large cake."},
     "Vote Now", &OutsideLinks::linkVote},
    {{"We keep it short.", "One line a day,", "sometimes a whole one.", "Follow us and be first", "to know what we", "should have kept", "to ourselves."},
     "Visit Website", &OutsideLinks::linkSocial},
};

constexpr int firstPage = Screen::Advert + 1;
// The screen after Screen::Advert gives page 0. The clamp keeps other numbers inside the table:
// Screen::Advert + 9 would be 8, but gives 6, the last page.
int PageNumber(const GameState& game) { return std::clamp(game.screen - firstPage, 0, static_cast<int>(std::size(pages)) - 1); }

struct Poster : ScreenMemory {
    Clip poster, ground;
    // Null until SetUpAdvert fills it; AdvertScreen follows it without a check.
    const Page* page = nullptr;
};

void SwingPoster(Picture& poster) {
    constexpr double hangs = -10;
    // From the -16 of the set-up the poster turns by 1 a frame and rests at -10 after six frames.
    poster.turn = std::min(poster.turn + 1, hangs);
}

void WriteWords(GameState& game, const Page& page) {
    constexpr double left = 375, top = 45, right = 588;
    for (int line = 0; line < static_cast<int>(page.words.size()); ++line) {
        const double x = left + 5 * line;
        DisplayText(game, game.menuTextCount + 10 + line, page.words[line], x * game.resX, (top + 30 * line) * game.resY,
                    {.size = page.size, .room = (right - x) * game.resX});
    }
}

void OpenOutlet(GameState& game, const Page& page) {
    ProduceSound(game, sProceed);
    // A negative count marks the address as opened. It bars further presses, since they need gotim
    // above 10, and AdvertScreen counts on down until it leaves for the preview.
    game.gotim = -1;
    game.OpenAddress(game.*page.address);
}

}  // namespace

void LeaveAdvert(GameState& game, Sound sound) {
    ProduceSound(game, sound);
    game.screen = Screen::Preview;
}

void SetUpAdvert(GameState& game) {
    StartScreen(game);
    ShowMenuBackground(game, game.gamMasterMode);
    auto& view = game.Own<Poster>();
    const int number = PageNumber(game);
    view.page = &pages[number];
    view.ground = PlacePicture(game, "AdvertWords", 0, 0);
    view.poster = PlacePicture(game, "Advert", 180, 200, number + 2);
    view.poster->turn = -16;
    const BoxRow boxes[] = {{BoxType::Button, 475, 310, view.page->caption}, {BoxType::Button, 475, 355, ">>> Proceed >>>"}};
    LoadMenuBoxes(game, boxes);
    LoadTextFields(game, game.menuTextCount + 20);
    game.foc = game.oldFoc = visit;
}

void AdvertScreen(GameState& game) {
    constexpr int isOpen = -10, patience = 300;
    const auto& view = game.Own<Poster>();
    StartMenuFrame(game);
    SwingPoster(*view.poster);
    WriteWords(game, *view.page);
    // The screen is remembered before anything can change it, so that the last line notices every
    // way out.
    const int ownScreen = game.screen, pressed = game.gotim > settled ? PressedBox(game) : 0;
    if (pressed == visit) OpenOutlet(game, *view.page);
    if (pressed == proceed) LeaveAdvert(game, sProceed);
    if (game.cExit > 0 && game.gotim > settled) LeaveAdvert(game, sBack);
    // After a visit the page closes ten frames later, when gotim has reached -11. Without a press
    // it closes once gotim passes 300.
    if (game.gotim < isOpen || game.gotim > patience) game.screen = Screen::Preview;
    CountDown(game.keytim);
    MenuCycle(game);
    game.gotim += game.gotim < 0 ? -1 : 1;
    if (game.screen != ownScreen) LeaveScreen(game);
}
