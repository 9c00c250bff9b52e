/*
 * Sets up a career for a script, from its calendar and people to the week's news and tonight's
 * show, so that a scene need not be played up to. The table at the end gives each command's first
 * word a handler, which reads the remaining words in order and writes straight into the state
 * behind drive.Game(); the expected visitor alone is kept in Drive. What Take misses, or a name
 * that no table holds, ends in Failure, and nothing written before it is undone.
 */
#include <ctime>
#include <iomanip>
#include <map>

#include "career/new_career.h"
#include "characters/stats.h"
#include "commands.h"
#include "meetings/hand_over.h"
#include "news/articles.h"
#include "newsroom.h"

namespace {

// Finds the pointer to a member by its name and applies it to the game, so that the caller gets a
// reference to write through. As the type of the field follows from the map, plain numbers and
// lists by week share this one template.
template <class Fields>
auto& FieldNamed(GameState& game, const Fields& fields, const std::string& name) {
    const auto found = fields.find(name);
    if (found == fields.end()) throw Failure("there is no " + name + " to set");
    return game.*found->second;
}

/// What the device's clock says: day 2026 3 20
void SetDay(Drive& drive, Words& words) {
    std::tm day{};
    // std::tm counts years from 1900 and months from 0: day 2026 3 20 gives tm_year 126, tm_mon 2
    // and tm_mday 20.
    day.tm_year = Take<int>(words, "a year") - 1900;
    day.tm_mon = Take<int>(words, "a month") - 1;
    day.tm_mday = Take<int>(words, "a day");
    // tm_isdst stays 0, so mktime reads the hour as standard time. Where summer time holds that is
    // 13 o'clock, still on the same day; an hour close to midnight could slip into the next one.
    day.tm_hour = 12;
    drive.Game().deviceTime = std::mktime(&day);
}

/// After the next news he comes to talk about a topic, whoever else might come: visitor 14 1
void Expect(Drive& drive, Words& words) { drive.visitor = Take<int>(words, "a character"), drive.visitorsTopic = Take<int>(words, "a topic"); }

/// Without its screens: career booker 12
void StartCareer(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    const std::string kind = Take<std::string>(words, "wrestler or booker");
    while (game.screen == Screen::Loader) drive.Frame();  // people arrive while it loads
    // Whatever word is not booker means a wrestler.
    game.gamMode = kind == "booker" ? Career::Booker : Career::Wrestler;
    game.gamChar = Take<int>(words, "a character");
    GenerateCareer(game);
    KeepCareer(game);
    game.fed = game.characters[game.gamChar].charFed;
    const int boss = game.feds[game.fed].fedBooker;
    // Only a booker who does not yet hold the post in his fed needs the handover. The holder is
    // read before the call, while the fed still names him.
    if (game.gamMode == Career::Booker && boss != game.gamChar) HandOver(game, game.fed, boss);
}

/// let gamBank -500
void SetField(Drive& drive, Words& words) {
    // Built once, on first use. Pointers to members belong to no particular game, so the map stays
    // good when a restart makes another GameState. A field that scripts are to set needs a row
    // here and must be a plain int.
    static const std::map<std::string, int GameState::*> fields{
        {"gamMode", &GameState::gamMode}, {"gamChar", &GameState::gamChar}, {"gamBank", &GameState::gamBank}, {"gamMission", &GameState::gamMission},
        {"gamDeadline", &GameState::gamDeadline}, {"gamTarget", &GameState::gamTarget}, {"gamAttendance", &GameState::gamAttendance}, {"gamMeetings", &GameState::gamMeetings},
        {"gamSegments", &GameState::gamSegments}, {"fed", &GameState::fed}, {"editChar", &GameState::editChar}, {"arenaSetup", &GameState::arenaSetup},
        {"no_wrestlers", &GameState::no_wrestlers}, {"no_refs", &GameState::no_refs}, {"matchTeams", &GameState::matchTeams},
        {"optCastLimit", &GameState::optCastLimit}, {"optControl", &GameState::optControl}, {"optLanguage", &GameState::optLanguage}, {"gamCard", &GameState::gamCard}, {"gamBlackOut", &GameState::gamBlackOut},
        {"promoCategory", &GameState::promoCategory}, {"promoScript", &GameState::promoScript}, {"arenaRing", &GameState::arenaRing},
        {"matchCastSlot", &GameState::matchCastSlot}, {"matchReward", &GameState::matchReward}, {"gamOnline", &GameState::gamOnline},
        {"optTraining", &GameState::optTraining}, {"matchRated", &GameState::matchRated}, {"entTotal", &GameState::entTotal}, {"matchLegit", &GameState::matchLegit},
        {"negTopic", &GameState::negTopic}, {"negChar", &GameState::negChar}, {"negVariable", &GameState::negVariable}, {"negSetting", &GameState::negSetting},
        {"negView", &GameState::negView}, {"negVerdict", &GameState::negVerdict}, {"negChances", &GameState::negChances}, {"gamDate", &GameState::gamDate}, {"optMusicVol", &GameState::optMusicVol}};
    const std::string name = Take<std::string>(words, "a name");
    // The right side of an assignment is evaluated first: the value is taken before the name is
    // looked up, so a line with neither right fails for its value.
    FieldNamed(drive.Game(), fields, name) = Take<int>(words, "a value");
}

/// Of the calendar, 0 is this week: week 0 gamSchedule 5
void SetWeek(Drive& drive, Words& words) {
    static const std::map<std::string, ByWeek<int> GameState::*> fields{
        {"gamSchedule", &GameState::gamSchedule}, {"gamOpponent", &GameState::gamOpponent}, {"gamGimmick", &GameState::gamGimmick},
        {"gamPromo", &GameState::gamPromo}, {"gamPromoVariable", &GameState::gamPromoVariable}, {"gamPromoPerspective", &GameState::gamPromoPerspective},
        {"gamResult", &GameState::gamResult}, {"gamDraw", &GameState::gamDraw}, {"gamCity", &GameState::gamCity}};
    const int date = Take<int>(words, "a week, 0 for this one");
    const std::string name = Take<std::string>(words, "a name");
    // Only 0 is translated; other numbers are the index itself. With gamDate at 10, week 0 writes
    // entry 10 and week 3 writes entry 3.
    FieldNamed(drive.Game(), fields, name)[date == 0 ? drive.Game().gamDate : date] = Take<int>(words, "a value");
}

/// A page of the news: story 12 "WINS THE TITLE" "He beat them all."
void AddStory(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    const int character = Take<int>(words, "a character");
    CharacterRecord& person = game.characters[character];
    ResetOldStats(person);
    ResetNewStats(person);
    person.charNewStat[Stat::Popularity] += 4;  // so that something moves
    AddEvent(game, character, 0);
    // Looked up after AddEvent, by the count of events as it stands then.
    NewsArticle& page = game.articles[game.no_events];
    page.eHeadline = character > 0 ? person.charName : "";
    words >> std::quoted(page.eSubline) >> std::quoted(page.eText);
    page.eReaction = 9;
    int other = 0;
    // The other person is optional. Only when one more number can be read does he take place 2,
    // with the directions 1 and -1; else these places keep what they had.
    if (words >> other) page.eChar[2] = other, page.eDir[1] = 1, page.eDir[2] = -1;
}

/// A story of the week about somebody whom it suits, or about him; in his house, or in another: news 17, news 17 12, news 207 14 3
void RaiseStory(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    const int event = Take<int>(words, "the number of a story");
    int character = 0, house = 0;
    // Both may be absent and then stay 0, which leaves the choice of person to RaiseNews and the
    // house to the next line. news 17 gives 0 and 0, news 17 12 gives 12 and 0, news 207 14 3
    // gives 14 and 3.
    words >> character >> house;
    game.fed = house > 0 ? house : game.characters[character > 0 ? character : game.gamChar].House();
    // Only ahead of the first story: resetting everybody again would wipe what earlier ones
    // changed, such as the popularity that the story command adds.
    if (game.no_events == 0)
        for (CharacterRecord& person : game.characters) ResetOldStats(person), ResetNewStats(person);
    if (RaiseNews(game, event, character) == 0) throw Failure("it suits nobody");
}

/// A match of tonight's show: segment 12 3400 "Baron beat them all"
void AddSegment(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    // The count rises before the entry is written, so with no segments yet the first lands in
    // entry 1.
    const int segment = game.gamSegments += 1;
    game.segChar[segment] = Take<int>(words, "a character, 0 nobody");
    game.segScore[segment] = Take<int>(words, "a score");
    words >> std::quoted(game.segDescription[segment]);
}

/// person 12 charInjured 2, person 12 clause 1 1, person 12 tie 2 30, person 12 wears 30 6 (a hat); width 0 is his height
void SetPerson(Drive& drive, Words& words) {
    static const std::map<std::string, int CharacterRecord::*> fields{
        {"charInjured", &CharacterRecord::charInjured}, {"charInjuryTime", &CharacterRecord::charInjuryTime}, {"charVacant", &CharacterRecord::charVacant},
        {"charEditBlock", &CharacterRecord::charEditBlock}, {"charProp", &CharacterRecord::charProp}, {"charSalary", &CharacterRecord::charSalary},
        {"charFed", &CharacterRecord::charFed}, {"charContract", &CharacterRecord::charContract}, {"charTraining", &CharacterRecord::charTraining},
        {"charPeaked", &CharacterRecord::charPeaked}, {"charWorked", &CharacterRecord::charWorked}, {"charHeel", &CharacterRecord::charHeel}};
    // Each row returns a reference into one list of the person, so a single assignment below
    // serves them all. clause 1 1 sets charClause[1] to 1, and wears 30 6 sets limb 30 of the
    // wrestling costume to 6. The place must be one that the list has.
    static const std::map<std::string, int& (*)(CharacterRecord&, int)> lists{
        {"clause", [](CharacterRecord& person, int clause) -> int& { return person.charClause[clause]; }},
        {"stat", [](CharacterRecord& person, int stat) -> int& { return person.charStat[stat]; }},
        {"tie", [](CharacterRecord& person, int relation) -> int& { return person.charRelationship[relation]; }},
        {"wears", [](CharacterRecord& person, int limb) -> int& { return person.charLimb[CostumeKind::Wrestling][limb]; }},
        {"width", [](CharacterRecord& person, int limb) -> int& { return person.charScale[limb]; }}};
    CharacterRecord& person = drive.Game().characters[Take<int>(words, "a character")];
    const std::string name = Take<std::string>(words, "a name");
    // A string cannot stand among pointers to int members, hence a branch of its own. In quotes
    // the name may hold spaces.
    if (name == "charName") {
        words >> std::quoted(person.charName);
        return;
    }
    if (name == "charHealth") {
        person.charHealth = Take<int>(words, "a value");
        return;
    }
    if (const auto list = lists.find(name); list != lists.end()) {
        const int place = Take<int>(words, "a place in the list");
        // The place had to be taken in a statement before this one: as the right side runs first,
        // a single line would read the place as the value.
        list->second(person, place) = Take<int>(words, "a value");
        return;
    }
    // The same entry as width 0, under a name that is easier to remember.
    if (name == "height") {
        person.charScale[0] = Take<int>(words, "a height");
        return;
    }
    const auto found = fields.find(name);
    if (found == fields.end()) throw Failure("nobody has a " + name + " to set");
    person.*found->second = Take<int>(words, "a value");
}

}  // namespace

const Commands careerCommands{
    {"day", SetDay}, {"career", StartCareer}, {"visitor", Expect}, {"let", SetField}, {"week", SetWeek}, {"person", SetPerson}, {"story", AddStory}, {"news", RaiseStory}, {"segment", AddSegment}};
