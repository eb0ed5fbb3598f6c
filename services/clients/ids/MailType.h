// The kinds of mail.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(MailType, std::int32_t, Friend = 1, System = 2, Update = 3, Gifts = 4);

}  // namespace Services
