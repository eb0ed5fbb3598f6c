// `PlainFlow`: what code puts into a list or a holder stands beside and below each other, as many in a line as fit. In
// a holder, what code gives a place keeps it, as markers on a map do.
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
    /// The things that stand in it, and what they want along an axis.
    void Gather(int axis) const;

    bool isList = false;
    mutable std::vector<RectTransform*> rects;  // of this pass
    mutable std::vector<Cell> cells;
    mutable std::array<float, 2> preferred{-1, -1};  // kept until something in it changes
};

}  // namespace Engine
