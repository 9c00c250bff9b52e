file(GLOB_RECURSE test_sources CONFIGURE_DEPENDS tests/*_test.cpp)
list(FILTER test_sources EXCLUDE REGEX "/(pictures|window)_test\\.cpp$")

function(add_game_tests name)
    add_executable(${name} ${ARGN} tests/scratch.cpp)
    target_include_directories(${name} PRIVATE tests)
    target_link_libraries(${name} PRIVATE ringcraft_game pose_maker career_life monkeys rehearsal GTest::gtest_main)
    add_dependencies(${name} game_data)
    add_test(NAME ${name} COMMAND ${name} --gtest_brief=1)
    set_tests_properties(${name} PROPERTIES ENVIRONMENT "SDL_VIDEODRIVER=offscreen;SDL_AUDIODRIVER=dummy")
endfunction()

add_game_tests(ringcraft_tests ${test_sources})
# A folder is named to the one file that reads it, or the compiler's cache would not serve other clones.
set_source_files_properties(tests/bodies/poser_test.cpp PROPERTIES COMPILE_DEFINITIONS "POSES_FOLDER=\"${CMAKE_SOURCE_DIR}/assets/poses\"")
target_precompile_headers(ringcraft_tests PRIVATE <gtest/gtest.h> <string> <vector> <core/game_state.h>)
target_compile_options(ringcraft_tests PRIVATE $<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)

# The window, and all pictures beside what librsvg makes of their sheets.
pkg_check_modules(RSVG IMPORTED_TARGET librsvg-2.0)
if(RSVG_FOUND)
    add_game_tests(ringcraft_picture_tests tests/program/pictures_test.cpp tests/program/window_test.cpp)
    target_link_libraries(ringcraft_picture_tests PRIVATE PkgConfig::RSVG PkgConfig::SDL2)
    set_source_files_properties(tests/program/pictures_test.cpp PROPERTIES COMPILE_DEFINITIONS "ASSETS_FOLDER=\"${CMAKE_SOURCE_DIR}/assets\"")
endif()

add_test(NAME walls COMMAND ${Python3_EXECUTABLE} ${CMAKE_SOURCE_DIR}/tools/check_includes.py)

add_test(NAME start COMMAND ${Python3_EXECUTABLE} ${CMAKE_SOURCE_DIR}/tests/start.py $<TARGET_FILE:ringcraft>)

# Roads through the game, played by the real program.
file(GLOB roads CONFIGURE_DEPENDS tests/roads/*.txt)
foreach(road ${roads})
    cmake_path(GET road STEM name)
    add_test(NAME road_${name} COMMAND drive ${road})
endforeach()

# All tests have a home and a folder for passing files of their own: what a player keeps is neither read nor touched.
set(tests_home ${CMAKE_BINARY_DIR}/tests/home)
set(tests_scratch ${CMAKE_BINARY_DIR}/tests/scratch)
file(MAKE_DIRECTORY ${tests_home} ${tests_scratch})
get_property(all_tests DIRECTORY PROPERTY TESTS)
set_property(TEST ${all_tests} APPEND PROPERTY ENVIRONMENT "HOME=${tests_home}" "XDG_DATA_HOME=${tests_home}" "TMPDIR=${tests_scratch}")
