# `cmake --install` lays down the libraries, the public headers and a package for find_package(ZuvelaPaySDK).
include(GNUInstallDirs)
include(CMakePackageConfigHelpers)
install(TARGETS ZuvelaPaySDK zpsdk_flutter EXPORT ZuvelaPaySDK)
install(DIRECTORY include/ZuvelaPaySDK include/zpsdk_flutter TYPE INCLUDE)
set(package ${CMAKE_INSTALL_LIBDIR}/cmake/ZuvelaPaySDK)
install(EXPORT ZuvelaPaySDK NAMESPACE ZuvelaPay:: FILE ZuvelaPaySDKTargets.cmake DESTINATION ${package})
file(WRITE ${CMAKE_BINARY_DIR}/ZuvelaPaySDKConfig.cmake
"include(CMakeFindDependencyMacro)
find_dependency(Qt6 COMPONENTS Widgets)
include(\${CMAKE_CURRENT_LIST_DIR}/ZuvelaPaySDKTargets.cmake)
")
write_basic_package_version_file(${CMAKE_BINARY_DIR}/ZuvelaPaySDKConfigVersion.cmake COMPATIBILITY SameMajorVersion)
install(FILES ${CMAKE_BINARY_DIR}/ZuvelaPaySDKConfig.cmake ${CMAKE_BINARY_DIR}/ZuvelaPaySDKConfigVersion.cmake DESTINATION ${package})
