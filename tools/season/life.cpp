/*
 * Lives a career without a human hand, and looks for states that must not occur. LiveWeek presses
 * its way through the screens until the date has changed and the calendar is back; LetWeekPass
 * moves the world on without a show. Both return the first fault as text, and an empty text when
 * they find none. Input goes through the game's queue, and Frame plays the frames, so money,
 * tally, opened pages and speeches are watched there. Restart starts the game anew from the same
 * folder and compares it with the one before.
 */
#include "life.h"

#include <stdexcept>

#include "bodies/anim.h"
#include "career/finances.h"
#include "career/new_career.h"
#include "career/weekly_tick.h"
#include "characters/transfers.h"
#include "core/helpers.h"
#include "diary.h"
#include "match/scene_cast.h"
#include "match/simulated_result.h"
#include "meetings/hand_over.h"
#include "missions_at_work.h"
#include "news/weekly_news.h"
#include "promos/choices.h"
#include "promos/promo_catalogue.h"
#include "shell/start_up.h"
#include "stage/input.h"
#include "ui/screen_flow.h"

namespace {

// 54,000 frames, an hour at 15 frames a second.
constexpr int hour = 15 * 60 * 60;  // frames

// The wanted screen and the scene that runs must both be the calendar, because game.screen can be
// set before the scene follows. The career must be saved as well.
bool IsThere(const GameState& game) { return game.scene && game.scene->screen == Screen::Calendar && game.screen == Screen::Calendar && game.gamSaved == 1; }

std::string Name(const CharacterRecord& person) { return person.charName + " (" + std::to_string(person.id) + ")"; }

}  // namespace

// ---- Living ----

Life::Life(int mode, int character, std::uint64_t seed, std::string folder) : mode(mode), seed(seed), folder(std::move(folder)) {
    Start();
    Begin(character);
}

void Life::Begin(int character) {
    careers += 1;
    // GenerateCareer gets nothing but the game, so mode and character have to be in it first.
    game->gamMode = mode;
    game->gamChar = character;
    GenerateCareer(*game);
    KeepCareer(*game);
    if (OpenHandOver(*game)) BeWelcomed();
    else OpenCalendar();
}

// Goes on in the same world with another wrestler. He must belong to a house after Fed::Legends
// and not be its booker; the school will do only for a wrestler's career. The draw lasts until
// somebody fits, so the world must hold such a person.
void Life::BeginAnother() {
    const auto hasBusiness = [&](int house) { return house > Fed::Legends && (mode == Career::Wrestler || house != Fed::School); };
    const auto mayBegin = [&](const CharacterRecord& person) { return person.charRole == Role::Wrestler && hasBusiness(person.charFed) && game->feds[person.charFed].fedBooker != person.id; };
    int successor = 0;
    while (!mayBegin(game->characters[successor])) successor = Rnd(*game, 1, game->no_chars);
    Begin(successor);
}

void Life::Start() {
    game = std::make_unique<GameState>();
    // A seed of 7 gives 8 for the start and 9 for what follows. Seeding again below keeps the
    // career independent of how many numbers were drawn while loading.
    game->random = Random(++seed);
    game->stores.KeepIn(folder);
    StartUp(*game);
    // Frame advances the clock that the limit is measured by, so a loader that hangs ends in an
    // exception after an hour of frames.
    for (const int late = frames + hour; game->screen == Screen::Loader; Frame())
        if (frames > late) throw std::runtime_error("the game never starts; are its files beside this program?");
    game->optControl = Scheme::Computer;
    game->random = Random(++seed);
}

/// The old booker says all that he has to say.
void Life::BeWelcomed() {
    game->gamMeetings = 4;
    // IsThere stays false until the game has saved again, so the calendar cannot be taken for
    // reached too early.
    game->gamSaved = 0;
    LeaveScreen(*game);
    for (int wait = 0; wait < 2000 && !IsThere(*game); ++wait) Press();
}

void Life::OpenCalendar() {
    game->gamMeetings = 4;
    game->screen = Screen::Calendar;
    LeaveScreen(*game);
    // Waits without pressing, since a press on the calendar could already set the week going.
    for (int wait = 0; wait < 100 && !IsThere(*game); ++wait) Frame();
}

