// What a widget's name brings: letters, icons, pictures of buttons and bars. For PlainLayout.cpp.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/ui/Alignment.h"
#include "engine/ui/SheetLayout.h"

namespace Engine {
class Text;

/// Gives an English label in the player's language; empty for one without a translation. Set by whoever knows the
/// words.
inline std::string (*translateLabel)(std::string_view english) = nullptr;
}  // namespace Engine

namespace Engine::Plain {

/// What the whole template is.
struct Style {
    /// Over a battle things are see-through, and letters have an outline.
    bool isSeeThrough = false;
    /// The one golden button.
    const SceneObject* next = nullptr;
};

/// Does it hear of touches?
bool IsTouchable(const SceneObject& object);
/// Has it neither looks nor parts?
bool IsBare(const SceneObject& object);
/// Is it there to hold what code makes?
bool IsHolder(const SceneObject& object);

/// A new child that fills its parent, or stands where its layout puts it.
SceneObject& AddPart(SceneObject& object, const char* name);
void SetWords(Text& text, const std::string& words);

struct Letters {
    float size;
    bool isBold;
    Color color;
};
void DressText(Text& text, const Letters& letters, Alignment alignment, const Style& style);

/// Gives an image that shows nothing yet what its name says, and tells how it wants to stand.
std::array<Wish, 2> DressImage(SceneObject& object, bool isInTile);
/// Pictures of a class that nobody fills get the icon of their name.
void FillSprites(SceneObject& object);

/// How a button looks: an icon, a label or both.
struct ButtonFace {
    bool hasIcon = false;
    std::string label;
    bool IsFull() const { return hasIcon && !label.empty(); }
};
ButtonFace FaceOf(const SceneObject& object, const std::optional<std::string>& words);
bool IsDangerous(const SceneObject& object, const ButtonFace& face);
/// Gives it a picture, icon, label and a layout for them.
void DressButton(SceneObject& object, const ButtonFace& face, bool isMarked, bool isInBar, const Style& style);

/// Is it a sign, which code shows and hides? Then it gets its look and place, and is hidden for now.
bool DressSign(SceneObject& object);

}  // namespace Engine::Plain
