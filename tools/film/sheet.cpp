#include "sheet.h"

#include <cstdio>

#include "bodies/faces.h"
#include "bodies/loading.h"
#include "bodies/pose_table.h"
#include "bodies/rendering.h"
#include "characters/appearance.h"
#include "characters/character_file.h"
#include "characters/dressing.h"
#include "volunteers.h"

Sheet::Sheet(GameState& game, int width, int height) : game(game) {
    if (!game.OpenWindow({.width = width, .height = height, .offscreen = true})) std::exit(1);
    game.ground = 0x3A4671;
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
    std::string line(static_cast<std::size_t>(game.screenWidth / 3), '_');
    Write(line, game.screenWidth / 2.0, y - 4, 0x55617F);
}

void Sheet::ShowAlone(PlayerRecord& body, const Model& model) {
    for (Clip& limb : body.pLimb.values)
        if (limb) limb->visible = false;
    Picture& shown = *body.pLimb[model.only];
    shown.visible = true;
    shown.x = model.x;
    shown.y = model.y;
    if (body.pShadow) body.pShadow->visible = false;
}

bool Sheet::Save(const std::string& file) {
    ResetDepth(game);
    game.players.SetCount(static_cast<int>(models.size()));
    game.no_plays = game.no_wrestlers = game.players.Count();
    for (PlayerRecord& body : game.players) {
        const Model& model = models[static_cast<std::size_t>(body.id - 1)];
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
            RenderFrame(game, body);
            body.pTransition = std::max(1, static_cast<int>(1 / std::max(model.share, 0.01)));
            body.pOffsetY = -85 - model.up;
        }
        body.pAnimFrame = model.pose;
        RenderFrame(game, body);
        FacialExpressions(game, body);
        constexpr const char* features[] = {"Eyebrows", "Mouth", "Blood"};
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

bool LoadWorld(GameState& game, bool volunteersOnly) {
    const DataText frames = ReadData("Frames.txt");
    std::string reason = frames.problem;
    const bool loaded = frames && FramesLoaded(game, frames.text, reason);
    if (!loaded) std::fprintf(stderr, "Frames.txt: %s; everybody stands in the neutral pose\n", reason.c_str());
    int people = 0;
    const DataText roster = ReadData("Characters.txt");
    if (!volunteersOnly && roster) ReadCharacters(game, roster.text, people);
    if (people > 0) {
        if (const DataText houses = ReadData("Rosters.txt")) ReadRosters(game, houses.text);
        game.no_chars = people;
        return loaded;
    }
    for (int who = 1; who <= volunteers; ++who) {
        DressVolunteer(game.characters[who], who);
        ConsistentSkin(game, who, 1);
    }
    return loaded;
}
