/*
 * Plays scenes and news stories without drawing, and writes down what is said and what it changes.
 * The constructor starts a game once and copies its characters and career; SetUp and Read put
 * these copies back, so that each rehearsal finds the same people. WaysOf lists the variations of
 * a scene, and Play takes one of them: SetUp fills the slots and the talk, TriggerPromo starts the
 * scene, and each turn of the loop sets the mouse, runs ManagePromos and collects new lines. Facts
 * taken on the way give the changes.
 */
#include "rehearsal.h"

#include <filesystem>

#include "changes.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "moves/move_ids.h"
#include "newsroom.h"
#include "promos/choices.h"
#include "promos/speech.h"
#include "promos/speech_ids.h"
#include "shell/start_up.h"
#include "ui/screen_flow.h"

namespace {

// tooLong ends a scene that would not stop by itself. Ring scenes from 315 on get RememberMatch,
// and verdicts are tried from 1 to 17. anyWeek needs room on both sides, since weeks 9 to 13 are
// written to.
constexpr int framesOfStart = 60, tooLong = 20000, anyWeek = 10, firstAfterMatch = 315, lastRefusal = 17;

bool IsLesson(int scene) { return lessonSpeeches.Has(scene); }
/// Speeches open a match; of the angles these interrupt it, the others follow it.
int MatchStateIn(int scene) {
    constexpr int interruptions[] = {AngleId::RefereeRunsIn, AngleId::TurnsOnPartner, AngleId::LeavesPartner, AngleId::ClearsRingside, AngleId::RefereeLeaves, AngleId::ChangesSides,
                                     AngleId::GoesHome, AngleId::RefereeWalksOut, AngleId::RefereeThreatens, AngleId::HasHadEnough, AngleId::DemandsToConcede, AngleId::PowerCut};
    // Lessons take place during a match as well. The answer goes into matchState: 1 under way, -1
    // over, 0 still to come.
    if (IsLesson(scene) || FindInArray(interruptions, scene)) return 1;
    return angleSpeeches.Has(scene) ? -1 : 0;
}
bool InRing(Shelf shelf) { return shelf == Shelf::Ring; }

int ScreenOf(Shelf shelf) {
    if (InRing(shelf)) return Screen::Match;
    return shelf == Shelf::WrestlersMeetings || shelf == Shelf::BookersMeetings ? Screen::Meeting : Screen::Negotiations;
}

const char* FaceOf(const PlayerRecord& body) {
    constexpr const char* faces[] = {"", "angry", "neutral", "docile"};
    return faces[std::clamp(body.pEyes, 0, 3)];
}

/// Whatever a scene does, it does when one of these changes.
std::array<int, 5> Moment(const GameState& game) { return {game.promoPage, game.promoReact, game.negStage, game.negVerdict, game.matchPromo}; }

// Play takes a line that begins with "nobody" for a fault, so the word must be the same in both
// places.
std::string NameOf(const GameState& game, int slot) { return slot > 0 ? game.characters[game.players[slot].pChar].charName : "nobody"; }

/// "Ada (angry): You call that a win? / I call it a nap."
std::string Heard(const GameState& game) {
    const std::string lines = game.promoLineA + (game.promoLineB.empty() ? "" : " / " + game.promoLineB);
    // The printing program knows a question by its "? ", so this mark must not change on one side
    // only.
    if (game.negStage == TalkStage::Choice) return "? " + lines;
    return NameOf(game, game.promoFoc) + " (" + FaceOf(game.players[game.promoFoc]) + "): " + lines;
}

// Play stops at these stages. What is said after the form is reached through Way::stage instead.
bool SeesForm(const GameState& game) { return game.negStage == TalkStage::ContractForm || game.negStage == TalkStage::Signing; }

/// What is said after a match speaks of it: of a title, of what somebody was hit with, of the house he came from.
void RememberMatch(GameState& game, int scene) {
    constexpr int winnersManager = 2, loser = 3, chair = 5, table = 1, fromElsewhere[] = {343, 348, 349};
    PlayerRecord& body = game.players[loser];
    // This has to come before the titles are dealt out, since the person in slot 3 also becomes
    // the Inter champion below.
    if (FindInArray(fromElsewhere, scene)) body.pChar = game.feds[2].fedRoster[1];
    game.promoActor[3] = winnersManager;
    game.feds[1].fedChamp[Title::World] = game.feds[1].fedRoster.back();
    game.feds[1].fedChamp[Title::Inter] = body.pChar;
    game.matchReward = Reward::Inter;
    game.weapons.SetCount(1), game.items.SetCount(1);
    game.weapons[1].weapType = chair, game.items[1].iType = table;
    body.pWeaponVictim = body.pItemVictim = 1;
}

/// What a line says where it should name a person and finds none. Authors use the word, too.
constexpr const char* missing = "somebody";
bool Mentions(const Script::Scene& scene, std::string_view word) {
    return std::ranges::any_of(scene.rows, [&](const Script::Row& row) {
        const auto& [first, second] = row.lines[Language::English];
        // Either line of a row may be null, and a string_view must not be made from a null
        // pointer.
        return (first && std::string_view(first).find(word) != word.npos) || (second && std::string_view(second).find(word) != word.npos);
    });
}

/// The player points at his answer as soon as he may. In a hurry he clicks and presses a key at once, and the page turns before it was seen.
void Point(GameState& game, const Way& way) {
    constexpr int hasRead = 10;
    const bool answers = game.negStage == TalkStage::Choice;
    // On a question even a player in a hurry waits until promoTim is 10. On other pages he sends
    // -1 and cExit in each frame.
    game.cClick = answers ? game.promoTim >= hasRead : way.skips ? -1 : 0;
    game.cExit = !answers && way.skips ? 1 : 0;
    game.cMouseSX = game.screenWidth / 2.0;
    // With promoY at 300 and resY at 1, yes points at 284 and no at 316.
    game.cMouseSY = game.promoY - way.answer * 16 * game.resY;
}

/// A booker hears of rivals, of colleagues who have it better, and of the dead.
void BringWhomItConcerns(GameState& game) {
    using namespace BookersTopic;
    const int somebody = game.feds[1].fedRoster.back();
    if (IsAbout(game, {PayEnvy, ClauseEnvy, ClauseEnvy + 1, ClauseEnvy + 2, Quarrel, RivalBid})) game.negVariable = somebody;
    // Cleared for the other topics, so that nobody counts as dead in a talk about something else.
    game.eFatality = IsAbout(game, {ShowAfterDeath, Death}) ? somebody : 0;
}

/// Everybody belongs to somebody, and the player to the visitor where they speak of that.
void TieEverybody(GameState& game) {
    using namespace WrestlersTopic;
    auto& players = game.characters[game.gamChar].charRelationship;
    auto& visitors = game.characters[game.negChar].charRelationship;
    // In these topics the visitor himself is the manager or the partner, and a partnership is
    // entered on both sides. In the topics further down the tie goes to the companion in slot 3
    // instead.
    const bool isManager = IsAbout(game, {DismissManager, ManagerLeaves, ManagerWantsMore}), isPartner = IsAbout(game, {DismissPartner, PartnerLeaves, PartnerComplains, PartnersLook});
    if (isManager) players[Relation::Manager] = game.negChar;
    if (isPartner) players[Relation::Partner] = game.negChar, visitors[Relation::Partner] = game.gamChar;
    if (IsAbout(game, {AskManager})) players[Relation::Manager] = game.players[3].pChar;
    if (IsAbout(game, {AskPartner, Stable})) players[Relation::Partner] = game.players[3].pChar;
    if (IsAbout(game, {AskManager, AskPartner})) visitors[Relation::Partner] = visitors[Relation::RealFriend] = game.players[4].pChar;
}

/// A new look, a match, or somebody else: whatever it is about is there.
void BringTopic(GameState& game) {
    using namespace WrestlersTopic;
    const bool books = game.gamMode == Career::Booker;
    // Both careers put their topic into negTopic, so one number can mean different things to a
    // wrestler and to a booker. Each question here is therefore asked only in its own career.
    const bool isAboutInjury = books ? IsAbout(game, {BookersTopic::LongInjury, BookersTopic::LostStat}) : IsAbout(game, {WrestleHurt, ForcedToWork, FasterHealing, Surgery});
    CharacterRecord& patient = game.characters[books ? game.negChar : game.gamChar];
    if (isAboutInjury) patient.charInjured = Injury::Ribs, patient.charInjuryTime = 5;
    if (game.gamMode == Career::Wrestler && IsAbout(game, {BannedMove})) game.feds[1].fedBannedMove = Anim::Powerbomb;
    if (!books) TieEverybody(game);
    game.negVariable = 0;
    // The ties and the injury must be there before this call. The people chosen below come after
    // it, so that their negVariable is the one that stays.
    PrepareTopic(game);
    if (game.gamMode == Career::Booker) BringWhomItConcerns(game);
    if (game.gamMode == Career::Wrestler && IsAbout(game, {GiveUpFriend})) game.negVariable = game.feds[1].fedRoster.back();
    // The body in the visitor's slot follows negChar, in case the topic has brought somebody else.
    game.players[game.negVisitor].pChar = game.negChar;
}

}  // namespace

