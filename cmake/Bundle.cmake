# The kit's own bundle: layout files, pictures, certificates, settings and fonts, compiled into the library.
# Files are found again by name, so each name may occur once in its folder.
file(GLOB_RECURSE layouts CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/*.xml)
file(GLOB_RECURSE assets CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}/resources ${CMAKE_SOURCE_DIR}/resources/*)
file(GLOB fonts ${CMAKE_SOURCE_DIR}/.deps/koho/*.ttf)

set(entries "<file alias=\"settings.json\">${KIT_SETTINGS}</file>\n")
foreach(layout ${layouts})
    get_filename_component(name ${layout} NAME)
    string(APPEND entries "<file alias=\"layouts/${name}\">${layout}</file>\n")
endforeach()
foreach(asset ${assets})
    if(NOT asset STREQUAL "settings.json")
        string(APPEND entries "<file alias=\"${asset}\">${CMAKE_SOURCE_DIR}/resources/${asset}</file>\n")
    endif()
endforeach()
# KoHo_700Bold_Italic.ttf -> fonts/KoHo-BoldItalic.ttf: the face's PostScript name
foreach(font ${fonts})
    get_filename_component(name ${font} NAME)
    string(REGEX REPLACE "^KoHo_[0-9]+([A-Za-z]+)" "KoHo-\\1" name ${name})
    string(REPLACE "_" "" name ${name})
    string(REPLACE "RegularItalic" "Italic" name ${name})
    string(APPEND entries "<file alias=\"fonts/${name}\">${font}</file>\n")
endforeach()

set(bundle ${CMAKE_BINARY_DIR}/ZuvelaPaySDK.qrc)
file(CONFIGURE OUTPUT ${bundle} @ONLY CONTENT "<RCC><qresource prefix=\"/ZuvelaPaySDK\">\n${entries}</qresource></RCC>\n")
