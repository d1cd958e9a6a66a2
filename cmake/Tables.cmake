# Tables in which a slip of the pen would leave a player stuck are read by a small program before they ship.
file(GLOB checks CONFIGURE_DEPENDS tools/tables/*.cpp)
add_executable(check_tables ${checks})
target_link_libraries(check_tables game)

file(GLOB checked_files CONFIGURE_DEPENDS data/tables/*.xml data/tables/*.json
    data/art/StudentEventImg/*.svg data/art/TeachingItem/*.svg data/art/ClimbMountImg/*.svg)
set(checked ${CMAKE_BINARY_DIR}/tables.checked)
add_custom_command(OUTPUT ${checked}
    COMMAND check_tables
    COMMAND ${CMAKE_COMMAND} -E touch ${checked}
    DEPENDS check_tables ${checked_files}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMENT "Checking the tables" VERBATIM)
add_custom_target(tables ALL DEPENDS ${checked})