void Life::Frame() {
    const int bank = game->gamBank;
    // Noted before the frame, which may itself leave the screen. A bank that goes from 5000 to
    // 4200 in a frame begun on Finances adds -800 to settled.
    const bool settles = game->screen == Screen::Finances;  // elsewhere people pay each other, too
    PlayFrame(*game);
    if (settles) settled += game->gamBank - bank;
    tally.Look(*game);
    // The exchange comes first in the condition, so openPage keeps up even when nothing is told. A
    // page is told once while it stays open; leaving the magazine sets 0, and the same page counts
    // as new afterwards.
    if (const int page = game->screen == Screen::News ? game->foc : 0; std::exchange(openPage, page) != page && isTold && page > 0) TellPage(*game);
    // The first fault is kept until LiveWeek reports it.
    if (heard.empty()) heard = FindSpeechFault(*game);
    frames += 1;
}

void Life::Drag(double fromX, double toX) {
    constexpr double y = 300;
    game->inputQueue.Push({.kind = InputKind::PointerDown, .x = fromX, .y = y});
    // The game gets a frame for each event, so it sees press, move and release one after the
    // other.
    Frame();
    game->inputQueue.Push({.kind = InputKind::PointerMove, .x = toX, .y = y});
    Frame();
    game->inputQueue.Push({.kind = InputKind::PointerUp, .x = toX, .y = y});
    Frame();
}

/// Nobody else chooses what a booker's people say.
void Life::ChooseSpeech() {
    // The category comes first, because the number of speeches to draw from depends on it.
    game->promoCategory = Rnd(*game, 0, static_cast<int>(promoCategories.size()) - 1);
    game->promoScript = Rnd(*game, 0, static_cast<int>(promoCategories[game->promoCategory].promoLib.size()) - 1);
    game->promoUpdated = 0;
}

/// A booker wants another match each time.
bool Life::LooksForMatch() {
    // One number for date and segment: date 12 and segment 3 give 123. It is noted before the
    // drag, so the next press on this preview falls through to the menu instead of dragging again.
    const int segment = 10 * game->gamDate + game->gamSegments;
    if (game->screen != Screen::Preview || game->gotim <= 10 || segment == bookedSegment) return false;
    bookedSegment = segment;
    Drag(400, 100);
    for (int slide = 0; slide < 30; ++slide) Frame();
    ChooseSpeech();
    return true;
}

/// Yes or no, as it comes.
bool Life::Answers() {
    if (game->screen != Screen::Meeting || game->negStage != TalkStage::Choice || game->negVerdict != 0 || game->promoTim <= 10) return false;
    const int line = game->random.OneIn(2) ? -16 : 16;
    // The two answers lie 16 units above and below promoY, scaled to the screen.
    Tap(game->screenWidth / 2.0, game->promoY + line * game->resY);
    return true;
}

bool Life::Haggles() {
    constexpr int signature = 110;
    const bool mayWrite = game->screen == Screen::Negotiations && (game->negStage == TalkStage::ContractForm || game->negStage == TalkStage::Signing);
    // TakesUpPen can count a refusal and change the salary, so it is asked only when the form can
    // be written on and no signature is under way.
    if (!mayWrite || game->promoTim <= 0 || game->negSignTim > 0) return false;
    if (haggler.TakesUpPen(*game)) Tap(game->gContract->x, game->gContract->y + signature * game->resY);
    else PressEsc();
    // True for Esc as well: the press is used up either way.
    return true;
}

void Life::Tap(double x, double y) {
    game->inputQueue.Push({.kind = InputKind::PointerDown, .x = x, .y = y});
    Frame();
    game->inputQueue.Push({.kind = InputKind::PointerUp, .x = x, .y = y});
    Frame();
}

void Life::PressEsc() {
    // Down and up get a frame of their own, as in Tap.
    for (InputKind kind : {InputKind::KeyDown, InputKind::KeyUp}) {
        game->inputQueue.Push({.kind = kind, .key = Key::Esc});
        Frame();
    }
}

/// Whatever the screen shows first is pressed, and the arena is taken as it is.
void Life::Press() {
    // The first of these that acts uses up the press; the others are not asked then.
    if (LooksForMatch() || Answers() || Haggles()) return;
    if (game->screen != Screen::Arena) {
        // Box 1 is read only when there is one. Without a menu the tap goes to the corner at 5, 5.
        const bool hasBox = game->menuBoxes.Count() > 0;
        return Tap(hasBox ? game->menuBoxes[1].menuX : 5, hasBox ? game->menuBoxes[1].menuY : 5);
    }
    PressEsc();
}

