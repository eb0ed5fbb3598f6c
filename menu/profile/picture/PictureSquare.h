// `PictureSquare`: the square part of a picture that is seen in a frame. It can be moved and zoomed, but always stays
// inside the picture.
//
//     PictureSquare square(picture->width, picture->height, frameSide);
//     square.Move({10, 0});                                     // the picture, in units of the frame, right and up
//     square.Zoom(2);                                           // twice as large as now
//     CutPicture(*picture, square.GetArea(), 512, 512);
#pragma once

#include <algorithm>

#include "engine/core/Maths.h"

namespace Menu::Profile {

class PictureSquare {
public:
    static constexpr float HighLimit = 6.25f;

    PictureSquare() = default;
    /// Starts with the largest square in the picture's middle.
    PictureSquare(int width, int height, float frameSide)
        : width(float(width)),
          height(float(height)),
          frameSide(frameSide),
          lowLimit(std::max(frameSide / float(width), frameSide / float(height))),
          scale(lowLimit),
          middle{float(width) / 2, float(height) / 2} {}

    /// How many units of the frame a pixel of the picture takes.
    float GetScale() const { return scale; }
    void Zoom(float factor) {
        scale = std::clamp(scale * factor, lowLimit, std::max(lowLimit, HighLimit));
        Stay();
    }
    void Move(const Engine::Vec2& way) {
        middle = {middle.x - way.x / scale, middle.y + way.y / scale};
        Stay();
    }
    /// In pixels from the picture's upper left corner.
    Engine::Rect GetArea() const {
        const float side = GetSide();
        return {middle.x - side / 2, middle.y - side / 2, side, side};
    }

private:
    float GetSide() const { return frameSide / scale; }
    void Stay() {
        const float half = GetSide() / 2;
        middle = {std::clamp(middle.x, half, std::max(half, width - half)),
                  std::clamp(middle.y, half, std::max(half, height - half))};
    }

    float width = 1, height = 1, frameSide = 1;
    float lowLimit = 1, scale = 1;
    Engine::Vec2 middle;
};

}  // namespace Menu::Profile
