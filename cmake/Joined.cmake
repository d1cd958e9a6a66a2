# Compiles the sources in batches: a third of the work for whoever builds everything, as play and check do.
# Who works on the game builds file by file, which is quicker after a change.
option(JOINED "Compile the sources in batches" OFF)
if(NOT JOINED)
    return()
endif()

function(join target below)
    get_target_property(sources ${target} SOURCES)
    set(alone)
    foreach(source ${sources})
        get_source_file_property(definitions ${source} COMPILE_DEFINITIONS)
        if(definitions)
            list(APPEND alone ${source})
        endif()
    endforeach()
    list(REMOVE_ITEM sources ${alone})
    list(TRANSFORM sources REPLACE "^${CMAKE_SOURCE_DIR}/" "")
    set(folder ${CMAKE_BINARY_DIR}/joined/${target})
    file(MAKE_DIRECTORY ${folder})
    execute_process(COMMAND tools/setup/join.pl ${folder} ${below} ${sources}
        WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} OUTPUT_VARIABLE left COMMAND_ERROR_IS_FATAL ANY)
    set_target_properties(${target} PROPERTIES SOURCES "${left};${alone}")
    # A name may have become a namesake's.
    set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${sources})
endfunction()

join(game src)
join(support tests)
if(TARGET tests)
    join(tests tests)
endif()
