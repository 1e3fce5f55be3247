// What every file of tests includes, compiled once.
#pragma once
#include "scripts/precompiled/Standard.h"
#define GTEST_HAS_PTHREAD 1   // as the library hands it to every test
#include <gtest/gtest.h>
