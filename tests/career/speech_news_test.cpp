/*
 * Plays the speech that opens a match frame by frame and checks which story the magazine then
 * tells of the speaker. OpenedMatch triggers the speech when it is built, Hear runs it to its end,
 * and Story sets up a finished match and looks for its news, so Hear has to come before Story.
 */
#include "news/match_news.h"
#include "news/tales.h"
#include "promos/speech.h"
#include "scene.h"

namespace {

/// Somebody opens a match of a booker's show, speaks to the end, and loses.
struct OpenedMatch : Scene {
    explicit OpenedMatch(int speech, std::uint64_t seed = 1) : Scene(3, seed) {
        gamMode = Career::Booker;
        gamChar = 3;
        gamDate = 5;
        gamSchedule[5] = Show::Taping;
        no_wrestlers = 2, no_refs = 1;
        players[3].pRole = Role::Referee;
        for (CharacterRecord& person : characters) person.charFed = 1, person.charContract = 12;
        feds[1].fedPop = 80;
        matchState = 0;
        TriggerPromo(*this, speech);
    }
    void Hear() {
        constexpr int longEnough = 2000;
        // The limit turns a speech that never ends into a failure instead of a hang. The assertion
        // leaves just this method, and the calling test goes on.
        for (int frame = 0; frame < longEnough && matchPromo > 0; ++frame) ManagePromos(*this);
        ASSERT_EQ(matchPromo, 0) << "the match never begins";
    }
    /// What the magazine tells of the speaker.
    int Story() {
        matchState = -1;
        matchLegit = 1;
        matchMins = 4;
        FindMatchNews(*this);
        return characters[promoChar[1]].charEvent;
    }
};

}  // namespace

TEST(SpeechNews, TellWhatWasSaidBeforeTheBell) {
    const struct { const char* what; int speech, story; } speeches[] = {
        {"a team where nobody fights in teams", 218, Tale::TalksNonsense}, {"what he thinks of those who pay him", 243, Tale::SpeaksOut}};
    for (const auto& speech : speeches) {
        OpenedMatch game(speech.speech);
        game.Hear();
        EXPECT_EQ(game.Story(), speech.story) << speech.what;
    }
}

TEST(SpeechNews, TellWhoLostHisThread) {
    // Stumbling is left to chance, so seeds are tried until one brings it about; that one is
    // checked and ends the test.
    for (std::uint64_t seed = 1; seed <= 200; ++seed) {
        OpenedMatch game(243, seed);
        for (PlayerRecord& body : game.players) body.pPop = 1;  // nobody listens, which makes it worse
        game.Hear();
        if (game.promoScrewUp == 0) continue;
        EXPECT_EQ(game.promoShoot, 0) << "he never got that far";
        EXPECT_EQ(game.Story(), Tale::StumblesOverWords);
        return;
    }
    FAIL() << "nobody ever does";
}
