#include "meetings/meeting_screen.h"

#include "adverts/occasions.h"
#include "career/career.h"
#include "career/progress.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/sound.h"
#include "meetings/follow_ups.h"
#include "meetings/meeting_scene.h"
#include "meetings/meeting_topics.h"
#include "meetings/meetings.h"
#include "meetings/mission_card.h"
#include "meetings/money_at_stake.h"
#include "promos/play_script.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

/// It is played in the meeting.
bool PlaysTheme(const GameState& game) { return IsAbout(game, {WrestlersTopic::NewTheme}); }

/// However proud somebody is of his song, the player's option counts.
void KeepMusicPleasant(GameState& game) { ChangeMusicVol(game, std::min(game.chThemeVol, game.optMusicVol / 100.0)); }

// ---- The end of a mission ----

void EndCareer(GameState& game) {
    MoveChar(game, game.gamChar, Fed::Legends);
    game.gamActive = Career::None;
    SaveGame(game);
    game.screen = Screen::Title;
}

/// The owner books his own house again.
void ReturnToOwner(GameState& game, int fed) {
    const int owner = game.feds[fed].fedOwner;
    if (owner <= 0) return;
    MoveChar(game, owner, fed);
    if (game.characters[owner].charFed == fed) game.feds[fed].fedBooker = owner;
}

void PayForMission(GameState& game) {
    const int house = PlayersHouse(game);
    if (!Books(game) && house != Fed::School) {
        MoveChar(game, game.gamChar, Fed::School);
        return;
    }
    if (Books(game)) ReturnToOwner(game, house);  // before the player goes: the last one cannot leave
    EndCareer(game);
}

// ---- Leaving ----

/// The week's talks go on until all are held. What was agreed is saved with the calendar.
void GoOnWithWeek(GameState& game) {
    constexpr int lastPhase = 3;
    if (game.gamActive <= Career::None) return;
    game.gamSaved = 0;
    game.gamMeetings += 1;
    game.screen = IsWeekOver(game) ? Screen::Finances : Screen::Calendar;
    if (game.go <= Ending::Over && game.gamMeetings <= lastPhase) FindMeetings(game);
}

void Leave(GameState& game) {
    ChangeWords(game, game.negTopic);
    if (PlaysTheme(game)) PlayTheme(game, 1, 0, game.optMusicVol / 100.0);
    for (CharacterRecord& person : game.characters) CheckStatLimits(person);  // what was decided may touch everybody's mood
    if (IsAbout(game, {MissionTopic::Failed})) PayForMission(game);
    if (game.screenAgenda == Request::Tie) game.screenAgenda = Request::None;
    GoOnWithWeek(game);
    PrepareFollowUp(game);
    if (game.screen < Screen::Match) ChangeMusicVol(game, game.optMusicVol / 100.0);
    LeaveScreen(game);
}

/// Nobody has words for it, or there is nobody to talk about.
void PassOver(GameState& game) {
    game.screen = Screen::Title;  // where no career is played
    GoOnWithWeek(game);
    LeaveScreen(game);
}

}  // namespace

void SetUpMeeting(GameState& game) {
    StartScreen(game);
    if (Books(game) && !IsAbout(game, {BookersTopic::Takeover})) game.fed = PlayersHouse(game);
    if (!IsWritten(game, game.negTopic) || !PrepareTopic(game)) return PassOver(game);
    PrepareMeeting(game);
    HangMissionCard(game);
    AdvertiseInTalk(game);
    game.negPayOff = MoneyAtStake(game);
}

void MeetingScreen(GameState& game) {
    ResetText(game);
    PlaysTheme(game) ? KeepMusicPleasant(game) : QuietMusic(game);
    if (game.go == Ending::GoesOn) {
        RunMeeting(game);
        RunMissionCard(game);
    }
    if (game.go != Ending::GoesOn) Leave(game);
}
