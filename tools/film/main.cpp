// Draws the game's people without playing, so that poses and pictures can be judged.

#include <array>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <optional>
#include <sstream>

#include "arena_view.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/portrait_props.h"
#include "bodies/figure/rendering.h"
#include "characters/appearance.h"
#include "characters/generation.h"
#include "characters/profile_cards.h"
#include "move_film.h"
#include "pairs.h"
#include "poser.h"
#include "sheet.h"
#include "ui/screen_flow.h"

namespace {

// Goes to stderr with exit code 2 when the words cannot be understood. A new option needs a line
// here as well as a branch in ReadOption.
constexpr const char* usage = R"(film - pictures of the game's people

  film poses 1-20,54 [options]          a sheet of poses by number
  film pair 29:49 ... [options]         two bodies at a time: the first holds, the second is held
  film holds tombstone [options]        the pairs of the pose texts with this title, each as its move places it
  film strip 29x6,49x8,56 [options]     one body, eased from pose to pose, tick by tick
  film move 211 [options]               a move as the game plays it, tick by tick
  film faults 210-381 [options]         plays moves and names what looks wrong
  film family Body 1-48 [options]       pictures of a limb's family with their numbers, each on a standing person
  film people 1-20 [options]            the characters by number
  film newcomers 40 [options]           so many people as the game makes them up
  film card 12 [options]                a character's profile card
  film arena place=3 cage=1 [options]   the arena; also crowd ring ropes canvas apron matting light entrance x y

options  --out FILE.png   --size W H (pixels)   --zoom N (at most)   --person N (1 man, 2 woman, 3 tights, 4 referee, 5, 6 Black man and woman)
         --left   --apart PX   --up PX   --facing -1|1 (of the second)   --columns N
         --at stands|kneels|crawls|lies|face (whom a blow is for)   --run (who strikes; in a grapple both)   --kneeling   --weapon N (who strikes)
         --sizes 110 88 (percent, of holds and moves)   --texts FOLDER (of poses)   --ticks FROM TO (of holds and moves)
         --helped (a move with a partner)   --both (on two victims)
         --heads (heads alone, three times as large)   --alone (the same of a family's limb)   --pose N   --plain (trims in the colour of the cloth)   --pads (all pads and wristbands on)   --seed N   --costume N   --face BROWS MOUTH BLOOD (frames 1 to 5)
)";

// The defaults stand until ReadOption overwrites them. Columns 0 means as many as fit. Apart and
// ticks stay empty unless given, since their default depends on the picture: a pair stands 50
// apart, while a move gets 0 and ticks 0 to 39.
struct Options {
    std::string out = "film.png";
    int width = 1600, height = 1000, person = 1, partner = 3, dir = 1, facing = -1, columns = 0, pose = 1, seed = 1, costume = 0;
    std::array<int, 3> face{};
    std::string texts = POSES_FOLDER;
    std::array<int, 2> sizes{100, 100};
    std::optional<std::array<int, 2>> ticks;
    bool heads = false, alone = false, plain = false, pads = false;
    Target target = Target::Stands;
    Cast cast = Cast::Two;
    bool run = false, kneeling = false;
    int weapon = 0;
    std::optional<double> apart;
    double zoom = 3, up = 0;  ///< zoom is the largest that is tried
};

/// "1-5,9" as numbers.
std::vector<int> Numbers(const std::string& text) {
    std::vector<int> numbers;
    std::stringstream parts(text);
    for (std::string part; std::getline(parts, part, ',');) {
        // The search starts at the second character, so the minus of a negative number is not
        // taken for a range: "-5" stays -5.
        const auto dash = part.find('-', 1);
        // A number alone is its own last, so "1-5,9" gives 1 to 5 and then 9. A range that runs
        // backward, such as "5-1", gives nothing, and text that is no number gives 0.
        const int first = std::atoi(part.c_str()), last = dash == std::string::npos ? first : std::atoi(part.c_str() + dash + 1);
        for (int n = first; n <= last; ++n) numbers.push_back(n);
    }
    return numbers;
}

/// Places on a sheet, row by row.
struct Grid {
    int columns, rows;
    double width, height;
    Grid(const GameState& game, int count, double cell, int wanted) {
        // A wanted number of columns wins over the cell's width. Otherwise at least one column is
        // kept, even if a cell is wider than the picture, because the lines below divide by it.
        columns = wanted > 0 ? wanted : std::max(1, static_cast<int>(game.screenWidth / cell));
        // Rounds up, so 9 figures in 4 columns take (9 + 3) / 4 = 3 rows. An empty list gives 0
        // rows, which is why the height divides by at least 1.
        rows = (count + columns - 1) / columns;
        width = static_cast<double>(game.screenWidth) / columns;
        height = static_cast<double>(game.screenHeight) / std::max(rows, 1);
    }
    // The middle of the column: with 4 columns of 400 px, index 5 lies in the second, at 1.5 * 400
    // = 600.
    double X(int index) const { return (index % columns + 0.5) * width; }
    // Stays 14 px above the bottom of the row, which leaves room for the caption written 8 px
    // below the feet.
    double Feet(int index) const { return (index / columns + 1) * height - 14; }
};

// Starts at the largest zoom allowed and shrinks by 8 percent until all rows and columns fit,
// counting 195 units of height for a figure. Twenty poses 130 wide on a sheet of 1600 by 1000 end
// near 1.67, in 7 columns and 3 rows, 979 px high. If nothing fits, the first zoom at or below
// 0.15 is used. Only camZoom is set, so the caller builds its Grid afterwards.
void FitZoom(GameState& game, const Options& options, int count, double cellWidth) {
    // as large as all of them fit on the sheet
    double zoom = options.zoom;
    for (; zoom > 0.15; zoom *= 0.92) {
        const int columns = options.columns > 0 ? options.columns : std::max(1, static_cast<int>(game.screenWidth / (cellWidth * zoom)));
        // The test of the width matters when the columns are fixed by an option; the tenth of a
        // percent allows for rounding.
        if (((count + columns - 1) / columns) * 195 * zoom <= game.screenHeight && columns * cellWidth * zoom <= game.screenWidth * 1.001) break;
    }
    game.camZoom = zoom;
}

/// People side by side, whole or their heads alone.
void LineUp(GameState& game, Sheet& sheet, const std::vector<int>& people, const std::vector<std::string>& names, const Options& options, int limb = Slot::Head) {
    // Names are read by the same index as people, so there must be one for each person.
    const int count = static_cast<int>(people.size());
    // Whole figures are fitted by rows, but heads share out the area of the sheet at 46 by 58
    // units each: 100 heads on 1600 by 1000 give the root of 16000 / 2668, about 2.45. The zoom
    // option remains the upper bound for both.
    if (!options.heads) FitZoom(game, options, count, 80);
    else game.camZoom = std::min(options.zoom, std::sqrt(1.0 * game.screenWidth * game.screenHeight / count / (46 * 58)));
    const Grid grid(game, count, (options.heads ? 44 : 80) * game.camZoom, options.columns);
    for (int i = 0; i < count; ++i) {
        // A head alone is set 20 units, times the zoom, above the line where the feet of a whole
        // body would stand.
        const double y = options.heads ? grid.Feet(i) - 20 * game.camZoom : grid.Feet(i);
        // A limb is passed only when heads are asked for; 0 stands for the whole person.
        sheet.Add({.character = people[i], .pose = options.pose, .x = grid.X(i), .y = y, .dir = options.dir, .costume = options.costume, .face = options.face, .only = options.heads ? limb : 0});
        sheet.Write(names[i], grid.X(i), grid.Feet(i) + 8, 0xFFAD19);
    }
}

void ShootPoses(GameState& game, Sheet& sheet, const std::vector<int>& poses, const Options& options) {
    FitZoom(game, options, static_cast<int>(poses.size()), 130);
    // The cell must be the width given to FitZoom times the zoom it found, or the grid could count
    // other columns than those the zoom was fitted to.
    const Grid grid(game, static_cast<int>(poses.size()), 130 * game.camZoom, options.columns);
    for (int i = 0; i < static_cast<int>(poses.size()); ++i) {
        sheet.Add({.character = options.person, .pose = poses[i], .x = grid.X(i), .y = grid.Feet(i), .dir = options.dir, .up = options.up});
        sheet.Write(std::to_string(poses[i]), grid.X(i), grid.Feet(i) + 8, 0xFFAD19);
    }
}

void ShootPairs(GameState& game, Sheet& sheet, const std::vector<std::string>& pairs, const Options& options) {
    const int count = static_cast<int>(pairs.size());
    FitZoom(game, options, count, 230);
    const Grid grid(game, count, 230 * game.camZoom, options.columns);
    for (int i = 0; i < count; ++i) {
        const std::string& pair = pairs[i];
        const auto colon = pair.find(':');
        // The first body steps back by half the distance and the second stands the whole distance
        // further on, so the pair is centred in its cell: at zoom 1 and 50 apart they stand at -25
        // and +25. Direction -1 mirrors both.
        const double x = grid.X(i) - options.apart.value_or(50) / 2 * game.camZoom * options.dir;
        sheet.Add({.character = options.person, .pose = std::atoi(pair.c_str()), .x = x, .y = grid.Feet(i), .dir = options.dir});
        // Without a colon both bodies take the same pose. Facing is multiplied by the direction,
        // so the default of -1 turns the second toward the first whichever way the first looks.
        sheet.Add({.character = options.partner, .pose = std::atoi(pair.c_str() + (colon == std::string::npos ? 0 : colon + 1)),
                   .x = x + options.apart.value_or(50) * game.camZoom * options.dir, .y = grid.Feet(i), .dir = options.facing * options.dir, .up = options.up, .depth = 1});
        sheet.Write(pair, grid.X(i), grid.Feet(i) + 8, 0xFFAD19);
    }
}

/// "29x6,49x8": each pose with its ticks; a body eases toward it as it does in a match.
void ShootStrip(GameState& game, Sheet& sheet, const std::string& text, const Options& options) {
    // One drawn figure: the pose it comes from, the pose it goes to, and how much of the way is
    // done, up to 1.
    struct Tick { int from, to; double share; };
    std::vector<Tick> ticks;
    std::stringstream parts(text);
    // 0 means that no pose has come yet, so the first one eases from itself.
    int before = 0;
    for (std::string part; std::getline(parts, part, ',');) {
        const auto times = part.find('x');
        // A pose without an "x" gets 4 ticks.
        const int pose = std::atoi(part.c_str()), count = times == std::string::npos ? 4 : std::atoi(part.c_str() + times + 1);
        // "29x2,49x4" gives pose 29 twice, then four figures from 29 to 49 with shares 0.25, 0.5,
        // 0.75 and 1. The last tick of a pose thus shows it fully reached.
        for (int tick = 1; tick <= count; ++tick) ticks.push_back({before > 0 ? before : pose, pose, 1.0 * tick / count});
        before = pose;
    }
    FitZoom(game, options, static_cast<int>(ticks.size()), 110);
    const Grid grid(game, static_cast<int>(ticks.size()), 110 * game.camZoom, options.columns);
    for (int i = 0; i < static_cast<int>(ticks.size()); ++i) {
        const Tick& tick = ticks[i];
        sheet.Add({.character = options.person, .pose = tick.to, .x = grid.X(i), .y = grid.Feet(i), .dir = options.dir, .easedFrom = tick.from, .share = tick.share});
        sheet.Write(std::to_string(tick.to), grid.X(i), grid.Feet(i) + 8, 0xFFAD19);
    }
}

// Limbs that come in pairs are named by their right slot; ShootFamily sets the left one itself. An
// unknown name gives 0, on which ShootFamily draws nobody.
int SlotOfFamily(const std::string& family) {
    static const std::map<std::string, int> slots{{"Hips", Slot::Hips}, {"Body", Slot::Body}, {"Head", Slot::Head}, {"Thigh", Slot::RightThigh}, {"Shin", Slot::RightFoot},
        {"Bicep", Slot::RightBicep}, {"Forearm", Slot::RightForearm}, {"Hand", Slot::RightHand}, {"Hair", Slot::Hair}, {"Hat", Slot::Hat}, {"Beard", Slot::Beard}};
    const auto found = slots.find(family);
    return found == slots.end() ? 0 : found->second;
}

/// Cloth in blue with trims in amber, so that each part is seen.
void ColourCloth(CharacterRecord& model, int coz, bool plain) {
    constexpr Colour cloth{0.25, 0.5, 1}, trim{1, 0.72, 0.2};
    // A limb that FindFlesh recognises keeps its colour, and so does the head. As the answer
    // depends on the limb's picture, the picture must be chosen before this runs.
    for (int limb = 1; limb <= Slot::LeftHand; ++limb)
        if (!FindFlesh(limb, model.charLimb[coz][limb]) && limb != Slot::Head) PaintSlot(model, coz, limb, cloth);
    for (int part = Slot::Sleeves; part <= Slot::LeftGlove; ++part)
        PaintSlot(model, coz, part, plain ? cloth : trim);
}

/// A person for each picture of the family, all else alike; a scene holds 50 of them.
void ShootFamily(GameState& game, Sheet& sheet, const std::string& family, std::vector<int> variants, const Options& options) {
    const int slot = SlotOfFamily(family);
    if (slot == 0) return;
    // Without a list, pictures start at 1 and stop at the slot's last one or at 50, whichever
    // comes first.
    if (variants.empty()) variants = Numbers("1-" + std::to_string(std::min(50, CostumeVariants(slot))));
    std::vector<int> people;
    std::vector<std::string> names;
    for (int variant : variants) {
        // Picture 7 is put on character 107, in place of whoever was there, so the game's
        // characters must reach 100 plus the highest number asked for.
        CharacterRecord& model = game.characters[100 + variant];
        model = game.characters[options.person];
        // The copy brought the id of the model person along, so it is set back to the place where
        // the record lies.
        model.id = 100 + variant;
        // All three costumes are changed alike, so the picture shows in whichever of them is
        // drawn.
        for (int coz = 1; coz <= 3; ++coz) {
            model.charLimb[coz][slot] = variant;
            // The left leg lies 2 slots after the right one and the left arm 3 after the right.
            // Each distance is used only within its own range, or a thigh would also change a slot
            // that is not its twin. Hips, body, head, hair, hat and beard have no twin.
            for (int pair : {Slot::LeftThigh - Slot::RightThigh, Slot::LeftBicep - Slot::RightBicep})
                if ((slot >= Slot::RightThigh && slot <= Slot::RightFoot && pair == 2) || (slot >= Slot::RightBicep && slot <= Slot::RightHand && pair == 3))
                    model.charLimb[coz][slot + pair] = variant;
            ColourCloth(model, coz, options.plain);
            for (int pad = Slot::RightElbowPad; options.pads && pad <= Slot::LeftKneePad; ++pad) model.charLimb[coz][pad] = 1;
        }
        // Called by id, so it must wait until the record has its own id and its limbs.
        ConsistentSkin(game, model.id, 1);
        people.push_back(model.id);
        names.push_back(std::to_string(variant));
    }
    // Only slots up to LeftHand can be shown alone; others fall back to the head. Without the
    // options for heads, LineUp ignores this choice and draws whole people.
    LineUp(game, sheet, people, names, options, options.alone && slot <= Slot::LeftHand ? slot : int(Slot::Head));
}

void ShootPeople(GameState& game, Sheet& sheet, const std::vector<int>& people, const Options& options) {
    std::vector<std::string> names;
    // Up to 12 whole figures are captioned with their names; larger groups and heads alone get
    // numbers, which need less room.
    for (int character : people) names.push_back(options.heads || people.size() > 12 ? std::to_string(character) : game.characters[character].charName);
    LineUp(game, sheet, people, names, options);
}

void ShootNewcomers(GameState& game, Sheet& sheet, int count, const Options& options) {
    // Seeded right before the people are made, so the same seed and count start from the same row
    // of random numbers.
    game.random = Random(static_cast<unsigned>(options.seed));
    std::vector<int> people;
    // The newcomers take the last places: 40 of them among 200 characters become 161 to 200. The
    // count must not exceed no_chars, or the numbers would start below 1.
    for (int id = game.no_chars - count + 1; id <= game.no_chars; ++id) {
        GenerateCharacter(game, id);
        people.push_back(id);
    }
    ShootPeople(game, sheet, people, options);
}

// Works on a game screen of its own instead of the sheet and saves the picture itself, so Run
// returns right after it.
bool ShootCard(GameState& game, int character, const Options& options) {
    game.screen = Screen::CharacterSelect;
    // Measures here are in a layout of 600 by 400, stretched to the picture: a width of 1600 gives
    // about 2.67. This replaces the scale of 1 that Run sets for sheets.
    game.resX = game.screenWidth / 600.0;
    game.resY = game.screenHeight / 400.0;
    ShowMenuBackground(game, 1);
    LoadProfile(game, character, 375, 28, CardLogo::Beside, true);
    for (int slot : {1, 2}) {
        // The character is read from the player's record, so LoadProfile has to come before this
        // loop.
        UpdateProfilePortrait(game, slot, game.players[slot].pChar);
        RenderFrame(game, game.players[slot]);
        FacialExpressions(game, game.players[slot]);
        HoldPortraitProp(game, slot);
    }
    DepthSorting(game);
    return game.SaveScreenshot(options.out);
}

// Moves at onto the last value it used, so the caller's loop goes on with the word after it. False
// means an unknown option or an unknown word for the target.
bool ReadOption(Options& options, const std::string& name, const std::vector<std::string>& words, std::size_t& at) {
    // A value missing at the end reads as "0". Otherwise the next word is taken whatever it looks
    // like, which lets "--facing -1" through. Options with several values call this once for each,
    // in order.
    const auto next = [&] { return at + 1 < words.size() ? words[++at] : std::string("0"); };
    if (name == "--out") options.out = next();
    else if (name == "--size") options.width = std::atoi(next().c_str()), options.height = std::atoi(next().c_str());
    else if (name == "--zoom") options.zoom = std::atof(next().c_str());
    else if (name == "--person") options.person = std::atoi(next().c_str());
    else if (name == "--partner") options.partner = std::atoi(next().c_str());
    else if (name == "--left") options.dir = -1;
    else if (name == "--apart") options.apart = std::atof(next().c_str());
    else if (name == "--run") options.run = true;
    else if (name == "--kneeling") options.kneeling = true;
    else if (name == "--weapon") options.weapon = std::atoi(next().c_str());
    else if (name == "--at") {
        static const std::map<std::string, Target> targets{{"stands", Target::Stands}, {"kneels", Target::Kneels}, {"crawls", Target::OnAllFours}, {"lies", Target::Lies}, {"face", Target::FaceDown}};
        const auto found = targets.find(next());
        if (found == targets.end()) return false;
        options.target = found->second;
    }
    else if (name == "--up") options.up = std::atof(next().c_str());
    else if (name == "--facing") options.facing = std::atoi(next().c_str());
    else if (name == "--pose") options.pose = std::atoi(next().c_str());
    else if (name == "--seed") options.seed = std::atoi(next().c_str());
    else if (name == "--costume") options.costume = std::atoi(next().c_str());
    else if (name == "--texts") options.texts = next();
    else if (name == "--sizes")
        for (int& size : options.sizes) size = std::atoi(next().c_str());
    else if (name == "--helped") options.cast = Cast::Partner;
    else if (name == "--both") options.cast = Cast::SecondVictim;
    else if (name == "--heads") options.heads = true;
    else if (name == "--pads") options.pads = true;
    else if (name == "--alone") options.heads = options.alone = true;
    else if (name == "--face")
        for (int& part : options.face) part = std::atoi(next().c_str());
    else if (name == "--ticks")
        for (int& tick : options.ticks.emplace()) tick = std::atoi(next().c_str());
    else if (name == "--plain") options.plain = true;
    else if (name == "--columns") options.columns = std::atoi(next().c_str());
    else return false;
    return true;
}

// Returns the exit code: 0 when the work is done, 1 when a picture could not be made or saved, 2
// when the words were not understood.
int Run(const std::vector<std::string>& words) {
    Options options;
    std::vector<std::string> subjects;
    // Options may stand before, between or after the subjects. In "poses 1-20 --zoom 2" the 2 is
    // used up by ReadOption and does not become a third subject.
    for (std::size_t at = 0; at < words.size(); ++at)
        if (!words[at].starts_with("--")) subjects.push_back(words[at]);
        else if (!ReadOption(options, words[at], words, at)) return std::fputs(usage, stderr), 2;
    // Every kind of picture needs something to show, so subjects[1] can be read below without
    // another test.
    if (subjects.size() < 2) return std::fputs(usage, stderr), 2;

    GameState game;
    game.screen = Screen::Training;  // figures follow the zoom there
    Sheet sheet(game, options.width, options.height);
    // With a scale of 1 the places on a sheet are plain pixels; the arena and the card set their
    // own scale later.
    game.resX = game.resY = 1;
    const std::string& what = subjects[0];
    const Poser poser(ReadPoseFolder(options.texts));
    LoadWorld(game, poser, what != "people" && what != "newcomers" && what != "card" && what != "arena");
    // All further subjects are passed on as settings, such as place=3 and cage=1. The arena saves
    // its own picture, so the sheet is not used.
    if (what == "arena") return ShootArena(game, {subjects.begin() + 1, subjects.end()}, options.out) ? 0 : 1;
    if (what == "holds" || what == "move" || what == "faults") {
        // Must be set before the bodies are placed or the move is played. If person and partner
        // are the same number, the second size wins.
        game.characters[options.person].charScale[0] = options.sizes[0];
        game.characters[options.partner].charScale[0] = options.sizes[1];
    }
    if (what == "move" || what == "faults") {
        const auto [from, to] = options.ticks.value_or(std::array{0, 39});
        // The values are matched by position, so their order must follow the fields of MoveFilm.
        const MoveFilm film{std::atoi(subjects[1].c_str()), from, to, options.columns, options.person, options.partner, options.seed, options.zoom,
                            options.cast, options.target, options.dir, options.apart.value_or(0), options.run, options.kneeling, options.weapon};
        // For "210-381" the film itself carries only 210, where atoi stops, while the full list of
        // moves goes along beside it.
        if (what == "faults") return PrintFaults(game, film, Numbers(subjects[1])), 0;
        return ShootMove(game, sheet, film, options.out) ? 0 : 1;
    }
    if (what == "card") return ShootCard(game, std::atoi(subjects[1].c_str()), options) ? 0 : 1;
    if (what == "poses") ShootPoses(game, sheet, Numbers(subjects[1]), options);
    else if (what == "pair") ShootPairs(game, sheet, {subjects.begin() + 1, subjects.end()}, options);
    else if (what == "holds") {
        // On failure it leaves before the save below, so no sheet is written.
        if (!ShootHolds(game, sheet, poser, subjects[1], {options.person, options.partner, options.dir, options.columns, options.zoom, options.ticks})) return 1;
    }
    else if (what == "strip") ShootStrip(game, sheet, subjects[1], options);
    else if (what == "family") ShootFamily(game, sheet, subjects[1], subjects.size() > 2 ? Numbers(subjects[2]) : std::vector<int>{}, options);
    else if (what == "people") ShootPeople(game, sheet, Numbers(subjects[1]), options);
    else if (what == "newcomers") ShootNewcomers(game, sheet, std::atoi(subjects[1].c_str()), options);
    else return std::fputs(usage, stderr), 2;
    // Reached only by the kinds that drew on the sheet; the others have returned by now.
    return sheet.Save(options.out) ? 0 : 1;
}

}  // namespace

int main(int count, char** arguments) {
    try {
        // The first argument is the program's own name and is skipped.
        return Run({arguments + 1, arguments + count});
    } catch (const PoseError& fault) {
        // Only a PoseError is turned into a message and exit code 1; other exceptions pass
        // through.
        return std::fprintf(stderr, "film: %s\n", fault.what()), 1;
    }
}
