/*
 * Checks where people stand while somebody speaks. Opening casts a quarrel and has GatherForSpeech
 * place everyone; WhoHides then measures whether a body covers a speaker, and FindBetterPlace is
 * asked who should move.
 */
#include "promos/speech_places.h"

#include "scene.h"

namespace {

constexpr int face = 35;  // px

/// Two who quarrel, a referee, and a manager of each.
struct Opening : Scene {
    explicit Opening(std::uint64_t seed) : Scene(5, seed) {
        constexpr int quarrel = 267;
        no_wrestlers = 2, no_refs = 1;
        players[3].pRole = Role::Referee;
        // Manager 4 belongs to wrestler 1 and manager 5 to wrestler 2, in client and team alike.
        for (int manager : {4, 5}) players[manager].pRole = Role::Manager, players[manager].pClient = manager - 3, players[manager].pTeam = manager - 3;
        matchState = 0;
        matchStartPromo = quarrel;
        GatherForSpeech(*this);
    }
    /// Whoever hides a face that matters, by slot; 0 nobody.
    int WhoHides(const PlayerRecord& speaker) const {
        // Only the sideways distance counts: 34 px hides the face, 35 px does not.
        for (const PlayerRecord& body : players)
            if (body.id != speaker.id && std::abs(body.pX - speaker.pX) < face) return body.id;
        return 0;
    }
};

}  // namespace

TEST(SpeechPlaces, LeaveEverySpeakersFaceFree) {
    for (std::uint64_t seed = 1; seed <= 50; ++seed) {
        Opening game(seed);
        for (int speaker : {1, 2}) EXPECT_EQ(game.WhoHides(game.players[speaker]), 0) << "seed " << seed;
    }
}

TEST(SpeechPlaces, MakeListenersStepAsideAndNobodyElse) {
    Opening game(1);
    game.promoFoc = 1;
    const PlayerRecord &speaker = game.players[1], &referee = game.players[3];
    EXPECT_FALSE(FindBetterPlace(game, referee)) << "he stands well already";
    // Five px beside the speaker is well within the limit, yet only the referee may be sent away.
    game.Place(referee.id, speaker.pX + 5, speaker.pY + 10);
    EXPECT_FALSE(FindBetterPlace(game, speaker));
    const std::optional<SpeechPlace> place = FindBetterPlace(game, referee);
    ASSERT_TRUE(place);
    // Puts him where he was told to go; asked again, he must be content there.
    game.Place(referee.id, place->x, place->feet);
    EXPECT_EQ(game.WhoHides(speaker), 0);
    EXPECT_FALSE(FindBetterPlace(game, referee)) << "he would never come to rest";
}
