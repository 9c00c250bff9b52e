/*
 * Finds something in which one character outdoes another and leaves it in promoTopic for the
 * speech under way. ChooseTopic looks up the current promo among the duels, and the duel's
 * function makes a hundred random tries at a comparison; 0 means that none held.
 */
#include "promos/boasts.h"

#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"

namespace {

/// Of all that he has the last one drawn.
int Draw(GameState& game, int character, int v, int top, int (*find)(const GameState&, const CharacterRecord&, const CharacterRecord&, int)) {
    constexpr int draws = 100;
    int found = 0;
    for (int i = 0; i < draws; ++i)
        if (const int boast = find(game, game.characters[character], game.characters[v], Rnd(game, 1, top))) found = boast;
    return found;
}

int Strength(const GameState& game, const CharacterRecord& person, const CharacterRecord& rival, int draw) {
    constexpr int clearly = 5, years = 10, height = 0;
    // A lead of 5 is enough: 70 against 65 is a boast, 69 against 65 is not.
    if (draw <= Stat::Attitude) return person.charStat[draw] >= rival.charStat[draw] + clearly ? draw : 0;
    if (draw == Boast::Older) return CareerAge(game, person.id) >= CareerAge(game, rival.id) + years ? draw : 0;
    if (draw == Boast::Younger) return CareerAge(game, person.id) <= CareerAge(game, rival.id) - years ? draw : 0;
    // Every draw from Taller up to 12 compares height and gives the same answer, Taller.
    return draw >= Boast::Taller && person.charScale[height] >= rival.charScale[height] + clearly ? int(Boast::Taller) : 0;
}

int ContractStrength(const GameState&, const CharacterRecord& person, const CharacterRecord& rival, int draw) {
    if (draw <= Clause::HealthCover) return person.charClause[draw] > 0 && rival.charClause[draw] == 0 ? draw : 0;
    if (draw == ContractBoast::EndsSooner) return person.charContract < rival.charContract ? draw : 0;
    // What is left of the draws up to 6 compares salaries.
    return person.charSalary > rival.charSalary ? int(ContractBoast::EarnsMore) : 0;
}

struct Duel {
    int promo, replyPage;
    int (*find)(GameState&, int character, int v);
};
constexpr Duel duels[] = {{227, 3, FindStrength}, {228, 2, FindStrength}, {252, 3, FindContractStrength}};

}  // namespace

int FindStrength(GameState& game, int character, int v) { return Draw(game, character, v, 12, Strength); }
int FindContractStrength(GameState& game, int character, int v) { return Draw(game, character, v, 6, ContractStrength); }

void ChooseTopic(GameState& game) {
    const auto& people = game.promoChar;
    for (const Duel& duel : duels) {
        if (game.screen != Screen::Match || game.matchPromo != duel.promo) continue;
        // The second person boasts on page 1, the first on the reply page, so the pair is turned
        // round. On other pages the topic stays.
        if (game.promoPage == 1) game.promoTopic = duel.find(game, people[2], people[1]);
        if (game.promoPage == duel.replyPage) game.promoTopic = duel.find(game, people[1], people[2]);
    }
}
