# Standard headers only: the project's own change too often.
foreach(target ringcraft_stage ringcraft_game)
    target_precompile_headers(${target} PRIVATE
        <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <string> <string_view> <utility> <vector>)
    target_compile_options(${target} PRIVATE $<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endforeach()
