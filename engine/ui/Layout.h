// Layout: gives rectangles the sizes and places that follow from their content.
//
// A component that takes part in it says how large it would like to be, sizes its own rectangle, or places its object's
// children. Whatever changes unsettles its rectangle, and the next reading of any rectangle lays out what was
// unsettled: widths first, from the top down, then heights, because a text's height follows from its width. Nothing
// else is laid out.
#pragma once

#include "engine/scene/RectTransform.h"

namespace Engine {

/// Axes are 0 for x and 1 for y.
constexpr float Along(Vec2 vector, int axis) { return axis == 0 ? vector.x : vector.y; }

class ILayoutPart {
public:
    static constexpr bool NeedsRect = true;

    virtual ~ILayoutPart() = default;

    /// How long its object would like to be; below 0 when it has no wish.
    virtual float GetPreferred(int axis) const { return -1; }
    /// Does it give its object the length that the parts of the object would like?
    virtual bool FitsContent(int axis) const { return false; }
    virtual void SizeSelf(int axis) {}
    /// Does it place its object's children?
    virtual bool HoldsChildren() const { return false; }
    virtual void PlaceChildren(int axis) {}
    /// Does its object take all the room across the line that it stands in?
    virtual bool TakesRoom(int axis) const { return false; }
};

/// How long an object would like to be: the longest wish of its parts, 0 without any.
float PreferredLength(const SceneObject& object, int axis);

}  // namespace Engine
