#pragma once
#include "promos/script_row.h"

/// Each is a file of src/scripts, named after its first scene.
extern const Script::Scenes speeches200, speeches216, speeches227, speeches238, speeches246, speeches253, speeches268, speeches280;
extern const Script::Scenes angles301, angles315, angles330, lessons101, lessons105, lessons112, lessons119;
extern const Script::Scenes meetings1, meetings9, meetings16, meetings25, meetings37, meetings48, recruits101, recruits111, recruits117, missions201;
extern const Script::Scenes office1, office5, office13, office17, office24, office32, office41, officeMissions201, sales1000;
extern const Script::Scenes contracts, officeContracts;

/// What is played where. The same number means something else on another shelf.
enum class Shelf { Ring, WrestlersMeetings, BookersMeetings, WrestlersContracts, BookersContracts };
std::vector<const Script::Scene*> ScenesOf(Shelf);
const Script::Scene* FindScene(Shelf, int id);  ///< null while nobody has written it
