/*
 * Finds the people for the stories about running a house and carries out what those stories say.
 * The finders hand Choose a way to draw somebody, a condition on who may be taken, and a taste
 * that can depend on the number of tries. The functions that act then write news.who into the
 * house's record, and others supply words for the text. All of them work on news.House(), and
 * those that draw members use game.fed. Last week's champions are read from fedOldChamp, which
 * crowning leaves alone, so the loser can still be named afterwards.
 */
#include "news/week/houses.h"

#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/titles.h"
#include "characters/move_pools.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "moves/move_ids.h"
#include "news/week/events.h"

namespace {

// Used by every search here except the one for a world champion, which gets 188 tries.
constexpr int patience = 100;

const std::string& NameOf(const News& news, int character) { return news.game.characters[character].charName; }

/// At first only sixty is old enough to run a house. Each refusal makes that a year less.
auto OldEnough(const News& news) {
    // With 25 tries the age asked for is 35, and from 60 tries on it is zero or less, well within
    // a patience of 100. The lambda keeps a reference to the News, so it must be used while that
    // News exists.
    return [&news](int character, int tries) { return CareerAge(news.game, character) >= 60 - tries; };
}

/// Whoever takes over has plans of his own.
void ForgetMission(const News& news) {
    if (news.game.fed == PlayersHouse(news.game)) news.game.gamMission = 0;
}

// ---- Champions ----

/// How popular a world champion has to be. People grow modest with every refusal.
int FameAskedFor(int tries) {
    // The division drops the remainder, so the bar falls in steps: 90 up to 10 tries, 80 from 11,
    // 70 from 22, and 10 from 88. The 188 tries of FindWorldChampion therefore leave a hundred at
    // the lowest bar. std::max keeps it there however many tries follow.
    constexpr int most = 90, least = 10, step = 10, triesPerStep = 11;
    return std::max(most - step * (tries / triesPerStep), least);
}

/// Nobody wins a title in his sickbed.
bool CanWrestle(const CharacterRecord& person) { return person.charRole == Role::Wrestler && person.charInjured == Injury::None && person.charVacant == 0; }

int FindChampion(const News& news, int title, int tries) {
    GameState& game = news.game;
    // The present holder is ruled out, so a champion cannot be beaten by himself.
    const auto may = [&](int member) { return !IsPlayer(news, member) && member != news.House().fedChamp[title]; };
    const auto suits = [&](int member, int number) {
        const CharacterRecord& person = game.characters[member];
        // One belt per person: whoever holds any title is turned down, whichever is being filled.
        // Fame is asked for the world title alone.
        if (TitleHolder(game, member) != Belt::None || !CanWrestle(person)) return false;
        return title != Title::World || person.charStat[Stat::Popularity] >= FameAskedFor(number);
    };
    return Choose(tries, [&] { return DrawMember(game, game.fed); }, may, suits);
}

void Crown(const News& news, int title) {
    news.House().fedChamp[title] = news.who;
    news.Person().charRole = Role::Wrestler;
}

// Looks at last week's pair in either place. FindTagChampion keeps both men out with it, while
// WasTagChampion asks it about the partner, who may well be one of them.
bool WonTagTitle(const News& news, int character) {
    const auto& before = news.House().fedOldChamp;
    return before[Title::TagOne] == character || before[Title::TagTwo] == character;
}

// ---- Policies ----

struct PolicyWords {
    const char* words;
    bool isGenerous = false;  ///< and is announced with joy
};
// The policy's number is the row, so the order here must follow Policy, and a new policy needs its
// row at the same place. The words continue "a policy of" and carry no full stop, because
// NewPolicy and OldPolicy add the ending.
constexpr PolicyWords policies[] = {
    {""},
    {"paying wrestlers upfront instead of a regular salary"},
    {"paying wrestlers a regular salary instead of lucrative advances"},
    {"signing wrestlers to short-term contracts"},
    {"signing wrestlers to long-term contracts"},
    {"withholding creative control from their wrestlers"},
    {"making wrestlers responsible for their own gimmicks", true},
    {"withholding payment from wrestlers who do not perform"},
    {"giving their wrestlers guaranteed payments", true},
    {"withholding payment from injured wrestlers"},
    {"granting health cover to all of their employees", true}};

// A number outside the table takes the nearest row instead of reading past the end.
const PolicyWords& PolicyOf(const News& news) { return policies[std::clamp(news.House().fedPolicy, 0, int(Policy::HealthCover))]; }

}  // namespace

