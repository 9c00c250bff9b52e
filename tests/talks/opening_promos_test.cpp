/*
 * Books one night per case and checks which opening speech AssignPromo settles on, 0 meaning none.
 * Night lays out the week, the rules and the cast; a test then changes ties, titles or houses, may
 * enter a speech for week 10, and calls Open. Such changes have to come after the set-up and
 * before Open. Where the choice is drawn by chance, a test repeats the night many times and counts
 * what it heard.
 */
#include "promos/openings/opening_promos.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "business.h"
#include "career/booking/booking.h"
#include "match/gimmick_ids.h"
#include "match/match_rules.h"
#include "promos/openings/opening_rules.h"
#include "promos/speech_ids.h"

namespace {

/// Tonight's match, cast and ready.
struct Night : Business {
    // Week 10 with person 30 as the opponent; the tests rely on both numbers.
    explicit Night(int show = Show::Taping, int preset = Preset::OneOnOne) {
        Week(10, show, 30);
        SetUp(preset);
    }
    // Kept apart from the constructor so that a test can set up a further match in the same game,
    // as the walk through the year does.
    void SetUp(int preset) {
        GetMatchRules(*this, preset);
        AddGimmick(*this, Gimmick::None);
        CastMatch(*this, 1, 30);
    }
    int Open() {
        AssignPromo(*this);
        // The outcome is also written back to the calendar, so a refused booking leaves 0 there
        // and must be entered again before another try. The week is fixed at 10, which is why the
        // test that changes the date calls AssignPromo itself.
        EXPECT_EQ(matchStartPromo, gamPromo[10]);
        return matchStartPromo;
    }
};

}  // namespace

TEST(OpeningSpeech, SpecialNightsHaveTheirOwnUnlessItWasHeldThisMonth) {
    const struct { int show, speech; } nights[] = {{Show::InterPromotional, 207}, {Show::Charity, 208}, {Show::Memorial, 209}};
    for (const auto& night : nights) {
        Night game(night.show);
        // Another speech is already booked, and the special night's own must replace it.
        game.gamPromo[10] = 240;
        EXPECT_EQ(game.Open(), night.speech);
        // Week 7 lies three weeks back. Week 10 still holds the speech from the first call, so the
        // 0 expected next means that it is withdrawn.
        game.gamPromo[7] = night.speech;
        EXPECT_EQ(game.Open(), 0);
    }
}

TEST(OpeningSpeech, NeedsWhomItIsAbout) {
    for (const auto& [speech, tie] : {std::pair<int, int>{217, Relation::Manager}, {218, Relation::Partner}}) {
        Night game;
        game.gamPromo[10] = speech;
        EXPECT_EQ(game.Open(), 0);
        game.Player().charRelationship[tie] = 5;
        // The first call found no tie and cleared the booking, so it is entered once more, now
        // told from the other side; that -1 has to come through unchanged.
        game.gamPromo[10] = speech;
        game.gamPromoPerspective[10] = -1;
        EXPECT_EQ(game.Open(), speech);
        EXPECT_EQ(game.gamPromoPerspective[10], -1);
    }
}

TEST(OpeningSpeech, PresentsNoManagerWhomHeFights) {
    Night game;
    // Person 30 is the opponent in the cast, so the tie exists and the speech still has to be
    // dropped.
    game.Player().charRelationship[Relation::Manager] = 30;
    game.gamPromo[10] = SpeechId::NewManagement;
    EXPECT_EQ(game.Open(), 0);
}

TEST(OpeningSpeech, IntroducesOnlyWhoeverBelongsToHim) {
    constexpr int known = 5, stranger = 6;
    // The tie always names person 5, while the teammate is whoever stands beside the player. A
    // speech is held only if both are the same man and the tie suits it: a partner for the two
    // formations, a friend for going solo.
    const struct { int speech, tie, teammate; bool held; } nights[] = {
        {SpeechId::TeamFormation, Relation::Partner, known, true},   {SpeechId::TeamFormation, Relation::Partner, stranger, false},
        {SpeechId::StableFormation, Relation::Partner, known, true}, {SpeechId::StableFormation, Relation::Partner, stranger, false},
        {SpeechId::StableFormation, Relation::Friend, known, false}, {SpeechId::GoingSolo, Relation::Friend, known, true},
        {SpeechId::GoingSolo, Relation::Partner, known, false},      {SpeechId::GoingSolo, Relation::Manager, known, false}};
    for (const auto& night : nights) {
        Night game(Show::Taping, Preset::TagTeam);
        game.Player().charRelationship[night.tie] = known;
        // Finds the teammate by his team and not by a fixed slot, so it does not matter where the
        // player was cast.
        for (int slot = 1; slot <= 4; ++slot)
            if (slot != game.matchPlayer && game.players[slot].pTeam == game.players[game.matchPlayer].pTeam) game.players[slot].pChar = night.teammate;
        game.gamPromo[10] = night.speech;
        EXPECT_EQ(game.Open(), night.held ? night.speech : 0) << night.speech << " beside " << night.teammate;
    }
}

