/*
 * Runs the screen on which one member of a federation is looked at, trained, copied or chosen.
 * SetUpCharSelect lays out the strip of boxes, the card and the hints; CharSelectScreen then works
 * through a frame in a fixed order: pointer and scrolling, presses on the boxes, the card and the
 * keys, and last what is drawn. All steps share the game state: foc is the place looked at,
 * moveFoc the place being carried (0 for none), and cClick is positive while a press lasts and
 * negative on its release. A step that sets game.screen to another screen ends this one when the
 * frame is done.
 */
#include "editors/rosters/character_select_screen.h"

#include <algorithm>

#include "bodies/figure/rendering.h"
#include "career/new_career.h"
#include "characters/character_rules.h"
#include "characters/people_store.h"
#include "characters/profile_cards.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "editors/keeping.h"
#include "editors/rosters/champion_marks.h"
#include "editors/rosters/character_pick.h"
#include "editors/rosters/roster_dragging.h"
#include "editors/rosters/roster_strip.h"
#include "editors/rosters/roster_view.h"
#include "ui/access_hint.h"
#include "ui/controls/controllers.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int cardX = 375, cardY = 28, cardYTV = 33, underCard = 94;

int Focused(const GameState& game) { return MemberAt(game, game.foc); }

// ---- Set-up ----

/// Whom the screen opens with.
int FirstFocus(const GameState& game) {
    // Somebody set by the search goes before whomever the agenda would show. TearDownCharSelect
    // clears him again, so he counts for one opening.
    if (game.searchChar > 0) return game.searchChar;
    // Raised to 0 before the cast, since a negative slot would become a huge unsigned number and
    // miss the cast list.
    const auto slot = static_cast<std::size_t>(std::max(game.matchCastSlot, 0));
    switch (game.screenAgenda) {
        case Request::EditRoster: return game.editChar;
        case Request::NewCareer: return game.gamChar;
        case Request::Exhibition: return slot < game.matchCast.size() ? game.matchCast[slot] : 0;
        case Request::Tie: return game.characters[game.editChar].charRelationship[game.matchCastSlot];
        // Id 0 is nobody: PlaceOf finds no place for him, and SetUpCharSelect falls back to the
        // first one.
        default: return 0;
    }
}

/// A career that was generated for somebody else has not begun, but what was edited of him stays.
void ChooseAgain(GameState& game, int formerChoice) {
    // The answer is stored because the person is kept last, after the career has been laid aside,
    // and then only if DropCareer reported true.
    const bool cameBack = DropCareer(game);
    LayCareerAside(game);
    if (cameBack) KeepPerson(game, formerChoice);
}

void TraceOpening(GameState& game) {
    Trace(game, "Fed = " + std::to_string(game.fed));
    Trace(game, " screenAgenda=" + std::to_string(game.screenAgenda) + " editChar=" + std::to_string(game.editChar) + " searchChar=" + std::to_string(game.searchChar));
}

/// A controller's four buttons with the left one lit, beside the words under the card.
void PlaceTrainHint(GameState& game) {
    Clip& hint = game.Own<RosterView>().trainHint = PlacePicture(game, "AccessHint", 346, 0);
    // Measured from the card, so LoadProfile has to come before this. The picture stays hidden
    // until WriteUnderCard finds that the focused person can be trained.
    hint->y = game.gProfile->y + underCard * game.resY;
    hint->turn = -90;
    hint->Scale((game.resX + game.resY) / 2 * 0.75);
    hint->visible = false;
}

/// Until the first frame has written the names, nothing is seen but the hall.
void CoverWithMask(GameState& game) {
    // Takes the frame of the background already shown, so the cover looks like the hall itself.
    // ShowMenuBackground must therefore have run. EndFrame takes the cover away after the first
    // frame.
    game.gStartMask = PlacePicture(game, "MenuBG", 0, 0, game.gBGClip->frame);
    game.gStartMask->depth = RosterLayer::mask;
}

// ---- The pointer ----

void FollowPointer(GameState& game) {
    const double x = game.inputQueue.PointerX(), y = game.inputQueue.PointerY();
    // Outside the stage the last position inside it stays in force.
    if (x < 0 || y < 0 || x > game.screenWidth || y > game.screenHeight) return;
    game.cMouseX = Whole(x);
    game.cMouseY = Whole(y);
}

