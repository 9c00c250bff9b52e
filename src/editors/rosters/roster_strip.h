#pragma once
struct GameState;

/// The roster of a federation as a strip of name boxes: three columns are seen, the strip slides to the others.

int MemberAt(const GameState&, int place);  ///< who stands at that place of the roster shown, 0 nobody
int PlaceOf(const GameState&, int character);

void LoadStrip(GameState&);
void ShowHeadAt(GameState&, int place);  ///< the portrait of who stands there now
void SlideToFocus(GameState&);           ///< at once: the screen opens with it
void ScrollStrip(GameState&);
void PlaceBoxes(GameState&);  ///< with the heads and marks that stand on them
void ShowBoxes(GameState&);   ///< their colours and names, and which part of the roster is seen
double LayerOf(const GameState&, int place, double layer);  ///< higher for who is lifted