TEST(OpeningSpeech, NobodyCriticizesHimselfAsAPartnerOrManager) {
    constexpr int somebodyElse = 31;
    // Person 1 is the player. As the opponent's manager or partner he would have to criticize
    // himself, so that round must hear neither speech in a thousand draws, while person 31 must be
    // criticized at least once.
    for (const int companion : {somebodyElse, 1}) {
        int heard = 0;
        for (int draw = 0; draw < 1000; ++draw) {
            Night game;
            // Seeding by the loop counter varies the nights and still lets a failure be repeated.
            game.random = Random(draw);
            for (int tie : {Relation::Manager, Relation::Partner}) game.characters[30].charRelationship[tie] = companion;
            const int speech = game.Open();
            heard += speech == SpeechId::CriticizeManager || speech == SpeechId::CriticizePartner;
        }
        EXPECT_EQ(heard > 0, companion == somebodyElse);
    }
}

TEST(OpeningSpeech, OnlyChampionsCelebrate) {
    for (const int speech : {SpeechId::FaceCelebration, SpeechId::HeelCelebration, SpeechId::TeamCelebration})
        for (const int champion : {1, 30}) {
            Night game;
            game.feds[1].fedChamp[Title::World] = champion;
            game.gamPromo[10] = speech;
            game.gamPromoPerspective[10] = -1;  // the opponent's
            // Told from the opponent's side, the speech needs 30 as champion; with the title on
            // the player it is dropped.
            EXPECT_EQ(game.Open(), champion == 30 ? speech : 0);
        }
}

/// Whatever was to be said before that.
TEST(OpeningSpeech, AnOddCoupleIsThePlayersOwn) {
    int told = 0;
    for (int night = 0; night < 1000; ++night) {
        Night game(Show::Taping, Preset::TagTeam);
        game.random = Random(night);
        const int speech = game.Open();
        if (speech != SpeechId::GuestPartner && speech != SpeechId::OddCouple) continue;
        ASSERT_EQ(game.gamPromoPerspective[10], 0);
        ++told;
    }
    // Other speeches are skipped above, so without this the test would pass even if neither of the
    // two ever came up.
    EXPECT_GT(told, 0);
}

TEST(OpeningSpeech, SpeaksOfTheDeadOnlyToAvengeThem) {
    constexpr int friendOfOne = 31;
    for (const int house : {1, int(Fed::Legends)}) {
        int avenged = 0, others = 0;
        for (int night = 0; night < 1000; ++night) {
            Night game;
            game.random = Random(night);
            // Person 31 is the player's enemy and the opponent's friend at once, which gives cause
            // both for revenge and for the other speeches about ties.
            game.Player().charRelationship[Relation::Enemy] = friendOfOne;
            game.characters[30].charRelationship[Relation::Friend] = friendOfOne;
            game.characters[friendOfOne].charFed = house;
            const int speech = game.Open();
            avenged += speech == SpeechId::Avenger;
            // Counts by range, so it depends on the numbering: whatever lies between these two ids
            // is included.
            others += speech >= SpeechId::FriendTheft && speech <= SpeechId::EnemyByAssociation;
        }
        // Revenge must turn up for both houses; the others must be absent when he belongs to the
        // legends.
        EXPECT_GT(avenged, 0);
        EXPECT_EQ(others > 0, house > Fed::Legends);
    }
}

