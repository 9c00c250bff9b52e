/*
 * Checks how two people are put on opposite sides, how a change of side shows in the eyes, and
 * which advantage one person can boast of over another. The tests call the functions directly on a
 * Scene, without playing a speech.
 */
#include "promos/turns.h"

#include "promos/boasts.h"
#include "scene.h"

TEST(Turns, KeepRivalsOnOppositeSides) {
    constexpr int face = Alignment::Face, heel = Alignment::Heel;
    // When both are alike, villains lose the second man to the other side and heroes the first. A
    // wrestler's own character isn't turned as the first of the two, but he is as the second.
    // Without a career nothing changes.
    const struct { const char* when; int career, player, first, second, firstThen, secondThen; } rows[] = {
        {"two villains", Career::Booker, 0, heel, heel, heel, face},
        {"two heroes", Career::Booker, 0, face, face, heel, face},
        {"already apart", Career::Booker, 0, face, heel, face, heel},
        {"the player decides for himself", Career::Wrestler, 1, face, face, face, face},
        {"the player is drawn along", Career::Wrestler, 2, heel, heel, heel, face},
        {"no career", Career::None, 0, heel, heel, heel, heel}};
    for (const auto& row : rows) {
        Scene game;
        game.gamMode = row.career;
        game.gamChar = row.player;
        game.characters[1].charHeel = row.first;
        game.characters[2].charHeel = row.second;
        RiskTurn(game, 1, 2);
        EXPECT_EQ(game.characters[1].charHeel, row.firstThen) << row.when;
        EXPECT_EQ(game.characters[2].charHeel, row.secondThen) << row.when;
    }
}

TEST(Turns, ShowInTheFace) {
    Scene game;
    game.gamMode = Career::Booker;
    SwitchAllegiance(game, 1, -1);
    EXPECT_EQ(game.characters[1].charEyes, Demeanour::Angry);
    SwitchAllegiance(game, 1, -1);
    EXPECT_EQ(game.characters[1].charHeel, Alignment::Face);
    EXPECT_NE(game.characters[1].charEyes, Demeanour::Angry);
}

TEST(Boasts, AreAboutWhatOneHas) {
    Scene game;
    EXPECT_EQ(FindStrength(game, 1, 2), Boast::None) << "they are alike";
    game.characters[1].charAge = game.characters[2].charAge + 10;
    EXPECT_EQ(FindStrength(game, 1, 2), Boast::Older);
    // The same ten years seen from the other side: the order of the two people decides who boasts.
    EXPECT_EQ(FindStrength(game, 2, 1), Boast::Younger);
    game.characters[1].charSalary = 100;
    EXPECT_EQ(FindContractStrength(game, 1, 2), ContractBoast::EarnsMore);
}
