// The built-in profile pictures and their frames.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

// The numbers have gaps (2, 12, 15 and 25 are missing), so counting from the first to the last
// meets numbers without a picture. AVAAI lies below NONE.
ENGINE_ENUM(AvatarId, std::int32_t, AVAAI = -1, NONE = 0, AVA001 = 1, AVA003 = 3, AVA004 = 4, AVA005 = 5, AVA006 = 6,
            AVA007 = 7, AVA008 = 8, AVA009 = 9, AVA010 = 10, AVA011 = 11, AVA013 = 13, AVA014 = 14, AVA016 = 16,
            AVA017 = 17, AVA018 = 18, AVA019 = 19, AVA020 = 20, AVA021 = 21, AVA022 = 22, AVA023 = 23, AVA024 = 24,
            AVA026 = 26, AVA027 = 27, AVA028 = 28, AVA029 = 29);

// Two runs, from 1 and from 10001, with FRMDEV far above: a value is no index into a list.
ENGINE_ENUM(FrameId, std::int32_t, NONE = 0, FRM001 = 1, FRM002 = 2, FRM003 = 3, FRM004 = 4, FRM005 = 5, FRM006 = 6,
            FRMR001 = 10001, FRMR002 = 10002, FRMR003 = 10003, FRMR004 = 10004, FRMR005 = 10005, FRMR006 = 10006,
            FRMR007 = 10007, FRMDEV = 99999);
using AvatarIdUtil = Engine::EnumUtil<AvatarId>;
using FrameIdUtil = Engine::EnumUtil<FrameId>;

}  // namespace Client
