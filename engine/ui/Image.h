// `Image`: shows a sprite, the whole of it or a part, as progress bars and cooldowns do. One that never had a sprite is
// a plain area of its colour; one whose sprite was taken away shows nothing. `RawImage` shows a whole picture. A sprite
// with a border is stretched between its edges, and becomes shorter when it isn't filled; one without is cut.
#pragma once

#include "engine/core/Enum.h"
#include "engine/ui/Graphic.h"

namespace Engine {

/// From the left, from below, or clockwise from the top.
ENGINE_ENUM(FillMethod, std::uint8_t, Horizontal, Vertical, Radial);

class Image : public Graphic {
public:
    const SpriteRef& GetSprite() const { return sprite; }
    /// May be none: a picture that a bundle doesn't have leaves the image empty.
    void SetSprite(SpriteRef newSprite);
    /// Takes the sprite's own size.
    void SetNativeSize();

    float GetFillAmount() const { return fillAmount; }
    /// Counts as 0 below 0 and where it is no number, and as 1 above 1.
    void SetFillAmount(float amount);
    /// Whether only a part of the sprite is shown. If not, the amount doesn't matter.
    bool IsFilled() const { return filled; }
    FillMethod GetFillMethod() const { return fillMethod; }
    void SetFillMethod(FillMethod method) { fillMethod = method; }
    /// The colour of the part that isn't filled: a bar's track. Transparent at first.
    const Color& GetTrackColor() const { return trackColor; }
    void SetTrackColor(const Color& color) { trackColor = color; }

    void SetKeepsAspect(bool keeps) { keepsAspect = keeps; }
    /// Scenery: the sprite keeps its shape and fills the rectangle, whatever shape that has. What is left over is cut
    /// off, as much at one end as at the other.
    bool Covers() const { return covers; }
    void SetCovers(bool on) { covers = on; }
    /// Where the sprite is drawn, in the units of its rectangle: a part of it when it keeps its aspect, and
    /// none of it when it is empty.
    Rect GetDrawnArea() const;
    /// The part of the sprite that is seen there, from 0 to 1: less than all of it when it covers.
    Rect GetSeenPart() const;

    float GetPreferred(int axis) const override { return sprite ? Along(sprite->GetSize(), axis) : -1; }
    void Fields(FieldList& f) override;

private:
    SpriteRef sprite;
    float fillAmount = 1;
    FillMethod fillMethod = FillMethod::Horizontal;
    Color trackColor{0, 0, 0, 0};
    bool filled = true;
    bool keepsAspect = false, covers = false;
    bool empty = false;
};

class RawImage : public Graphic {
public:
    const PictureRef& GetPicture() const { return picture; }
    void SetPicture(PictureRef newPicture) { picture = std::move(newPicture); }

    void Fields(FieldList& f) override {
        Graphic::Fields(f);
        f.Optional("picture", picture);
    }

private:
    PictureRef picture;
};

}  // namespace Engine
