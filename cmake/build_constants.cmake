# For which device and edition the program is built. Tests and tools can start it as any other.
set(RINGCRAFT_DEVICE 0 CACHE STRING "Device class: 0 and 1 desktop, 2 and 4 Android, 3 iOS, 5 television console")
set(RINGCRAFT_EDITION 1 CACHE STRING "1 wrestler edition, 2 booker edition")
option(RINGCRAFT_MAC "Built for a Macintosh" OFF)
option(RINGCRAFT_AUTHORING "The editors write the people that come with the game; the player's own are left alone" OFF)
# Where the tiles of the title screen and the promotion pages lead. A tile without an address is not shown.
# STORE has the pages of our other games for the device of the build: one for all of them, or one for each number with | between them.
# A game may have a second page for large screens, after a space; one without a page leads to the website.
# SERVER sends the notice: "https://..."; without it the game reads its own.
foreach(link WEBSITE FAN_PAGE VIDEOS SOCIAL THEME_SONG VOTE STORE APP_WALL SERVER)
    set(RINGCRAFT_${link} "" CACHE STRING "Web address")
    target_compile_definitions(ringcraft_game PUBLIC "RINGCRAFT_${link}=\"${RINGCRAFT_${link}}\"")
endforeach()
target_compile_definitions(ringcraft_game PUBLIC
    RINGCRAFT_DEVICE=${RINGCRAFT_DEVICE} RINGCRAFT_EDITION=${RINGCRAFT_EDITION} RINGCRAFT_MAC=$<BOOL:${RINGCRAFT_MAC}>)
