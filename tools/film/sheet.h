#pragma once
#include <array>
#include <string>
#include <vector>

#include "core/game_state.h"

class Poser;

/// What a move makes of a body in one tick.
struct Take {
    int pose = 1, tween = 1, dir = 1;
    double x = 0, up = 0, depth = 0;
    ListFrom1<double, 13> turned{};
    ListFrom1<int, 13> limbDepth{};
    ListFrom1<bool, 13> snapped{};
};

/// One person on a sheet.
struct Model {
    int character = 1;
    int pose = 1;
    double x = 0, y = 0;  ///< feet, in stage pixels
    int dir = 1;
    double up = 0;        ///< hips raised by so many px
    double depth = 0;     ///< nearer to the viewer than the others
    int easedFrom = 0;    ///< the pose from which he comes, 0 none
    double share = 1;     ///< how far he has come
    int costume = 0;      ///< 0 that of his role
    std::array<int, 3> face{};  ///< frames of brows, mouth and blood; 0 as he feels
    int only = 0;         ///< this limb alone, at x and y; 0 all of him
    std::vector<Take> takes{};  ///< played one after the other; the last one is seen
};

/// A plain ground with people and words on it, as a picture file.
class Sheet {
public:
    Sheet(GameState&, int width, int height);
    void Add(const Model&);
    void Write(const std::string& text, double x, double y, int colour = 0xFFFFFF);
    void Floor(double y);
    bool Save(const std::string& file);

private:
    void ShowAlone(PlayerRecord&, const Model&);
    void Play(PlayerRecord&, const Take&);
    void Render(PlayerRecord&, double x);

    GameState& game;
    std::vector<Model> models;
    std::vector<TextField> texts;
};

/// People and their poses, as the texts are now; without the people's file the volunteers stand in.
void LoadWorld(GameState&, const Poser&, bool volunteersOnly);
