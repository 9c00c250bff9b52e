#pragma once
#include "adverts/adverts_state.h"
#include "arena/arena_state.h"
#include "bodies/bodies_state.h"
#include "career/career_state.h"
#include "characters/characters_state.h"
#include "core/core_state.h"
#include "core/random.h"
#include "editors/editors_state.h"
#include "match/match_state.h"
#include "meetings/meetings_state.h"
#include "news/news_state.h"
#include "promos/promos_state.h"
#include "stage/stage.h"
#include "ui/ui_state.h"

/// Everything the running game knows. Each family of fields is declared by the folder that owns it.
/// The stage is the first base, so it outlives every picture that the game holds.
struct GameState : Stage, CoreState, UiState, CharactersState, BodiesState, ArenaState, MatchState, CareerState, NewsState, PromosState, MeetingsState, EditorsState, AdvertsState {
    GameState();  // both once, and not in every file that makes a game: that would take half of the tests' time to build
    ~GameState();
    Random random;  ///< the only source of chance
};
