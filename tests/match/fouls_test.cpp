/*
 * Checks when a foul leads to a disqualification. Foul builds a scene in which it does, each row
 * changes one circumstance, and Judge lets RiskDQ decide and returns what was declared on the
 * offender.
 */
#include <gtest/gtest.h>

#include "match/officials/fouls.h"
#include "scene.h"

namespace {

/// Two wrestlers in the ring under strict rules, and a referee to their left.
struct Foul : Scene {
    PlayerRecord &offender = players[1], &victim = players[2], &referee = players[3];
    Foul() : Scene(3) {
        no_wrestlers = 2;
        no_refs = 1;
        matchRules = Rules::Strict;
        // Well past the first second, in which a foul costs nothing.
        matchSecs = 30;
        referee.pRole = Role::Referee;
        Place(1, ringX, ringY);
        Place(2, ringX + 50.0, ringY);
        // He stands 100 to the left of the offender, so turning him to the left puts both men
        // behind his back.
        Place(3, ringX - 100.0, ringY);
    }
    int Judge() {
        RiskDQ(*this, offender, victim);
        return offender.pDeclare;
    }
};

}  // namespace

TEST(Fouls, CostTheMatchWhenTheRefereeSeesThem) {
    constexpr int disqualified = 6;
    const struct { const char* what; void (*change)(Foul&); int declared; } cases[] = {
        {"he looks", [](Foul&) {}, disqualified},
        {"he looks away", [](Foul& foul) { foul.referee.pDir = -1; }, 0},
        {"he is the victim's enemy", [](Foul& foul) { foul.characters[3].charRelationship[Relation::Enemy] = 2; }, 0},
        {"nobody officiates", [](Foul& foul) { foul.no_refs = 0, foul.referee.pRole = Role::Manager; }, disqualified},
        {"hardcore rules", [](Foul& foul) { foul.matchRules = Rules::Hardcore; }, 0},
        {"the first second", [](Foul& foul) { foul.matchSecs = 1; }, 0},
        {"outside the ring", [](Foul& foul) { foul.Place(1, 200, 540); }, 0}};
    for (const auto& row : cases) {
        // A new scene for each row, since both the change and the ruling stay in it.
        Foul foul;
        row.change(foul);
        EXPECT_EQ(foul.Judge(), row.declared) << row.what;
    }
}
