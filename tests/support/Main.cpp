#include <gtest/gtest.h>

#include "content/Packer.h"

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    Content::Prepare();
    return RUN_ALL_TESTS();
}
