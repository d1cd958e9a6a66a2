# Draws every picture of data/art/. One command a picture: changing a source draws that picture again,
# changing a shared part draws those that use it.
find_program(RSVG_CONVERT rsvg-convert REQUIRED)
execute_process(COMMAND fc-list --format=%{file} "Noto Color Emoji" OUTPUT_VARIABLE EMOJI_FONT)
if(NOT EMOJI_FONT)
    message(FATAL_ERROR "The pictures need the font Noto Color Emoji.")
endif()

add_executable(drawart tools/art/main.cpp tools/art/Picture.cpp tools/art/Emoji.cpp)
target_link_libraries(drawart PkgConfig::SDL2_PARTS OpenSSL::Crypto pugixml::pugixml)

set(ART_FOLDER ${CMAKE_SOURCE_DIR}/data/art)
file(GLOB_RECURSE sources RELATIVE ${ART_FOLDER} CONFIGURE_DEPENDS ${ART_FOLDER}/*.svg)
list(FILTER sources EXCLUDE REGEX "^parts/")
set(pictures)
foreach(source ${sources})
    string(REGEX REPLACE "\\.svg$" "" name ${source})
    set(picture ${ASSETS_DIR}/ArtsResources/${name}.png)
    set(dependencies ${CMAKE_BINARY_DIR}/art/${name}.d)
    get_filename_component(pictureFolder ${picture} DIRECTORY)
    get_filename_component(dependenciesFolder ${dependencies} DIRECTORY)
    file(MAKE_DIRECTORY ${pictureFolder} ${dependenciesFolder})
    add_custom_command(OUTPUT ${picture}
        COMMAND drawart ${ART_FOLDER}/${source} ${picture} ${dependencies} ${EMOJI_FONT}
        DEPENDS drawart ${ART_FOLDER}/${source}
        DEPFILE ${dependencies}
        COMMENT "Drawing ${name}"
        VERBATIM)
    list(APPEND pictures ${picture})
endforeach()

# A picture whose source is gone goes too.
file(GLOB_RECURSE stale ${ASSETS_DIR}/ArtsResources/*.png)
list(REMOVE_ITEM stale ${pictures})
if(stale)
    file(REMOVE ${stale})
endif()

add_custom_target(art DEPENDS ${pictures})
add_dependencies(assets art)
list(APPEND INDEXED_ASSETS ${pictures})
