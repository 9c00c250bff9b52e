# The table of poses, made from assets/poses/*.txt.
file(GLOB pose_texts CONFIGURE_DEPENDS assets/poses/*.txt)
add_custom_command(OUTPUT ${data_folder}/Frames.txt DEPENDS ${pose_texts} poser
    COMMAND poser ${CMAKE_SOURCE_DIR}/assets/poses --write ${data_folder}/Frames.txt COMMENT "All poses" VERBATIM)
add_custom_target(poses DEPENDS ${data_folder}/Frames.txt)
add_dependencies(game_data poses)
