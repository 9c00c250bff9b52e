/*
 * Turns a segment of card 1 into the next match and fills its cast. ReadCard first lets
 * SetUpSegment write hall, rules, gimmick, lesson and fixed people into the game, then
 * CountReferees settles how many take part, and CastSegment draws somebody for each slot still
 * empty. Other cards skip the first step and get only the last two. PraiseStudent stands apart and
 * starts a talk after the seventh segment's match.
 */
#include "promos/lessons/training_card.h"

#include "characters/known_people.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/match_rules.h"
#include "match/scene_cast.h"
#include "promos/speech.h"
#include "promos/speech_ids.h"

namespace {

struct Hall { int background, ropes, canvas, apron, matting; };
constexpr Hall school{2, 2, 4, 2, 2}, bigHall{1, 1, 1, 1, 1};

struct Segment {
    int preset, gimmick;
    int lesson = 0;  ///< with which a drill begins
    Hall hall = school;
};
constexpr Segment segments[] = {
    {Preset::Training, Gimmick::EmptyArena, 1},
    {Preset::Training, Gimmick::EmptyArena, 3},
    {Preset::Training, Gimmick::EmptyArena, 7},
    {Preset::Training, Gimmick::EmptyArena, 14},
    {Preset::Training, Gimmick::EmptyArena, 16},
    {Preset::Training, Gimmick::EmptyArena, 19},
    {Preset::OneOnOne, Gimmick::None},  // the trainer hits back
    {Preset::OneOnOne, Gimmick::None, 0, bigHall},
    {Preset::TagTeam, Gimmick::None},
    {Preset::BattleRoyal, Gimmick::None},
    {Preset::OneOnOne, Gimmick::Hardcore},
    {Preset::EscapeToVictory, Gimmick::SteelCage, 0, bigHall}};
// trainersMatch counts from 1 and means the first row without a lesson. A row put in before it
// needs this number raised, as the trainer's slot, his talk before the match and his praise after
// it all hang on it.
constexpr int lastSegment = static_cast<int>(std::size(segments)), trainersMatch = 7;

void DecorateHall(GameState& game, const Hall& hall) {
    game.arenaBackground = hall.background;
    game.arenaCrowd = 2;
    game.arenaEntrance = game.arenaRing = 1;
    game.arenaRopes = hall.ropes;
    game.arenaCanvas = hall.canvas;
    game.arenaApron = hall.apron;
    game.arenaMatting = hall.matting;
}

/// The very first words are for somebody who has just come in. Without an entrance they open the match.
void BeginLesson(GameState& game, int lesson) {
    game.gamTutorial = lesson;
    game.matchStartPromo = lesson > 1 || game.optEntrances == 0 ? SpeechOfLesson(lesson) : 0;
}

void MeetTrainer(GameState& game) {
    constexpr int beforeTheRealMatch = 190;
    game.matchStartPromo = beforeTheRealMatch;
    // Has to come before CountReferees, which only ever lowers this number: it stays 0, and
    // CastSegment puts no referee in.
    game.no_refs = 0;
}

/// The rules before the gimmick, and the lesson after both: each of them forgets what the later ones say.
void SetUpSegment(GameState& game, int number) {
    const Segment& segment = segments[number - 1];
    game.no_segments = lastSegment;
    DecorateHall(game, segment.hall);
    GetMatchRules(game, segment.preset);
    AddGimmick(game, segment.gimmick);
    if (segment.lesson > 0) BeginLesson(game, segment.lesson);
    if (number == trainersMatch) MeetTrainer(game);
    // A character set here is kept by CastSegment. From segment 8 on the slot is left alone, so an
    // empty one gets a random opponent.
    if (number <= trainersMatch) game.players[trainersSlot].pChar = KnownPerson::Trainer;
}

// ---- The cast ----

void CountReferees(GameState& game) {
    // With the option at 1, four wrestlers still get their referee and five get none.
    const bool crowded = game.optReferees == 1 && game.no_wrestlers > 4;
    if (game.optReferees == 0 || crowded) game.no_refs = 0;
    game.no_plays = game.no_wrestlers + game.no_refs;
    if (game.players.Count() < game.no_plays) game.players.SetCount(game.no_plays);
}

/// Nobody, where all who have work are here already.
int DrawEmployed(GameState& game) {
    for (int tries = 0; tries < mostTries; ++tries) {
        const int drawn = Rnd(game, 1, game.no_chars);
        if (FindCharacter(game, drawn) == 0 && game.characters[drawn].charFed != 0) return drawn;
    }
    // Bad luck ends here too: the draws may repeat themselves until the tries run out, though
    // somebody is still free. The slot then keeps 0.
    return 0;
}

/// The referee comes first, or he might be drawn to fight the match that he counts.
void CastSegment(GameState& game) {
    if (game.no_refs > 0) game.players[game.no_wrestlers + 1].pChar = KnownPerson::TrainersReferee;
    // Wipes the old cast but never shrinks the list. Slots count from 1, so three people need four
    // entries.
    game.matchCast.assign(std::max<std::size_t>(game.matchCast.size(), static_cast<std::size_t>(game.no_plays) + 1), 0);
    for (int slot = 1; slot <= game.no_plays; ++slot) {
        int& character = game.players[slot].pChar;
        if (character <= 0) character = DrawEmployed(game);
        game.matchCast[slot] = character;
    }
}

}  // namespace

void ReadCard(GameState& game, int card, int segment) {
    // Segments out of range are pulled to the nearest one: 0 plays the first, 15 the twelfth.
    if (card == 1) SetUpSegment(game, std::clamp(segment, 1, lastSegment));
    CountReferees(game);
    CastSegment(game);
}

void PraiseStudent(GameState& game) {
    constexpr int afterTheRealMatch = 191, catchesHisBreath = -50;
    if (game.gamCard != 1 || game.gamSegment != trainersMatch || game.optPromos == 0 || game.matchPromo > 0) return;
    TriggerPromo(game, afterTheRealMatch);
    // Set after the talk was triggered, so that it replaces whatever time TriggerPromo may have
    // left there.
    game.promoTim = catchesHisBreath;
}
