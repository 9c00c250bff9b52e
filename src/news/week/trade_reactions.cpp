/*
 * Lets colleagues respond when somebody has changed houses. Each one who can be asked has an even
 * chance to speak, and is then compared with the mover's new house and with his old one. A
 * friendship or enmity held by either side is enough to queue an event, which later becomes a
 * story of the colleague's own. The mover's record has to show the move already, since both houses
 * are read from it.
 */
#include "news/week/trade_reactions.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "news/articles.h"
#include "news/week/events.h"

namespace {

/// The feeling is mutual from now on, at least on his side.
void React(GameState& game, CharacterRecord& colleague, const CharacterRecord& mover, int tie, int event) {
    int& felt = colleague.charRelationship[tie];
    // One side is enough. If colleague 7 counts 3 as his friend, but mover 12 counts 7 as his, the
    // reaction goes ahead and 7's friend becomes 12 in place of 3. Only the colleague's record is
    // written; the mover's stays as it was.
    if (felt != mover.id && mover.charRelationship[tie] != colleague.id) return;
    felt = mover.id;
    // The colleague is the subject of the event, not the mover.
    AddEvent(game, colleague.id, event);
}

}  // namespace

void TradeReactions(GameState& game, int character) {
    const CharacterRecord& mover = game.characters[character];
    for (CharacterRecord& colleague : game.characters) {
        // Neither the mover nor the player is asked, nor anybody whose house is Legends or below
        // it. With character 0 nobody is asked at all.
        const bool isAsked = character > 0 && colleague.charFed > Fed::Legends && colleague.id != character && colleague.id != game.gamChar;
        // One toss for each colleague, covering both ties and both houses. It comes after the
        // test, so those who cannot be asked use up no random number.
        if (!isAsked || !game.random.OneIn(2)) continue;
        // When the mover has died his house is Legends, where no colleague is asked. Then only the
        // old house reacts, and the stories choose their words for a death.
        if (colleague.charFed == mover.charFed) {
            React(game, colleague, mover, Relation::RealFriend, Week::WelcomesFriend);
            React(game, colleague, mover, Relation::RealEnemy, Week::MeetsEnemyAgain);
        }
        // Leaving turns the feelings round: the enemy's departure pleases, the friend's is
        // regretted.
        if (colleague.charFed == mover.charOldFed) {
            React(game, colleague, mover, Relation::RealEnemy, Week::GladEnemyLeft);
            React(game, colleague, mover, Relation::RealFriend, Week::MissesFriend);
        }
    }
}
