#pragma once
#include "bodies/figure/rendering.h"
#include "core/game_state.h"
#include "match/computer/computer.h"

/// A scene for a test: a ring, people who have entered and do only what they are told, a match under way, and the same chance every time.
struct Scene : GameState {
    explicit Scene(int people = 2, std::uint64_t seed = 1) {
        random = Random(seed);
        screen = Screen::Match;
        matchState = 1;
        players.SetCount(people);
        no_plays = no_wrestlers = people;
        for (PlayerRecord& body : players) {
            body.pTeam = body.pChar = body.id;
            body.pActive = Active::TakesPart;
            body.pPop = 80;
            for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) body.pStat[stat] = characters[body.pChar].charStat[stat] = 80;
            body.pHealth = body.pHealthLimit = 5000 * optLength;
            body.pHP = 1000;
            body.pOldAgenda = withoutWill;
            Place(body.id, ringX - 30 + 20 * body.id, ringY + 30);
        }
    }
    PlayerRecord& Place(int cyc, double x, double y) {
        PlayerRecord& body = players[cyc];
        body.pX = body.pOldX = body.pTX = x;
        body.pY = body.pOldY = body.pGround = y;
        body.pTY = y - optOffsetY;
        return body;
    }
    /// Gives everybody limbs, for tests that let whole frames of the cast pass.
    void Embody() {
        optLabels = 0;
        gFist = Clip(*this, "Fist");
        for (PlayerRecord& body : players) {
            body.pAcknowledge.assign(players.Count() + 1, 0);
            for (int limb = 1; limb <= 13; ++limb) {
                body.pLimb[limb] = Clip(*this, "Limb");
                body.pLimbScale[limb] = body.pLimbWidth[limb] = 1;
                body.pLimbID[limb] = LogEntity(*this, &*body.pLimb[limb], 0);
            }
        }
    }
};