TEST(OpeningSpeech, IsNeverHeldTwiceWithinFiveWeeks) {
    Night game;
    game.feds[1].fedBooker = 30;  // he always has something to say
    int speeches = 0;
    // The game's own date is the counter, so the calendar fills up week by week and serves as the
    // history to compare with.
    for (game.gamDate = 1; game.gamDate <= 48; ++game.gamDate) {
        game.Week(game.gamDate, Show::Taping, 30);
        game.SetUp(Preset::OneOnOne);
        AssignPromo(game);
        const int now = game.matchStartPromo;
        speeches += now > 0;
        // Looks back four weeks: at date 10 it compares weeks 6 to 9, at date 2 only week 1. Weeks
        // without a speech may follow each other.
        for (int date = std::max(game.gamDate - 4, 1); date < game.gamDate; ++date) ASSERT_TRUE(now == 0 || game.gamPromo[date] != now);
    }
    // Silence would satisfy the comparison above, so more than 15 of the 48 weeks must have a
    // speech.
    EXPECT_GT(speeches, 15);
}

TEST(OpeningSpeech, CallsOutOnlyTheLivingAndBoastsOfNoDeadMan) {
    constexpr int enemy = 31;
    for (const int house : {1, int(Fed::Legends)}) {
        int called = 0, recalled = 0;
        for (int night = 0; night < 1000; ++night) {
            Night game;
            game.random = Random(night);
            game.Player().charRelationship[Relation::Enemy] = enemy;
            // Makes the enemy last week's opponent too, so one man can be both called out and
            // recalled.
            game.Week(9, Show::Taping, enemy);
            // Alternates the result, giving the speech about a win and the one about a loss their
            // turn.
            game.gamResult[9] = night % 2 == 0 ? 1 : -1;
            game.characters[enemy].charFed = house;
            const int speech = game.Open();
            called += speech == SpeechId::CallOutEnemy;
            recalled += speech == SpeechId::DefeatedLastOpponent || speech == SpeechId::LostToLastOpponent;
        }
        EXPECT_EQ(called > 0, house > Fed::Legends);
        EXPECT_EQ(recalled > 0, house > Fed::Legends);
    }
}

TEST(OpeningSpeech, ALoneManIsOutnumberedAndAPairTellsItFromTheOtherSide) {
    int told = 0;
    for (int i = 0; i < 2000; ++i) {
        Night game(Show::Taping, Preset::Handicap);
        const int speech = game.Open();
        if (speech != SpeechId::Outnumbered && speech != SpeechId::RelishHandicap) continue;
        const int side = game.players[game.matchPlayer].pTeam;
        // Counts the first three bodies on the player's side. One means he is alone and tells it
        // himself, perspective 0; two means the pair, and the speech is told from the opponent's
        // side, -1.
        const bool alone = std::ranges::count_if(game.players, [&](const PlayerRecord& body) { return body.id <= 3 && body.pTeam == side; }) == 1;
        ASSERT_EQ(game.gamPromoPerspective[10], alone ? 0 : -1);
        ++told;
    }
    EXPECT_GT(told, 200);
}

TEST(OpeningSpeech, TagChampionsRuleTogether) {
    for (int fellow : {12, 0}) {
        Night game(Show::Taping, Preset::TagTeam);
        game.feds[1].fedChamp[Title::TagTwo] = 11;
        game.feds[1].fedChamp[Title::TagOne] = fellow;
        // Players and cast are changed together so that they agree. The player is 1 and the others
        // get 20 plus their slot, for example 22 in slot 2, which keeps both champions out of the
        // match.
        for (int slot = 1; slot <= 4; ++slot) game.players[slot].pChar = game.matchCast[slot] = slot == game.matchPlayer ? 1 : 20 + slot;
        game.players[5].pChar = game.matchCast[5] = 11;
        EXPECT_EQ(game.Open(), SpeechId::TagContender);
        // With 12 as fellow champion there are two referees and six people, and 12 stands in slot
        // 6. With 0 the title has one holder, so 11 remains the only referee, in slot 5.
        EXPECT_EQ(game.no_refs, fellow > 0 ? 2 : 1);
        EXPECT_EQ(game.no_plays, 4 + game.no_refs);
        EXPECT_EQ(game.matchGimmick, fellow > 0 ? Gimmick::MultipleReferee : Gimmick::GuestReferee);
        EXPECT_EQ(game.players[game.no_plays].pChar, fellow > 0 ? fellow : 11);
    }
}
