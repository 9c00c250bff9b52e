#pragma once

struct CharacterRecord;

/// People who stand in front of the camera when no character is asked for: 1 a man in trunks, 2 a woman, 3 a man in tights, 4 a referee, 5 a Black man, 6 a Black woman.
constexpr int volunteers = 6;
void DressVolunteer(CharacterRecord&, int who);
