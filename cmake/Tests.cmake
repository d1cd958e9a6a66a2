# All tests are one program; CTest finds them case by case.
enable_testing()

file(GLOB SUPPORT_SOURCES CONFIGURE_DEPENDS tests/support/*.cpp tests/gallery/*.cpp)
list(FILTER SUPPORT_SOURCES EXCLUDE REGEX "Test\\.cpp$")
add_library(support OBJECT ${SUPPORT_SOURCES})
target_include_directories(support PUBLIC tests)
target_link_libraries(support PUBLIC game)
target_precompile_headers(support REUSE_FROM game)

# Whoever plays, plays with today's data.
add_dependencies(support ${TODAYS_ASSETS})
add_dependencies(brookside ${TODAYS_ASSETS})

add_executable(drive tests/drive/main.cpp)
target_link_libraries(drive game support)
add_executable(gallery tests/drive/gallery.cpp)
target_link_libraries(gallery game support)
add_executable(hundred tests/hundred/main.cpp)
target_link_libraries(hundred game support)
add_executable(balance tests/balance/main.cpp)
target_link_libraries(balance game support)

# Who only plays has no need of them, and may lack their tools.
find_package(GTest)
find_package(benchmark)
if(NOT GTest_FOUND OR NOT benchmark_FOUND)
    return()
endif()
include(GoogleTest)

file(GLOB TEST_SOURCES CONFIGURE_DEPENDS tests/*/*Test.cpp)
add_executable(tests ${TEST_SOURCES})
target_link_libraries(tests game support GTest::gtest_main)
# Tests are built far more often than they are waited for.
target_compile_options(tests PRIVATE -O0)
precompile(tests ${COMMON_HEADERS} <gtest/gtest.h>)
gtest_discover_tests(tests DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 60 PROPERTIES TIMEOUT 2700)

# The game itself, and the rules that every source file keeps.
add_test(NAME FirstStart COMMAND ${CMAKE_SOURCE_DIR}/tests/tools/first-start.sh $<TARGET_FILE:brookside>)
set_tests_properties(FirstStart PROPERTIES TIMEOUT 360)
add_test(NAME StartWithoutScreen COMMAND brookside --steps 1)
set_tests_properties(StartWithoutScreen PROPERTIES ENVIRONMENT "SDL_VIDEODRIVER=none"
    PASS_REGULAR_EXPRESSION "^error: no screen to play on")
add_test(NAME TablesReportAnOffence COMMAND check_tables
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}/tests/tools/badtables)
set_tests_properties(TablesReportAnOffence PROPERTIES
    PASS_REGULAR_EXPRESSION "LetterSetting\\.xml:3: error: there is no good 月亮")
if(NOT SANITIZE)
    add_test(NAME House.Rooms COMMAND tools/house/rooms.sh WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    add_test(NAME House.RoomsReportsAnOffence
        COMMAND tools/house/rooms.sh tests/tools/house WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties(House.RoomsReportsAnOffence PROPERTIES
        PASS_REGULAR_EXPRESSION "engine/Clock\\.h:3: engine may not know pupils/Pupil\\.h.*Walk\\.cpp:3: village may not define Pupil::Learn of pupils")
    add_test(NAME House.Includes COMMAND ${CMAKE_SOURCE_DIR}/tools/house/includes.sh ${CMAKE_BINARY_DIR})
    set_tests_properties(House.Includes PROPERTIES TIMEOUT 3600 PROCESSORS 4)
    add_test(NAME House.IncludesReportsAnOffence
        COMMAND ${CMAKE_SOURCE_DIR}/tools/house/includes.sh ${CMAKE_BINARY_DIR} tests/tools/house/Clock.cpp)
    set_tests_properties(House.IncludesReportsAnOffence PROPERTIES
        PASS_REGULAR_EXPRESSION "Clock\\.cpp:[0-9:]+ error: unknown type name 'Pen'")
    add_test(NAME House.SavedMembers COMMAND tools/house/saved-members.pl WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    add_test(NAME House.SavedMembersReportsAnOffence
        COMMAND tools/house/saved-members.pl tests/tools/house WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties(House.SavedMembersReportsAnOffence PROPERTIES
        PASS_REGULAR_EXPRESSION "src/pupils/Pupil\\.h: Pupil does not save: Age")
    add_test(NAME House.Callers COMMAND tools/house/callers.pl WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    add_test(NAME House.CallersReportsAnOffence
        COMMAND tools/house/callers.pl tests/tools/house WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties(House.CallersReportsAnOffence PROPERTIES
        PASS_REGULAR_EXPRESSION "src/pupils/Pupil\\.h: nobody calls GrowUp.*nobody calls 毕业.*only the gallery calls StandOnOneLeg")
    add_test(NAME House.Format COMMAND tools/house/format.sh WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endif()

# Measurements: built with everything else, started by hand.
file(GLOB BENCH_SOURCES CONFIGURE_DEPENDS tests/bench/*.cpp)
add_executable(bench ${BENCH_SOURCES})
target_link_libraries(bench game support benchmark::benchmark_main)
