# One test program a folder of tests/, found by CTest case by case.
enable_testing()
find_package(GTest REQUIRED)
include(GoogleTest)

file(GLOB SUPPORT_SOURCES CONFIGURE_DEPENDS tests/support/*.cpp)
add_library(support OBJECT ${SUPPORT_SOURCES})
target_include_directories(support PUBLIC tests)
target_link_libraries(support PUBLIC game)
target_precompile_headers(support REUSE_FROM game)

add_executable(drive tests/drive/main.cpp)
target_link_libraries(drive game support)
add_executable(gallery tests/drive/gallery.cpp)
target_link_libraries(gallery game support)
add_executable(hundred tests/hundred/main.cpp)
target_link_libraries(hundred game support)

file(GLOB TEST_FOLDERS CONFIGURE_DEPENDS LIST_DIRECTORIES true tests/*)
foreach(folder ${TEST_FOLDERS})
    get_filename_component(name ${folder} NAME)
    file(GLOB sources CONFIGURE_DEPENDS ${folder}/*Test.cpp)
    if(sources)
        add_executable(test_${name} ${sources})
        target_link_libraries(test_${name} game support GTest::gtest_main)
        # Tests are built far more often than they are waited for.
        target_compile_options(test_${name} PRIVATE -O0)
        if(testHeaders)
            target_precompile_headers(test_${name} REUSE_FROM ${testHeaders})
        else()
            precompile(test_${name} ${COMMON_HEADERS} <gtest/gtest.h>)
            set(testHeaders test_${name})
        endif()
        gtest_discover_tests(test_${name} DISCOVERY_MODE PRE_TEST PROPERTIES TIMEOUT 300)
    endif()
endforeach()

# The game itself, and the rules that every source file keeps.
add_test(NAME FirstStart COMMAND ${CMAKE_SOURCE_DIR}/tests/tools/first-start.sh $<TARGET_FILE:brookside>)
set_tests_properties(FirstStart PROPERTIES TIMEOUT 120)
add_test(NAME StartWithoutScreen COMMAND brookside --steps 1)
set_tests_properties(StartWithoutScreen PROPERTIES ENVIRONMENT "SDL_VIDEODRIVER=none"
    PASS_REGULAR_EXPRESSION "^error: no screen to play on")
if(NOT SANITIZE)
    add_test(NAME House.Includes COMMAND tools/house/includes.sh WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    add_test(NAME House.IncludesReportsAnOffence
        COMMAND tools/house/includes.sh tests/tools/leak WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties(House.IncludesReportsAnOffence PROPERTIES
        PASS_REGULAR_EXPRESSION "src/engine/Clock\\.h:3:.*students/Pupil\\.h")
    add_test(NAME House.Format COMMAND tools/house/format.sh WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endif()

# Measurements: built with everything else, started by hand.
file(GLOB BENCH_SOURCES CONFIGURE_DEPENDS tests/bench/*.cpp)
find_package(benchmark REQUIRED)
add_executable(bench ${BENCH_SOURCES})
target_link_libraries(bench game support benchmark::benchmark_main)
