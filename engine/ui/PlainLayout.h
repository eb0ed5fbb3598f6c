// Gives the widgets of a template that was built from field lists (see PlainTemplate.h) places, looks and texts, so
// that a screen without art can be read and used: nothing overlaps, and every button says what it is for.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Maths.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

/// A widget that knows where its own parts go.
class IPlainParts {
public:
    virtual ~IPlainParts() = default;
    virtual void PlaceParts() = 0;
    /// How many simple widgets' room it wants.
    virtual float GetPlainWeight() const { return 1; }
};

/// A screen whose content stands in a window of this size, in the middle.
class IPlainWindow {
public:
    virtual ~IPlainWindow() = default;
    virtual Vec2 GetWindowSize() const = 0;
};

/// What stands in an object shares its area; of a screen's pages each has all of it. Widgets that have a place already
/// keep it. Templates that the components refer to are arranged, too. What a thing of the world shows stands above it.
void ArrangePlainly(SceneObject& root, bool inWorld);

/// A field's name as a person would write it: "Buy" for "buyButton".
std::string LabelOf(std::string_view field);

}  // namespace Engine
