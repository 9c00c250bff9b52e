/*
 * Chooses the place of a talk and builds its scene: a background picture and, in an office,
 * chairs, desk, window and sign. ChoosePlace has to run first, because it sets the camera's
 * position and zoom from which ScaleOfRoom and everything placed here are worked out. BuildRoom
 * then fills the Room memory of the screen, and HangSigns adds what shows whose office it is.
 */
#include "meetings/room.h"

#include "arena/arena_building.h"
#include "bodies/figure/rendering.h"
#include "career/dates.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/screen_flow.h"

namespace {

// The index is negSetting, so the order must follow MeetingPlace.
constexpr const char* pictures[] = {"OfficeBG", "OfficeBG", "OfficeBG", "BG10", "BG11", "BG13", "BG14", "BG15", "BG02", "BG12"};

bool IsOffice(const GameState& game) { return game.negSetting == MeetingPlace::Office; }

bool MeetsBooker(const GameState& game) {
    const int fed = game.characters[game.negChar].charFed;
    return game.negChar > 0 && fed >= 0 && game.feds[fed].fedBooker == game.negChar;
}

// ---- The picture behind all ----

void ShowPlace(GameState& game, Room& room) {
    constexpr double worldWidth = 1200, pageWidth = 600, roomOfWorld = 0.9;
    const bool backstage = game.negSetting > MeetingPlace::HighOffice;
    const RoomScale scale = ScaleOfRoom(game);
    Clip& picture = room.background = Clip(game, pictures[game.negSetting]);
    HangSchoolSign(game, *picture);
    picture->scaleX = scale.x * (backstage ? roomOfWorld : 1);
    picture->scaleY = scale.y * (backstage ? roomOfWorld : 1);
    picture->depth = backgroundDepth;
    // This is how much wider the picture is than the screen. Of 300 pixels to spare, a view of -1
    // shifts it by 0, a view of 0 by 150 and one of 1 by 300. The office is not shifted, as its
    // camera is centred already.
    const double beyond = (backstage ? worldWidth : pageWidth) * picture->scaleX - game.screenWidth;
    const bool centred = game.negSetting > MeetingPlace::Office;
    picture->MoveTo(game.camX - (centred ? beyond * (1 + game.negView) / 2 : 0), game.camY - (game.negSetting == MeetingPlace::HighOffice ? 100 * scale.y : 0));
}

// ---- The office ----

struct Piece {
    const char* art;
    int frame;
    double x, y;
    int dir = 1;
    double size = 1;
    int behind = 0;  ///< its rank on the wall; 0 stands on the floor among the people
};
constexpr Piece chairs[] = {{"OfficeChair", 1, 200, 291}, {"OfficeChair", 1, 448, 280, -1}};
constexpr Piece desk{"DeskClip", 1, 406, 286, -1}, sign{"LogoSign", 1, 172, 118, 1, 1, 2}, window{"WindowView", 1, 457, 156, 1, 1, 3},
    christmasTree{"ChristmasTree", 1, 262, 226, 1, 0.7};

// The reference points into a vector that grows, so it holds only until the next piece is
// furnished.
Clip& Furnish(GameState& game, const Piece& piece) {
    auto& furniture = game.Own<Room>().furniture;
    const RoomScale scale = ScaleOfRoom(game);
    Clip& clip = furniture.emplace_back(game, piece.art, piece.frame);
    clip->MoveTo(game.camX + piece.x * scale.x, game.camY + piece.y * scale.y);
    clip->scaleX = piece.size * scale.x * piece.dir;
    clip->scaleY = piece.size * scale.y;
    // MoveTo must come first, since the depth of a piece on the floor is taken from its y: 300
    // gives 300000, while pieces on the wall keep their small rank.
    LogEntity(game, &*clip, piece.behind > 0 ? piece.behind : Whole(clip->y) * 1000);
    return clip;
}

void FurnishOffice(GameState& game) {
    if (IsChristmas(game)) Furnish(game, christmasTree)->Child("Flame").visible = false;
    for (const Piece& chair : chairs) Furnish(game, chair);
    Furnish(game, desk);
}

}  // namespace

RoomScale ScaleOfRoom(const GameState& game) { return {game.resX * game.camZoom, game.resY * game.camZoom}; }

void ChoosePlace(GameState& game) {
    if (game.negSetting == MeetingPlace::Anywhere) {
        game.negSetting = Rnd(game, MeetingPlace::Street, MeetingPlace::Gym);
        game.negView = Rnd(game, -1, 1);
        if (MeetsBooker(game) || game.screen == Screen::Negotiations) game.negSetting = MeetingPlace::Office;
    }
    if (IsOffice(game)) game.negView = 0;
    game.camZoom = IsOffice(game) ? 1.2 : 1.3;
    // A screen 800 wide at zoom 1.2 makes 960, so the camera starts at -80 and both sides share
    // the surplus.
    game.camX = IsOffice(game) ? Whole((game.screenWidth - game.screenWidth * game.camZoom) / 2) : 0;
    game.camY = IsOffice(game) ? Whole((game.screenHeight - game.screenHeight * game.camZoom) / 2) : 0;
}

void BuildRoom(GameState& game) {
    ShowPlace(game, game.Own<Room>());
    if (IsOffice(game)) FurnishOffice(game);
}

void HangSigns(GameState& game, int fed) {
    constexpr int nobodys = 10;
    if (!IsOffice(game)) return;
    const int frame = fed > 0 ? fed : nobodys;
    Clip& logo = Furnish(game, sign);
    logo->frame = frame;
    logo->visible = fed != Fed::Hollywood;  // the hills outside say it
    Furnish(game, window)->frame = frame;
}
