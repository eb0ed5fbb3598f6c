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
    /// 0 for all there is.
    virtual Vec2 GetPlainSize() const { return {0, 0}; }
};

/// A screen whose content stands in a window, as large as it wants, above the others.
class IPlainWindow {
public:
    virtual ~IPlainWindow() = default;
    /// Whether what lies behind it grows dark. Not for what comes and goes by itself.
    virtual bool HasShade() const { return true; }
};

/// The root of a scene that is a full screen by itself: nothing stands above it.
class IPlainScreen {
public:
    virtual ~IPlainScreen() = default;
};

/// Something in the world, above which its bars and texts float.
class IPlainBody {
public:
    virtual ~IPlainBody() = default;
    /// Where they begin.
    virtual float GetPlainTop() const = 0;
};

void ArrangePlainly(SceneObject& root, bool inWorld);

/// Lets a text show a word of the player's language from now on. Set by whoever knows the words; until then texts show
/// the keys.
inline void (*giveWords)(Text& text, const std::string& key) = nullptr;

/// A field's name as a person would write it: "Buy" for "buyButton".
std::string LabelOf(std::string_view field);

}  // namespace Engine
