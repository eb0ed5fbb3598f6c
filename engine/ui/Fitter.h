// Fitters size their own rectangle: `ContentFitter` by what it holds, `AspectFitter` by a ratio of width to height.
#pragma once

#include "engine/core/Enum.h"
#include "engine/ui/Layout.h"

namespace Engine {

/// As large as the text, the picture or the layout group beside it would like to be.
class ContentFitter : public Component, public ILayoutPart {
public:
    void SetFitsWidth(bool fits) { Change(fitsWidth, fits); }
    void SetFitsHeight(bool fits) { Change(fitsHeight, fits); }

    bool FitsContent(int axis) const override { return axis == 0 ? fitsWidth : fitsHeight; }
    void SizeSelf(int axis) override;
    void Fields(FieldList& f) override { f.Optional("fitsWidth", fitsWidth).Optional("fitsHeight", fitsHeight); }

private:
    void Change(bool& member, bool value);

    bool fitsWidth = false, fitsHeight = true;
};

ENGINE_ENUM(AspectMode, std::uint8_t, WidthControlsHeight, HeightControlsWidth, FitInParent, CoverParent);

/// Keeps the ratio of width to height.
class AspectFitter : public Component, public ILayoutPart {
public:
    AspectMode GetMode() const { return mode; }
    void SetMode(AspectMode newMode);
    void SetRatio(float widthByHeight);

    void SizeSelf(int axis) override;
    void Fields(FieldList& f) override { f.Optional("mode", mode).Optional("ratio", ratio); }

private:
    AspectMode mode = AspectMode::FitInParent;
    float ratio = 1;
};

}  // namespace Engine
