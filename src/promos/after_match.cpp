/*
 * Draws lots for the scene that follows a match and for what awaits the player on his next date.
 * PostMatchAngles puts winner, loser, human and referee into one Outcome and passes it along a row
 * of functions, each with conditions and draws of its own. They either call Begin, which sets
 * matchPromo, promoTim and the cast, or write into the gam arrays under gamNextDate. All of this
 * is shared state: a later entry replaces an earlier one, and some functions hold back when
 * matchPromo is already set, so their places in the row matter.
 */
#include <algorithm>
#include <initializer_list>

#include "bodies/humans.h"
#include "career/booking/booking.h"
#include "career/career.h"
#include "career/records.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/officials/officials.h"
#include "match/scene_cast.h"
#include "promos/lessons/training_card.h"
#include "promos/promo.h"
#include "promos/speech.h"
#include "promos/speech_ids.h"

/// What may follow a match that counts. Everything that might have a sequel gets its turn, in this order: the last one that finds somebody to speak
/// is heard, and whoever the player has to face next week is written down on the way.
namespace {

constexpr int soon = -30, later = -50;  // promoTim

// Holds the game by reference, so each function sees what those before it have changed. People are
// kept as slots of game.players; Who leads from a slot to the character behind it.
struct Outcome {
    GameState& game;
    int winner, loser, human, referee;  // slots, 0 nobody
    // These two are filled in after construction, because FindOpponent and WasCorrupt work from
    // the slots above.
    int opponent = 0;
    bool isCorrupt = false;

