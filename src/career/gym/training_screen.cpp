/*
 * Runs the gym as a screen. SetUpTraining places the people, the props and the hidden menu;
 * TrainingScreen then works through one frame at a time, from the greeting to the menu, into a
 * drill and back. screenPage says which of these is on, and matchPromo whether the trainer is
 * speaking. Whoever sets go to something other than zero ends the visit, and Leave chooses the
 * next screen at the end of that frame. TearDownTraining clears up the people and the depth list.
 */
#include "career/gym/training_screen.h"

#include "bodies/animation.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"
#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/gym/gym.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "match/gimmick_ids.h"
#include "match/match_rules.h"
#include "promos/speech.h"
#include "promos/speech_bubble.h"
#include "ui/controls/controllers.h"
#include "ui/menus.h"
#include "ui/navigation.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

// Positions in the list of boxes below, counted from 1; moving a row means changing these too.
constexpr int sparring = 6, method = 7;
constexpr double beforePeople = 5e5;
namespace Way { enum : int { Back = -1, Tired = 1, Spar = 2 }; }  // go
constexpr BoxRow boxes[] = {
    {BoxType::Button, 495, 80, "Strength"}, {BoxType::Button, 495, 120, "Skill"}, {BoxType::Button, 495, 160, "Agility"}, {BoxType::Button, 495, 200, "Stamina"},
    {BoxType::Button, 495, 240, "Toughness"}, {BoxType::Button, 495, 290, "Sparring"}, {BoxType::ValueBeside, 168, 361, "Method"}};

// ---- Who is there ----

/// His manager before his partner before the booker of his house; without any of them he trains alone.
int FindTrainer(const GameState& game, const CharacterRecord& trainee) {
    for (int relation : {Relation::Manager, Relation::Partner})
        if (trainee.charRelationship[relation] > 0) return trainee.charRelationship[relation];
    // His own number as the answer tells BringPeople that nobody is there to train him.
    const int booker = FindBooker(game, trainee.House());
    return booker > 0 ? booker : trainee.id;
}

void PlacePerson(GameState& game, int slot, double x, double y, int dir) {
    PlayerRecord& body = game.players[slot];
    LoadPlayer(game, slot);
    body.pX = x;
    body.pY = body.pGround = body.pZ = body.pFilterZ = y;
    body.pDir = dir;
    // The limbs must have their places before the dumbbells are hung on them.
    RenderFrame(game, body);
}

void BringPeople(GameState& game) {
    // In a wrestler's career he trains himself; the other modes use the character chosen before.
    if (game.gamMode == Career::Wrestler) game.editChar = game.gamChar;
    game.no_plays = 2;
    game.players.SetCount(2);
    game.players[1].pChar = game.editChar;
    game.players[2].pChar = FindTrainer(game, game.characters[game.editChar]);
    const double floor = 220 * game.resY * 1.5;
    const bool alone = game.players[1].pChar == game.players[2].pChar;
    PlacePerson(game, 1, 300 * game.resX, floor, -1);
    // Without a trainer the second body is still loaded, but far outside the picture, so the loops
    // over the players need no exception.
    PlacePerson(game, 2, alone ? -1000 : 100 * game.resX, alone ? -1000 : floor - 5, 1);
    game.players[1].pHolding = 0;
}

void RunPeople(GameState& game, Gym& gym) {
    for (PlayerRecord& body : game.players) {
        ManageAnimations(game, body);
        RenderFrame(game, body);
        FacialExpressions(game, body);
    }
    // The dumbbells follow limbs that were just rendered, and their new depth has to be known
    // before the sorting.
    HoldTrainingProps(game, 1);
    DepthSorting(game);
    gym.background->depth = backgroundDepth;
}

// ---- The menu ----

