# A precompiled header is made by hand and named by a relative path: so it is the same in every build folder, and what was
# compiled with it in one is taken from the cache in another. It must not come from the cache itself: it holds the path of
# the checkout it was made in.
function(add_precompiled_header target header)
    string(TOUPPER "CMAKE_CXX_FLAGS_${CMAKE_BUILD_TYPE}" typeFlags)
    separate_arguments(flags NATIVE_COMMAND "${CMAKE_CXX_FLAGS} ${${typeFlags}}")
    get_directory_property(options COMPILE_OPTIONS)
    add_custom_command(
        OUTPUT ${CMAKE_BINARY_DIR}/${target}.pch
        COMMAND ${CMAKE_CXX_COMPILER} ${flags} ${options} -std=c++20 -I${PROJECT_SOURCE_DIR}
            -fpch-instantiate-templates -MD -MF ${target}.d -MT ${target}.pch
            -x c++-header -c ${PROJECT_SOURCE_DIR}/${header} -o ${target}.pch
        DEPENDS ${PROJECT_SOURCE_DIR}/${header}
        DEPFILE ${CMAKE_BINARY_DIR}/${target}.d
        WORKING_DIRECTORY ${CMAKE_BINARY_DIR}
        COMMENT "Precompiling ${header}"
        VERBATIM)
    add_custom_target(${target} DEPENDS ${CMAKE_BINARY_DIR}/${target}.pch)
endfunction()

function(use_precompiled_header target precompiled)
    add_dependencies(${target} ${precompiled})
    target_compile_options(${target} PRIVATE "SHELL:-include-pch ${precompiled}.pch")
endfunction()

add_precompiled_header(precompiled_standard scripts/precompiled/Standard.h)
add_precompiled_header(precompiled_tests scripts/precompiled/Tests.h)
add_precompiled_header(precompiled_game scripts/precompiled/Game.h)
add_precompiled_header(precompiled_engine scripts/precompiled/Engine.h)
