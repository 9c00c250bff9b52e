# Every wrong step in memory or arithmetic stops the game and all that is built on it. The makers of sounds and music stay as fast as ever.
option(RINGCRAFT_CHECKED "Stop at wrong memory and undefined behaviour" OFF)
if(RINGCRAFT_CHECKED)
    set(checks -fsanitize=address,undefined,float-cast-overflow -fno-sanitize-recover=all -fno-omit-frame-pointer
        -Wno-maybe-uninitialized)  # which GCC then suspects of its own library
    target_compile_options(ringcraft_stage PUBLIC ${checks})
    target_compile_definitions(ringcraft_stage PUBLIC _GLIBCXX_ASSERTIONS)
    target_link_options(ringcraft_stage PUBLIC ${checks})
    # With these GCC no longer knows beforehand that a function has an address, and the scenes are laid out beforehand.
    file(GLOB scripts CONFIGURE_DEPENDS src/scripts/*.cpp)
    set_source_files_properties(${scripts} PROPERTIES COMPILE_OPTIONS -fno-sanitize=null,nonnull-attribute,returns-nonnull-attribute)
endif()
