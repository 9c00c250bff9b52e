#include "moves/move_names.h"
#include "promos/script.h"

namespace {

std::string SpecialOf(const CharacterRecord& person) { return "'" + std::string(MoveName(person.charMove[MoveSlot::Special])) + "'"; }

}  // namespace

const Scenes speeches246{

// Insult moves
{250, {
    {A2, A1, Docile, PushAway, "All rise for {A1}, the master", "of {*his move}! It looks so good on a poster.", Laugh, RiskTurn(A2, A1)},
    {Angry, "I've been hit harder by a wet towel,", "and the towel said sorry.", Yay(Speaker)},
    {A1, A2, Angry, Point, "You'll see {*his move} once more tonight.", "Then you'll see the ceiling.", Cheer(Speaker)},
    {A2, A1, Angry, Point, "{*my move} doesn't end matches, it ends", "careers. Yours won't even notice!", Excite, Enemies(A2, A1)},
}, {.words = {
    {"his move", [](const Talk& talk) { return SpecialOf(talk[A1]); }},
    {"my move", [](const Talk& talk) { return SpecialOf(talk[A2]); }},
}}},

};
