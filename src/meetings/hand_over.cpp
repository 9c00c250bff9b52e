/*
 * Passes the booking of a house to the player in two steps: OpenHandOver sets up the meeting with
 * the present booker, and HandOver moves both men and rewrites the posts.
 */
#include "meetings/hand_over.h"

#include "career/career.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "meetings/meeting_topics.h"

bool OpenHandOver(GameState& game) {
    game.fed = PlayersHouse(game);
    const int boss = game.feds[game.fed].fedBooker;
    if (!Books(game) || boss <= 0 || boss == game.gamChar) return false;
    game.negTopic = BookersTopic::HandOver;
    game.negChar = boss;
    game.negSetting = MeetingPlace::Office;
    game.negView = 0;
    game.screen = Screen::Meeting;
    return true;
}

void HandOver(GameState& game, int house, int boss) {
    // Read before the moves, which change the player's house; his old post is given up by it
    // below.
    const int home = PlayersHouse(game);
    MoveChar(game, boss, Fed::Hollywood);
    MoveChar(game, game.gamChar, house);
    MoveChar(game, boss, Fed::Hollywood);  // the last of a house can only leave when somebody else has come
    if (home != house && game.feds[home].fedBooker == game.gamChar) game.feds[home].fedBooker = 0;
    game.fed = house;
    game.feds[house].fedOwner = boss;
    game.feds[house].fedBooker = game.gamChar;
    game.gamSaved = 0;
}
