# The table of poses, made from assets/poses/*.txt.
file(GLOB pose_texts CONFIGURE_DEPENDS assets/poses/*.txt)
add_custom_command(OUTPUT ${data_folder}/Frames.txt ${data_folder}/Grips.txt DEPENDS ${pose_texts} poser cmake/adopt_poses.cmake
    COMMAND ${CMAKE_COMMAND} -D POSER=$<TARGET_FILE:poser> -D TEXTS=${CMAKE_SOURCE_DIR}/assets/poses -D TABLE=${data_folder}/Frames.txt -D GRIPS=${data_folder}/Grips.txt
            -D WRITTEN=${CMAKE_BINARY_DIR}/Frames.written -P ${CMAKE_SOURCE_DIR}/cmake/adopt_poses.cmake
    COMMENT "All poses" VERBATIM)
add_custom_target(poses DEPENDS ${data_folder}/Frames.txt)
add_dependencies(game_looks poses)
