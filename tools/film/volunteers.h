#pragma once

struct CharacterRecord;

/// People who stand in front of the camera when no character is asked for: 1 a man in trunks, 2 a woman, 3 a man in tights, 4 a referee.
constexpr int volunteers = 4;
void DressVolunteer(CharacterRecord&, int who);
