#include <cctype>
#include <cstdio>
#include <filesystem>
#include <iomanip>

#include "bodies/body_moves.h"
#include "bodies/ruling_commands.h"
#include "career/booking.h"
#include "core/helpers.h"
#include "core/screen_flow.h"
#include "match/exhibition.h"
#include "match/match_rules.h"
#include "drive.h"

namespace {

using Words = std::istringstream;

template <class Value>
Value Take(Words& words, const char* what) {
    Value value{};
    if (!(words >> value)) throw Failure(std::string("it lacks ") + what);
    return value;
}

double ToNumber(const std::string& word) {
    Words words(word);
    return Take<double>(words, "a number");
}

std::string TakeTitle(Words& words) {
    std::string title;
    if (!(words >> std::quoted(title))) throw Failure("it lacks a title in quotes");
    return title;
}

void Wait(Drive& drive, int frames) {
    for (int i = 0; i < frames; ++i) drive.Frame();
}

// ---- Before the start ----

void NotStarted(const Drive& drive) {
    if (drive.game) throw Failure("this comes before the first command that plays");
}

void SetSeed(Drive& drive, Words& words) { NotStarted(drive), drive.seed = Take<std::uint64_t>(words, "a number"); }
void SetDevice(Drive& drive, Words& words) { NotStarted(drive), drive.build.device = Take<int>(words, "a device class"); }
void SetEdition(Drive& drive, Words& words) { NotStarted(drive), drive.build.edition = Take<int>(words, "an edition"); }
void SetSize(Drive& drive, Words& words) {
    NotStarted(drive);
    drive.width = Take<int>(words, "a width");
    drive.height = Take<int>(words, "a height");
}
/// Where this run keeps its stores.
void SetStore(Drive& drive, Words& words) {
    NotStarted(drive);
    const std::string folder = Take<std::string>(words, "a folder");
    std::filesystem::create_directories(folder);
    drive.stores = folder;
}
/// All that comes out of the speakers until the end: listen hall.wav
void ListenTo(Drive& drive, Words& words) { NotStarted(drive), drive.recording = Take<std::string>(words, "a file"); }
/// Writes a store before the program starts: keep Progress {"gamActive": 1}
void KeepStore(Drive& drive, Words& words) {
    NotStarted(drive);
    const std::string name = Take<std::string>(words, "the name of a store");
    std::string text;
    std::getline(words >> std::ws, text);
    std::FILE* file = std::fopen((drive.stores + "/" + name + ".json").c_str(), "w");
    if (!file) throw Failure("cannot write to " + drive.stores);
    std::fputs(text.c_str(), file);
    std::fclose(file);
}
/// Ends the program and starts it again with the same stores.
void Restart(Drive& drive, Words&) { drive.End(), drive.Game(); }

// ---- Time ----

void WaitFrames(Drive& drive, Words& words) { Wait(drive, Take<int>(words, "a number of frames")); }

template <class Condition>
void Await(Drive& drive, int frames, Condition holds) {
    for (int i = 0; i < frames && !holds(drive.Game()); ++i) drive.Frame();
    if (!holds(drive.Game())) throw Failure("it does not come");
}

/// Of his own moves: a slot 1 to 16, or on the ground 12 for the second by the head, 24 for the fourth by the legs.
int MoveInSlot(const GameState& game, const PlayerRecord& body, const std::string& what, int slot) {
    const CharacterRecord& person = game.characters[body.pChar];
    return what == "slot" ? person.charMove[slot] : person.charGroundMove[slot / 10][slot % 10];
}

bool Fulfils(const GameState& game, const PlayerRecord& body, const std::string& what, int wanted) {
    if (what == "slot" || what == "groundslot") {  // some hand over at once
        const int move = MoveInSlot(game, body, what, wanted);
        return body.pAnim == move || body.pOldAnim == move;
    }
    if (what == "state") return body.pAnim == wanted;
    if (what == "platform") return body.pPlatform == wanted && body.pAnim <= 10;
    if (what == "health") return body.pHealth < wanted;
    if (what == "x") return std::abs(body.pX - wanted) < 15;
    if (what == "y") return std::abs(body.pY - wanted) < 15;
    throw Failure("this cannot be awaited");
}

/// For at most so many frames: until screen 50 60. Or until a person has a state, a platform under his feet, a place, or plays
/// one of his own moves: until x 1 350 100, until slot 1 7 30
void Until(Drive& drive, Words& words) {
    const std::string what = Take<std::string>(words, "screen, state, platform, x or y");
    const int person = what == "screen" ? 0 : Take<int>(words, "a person");
    const int wanted = Take<int>(words, "a number"), frames = Take<int>(words, "a number of frames");
    Await(drive, frames, [&](const GameState& game) { return what == "screen" ? game.screen == wanted : Fulfils(game, game.players[person], what, wanted); });
}

// ---- Pointer and fingers ----

bool ByTouch(const Drive& drive) { return drive.build.device >= Device::Android && drive.build.device <= Device::AmazonAndroid; }

void Point(Drive& drive, InputKind pointer, InputKind finger, double x, double y) {
    drive.Game().inputQueue.Push({.kind = ByTouch(drive) ? finger : pointer, .x = x, .y = y});
}

void AwaitInput(Drive& drive) {
    const GameState& game = drive.Game();
    for (int i = 0; i < 60 && (game.gotim <= 11 || game.keytim > 0); ++i) drive.Frame();
}

/// Presses when the screen takes input, holds for a frame and lets the screen act on it.
void TapAt(Drive& drive, double x, double y) {
    AwaitInput(drive);
    Point(drive, InputKind::PointerDown, InputKind::FingerDown, x, y);
    drive.Frame();
    Point(drive, InputKind::PointerUp, InputKind::FingerUp, x, y);
    drive.Frame();
}

/// At a place, or on a person's chest: tap 300 200, tap on 1
void Tap(Drive& drive, Words& words) {
    constexpr int chest = 60;
    const std::string first = Take<std::string>(words, "a place");
    if (first == "on") {
        const GameState& game = drive.Game();
        const PlayerRecord& body = game.players[Take<int>(words, "a person")];
        return TapAt(drive, game.camX + body.pX, game.camY + body.pY - chest);
    }
    const double x = ToNumber(first), y = Take<double>(words, "a place");
    TapAt(drive, x * drive.Game().resX, y * drive.Game().resY);
}

const MenuBoxRecord& BoxNamed(Drive& drive, const std::string& title) {
    for (const MenuBoxRecord& box : drive.Game().menuBoxes)
        if (box.menuTitle == title && box.menuActive >= 0) return box;
    throw Failure("no box has that title");
}

/// side: -1 the left half, 1 the right half, 0 the middle.
void PressBox(Drive& drive, Words& words, int side) {
    const MenuBoxRecord& box = BoxNamed(drive, TakeTitle(words));
    TapAt(drive, box.menuX + side * 60 * drive.Game().resX, box.menuY);
}
void Press(Drive& drive, Words& words) { PressBox(drive, words, 0); }
void Next(Drive& drive, Words& words) { PressBox(drive, words, 1); }
void Back(Drive& drive, Words& words) { PressBox(drive, words, -1); }

/// The mouse lies there and presses nothing: point 300 200
void PointAt(Drive& drive, Words& words) {
    const double x = Take<double>(words, "a place"), y = Take<double>(words, "a place");
    drive.Game().inputQueue.Push({.kind = InputKind::PointerMove, .x = x * drive.Game().resX, .y = y * drive.Game().resY});
    drive.Frame();
}

/// By the mouse or the first finger, in so many frames: drag 430 300 430 100 8
void Drag(Drive& drive, Words& words) {
    const double fromX = Take<double>(words, "a place"), fromY = Take<double>(words, "a place"), toX = Take<double>(words, "a place"), toY = Take<double>(words, "a place");
    const int frames = Take<int>(words, "a number of frames");
    const auto at = [&](double from, double to, int frame) { return from + (to - from) * frame / frames; };
    const auto point = [&](InputKind pointer, InputKind finger, int frame) {
        Point(drive, pointer, finger, at(fromX, toX, frame) * drive.Game().resX, at(fromY, toY, frame) * drive.Game().resY);
        drive.Frame();
    };
    point(InputKind::PointerDown, InputKind::FingerDown, 0);
    for (int frame = 1; frame <= frames; ++frame) point(InputKind::PointerMove, InputKind::FingerMove, frame);
    point(InputKind::PointerUp, InputKind::FingerUp, frames);
}

/// Notches, above 0 to the top: wheel -3
void Wheel(Drive& drive, Words& words) {
    drive.Game().inputQueue.Push({.kind = InputKind::Wheel, .value = Take<double>(words, "a number of notches")});
    drive.Frame();
}

/// Holds still until the thing is lifted, then carries it on and lets go: carry 100 155 300 200
void Carry(Drive& drive, Words& words) {
    constexpr int lifted = 12, onTheWay = 6;
    const GameState& game = drive.Game();
    const double fromX = Take<double>(words, "a place"), fromY = Take<double>(words, "a place"), toX = Take<double>(words, "a place"), toY = Take<double>(words, "a place");
    const auto point = [&](InputKind pointer, InputKind finger, double share) {
        Point(drive, pointer, finger, (fromX + (toX - fromX) * share) * game.resX, (fromY + (toY - fromY) * share) * game.resY);
        drive.Frame();
    };
    AwaitInput(drive);
    point(InputKind::PointerDown, InputKind::FingerDown, 0);
    Wait(drive, lifted);
    for (int frame = 1; frame <= onTheWay; ++frame) point(InputKind::PointerMove, InputKind::FingerMove, frame / static_cast<double>(onTheWay));
    if (std::string end; words >> end) return;  // carry 100 155 300 200 on: it is still held
    point(InputKind::PointerUp, InputKind::FingerUp, 1);
}

/// On the picture, or so many px from a person's chest: finger 0 down 300 200, finger 0 move by 1 120 0
void Finger(Drive& drive, Words& words) {
    constexpr int chest = 75;
    InputEvent event{.kind = InputKind::FingerUp, .id = Take<int>(words, "a finger")};
    const std::string what = Take<std::string>(words, "down, move or up");
    if (what != "up") {
        GameState& game = drive.Game();
        event.kind = what == "down" ? InputKind::FingerDown : InputKind::FingerMove;
        std::string first = Take<std::string>(words, "a place");
        const bool byPerson = first == "by";
        const PlayerRecord* body = byPerson ? &game.players[Take<int>(words, "a person")] : nullptr;
        if (byPerson) first = Take<std::string>(words, "a place");
        event.x = ToNumber(first);
        event.y = Take<double>(words, "a place");
        event.x = byPerson ? game.camX + body->pX + event.x : event.x * game.resX;
        event.y = byPerson ? game.camY + body->pY - chest + event.y : event.y * game.resY;
    }
    drive.Game().inputQueue.Push(event);
}

// ---- Keys and controllers ----

struct KeyName { const char* name; int key; };
constexpr KeyName keyNames[] = {{"esc", Key::Esc}, {"enter", Key::Enter}, {"backspace", Key::Backspace}, {"space", Key::Space}, {"tab", Key::Tab}, {"ctrl", Key::Ctrl},
                                {"up", Key::Up}, {"down", Key::Down}, {"left", Key::Left}, {"right", Key::Right}, {"back", Key::Back}, {"menu", Key::Menu}};

int KeyNamed(const std::string& name) {
    if (name.size() == 1) return std::toupper(static_cast<unsigned char>(name[0]));
    for (const KeyName& row : keyNames)
        if (name == row.name) return row.key;
    throw Failure("no key has that name");
}

/// One key, or several at once: up+right
void PushKeys(Drive& drive, const std::string& list, InputKind kind) {
    std::istringstream names(list);
    for (std::string name; std::getline(names, name, '+');) drive.Game().inputQueue.Push({.kind = kind, .key = KeyNamed(name)});
    drive.Frame();
}
/// Until it is let go: hold left+z
void Hold(Drive& drive, Words& words) { PushKeys(drive, Take<std::string>(words, "a key"), InputKind::KeyDown); }
void LetGo(Drive& drive, Words& words) { PushKeys(drive, Take<std::string>(words, "a key"), InputKind::KeyUp); }
/// On a keyboard, into whatever takes text: write Iron Marmalade
void Write(Drive& drive, Words& words) {
    std::string text;
    std::getline(words >> std::ws, text);
    drive.Game().inputQueue.Push({.kind = InputKind::Typed, .text = text});
    drive.Frame();
}

void HoldKey(Drive& drive, Words& words) {
    const std::string keys = Take<std::string>(words, "a key");
    const int frames = Take<int>(words, "a number of frames");
    PushKeys(drive, keys, InputKind::KeyDown);
    Wait(drive, frames - 1);
    PushKeys(drive, keys, InputKind::KeyUp);
}

void Plug(Drive& drive, Words& words) {
    std::string name;
    std::getline(words >> std::ws, name);
    drive.pad = drive.Game().inputQueue.PlugPad(name);
    drive.Frame();
}

void Unplug(Drive& drive, Words&) {
    drive.Game().inputQueue.UnplugPad(drive.pad);
    drive.Frame();
}

struct PlaceName { const char* name; PadPlace place; };
constexpr PlaceName placeNames[] = {
    {"up", PadPlace::Up}, {"down", PadPlace::Down}, {"left", PadPlace::Left}, {"right", PadPlace::Right},
    {"south", PadPlace::South}, {"east", PadPlace::East}, {"west", PadPlace::West}, {"north", PadPlace::North},
    {"leftshoulder", PadPlace::LeftShoulder}, {"rightshoulder", PadPlace::RightShoulder}, {"lefttrigger", PadPlace::LeftTrigger}, {"righttrigger", PadPlace::RightTrigger},
    {"leftx", PadPlace::LeftX}, {"lefty", PadPlace::LeftY}, {"rightx", PadPlace::RightX}, {"righty", PadPlace::RightY},
    {"leftpress", PadPlace::LeftPress}, {"rightpress", PadPlace::RightPress}, {"select", PadPlace::Select}, {"start", PadPlace::Start}, {"home", PadPlace::Home}};

PadPlace PlaceNamed(const std::string& name) {
    for (const PlaceName& row : placeNames)
        if (name == row.name) return row.place;
    throw Failure("a controller has no such part");
}

void MovePad(Drive& drive, const std::string& name, double value, int frames) {
    drive.Game().inputQueue.MovePad(drive.pad, PlaceNamed(name), value);
    Wait(drive, frames);
    drive.Game().inputQueue.MovePad(drive.pad, PlaceNamed(name), 0);
    drive.Frame();
}
/// It stays so: tilt leftx -1
void Tilt(Drive& drive, Words& words) {
    const std::string name = Take<std::string>(words, "an axis");
    drive.Game().inputQueue.MovePad(drive.pad, PlaceNamed(name), Take<double>(words, "a value"));
    drive.Frame();
}

void PadButton(Drive& drive, Words& words) {
    const std::string name = Take<std::string>(words, "a button");
    MovePad(drive, name, 1, Take<int>(words, "a number of frames"));
}
/// One button after the other, each once the screen takes it: push down down south
void PushButtons(Drive& drive, Words& words) {
    for (std::string name; words >> name;) {
        AwaitInput(drive);
        MovePad(drive, name, 1, 1);
    }
}
/// By whatever the player holds, for at most so many frames, until every page of this screen is read: read 900
void Read(Drive& drive, Words& words) {
    const GameState& game = drive.Game();
    const int screen = game.screen, frames = Take<int>(words, "a number of frames");
    for (int i = 0; i < frames && game.screen == screen; i += 2) {
        AwaitInput(drive);
        if (game.optGamepad > 0) MovePad(drive, "south", 1, 1);
        else TapAt(drive, 300 * game.resX, 200 * game.resY);
    }
    if (game.screen == screen) throw Failure("it does not end");
}
void PadAxis(Drive& drive, Words& words) {
    const std::string name = Take<std::string>(words, "an axis");
    const double value = Take<double>(words, "a value");
    MovePad(drive, name, value, Take<int>(words, "a number of frames"));
}

// ---- Short cuts ----

/// As somebody would come there with that purpose: open 11 2
void Open(Drive& drive, Words& words) {
    drive.Game().screen = Take<int>(words, "a screen");
    if (int agenda = 0; words >> agenda) drive.Game().screenAgenda = agenda;
    LeaveScreen(drive.Game());
}

/// Before an exhibition: its kind and its gimmick, by number. A tag match in a cage: match 14 3
void Book(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    const int preset = Take<int>(words, "a kind of match"), gimmick = Take<int>(words, "a gimmick");
    GetMatchRules(game, preset);
    AddGimmick(game, gimmick);
    CastMatch(game, game.players[1].pChar, game.players[2].pChar);
}

/// Who stands in the match that is set up, by character: cast 1 2 3
void SetCast(Drive& drive, Words& words) {
    GameState& game = drive.Game();
    game.matchCast.assign(1, 0);
    for (int character = 0; words >> character;) game.matchCast.push_back(character);
}

PlayerRecord& TakeBody(Drive& drive, Words& words) { return drive.Game().players[Take<int>(words, "a slot")]; }

/// For 500 frames, or as many as a second number says, unless he is lucky.
void Fell(Drive& drive, Words& words) {
    constexpr int lying = 90;
    PlayerRecord& body = TakeBody(drive, words);
    body.pHP = 0;
    body.pStagger = body.pX;
    if (!(words >> body.pDT)) body.pDT = 500;
    ChangeAnim(body, lying);
}

/// From now on those whom the computer drives fight; before, they only stand there.
void Wake(Drive& drive, Words&) { drive.wills = true; }

/// Whoever fell stays down, lucky or not: stay 2
void Stay(Drive& drive, Words& words) { drive.stays = Take<int>(words, "a person"); }

/// His balance is gone: he falls as he does in a match. A second number says how many px a blow drives him, to the right above 0.
void Knock(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    double push = 0;
    words >> push;
    body.pHP = 0;
    body.pStagger = body.pX + push;
}

/// Before a match: the colour of the cage that it gets, 0 none.
void SetCage(Drive& drive, Words& words) { drive.Game().arenaCage = Take<int>(words, "a colour"); }

/// Who is put elsewhere holds nobody any more.
void PartFromPartner(GameState& game, PlayerRecord& body) {
    for (int id : {body.pGrappling, body.pGrappler}) {
        if (id == 0) continue;
        PlayerRecord& partner = game.players[id];
        partner.pGrappling = partner.pGrappler = partner.pPinning = partner.pPinner = 0;
        ChangeAnim(partner, 0);
    }
    body.pGrappling = body.pGrappler = body.pPinning = body.pPinner = 0;
}

/// At the next match people walk to the ring.
void WithEntrances(Drive& drive, Words&) { drive.Game().optEntrances = drive.entrances = true; }

/// At once into the ring: the player is the first wrestler of the match that was set up, or of a new one once that was played.
void Begin(Drive& drive, Words&) {
    GameState& game = drive.Game();
    if (game.matchState != 0) GenerateExhibition(game);
    game.matchState = 0;
    for (PlayerRecord& body : game.players) body.pControl = Control::Computer;
    game.players[1].pControl = game.optControl;
    game.matchPlayer = game.optControl > 0 ? 1 : 0;
    game.screen = Screen::Match;
    LeaveScreen(game);
}

/// A lesson of the tutorial that does not exist teaches nothing, but whoever is held keeps still: lesson 99
void SetLesson(Drive& drive, Words& words) { drive.Game().gamTutorial = Take<int>(words, "a lesson"); }

/// From now on a person has a move in one of his slots: teach 1 15 264
void Teach(Drive& drive, Words& words) {
    CharacterRecord& person = drive.Game().characters[TakeBody(drive, words).pChar];
    const int slot = Take<int>(words, "a slot of his moves");
    person.charMove[slot] = Take<int>(words, "a move");
}

/// He looks there from now on: face 2 left
void Face(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    body.pDir = Take<std::string>(words, "left or right") == "left" ? -1 : 1;
    body.pTX = body.pX + body.pDir;
}

/// Puts a person on a place of the arena, in his stance. Further numbers: what he stands on there, and how high.
void PlaceBody(Drive& drive, Words& words) {
    constexpr int perched = 31, firstPost = 5;
    PlayerRecord& body = TakeBody(drive, words);
    double height = 0;
    PartFromPartner(drive.Game(), body);
    body.pX = body.pOldX = body.pTX = Take<double>(words, "a place");
    body.pY = body.pOldY = body.pGround = Take<double>(words, "a place");
    body.pTY = body.pY - drive.Game().optOffsetY;
    if (!(words >> body.pPlatform)) body.pPlatform = 0;
    words >> height;
    body.pY -= height;
    ChangeAnim(body, body.pPlatform >= firstPost ? perched : 0);
}

/// Where a person whom the computer drives wants to go.
void Aim(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    body.pTX = Take<double>(words, "a place");
    body.pTY = Take<double>(words, "a place") - drive.Game().optOffsetY;
    body.pSatisfied = 0;
}

/// A wrestler pins the second person, a referee takes him up.
void Pin(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    body.pPin = Take<int>(words, "another slot");
    BeginPin(drive.Game(), body);
    BeginRuling(drive.Game(), body);
}

// ---- What is seen ----

void Shot(Drive& drive, Words& words) {
    if (!drive.Game().SaveScreenshot(Take<std::string>(words, "a file"))) throw Failure("the picture cannot be written");
}

void State(Drive& drive, Words&) {
    std::printf("%s\n", StateLine(drive.Game()).c_str());
    std::fflush(stdout);
}

bool IsShown(const GameState& game, const std::string& text) {
    return std::any_of(game.textFields.begin(), game.textFields.end(), [&](const TextPair& pair) {
        return pair.textMessage && pair.textMessage->visible && pair.textMessage->text == text;
    });
}

/// A text has to come within a moment.
void See(Drive& drive, Words& words) {
    const std::string wanted = TakeTitle(words);
    for (int i = 0; i < 5 && !IsShown(drive.Game(), wanted); ++i) drive.Frame();
    if (!IsShown(drive.Game(), wanted)) throw Failure("this text is not shown");
}

struct Command { const char* name; void (*run)(Drive&, Words&); };
constexpr Command commands[] = {
    {"weapon", LayOutWeapon}, {"arm", ArmPerson}, {"disarm", ClearWeapons}, {"ignite", LightWeapon}, {"weaponis", AwaitWeapon}, {"burst", BurstAt}, {"pinch", PinchAt},
    {"seed", SetSeed}, {"device", SetDevice}, {"edition", SetEdition}, {"size", SetSize}, {"store", SetStore}, {"listen", ListenTo}, {"keep", KeepStore}, {"restart", Restart},
    {"wait", WaitFrames}, {"until", Until}, {"tap", Tap}, {"read", Read}, {"press", Press}, {"next", Next}, {"back", Back}, {"finger", Finger}, {"carry", Carry}, {"drag", Drag}, {"point", PointAt}, {"wheel", Wheel},
    {"write", Write}, {"key", HoldKey}, {"hold", Hold}, {"letgo", LetGo}, {"tilt", Tilt}, {"plug", Plug}, {"unplug", Unplug}, {"pad", PadButton}, {"push", PushButtons}, {"axis", PadAxis},
    {"open", Open}, {"match", Book}, {"cast", SetCast}, {"fell", Fell}, {"stay", Stay}, {"wake", Wake}, {"knock", Knock}, {"cage", SetCage}, {"begin", Begin}, {"entrances", WithEntrances}, {"face", Face}, {"lesson", SetLesson}, {"teach", Teach}, {"place", PlaceBody}, {"aim", Aim}, {"pin", Pin},
    {"day", SetDay}, {"career", StartCareer}, {"let", SetField}, {"week", SetWeek}, {"person", SetPerson}, {"story", AddStory}, {"segment", AddSegment},
    {"item", LayOutItem}, {"clear", ClearItems}, {"burn", LightItem}, {"smash", SmashItem}, {"await", AwaitItem}, {"shot", Shot}, {"state", State}, {"see", See}};

}  // namespace

void RunCommand(Drive& drive, const std::string& line) {
    Words words(line);
    std::string name;
    if (!(words >> name) || name[0] == '#') return;
    for (const Command& command : commands)
        if (name == command.name) return command.run(drive, words);
    throw Failure("no such command");
}
