# Compiled files are shared between build folders, but between checkouts only those without a precompiled header: it holds the path. It
# also needs the looser comparison. Files that change while they are compiled are never kept.
find_program(CCACHE ccache)
if(CCACHE)
    cmake_path(GET PROJECT_SOURCE_DIR PARENT_PATH sharedRoot)
    set(CMAKE_CXX_COMPILER_LAUNCHER
        ${CMAKE_COMMAND} -E env
        CCACHE_SLOPPINESS=pch_defines,time_macros
        CCACHE_BASEDIR=${sharedRoot}
        CCACHE_NOHASHDIR=1
        ${CCACHE})
endif()
