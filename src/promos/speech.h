#pragma once

struct GameState;

/// How a speech runs: page after page, a bubble over the screen, and whoever speaks.

void TriggerPromo(GameState&, int promo);  ///< a speech, an angle or a lesson begins; name its promoActor afterwards
void ManagePromos(GameState&);             ///< a frame of it

/// Called by scripts in every frame of a page. Listener 0 is nobody in particular; expression 1 angry to 3 docile, 0 as he
/// looks; gesture 0 is the one that came to his mind, below 0 a taunt, above 0 a pose.
void MakeSpeech(GameState&, int speaker, int listener, int expression, int gesture);
