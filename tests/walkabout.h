/*
 * Sets up a scene of twenty people who walk about at random, for tests that need many bodies in
 * motion. In each frame Play first steers the pads and then runs the player cycle, so that people
 * act on the input of that same frame. Places returns three numbers a person, so that two runs can
 * be compared.
 */
#pragma once
#include <vector>

#include "bodies/player_cycle.h"
#include "scene.h"

/// Twenty people with a controller each, who steer where chance sends them.
struct Walkabout : Scene {
    explicit Walkabout(std::uint64_t seed) : Scene(20, seed) {
        matchCountOuts = CountOuts::Ignored;
        optSound = 0;
        pads.SetCount(20);
        for (int rope = 1; rope <= 4; ++rope) ropes[rope].ropeZ = rope == 4 ? ringY + 170 : ringY - 70;
        unsortedEntities.resize(2);
        for (PlayerRecord& body : players) {
            body.pTeam = 1;  // nobody looks for an opponent
            body.pControl = Control::Buttons;
            body.pGamepad = body.id;
            for (int limb = 1; limb <= 13; ++limb) body.pLimb[limb] = Clip(*this, "");
            Place(body.id, ringX - 150 + 15 * body.id, ringY + 20);
        }
    }
    void Steer(PadRecord& pad) {
        // A pad keeps its last direction until its turn comes, on average for 40 frames.
        if (!random.OneIn(40)) return;
        pad.padLeftStickX = random.Below(3) - 1;
        pad.padLeftStickY = random.Below(3) - 1;
        pad.padButtonZ = random.OneIn(4);
    }
    void Play(int frames) {
        while (frames-- > 0) {
            for (PadRecord& pad : pads) Steer(pad);
            PlayerCycle(*this, CycleFor::Frame);
        }
    }
    std::vector<double> Places() const {
        std::vector<double> places;
        for (const PlayerRecord& body : players) places.insert(places.end(), {body.pX, body.pY, double(body.pAnim)});
        return places;
    }
};