void FadeMusic(GameState& game) {
    // A quarter of the chosen volume: at 80 the music sinks to 0.2, while Leave brings back 0.8.
    // During a drill it fades on to silence, and afterwards it climbs back to the quiet level.
    const double quiet = game.optMusicVol / 400.0, step = 0.025;
    if (game.chThemeVol > quiet) game.chThemeVol -= step;
    if (OnDrill(game)) game.chThemeVol = std::max(game.chThemeVol - step, 0.0);
    else if (game.chThemeVol < quiet) game.chThemeVol += step;
    ChangeMusicVol(game, game.chThemeVol);
}

void ShowBoxes(GameState& game, bool shown) {
    for (MenuBoxRecord& box : game.menuBoxes) {
        box.menuActive = shown ? 1 : -1;
        box.menuBox->visible = shown;
        // A click left in a hidden box would otherwise count when the menu opens again.
        if (!shown) box.menuClicked = 0;
    }
}

/// A pupil of the school, or a guest when none of them has time; never tonight's opponent.
int FindSparringPartner(GameState& game) {
    const int opponent = BookedOpponent(game, game.gamDate);
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int pupil = DrawMember(game, Fed::School); pupil > 0 && pupil != game.editChar && pupil != opponent) return pupil;
    // After mostTries failed draws somebody else is sought, again neither the trainee nor
    // tonight's opponent. Zero or less means that nobody was found.
    return TakeWhoIsLeft(game, {.house = Fed::School, .beside = game.editChar, .busy = opponent, .joinsCast = false});
}

void AskForSparring(GameState& game, Gym& gym) {
    // Kept in Gym because Leave reads it at the end of the frame.
    gym.sparringPartner = FindSparringPartner(game);
    ProduceSound(game, gym.sparringPartner > 0 ? sProceed : sBlock);
    if (gym.sparringPartner > 0) game.go = Way::Spar;
    else game.keytim = 10;
}

void ChooseFromMenu(GameState& game, Gym& gym) {
    game.optTraining = Whole(BrowseOption(game, method, game.optTraining, {1, 5, 0, 1}));
    game.menuBoxes[method].menuVariable = game.textTraining[game.optTraining];
    // The method box only changes its value above and starts nothing.
    const int box = game.keytim <= 0 ? PressedBox(game) : 0;
    if (box == 0 || box == method) return;
    // Strength is box 1 and page 2, Toughness box 5 and page 6, so a drill's page is one more than
    // its box.
    if (box < sparring) return ChooseDrill(game, box + 1);
    AskForSparring(game, gym);
}

void RunMenu(GameState& game, Gym& gym) {
    const bool open = game.screenPage == GymPage::Menu;
    ShowBoxes(game, open);
    if (!open) {
        // The back arrow fades away within about ten frames of the menu closing.
        game.menuArrow[0]->alpha = std::max(game.menuArrow[0]->alpha - 0.1, 0.0);
        return;
    }
    if (LeadsByFocus(game)) NavigateMenu(game);
    // Going back wins over a box pressed in the same frame.
    if (GoesBack(game)) game.go = Way::Back;
    else ChooseFromMenu(game, gym);
}

// ---- Leaving ----

void GiveControl(GameState& game) {
    if (game.gamMode != Career::Booker || game.optControl <= 0) return;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot)
        if (game.players[slot].pChar == game.editChar) game.matchPlayer = slot, game.players[slot].pControl = game.optControl;
}

/// Behind closed doors and for nothing but the exercise.
void PrepareSparring(GameState& game, int partner) {
    constexpr int largeHall = 1, arena = 8, smallHall = 2;
    // The two big halls give way to the small one; other backgrounds stay.
    if (game.arenaBackground == largeHall || game.arenaBackground == arena) game.arenaBackground = smallHall;
    GetMatchRules(game, game.fed == Fed::IronWill ? int(Preset::ShootFight) : int(Preset::OneOnOne));
    // These come after GetMatchRules so that they have the last word over the preset.
    game.matchLegit = 0;
    game.matchTimeLim = game.optLength;
    AddGimmick(game, Gimmick::EmptyArena);
    CastMatch(game, game.editChar, partner);
    // Looks for the trainee among the slots, so the cast must be complete.
    GiveControl(game);
    game.screen = Screen::Match;
    game.screenAgenda = 0;
}

