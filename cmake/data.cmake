# Files that are loaded as they are, and the fonts of the system's packages, go to data/ beside the program.
set(data_folder ${CMAKE_BINARY_DIR}/data)
file(MAKE_DIRECTORY ${data_folder})
add_custom_target(game_looks)  # all that is seen; the sounds take longer
add_custom_target(game_data ALL)
add_dependencies(game_data game_looks)
add_dependencies(ringcraft game_data)

function(bring_data source name)
    add_custom_command(OUTPUT ${data_folder}/${name} DEPENDS ${source}
        COMMAND ${CMAKE_COMMAND} -E copy ${source} ${data_folder}/${name} VERBATIM)
    string(MAKE_C_IDENTIFIER "bring_${name}" target)
    add_custom_target(${target} DEPENDS ${data_folder}/${name})
    add_dependencies(game_looks ${target})
endfunction()

file(GLOB data_files CONFIGURE_DEPENDS data/*)
foreach(file ${data_files})
    get_filename_component(name ${file} NAME)
    bring_data(${file} ${name})
endforeach()

function(bring_font name)
    find_file(font_${name} NAMES ${ARGN} PATHS /usr/share/fonts /usr/local/share/fonts
        PATH_SUFFIXES opentype/bebas-neue opentype/comic-neue truetype/bebas-neue truetype/comic-neue truetype/droid
                      bebas-neue comic-neue google-droid-sans-fonts droid)
    if(font_${name})
        bring_data(${font_${name}} ${name}.font)
    else()
        message(WARNING "No font for ${name}: install fonts-bebas-neue, fonts-comic-neue and fonts-droid-fallback")
    endif()
endfunction()
bring_font(TitleFont BebasNeue-Bold.otf BebasNeue-Regular.otf)
bring_font(ComicFont ComicNeue-Bold.otf ComicNeue-Bold.ttf)
bring_font(WideFont DroidSansFallbackFull.ttf DroidSansFallback.ttf)
