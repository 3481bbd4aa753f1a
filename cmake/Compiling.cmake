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
file(GLOB records src/Cores/Networking/API/*/*.h)
set(common ZuvelaPay.h Features/Bases/Buttons/GradientTheme.h Platform/UIKit/UIButton.h Platform/UIKit/UIViewController.h)
list(TRANSFORM common PREPEND ${CMAKE_SOURCE_DIR}/src/)
set(precompiled <QDateTime> <QHash> <QPainter> <QPainterPath> <QPointer> <QRegularExpression> <QSet> <QUrl> <QVariant>
    <algorithm> <chrono> <map> <variant> ${records} ${common})

set(warnings -Wall -Wextra -Wno-missing-field-initializers $<$<BOOL:${WARNINGS_AS_ERRORS}>:-Werror>
    $<$<CXX_COMPILER_ID:Clang>:-Wno-deprecated-declarations>) # Clang finds those in the standard library's own stable_sort
