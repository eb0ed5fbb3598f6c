// The heroes' books that are out, by the heroes' numbers.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(BibliothecaToCKsatriyaReleasedId, std::int32_t, BKB001 = 1, BKB003 = 3, BKB005 = 5, BKB007 = 7, BKB015 = 15,
            BKB021 = 21);

}  // namespace Client
