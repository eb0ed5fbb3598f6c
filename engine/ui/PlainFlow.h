// `PlainFlow`: keeps the rows that code adds to a plain holder beside and below each other, as long as nobody else
// gives them a place.
#pragma once

#include <map>

#include "engine/ui/Layout.h"

namespace Engine {

class PlainFlow : public Component, public ILayoutPart {
public:
    bool HoldsChildren() const override { return true; }
    void PlaceChildren(int axis) override;

private:
    std::map<int, Vec2> given;  // by the children's ids
};

}  // namespace Engine
