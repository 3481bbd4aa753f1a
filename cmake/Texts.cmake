# The kit's texts stand in one table. The header made from it holds their names only, so that a changed text recompiles
# a single file.
set(table ${CMAKE_SOURCE_DIR}/src/Supports/Texts/Texts.tsv)
set(script ${CMAKE_SOURCE_DIR}/cmake/texts.awk)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${table} ${script})
find_program(AWK awk REQUIRED)

set(generated ${CMAKE_BINARY_DIR}/generated)
set(texts ${generated}/Supports/Texts/StringVi.h ${generated}/Supports/Texts/StringVi.cpp)
foreach(file ${texts})
    string(REGEX MATCH "cpp$" definitions ${file})
    execute_process(COMMAND ${AWK} -v definitions=${definitions} -f ${script} ${table}
        OUTPUT_VARIABLE content COMMAND_ERROR_IS_FATAL ANY)
    file(CONFIGURE OUTPUT ${file} CONTENT "${content}" @ONLY)
endforeach()
# A thousand initialisers that run once: optimising them takes most of a minute and gains nothing.
set_source_files_properties(${generated}/Supports/Texts/StringVi.cpp PROPERTIES COMPILE_OPTIONS -O0 SKIP_PRECOMPILE_HEADERS ON)
