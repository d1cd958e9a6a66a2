# Tables in which a slip of the pen would leave a player stuck are read by a small program before they ship.
add_executable(check_tables tools/tables/main.cpp tools/tables/Letters.cpp tools/tables/Meetings.cpp
    tools/tables/Mountain.cpp)
target_link_libraries(check_tables game)

file(GLOB pictures CONFIGURE_DEPENDS data/art/StudentEventImg/*.svg data/art/ClimbMountImg/*.svg)
set(checked ${CMAKE_BINARY_DIR}/tables.checked)
add_custom_command(OUTPUT ${checked}
    COMMAND check_tables
    COMMAND ${CMAKE_COMMAND} -E touch ${checked}
    DEPENDS check_tables data/tables/GoodSettings.xml data/tables/LetterSetting.xml
        data/tables/StudentMeetEventSetting.xml data/tables/ClimbMountainEventSetting.xml ${pictures}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMENT "Checking the tables" VERBATIM)
add_custom_target(tables ALL DEPENDS ${checked})
