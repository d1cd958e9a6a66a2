# What ships: the sources below data/ become files below ASSETS_DIR, the game's resource folder.
# A build that only differs in its compiler flags can use the folder of another one, and has that one make it.
set(ASSETS_DIR ${CMAKE_BINARY_DIR}/assets CACHE PATH "Where the game finds its resources")
if(ASSETS_DIR STREQUAL ${CMAKE_BINARY_DIR}/assets)
    add_custom_target(assets ALL)
    set(TODAYS_ASSETS assets)
else()
    get_filename_component(maker ${ASSETS_DIR} DIRECTORY)
    set(made_from)
    if(EXISTS ${maker}/CMakeCache.txt)
        file(STRINGS ${maker}/CMakeCache.txt made_from REGEX "^CMAKE_HOME_DIRECTORY:")
    endif()
    if(NOT made_from STREQUAL "CMAKE_HOME_DIRECTORY:INTERNAL=${CMAKE_SOURCE_DIR}")
        message(FATAL_ERROR "${ASSETS_DIR} is not made from this checkout, so no change in data/ would ever be "
            "seen. ASSETS_DIR is the folder 'assets' in another build folder of ${CMAKE_SOURCE_DIR}.")
    endif()
    add_custom_target(assets)
    add_custom_target(assets_elsewhere ALL COMMAND ${CMAKE_COMMAND} --build ${maker} --target assets VERBATIM)
    set(TODAYS_ASSETS assets_elsewhere)
endif()

# The files that the game finds by name, through the resource index. Whoever makes them adds them here.
set(INDEXED_ASSETS)

# What was made from a source that is gone goes too: the game would still find it.
function(remove_stale pattern)
    file(GLOB_RECURSE stale ${ASSETS_DIR}/${pattern})
    list(REMOVE_ITEM stale ${ARGN})
    if(stale)
        file(REMOVE ${stale})
    endif()
endfunction()

include(cmake/Art.cmake)
include(cmake/Fonts.cmake)
include(cmake/Sounds.cmake)
include(cmake/Events.cmake)
include(cmake/Tables.cmake)
include(cmake/Resources.cmake)
