// The kinds of news.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(NewsType, std::int32_t, All = 0, Whatsnew = 1, Update = 2, Events = 3, Esport = 4);

}  // namespace Services
