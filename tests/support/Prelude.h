// What nearly every test reads besides, compiled once.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/Prelude.h"
