#pragma once

struct GameState;

namespace Belt { enum : int { None, World, Inter, Tag }; }
int TitleHolder(const GameState&, int character);  ///< the title he holds in his own federation; the greatest of several
