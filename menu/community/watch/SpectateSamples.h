// Made-up matches for the watch screen, until real ones are broadcast.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/DateTime.h"

namespace Menu::Community {

struct SpectateThumbnailData {
    /// The place in its list.
    int id = 0;
    std::string title;
    Engine::DateTime startTime;
    int views = 0;
    std::vector<std::string> playersName;
};

/// "Popular A", "Popular B" and so on, from place 0 on.
std::string NameSample(std::string_view kind, int place);

/// With such names.
std::vector<SpectateThumbnailData> MakeSpectateSamples(std::string_view kind);

/// "20m ago."
std::string DescribeAge(Engine::DateTime startTime);

}  // namespace Menu::Community
