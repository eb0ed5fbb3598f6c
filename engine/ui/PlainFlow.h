// `PlainFlow`: places what code puts into a list or a holder, as many beside each other as fit in a line. In a holder,
// an object that code has placed itself stays there, as markers on a map do.
#pragma once

#include "engine/ui/Layout.h"
#include "engine/ui/Line.h"

namespace Engine {

class PlainFlow : public Component, public ILayoutPart {
public:
    static constexpr float Gap = 8;

    void SetIsList(bool on) { isList = on; }
    float GetPreferred(int axis) const override;
    bool HoldsChildren() const override { return true; }
    void PlaceChildren(int axis) override;
    void Fields(FieldList& f) override { f.Optional("isList", isList); }

private:
    /// Collects the objects that it places, and what they want along an axis.
    void Gather(int axis) const;

    bool isList = false;
    mutable std::vector<RectTransform*> rects;  // found in this pass of the layout
    mutable std::vector<Cell> cells;
    mutable std::array<float, 2> preferred{-1, -1};  // kept until something inside changes
};

}  // namespace Engine
