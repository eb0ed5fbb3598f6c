// The kinds of profile picture that the client keeps files of; each has a limit of its own.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(ProfilePictureFileNameType, std::int32_t, Public = 0, Friend = 1, Guild = 2);

}  // namespace Client
