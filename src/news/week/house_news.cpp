/*
 * Rolls the dice for a week in one house, or in the industry, and turns the hits into events
 * through AddEvent. FindNewsOfHouse first saves the champions, then either lets the house run
 * itself or, where the player books it, reminds him of what is open. The checks on viewers,
 * champion, polls and shows follow in both cases. The helpers share a House, which ties the game
 * to the record of the federation in game.fed. One draw is often compared with several small
 * numbers, so that it picks one story at most.
 */
#include "news/week/house_news.h"

#include "career/career.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "news/articles.h"
#include "news/week/events.h"
#include "news/week/trade_reactions.h"

namespace {

constexpr int anybody = 0;  // the story finds its own people

/// The house whose week is told.
struct House {
    // These are references, so even a const House adds events to the real game. It must not
    // outlive the GameState it was made from.
    GameState& game;
    FederationRecord& fed;

    bool IsPlayers() const { return fed.id == PlayersHouse(game); }
    bool IsSchool() const { return fed.id == Fed::School; }
    // Iron Will goes without tag titles: RemindBooker does not miss them there, and CrownChampions
    // stops before it gets to them.
    bool HasTeams() const { return fed.id != Fed::IronWill; }
    bool Employs(int person) const { return person > 0 && game.characters[person].charFed == fed.id; }
    // A holder who has moved to another house does not count, so his title is treated as vacant
    // although fedChamp still names him.
    bool HasChampion(int title) const { return Employs(fed.fedChamp[title]); }

    /// Last week's champion may lose his title unseen, unless he is the player.
    bool MayLose(int title) const { return fed.fedOldChamp[title] > 0 && fed.fedOldChamp[title] != game.gamChar; }

