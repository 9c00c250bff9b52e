# The people and federations that come with the game, made from assets/world/*.txt.
file(GLOB world_texts CONFIGURE_DEPENDS assets/world/*.txt)
add_custom_command(OUTPUT ${data_folder}/Characters.txt ${data_folder}/Rosters.txt DEPENDS ${world_texts} make_world
    COMMAND make_world ${CMAKE_SOURCE_DIR}/assets/world ${data_folder}
    COMMENT "All people" VERBATIM)
add_custom_target(world DEPENDS ${data_folder}/Characters.txt ${data_folder}/Rosters.txt)
add_dependencies(game_looks world)
