#pragma once
struct GameState;

/// Hair, beard and hat of the edited person, and what his other costumes take over of them.
void RunHeadPage(GameState&);
