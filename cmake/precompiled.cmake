# The standard headers, and for the rules the state of the game, which nearly every file needs.
set(standard_headers <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <string> <string_view> <utility> <vector>)
target_precompile_headers(ringcraft_stage PRIVATE ${standard_headers})
target_precompile_headers(ringcraft_game PRIVATE ${standard_headers} <core/game_state.h>)
foreach(target ringcraft_stage ringcraft_game)
    target_compile_options(${target} PRIVATE $<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endforeach()
