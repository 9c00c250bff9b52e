/*
 * Puts a coloured ring at the shadow of players whom the computer does not control, and picks the
 * matching colour for names. RingPlayers deals the rings of a fixed pool out anew on each call, in
 * the order of game.players, and hides those left over.
 */
#include "ui/player_marks.h"

#include <algorithm>
#include <array>

#include "bodies/figure/rendering.h"
#include "core/game_state.h"

namespace {

/// 0xRRGGBB. Of several players each has his own: at the keyboard, then by the number of the controller.
struct Colours { int ring, name; };
constexpr Colours alone{0xFFC24A, 0xFFC24A}, ofPort[] = {{0xE8141C, 0xFF8F86}, {0x2F7BFF, 0x8DB6FF}, {0x2FC24A, 0x8FE89D}, {0xF08A1C, 0xFFC07A}, {0xB44DFF, 0xD9A6FF}};

Colours ColoursOf(const GameState& game, const PlayerRecord& body) {
    if (game.optMultiplayer == Humans::One) return alone;
    // A number outside 0 to 4 takes the nearest colour rather than reading past the table.
    return ofPort[std::clamp(body.pGamepad, 0, 4)];
}

struct Ring {
    Clip picture;
    int depthID = 0;
};
struct PlayerRings : ScreenMemory { std::array<Ring, std::size(ofPort)> rings; };  // as many as can play

// The test of pShadow belongs here because PutRound uses the shadow unchecked.
bool IsMarked(const GameState& game, const PlayerRecord& body) { return game.optLabels > 0 && body.pControl != Control::Computer && body.pActive > 0 && body.pShadow; }

/// It lies with his shadow.
void PutRound(GameState& game, Ring& ring, const PlayerRecord& body) {
    // Built and logged once; depthID then finds its entry again on later calls.
    if (!ring.picture) {
        ring.picture = Clip(game, "PlayerRing");
        ring.depthID = LogEntity(game, &*ring.picture, 0);
    }
    const int colour = ColoursOf(game, body).ring;
    // 0xE8141C splits into 232, 20 and 28, which become about 0.91, 0.08 and 0.11.
    ring.picture->Tint((colour >> 16) / 255.0, (colour >> 8 & 255) / 255.0, (colour & 255) / 255.0);
    ring.picture->alpha = 0.85;
    ring.picture->Scale(body.pShadow->scaleX);
    ring.picture->MoveTo(body.pShadow->x, body.pShadow->y);
    ring.picture->visible = true;
    auto& depths = game.unsortedEntities;
    depths[ring.depthID].displayZ = depths[body.pShadowID].displayZ;
}

}  // namespace

int NameColour(const GameState& game, const PlayerRecord& body) { return body.pControl == Control::Computer ? int(PictureText::asDrawn) : ColoursOf(game, body).name; }

void RingPlayers(GameState& game) {
    auto& rings = game.Own<PlayerRings>().rings;
    auto next = rings.begin();
    // A ring belongs to no player: when one drops out, the next takes it over, which works because
    // PutRound sets colour, size and place each time.
    for (const PlayerRecord& body : game.players)
        if (next != rings.end() && IsMarked(game, body)) PutRound(game, *next++, body);
    for (; next != rings.end(); ++next)
        if (next->picture) next->picture->visible = false;
}
