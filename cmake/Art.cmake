# Draws every picture of data/art/. One command a picture: changing a source draws that picture again,
# changing a shared part draws those that use it.
find_program(RSVG_CONVERT rsvg-convert REQUIRED)

add_executable(drawart tools/art/main.cpp tools/art/Picture.cpp)
target_link_libraries(drawart PkgConfig::SDL2_PARTS pugixml::pugixml)

set(ART_FOLDER ${CMAKE_SOURCE_DIR}/data/art)
file(GLOB_RECURSE sources RELATIVE ${ART_FOLDER} CONFIGURE_DEPENDS ${ART_FOLDER}/*.svg)
list(FILTER sources EXCLUDE REGEX "^parts/")
set(pictures)
# Further names are those of the pictures that lie beside the first in the same source.
function(draw_picture source name)
    set(drawn ${name} ${ARGN})
    list(TRANSFORM drawn PREPEND ${ASSETS_DIR}/ArtsResources/)
    list(TRANSFORM drawn APPEND .png)
    set(dependencies ${CMAKE_BINARY_DIR}/art/${name}.d)
    get_filename_component(pictureFolder ${ASSETS_DIR}/ArtsResources/${name} DIRECTORY)
    get_filename_component(dependenciesFolder ${dependencies} DIRECTORY)
    file(MAKE_DIRECTORY ${pictureFolder} ${dependenciesFolder})
    add_custom_command(OUTPUT ${drawn}
        COMMAND drawart ${source} ${dependencies} ${drawn}
        DEPENDS drawart ${source}
        DEPFILE ${dependencies}
        COMMENT "Drawing ${name}"
        VERBATIM)
    set(pictures ${pictures} ${drawn} PARENT_SCOPE)
endfunction()

foreach(source ${sources})
    string(REGEX REPLACE "\\.svg$" "" name ${source})
    draw_picture(${ART_FOLDER}/${source} ${name})
endforeach()

# Pupils are put together from parts, a line of the list for each. A changed line draws that pupil again.
set(pupils ${ART_FOLDER}/StudentFace/pupils.txt)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${pupils})
file(STRINGS ${pupils} lines ENCODING UTF-8 REGEX "^[^#]")
set(PARTS ${ART_FOLDER}/parts/pupils.svg)
macro(draw_pupil picture)
    configure_file(${ART_FOLDER}/parts/pupil.svg.in ${CMAKE_BINARY_DIR}/art/${picture}.svg @ONLY)
    draw_picture(${CMAKE_BINARY_DIR}/art/${picture}.svg ${picture} ${picture}_Calm ${picture}_Sad ${picture}_Ill)
endmacro()
foreach(line ${lines})
    separate_arguments(words UNIX_COMMAND ${line})
    list(LENGTH words count)
    if(NOT count EQUAL 12)
        message(FATAL_ERROR "${pupils}: expected 12 words, not: ${line}")
    endif()
    foreach(part NAME GROUND SKIN HAIRCOLOUR HAIR FACE EYES BROWS MOUTH WEAR CLOTH EXTRA)
        list(POP_FRONT words ${part})
    endforeach()
    string(REGEX REPLACE "[0-9]+$" "" SEX ${NAME})
    set(CARE cloth)
    if(EXTRA MATCHES "hat$|cap$")
        set(CARE thermometer)
    endif()
    set(GLAD eyes)
    set(HEIGHT 256)
    set(HEAD)
    set(BODY)
    set(LEGS)
    set(CORNERS 36)
    set(BACKGROUND "url(${PARTS}#ground-${GROUND})")
    draw_pupil(StudentFace/${NAME})
    # From head to foot and without a ground, to stand among others and look into a camera
    set(GLAD gaze)
    set(HEIGHT 448)
    set(BODY "translate(128) scale(.84 1) translate(-128)")
    set(LEGS ${BODY})
    set(CORNERS 0)
    set(BACKGROUND none)
    draw_pupil(StudentFigure/${NAME}_Figure)
    # Two years later: long legs, and a head that is no longer half of the child
    set(HEAD "translate(128 170) scale(.8) translate(-128 -205)")
    set(BODY "translate(128 -35) scale(.7 1) translate(-128)")
    set(LEGS "translate(128 428) scale(.7 1.42) translate(-128 -428)")
    draw_pupil(StudentFigure/${NAME}_Grown)
endforeach()

remove_stale(ArtsResources/*.png ${pictures})
add_custom_target(art DEPENDS ${pictures})
add_dependencies(assets art)
list(APPEND INDEXED_ASSETS ${pictures})
