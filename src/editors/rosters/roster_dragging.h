#pragma once
struct GameState;
struct Picture;

/// A box that is held still can be lifted: dropped on another one both exchange their places, dropped on the sign of the
/// federation its owner moves to another one.

void DragByStick(GameState&);    ///< the controller's right stick lifts and carries whom it has in focus
void TakeBoxPresses(GameState&);
void DropOnSign(GameState&);     ///< only in the free editor
void EndDrag(GameState&);        ///< after any other release he is back in his place
void ShowDrag(GameState&);

/// Whether a place on the stage lies within half the size of a drawn thing round its middle.
bool LiesOn(const Picture&, double x, double y);
