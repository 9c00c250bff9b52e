#include "characters/names.h"
#include "promos/script.h"

namespace {

std::string Proposal(const Talk& talk) { return talk.game.characters[0].charName; }  // the editor's working copy
void ThinkOfName(const Talk& talk) { talk.game.characters[0].charName = GenerateName(talk.game, talk.Char(Visitor)); }
void TakeName(const Talk& talk) { talk[Visitor].charName = Proposal(talk); }

}  // namespace

const Scenes office5{

// A new name. The words are given, but for the thanks.
{7, {
    {Visitor, Player, Angry, "Listen, I'm not sure the name '{visitor}'", "captures the essence of my character...", ThinkOfName},
    {Docile, "Wouldn't it be better if I was", "called something like '{*proposal}'?"},

    IfYes("Yes, '{*proposal}' is the perfect name for you!"),
    {Docile, "I can't wait to hear them chant it! I'll stand", "at the door and tell them how it goes.", TakeName, Lock(Visitor, EditLock::Profile), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, '{visitor}' is a good name."),
    {If(VisitorDecides), Angry, "I have creative control, so I suggest", "you get used to calling me '{*proposal}'!", TakeName, Lock(Visitor, EditLock::Profile),
        Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "Alright, it was only a suggestion! I don't", "want to be called '{visitor}' forever...", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}, {.words = {{"proposal", Proposal}}}},

};
