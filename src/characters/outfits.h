#pragma once

struct GameState;

/// Dresses somebody who has nobody to copy: clothes that go together, in colours that do. Head, hair and beard stay.
void WearOutfit(GameState&, int character, int coz);
