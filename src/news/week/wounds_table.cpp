/*
 * Sets out the stories of injuries, deaths, recoveries and lost titles as rows of steps. Injuries
 * happen before their words, because the text names the part of the body and the weeks that were
 * just decided. Deaths and vacated titles come after theirs, because the text still needs the
 * person or the champions as they were. Where the length of an absence changes the sentence, a
 * text for several weeks is tried first and one for a single week follows.
 */
#include "news/week/story_list.h"
#include "news/week/wounds.h"

namespace {

// The cover line of all six stories that end in Die: 4 and 8 to 12. It is a pattern whose marks
// are filled in for each person, so a change here changes all of them. The stories of paralysis
// have a title of their own, since he lives.
constexpr const char* lifetime = "{born} - {year}";

// Names the pair in the order of the title places, whichever of them the story is about: with 8
// first and 11 second, 8 is named first even when 11 is the one who is hurt.
std::string NameTagChampions(const News& news) {
    const auto& champions = news.House().fedChamp;
    // An empty place would look up character 0. The mark that calls this therefore stands only in
    // the text for which HasTagPartner holds, and the text for one champion uses his name instead.
    return news.game.characters[champions[Title::TagOne]].charName + " and " + news.game.characters[champions[Title::TagTwo]].charName;
}

}  // namespace

