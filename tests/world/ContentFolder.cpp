/*
 * Gives the path of the built content, which the build sets as CONTENT_FOLDER.
 */
#include "tests/world/GameWorld.h"

std::filesystem::path ContentFolder() { return CONTENT_FOLDER; }