std::string Life::DecideMatch() {
    // Looked for before the match, while the cast stands as it was booked, but returned at the
    // end, so the match is still decided and counted.
    const std::string fault = FindCastFault(*game);
    if (isTold) TellMatch(*game);
    if (!isPlayed) SimulateResult(*game);
    const auto goesOn = [&] { return game->matchState > 0 || game->matchPromo > 0; };  // an angle may start it again
    for (int end = frames + 2 * hour; isPlayed && goesOn() && frames < end;) Frame();  // first blood among many takes its time
    // Asked before the match itself, because a speech that hangs may leave matchState above 0 and
    // the match would get the blame.
    if (isPlayed && game->matchPromo > 0) return "speech " + std::to_string(game->matchPromo) + " never ends";
    if (game->matchState > 0) return "a match never ends";
    Frame();  // which counts what the people thought
    if (isTold) TellResult(*game);
    // LiveWeek takes a match for undecided while go is 0, so this keeps it from being decided
    // twice.
    game->go = 1;
    matches += 1;
    return fault;
}

std::string Life::LiveWeek() {
    const int before = game->gamDate;
    // Starts at 0 each week, as it is compared with the profit of that week alone.
    settled = 0;
    WorkOnMission(*game);
    if (isTold) TellWeek(*game);
    // 432,000 frames when matches are played, 27,000 when they are simulated.
    for (int end = frames + (isPlayed ? 8 * hour : hour / 2); frames < end;) {
        const bool fights = game->screen == Screen::Match && game->go == 0 && game->matchState > 0;
        if (const std::string fault = fights ? DecideMatch() : ""; !fault.empty()) return fault;
        Press();
        if (IsOver()) return {};
        if (!heard.empty()) return heard;
        // A new date is not enough: the week ends when the calendar is back, with the accounts and
        // news behind it.
        if (game->gamDate == before || !IsThere(*game)) continue;
        weeks += 1;
        // The date has moved on by now, so the week that was lived is passed along.
        const std::string fault = FindAccountFault(*game, before, settled);
        return fault.empty() ? FindFault(*game) : fault;
    }
    return std::string("the week never ends; the player stands before ") + (game->scene ? game->scene->name : "nothing");
}

std::string Life::LetWeekPass() {
    game->screen = Screen::NewDate;
    AdvanceDate(*game);
    game->gamMeetings = 0;
    FindWeeklyNews(*game);
    game->screen = Screen::News;
    // The game's own page number does the counting, because TellPage reads the page from it.
    for (game->foc = 1; game->foc <= game->no_events; game->foc += 1) {
        CharacterRecord& person = game->characters[game->articles[game->foc].eChar[1]];
        // No frame of the magazine is played here, so the new values are put in force by hand, for
        // the first person of each article.
        person.charStat = person.charNewStat, person.charHealth = person.charNewHealth;
        person.charSalary = person.charNewSalary, person.charContract = person.charNewContract;
        tally.Look(*game);
        if (isTold) TellPage(*game);
    }
    tally.Look(*game);
    weeks += 1;
    return FindFault(*game);
}

// ---- Judging ----

std::string FindAccountFault(const GameState& game, int week, int settled) {
    const int profit = game.gamFinances[Account::Profit][1], wages = game.gamFinances[Account::Pay][1];
    // If the bank went from 5000 to 5800 on the finance screen, the profit must be 800.
    if (settled != profit) return "a profit of $" + std::to_string(profit) + " changed the bank by $" + std::to_string(settled);
    // A house of one has nobody else to pay.
    const bool hasPeople = game.feds[game.characters[game.gamChar].House()].fedSize > 1;
    if (game.gamMode == Career::Booker && game.gamResult[week] > 0 && wages == 0 && hasPeople) return "a show was held, and nobody was paid for it";
    return {};
}