/// Counts how long a press is held still; a release is over.
void CountPress(GameState& game) {
    constexpr int still = 20;
    // Cleared at the end of the frame, so every step of one frame can see a release and none of
    // the next frame sees it again. The count grows only while the pointer stays near the press
    // point, which is what IsHeldStill in the dragging code waits for.
    if (game.cClick < 0) game.cClick = 0;
    if (game.cClick > 0 && ReachedCord(game.cMouseX, game.cMouseY, game.cMouseSX, game.cMouseSY, still)) game.cClick += 1;
}

// ---- What the player does ----

void RunBack(GameState& game) {
    // Ignored while somebody is carried, so a drag has to end before the screen can be left this
    // way.
    if (game.moveFoc == 0 && GoesBack(game)) game.screen = WayBackFromCharacters(game);
}

/// Whom the booker can send to the gym: his own people, when they are there and fit.
bool TakesOrders(const GameState& game, const CharacterRecord& person) {
    // Both are needed: the career of a booker, and the roster on show being that of the player's
    // own character.
    const bool ownHouse = game.gamMode == Career::Booker && game.fed == game.characters[game.gamChar].charFed;
    return ownHouse && person.id > 0 && person.charVacant == 0 && person.charInjured == 0;
}

void Train(GameState& game, CharacterRecord& person, int stat) {
    ProduceSound(game, sBrowse);
    // 0 stands for no training. The card is rewritten and the person kept at once, so nothing has
    // to be saved on leaving.
    person.charTraining = stat;
    UpdateProfile(game, person.id);
    KeepPerson(game, person.id);
}

/// He tells people what to train by pressing on the card. A press is one order; who goes on holding it gives the next after a while.
void ChooseTraining(GameState& game) {
    constexpr int aSecond = 15;
    int& rest = game.Own<RosterView>().orderTim;
    // Runs down while the press lasts and drops to 0 as soon as it ends, so a new press is never
    // held up by the last one. After an order it stands at 15 and the next is possible when it has
    // run out, 15 frames later.
    rest = game.cClick > 0 ? std::max(rest - 1, 0) : 0;
    CharacterRecord& person = game.characters[Focused(game)];
    if (!TakesOrders(game, person)) return;
    const double aside = game.cMouseX - game.gProfile->x;
    const bool onRows = aside >= -75 * game.resX && aside <= 120 * game.resX;
    if (game.cClick <= 0 || !TakesInput(game) || rest > 0 || !onRows) return;
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) {
        // The rows stand 10 units apart and each reaches 5 up and down. With resY 1 and the card
        // at y 28, stat 3 is centred on 58 and takes presses from about 53 to 63.
        if (!Reached(game.cMouseY, game.gProfile->y + stat * 10 * game.resY, Whole(5 * game.resY))) continue;
        game.keytim = 5;
        rest = aSecond;
        // Pressing the quality that is already trained stops the training.
        Train(game, person, person.charTraining == stat ? 0 : stat);
    }
}

/// Without a pointer the left button walks down the card instead, and past its end to nothing.
bool TrainsByButton(const GameState& game) {
    // While this holds, PickByController gives way; otherwise one press of the button would both
    // change the training and choose the person.
    return LeadsByFocus(game) && game.moveFoc == 0 && MenuPad(game).padButtonA > 0 && TakesOrders(game, game.characters[Focused(game)]);
}

void ChooseNextTraining(GameState& game) {
    if (!TrainsByButton(game) || !TakesInput(game)) return;
    CharacterRecord& person = game.characters[Focused(game)];
    // From no training (0) the walk starts at Strength; one step past Toughness it returns to 0.
    const int next = std::max<int>(person.charTraining + 1, Stat::Strength);
    game.keytim = 5;
    Train(game, person, next > Stat::Toughness ? 0 : next);
}

/// The access button is one of those that confirm elsewhere; here it leads to the other rosters.
void PickByController(GameState& game) {
    if (TrainsByButton(game)) return;
    if (LeadsByFocus(game) && HasSettled(game) && game.cAccess == 0 && ButtonPressed(game)) SelectCharacter(game, Focused(game));
}