// Moving a step changes what is told. In 18 HealFaster runs first, so the test sees the halved
// time: 5 weeks become 2 and are given as a number, 3 become 1 and he could be back next week. In
// 16 the titles are vacated after the words, which still need both names. Story 10 needs an enemy;
// without one there is no page and Die is not reached. Story 16 uses PerhapsWith instead, because
// a champion without a partner still loses the title. MayGoUnnoticed closes 1 and 5, once the page
// it may withdraw has been written.
const Stories woundStories{

// ---- In a match that nobody played ----
{1, "Injured", Injure,
    Says(If(IsAwayForWeeks),
        "{name} injured {his} {injury} in a recent match and will be out of action for the next {weeks} weeks.",
        "{name} injured {his} {injury} in a recent match and will be out of action for the next {weeks} weeks. {He} has asked for a room without stairs.",
        "{name} fell badly in a recent match and hurt {his} {injury}. {He} will be out of action for the next {weeks} weeks."),
    Says("{name} injured {his} {injury} in a recent match and will be out of action for a week.",
        "{name} injured {his} {injury} in a recent match and will be out of action for a week. {He} calls it a holiday with bandages."),
    MayGoUnnoticed},
{2, "Seriously Injured", InjureSeriously, Says(
    "{name} severely injured {his} {injury} in a recent match and will be unable to wrestle for the next {weeks} weeks. Even then {he} may be a shadow of {his} former self.",
    "{name} severely injured {his} {injury} in a recent match and will be unable to wrestle for the next {weeks} weeks. The doctor fears that a shadow of {his} former self will return.")},
{3, "Paralyzed", Cripple, Silence, Says(
    "{name} sustained an extremely serious injury in a recent match and was rushed to hospital. It is feared that {he} may be paralyzed. {His} wrestling career is almost certainly over.")},
{4, lifetime, Silence, Says(
    "{name} sustained an extremely serious injury in a recent match. The medics could not save {him}, and the {age} year old died from {his} injuries."), Die},

// ---- Outside the ring ----
{5, "Injured", Injure,
    Says(If(IsAwayForWeeks),
        "{name} hurt {his} {injury} in an accident and will be out of action for the next {weeks} weeks.",
        "{name} hurt {his} {injury} in an accident and will be out of action for the next {weeks} weeks. Ladders at home are no softer than those in the ring.",
        "{name} can fall from a cage, but not from a kitchen chair. {He} hurt {his} {injury} and will be out of action for the next {weeks} weeks."),
    Says("{name} hurt {his} {injury} in an accident and will be out of action for a week.",
        "{name} hurt {his} {injury} in an accident and will be out of action for a week. The shopping trolley was not harmed."),
    MayGoUnnoticed},
{6, "Seriously Injured", InjureSeriously, Says(
    "{name} had {his} {injury} seriously damaged in an accident and will be unable to wrestle for the next {weeks} weeks. Even then {he} may be a shadow of {his} former self.",
    "An accident has seriously damaged {name}'s {injury}. {He} will be unable to wrestle for the next {weeks} weeks, and may return as a shadow of {his} former self.")},
{7, "Paralyzed", Cripple, Silence, Says(
    "{name} sustained an extremely serious injury in an accident and was rushed to hospital. It is feared that {he} may be paralyzed. {His} wrestling career is almost certainly over.")},

// ---- Deaths: the fact, and no more ----
{8, lifetime, Silence, Says("{name} was in an accident and later died in hospital. {house} have been shaken by the untimely death of the {age} year old."), Die},
{9, lifetime, Silence, Says("{name} was found dead this morning. The {age} year old is thought to have died of a drug overdose."), Die},
{10, lifetime, With(Relation::RealEnemy), Facing, Silence, Says(
    "{name} was found dead last night. The police are questioning {other}, who had been in a dispute with the {age} year old."), Die},
{11, lifetime, Silence, Says("{name} was found dead this morning. The {age} year old had been troubled for some time, and is thought to have taken {his} own life."), Die},
{12, lifetime, Silence, Says(
    "{name} died at home last night. The {age} year old is thought to have died of natural causes. {His} contribution to wrestling will never be forgotten."), Die},

// ---- What becomes of an injury ----
{13, Titles("Recovers From Injury", "Fit Again", "Good As New"), Says(
    "{name}'s injury has healed and {he} looks forward to getting back into the ring.",
    "{name}'s injury has healed. {He} looks forward to getting back into the ring, and has already bumped into a door to celebrate.",
    "The bandages are off: {name}'s injury has healed. {He} looks forward to getting back into the ring, and to being able to scratch.",
    "{name}'s injury has healed, and {he} can't wait to get back into the ring. {His} family can't wait either.",
    "{name}'s injury has healed. {He} looks forward to the ring, and says goodbye to afternoon television."), ComeBack, Happiness(+1)},
{14, Titles("Stripped Of Title", "Hands Back The Gold"), Says(
    "{name} has been stripped of the {first} Championship due to being unable to defend it.",
    "{name} has been stripped of the {first} Championship due to being unable to defend it. {He} had begun to sleep in the belt."), VacateWorldTitle, Happiness(-1)},
{15, Titles("Stripped Of Title", "Belt Moves On"), Says(
    "{name} has been stripped of the {second} Championship due to being unable to defend it.",
    "{name} has been stripped of the {second} Championship due to being unable to defend it. A courier came for the belt, and asked for a tip."), VacateInterTitle, Happiness(-1)},
{16, "Tag Champions", "Stripped Of Titles", PerhapsWith(FindOtherTagChampion), SideBySide,
    Says(If(HasTagPartner), "{champions} have been stripped of the Tag Championships due to being unable to defend them."),
    Says("{name} has been stripped of the Tag Championships due to being unable to defend them, least of all alone."),
    Where("{champions}", NameTagChampions), VacateTagTitles, Happiness(-1)},
{17, "Condition Worsens", NeedLonger, Says(
    "{name}'s injury is worse than first thought. The {age} year old will need another {weeks} weeks to recover.",
    "{name}'s injury is worse than first thought. The {age} year old will need another {weeks} weeks to recover, and another book.",
    "The second doctor looked longer than the first: the {age} year old {name} will need another {weeks} weeks to recover."), Happiness(-1)},
{18, "Condition Improves", HealFaster,
    Says(If(IsAwayForWeeks),
        "{name}'s rehabilitation is going better than expected. The {age} year old will only be out for another {weeks} weeks.",
        "{name}'s rehabilitation is going better than expected. The {age} year old will only be out for another {weeks} weeks, and misses the hospital pudding already."),
    Says("{name}'s rehabilitation is going better than expected. The {age} year old could be back as soon as next week.",
        "{name} has thrown away {his} bandages, and nobody was hit. The {age} year old could be back as soon as next week."),
    Happiness(-1)},

};
