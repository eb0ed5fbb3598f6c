// Pictures as files hold them: PNG and JPEG, from and to memory; and parts of pictures in another size.
//
//     const PictureRef avatar = DecodePicture("user 42", reply.bytes);   // none when damaged, with one line in the log
//     Files::Write(path, EncodeJpeg(*CutPicture(*avatar, {100, 0, 400, 400}, 256, 256)));
//
// All of it may run on a worker.
#pragma once

#include <string>
#include <string_view>

#include "engine/assets/Picture.h"

namespace Engine {

/// The most pixels that a side of a picture may have: of any, and of one that others send. A small file can hold so many
/// that a phone stands still.
inline constexpr int LargestPicture = 8192, LargestForeignPicture = 2048;

/// None when the bytes aren't a whole PNG or JPEG picture of that size. The log then names it and says why, unless
/// `error` is there to take that.
PictureRef DecodePicture(std::string name, std::string_view bytes, int largest = LargestPicture,
                         std::string* error = nullptr);

std::string EncodePng(const Picture& picture);
/// Quality goes up to 100.
std::string EncodeJpeg(const Picture& picture, int quality = 100);

/// A part of a picture, scaled to a size. What lies outside the picture is left out.
PictureRef CutPicture(const Picture& picture, const Rect& area, int width, int height);

}  // namespace Engine
