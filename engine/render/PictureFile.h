// Pictures as files hold them: PNG and JPEG, from and to memory; and parts of pictures in another size.
//
//     const PictureRef avatar = DecodePicture("user 42", reply.bytes, ForeignJpeg);   // or none, and a line in the log
//     Files::Write(path, EncodeJpeg(*CutPicture(*avatar, {100, 0, 400, 400}, 256, 256)));
//
// All of it may run on a worker.
#pragma once

#include <climits>
#include <string>
#include <string_view>

#include "engine/assets/Picture.h"

namespace Engine {

/// What a file may ask of the decoder. A small file can ask so much that a phone stands still.
struct PictureLimits {
    /// The most pixels that a side may have.
    int side = 8192;
    /// The most scans that a JPEG file may have; each is a pass over the whole picture.
    int scans = INT_MAX;
    /// A PNG file can hold packed texts of any size.
    bool takesPng = true;
};
/// The limits for pictures that a server sends.
inline constexpr PictureLimits ForeignPicture{.side = 2048, .scans = 64};
/// The limits for pictures that anybody may have uploaded.
inline constexpr PictureLimits ForeignJpeg{ForeignPicture.side, ForeignPicture.scans, false};

/// None when the bytes aren't a whole PNG or JPEG picture within the limits. The log then names it and says why, unless
/// `error` is there to take that.
PictureRef DecodePicture(std::string name, std::string_view bytes, const PictureLimits& limits = {},
                         std::string* error = nullptr);

std::string EncodePng(const Picture& picture);
/// Quality goes up to 100.
std::string EncodeJpeg(const Picture& picture, int quality = 100);

/// A part of a picture, scaled to a size. What lies outside the picture is left out.
PictureRef CutPicture(const Picture& picture, const Rect& area, int width, int height);

}  // namespace Engine
