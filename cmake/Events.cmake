# Every file of events becomes a graph that the game walks. Its name says when its events happen.
add_executable(compile_events tools/events/main.cpp tools/events/EventSource.cpp tools/events/EventWords.cpp
    tools/events/EventGraph.cpp)
target_link_libraries(compile_events nlohmann_json::nlohmann_json)

file(GLOB sources RELATIVE ${CMAKE_SOURCE_DIR} CONFIGURE_DEPENDS data/events/*.txt)
set(graphs)
foreach(source ${sources})
    get_filename_component(name ${source} NAME_WE)
    set(graph ${ASSETS_DIR}/Events/${name}.event)
    add_custom_command(OUTPUT ${graph}
        COMMAND ${CMAKE_COMMAND} -E make_directory ${ASSETS_DIR}/Events
        COMMAND compile_events ${source} ${graph}
        DEPENDS ${source} compile_events
        WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
        COMMENT "Compiling ${name}" VERBATIM)
    list(APPEND graphs ${graph})
endforeach()

remove_stale(Events/*.event ${graphs})
add_custom_target(events DEPENDS ${graphs})
add_dependencies(assets events)
list(APPEND INDEXED_ASSETS ${graphs})

set_source_files_properties(tests/pupils/EventsTest.cpp PROPERTIES COMPILE_DEFINITIONS
    "EVENTS_DIR=\"${CMAKE_SOURCE_DIR}/data/events\"")
