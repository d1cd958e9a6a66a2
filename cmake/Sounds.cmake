# Every recipe in data/sounds becomes one sound file. Adding a recipe is enough; changing one renders one.
find_program(SOX sox REQUIRED)
find_program(ABC2MIDI abc2midi REQUIRED)
find_program(FLUIDSYNTH fluidsynth REQUIRED)
find_file(SOUNDFONT TimGM6mb.sf2 PATHS /usr/share/sounds/sf2 /usr/share/soundfonts REQUIRED)

add_executable(render_sound tools/sound/RenderSound.cpp tools/sound/Recipe.cpp tools/sound/Instruments.cpp
    tools/sound/Sound.cpp tools/sound/Breath.cpp)

file(GLOB recipes CONFIGURE_DEPENDS data/sounds/*.sound)
set(sounds)
foreach(recipe ${recipes})
    get_filename_component(name ${recipe} NAME_WE)
    set(sound ${ASSETS_DIR}/Sounds/${name}.ogg)
    add_custom_command(OUTPUT ${sound}
        COMMAND ${CMAKE_COMMAND} -E make_directory ${ASSETS_DIR}/Sounds
        COMMAND render_sound ${recipe} ${SOUNDFONT} ${sound}
        DEPENDS ${recipe} render_sound
        COMMENT "Rendering ${name}" VERBATIM)
    list(APPEND sounds ${sound})
endforeach()

remove_stale(Sounds/*.ogg ${sounds})
add_custom_target(sounds DEPENDS ${sounds})
add_dependencies(assets sounds)
list(APPEND INDEXED_ASSETS ${sounds})

set_source_files_properties(tests/tools/SoundsTest.cpp PROPERTIES COMPILE_DEFINITIONS
    "SOUNDS_DIR=\"${ASSETS_DIR}/Sounds\";RENDER_SOUND=\"$<TARGET_FILE:render_sound>\";SOUNDFONT=\"${SOUNDFONT}\"")
