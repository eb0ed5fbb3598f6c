// Reads a QR code in a picture, wherever it stands and however it is turned. Empty when there is none.
//
//     const std::string text = ReadQrCode(*camera->GetPicture());
#pragma once

#include <string>

#include "engine/assets/Picture.h"

namespace Engine {

std::string ReadQrCode(const Picture& picture);

}  // namespace Engine
