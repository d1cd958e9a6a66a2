# What ships: the sources below data/ become files below ASSETS_DIR, the game's resource folder.
# A build that only differs in its compiler flags can use the folder of another one.
set(ASSETS_DIR ${CMAKE_BINARY_DIR}/assets CACHE PATH "Where the game finds its resources")
add_custom_target(assets ALL)

include(cmake/Art.cmake OPTIONAL)
include(cmake/Sounds.cmake OPTIONAL)
include(cmake/Resources.cmake OPTIONAL)
