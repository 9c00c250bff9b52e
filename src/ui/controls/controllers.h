#pragma once
struct GameState;
struct InputEvent;
struct PadRecord;

void ControllerActivated(GameState&);
void ControllerRemoved(GameState&, const InputEvent&);
void MapGamepad(GameState&, const InputEvent&);         ///< a control moved

bool IsDriven(const GameState&, int port);              ///< somebody in the match plays by it, 0 the keyboard
int PortThatLeaves(const GameState&);                   ///< where cExit comes from

void ReconcileDirectionInput(PadRecord&);               ///< cross and left stick become directions
void MapKeysToGamepad(const GameState&, PadRecord&);    ///< the keyboard plays a controller

// ---- In menus: menu_controls.cpp ----

/// On a desktop where no controller leads the menus, arrows and Enter do like one until the mouse moves.
bool TakesMenuKeys(const GameState&);                   ///< this screen does; on others the keys have work of their own
void LetKeysLead(GameState&);                           ///< once a frame
void LetMouseLead(GameState&);
bool LeadsByFocus(const GameState&);                    ///< by controller or keys: one thing on the screen has the focus

const PadRecord& MenuPad(const GameState&);             ///< the first controller, or the keyboard that leads instead
PadRecord& MenuPad(GameState&);
void ForgetPresses(GameState&);                         ///< what is held as a page changes chooses nothing on the new one
bool ButtonPressed(const GameState&);                   ///< who leads the menu confirms
bool ButtonPressed(const GameState&, const PadRecord&);
enum class Browse { Buttons, ButtonsAndStick };
int ButtonBrowse(const GameState&, Browse);             ///< its step -1, 0 or 1 on the box in focus