    int Draw(int top) const { return Rnd(game, 0, top); }
    // The result matters to two callers: AppointBooker goes on only if it is above zero, and Hire
    // hands it to TradeReactions.
    int Tell(int person, int event) const { return AddEvent(game, person, event); }
    void TellOfBooker(int event) const { Tell(fed.fedBooker, event); }
};

// ---- The player's own house, when he books it: he is only reminded ----

bool HasOwner(const House& house) {
    // An owner counts only while he belongs to Hollywood and does not book it. FindNewOwner and
    // TakeOver in houses.cpp keep to the same rule: the one passes over that booker, the other
    // moves the new owner to Hollywood.
    const int owner = house.fed.fedOwner;
    const int home = house.game.characters[owner].charFed;
    return owner > 0 && home == Fed::Hollywood && house.game.feds[home].fedBooker != owner;
}

// No roll guards the vacant titles, so the reminder returns each week until somebody holds them.
// One missing tag champion is enough for the tag story. A house without an owner gets one at once,
// and a house with one changes him on about one roll in a thousand.
void RemindBooker(const House& house) {
    if (!house.HasChampion(Title::World)) house.TellOfBooker(Week::WorldTitleVacant);
    if (!house.HasChampion(Title::Inter)) house.TellOfBooker(Week::InterTitleVacant);
    if (house.HasTeams() && (!house.HasChampion(Title::TagOne) || !house.HasChampion(Title::TagTwo))) house.TellOfBooker(Week::TagTitlesVacant);
    if (!HasOwner(house) || house.Draw(1000) == 0) house.Tell(anybody, Week::NewOwner);
}

// ---- Houses that go their own way ----

void ChangePolicy(const House& house, int roll) {
    // Any roll above 1 changes nothing, so the caller sets the odds by its range: up to 2 right
    // after a new booker, up to 50 in an ordinary week.
    if (roll == 0) house.TellOfBooker(Week::AdoptsPolicy);
    if (roll == 1 && house.fed.fedPolicy > Policy::None) house.TellOfBooker(Week::DropsPolicy);
}

void AppointBooker(const House& house) {
    // Without a booker in the house no dice are rolled and a new one is looked for at once.
    // Otherwise he keeps his chair unless the roll is 0.
    if (house.Employs(house.fed.fedBooker) && house.Draw(1000) != 0) return;
    if (house.Tell(anybody, Week::NewBooker) > 0 && !house.IsSchool()) ChangePolicy(house, house.Draw(2));
}

/// Titles change hands in matches that nobody played, and none stays vacant.
void CrownChampions(const House& house) {
    // One roll serves the three kinds of title, so at most one of them is lost in a match per
    // week: 1 is the world title, 2 the second one, 3 the tag titles.
    const int roll = house.Draw(50);
    if (roll == 1 && house.MayLose(Title::World)) house.Tell(anybody, Week::LosesWorldTitle);
    // Asked after the loss above, so that it sees the title as that story has left it.
    if (!house.HasChampion(Title::World)) house.Tell(anybody, Week::NewWorldChampion);
    if (roll == 2 && house.MayLose(Title::Inter)) house.Tell(anybody, Week::LosesInterTitle);
    if (!house.HasChampion(Title::Inter)) house.Tell(anybody, Week::NewInterChampion);
    if (!house.HasTeams()) return;
    if (roll == 3 && house.MayLose(Title::TagOne) && house.MayLose(Title::TagTwo)) house.Tell(anybody, Week::LoseTagTitles);
    // One man in both places is no team, so new champions are found for him as well.
    const bool isOneMan = house.fed.fedChamp[Title::TagOne] == house.fed.fedChamp[Title::TagTwo];
    if (!house.HasChampion(Title::TagOne) || !house.HasChampion(Title::TagTwo) || isOneMan) house.Tell(anybody, Week::NewTagChampions);
}

void RuleOnMoves(const House& house) {
    // The shorter range makes rulings about twice as frequent in the player's house. A house has
    // one banned move at a time: while there is one, 0 and 1 both lift it, and without one only 0
    // brings a ban.
    const int roll = house.Draw(house.IsPlayers() ? 50 : 100);
    if (house.fed.fedBannedMove > 0) {
        if (roll <= 1) house.TellOfBooker(Week::AllowsMove);
    } else if (roll == 0) {
        house.TellOfBooker(Week::BansMove);
    }
}

void Hire(const House& house) {
    // The larger the roster, the rarer a purchase: with 20 people the roll goes up to 40, with 50
    // up to 100. The school never buys, but discovers people more often.
    if (!house.IsSchool() && house.Draw(2 * house.fed.fedSize) == 0) TradeReactions(house.game, house.Tell(anybody, Week::Bought));
    if (house.Draw(house.IsSchool() ? 100 : 600) <= 1) house.Tell(anybody, Week::Discovered);
}

// The booker comes first because policies and bans are told of fedBooker, and he may just have
// changed. The school has neither titles nor policies to settle.
void GoOwnWay(const House& house) {
    AppointBooker(house);
    if (!house.IsSchool()) {
        CrownChampions(house);
        ChangePolicy(house, house.Draw(50));
    }
    RuleOnMoves(house);
    Hire(house);
}

// ---- Every house ----

void CountViewers(const House& house) {
    // Drawn before the school leaves, so the school uses up a random number too. Moving the line
    // would shift the draws that follow.
    const int roll = house.Draw(100);
    if (house.IsSchool()) return;
    // The limits overlap: at 80 the ratings can go either way, at 95 only the loss can be told,
    // and at 60 only the gain.
    if (roll == 0 && house.fed.fedPop < 90) house.TellOfBooker(Week::GainsViewers);
    if (roll == 1 && house.fed.fedPop > 70) house.TellOfBooker(Week::LosesViewers);
}

void JudgeChampion(const House& house) {
    const int champion = house.fed.fedChamp[Title::World];
    if (champion <= 0) return;
    // The player's house gets a verdict about three times as often when he books it. The verdict
    // compares the champion with the ratings: popularity 85 against 80 is a lead of 5 and can be
    // praised on 0, while 60 against 80 is -20 and can be blamed on 1. A lead of 0 is no news.
    const int roll = house.Draw(Books(house.game) && house.IsPlayers() ? 16 : 50), ratings = house.fed.fedPop;
    const int lead = house.game.characters[champion].charStat[Stat::Popularity] - ratings;
    if (roll == 0 && lead > 0 && ratings < 99) house.Tell(champion, Week::ChampionDraws);
    if (roll == 1 && lead < 0 && ratings > 65) house.Tell(champion, Week::ChampionFails);
}

/// How far ahead a year still has room for plans of a month.
constexpr int lastPlans = 44;

bool IsPlayerFit(const GameState& game) { return game.characters[game.gamChar].charInjured == Injury::None; }

void VisitSchool(const House& house) {
    const GameState& game = house.game;
    const int champion = house.fed.fedChamp[Title::World];
    if (champion <= 0 || !Wrestles(game) || house.Draw(200) != 0) return;
    // VisitSchool in houses.cpp rewrites the show at this same distance of 4, so the two numbers
    // have to change together. From date 44, the last one allowed, that is 48.
    const int show = game.gamSchedule[game.gamDate + 4];
    const bool hasRoom = game.gamDate <= lastPlans && (show == Show::Taping || show == Show::PayPerView);
    if (PlayersHouse(game) == Fed::School && hasRoom && IsPlayerFit(game)) house.Tell(champion, Week::ChampionVisits);
}

void CompareHouses(const House& house) {
    const GameState& game = house.game;
    // Told only in the week of the change, as a house that already led or trailed before is left
    // out.
    if (game.fedLeader == house.fed.id && game.fedOldLeader != house.fed.id) house.TellOfBooker(Week::Leads);
    if (game.fedLoser == house.fed.id && game.fedOldLoser != house.fed.id) house.TellOfBooker(Week::Trails);
}

/// Readers vote on everything but manners and moods.
void AskReaders(GameState& game, int top, int poll) {
    constexpr int salary = 9;
    const int roll = Rnd(game, 0, top);
    // The question travels inside the event number: the story gets it back by subtracting the
    // poll's base or by taking the last digit.
    if (roll <= Stat::Toughness || roll == salary) AddEvent(game, anybody, poll + roll);
}

void PlanShows(const House& house) {
    GameState& game = house.game;
    if (game.gamDate > lastPlans || !house.IsPlayers() || !IsPlayerFit(game)) return;
    const int next = game.gamSchedule[game.gamDate + 1];
    if (house.Draw(50) <= 1 && Show::Any.Has(next)) house.TellOfBooker(Week::CancelsShow);
    if (!Wrestles(game)) return;
    // One roll for three plans, so the player gets one of them at most. The school is never
    // challenged, and a tour needs a date before 44, one earlier than the rest.
    const int roll = house.Draw(house.IsSchool() ? 100 : 50);
    if (roll == 1 && !house.IsSchool()) house.TellOfBooker(Week::IsChallenged);
    if (roll == 2) house.TellOfBooker(Week::Charity);
    if (roll == 3 && game.gamDate < lastPlans) house.TellOfBooker(Week::Tour);
}

}  // namespace

