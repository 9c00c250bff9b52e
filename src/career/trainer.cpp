/*
 * Runs the trainer's conversations in the gym, before and after an exercise. TrainingScripts looks
 * at matchPromo to choose between the greeting and the judgement, and promoPage says how far the
 * talk has come. Greeting, Verdict and Advice only choose a tone and two lines; Say puts them into
 * the game state. Finish ends the talk and leads back to the menu or out of the gym, depending on
 * the trainee's health.
 */
#include "bodies/body_moves.h"
#include "career/dates.h"
#include "career/gym.h"
#include "career/training_results.h"
#include "core/game_state.h"
#include "promos/speech.h"

namespace {

constexpr int greeting = 1, enoughHealth = 25, someProgress = 1125;
namespace Tone { enum : int { Displeased = 1, Neutral, Pleased }; }

struct Words {
    int tone;
    std::string first, second;
};

const CharacterRecord& Trainee(const GameState& game) { return game.characters[game.editChar]; }
// Decides three things alike: the greeting, the advice, and whether Finish returns to the menu.
bool MayGoOn(const GameState& game) { return Trainee(game).charHealth >= enoughHealth; }

void Say(GameState& game, const Words& words) {
    constexpr int trainer = 2, trainee = 1;
    MakeSpeech(game, trainer, trainee, words.tone, 0);
    game.promoLineA = words.first;
    game.promoLineB = words.second;
}

/// Back to the menu, or home.
void Finish(GameState& game, int way) {
    game.matchPromo = 0;
    // The direction in way matters only when the trainee is too tired to go on.
    if (MayGoOn(game)) game.screenPage = GymPage::Menu;
    else game.go = way;
}

// ---- What he says ----

Words Greeting(const GameState& game) {
    const CharacterRecord& trainee = Trainee(game);
    const std::string& name = trainee.charName;
    // Exhaustion comes before age, and age before the grades of health. A trainee at 60 who has
    // not peaked gets the neutral line, one at 80 the pleased one.
    if (!MayGoOn(game)) return {Tone::Displeased, "Look at you, " + name + "! You can hardly lift your bag.", "Put your feet up and come back next week."};
    if (trainee.charPeaked > 0)
        return {Tone::Displeased, "At " + std::to_string(CareerAge(game, trainee.id)) + " the weights lift you.", "What do you still hope to achieve, " + name + "?"};
    if (trainee.charHealth > 75) return {Tone::Pleased, "You're in good shape, so we can go all out today!", "What would you like to start with, " + name + "?"};
    if (trainee.charHealth >= 50) return {Tone::Neutral, "A little light training won't do any harm.", "What would you like to work on, " + name + "?"};
    return {Tone::Displeased, "There isn't much fuel left in that tank.", "What do you hope to achieve today, " + name + "?"};
}

// The number of the stat indexes the names, so it must lie within 1 to 6; entry 0 is only a
// filler.
Words Verdict(const GameState& game, int stat) {
    constexpr const char* names[] = {"", "popularity", "strength", "skill", "agility", "stamina", "toughness"};
    const std::string& name = Trainee(game).charName;
    const std::string what = names[stat];
    const int value = Trainee(game).charStat[stat];
    // A real gain over trainOldStat wins over effort. Progress counts only when the value has not
    // risen, and 1125 is just enough for the milder answer.
    if (value > game.trainOldStat) return {Tone::Pleased, "Well done, " + name + "! That was worth the sweat.", "Your " + what + " has gone up to " + std::to_string(value) + "%!"};
    if (game.trainProgress >= someProgress) return {Tone::Neutral, "A good effort, " + name + "...", "But it didn't do much for your " + what + "."};
    return {Tone::Displeased, "Was that a drill or a nap, " + name + "?", "Your " + what + " won't get any better that way!"};
}

// He must not have worked yet, and segments must remain to be played.
bool MayPerformTonight(const GameState& game) {
    const int show = game.gamSchedule[game.gamDate];
    return Trainee(game).charWorked == 0 && show > Show::None && show != Show::InterPromotional && game.gamSegments < game.no_segments;
}

Words Advice(const GameState& game) {
    if (!MayGoOn(game)) return {Tone::Displeased, "That's enough for one day.", "We'll pick it up again next week."};
    const int show = game.gamSchedule[game.gamDate];
    const bool books = game.gamMode == Career::Booker;
    // The reasons to stop are tried from the most pressing down. A booker's trainee at 45 is sent
    // off if next week has a show, even when he could still perform tonight.
    if (books && Trainee(game).charHealth < 50 && game.gamSchedule[game.gamDate + 1] > Show::None)
        return {Tone::Displeased, "You'll need your strength for next week's show.", "We had better leave it there."};
    if (books && MayPerformTonight(game)) return {Tone::Neutral, "You may still have to perform tonight.", "We had better wrap it up."};
    // An injured week lies outside this range, so it brings no reminder of a match.
    if (!books && show > Show::None && show < Show::Injured) return {Tone::Neutral, "Don't forget that you have a match today!", "We had better wrap it up."};
    return {Tone::Pleased, "You have nothing else to do today.", "We can keep going, if you want to."};
}

void Greet(GameState& game) {
    if (game.promoPage == 1) Say(game, Greeting(game));
    else Finish(game, -1);
}

// Page 1 gives the verdict, page 2 the advice, and later pages end the talk. The exercise is coded
// as its stat plus 10, so matchPromo 12 judges stat 2, strength.
void Judge(GameState& game) {
    PlayerRecord& body = game.players[1];
    if (game.promoPage == 1) return Say(game, Verdict(game, game.matchPromo - 10));
    if (game.promoPage > 2) return Finish(game, 1);
    // Brings the body back to animation 0 before the advice, and only if it is in another one.
    if (body.pAnim != 0) ChangeAnim(body, 0);
    Say(game, Advice(game));
}

}  // namespace

void TrainingScripts(GameState& game) {
    // No talk moves on until promoTim is above 0.
    if (game.promoTim <= 0) return;
    if (game.matchPromo == greeting) Greet(game);
    else Judge(game);
}
