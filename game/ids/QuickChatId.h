// The lines of the quick chat.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

// The hundreds agree with the values of QuickChatType: 101 to 124 with Attack = 1, 201 to 229 with
// Defense = 2, 301 to 325 with General = 3, 601 to 652 with Command = 6, and QC001 and QC004 with
// Basic = 0. The ranges have gaps, so a number between two lines need not be declared.
ENGINE_ENUM(QuickChatId, std::int32_t, None = 0, QC001 = 1, QC004 = 4, QC101 = 101, QC102 = 102, QC103 = 103,
            QC104 = 104, QC105 = 105, QC106 = 106, QC107 = 107, QC108 = 108, QC109 = 109, QC110 = 110, QC111 = 111,
            QC112 = 112, QC113 = 113, QC114 = 114, QC115 = 115, QC116 = 116, QC117 = 117, QC118 = 118, QC119 = 119,
            QC120 = 120, QC121 = 121, QC122 = 122, QC123 = 123, QC124 = 124, QC201 = 201, QC202 = 202, QC203 = 203,
            QC204 = 204, QC205 = 205, QC206 = 206, QC207 = 207, QC208 = 208, QC209 = 209, QC210 = 210, QC211 = 211,
            QC212 = 212, QC213 = 213, QC214 = 214, QC215 = 215, QC216 = 216, QC217 = 217, QC218 = 218, QC219 = 219,
            QC220 = 220, QC221 = 221, QC222 = 222, QC223 = 223, QC224 = 224, QC225 = 225, QC226 = 226, QC227 = 227,
            QC228 = 228, QC229 = 229, QC301 = 301, QC302 = 302, QC303 = 303, QC304 = 304, QC305 = 305, QC306 = 306,
            QC307 = 307, QC308 = 308, QC309 = 309, QC310 = 310, QC311 = 311, QC312 = 312, QC313 = 313, QC314 = 314,
            QC315 = 315, QC316 = 316, QC317 = 317, QC318 = 318, QC319 = 319, QC320 = 320, QC321 = 321, QC322 = 322,
            QC323 = 323, QC324 = 324, QC325 = 325, QC601 = 601, QC602 = 602, QC603 = 603, QC604 = 604, QC651 = 651,
            QC652 = 652);
using QuickChatIdUtil = Engine::EnumUtil<QuickChatId>;

// None is -1 because 0 is Basic. A zeroed value therefore means Basic here, while in QuickChatId
// it means None.
ENGINE_ENUM(QuickChatType, std::int32_t, None = -1, Basic = 0, Attack = 1, Defense = 2, General = 3, Command = 6);

}  // namespace Game
