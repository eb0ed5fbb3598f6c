// Gives the widgets of a template that was built from field lists (see PlainTemplate.h) their looks and places: by
// their names, and by the sheets of their classes (see Sheet.h). An artist's template replaces it without code.
//
// A widget's name brings its look: `closeButton` is a cross, `expProgressBar` a bar, `claimAllButton` says "Claim all".
// PlainNames.h has the table of names and looks.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Maths.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class Text;

/// A control that knows where its own parts go, and how they look.
class IPlainParts {
public:
    virtual ~IPlainParts() = default;
    virtual void PlaceParts() = 0;
    /// The size that it wants; 0 for all the room there is.
    virtual Vec2 GetPlainSize() const { return {0, 0}; }
};

/// A screen whose content stands in a window above the other screens, as large as the content wants.
class IPlainWindow {
public:
    virtual ~IPlainWindow() = default;
    /// Whether the screen behind it grows dark. Not for windows that come and go by themselves.
    virtual bool HasShade() const { return true; }
};

/// The root of a scene that is a full screen by itself: nothing stands above it.
class IPlainScreen {
public:
    virtual ~IPlainScreen() = default;
};

/// An object of the world whose bars and texts float above it.
class IPlainBody {
public:
    virtual ~IPlainBody() = default;
    /// The height at which the lowest of them floats.
    virtual float GetPlainTop() const = 0;
};

/// Gives a template and all below it their looks and places. `inWorld`: it stands in the world, not on a screen.
void ArrangePlainly(SceneObject& root, bool inWorld);

/// Makes a text show the word with this key in the player's language. Set by the layer that knows the words; until then
/// texts show the keys.
inline void (*giveWords)(Text& text, const std::string& key) = nullptr;

/// A field's name as a person would write it: "Buy" for "buyButton".
std::string LabelOf(std::string_view field);

}  // namespace Engine
