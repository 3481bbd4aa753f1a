# What is shipped gets the compiler's usual protections, and should come with a browser engine that is looked after.
if(NOT CMAKE_BUILD_TYPE MATCHES "Rel")
    return()
endif()
add_compile_options(-fstack-protector-strong -U_FORTIFY_SOURCE -D_FORTIFY_SOURCE=2)
add_link_options(LINKER:-z,relro,-z,now)

set(oldest_engine 6.8) # of Qt's lines, the oldest that still gets the engine's security fixes
if(Qt6WebEngineWidgets_VERSION VERSION_LESS oldest_engine)
    message(WARNING "The browser engine of Qt ${Qt6WebEngineWidgets_VERSION} gets no security fixes, and it shows the pages of banks. Ship with Qt ${oldest_engine} or newer.")
endif()
