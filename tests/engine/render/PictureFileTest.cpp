/*
 * Writes a small picture in two colours as PNG and JPEG and reads it back whole, cut, damaged or
 * with a misleading size in front. MakePicture gives the pixels to compare with, the encoders turn
 * them into bytes, and DecodePicture returns a picture or an empty reference. For damaged bytes,
 * the empty reference has to come with one error line that carries the name passed in.
 */
#include "engine/render/PictureFile.h"

#include <gmock/gmock.h>

#include "engine/core/Log.h"

namespace Engine {
namespace {

using testing::HasSubstr;

/// Red on the left, transparent green on the right.
Picture MakePicture(int width, int height) {
    Picture picture{"flag", width, height, {}};
    for (int i = 0; i < width * height; ++i) {
        const bool left = i % width < width / 2;
        for (const int part : {left ? 255 : 0, left ? 0 : 255, 0, left ? 255 : 100}) {
            picture.pixels.push_back(static_cast<std::uint8_t>(part));
        }
    }
    return picture;
}

TEST(PictureFile, ComesBackAsItWasWritten) {
    const Picture picture = MakePicture(40, 20);
    const PictureRef png = DecodePicture("flag", EncodePng(picture));
    ASSERT_TRUE(png);
    EXPECT_EQ(png->pixels, picture.pixels);

    // JPEG loses detail and has no alpha, so the colour is compared with a tolerance and the pixel
    // must come back opaque.
    const PictureRef jpeg = DecodePicture("flag", EncodeJpeg(picture));
    ASSERT_TRUE(jpeg);
    EXPECT_EQ(jpeg->width, 40);
    EXPECT_EQ(jpeg->height, 20);
    EXPECT_NEAR(jpeg->pixels[0], 255, 3);
    EXPECT_EQ(jpeg->pixels[3], 255);

    // The area runs from x = 10 to 50 in a picture 40 wide. The last column of the result falls
    // near x = 46.7 and has to take the colour of the right edge.
    const PictureRef part = CutPicture(picture, {10, 0, 40, 10}, 6, 2);  // its right quarter lies outside
    EXPECT_EQ(part->width, 6);
    EXPECT_EQ(part->height, 2);
    EXPECT_EQ(std::vector(part->pixels.begin(), part->pixels.begin() + 4), (std::vector<std::uint8_t>{255, 0, 0, 255}));
    EXPECT_EQ(std::vector(part->pixels.end() - 4, part->pixels.end()), (std::vector<std::uint8_t>{0, 255, 0, 100}));
}

TEST(PictureFile, ASmallFileCantHoldUpThePhone) {
    const std::string flag = EncodePng(MakePicture(40, 20));
    EXPECT_TRUE(DecodePicture("flag", flag, {.side = 40}));
    const Log::Capture log;
    EXPECT_FALSE(DecodePicture("flag", flag, {.side = 39}));

    // Where the size usually stands, these two tell a small one.
    std::string png = flag, jpeg = EncodeJpeg(MakePicture(40, 20));
    // Goes right behind the eight bytes of the PNG signature, ahead of the true header. The length
    // of 20 is spelled out because a plain literal would end at its first zero byte.
    png.insert(8, std::string("\0\0\0\x08teSt\0\0\0\x01\0\0\0\x01sum?", 20));
    jpeg.insert(2, "\xFF\x01");
    // A reader that takes the two bytes at offset 4 for a length lands exactly at the new end,
    // where the small size is appended next.
    jpeg.resize(4 + 0xFFE0);  // what follows the marker, read as a length
    jpeg += std::string("\xFF\xC0\0\x0B\x08\0\x01\0\x01\x01\x01\x11\0\xFF\xD9", 15);
    for (const std::string& bytes : {png, jpeg})
        EXPECT_FALSE(DecodePicture("flag", bytes, {.side = 39})) << bytes.size();
}

TEST(PictureFile, ADamagedOneGivesNoneAndOneLine) {
    const std::string png = EncodePng(MakePicture(40, 20)), jpeg = EncodeJpeg(MakePicture(40, 20));
    std::string huge = png;
    // The width stands in bytes 16 to 19, highest first, so a one in byte 17 adds 65536 to the 40.
    huge[17] = 1;  // 65576 pixels wide
    const std::string damaged[] = {"",
                                   "no picture",
                                   png.substr(0, 20),
                                   png.substr(0, png.size() / 2),
                                   jpeg.substr(0, 3),
                                   jpeg.substr(0, jpeg.size() - 50),
                                   huge};
    for (const std::string& bytes : damaged) {
        const Log::Capture log;
        EXPECT_FALSE(DecodePicture("user 42", bytes));
        EXPECT_THAT(log.Lines(Log::Level::Error), testing::ElementsAre(HasSubstr("user 42"))) << bytes.size();
    }
}

}  // namespace
}  // namespace Engine
