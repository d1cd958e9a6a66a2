# The files that ship as they are written, and the index by which the game finds its resources.
set(copies)
file(MAKE_DIRECTORY ${ASSETS_DIR}/XmlSetting ${ASSETS_DIR}/Data ${ASSETS_DIR}/Screens ${ASSETS_DIR}/Themes)
macro(ship file place)
    add_custom_command(OUTPUT ${ASSETS_DIR}/${place}
        COMMAND cp ${file} ${ASSETS_DIR}/${place}
        DEPENDS ${file}
        COMMENT "Copying ${place}"
        VERBATIM)
    list(APPEND copies ${ASSETS_DIR}/${place})
endmacro()
macro(ship_all pattern folder ending)
    file(GLOB_RECURSE files CONFIGURE_DEPENDS data/${pattern})
    list(FILTER files EXCLUDE REGEX "/Theme\\.xml$")
    foreach(file ${files})
        get_filename_component(name ${file} NAME_WLE)
        ship(${file} ${folder}/${name}${ending})
    endforeach()
endmacro()

ship_all(tables/*.xml XmlSetting .xml)
ship_all(tables/*.json Data .json)
ship_all(tables/*.txt Data .txt)
ship_all(screens/*.xml Screens .screen)
ship(${pupils} Data/pupils.txt)
list(APPEND INDEXED_ASSETS ${copies})

# Each room brings its own looks. They are read in the order of the rooms, because a look may start from another.
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS tools/house/rooms.txt)
file(STRINGS tools/house/rooms.txt rooms REGEX "^[a-z]+$")
file(GLOB themes CONFIGURE_DEPENDS data/screens/*/Theme.xml)
foreach(theme ${themes})
    get_filename_component(folder ${theme} DIRECTORY)
    get_filename_component(room ${folder} NAME)
    list(FIND rooms ${room} number)
    math(EXPR number "${number} + 10")
    ship(${theme} Themes/${number}_${room}.theme)
endforeach()
remove_stale(Themes/*.theme ${copies})

# The index follows from the list of names alone: it changes when a file comes or goes, not when one is edited.
set(index ${ASSETS_DIR}/Data/DA_ResourseRecorder.txt)
set(names ${CMAKE_BINARY_DIR}/resources.txt)
list(APPEND INDEXED_ASSETS ${index})
list(TRANSFORM INDEXED_ASSETS REPLACE "^${ASSETS_DIR}/" "")
list(JOIN INDEXED_ASSETS "\n" lines)
file(CONFIGURE OUTPUT ${names} CONTENT "${lines}\n" @ONLY)

add_executable(index_resources tools/index/main.cpp)
add_custom_command(OUTPUT ${index}
    COMMAND index_resources ${names} ${index}
    DEPENDS index_resources ${names}
    COMMENT "Writing the resource index"
    VERBATIM)
add_custom_target(resources DEPENDS ${copies} ${index})
add_dependencies(assets resources)
