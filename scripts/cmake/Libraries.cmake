# Outside libraries, each as the target PkgConfig::<name>.
find_package(PkgConfig REQUIRED)
find_package(GTest REQUIRED)
find_package(benchmark REQUIRED)

function(find_libraries)
    foreach(library IN LISTS ARGN)
        pkg_check_modules(${library} REQUIRED IMPORTED_TARGET GLOBAL ${library})
    endforeach()
endfunction()

find_libraries(
    cpp-httplib egl epoxy freetype2 glm harfbuzz harfbuzz-subset icu-i18n icu-uc libcurl libpng librsvg-2.0 libzip
    nlohmann_json ogg openal OpenEXR openssl pugixml sdl2 sqlite3 tinygltf vorbis vorbisenc vorbisfile zlib)