/// The usual way first; then in each something else is different.
std::vector<Way> WaysOf(Shelf shelf, const Script::Scene& scene) {
    const bool books = shelf == Shelf::BookersMeetings || shelf == Shelf::BookersContracts;
    const Way usual{.career = books ? Career::Booker : Career::Wrestler};
    // Entry 0 stays the usual way and each later one differs from it. Ring scenes end up with 11
    // kinds and talks with 9; a question doubles that to 22 or 18.
    std::vector<Way> kinds(8, usual), ways;
    kinds[1].hasClauses = true;
    kinds[2].byTouch = true;
    kinds[3].language = kinds[4].language = Language::Chinese;
    kinds[5].language = kinds[6].language = Language::Japanese;
    kinds[4].byTouch = kinds[6].byTouch = true;
    if (InRing(shelf)) {
        kinds[7].career = Career::Booker;
        kinds.push_back({.career = Career::None});
        for (int heard : {1, 2}) kinds.push_back({.career = usual.career, .heard = heard});
    } else {
        kinds[7].heard = 1;
        kinds.push_back({.career = usual.career, .hasClauses = true, .heard = 1});
    }
    // An answer row with words is a choice for the player. One without words belongs to a stage
    // and a verdict, and gets a way of its own at the end.
    const auto isQuestion = [](const Script::Row& row) { return row.kind == Script::Row::Answer && row.lines[0].first; };
    const bool asks = std::ranges::any_of(scene.rows, isQuestion), onlyReplies = scene.id == Script::Scene::repliesToAll;
    for (Way& way : onlyReplies ? std::vector<Way>() : kinds)
        for (int answer : asks ? std::vector{1, -1} : std::vector{1}) {
            way.answer = answer;
            ways.push_back(way);
        }
    // A scene with a verdict page is played once more for each verdict from 1 to 17.
    for (int verdict = 1; scene.extras.verdictPage > 0 && verdict <= lastRefusal; ++verdict) {
        ways.push_back(usual);
        ways.back().verdict = verdict;
    }
    for (const Script::Row& row : scene.rows) {
        if (row.kind != Script::Row::Answer || isQuestion(row)) continue;
        ways.push_back(usual);
        ways.back().stage = row.stage, ways.back().verdict = row.to;
    }
    return ways;
}

