# The kit's texts stand in tables named Texts.tsv: one for each feature, and in Supports what several share. The header
# made from a table holds its names only, so that a changed text recompiles a single file, and a new one its feature.
file(GLOB_RECURSE tables CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/Texts.tsv)
set(script ${CMAKE_SOURCE_DIR}/cmake/texts.awk)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${tables} ${script})
find_program(AWK awk REQUIRED)

set(generated ${CMAKE_BINARY_DIR}/generated)
function(generate file definitions)
    execute_process(COMMAND ${AWK} -v definitions=${definitions} -f ${script} ${ARGN}
        OUTPUT_VARIABLE content COMMAND_ERROR_IS_FATAL ANY)
    file(CONFIGURE OUTPUT ${generated}/${file} CONTENT "${content}" @ONLY)
endfunction()
foreach(table ${tables})
    cmake_path(RELATIVE_PATH table BASE_DIRECTORY ${CMAKE_SOURCE_DIR}/src OUTPUT_VARIABLE header)
    cmake_path(REPLACE_EXTENSION header .h)
    generate(${header} "" ${table})
endforeach()
set(texts ${generated}/Supports/Texts/Texts.cpp)
generate(Supports/Texts/Texts.cpp 1 ${tables})
# A thousand initialisers that run once: optimising them takes most of a minute and gains nothing.
set_source_files_properties(${texts} PROPERTIES COMPILE_OPTIONS -O0 SKIP_PRECOMPILE_HEADERS ON)