/// A click on the sign of the federation.
void OpenRosters(GameState& game) {
    const bool pressed = (game.cClick > 0 && LiesOn(*game.gFed[0], game.cMouseSX, game.cMouseSY)) || game.cAccess > 0;
    // An earlier step of the same frame may already have chosen somebody and changed the screen;
    // that choice must not be overwritten. While somebody is carried, the sign belongs to
    // DropOnSign.
    if (!pressed || game.moveFoc > 0 || !HasSettled(game) || game.screen != Screen::CharacterSelect) return;
    if (!MayChangeRoster(game)) return RefuseChoice(game);
    ProduceSound(game, sBack);
    game.screen = Screen::RosterSelect;
}

// ---- An author's keys ----

void Copy(GameState& game, int character) {
    game.clipChar = character;
    Trace(game, "Copied " + game.characters[character].charName + " to clipboard");
}

void Paste(GameState& game, int character) {
    CopyCharacter(game, game.clipChar, character);
    PartFromOtherHouses(game, game.characters[character]);
    Trace(game, "Pasted " + game.characters[game.clipChar].charName);
}

void PasteMoves(GameState& game, int character) {
    CopyMoves(game, game.clipChar, character);
    Trace(game, "Pasted " + game.characters[game.clipChar].charName + "'s moves");
}

void UseClipboard(GameState& game) {
    // Indexed by the number key itself, so entry 0 is only a filler.
    constexpr void (*keys[])(GameState&, int) = {nullptr, Copy, Paste, PasteMoves};
    for (int key = 1; key <= 3; ++key) {
        // The pause set after an action also ends this loop's work: with keys 1 and 2 held
        // together, only the copy is made.
        if (game.keyNum[key] <= 0 || game.keytim > 0 || Focused(game) == 0) continue;
        // Pasting needs somebody copied before; 0 means the clipboard is empty.
        if (key > 1 && game.clipChar == 0) return RefuseChoice(game);
        keys[key](game, Focused(game));
        // Copying changes nobody, so only the two kinds of pasting are kept.
        if (key > 1) KeepPerson(game, Focused(game));
        ProduceSound(game, sClick);
        game.keytim = 10;
    }
}

// ---- What is seen ----

std::string ForWeeks(const char* state, int weeks) { return state + std::string(" for ") + CountWeeks(weeks); }

const char* HowToTrain(const GameState& game) {
    if (!LeadsByFocus(game)) return "Press a quality to train it";
    // With a gamepad the lit picture beside the words shows which button is meant, so the letter
    // is left out.
    return game.optGamepad > 0 ? "Train a quality" : "A: train a quality";
}

/// Nobody begins as the one who books the house already.
const char* AskWhoToBe(const GameState& game, const CharacterRecord& person) {
    if (person.id != game.feds[game.fed].fedBooker) return "Who will you be?";
    return game.gamMode == Career::Booker ? "Hands over to you: pick another" : "Books the shows: pick another";
}

/// What the card does not tell: that an edit is only in memory, and how somebody is in a career.
void WriteUnderCard(GameState& game, const CharacterRecord& person) {
    constexpr int red = 0xFF6655, trained = 0x00DDFF, white = 0xFFFFFF;
    const auto write = [&](const std::string& words, int colour) {
        // The three texts beyond those of the boxes have fixed numbers: 1 for the rail, 2 for the
        // words over the sign, 3 for these. LoadStrip reserves ten.
        DisplayText(game, game.menuTextCount + 3, words, 400 * game.resX, game.gProfile->y + underCard * game.resY, {.size = 12, .colour = colour, .centred = true, .room = 160 * game.resX});
    };
    Picture& button = *game.Own<RosterView>().trainHint;
    // Hidden anew each frame, because the branches below return or end early and just the last one
    // shows it.
    button.visible = false;
    const bool editsFreely = game.gamMode == Career::None && game.screenAgenda == Request::EditRoster;  // a career asks what to do
    if (editsFreely && !ArePeopleSaved(game)) return write("Could not be saved", Ink::amber);
    if (game.gamMode == Career::None) return;
    if (game.screenAgenda == Request::NewCareer) return write(AskWhoToBe(game, person), white);
    // The first state that fits is the one told, so absence hides an injury, and both hide the
    // words about contracts and training. An injury with no time left still reads as one week.
    if (person.charVacant > 0) write(ForWeeks("Away", person.charVacant), white);
    else if (person.charInjured > 0) write(ForWeeks("Injured", std::max(person.charInjuryTime, 1)), red);
    else if (game.screenAgenda == Request::Hire && person.id != game.gamChar) write(TakesOrders(game, person) ? "Pick to end the contract" : "Pick to offer a contract", white);
    else if (TakesOrders(game, person) && person.charWorked > 0) write("Has worked tonight", white);
    else if (TakesOrders(game, person)) {
        write(HowToTrain(game), trained);
        button.visible = game.optGamepad > 0;
    }
}

