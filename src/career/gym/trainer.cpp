/*
 * Lets the trainer speak in the gym, a frame at a time. matchPromo says which speech runs and
 * promoPage how far it has come; from these and the trainee's health, stat and schedule a Talk is
 * picked, and Say turns one of its sayings into two lines. The wording kept in Gym moves on
 * between pages. A speech ends in Finish, which opens the menu or sends the trainee out.
 */
#include <algorithm>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "career/dates.h"
#include "career/gym/gym.h"
#include "career/gym/trainer_table.h"
#include "career/gym/training_results.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "promos/speech.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"

namespace {

constexpr int greeting = 1;

const CharacterRecord& Trainee(const GameState& game) { return game.characters[game.editChar]; }
bool MayGoOn(const GameState& game) { return Trainee(game).charHealth >= healthOfDrill; }

/// Before a page he finds other words than on the last one.
void ThinkOfWords(GameState& game) {
    // Say picks its sentence anew in each frame of a page, so the wording moves on only at zero; a
    // change while the page shows would swap the sentence under the reader.
    if (game.promoTim == 0) game.Own<Gym>().wording += 1 + game.random.Below(3);
}

const Trainer::Saying& ChooseSaying(GameState& game, const Trainer::Talk& talk) {
    // Empty slots do not count. With wording 7 and five sayings the third is taken, as 7 % 5 = 2.
    // A talk without sayings would divide by zero.
    const auto count = std::ranges::count_if(talk.sayings, [](const Trainer::Saying& saying) { return saying.first != nullptr; });
    return talk.sayings[game.Own<Gym>().wording % count];
}

void Say(GameState& game, const Trainer::Talk& talk, int stat = 0) {
    constexpr int trainer = 2, trainee = 1;
    // Without a stat, as in the greeting, {number} becomes his career age.
    const int number = stat > 0 ? Trainee(game).charStat[stat] : CareerAge(game, game.editChar);
    const auto complete = [&](const char* line) {
        return FillIn(FillIn(FillIn(line, "{stat}", StatWord(stat)), "{number}", std::to_string(number)), "{name}", Trainee(game).charName);
    };
    const Trainer::Saying& saying = ChooseSaying(game, talk);
    MakeSpeech(game, trainer, trainee, talk.tone, 0);
    game.promoLineA = complete(saying.first);
    game.promoLineB = complete(saying.second);
}

void OpenMenu(GameState& game) {
    game.screenPage = GymPage::Menu;
    StartPage(game);
}

/// Back to the menu, or home.
void Finish(GameState& game, int way) {
    // way matters only when his health is below the price of a drill.
    game.matchPromo = 0;
    if (MayGoOn(game)) OpenMenu(game);
    else game.go = way;
}

// ---- What he talks about ----

const Trainer::Talk& Greeting(const GameState& game) {
    const CharacterRecord& trainee = Trainee(game);
    if (!MayGoOn(game)) return Trainer::spent;
    if (trainee.charPeaked > 0) return Trainer::pastPeak;
    // Less than 25 was sorted out above, so 80 is fresh, 75 and 50 are half fresh and 49 is weary.
    if (trainee.charHealth > 75) return Trainer::fresh;
    return trainee.charHealth >= 50 ? Trainer::halfFresh : Trainer::weary;
}

const Trainer::Talk& Verdict(const GameState& game, int stat) {
    // trainOldStat must still hold the value from before the drill. If the stat stood still, the
    // first mark of the meter, 1125, separates honest work from idling.
    if (Trainee(game).charStat[stat] > game.trainOldStat) return Trainer::better;
    return game.trainProgress >= meterLevels[0] ? Trainer::noBetter : Trainer::hopeless;
}

bool MayPerformTonight(const GameState& game) {
    const int show = game.gamSchedule[game.gamDate];
    return Trainee(game).charWorked == 0 && show > Show::None && show != Show::InterPromotional && game.gamSegments < game.no_segments;
}

const Trainer::Talk& Advice(const GameState& game) {
    if (!MayGoOn(game)) return Trainer::enough;
    const int show = game.gamSchedule[game.gamDate];
    const bool books = game.gamMode == Career::Booker;
    if (books && Trainee(game).charHealth < 50 && game.gamSchedule[game.gamDate + 1] > Show::None) return Trainer::showNextWeek;
    if (books && MayPerformTonight(game)) return Trainer::mayBeCalled;
    if (!books && Show::Any.Has(show)) return Trainer::matchToday;
    return Trainer::nothingElse;
}

void Greet(GameState& game) {
    if (game.promoPage == 1) Say(game, Greeting(game));
    else Finish(game, -1);
}

void Judge(GameState& game) {
    // The stat travels as matchPromo minus 10, so 13 means stat 3. Page 1 judges the drill, page 2
    // gives advice, and the page after that ends the speech.
    const int stat = game.matchPromo - 10;
    PlayerRecord& body = game.players[1];
    if (game.promoPage == 1) return Say(game, Verdict(game, stat), stat);
    if (game.promoPage > 2) return Finish(game, 1);
    if (body.pAnim != Anim::Stance) ChangeAnim(body, Anim::Stance);
    Say(game, Advice(game));
}

}  // namespace

void TrainingScripts(GameState& game) {
    if (game.promoTim <= 0) return ThinkOfWords(game);
    if (game.matchPromo == greeting) Greet(game);
    else Judge(game);
}
