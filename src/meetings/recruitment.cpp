/*
 * Decides whether somebody agrees to become the player's manager or partner, and books matches and
 * speeches for those who got together or parted. A verdict comes from a table that pairs each
 * excuse with a check; Judge runs through the table, leaves the outcome in negVerdict and marks
 * the visitor as asked. The booking functions look for the next free date and do nothing when
 * there is none. All of this works on the player and the visitor named in the game state.
 */
#include "meetings/recruitment.h"

#include "career/booking/booking.h"
#include "career/records.h"
#include "career/titles.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "meetings/two_who_talk.h"
#include "meetings/wishes.h"
#include "promos/speech_ids.h"

using namespace RecruitmentVerdict;

namespace {

int AttitudeOf(const CharacterRecord& person) { return person.charStat[Stat::Attitude]; }

// ---- Reasons ----

/// For every reason he makes up his mind anew. A friend lets more pass.
bool Minds(GameState& game) {
    // The tie counts from either side. Rnd includes both ends, so a stranger minds in one of two
    // cases and a friend in one of three.
    const bool areFriends = TieOf(Visitor(game), Relation::Friend) == game.gamChar || TieOf(Player(game), Relation::Friend) == game.negChar;
    return Rnd(game, 0, 1 + areFriends) == 0;
}

bool MindsSide(GameState& game) { return Minds(game) && Visitor(game).charHeel != Player(game).charHeel; }

bool MindsAttitude(GameState& game) {
    constexpr int pleasant = 75;
    return Minds(game) && AttitudeOf(Player(game)) < pleasant && AttitudeOf(Visitor(game)) > AttitudeOf(Player(game));
}

bool MindsRank(GameState& game) {
    const bool isStudent = Player(game).charFed == Fed::School && Visitor(game).charFed != Fed::School;
    const bool isFamous = Visitor(game).charStat[Stat::Popularity] > Player(game).charStat[Stat::Popularity];
    return (isFamous || isStudent || TitleHolder(game, game.negChar) != Belt::None) && Minds(game);
}

bool MindsManaging(GameState& game) {
    const int role = Visitor(game).charRole;
    return (Minds(game) && role != Role::Manager) || role == Role::Referee;
}

bool IsNoWrestler(GameState& game) { return Visitor(game).charRole != Role::Wrestler; }
bool WorksElsewhere(GameState& game) { return Visitor(game).charFed != Player(game).charFed; }

bool HasFriendToLose(GameState& game) {
    const int mate = TieOf(Visitor(game), Relation::RealFriend);
    // IsInBusiness comes first because it turns away a mate of 0 or less before he is used as an
    // index.
    return IsInBusiness(game, mate) && (TieOf(Player(game), Relation::RealEnemy) == mate || TieOf(game.characters[mate], Relation::RealEnemy) == game.gamChar);
}

// A cut of 15 asks for 150 in the bank. The cut must be known by now, which is why
// GetManagerVerdict draws it before judging.
bool IsTooDear(GameState& game) { return game.gamBank < game.gamManagerCut * 10; }
bool RunsHouse(GameState& game) { return game.feds[Visitor(game).House()].fedBooker == game.negChar; }
bool WorksInHouseOfLoners(GameState& game) { return Player(game).charFed == Fed::Hollywood || Player(game).charFed == Fed::IronWill; }
bool IsInTeam(GameState& game) { return TieOf(Visitor(game), Relation::Partner) > 0; }
bool IsChampion(GameState& game) { return TitleHolder(game, game.negChar) != Belt::None; }
bool IsPlayerChampion(GameState& game) { return TitleHolder(game, game.gamChar) != Belt::None; }
bool WasAsked(GameState& game) { return Visitor(game).gamNegotiated > 0; }

// The relation is a template argument so that the check keeps the plain signature that Reason can
// point to.
template <int relation>
bool IsTaken(GameState& game) { return TieOf(Player(game), relation) > 0; }
template <int relation>
bool IsPlayers(GameState& game) { return TieOf(Player(game), relation) == game.negChar; }

bool IsAgainstPlayer(GameState& game) {
    return IsPlayers<Relation::Enemy>(game) || IsPlayers<Relation::RealEnemy>(game) || game.gamOpponent[game.gamDate] == game.negChar;
}

struct Reason {
    int verdict;
    bool (*applies)(GameState&);
};

// The order is a ranking, and the place of a reason decides which others it can hide: a visitor
// who is not interested but was also asked already answers TalkedToday.
constexpr Reason ofManager[] = {
    {NotInterested, Minds}, {OtherSide, MindsSide}, {Distrusts, MindsAttitude}, {RanksAbove, MindsRank}, {NotHisTrade, MindsManaging}, {ManagesElsewhere, WorksElsewhere},
    {FriendsEnemy, HasFriendToLose}, {Dislikes, IsAgainstPlayer}, {CannotPay, IsTooDear}, {BooksShows, RunsHouse}, {PlaceIsTaken, IsTaken<Relation::Manager>},
    {HasOtherJob, IsPlayers<Relation::Partner>}, {TalkedToday, WasAsked}};

// Some numbers mean something else here than for a manager: 5 is WrestlesElsewhere instead of
// CannotPay, and 10 PlayerDefendsTitle instead of ManagesElsewhere.
constexpr Reason ofPartner[] = {
    {NotInterested, Minds}, {OtherSide, MindsSide}, {Distrusts, MindsAttitude}, {RanksAbove, MindsRank}, {NotHisTrade, IsNoWrestler}, {PlayerDefendsTitle, IsPlayerChampion},
    {FriendsEnemy, HasFriendToLose}, {Dislikes, IsAgainstPlayer}, {HouseOfLoners, WorksInHouseOfLoners}, {WrestlesElsewhere, WorksElsewhere}, {BooksShows, RunsHouse},
    {InOtherTeam, IsInTeam}, {DefendsTitle, IsChampion}, {PlaceIsTaken, IsTaken<Relation::Partner>}, {HasOtherJob, IsPlayers<Relation::Manager>}, {TalkedToday, WasAsked}};

/// Of several reasons the last one is told.
template <class Reasons>
void Judge(GameState& game, const Reasons& reasons) {
    game.negVerdict = Agrees;
    for (const Reason& reason : reasons)
        if (reason.applies(game)) game.negVerdict = reason.verdict;
    // Marked only after the loop, since WasAsked would otherwise find the mark and turn every
    // answer into TalkedToday.
    TalkNoMore(game);
}

// ---- Bookings ----

void DrawStableMatch(GameState& game, int date) {
    const bool isBrawl = Rnd(game, 0, 2) == 0;
    game.gamMatch[date] = isBrawl ? int(Preset::Confrontation) : Rnd(game, Preset::TagTeam, Preset::War);
    game.gamMatchSize[date] = 0;
    game.gamGimmick[date] = isBrawl ? Gimmick::Team : Gimmick::None;
}

}  // namespace

