# Everything that is heard, built from the texts in assets/: each file by itself, and only when its own source changed.
# `cmake --build <dir> --target sounds` makes data/sounds/*.ogg and data/music/*.ogg in the build folder.

find_package(PkgConfig REQUIRED)
pkg_check_modules(VORBIS REQUIRED IMPORTED_TARGET vorbis vorbisenc vorbisfile ogg)
pkg_check_modules(FFTW REQUIRED IMPORTED_TARGET fftw3f)
pkg_check_modules(FLUIDSYNTH REQUIRED IMPORTED_TARGET fluidsynth)

set(SOUND_TOOLS ${CMAKE_SOURCE_DIR}/tools/sound)
set(SOUND_ASSETS ${CMAKE_SOURCE_DIR}/assets/sounds)
set(MUSIC_ASSETS ${CMAKE_SOURCE_DIR}/assets/music)
set(SOUND_OUT ${CMAKE_BINARY_DIR}/data/sounds)
set(MUSIC_OUT ${CMAKE_BINARY_DIR}/data/music)
file(MAKE_DIRECTORY ${SOUND_OUT} ${MUSIC_OUT})

# The tools are always built fast: unoptimised they would take minutes more than they save.
function(add_sound_tool name)
    add_executable(${name} EXCLUDE_FROM_ALL ${ARGN})
    target_compile_features(${name} PRIVATE cxx_std_20)
    target_compile_options(${name} PRIVATE -O2 -g0)
endfunction()

add_library(sound_tools STATIC EXCLUDE_FROM_ALL ${SOUND_TOOLS}/wave.cpp ${SOUND_TOOLS}/ogg.cpp ${CMAKE_SOURCE_DIR}/tools/kept/kept.cpp)
target_include_directories(sound_tools PUBLIC ${CMAKE_SOURCE_DIR}/tools)
target_compile_features(sound_tools PUBLIC cxx_std_20)
target_compile_options(sound_tools PRIVATE -O2 -g0)
target_link_libraries(sound_tools PUBLIC PkgConfig::VORBIS PRIVATE PkgConfig::FFTW)

add_library(sound_smith STATIC EXCLUDE_FROM_ALL ${SOUND_TOOLS}/recipe.cpp ${SOUND_TOOLS}/smith.cpp
    ${SOUND_TOOLS}/layers.cpp ${SOUND_TOOLS}/effects.cpp ${SOUND_TOOLS}/crowd.cpp ${SOUND_TOOLS}/voice.cpp
    ${SOUND_TOOLS}/loudness.cpp)
target_compile_options(sound_smith PRIVATE -O2 -g0)
target_link_libraries(sound_smith PUBLIC sound_tools PRIVATE flite_cmu_us_awb flite_cmu_us_slt flite_usenglish flite_cmulex flite)
add_sound_tool(make_sound ${SOUND_TOOLS}/make_sound.cpp)
target_link_libraries(make_sound PRIVATE sound_smith)

# The sounds: a name with several takes is NAME.1.ogg, NAME.2.ogg ...
set(sound_files)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${SOUND_ASSETS}/index.tsv)
file(STRINGS ${SOUND_ASSETS}/index.tsv rows REGEX "^[A-Z]")
foreach(row IN LISTS rows)
    string(REGEX MATCH "^([A-Za-z0-9]+)\t([0-9]+)" matched "${row}")
    set(name ${CMAKE_MATCH_1})
    set(takes ${CMAKE_MATCH_2})
    file(GLOB recipe ${SOUND_ASSETS}/*/${name}.txt)
    if(NOT recipe)
        message(FATAL_ERROR "assets/sounds/index.tsv names ${name}, which has no recipe")
    endif()
    foreach(take RANGE 1 ${takes})
        set(out ${SOUND_OUT}/${name}.${take}.ogg)
        if(takes EQUAL 1)
            set(out ${SOUND_OUT}/${name}.ogg)
        endif()
        add_custom_command(OUTPUT ${out} COMMAND make_sound ${recipe} ${take} ${out}
            DEPENDS make_sound ${recipe} DEPFILE ${out}.d COMMENT "Sound ${name} ${take}" VERBATIM)
        list(APPEND sound_files ${out})
    endforeach()
endforeach()

# The music: one tune a theme. A changed style looks at every theme again, and only those that use it are made anew.
add_sound_tool(make_theme ${SOUND_TOOLS}/make_theme.cpp ${SOUND_TOOLS}/tune.cpp ${SOUND_TOOLS}/band.cpp ${SOUND_TOOLS}/orchestra.cpp
    ${SOUND_TOOLS}/studio.cpp)
target_link_libraries(make_theme PRIVATE sound_smith PkgConfig::FLUIDSYNTH)

set(music_files)
file(GLOB tunes CONFIGURE_DEPENDS ${MUSIC_ASSETS}/*.abc)
foreach(tune IN LISTS tunes)
    get_filename_component(name ${tune} NAME_WE)
    set(out ${MUSIC_OUT}/${name}.ogg)
    add_custom_command(OUTPUT ${out} COMMAND make_theme ${tune} ${MUSIC_ASSETS}/styles.txt ${out}
        DEPENDS make_theme ${tune} ${MUSIC_ASSETS}/styles.txt COMMENT "Music ${name}" VERBATIM)
    list(APPEND music_files ${out})
endforeach()

add_custom_target(sounds DEPENDS ${sound_files} ${music_files})

# These checks listen to what was built. `check_sounds assets <build dir>/data table` and `compare_themes table
# assets/music/*.abc` print what they found.
add_sound_tool(check_sounds ${SOUND_TOOLS}/check_sounds.cpp ${SOUND_TOOLS}/ear.cpp ${SOUND_TOOLS}/loudness.cpp)
target_link_libraries(check_sounds PRIVATE sound_tools Threads::Threads)
add_sound_tool(compare_themes ${SOUND_TOOLS}/compare_themes.cpp ${SOUND_TOOLS}/tune.cpp)
add_custom_target(sound_checks ALL DEPENDS check_sounds compare_themes sounds)
add_test(NAME sounds COMMAND check_sounds ${CMAKE_SOURCE_DIR}/assets ${CMAKE_BINARY_DIR}/data)
add_test(NAME themes COMMAND compare_themes ${tunes})
find_program(RECOGNISER pocketsphinx_continuous)
find_program(SOX sox)
add_test(NAME referee COMMAND ${SOUND_TOOLS}/understand ${SOUND_OUT})
if(NOT RECOGNISER OR NOT SOX)
    message(STATUS "Nobody checks the referee's voice: that takes pocketsphinx_continuous and sox")
    set_tests_properties(referee PROPERTIES DISABLED TRUE)
endif()
add_dependencies(game_data sounds)
