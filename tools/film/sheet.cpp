/*
 * Gathers people and words and draws them offscreen into one picture file. Add only stores a
 * Model; Save makes a player for each, dresses and poses him, sorts by depth and writes the file.
 * Takes are rendered in turn on the same body, since an eased step starts from where the limbs
 * are. LoadWorld has to bring in characters and poses before Save needs them.
 */
#include "sheet.h"

#include <cstdio>

#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "characters/appearance.h"
#include "characters/character_file.h"
#include "characters/dressing.h"
#include "table_file.h"
#include "volunteers.h"

Sheet::Sheet(GameState& game, int width, int height) : game(game) {
    if (!game.OpenWindow({.width = width, .height = height, .offscreen = true})) std::exit(1);
    game.ground = 0x3A4671;
    // Read after the window is open; the films lay out their cells by these numbers.
    game.screenWidth = static_cast<int>(game.StageWidth());
    game.screenHeight = static_cast<int>(game.StageHeight());
}

void Sheet::Add(const Model& model) { models.push_back(model); }

void Sheet::Write(const std::string& text, double x, double y, int colour) {
    TextField field(game);
    field->text = text;
    field->size = 12 / game.resY * 1.2;
    field->align = Align::Centre;
    field->colour = colour;
    field->x = x;
    field->y = y;
    texts.push_back(std::move(field));
}

void Sheet::Floor(double y) {
    // One underscore for each 3 px: 400 of them on a stage 1200 px wide.
    std::string line(static_cast<std::size_t>(game.screenWidth / 3), '_');
    Write(line, game.screenWidth / 2.0, y - 4, 0x55617F);
}

void Sheet::ShowAlone(PlayerRecord& body, const Model& model) {
    for (Clip& limb : body.pLimb.values)
        if (limb) limb->visible = false;
    // Comes after the body's last rendering, which would otherwise put the limb back in its place
    // on him.
    Picture& shown = *body.pLimb[model.only];
    shown.visible = true;
    shown.x = model.x;
    shown.y = model.y;
    shown.joint = {};
    if (body.pShadow) body.pShadow->visible = false;
}

void Sheet::Play(PlayerRecord& body, const Take& take) {
    body.pAnimFrame = take.pose;
    body.pTransition = take.tween;
    body.pDir = take.dir;
    body.pOffsetY = -85 - take.up;
    // Builds on the pY that Save has set for the feet, so Save must place the body before it plays
    // takes.
    body.pFilterZ = body.pY + take.depth;
    for (int limb = 1; limb <= Slot::LeftHand; ++limb) {
        body.pLimbOffsetA[limb] = take.turned[limb];
        body.pLimbZ[limb] = take.limbDepth[limb];
        if (take.snapped[limb]) SharpTransition(game, body, limb, take.pose);
    }
    Render(body, take.x);
}

/// A pose shifts the hips by px that do not grow with the body: on a sheet they have to.
void Sheet::Render(PlayerRecord& body, double x) {
    // Worked out before RenderFrame, which moves the hips read here. If they go 10 px ahead at
    // zoom 3, pX gets 10 * 2 more, and with the 10 of the pose that makes 30.
    const double ahead = SmoothTransition(body.pLimbX[Slot::Hips], PoseOf(game, body.pAnimFrame)[Slot::Hips].X, body.pTransition);
    body.pX = x + ahead * (game.camZoom - 1) * body.pDir;
    RenderFrame(game, body);
}

bool Sheet::Save(const std::string& file) {
    ResetDepth(game);
    game.players.SetCount(static_cast<int>(models.size()));
    game.no_plays = game.no_wrestlers = game.players.Count();
    for (PlayerRecord& body : game.players) {
        // Players are counted from 1, models from 0.
        const Model& model = models[body.id - 1];
        body.pChar = model.character;
        LoadPlayer(game, body.id);
        body.pCostume = model.costume > 0 ? model.costume : game.characters[model.character].charRole;
        DressAnew(game, body, body.pChar, body.pCostume);
        body.pX = model.x;
        body.pY = body.pGround = body.pZ = model.y;
        body.pFilterZ = model.y + model.depth;
        body.pDir = model.dir;
        body.pTransition = 1;
        body.pOffsetY = -85 - model.up;
        if (model.easedFrom > 0) {
            body.pAnimFrame = model.easedFrom;
            // Renders the old pose whole, so that the limbs have a place to come from.
            Render(body, model.x);
            // The share becomes a divisor: 0.25 gives 4, 0.4 is cut down to 2, and 0 counts as
            // 0.01 and gives 100.
            body.pTransition = std::max(1, static_cast<int>(1 / std::max(model.share, 0.01)));
            body.pOffsetY = -85 - model.up;
        }
        body.pAnimFrame = model.pose;
        // With takes, the last of them decides the pose, and the model's own is not rendered.
        if (model.takes.empty()) Render(body, model.x);
        for (const Take& take : model.takes) Play(body, take);
        FacialExpressions(game, body);
        constexpr const char* features[] = {"Eyebrows", "Mouth", "Blood"};
        // Comes after FacialExpressions, whose choice stays wherever the model has 0.
        for (std::size_t feature = 0; feature < model.face.size(); ++feature)
            if (model.face[feature] > 0) {
                Picture& shown = body.pLimb[Slot::Head]->Child(features[feature]);
                shown.frame = model.face[feature];
                shown.visible = true;
            }
        if (model.only > 0) ShowAlone(body, model);
    }
    DepthSorting(game);
    game.PreparePictures();
    const bool saved = game.SaveScreenshot(file);
    for (const std::string& art : game.MissingArt()) std::fprintf(stderr, "not drawn yet: %s\n", art.c_str());
    return saved;
}

void LoadWorld(GameState& game, const Poser& poser, bool volunteersOnly) {
    std::string reason;
    FramesLoaded(game, FramesText(poser), reason);
    LoadGrips(game, GripsText(poser));
    int people = 0;
    const DataText roster = ReadData("Characters.txt");
    if (!volunteersOnly && roster) ReadCharacters(game, roster.text, people);
    // A file that is there but yields nobody leaves people at 0, and the volunteers take over as
    // if there were none.
    if (people > 0) {
        if (const DataText houses = ReadData("Rosters.txt")) ReadRosters(game, houses.text);
        game.no_chars = people;
        return;
    }
    for (int who = 1; who <= volunteers; ++who) {
        DressVolunteer(game.characters[who], who);
        ConsistentSkin(game, who, 1);
    }
}
