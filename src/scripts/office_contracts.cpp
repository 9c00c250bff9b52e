#include "promos/script.h"

namespace {

void OpenForm(const Talk& talk) { NextStage(talk.game, TalkStage::ContractForm); }

}  // namespace

const Scenes officeContracts{

// Somebody wants to join. The second page is given.
{4, {
    {Visitor, Player, Docile, "{player}, I'm a great fan! {fed}", "is a joy to watch. I'd love to be in it."},
    {Neutral, "What would you be prepared to offer me", "if I came here from {visitor.fed}?"},
    End(OpenForm),
}},

};
