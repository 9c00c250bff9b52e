/*
 * Turns what a scene can touch into a sorted map from names to words, and tells two such maps
 * apart. A caller takes FactsOf before a scene and again after it, and hands both to Compare. When
 * both go through Certain first, what may differ from one playing to the next is left out.
 */
#include "changes.h"

#include "career/schedule.h"
#include "ui/formatting.h"

namespace {

// Both lists are indexed by the values of Relation and Stat, so their order must follow these
// enumerations.
constexpr const char* ties[] = {"", "manager", "partner", "friend", "enemy", "real friend", "real enemy"};
constexpr const char* stats[] = {"", "popularity", "strength", "skill", "agility", "stamina", "toughness", "attitude", "happiness"};

void AddPerson(Facts& facts, const GameState& game, const CharacterRecord& person) {
    const std::string name = person.charName + ": ";
    facts[name + "is"] = person.charHeel > 0 ? "a heel" : "a face";
    for (int tie = Relation::Manager; tie <= Relation::RealEnemy; ++tie) {
        const int other = person.charRelationship[tie];
        facts[name + ties[tie]] = other > 0 ? game.characters[other].charName : "nobody";
    }
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) facts[name + stats[stat]] = std::to_string(person.charStat[stat]) + "%";
    facts[name + "locked in the editor"] = std::to_string(person.charEditBlock);
    facts[name + "weeks away"] = std::to_string(person.charVacant);
    facts[name + "works for"] = game.feds[person.House()].fedName;
    facts[name + "weeks injured"] = std::to_string(person.charInjuryTime);
}

}  // namespace

Facts FactsOf(const GameState& game) {
    Facts facts;
    // Only people in a slot are watched: a caller has to put somebody there before his changes can
    // show.
    for (const PlayerRecord& body : game.players)
        if (body.pChar > 0) AddPerson(facts, game, game.characters[body.pChar]);
    for (const FederationRecord& house : game.feds) facts[house.fedName + ": popularity"] = std::to_string(house.fedPop) + "%";
    facts["bank"] = "$" + DisplayFigure(game.gamBank);
    facts["match"] = game.matchState > 0 ? "under way" : game.matchState < 0 ? "over" : "to come";
    facts["mission"] = std::to_string(game.gamMission);
    facts["week of its deadline"] = std::to_string(game.gamDeadline);
    for (int week = 1; week <= 48; ++week) {
        const std::string when = "week " + std::to_string(week);
        facts[when + " is"] = textEvent[game.gamSchedule[week]];
        if (game.gamPromo[week] > 0) facts[when + " opens with"] = std::to_string(game.gamPromo[week]);
        if (game.gamOpponent[week] > 0) facts[when + " against"] = game.characters[game.gamOpponent[week]].charName;
    }
    return facts;
}

std::string Compare(const Facts& before, const Facts& after) {
    std::string changes;
    for (const auto& [what, now] : after) {
        // Only `after` is walked, so a fact that is new is told, and one that has gone is not.
        const auto then = before.find(what);
        if (then == before.end() || then->second != now) changes += (changes.empty() ? "" : ", ") + what + " " + now;
    }
    return changes;
}

Facts Certain(Facts facts) {
    // The second test takes the whole calendar, and "week of its deadline" with it.
    std::erase_if(facts, [](const auto& fact) { return fact.second.ends_with('%') || fact.first.starts_with("week "); });
    // 3 weeks and 5 weeks both become "some", so only going away or coming back counts as a
    // change.
    for (auto& [what, now] : facts)
        if (what.ends_with("weeks away") && now != "0") now = "some";
    return facts;
}
