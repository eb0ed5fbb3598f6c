/*
 * Checks random choices by many draws, then with a fixed source.
 */
#include "engine/core/Random.h"

#include <gtest/gtest.h>

#include <set>

namespace Engine {
namespace {

TEST(Random, ReachesBothEnds) {
    std::set<int> seen;
    for (int i = 0; i < 1000; ++i) seen.insert(Random::Whole(-1, 2));
    EXPECT_EQ(seen, (std::set{-1, 0, 1, 2}));

    const int list[] = {7, 8, 9};
    // With 0.5, Whole gives 1 + 5 = 6, and Pick takes index 1, the 8.
    for (const auto& [chance, number, element] : {std::tuple{0.0, 1, 7}, {0.5, 6, 8}, {0.999, 10, 9}}) {
        const Random::Source source([chance] { return chance; });
        EXPECT_EQ(Random::Whole(1, 10), number);
        EXPECT_EQ(Random::Pick(list), element);
    }
}

}  // namespace
}  // namespace Engine