Rehearsal::Rehearsal() : game(std::make_unique<GameState>()) {
    const auto folder = std::filesystem::temp_directory_path() / "ringcraft-rehearsal";
    // The stores get their folder before StartUp, so that starting the game already uses the
    // temporary one.
    game->stores.KeepIn(folder.string());
    StartUp(*game);
    for (int frame = 0; frame < framesOfStart; ++frame) PlayFrame(*game);
    game->gFist = Clip(*game, "FistIcon");  // a match that ends is announced
    // Each assignment takes only its own part of the game. It is done after the opening frames, so
    // that a rehearsal begins with a game that has started.
    people = *game;
    career = *game;
}

/// Two against two and a referee, or in a talk both parties with a companion each.
void Rehearsal::StepIn(Shelf shelf, const Way& way) {
    const FederationRecord& house = game->feds[1];
    game->players.SetCount(InRing(shelf) ? 5 : 4);
    for (PlayerRecord& body : game->players) {
        // Renew goes before the settings, which are to stand on a fresh slot. Slot 1 takes roster
        // entry 1 and so on, so the house needs five people for the ring and four for a talk.
        game->players.Renew(body.id);
        body.pChar = house.fedRoster[body.id];
        body.pActive = Active::TakesPart;
        // Slots 1 and 2 are team 1, slots 3 and 4 team 2, and the referee in slot 5 is alone in
        // team 5.
        body.pTeam = body.id <= 2 ? 1 : body.id <= 4 ? 2 : body.id;
        body.pPop = 80;
        CharacterRecord& person = game->characters[body.pChar];
        for (int clause = Clause::CreativeControl; clause <= Clause::HealthCover; ++clause) person.charClause[clause] = way.hasClauses;
        person.charContract = 12;
    }
    game->players[1].pControl = way.byTouch ? Scheme::Touch : Scheme::Buttons;
}

