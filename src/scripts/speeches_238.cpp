#include "promos/script.h"

namespace {

void AskForTwoWeeksPay(const Talk& talk) { talk.game.negPayOff = 2 * talk[A2].charWorth; }
void KeepAnswer(const Talk& talk) { talk.game.gamPromoVariable[talk.game.gamDate] = talk.game.negVerdict; }

}  // namespace

const Scenes speeches238{

// Bribe opponent
{239, {
    {A2, A1, Angry, Point, "If I really wanted to win this, {A1},", "you'd be on your way home by now!", Cheer(Speaker), AtOnce, AskForTwoWeeksPay},
    {Docile, ScratchHead, "But I need money more than one more win.", "My landlord doesn't take trophies.", Yay(Speaker), AtOnce},
    {Neutral, Offer, "For {sum} I'd lie down and hand you a win.", "You won't have earned it, but who's counting?", RubbishChant(Speaker), AtOnce},

    IfYes("Sure, I'll pay you {sum} to throw the match!", Boo, PlayerPays),
    {Docile, "Thank you for your generous donation!", "I won't fight back. I may even snore."},
    End(KeepAnswer),

    IfNo("No, I don't need to buy a victory over you.", Excite, Enemies(A2, A1)),
    {Angry, "I offered you myself on a plate! {sum}", "will look cheap when you see the doctor's bill."},
    End(KeepAnswer),
}},

};
