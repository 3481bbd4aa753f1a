# What makes building quick: a compiler cache, a fast linker, and headers that are read once.
find_program(CCACHE ccache)
if(CCACHE)
    # Precompiled headers are cached only with these.
    set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_DEPEND=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
    add_compile_options("$<IF:$<CXX_COMPILER_ID:Clang>,SHELL:-Xclang -fno-pch-timestamp,-fpch-preprocess>")
endif()
find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# Reading the records and the common views took two thirds of each file's time. A change to one of these builds all anew.
file(GLOB records src/Cores/Networking/API/Responses/*.h)
set(common ZuvelaPay.h Features/Bases/Buttons/GradientTheme.h Platform/UIKit/UIButton.h Platform/UIKit/UIViewController.h)
list(TRANSFORM common PREPEND ${CMAKE_SOURCE_DIR}/src/)
set(headers <QDateTime> <QHash> <QPainter> <QPainterPath> <QPointer> <QRegularExpression> <QSet> <QUrl> <QVariant>
    <algorithm> <chrono> <map> <variant> ${records} ${common})
# In one file of their own: CMake gives its list of them the date of CMakeLists.txt, so that a new record would leave the
# old precompiled header in place, and the compiler refuses that.
set(precompiled ${CMAKE_BINARY_DIR}/generated/Precompiled.h)
list(TRANSFORM headers REPLACE "^([^<].*)$" "\"\\1\"")
list(TRANSFORM headers PREPEND "#include ")
list(JOIN headers "\n" headers)
file(CONFIGURE OUTPUT ${precompiled} CONTENT "#pragma once\n\n${headers}\n" @ONLY)

set(warnings -Wall -Wextra -Wno-missing-field-initializers $<$<BOOL:${WARNINGS_AS_ERRORS}>:-Werror>
    $<$<CXX_COMPILER_ID:Clang>:-Wno-deprecated-declarations>) # Clang finds those in the standard library's own stable_sort