// ---- Bookers ----

int FindNewBooker(const News& news) {
    const auto may = [&](int member) { return !IsPlayer(news, member) && member != news.House().fedBooker; };
    return Choose(patience, [&] { return DrawMember(news.game, news.game.fed); }, may, OldEnough(news));
}

// As a manager he fails CanWrestle from now on, which the searches for champions ask for.
void AppointBooker(const News& news) {
    ForgetMission(news);
    news.House().fedBooker = news.who;
    news.Person().charRole = Role::Manager;
}

// ---- Champions ----

int FindWorldChampion(const News& news) { return FindChampion(news, Title::World, 188); }
int FindInterChampion(const News& news) { return FindChampion(news, Title::Inter, patience); }
void CrownWorldChampion(const News& news) { Crown(news, Title::World); }
void CrownInterChampion(const News& news) { Crown(news, Title::Inter); }
std::string DethronedWorldChampion(const News& news) { return NameOf(news, news.House().fedOldChamp[Title::World]); }
std::string DethronedInterChampion(const News& news) { return NameOf(news, news.House().fedOldChamp[Title::Inter]); }

int FindTagChampion(const News& news) {
    GameState& game = news.game;
    const auto may = [&](int member) { return !IsPlayer(news, member) && !WonTagTitle(news, member); };
    const auto suits = [&](int member, int) {
        const CharacterRecord& person = game.characters[member];
        // The dice are rolled anew for each candidate: now and then a friend is enough, otherwise
        // it takes a partner. Somebody with a friend but no partner can thus fail on one try and
        // pass on another. Whoever has the player for a partner is refused either way.
        const bool hasCompany = person.charRelationship[game.random.OneIn(4) ? Relation::Friend : Relation::Partner] > 0;
        if (!hasCompany || IsPlayer(news, person.charRelationship[Relation::Partner])) return false;
        return TitleHolder(game, member) == Belt::None && CanWrestle(person);
    };
    return Choose(patience, [&] { return DrawMember(game, game.fed); }, may, suits);
}

int CrownWithPartner(const News& news) {
    auto& champions = news.House().fedChamp;
    // A copy and not a reference, because both belts are put back from it if no partner is found.
    const auto before = champions;
    champions[Title::TagOne] = news.who;
    champions[Title::TagTwo] = 0;  // or he would have to take whoever holds it
    const int partner = AssignPartner(news.game, news.who, BookingTask::OutsideMatches);
    champions[Title::TagTwo] = partner;
    // The player is not made champion behind his back. He counts as no partner at all, and the
    // result 0 tells the story that nobody was found.
    if (partner > 0 && !IsPlayer(news, partner)) return partner;
    champions = before;
    return 0;
}

bool WasTagChampion(const News& news) { return WonTagTitle(news, news.other); }

std::string DethronedTeam(const News& news) {
    const auto& before = news.House().fedOldChamp;
    return NameOf(news, before[Title::TagOne]) + " and " + NameOf(news, before[Title::TagTwo]);
}

// ---- Policies ----

void AdoptPolicy(const News& news) {
    GameState& game = news.game;
    // The new policy can be the one already in force, as nothing rules it out. It must be set
    // before the loop, where PolicyOnClause is asked about the house.
    news.House().fedPolicy = Rnd(game, Policy::PaidUpFront, Policy::HealthCover);
    // An answer of 0 means that the policy has no view on the clause, and the contracts keep what
    // they have. Above 0 the clause is granted to the whole roster, below 0 it is taken away. The
    // roster counts from 1.
    for (int clause = Clause::CreativeControl; clause <= Clause::HealthCover; ++clause)
        if (const int decided = PolicyOnClause(game, game.fed, clause); decided != 0)
            for (int place = 1; place <= news.House().fedSize; ++place)
                game.characters[news.House().fedRoster[place]].charClause[clause] = decided > 0;
}

