# Pictures: each sheet assets/art/*.svg is flattened to plain shapes and measured by itself, then all are joined.
# Only a sheet that changed is made again.
find_package(Python3 REQUIRED COMPONENTS Interpreter)
set(art_folder ${CMAKE_BINARY_DIR}/art)
file(MAKE_DIRECTORY ${art_folder})

file(GLOB_RECURSE sheets CONFIGURE_DEPENDS assets/art/*.svg)
set(boxed_sheets)
foreach(sheet ${sheets})
    get_filename_component(name ${sheet} NAME_WE)
    add_custom_command(OUTPUT ${art_folder}/${name}.txt
        DEPENDS ${sheet} ${CMAKE_SOURCE_DIR}/tools/art/flatten.py art_boxes
        COMMAND ${Python3_EXECUTABLE} ${CMAKE_SOURCE_DIR}/tools/art/flatten.py ${sheet} > ${art_folder}/${name}.flat
        COMMAND art_boxes ${art_folder}/${name}.flat ${art_folder}/${name}.txt
        COMMENT "Pictures of ${name}" VERBATIM)
    list(APPEND boxed_sheets ${art_folder}/${name}.txt)
endforeach()

add_custom_command(OUTPUT ${data_folder}/pictures.txt DEPENDS ${boxed_sheets}
    COMMAND art_boxes --join ${data_folder}/pictures.txt ${boxed_sheets} COMMENT "All pictures" VERBATIM)
add_custom_target(art DEPENDS ${data_folder}/pictures.txt)
add_dependencies(game_looks art)