void Rehearsal::SetUp(Shelf shelf, const Script::Scene& scene, const Way& way) {
    // The copies go back before StepIn, which writes contracts and clauses into the characters.
    // They cover only two parts of the game, so whatever else a scene depends on has to be set
    // below.
    static_cast<CharactersState&>(*game) = people;
    static_cast<CareerState&>(*game) = career;
    game->random = Random(1);
    const FederationRecord& house = game->feds[1];
    StepIn(shelf, way);
    game->screen = ScreenOf(shelf);
    game->gamMode = way.career;
    game->gamDate = anyWeek, game->gamNextDate = anyWeek + 1;
    // The number of the scene is entered once for each time it was heard: scene 267 with heard 2
    // gives 267, 267.
    game->gamHeard.assign(way.heard, scene.id);
    // Weeks 10, 11 and 13 get a show, while week 12 is left as the career had it.
    for (int weeks : {0, 1, 3}) game->gamSchedule[anyWeek + weeks] = Show::Taping;
    game->gamChar = game->players[1].pChar;
    game->gamTutorial = IsLesson(scene.id) ? scene.id - 100 : 0;
    game->matchState = MatchStateIn(scene.id);
    game->matchRated = game->matchReward = 0;
    game->matchTeams = Teams::Sides, game->no_wrestlers = 4, game->no_refs = 1, game->no_plays = 5;
    if (InRing(shelf)) game->players[5].pRole = Role::Referee;
    game->matchPlayer = 1, game->negVisitor = 2, game->negChar = game->players[2].pChar;
    game->fed = 1, game->negPayOff = 1200, game->go = 0;
    game->negTopic = scene.id, game->negContract = game->negOldContract = 12, game->negSalary = 800, game->negWorth = 900, game->negChances = 5;
    game->gamOpponent[anyWeek - 1] = house.fedRoster.back();
    game->camFoc = 1;
    // Rosters are read from entry 1, so the only legend stands behind a 0.
    game->feds[Fed::Legends].fedRoster = {0, house.fedRoster.back()}, game->feds[Fed::Legends].fedSize = 1;
    game->optLanguage = way.language;
    game->optControl = way.byTouch ? Scheme::Touch : Scheme::Buttons;
    game->promoY = 300;
    // This comes late because it needs the career, the topic, the visitor and the filled slots.
    if (game->screen == Screen::Meeting) BringTopic(*game);
    // A manager at the table has to be the companion in slot 3. A player without a manager stays
    // without one.
    if (int& manager = game->characters[game->gamChar].charRelationship[Relation::Manager]; game->screen == Screen::Negotiations && manager > 0) manager = game->players[3].pChar;
}

