#pragma once
#include "characters/transfers.h"
#include "core/game_state.h"

/// People of all houses in the middle of a career; every eighth is a manager or a referee. Person 1 plays in house 1.
struct Business : GameState {
    explicit Business(int mode = Career::Wrestler, int ownPeople = 40) {
        gamMode = gamActive = mode;
        gamChar = 1;
        gamDate = 10;
        for (CharacterRecord& person : characters) {
            person.charFed = -1;
            person.charRole = person.id % 16 == 8 ? Role::Manager : person.id % 16 == 0 ? Role::Referee : Role::Wrestler;
            person.charHeel = person.id / 2 % 2;
            person.charLimb[CostumeKind::Wrestling][Slot::Hair] = 1;
            for (int stat = 1; stat <= 8; ++stat) person.charStat[stat] = 70;
            for (int& scale : person.charScale.values) scale = 100;
            JoinRoster(*this, person.id, person.id <= ownPeople ? 1 : 2 + person.id % 8);
        }
        fed = 1;
        matchLegit = 1;
    }
    CharacterRecord& Player() { return characters[gamChar]; }
    void Week(int date, int show, int opponent = 0) { gamSchedule[date] = show, gamOpponent[date] = opponent; }
};
