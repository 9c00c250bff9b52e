/*
 * Decides what somebody who comes to talk to the player wants from him. ThinkAsColleague draws the
 * visitor into negChar, then a row of small functions each roll a whim of their own and, where the
 * visitor and the player fit, hand a topic to Wish. What they share lies in GameState, above all
 * negTopic, where 0 means that no wish stands. Later functions run even when an earlier one has
 * wished, so negTopic is read back where something depends on it. The last two speak for the
 * player's manager and partner instead of the visitor.
 */
#include "career/dates.h"
#include "career/schedule.h"
#include "career/titles.h"
#include "characters/appearance.h"
#include "characters/hair.h"
#include "characters/relationships.h"
#include "contracts/contract_terms.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "meetings/two_who_talk.h"
#include "meetings/wishes.h"

using namespace WrestlersTopic;

namespace {

// Asks about the player, not the visitor; OfferStable has to check negChar separately with the
// two-argument function.
bool HoldsTitle(const GameState& game) { return ::HoldsTitle(game, game.gamChar); }

/// As the audience sees it; a manager or a partner is no friend by that alone.
bool AreTied(const GameState& game, int relation) {
    // One direction is enough: the visitor may name the player as his enemy while the player names
    // somebody else.
    return TieOf(Player(game), relation) == game.negChar || TieOf(Visitor(game), relation) == game.gamChar;
}
bool AreRivals(const GameState& game) { return AreTied(game, Relation::Enemy); }
bool AreFriends(const GameState& game) { return AreTied(game, Relation::Friend); }
bool AreAlike(const GameState& game) { return Visitor(game).charHeel == Player(game).charHeel; }
bool IsWrestler(const GameState& game) { return Visitor(game).charRole == Role::Wrestler; }

// ---- What anybody may want ----

void WantMischief(GameState& game) {
    // One roll serves all three wishes, so a call voices at most one of them, and a whim above 2
    // brings nothing.
    const int whim = Rnd(game, 0, 30);
    if (whim == 0 && IsShowWeek(game)) Wish(game, OffScript);
    if (whim == 1) Wish(game, Bully);
    if (whim == 2) Wish(game, Drink);
}

void MissClothes(GameState& game) {
    if (Rnd(game, 0, 50) == 0 && !IsStripped(Player(game)) && game.gamBank > 0) WishOneOf(game, StolenClothes, VisitorsStolenClothes);
}

void WinHimOver(GameState& game) {
    const int whim = Rnd(game, 0, 30);
    // A friend needs no luck here, but both kinds of visitor must stand on the other side from the
    // player. The topic follows the visitor's own side: a heel asks the player to join the heels.
    if ((whim == 0 || AreFriends(game)) && !AreAlike(game)) Wish(game, Visitor(game).charHeel == Alignment::Heel ? JoinHeel : JoinFace);
}

void OfferToManage(GameState& game) {
    const int whim = Rnd(game, 0, 30);
    if (TieOf(Player(game), Relation::Manager) > 0) return;
    // A whim of 0 is enough for any visitor, a whim of 1 only for one of the player's own
    // alignment. A player who has a manager has already left above.
    if (whim == 0 || (whim <= 1 && AreAlike(game))) Wish(game, ManagerOffers);
    if (whim == 2 && IsWrestler(game)) Wish(game, ManagersLook);
}

void OfferTeam(GameState& game) {
    const int whim = Rnd(game, 0, 30);
    const bool bothAlone = TieOf(Player(game), Relation::Partner) == 0 && TieOf(Visitor(game), Relation::Partner) == 0;
    if (game.fed > Fed::School || !bothAlone || HoldsTitle(game) || !IsWrestler(game)) return;
    // Only the visitor's own tie counts here, unlike in AreFriends. It widens his chance: whim 0
    // suits anybody, 1 needs the same alignment, 2 needs this liking.
    const bool likesHim = TieOf(Visitor(game), Relation::Friend) == game.gamChar;
    if (whim == 0 || (whim <= 1 && AreAlike(game)) || (whim <= 2 && likesHim)) Wish(game, PartnerOffers);
}

/// Who is hurt feels no better next week, but he may have to wrestle tonight.
bool PillsHelp(const GameState& game) { return Player(game).charInjured == Injury::None || (IsShowWeek(game) && !IsAfterMatch(game)); }

void SmellMoney(GameState& game) {
    if (game.gamBank <= 0) return;
    const int whim = Rnd(game, 0, 30);
    const double health = Player(game).charHealth;
    // Before the match the offer comes more easily. With a health of 60 the player may hear it on
    // a whim of 0 or 1, but after the match not at all, since 60 is not below 50.
    const bool isOffered = IsAfterMatch(game) ? whim == 0 && health < 50 : whim <= 1 && health < 75;
    if (isOffered && PillsHelp(game)) Wish(game, Painkillers);
    if (whim == 2 && PhysicalAverage(game, game.gamChar) < 80) Wish(game, GymDrugs);
    if (!IsShowWeek(game)) return;
    if (whim == 3) Wish(game, Protection);
    if (whim == 4) Wish(game, Sabotage);
}

// ---- A stable: the player with his companion joins two others ----

int CompanionOf(const CharacterRecord& person) {
    // The manager goes before the partner; a person with neither yields whatever the partner tie
    // holds, which CanJoinForces reads as alone when it is 0.
    const int manager = TieOf(person, Relation::Manager);
    return manager > 0 ? manager : TieOf(person, Relation::Partner);
}

/// Four people, or three where the player is alone: nobody is to manage himself, or to become his own enemy.
bool CanJoinForces(const GameState& game) {
    const int his = CompanionOf(Visitor(game)), players = CompanionOf(Player(game));
    // The player may come without a companion, but the visitor's must be here. The tests below
    // then rule out that one person fills two of the places.
    const bool areThere = IsHere(game, his) && (players == 0 || IsHere(game, players));
    return areThere && his != game.gamChar && his != players && players != game.negChar;
}

void OfferStable(GameState& game) {
    const int whim = Rnd(game, 0, 5);
    const int manager = TieOf(Player(game), Relation::Manager), partner = TieOf(Player(game), Relation::Partner);
    // The player needs a free place, as manager or as partner, for the stable to fill; with both
    // taken there is no offer.
    const bool isAsked = whim == 0 || (whim <= 1 && AreAlike(game)), hasRoom = manager == 0 || partner == 0;
    if (!isAsked || !hasRoom || HoldsTitle(game) || ::HoldsTitle(game, game.negChar)) return;
    // Equal managers end it, and so do two missing ones: if neither man has a manager, 0 equals 0
    // and no stable is offered.
    if (TieOf(Visitor(game), Relation::Manager) == manager || TieOf(Visitor(game), Relation::Enemy) == game.gamChar) return;
    if (TieOf(Visitor(game), Relation::Partner) == game.gamChar || manager == game.negChar || !CanJoinForces(game)) return;
    Wish(game, manager > 0 || partner > 0 ? Stable : StableForLoner);
}

// ---- What rivals and friends want ----

void ChallengeHim(GameState& game) {
    constexpr int weeksAhead = 3;
    const int date = game.gamDate + weeksAhead, show = game.gamSchedule[date];
    if (date > lastWeek || (show != Show::Taping && show != Show::PayPerView) || game.gamOpponent[date] != 0) return;
    // At a pay-per-view the roll spans half as much, so each whim below comes up about twice as
    // often. Anybody may challenge on 0 or 1; the hair match and the match where the loser leaves
    // are kept for rivals.
    const int whim = Rnd(game, 0, show == Show::PayPerView ? 15 : 30);
    if (whim <= 1) Wish(game, Challenge);
    if (!AreRivals(game)) return;
    if (whim == 2 && !IsBald(Player(game))) Wish(game, HairMatch);
    if (whim == 3) Wish(game, LoserLeaves);
}

void SettleFeud(GameState& game) {
    if (!AreRivals(game)) return;
    const int whim = Rnd(game, 0, 20);
    const bool isHeel = Visitor(game).charHeel == Alignment::Heel;
    // A whim of 1 is split by alignment: a heel wants the real fight, anybody else wants peace.
    // Whim 4 counts only between two of the same side.
    if (whim == 0 || (whim == 1 && isHeel)) Wish(game, RealFight);
    if (whim == 2 || (whim == 1 && !isHeel)) Wish(game, Peace);
    if (whim == 3 || (whim == 4 && AreAlike(game))) Wish(game, RivalsTeam);
}

void TalkAboutMoney(GameState& game) {
    if (!AreFriends(game)) return;
    const int whim = Rnd(game, 0, 10);
    if (whim == 0 && game.gamBank > 0) Wish(game, Loan);
    // Debts need no luck. With -500 in the bank a friend offers help on every roll; with 15000 it
    // takes a whim of 1, while 0 asks for a loan instead.
    if ((whim == 1 && game.gamBank < 20000) || game.gamBank < 0) Wish(game, HelpWithDebts);
}

void ComplainOfFriend(GameState& game) {
    const int rival = TieOf(Visitor(game), Relation::Enemy);
    // The draw is compared with charHeel as a number, so a higher value lets the complaint through
    // more often. The visitor's enemy must also be a friend of the player, or there is nothing to
    // give up.
    if (Rnd(game, 0, 2) > Visitor(game).charHeel || !IsInBusiness(game, rival) || !FindFriendship(game, game.gamChar, rival, 0)) return;
    Wish(game, GiveUpFriend);
    // The rival is stored only if this wish stands, so that a different topic keeps its own
    // negVariable.
    if (game.negTopic == GiveUpFriend) game.negVariable = rival;
}

// ---- The player's manager and his partner, who come instead ----

bool MeetsToday(const GameState& game, int character) { return game.gamOpponent[game.gamDate] == character; }
// The happier and better behaved the person, the wider the roll: 70 and 50 give a range of 0 to
// 30, and a low result means he has had enough.
int DrawPatience(GameState& game, const CharacterRecord& person) { return Rnd(game, 0, (person.charStat[Stat::Attitude] + person.charStat[Stat::Happiness]) / 4); }

/// Who loses or is hurt tries everybody's patience.
int Trouble(const GameState& game) {
    // The negated bool counts as 1 before the match, which looks at last week's result, and as 0
    // afterwards, which looks at this week's.
    const bool hasLost = game.gamResult[game.gamDate - !IsAfterMatch(game)] < 0;
    return hasLost || Player(game).charInjured > Injury::None ? 2 : 0;
}

void ThinkAsManager(GameState& game) {
    const int manager = TieOf(Player(game), Relation::Manager);
    if (manager <= 0 || MeetsToday(game, manager) || DrawPatience(game, game.characters[manager]) > Trouble(game)) return;
    // The topic is rolled between two topic numbers, so they must stay neighbours. The manager is
    // named as the third argument because the drawn visitor may be somebody else.
    Wish(game, Rnd(game, ManagerLeaves, ManagerWantsMore), manager);
}

void ThinkAsPartner(GameState& game) {
    const int partner = TieOf(Player(game), Relation::Partner);
    if (partner <= 0 || MeetsToday(game, partner)) return;
    const int patience = DrawPatience(game, game.characters[partner]);
    const auto hips = [](const CharacterRecord& person) { return person.charLimb[CostumeKind::Wrestling][Slot::Hips]; };
    if (patience <= 2 && hips(Player(game)) != hips(game.characters[partner])) Wish(game, PartnersLook, partner);
    // The bands do not overlap: up to 2 is about looks, from 3 on about the team. Without trouble
    // only 3 counts; after a loss or an injury 3, 4 and 5 do.
    if (patience >= 3 && patience <= 3 + Trouble(game) && !HoldsTitle(game)) Wish(game, Rnd(game, PartnerLeaves, PartnerComplains), partner);
}

bool MayCome(const GameState& game, int member) {
    return game.characters[member].charRole != Role::Referee && member != game.feds[game.fed].fedBooker && member != game.gamChar;
}

}  // namespace

void ThinkAsColleague(GameState& game) {
    game.negChar = DrawVisitor(game, MayCome);
    if (game.negChar == 0) return;
    for (const auto think : {WantMischief, MissClothes, WinHimOver, OfferToManage, OfferTeam, SmellMoney, OfferStable, ChallengeHim, SettleFeud, TalkAboutMoney, ComplainOfFriend,
                             ThinkAsManager, ThinkAsPartner})
        think(game);
    const int beforeShow[] = {Protection, Sabotage, RealFight, OffScript, Bully};
    // Once the match is over, wishes that concern the coming show make no sense, so they are
    // dropped here instead of in each function.
    if (IsAfterMatch(game) && FindInArray(beforeShow, game.negTopic)) game.negTopic = 0;
}