std::vector<std::string> Rehearsal::Play(Shelf shelf, const Script::Scene& scene, const Way& way) {
    std::vector<std::string> heard;
    SetUp(shelf, scene, way);
    TriggerPromo(*game, scene.id);
    // What this arranges is already in `before`, so it is not told as an effect of the scene.
    // NextStage comes after that look, and what it changes can be told.
    if (InRing(shelf) && scene.id >= firstAfterMatch) RememberMatch(*game, scene.id);
    const Facts before = FactsOf(*game);
    if (way.stage != TalkStage::Speech) NextStage(*game, way.stage);
    game->negVerdict = way.verdict;
    Facts now = before;
    auto moment = Moment(*game);
    std::string last;
    int frames = 0;
    // The scene is over when another or none has taken its place, when `go` is set, when a form is
    // shown, or when the frames run out.
    while (game->matchPromo == scene.id && game->go == 0 && !SeesForm(*game) && ++frames < tooLong) {
        CountDown(game->keytim);
        Point(*game, way);
        ManagePromos(*game);
        // Written again after each frame of the speech, so that a verdict reached by ManagePromos
        // does not replace the one to be heard.
        if (scene.extras.verdictPage > 0 && game->negStage == TalkStage::Speech) game->negVerdict = way.verdict;  // whatever he would have thought
        const bool answered = game->negStage == TalkStage::Reply && game->promoTim <= 0;  // what is still shown is the question
        if (const std::string line = Heard(*game); !game->promoLineA.empty() && line != last && !answered) heard.push_back(last = line);
        // The left side is a reference and is read after exchange has stored the new moment, so
        // new is compared with old. Facts are gathered only when it has changed, or in the last
        // frame when `go` is set.
        if (moment == std::exchange(moment, Moment(*game)) && game->go == 0) continue;
        const Facts then = std::exchange(now, FactsOf(*game));
        if (const std::string changed = Compare(then, now); !changed.empty()) heard.push_back("    -> " + changed);
    }
    // A change is an entry in `heard` too, so a scene without words that does something is no
    // fault.
    fault = frames >= tooLong ? "it does not end" : heard.empty() && game->matchPromo == 0 ? "nobody says a word" : "";
    // The last line of this sort replaces any earlier fault.
    for (const std::string& line : heard)
        if (line.starts_with("nobody") || (line.find(missing) != line.npos && !Mentions(scene, missing))) fault = "it names nobody: " + line;
    std::erase_if(now, [&](const auto& fact) { return fact.first.find(": ") != std::string::npos && !before.contains(fact.first); });  // who was not there has not changed
    // Start and end are compared directly, so a friend won and lost again on the way leaves
    // nothing here, though `heard` can tell both steps.
    changes = Compare(Certain(before), Certain(now));
    return heard;
}

/// In the middle of a year, with shows before and behind.
std::vector<std::string> Rehearsal::Read(int news) {
    static_cast<CharactersState&>(*game) = people;
    static_cast<CareerState&>(*game) = career;
    FederationRecord& house = game->feds[game->fed = 1];
    game->gamChar = house.fedRoster[1];
    game->gamDate = anyWeek;
    game->gamMission = Stat::Strength, game->gamTarget = 80, game->gamDeadline = anyWeek + 10;
    house.fedPolicy = Policy::HealthCover, house.fedBannedMove = 220;
    // Weeks on both sides of week 10 are filled, so that a story can look back as well as ahead.
    for (int week = 1; week <= 48; ++week) {
        game->gamSchedule[week] = Show::Taping;
        game->gamBestMatchChar[week] = house.fedRoster[3], game->gamBestMatchDescribe[week] = "somebody beat somebody in a One On One match";
        game->gamResult[week] = 3000, game->gamDraw[week] = 12345;
    }
    // Week 11 matters to story 405, which takes its only candidate from there.
    for (int week : {anyWeek - 1, anyWeek + 1}) game->gamOpponent[week] = house.fedRoster.back();
    // Story 310 tries this person first.
    game->eFatality = house.fedRoster[2];
    return ReadNews(*game, news);
}