void FindNewsOfHouse(GameState& game) {
    const House house{game, game.feds[game.fed]};
    // Has to come before GoOwnWay: MayLose and the stories that name a beaten champion read
    // fedOldChamp, and after a new crowning they would find the winner there.
    for (int title = Title::World; title <= Title::TagTwo; ++title) house.fed.fedOldChamp[title] = house.fed.fedChamp[title];
    // A player who wrestles has no say, so his house runs itself like the others. If he books the
    // school, neither branch applies.
    if (Wrestles(game) || !house.IsPlayers()) GoOwnWay(house);
    else if (!house.IsSchool()) RemindBooker(house);
    CountViewers(house);
    JudgeChampion(house);
    VisitSchool(house);
    CompareHouses(house);
    AskReaders(game, 1000, Week::HousePoll);
    PlanShows(house);
}

void FindNewsOfIndustry(GameState& game) {
    const House hollywood{game, game.feds[game.fed]};
    const FederationRecord& players = game.feds[PlayersHouse(game)];
    // The caller has to have set game.fed to Hollywood, since this record is taken from there. The
    // ticket stories below go to the booker of the player's house instead.
    if (!hollywood.Employs(hollywood.fed.fedBooker) || hollywood.Draw(1000) == 0) hollywood.Tell(anybody, Week::NewBooker);
    AskReaders(game, 400, Week::WorldPoll);
    const int year = Rnd(game, 0, 50);
    if (year == 0) AddEvent(game, game.gamChar, Week::GoodYear);
    if (year == 1) AddEvent(game, game.gamChar, Week::BadYear);
    const int price = Rnd(game, 0, Books(game) ? 30 : 60);
    // Prices move between two stops: from 15 up they cannot rise, and from 9 down they cannot
    // fall. At 12 either can happen.
    if (price == 0 && game.gamTicket < 15) AddEvent(game, players.fedBooker, Week::TicketsRise);
    if (price == 1 && game.gamTicket > 9) AddEvent(game, players.fedBooker, Week::TicketsFall);
}
