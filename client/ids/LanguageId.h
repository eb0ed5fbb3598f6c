// The languages; the descriptions name their folders and travel in requests.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(LanguageId, std::int32_t, English = 0 ENGINE_DESCRIPTION("en"), Indonesia = 1 ENGINE_DESCRIPTION("in"));

}  // namespace Client