void Leave(GameState& game) {
    const bool books = game.gamMode == Career::Booker;
    // The usual way out, to the roster for a booker and to the calendar for the others.
    // PrepareSparring below replaces it with the match.
    game.screen = books ? Screen::CharacterSelect : Screen::Calendar;
    if (books) game.screenAgenda = Request::EditRoster;
    // Must be set before PrepareSparring, which picks the rules by it.
    game.fed = game.characters[game.editChar].House();
    // On the way to sparring the menu music is not started again; otherwise it returns at full
    // chosen volume.
    if (game.go == Way::Spar) PrepareSparring(game, game.Own<Gym>().sparringPartner);
    else PlayMenuTheme(game), ChangeMusicVol(game, game.optMusicVol / 100.0);
    LeaveScreen(game);
}

}  // namespace

void SetUpTraining(GameState& game) {
    StartScreen(game);
    ResetDepth(game);
    game.camZoom = 1.5;
    auto& gym = game.Own<Gym>();
    gym.background = PlacePicture(game, "GymBG", 0, 0);
    gym.background->depth = backgroundDepth;
    BringPeople(game);
    // HoldTrainingProps reaches into both clips, so they must be loaded before it.
    LoadDumbbells(game, gym);
    HoldTrainingProps(game, 1);
    for (Clip& drop : gym.sweat) {
        drop = PlacePicture(game, "SweatDrop", 0, 0);
        drop->visible = false;
    }
    ShowBackArrow(game);
    game.menuArrow[0]->alpha = 0;
    game.menuArrow[0]->depth = beforePeople;
    LoadMenuBoxes(game, boxes);
    LoadTextFields(game, game.menuTextCount + 10);
    gym.gTrainMeter = PlacePicture(game, "TrainingMeter", 130, game.optTV > 0 ? 356 : 361);
    gym.gTrainMeter->visible = false;
    if (game.optTV > 0) gym.gTrainMeter->scaleX *= 0.9;
    game.foc = 1;
    game.matchPromo = 0;
    // Together with the cleared matchPromo this lets TrainingScreen start the greeting.
    game.screenPage = GymPage::Greeting;
    const int stroke = game.trainChance;  // stays as it was
    Reset<Drill>(game);
    game.trainChance = stroke;
    LoadSpeechBubble(game);
    // The boxes stay hidden until the greeting is over and the page turns to the menu.
    ShowBoxes(game, false);
}

// The menu runs before the drill, so a choice takes effect in the same frame. The people come
// after both, and are drawn in the state that these have left them.
void TrainingScreen(GameState& game) {
    auto& gym = game.Own<Gym>();
    ResetText(game);
    FadeMusic(game);
    RunMenu(game, gym);
    CountDown(game.keytim);
    if (game.screenPage == GymPage::Menu) MenuCycle(game);
    RunDrill(game, gym);
    RunPeople(game, gym);
    // The greeting waits until gotim reaches 10. While the trainer speaks matchPromo is not zero,
    // which keeps it from starting again.
    if (game.screenPage == GymPage::Greeting && game.gotim >= 10 && game.matchPromo == 0) TriggerPromo(game, 1);
    ManagePromos(game);
    game.gotim += 1;
    if (game.cClick < 0) game.cClick = 0;
    // Comes last, so the frame is finished before the screen changes, whoever asked to leave.
    if (game.go != 0) Leave(game);
}

void TearDownTraining(GameState& game) {
    RemovePlayers(game);
    // No speech from the gym may run on into the next screen.
    game.matchPromo = 0;
    ResetDepth(game);
}
