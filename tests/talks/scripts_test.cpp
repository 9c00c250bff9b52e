/*
 * Checks the written scenes as data and in play. ForEachScene takes a check through the shelves,
 * and the tests built on it look at ids, rows, cast and wording, or have a Rehearsal perform the
 * scene in its various ways. The last two tests instead trigger a promo in a Scene and call
 * ManagePromos until it ends.
 */
#include <gtest/gtest.h>

#include <set>

#include "career/missions.h"
#include "meetings/meeting_topics.h"
#include "promos/promo_catalogue.h"
#include "promos/scene_list.h"
#include "promos/speech.h"
#include "rehearsal.h"
#include "scene.h"

namespace {

// The walk covers only what is listed here, so a new shelf needs a row to be checked at all.
constexpr struct { Shelf shelf; const char* name; } shelves[] = {
    {Shelf::Ring, "the ring"}, {Shelf::WrestlersMeetings, "a wrestler's meetings"}, {Shelf::BookersMeetings, "a booker's meetings"},
    {Shelf::WrestlersContracts, "a wrestler's contracts"}, {Shelf::BookersContracts, "a booker's contracts"}};

// The check is called once per scene, so a return inside it skips that scene and not the rest; the
// trace names the scene in any failure.
template <class Check>
void ForEachScene(Check check) {
    for (const auto& [shelf, name] : shelves)
        for (const Script::Scene* scene : ScenesOf(shelf)) {
            SCOPED_TRACE("scene " + std::to_string(scene->id) + " of " + name);
            check(shelf, *scene);
        }
}

// Collects those who speak, listen, form the crowd, act or are acted upon. The set drops repeats.
std::set<Script::Who> PeopleOf(const Script::Scene& scene) {
    std::set<Script::Who> people;
    for (const Script::Row& row : scene.rows) {
        people.insert({row.speaker, row.listener, row.crowd.at});
        for (const Script::Deed& deed : row.deeds) people.insert({deed.who, deed.whom});
    }
    return people;
}

}  // namespace

TEST(Scripts, HaveWordsForEveryMission) {
    // Relies on missions being numbered without gaps from 1, with the topic at that distance from
    // Offered.
    for (int mission = 1; mission <= WrestlersMission::last; ++mission) EXPECT_TRUE(FindScene(Shelf::WrestlersMeetings, MissionTopic::Offered + mission)) << mission;
    for (int mission = 1; mission <= BookersMission::last; ++mission) EXPECT_TRUE(FindScene(Shelf::BookersMeetings, MissionTopic::Offered + mission)) << mission;
}

TEST(Scripts, AreHeardToTheEndInEveryWay) {
    Rehearsal rehearsal;
    ForEachScene([&](Shelf shelf, const Script::Scene& scene) {
        for (Way way : WaysOf(shelf, scene)) {
            rehearsal.Play(shelf, scene, way);
            EXPECT_EQ(rehearsal.fault, "") << "answer " << way.answer << ", career " << way.career << ", language " << way.language;
            // Copied before the second performance, because the same rehearsal is used again.
            // Reading and skipping must lead to the same changes.
            const std::string read = rehearsal.changes;
            way.skips = true;
            rehearsal.Play(shelf, scene, way);
            EXPECT_EQ(rehearsal.changes, read) << "whoever skips it misses something";
        }
    });
}

TEST(Scripts, AreThereOnce) {
    std::set<std::pair<Shelf, int>> known;
    // Shelf and id together form the key, so two shelves may share an id; insert reports false for
    // a repeated pair.
    ForEachScene([&](Shelf shelf, const Script::Scene& scene) { EXPECT_TRUE(known.insert({shelf, scene.id}).second); });
}

TEST(Scripts, HaveNoLooseEnds) {
    ForEachScene([](Shelf, const Script::Scene& scene) {
        int balance = 0;
        for (std::size_t i = 0; i < scene.rows.size(); ++i) {
            const Script::Row& row = scene.rows[i];
            // A Wording row depends on a condition in the row before it, so it may not come first
            // or follow a row without one.
            const bool isHeard = row.kind != Script::Row::Wording || (i > 0 && scene.rows[i - 1].applies);
            EXPECT_TRUE(isHeard) << row.lines[0].first;
            if (row.kind != Script::Row::Answer || !row.lines[0].first) continue;
            EXPECT_TRUE(i + 1 < scene.rows.size() && scene.rows[i + 1].kind == Script::Row::Page) << "no reply to: " << row.lines[0].first;
            // Answers to a question carry opposite signs and cancel out: 1 and -1 leave 0, a lone
            // 1 leaves 1.
            balance += row.from;
        }
        EXPECT_EQ(balance, 0) << "a question has two answers";
    });
}

TEST(Scripts, NameNobodyWhoIsNotCast) {
    ForEachScene([](Shelf shelf, const Script::Scene& scene) {
        const PromoRow& promo = FindPromo(scene.id);
        // FindPromo can hand back a row with another id, so the ids are compared before its roles
        // are believed.
        if (shelf != Shelf::Ring || promo.id != scene.id) return;
        for (const Script::Who who : PeopleOf(scene)) {
            if (who < Script::A1 || who > Script::A4) continue;
            // The distance from A1 is the index of the role: A3 looks at entry 2.
            EXPECT_NE(promo.promoRole[who - Script::A1], Part::Nobody) << "A" << who - Script::A1 + 1;
        }
    });
}

TEST(Scripts, TeachInEveryLanguage) {
    ForEachScene([](Shelf shelf, const Script::Scene& scene) {
        constexpr int first = 101, last = 123;
        if (shelf != Shelf::Ring || scene.id < first || scene.id > last) return;
        // Only an End row may lack words; any other row needs them in each of its lines.
        for (const Script::Row& row : scene.rows)
            for (const Script::Line& line : row.lines) EXPECT_TRUE(line.first || row.kind == Script::Row::End) << row.lines[0].first;
    });
}

TEST(Scripts, AreAnsweredWhereOnlyTheComputerPlays) {
    constexpr int luckyWin = 324, longEnough = 1500;
    Scene game;
    TriggerPromo(game, luckyWin);
    // Had the promo not started, the loop would end at once and the last check would pass for
    // nothing.
    ASSERT_EQ(game.matchPromo, luckyWin);
    // Nobody answers here. The limit of 1500 frames turns a scene that waits forever into a
    // failure.
    for (int frame = 0; frame < longEnough && game.matchPromo > 0; ++frame) ManagePromos(game);
    EXPECT_EQ(game.matchPromo, 0) << "the show stands still";
}

TEST(Scripts, MakeNoSenseWhereTheChampionWhoIsCalledOutIsNotBackstage) {
    constexpr int callOutWorldChampion = 281, nobody = 0, himself = 1, opponent = 2, backstage = 3;
    for (int champion : {nobody, himself, opponent, backstage}) {
        Scene game;
        // Persons 1 and 2 are in the match and 3 is not, which leaves him backstage. Only with him
        // as champion may the call-out make sense; 0, 1 and 2 must each count as nonsense.
        game.matchCast = {0, 1, 2};
        game.characters[1].charFed = 1;
        game.feds[1].fedChamp[Title::World] = champion;
        TriggerPromo(game, callOutWorldChampion);
        while (game.matchPromo > 0) ManagePromos(game);
        EXPECT_EQ(game.promoNonsense, champion == backstage ? 0 : 1) << champion;
    }
}
