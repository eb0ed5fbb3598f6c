/*
 * Checks which asset path belongs to a font material id: names can depart from the id's own, as
 * with BHDR001, which uses the bold font, and 108 simply gives its number as text.
 */
#include "client/ids/FontMaterialId.h"

#include <gtest/gtest.h>

namespace Client {
namespace {

TEST(FontMaterialId, PathsAreRuleOrException) {
    const std::pair<FontMaterialId, std::string_view> paths[] = {
        {FontMaterialId::ExpresswayRegular, "Expressway-Regular SDF"},
        {FontMaterialId::HDR003, "Expressway-Regular SDF HDR003"},
        {FontMaterialId::HDR001, "RussoOne-Regular SDF HDR001"},
        {FontMaterialId::BHDR001, "Expressway-Bold SDF HDR001"},
        {FontMaterialId(108), "108"},
    };
    for (const auto& [id, path] : paths) EXPECT_EQ(FontMaterialIdUtil::AssetPath(id), path);
}

}  // namespace
}  // namespace Client