// Clauses that the policy has written into contracts stay as they are.
void DropPolicy(const News& news) { news.House().fedPolicy = Policy::None; }
std::string NewPolicy(const News& news) { return PolicyOf(news).words + std::string(PolicyOf(news).isGenerous ? "!" : "."); }
std::string OldPolicy(const News& news) { return PolicyOf(news).words + std::string("."); }

// ---- Polls ----

int FindBestOfHouse(const News& news) { return FindBestChar(news.game, news.game.fed, news.story.event - Week::HousePoll); }

std::string WhatReadersAsked(const News& news) {
    // The last digit of the event picks the question, so 212 asks for the strongest. This holds
    // while a poll's numbers begin at a multiple of ten. Places 7 and 8 are never asked about, as
    // AskReaders skips them.
    constexpr const char* questions[] = {"best overall", "most popular", "strongest", "most skilful", "most agile", "fittest", "toughest", "", "", "highest paid"};
    return questions[news.story.event % 10];
}

// ---- Guests and rules ----

void VisitSchool(const News& news) {
    GameState& game = news.game;
    const int date = game.gamDate + 4;
    // The date becomes a show between houses before the opponent and the match are booked for it.
    game.gamSchedule[date] = Show::InterPromotional;
    BookOpponent(game, date, news.who);
    BookDate(game, date);
}

void BanMove(const News& news) {
    // These four cannot be banned: a draw that hits one of them is refused and another move has to
    // be found.
    constexpr int basics[] = {Anim::IrishWhip, Anim::Drag, Anim::RollIn, Anim::TestOfStrength};
    const int banned = ChooseOnly([&] { return RndArray(news.game, LibMove(), 1); }, [&](int move) { return !FindInArray(basics, move); });
    news.House().fedBannedMove = banned;
}
// Zero is what RuleOnMoves reads as no ban, so a new one can follow.
void AllowMove(const News& news) { news.House().fedBannedMove = 0; }

// ---- Owners ----

/// Whoever books the film stars has no time for a second house.
int FindNewOwner(const News& news) {
    GameState& game = news.game;
    const auto draw = [&] {
        // Drawn even when the coin then picks a film star, so each try uses up this number. Half
        // of the tries look in Hollywood, the others among everybody.
        const int anybody = Rnd(game, 1, game.no_chars);
        return game.random.OneIn(2) ? DrawMember(game, Fed::Hollywood) : anybody;
    };
    const auto may = [&](int character) {
        // HasOwner does not accept the booker of Hollywood as an owner. If he were chosen, the
        // house would look for a new owner again the week after.
        const bool isFree = character != news.House().fedOwner && character != game.feds[Fed::Hollywood].fedBooker;
        return isFree && !IsPlayer(news, character) && game.characters[character].charFed > Fed::Legends;
    };
    return Choose(patience, draw, may, OldEnough(news));
}

// Zero if the new owner books the house himself. HasBookerBelowHim then says no, and the story
// leaves out the sentence about who reports to whom.
int FindBookerBelowHim(const News& news) { return news.House().fedBooker == news.who ? 0 : news.House().fedBooker; }
bool HasBookerBelowHim(const News& news) { return news.other > 0; }

void TakeOver(const News& news) {
    CharacterRecord& owner = news.Person();
    ForgetMission(news);
    // Somebody already in Hollywood is not moved. After a move the new terms are set to his
    // present salary and contract. If the move fails he still becomes owner, but HasOwner will not
    // count him until he belongs to Hollywood.
    if (owner.charFed != Fed::Hollywood && MoveChar(news.game, news.who, Fed::Hollywood)) {
        owner.charNewSalary = owner.charSalary;
        owner.charNewContract = owner.charContract;
    }
    news.House().fedOwner = news.who;
    owner.charRole = Role::Manager;
}