void PresentFocused(GameState& game) {
    // Drawn anew only when the focus has changed. Set-up and ExchangePlaces put oldFoc to 0 to
    // force it, the latter because another person then stands at the same place.
    if (game.foc != game.oldFoc && Focused(game) > 0) {
        UpdateProfilePortrait(game, 1, Focused(game));
        UpdateProfilePortrait(game, 2, game.players[2].pChar);
        UpdateProfile(game, Focused(game));
    }
    // TakePress compares foc with oldFoc for its sound, so this may only catch up after the boxes
    // have taken their presses.
    game.oldFoc = game.foc;
}

void EndFrame(GameState& game) {
    if (game.gotim == 0) game.gStartMask = {};
    game.gotim += 1;
    CountDown(game.keytim);
    CountPress(game);
}

}  // namespace

void SetUpCharSelect(GameState& game) {
    // Read before ChooseAgain, which gives up the career and needs to know whom it was generated
    // for.
    const int first = FirstFocus(game);
    if (game.screenAgenda == Request::NewCareer) ChooseAgain(game, first);
    TraceOpening(game);
    StartScreen(game);
    ShowMenuBackground(game, game.gamMode);
    ShowBackArrow(game);
    game.cDoubleClick = game.cDoubleClickTim = game.moveFoc = game.oldFoc = 0;
    LoadStrip(game);
    // The boxes must exist by now. Whoever is not in this roster leaves the focus on the first
    // place.
    game.foc = std::max(PlaceOf(game, first), 1);
    SlideToFocus(game);
    PlaceBoxes(game);
    LoadProfile(game, Focused(game), cardX, game.optTV > 0 ? cardYTV : cardY, CardLogo::Beside, true);
    PlaceTrainHint(game);
    if (MayChangeRoster(game)) PlaceAccessHint(game, 237, game.optTV > 0 ? 24 : 19);
    DepthSorting(game);
    CoverWithMask(game);
    game.PreparePictures();
}

void CharSelectScreen(GameState& game) {
    StartMenuFrame(game);
    FollowPointer(game);
    // Comes after FollowPointer, since a tilted stick replaces the pointer's position with its
    // own.
    DragByStick(game);
    RunBack(game);
    ChooseTraining(game);
    ChooseNextTraining(game);
    ScrollStrip(game);
    // The focus goes back to the carried box each frame, and TakeBoxPresses moves it to the box
    // beneath the pointer. ScrollStrip stands before this because it still needs last frame's
    // target.
    if (game.moveFoc > 0) game.foc = game.moveFoc;
    CountDown(game.cDoubleClickTim);
    // Presses are tested against the drawn boxes, so these must already lie where this frame's
    // scrolling has put them.
    PlaceBoxes(game);
    TakeBoxPresses(game);
    PickByController(game);
    CrownByKey(game, Focused(game));
    PresentFocused(game);
    WriteUnderCard(game, game.characters[Focused(game)]);
    UseClipboard(game);
    OpenRosters(game);
    DropOnSign(game);
    // After DropOnSign, which still needs moveFoc to know who was let go.
    EndDrag(game);
    ShowBoxes(game);
    ShowDrag(game);
    MoveProfileFigures(game);
    EndFrame(game);
    if (game.screen == Screen::CharacterSelect) return;
    // Choosing somebody for a new career leads to the editor; the career is generated on the way
    // out, while the choice is still at hand. Going back generates nothing.
    if (game.screenAgenda == Request::NewCareer && game.screen == Screen::Editor) GenerateCareer(game);
    LeaveScreen(game);
}

void TearDownCharSelect(GameState& game) {
    RemoveProfile(game);
    game.searchChar = 0;
}
