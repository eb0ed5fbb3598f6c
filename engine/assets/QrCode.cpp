/*
 * Hands a picture's pixels to ZXing, told to look for QR codes only, and gives back the text or an
 * empty one.
 */
#include "engine/assets/QrCode.h"

#define ZX_USE_UTF8 1
#include <ZXing/ReadBarcode.h>

namespace Engine {

std::string ReadQrCode(const Picture& picture) {
    const std::size_t size = std::size_t(std::max(picture.width, 0)) * std::size_t(std::max(picture.height, 0)) * 4;
    // The view gets no length, so a short buffer must end here.
    if (size == 0 || picture.pixels.size() < size) return "";
    const ZXing::ImageView view(picture.pixels.data(), picture.width, picture.height, ZXing::ImageFormat::RGBX);
    const auto hints = ZXing::DecodeHints().setFormats(ZXing::BarcodeFormat::QRCode);
    const ZXing::Result result = ZXing::ReadBarcode(view, hints);
    return result.isValid() ? result.text() : "";
}

}  // namespace Engine