    // Slot 0 is not turned away here but reads entry 0, so ask first whether there is anybody.
    const PlayerRecord& At(int slot) const { return game.players[slot]; }
    CharacterRecord& Who(int slot) const { return game.characters[game.players[slot].pChar]; }
    bool IsHere(int slot) const { return slot > 0 && At(slot).pActive > 0; }
    bool AreRivals() const { return winner > 0 && loser > 0 && At(winner).pTeam != At(loser).pTeam; }
    bool OnHumansSide(int slot) const { return human > 0 && slot > 0 && At(slot).pTeam == At(human).pTeam; }
    bool HumanWon() const { return human > 0 && winner == human; }
    bool HumanLost() const { return human > 0 && loser == human; }
    // The leading :: is needed: inside the struct the plain name would find this member, which
    // takes no argument.
    bool Wrestles() const { return ::Wrestles(game); }
    bool Books() const { return ::Books(game); }
    // HumanWon compares slots, this one compares characters: it asks for gamChar, whichever slot
    // he stood in.
    bool PlayerWon() const { return winner > 0 && At(winner).pChar == game.gamChar; }
    bool PlayerLost() const { return loser > 0 && At(loser).pChar == game.gamChar; }
    bool IsDecided() const { return game.matchWinStyle != WinStyle::None; }
    bool IsDecidedOnMat() const { return IsDecided() && game.matchWinStyle != WinStyle::Escape; }
    // In a career the house of gamChar is the measure, outside it the house of the human's
    // character.
    bool IsColleague(int slot) const { return Who(slot).charFed == (game.gamMode > Career::None ? game.characters[game.gamChar] : Who(human)).charFed; }
    // Both ends of the draw count, so OneIn(1) is one chance in two, OneIn(3) one in four and
    // OneIn(10, 1) two in eleven.
    bool OneIn(int range, int most = 0) const { return Rnd(game, 0, range) <= most; }
};

/// Nobody speaks to an empty place: without somebody it needs, a scene does not begin.
void Begin(const Outcome& o, int angle, int delay, std::initializer_list<int> people) {
    if (std::ranges::any_of(people, [](int slot) { return slot <= 0; })) return;
    TriggerPromo(o.game, angle);
    // TriggerPromo may leave matchPromo at something else. Then the delay and the cast already set
    // stay as they are.
    if (o.game.matchPromo != angle) return;
    o.game.promoTim = delay;
    int part = 0;
    // Parts count from 1 in the order of the list: {winner, loser} makes the winner part 1 and the
    // loser part 2. Entries beyond the list keep their old values.
    for (const int slot : people) o.game.promoActor[++part] = slot;
}

void MeetNextWeek(const Outcome& o, int character) {
    if (o.game.gamNextDate <= 0 || character <= 0) return;
    // The opponent is written before BookDate is called, so that he already stands there when the
    // date is booked.
    o.game.gamOpponent[o.game.gamNextDate] = character;
    BookDate(o.game, o.game.gamNextDate);
}

// The date is not tested here; callers make sure first that gamNextDate is above 0.
void SpeakNextWeek(const Outcome& o, int promo, int perspective) {
    o.game.gamPromo[o.game.gamNextDate] = promo;
    o.game.gamPromoPerspective[o.game.gamNextDate] = perspective;
}

// ---- Who fought whom ----

int FindOpponent(const GameState& game, int human) {
    if (game.gamMode > Career::None) {
        // A career knows the booked opponent by character, and he is looked up among the slots; 0
        // if nobody was booked.
        const int opponent = game.gamOpponent[game.gamDate];
        return opponent > 0 ? FindCharacter(game, opponent) : 0;
    }
    // Outside a career the first of the other side is taken: with 6 wrestlers that is slot 4 for a
    // human in team 1, and slot 1 for the rest.
    if (game.matchTeams > Teams::Individuals) return game.players[human].pTeam == 1 ? game.no_wrestlers / 2 + 1 : 1;
    return human == 2 ? 1 : 2;
}

/// A referee who knows the winner, or too many of them, or an end before anybody had sat down.
bool WasCorrupt(const Outcome& o) {
    const GameState& game = o.game;
    const bool pinned = game.matchWinStyle == WinStyle::Pinfall, held = game.matchWinStyle == WinStyle::Submission;
    if (game.matchMins == 0 || ((pinned || held) && game.no_refs > 1)) return true;
    // Past this line it is a pinfall before a single referee; only then do his ties matter.
    if (!pinned || game.no_refs != 1) return false;
    const int referee = o.At(o.referee).pChar;
    const auto &friends = o.Who(o.winner).charRelationship, &foes = o.Who(o.loser).charRelationship;
    const bool knowsWinner = referee == friends[Relation::Manager] || referee == friends[Relation::Partner] || referee == friends[Relation::Friend];
    // An empty relation holds 0, so without the test for referee > 0 nobody at all would pass for
    // a friend of the winner.
    return referee > 0 && (knowsWinner || referee == foes[Relation::Enemy] || (o.Wrestles() && referee == game.gamChar));
}

// ---- The loser has something to say ----

void ComplainOfWeapons(const Outcome& o) {
    constexpr int hitWithWeapon = 337, throughFurniture = 338;
    const int style = o.game.matchWinStyle;
    if (!o.AreRivals() || !o.IsHere(o.loser) || (style != WinStyle::Pinfall && style != WinStyle::KnockOut && style != WinStyle::Blood)) return;
    // One draw serves both scenes, so at most one of them begins. Each has one chance in 11 from
    // strict rules upwards and one in 21 below them.
    const int draw = Rnd(o.game, 0, o.game.matchRules >= Rules::Strict ? 10 : 20);
    if (draw == 0 && o.At(o.loser).pWeaponVictim > 0) Begin(o, hitWithWeapon, soon, {o.winner, o.loser});
    if (draw == 1 && o.At(o.loser).pItemVictim > 0) Begin(o, throughFurniture, soon, {o.winner, o.loser});
}

void SpeakOfStreak(const Outcome& o) {
    constexpr int anotherVictim = 334, streakIsOver = 336, streak = 4;
    if (!o.Wrestles() || o.human == 0 || !o.IsHere(o.loser) || FindStreak(o.game) < streak) return;
    // Two chances in eleven after a win, one in two after a defeat. The pair is turned round for
    // the defeat, so that the player is part 1 in both scenes.
    if (o.OneIn(10, 1) && o.PlayerWon()) Begin(o, anotherVictim, soon, {o.winner, o.loser});
    if (o.OneIn(1) && o.PlayerLost()) Begin(o, streakIsOver, soon, {o.loser, o.winner});
}

void BlameReferee(const Outcome& o) {
    constexpr int badReferee = 314;
    // The test of matchPromo makes this scene give way to whatever has been found before it.
    if (o.referee == 0 || !o.IsHere(o.loser) || !o.IsDecidedOnMat() || o.game.matchPromo > 0) return;
    const CharacterRecord& referee = o.Who(o.referee);
    // A guest is a wrestler by role who does not book his own house. Matches with a reward from
    // WorldShot upwards are left to GrantTitleShot, where the referee has another part to play.
    const bool isGuest = referee.charRole == Role::Wrestler && o.game.feds[referee.House()].fedBooker != referee.id && o.game.matchReward < Reward::WorldShot;
    if (!isGuest) return;
    const int range = o.isCorrupt || (o.Wrestles() && o.human == o.referee) ? 10 : 20;
    if (o.OneIn(range, 1)) Begin(o, badReferee, later, {o.referee, o.loser});
    // A draw of its own: the referee can become next week's opponent although nobody blamed him
    // aloud tonight.
    if (o.OneIn(range, 1) && o.HumanLost() && o.IsColleague(o.referee)) MeetNextWeek(o, referee.id);
}

// ---- Partners ----

bool IsAlone(const Outcome& o, int slot) { return o.Who(slot).charRelationship[Relation::Partner] == 0; }

/// What one of four thinks of his partner now, 0 nothing.
int ThinkOfPartner(const Outcome& o, int slot) {
    constexpr int formsTeam = 315, dropsPartner = 316, blamesPartner = 317;
    const CharacterRecord& player = o.game.characters[o.game.gamChar];
    if (o.At(slot).pTeam == o.At(o.winner).pTeam) {
        // For a booker it is enough that this one has no partner. A wrestler is asked himself, so
        // both must be free, neither may hold a belt, and they must share a house.
        if (o.Books()) return IsAlone(o, slot) ? int(formsTeam) : 0;
        const bool areFree = IsAlone(o, slot) && player.charRelationship[Relation::Partner] == 0;
        const bool holdNothing = TitleHolder(o.game, o.At(slot).pChar) == Belt::None && TitleHolder(o.game, player.id) == Belt::None;
        return o.Wrestles() && areFree && holdNothing && o.IsColleague(slot) ? int(formsTeam) : 0;
    }
    int thought = o.OneIn(1) && slot != o.loser ? int(dropsPartner) : 0;
    // The two cases shut each other out by slot: the beaten man can only blame, and only on the
    // human's side, while the others on the losing side can only drop their partner.
    if (o.OneIn(1) && o.OnHumansSide(slot) && slot == o.loser) thought = blamesPartner;
    return thought;
}

int LastPartner(const Outcome& o, int slot) {
    // Searched from the top, so of several partners the one in the highest slot is returned.
    for (int other = o.game.no_wrestlers; other > 0; --other)
        if (other != slot && o.IsHere(other) && o.At(other).pTeam == o.At(slot).pTeam) return other;
    return 0;
}

void SpeakToPartner(const Outcome& o) {
    if (o.human == 0 || o.game.matchTeams <= Teams::Individuals || o.game.no_wrestlers != 4 || o.winner == 0 || !o.IsDecided()) return;
    for (int slot = 1; slot <= o.game.no_wrestlers; ++slot) {
        // Winners matter only if the human is among them; the beaten side is heard in any case.
        const bool matters = o.OnHumansSide(slot) || o.At(slot).pTeam != o.At(o.winner).pTeam;
        if (!o.IsHere(slot) || o.At(slot).pChar == o.game.gamChar || !matters) continue;
        // Four chances in 16 for those on the side of a human who wrestles, one in 16 for the
        // others.
        if (Rnd(o.game, 0, 15) > (o.OnHumansSide(slot) && o.Wrestles() ? 3 : 0)) continue;
        const int thought = ThinkOfPartner(o, slot), partner = LastPartner(o, slot);
        if (thought == 0) continue;
        // If nobody is left to hear the thought, the scene found so far is dropped as well.
        if (partner > 0) Begin(o, thought, later, {partner, slot});
        else o.game.matchPromo = 0;
    }
}

void LoseManager(const Outcome& o) {
    constexpr int dropsLoser = 316;
    const int manager = o.At(o.loser).pManager;
    if (!o.IsHere(o.loser) || !o.IsHere(manager) || !o.IsDecided()) return;
    // The scene is the same 316 as between partners: whoever leaves comes second in the cast, here
    // the manager. Two chances in 21 if the human wrestled and lost, otherwise one.
    if (o.OneIn(20, o.HumanLost() && o.Wrestles() ? 1 : 0)) Begin(o, dropsLoser, later, {o.loser, manager});
}

/// Next week he faces his own manager or partner, who thinks that it was all his doing, or whom he has to carry.
void FaceOwnCorner(const Outcome& o, int other, int range) {
    GameState& game = o.game;
    if (other <= 0) return;
    const int draw = Rnd(game, 0, range), date = game.gamNextDate;
    // With a range of 40 a win has one chance in 41 and a defeat two. Any other draw returns
    // before the opponent and the match are touched, so next week keeps its booking.
    if (draw == 2 && o.PlayerWon()) game.gamPromo[date] = SpeechId::OutOfTheShadows;
    else if (draw <= 1 && o.PlayerLost()) game.gamPromo[date] = Rnd(game, SpeechId::Deadweight, SpeechId::BlameForLoss);
    else return;
    game.gamOpponent[date] = other;
    game.gamMatch[date] = Rnd(game, Preset::Confrontation, Preset::OneOnOne);
}

void FallOutWithCorner(const Outcome& o) {
    // Applies only if the next date is the very next week and the player holds no belt.
    if (o.game.gamNextDate == 0 || o.game.gamNextDate != o.game.gamDate + 1 || TitleHolder(o.game, o.game.gamChar) != Belt::None) return;
    const auto& ties = o.game.characters[o.game.gamChar].charRelationship;
    FaceOwnCorner(o, ties[Relation::Manager], 40);
    // The partner comes after the manager, so if both draws succeed it is he who is faced.
    if (o.game.matchTeams > Teams::Individuals) FaceOwnCorner(o, ties[Relation::Partner], 20);
}

// ---- Managers, and people who came only to be seen ----

void SpeakOfVictory(const Outcome& o, int manager, int draw) {
    constexpr int offersHimself = 318, threatensLoser = 319, isBlamed = 320, gloats = 321;
    if (o.winner == 0 || o.At(manager).pTeam != o.At(o.winner).pTeam || !o.IsHere(o.loser)) return;
    // To offer himself a manager must have no client, stand on the human's side and share his
    // house. The next line also asks that the human has no manager yet.
    const bool isFree = o.At(manager).pClient == 0 && o.OnHumansSide(manager) && o.IsColleague(manager);
    if (draw == 0 && isFree && o.Who(o.human).charRelationship[Relation::Manager] == 0) Begin(o, offersHimself, later, {o.human, manager});
    if (draw == 1) Begin(o, threatensLoser, later, {o.winner, o.loser, manager});
    if (draw == 2) Begin(o, isBlamed, later, {manager, o.loser});
    if (draw == 3 && !o.OnHumansSide(manager)) Begin(o, gloats, later, {o.loser, manager});
}

/// One of the wrestlers who are there and not on his side.
int DrawTarget(const Outcome& o, int guest) {
    const auto suits = [&](int slot) { return o.IsHere(slot) && o.At(slot).pRole == Role::Wrestler && o.At(slot).pTeam != o.At(guest).pTeam; };
    int target = o.human;
    // The human is taken without a draw if he suits. Slot 0 does not suit, so without a human
    // somebody is drawn. The limit of ten keeps the loop from running on where no wrestler fits.
    for (int tries = 0; tries < 10 && !suits(target); ++tries) target = Rnd(o.game, 1, o.game.no_wrestlers);
    return target;
}

void ChallengeSomebody(const Outcome& o, int guest, int draw) {
    constexpr int challenge = 322, betweenHouses = 343, wantsToJoin = 348, joinsBooker = 349, lastWeekForIt = 44;
    // Only a manager without a client comes to challenge, and only in a career.
    if (o.At(guest).pClient != 0 || o.game.gamMode == Career::None) return;
    const int show = o.game.gamSchedule[o.game.gamDate];
    const bool inTime = o.game.gamDate <= lastWeekForIt;
    if (o.Wrestles() && show <= Show::PayPerView) {
        const bool isStranger = !o.IsColleague(guest);
        // A colleague challenges on a 4, a stranger on a 4 or a 5; a 6 or a 7 is the stranger's
        // wish to join.
        if ((draw == 4 || (draw == 5 && isStranger)) && inTime) Begin(o, challenge, later, {o.human, guest});
        if ((draw == 6 || draw == 7) && isStranger) Begin(o, wantsToJoin, later, {o.human, guest});
    }
    if (!o.Books() || show == Show::InterPromotional) return;
    // Without a client the range was 10, so the draws 7 to 10 are turned into 5 or 6 here.
    // Together with a 5 or 6 drawn at once, six lots of eleven go to strangers.
    if (draw > 6) draw = Rnd(o.game, 5, 6);
    const bool isOurs = o.IsColleague(guest);
    if (draw == 4 && isOurs && inTime) Begin(o, challenge, later, {DrawTarget(o, guest), guest});
    if (draw == 5 && !isOurs && inTime) Begin(o, betweenHouses, later, {DrawTarget(o, guest), guest});
    if (draw == 6 && !isOurs) Begin(o, joinsBooker, later, {o.human > 0 ? o.human : DrawTarget(o, guest), guest});
}

void FaceManager(const Outcome& o, int manager, int range) {
    if (!o.OneIn(range, 1) || o.OnHumansSide(manager) || !o.IsColleague(manager) || o.game.gamNextDate <= 0) return;
    MeetNextWeek(o, o.At(manager).pChar);
    // The opponent for next week stands by now. Words for that meeting are added only if no scene
    // is waiting tonight, and only on a 0 or a 1 of the four draws.
    if (o.game.matchPromo > 0) return;
    const int draw = Rnd(o.game, 0, 3);
    if (draw == 0) SpeakNextWeek(o, SpeechId::InterferenceBoast, 0);
    if (draw == 1) SpeakNextWeek(o, Rnd(o.game, SpeechId::CentreOfAttention, SpeechId::SetupAllAlong), -1);
}

void HearManagers(const Outcome& o) {
    // Runs to no_plays and not to no_wrestlers, and picks the managers by their role.
    for (int slot = 1; slot <= o.game.no_plays; ++slot) {
        const PlayerRecord& manager = o.At(slot);
        if (manager.pRole != Role::Manager || !o.IsHere(slot)) continue;
        // One draw is shared by the next two calls: 0 to 3 belong to SpeakOfVictory, 4 and above
        // to ChallengeSomebody. A range of 10 instead of 40 therefore makes every one of these
        // scenes likelier.
        const int range = manager.pClient == 0 || (o.Wrestles() && slot == o.human) ? 10 : 40, draw = Rnd(o.game, 0, range);
        SpeakOfVictory(o, slot, draw);
        ChallengeSomebody(o, slot, draw);
        FaceManager(o, slot, range);
    }
}

// ---- What was at stake ----

void SayFarewell(const Outcome& o) {
    constexpr int loserLeaves = 326;
    if (o.game.matchReward == Reward::LoserLeaves && o.winner > 0 && o.OneIn(1) && o.AreRivals()) Begin(o, loserLeaves, later, {o.loser, o.winner});
}

// Both slots are read without a test, so callers must know that there is a winner and a loser.
bool AreColleagues(const Outcome& o) { return o.Who(o.winner).charFed == o.Who(o.loser).charFed; }

void RespectEachOther(const Outcome& o) {
    constexpr int respect = 324;
    const double spent = 500.0 * o.game.optLength;
    // Both must be worn down and the falls close. With optLength 3 each needs health below 1500; a
    // loser with 1 fall against 2 passes, one with 0 against 2 does not.
    const bool close = o.AreRivals() && o.IsHere(o.loser) && o.At(o.winner).pHealth < spent && o.At(o.loser).pHealth < spent && o.At(o.loser).pFalls >= o.At(o.winner).pFalls - 1;
    if (!close || !(o.HumanWon() || o.Books())) return;
    const int draw = Rnd(o.game, 0, 8);
    if (draw == 0) Begin(o, respect, later, {o.winner, o.loser});
    if (draw == 1 && AreColleagues(o)) MeetNextWeek(o, o.At(o.loser).pChar);
}

void ClaimTitleShot(const Outcome& o) {
    constexpr int finestOfAll = 331;
    if (o.game.no_wrestlers < 4 || o.game.matchTeams > Teams::Individuals || o.winner == 0 || o.loser == 0) return;
    const CharacterRecord& winner = o.Who(o.winner);
    // The zero slots were turned away above, which AreColleagues relies on.
    if (!AreColleagues(o) || winner.charFed <= Fed::Legends || winner.charFed == Fed::School || winner.charFed == Fed::Hollywood) return;
    if (TitleHolder(o.game, winner.id) != Belt::None || o.game.feds[winner.charFed].fedChamp[Title::World] == 0) return;
    // One chance in 11 for a booker. Otherwise the draw is from 0 to 4: two chances in five if the
    // human won as a wrestler, one in five if not.
    if (o.OneIn(o.Books() ? 10 : 4, o.HumanWon() && o.Wrestles() ? 1 : 0)) Begin(o, finestOfAll, later, {o.winner});
}

bool ChangedHands(const Outcome& o, int title) {
    // Tested before the house is looked up; up to Legends no title counts as changed.
    if (o.game.fed <= Fed::Legends) return false;
    const FederationRecord& house = o.game.feds[o.game.fed];
    return house.fedChamp[title] != house.fedOldChamp[title];
}

void ShameChampion(const Outcome& o) {
    constexpr int beatenChampion = 335;
    if (o.game.fed <= Fed::Legends || o.winner == 0 || !o.IsHere(o.loser) || TitleHolder(o.game, o.At(o.winner).pChar) != Belt::None) return;
    const int belt = TitleHolder(o.game, o.At(o.loser).pChar);
    // The loser still holds a belt and neither belt has changed hands, so this is a champion who
    // was beaten and kept his title.
    if ((belt != Belt::World && belt != Belt::Inter) || ChangedHands(o, Title::World) || ChangedHands(o, Title::Inter)) return;
    // In a career the number of the mode itself is the range, so a higher mode makes the scene
    // rarer; outside it the chance is one in 7.
    if (o.OneIn(o.game.gamMode == Career::None ? 6 : o.game.gamMode)) Begin(o, beatenChampion, soon, {o.winner, o.loser});
}

// ---- Was it just? ----

void OrderRestart(const Outcome& o) {
    constexpr int refereeDoubts = 309, bookerOrders = 310;
    if (o.referee > 0) Begin(o, Rnd(o.game, refereeDoubts, bookerOrders), later, {o.referee});
}

void DoubtDecision(const Outcome& o, int range) {
    constexpr int disputes = 302, offersAnother = 303, easyVictory = 332, luckyPin = 347;
    // A corrupt decision adds the lot -1, which is treated like 0: with a range of 20 that makes
    // two chances in 22 instead of one in 21.
    const int draw = Rnd(o.game, o.isCorrupt ? -1 : 0, range);
    if (draw <= 0 && o.HumanWon()) Begin(o, disputes, soon, {o.winner, o.loser});
    if (draw <= 0 && o.HumanLost() && o.Who(o.winner).charHeel == Alignment::Face) Begin(o, offersAnother, later, {o.loser, o.winner});
    if (draw == 1) OrderRestart(o);
    if (draw == 2 && o.HumanWon() && o.OneIn(1)) Begin(o, easyVictory, soon, {o.winner, o.loser});
    if (draw == 3 && o.game.matchWinStyle == WinStyle::Pinfall) Begin(o, luckyPin, soon, {o.winner, o.loser});
}

/// A champion who lost his belt to one man while another was pinned has not lost it in his own eyes.
void SpeakOfNewChampion(const Outcome& o, int draw) {
    constexpr int enjoysBelt = 333, neverBeaten = 346;
    // The reward serves as index of the title here, so this may be called only for World and
    // Inter, as GoOverDecision does. An old champion who is not present counts as 0.
    const int holder = FindCharacter(o.game, o.game.feds[o.game.fed].fedOldChamp[o.game.matchReward]), oldChampion = o.IsHere(holder) ? holder : 0;
    if (draw <= (o.HumanWon() && o.Wrestles() ? 1 : 0)) Begin(o, enjoysBelt, soon, {o.winner, oldChampion > 0 ? oldChampion : o.loser});
    // With an old champion of 0 the test passes, but Begin then refuses the scene.
    if (o.game.matchType == Aim::FirstFall && oldChampion != o.loser) Begin(o, neverBeaten, soon, {o.winner, oldChampion});
}

void GoOverDecision(const Outcome& o) {
    constexpr int nearlySure = 3;
    if (o.human == 0 || o.winner == 0 || !o.IsHere(o.loser) || !o.IsDecidedOnMat()) return;
    int range = o.game.matchWinStyle == WinStyle::Disqualification || o.isCorrupt ? 20 : 40;
    DoubtDecision(o, range);
    const int draw = Rnd(o.game, 0, 10), reward = o.game.matchReward;
    if ((reward == Reward::World || reward == Reward::Inter) && ChangedHands(o, reward)) {
        SpeakOfNewChampion(o, draw);
        // A lost title makes a rematch far likelier: with 3 the draw below has two chances in
        // four, against two in 21 or 41.
        range = nearlySure;
    }
    // Both halves of the tag title must have changed hands.
    if (reward == Reward::Tags && ChangedHands(o, Title::TagOne) && ChangedHands(o, Title::TagTwo)) range = nearlySure;
    if (o.OneIn(range, 1) && AreColleagues(o)) MeetNextWeek(o, o.At(o.HumanWon() ? o.loser : o.winner).pChar);
}

void GoOverDraw(const Outcome& o) {
    constexpr int extraTime = 304, savedByBell = 323;
    // A limit of 0 means none, so such a match cannot run out of time.
    const bool timeIsUp = o.game.matchTimeLim > 0 && o.game.matchMins >= o.game.matchTimeLim && o.game.matchTeams >= Teams::Individuals;
    const auto stands = [&](int slot) { return slot > 0 && o.At(slot).pEliminated == 0; };
    if (o.winner > 0 || !timeIsUp || !stands(o.human) || !stands(o.opponent)) return;
    const int draw = Rnd(o.game, 0, 8);
    if (draw == 0) Begin(o, extraTime, later, {o.human, o.opponent});
    if (draw == 1) OrderRestart(o);
    if (draw == 2) Begin(o, savedByBell, later, {o.human, o.opponent});
    // Drawn apart from the scenes, so a rematch can be booked whether or not anything is said.
    if (o.OneIn(1) && o.IsColleague(o.opponent)) MeetNextWeek(o, o.At(o.opponent).pChar);
}

// ---- What was promised before the bell is kept ----

void GrantTitleShot(const Outcome& o) {
    constexpr int shotIsGranted = 313;
    GameState& game = o.game;
    if (game.matchReward < Reward::WorldShot || o.winner == 0) return;
    Begin(o, shotIsGranted, later, {o.winner, o.referee});
    // The referee is the one to be faced next week, so without him nothing is booked. Begin has
    // refused the scene for the same reason.
    if (!o.Wrestles() || !o.OnHumansSide(o.winner) || game.gamNextDate <= 0 || o.referee == 0) return;
    game.gamOpponent[game.gamNextDate] = o.At(o.referee).pChar;
    game.gamMatch[game.gamNextDate] = game.matchReward == Reward::TagShot ? Preset::TagTeam : game.fed == Fed::IronWill ? Preset::ShootFight : Preset::OneOnOne;
}

void SettleBets(const Outcome& o) {
    constexpr int paysBribe = 339, keepsBribe = 340, betIsWon = 341, betIsLost = 342;
    // Tonight's entry is read, under gamDate: the promise was made before this match.
    const int promo = o.game.gamPromo[o.game.gamDate];
    if (!o.Wrestles() || o.human == 0 || o.game.gamPromoVariable[o.game.gamDate] <= 0) return;
    const int rival = Counterpart(o.game, o.At(o.human));
    const bool rivalWon = o.winner > 0 && o.At(o.winner).pChar == o.game.gamOpponent[o.game.gamDate];
    // Only a win of the booked opponent counts as keeping the bargain; a draw plays keepsBribe. In
    // the same way a wager is lost unless the human himself won.
    if (promo == SpeechId::BribedByOpponent) Begin(o, rivalWon ? paysBribe : keepsBribe, later, {o.human, rival});
    if (promo == SpeechId::Wager) Begin(o, o.HumanWon() ? betIsWon : betIsLost, later, {o.human, rival});
}

/// Nobody has promised a booker anything.
void PayGuestManager(const Outcome& o) {
    constexpr int isPaid = 311, isNotPaid = 312;
    if (!o.Wrestles() || o.game.matchGimmick != Gimmick::GuestManager || o.human == 0) return;
    // Without a winner nobody is on the human's side and he is not paid. If he has no client,
    // Begin starts neither scene.
    Begin(o, o.OnHumansSide(o.winner) ? isPaid : isNotPaid, later, {o.human, o.At(o.human).pClient});
}

// ---- New champions celebrate next week ----

void CelebrateBelt(const Outcome& o, int title) {
    const int champion = o.game.feds[o.game.fed].fedChamp[title];
    if (!ChangedHands(o, title) || champion == 0) return;
    // The speeches lie in the order of charHeel: 0 gives FaceCelebration itself, 1 the one after
    // it.
    const int promo = SpeechId::FaceCelebration + o.game.characters[champion].charHeel;
    if (champion == o.game.gamChar) {
        if (o.OneIn(1)) o.game.gamPromo[o.game.gamNextDate] = promo;
    } else if (o.OneIn(3)) {
        // Somebody else's celebration needs him there, so he also becomes the opponent; for his
        // own the player gets only the speech.
        o.game.gamOpponent[o.game.gamNextDate] = champion;
        SpeakNextWeek(o, promo, -1);
    }
}

void CelebrateTagTitles(const Outcome& o) {
    const FederationRecord& house = o.game.feds[o.game.fed];
    const int one = house.fedChamp[Title::TagOne], two = house.fedChamp[Title::TagTwo];
    const auto heldOne = [&](int person) { return person == house.fedOldChamp[Title::TagOne] || person == house.fedOldChamp[Title::TagTwo]; };
    // A team that shares even one member with the old champions does not celebrate.
    if (one == 0 || heldOne(one) || heldOne(two)) return;
    if (one == o.game.gamChar || two == o.game.gamChar) {
        if (o.OneIn(1)) o.game.gamPromo[o.game.gamNextDate] = SpeechId::TeamCelebration;
    } else if (o.OneIn(3)) {
        o.game.gamOpponent[o.game.gamNextDate] = one;
        SpeakNextWeek(o, SpeechId::TeamCelebration, -1);
    }
}

void Celebrate(const Outcome& o) {
    // Guards for all three calls below: they index by gamNextDate and by game.fed without a test
    // of their own. Of several celebrations for the same week the last one written stays.
    if (!o.Wrestles() || o.game.gamNextDate <= 0 || o.game.fed <= Fed::Legends || o.game.fed != o.game.characters[o.game.gamChar].charFed) return;
    CelebrateBelt(o, Title::World);
    CelebrateBelt(o, Title::Inter);
    CelebrateTagTitles(o);
}

}  // namespace

void PostMatchAngles(GameState& game) {
    Outcome outcome{.game = game, .winner = game.matchWinner, .loser = game.matchLoser, .human = game.matchPlayer, .referee = FirstReferee(game)};
    outcome.opponent = FindOpponent(game, outcome.human);
    outcome.isCorrupt = WasCorrupt(outcome);
    PraiseStudent(game);
    constexpr void (*sequels[])(const Outcome&) = {
        ComplainOfWeapons, SpeakOfStreak, BlameReferee, SpeakToPartner, LoseManager, FallOutWithCorner, HearManagers, SayFarewell, RespectEachOther,
        ClaimTitleShot, ShameChampion, GoOverDecision, GoOverDraw, GrantTitleShot, SettleBets, PayGuestManager, Celebrate};
    // For example, a pin with a title shot at stake may begin easyVictory in GoOverDecision;
    // shotIsGranted comes later in the row and takes its place.
    for (const auto sequel : sequels) sequel(outcome);
}