// Returns the first broken rule: people first, then houses, then the sum of members and the
// player's opponent.
std::string FindFault(const GameState& game) {
    for (const CharacterRecord& person : game.characters) {
        for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat)
            if (person.charStat[stat] < 50 || person.charStat[stat] > 99) return Name(person) + " has a stat of " + std::to_string(person.charStat[stat]);
        // Written as a negated range so that a health that is not a number fails too; both
        // comparisons are false for it.
        if (!(person.charHealth >= 0 && person.charHealth <= 100)) return Name(person) + " has a health of " + std::to_string(person.charHealth);
        for (int tie : person.charRelationship.values)
            if (tie == person.id) return Name(person) + " knows himself";
    }
    int members = 0;
    for (int id = 0; id <= game.no_feds; ++id) {
        const FederationRecord& house = game.feds[id];
        // The sum is held against the number of characters below. Somebody missing from the lists
        // makes it too small, somebody listed twice too large.
        members += house.fedSize;
        for (int place = 1; place <= house.fedSize; ++place)
            if (const CharacterRecord& member = game.characters[house.fedRoster[place]]; member.charFed != id) return Name(member) + " is on the list of " + house.fedName + ", and works elsewhere";
        const bool mayWait = game.gamMode == Career::Booker && game.characters[game.gamChar].charFed != id;  // for the next magazine, when the player has left it
        if (id > Fed::Legends && ((house.fedBooker <= 0 && !mayWait) || house.fedOwner <= 0)) return house.fedName + " is run by nobody";
        // A title of 0 is vacant and passes.
        for (int title = Title::World; title <= Title::TagTwo; ++title)
            if (const int champion = house.fedChamp[title]; champion > 0 && game.characters[champion].charFed != id) return Name(game.characters[champion]) + " is champion in a house that is not his";
    }
    if (members != game.no_chars) return std::to_string(members) + " people belong somewhere";
    if (game.gamOpponent[game.gamDate] == game.gamChar) return "the player meets himself";
    return {};
}

std::string FindCastFault(const GameState& game) {
    for (const PlayerRecord& body : game.players) {
        if (body.id > game.no_plays) break;
        const CharacterRecord& person = game.characters[body.pChar];
        if (body.pChar <= 0) return "nobody stands in slot " + std::to_string(body.id);
        // The search by character must lead back to this very slot; another slot means that he is
        // in the match twice.
        if (FindCharacter(game, body.pChar) != body.id) return Name(person) + " stands twice in a match";
        // Wrestlers and referees fill the first slots and must be at work. Those after them may be
        // away.
        const bool isBooked = body.id <= game.no_wrestlers + game.no_refs;
        if (isBooked && (person.charVacant > 0 || person.charFed <= Fed::Legends)) return Name(person) + " is in a match, and away";
    }
    return {};
}

std::string FindSpeechFault(const GameState& game) {
    constexpr Range dialogues{201, 299};
    const PromoRoles& roles = FindPromo(game.matchPromo).promoRole;
    // Looks at the first moment of the first page, so a speech is judged once. Two equal roles
    // mean a speech for one, where the same actor is right.
    const bool begins = game.screen == Screen::Match && game.promoPage == 1 && game.promoTim == 1, lacksPartner = roles[0] == roles[1];
    if (!begins || !dialogues.Has(game.matchPromo) || lacksPartner || game.promoActor[1] != game.promoActor[2]) return {};
    return "in speech " + std::to_string(game.matchPromo) + " " + Name(game.characters[game.promoChar[1]]) + " talks to himself";
}

std::string Life::Restart() {
    // The old game is set aside before Start makes a new one, as it is the measure for everything
    // below.
    const std::unique_ptr<GameState> before = std::move(game);
    Start();
    const auto differs = [&](const char* what, auto was, auto is) { return std::string(what) + " was " + std::to_string(was) + " and is " + std::to_string(is); };
    if (game->gamActive != before->gamMode) return "the career is gone. " + game->notice;
    game->gamMode = game->gamActive;
    for (int date = 1; date <= 48; ++date)
        if (game->gamOpponent[date] != before->gamOpponent[date]) return differs("an opponent", before->gamOpponent[date], game->gamOpponent[date]);
    if (game->gamBank != before->gamBank) return differs("the money", before->gamBank, game->gamBank);
    for (const CharacterRecord& was : before->characters) {
        const CharacterRecord& is = game->characters[was.id];
        if (is.charFed != was.charFed) return differs("a house", was.charFed, is.charFed);
        // Health has a fraction, so a difference up to a millionth passes; the whole numbers must
        // match exactly.
        if (std::abs(is.charHealth - was.charHealth) > 1e-6) return differs("a health", was.charHealth, is.charHealth);
        for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat)
            if (is.charStat[stat] != was.charStat[stat]) return differs("a stat", was.charStat[stat], is.charStat[stat]);
    }
    // Reached when everything compared is the same, and the career can go on from here.
    OpenCalendar();
    return {};
}