void GetManagerVerdict(GameState& game) {
    // With a manager in place the agreed cut must not be overwritten by that of somebody who is
    // merely asked.
    if (!IsTaken<Relation::Manager>(game)) game.gamManagerCut = GetManagerCut(game, game.negChar);
    Judge(game, ofManager);
}

void GetPartnerVerdict(GameState& game) { Judge(game, ofPartner); }

void TalkNoMore(GameState& game) { game.characters[game.negChar].gamNegotiated = 1; }

int GetManagerCut(GameState& game, int character) {
    constexpr int unknown = 50, step = 5;
    // Popularity 90 leaves 40, so the draw lies between 30 and 50 and is rounded to a multiple of
    // 5; the least is 5.
    const int fame = game.characters[character].charStat[Stat::Popularity] - unknown;
    return std::max(Whole(RoundOff(Rnd(game, Whole(fame * 0.75), Whole(fame * 1.25)), step)), step);
}

void BookTagMatch(GameState& game) {
    const int date = NextFreeDate(game, game.gamDate);
    if (date == 0) return;
    game.gamMatch[date] = Preset::TagTeam;
    if (game.random.OneIn(2)) BookSpeech(game, date, SpeechId::TeamFormation);
}

void BookStable(GameState& game) {
    const bool isStable = IsTaken<Relation::Manager>(game) && IsTaken<Relation::Partner>(game) && IsTaken<Relation::Friend>(game);
    // Without all three ties the date stays 0, the same sign as no free date, and nothing is
    // booked.
    const int date = isStable ? NextFreeDate(game, game.gamDate) : 0;
    if (date == 0) return;
    DrawStableMatch(game, date);
    if (game.random.OneIn(2)) BookSpeech(game, date, SpeechId::StableFormation);
}

void BookSoloSpeech(GameState& game) {
    const bool isAlone = !IsTaken<Relation::Manager>(game) && !IsTaken<Relation::Partner>(game);
    const int date = isAlone ? NextFreeDate(game, game.gamDate) : 0;
    if (date > 0) BookSpeech(game, date, SpeechId::GoingSolo, game.negChar);
}
