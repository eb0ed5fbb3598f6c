// `InputField`: a line of text that the player types.
//
//     nameField->EditEnded.Add(this, [this](const std::string& name) { Rename(name); });
//
// A press elsewhere ends the editing before anybody hears of that press: `EditEnded` comes before the `ButtonUp` of the
// button that was pressed. Return submits first; Escape brings back what stood there before. A long press pastes.
#pragma once

#include "engine/ui/Focus.h"
#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"

namespace Engine {

ENGINE_ENUM(TypedKind, std::uint8_t, Any, Integer, LettersAndDigits);

class InputField : public Component, public ITypedInto, public IPlainParts {
public:
    static constexpr bool NeedsRect = true;

    /// Raised when the text has changed, also by code; never when it stayed the same.
    Event<const std::string&> ValueChanged;
    Event<const std::string&> Selected, Submitted, EditEnded;

    const std::string& GetText() const { return text; }
    void SetText(std::string newText);
    void SetTextSilently(std::string newText);
    /// The most characters; 0 for no limit.
    void SetLimit(int characters) { limit = characters; }
    /// The characters that the player can type. Code may set anything.
    TypedKind GetKind() const { return kind; }
    void SetKind(TypedKind newKind) { kind = newKind; }

    bool IsFocused() const { return Focus::Get() == this; }
    void TakeFocus();

    void OnTyped(std::string_view typed) override;
    bool OnKey(Key key) override;
    void OnFocusLost() override;

    void OnCreated() override { Refresh(); }
    void OnDisabled() override;
    void OnDestroyed() override;
    void OnPointerDown(const PointerEvent&) override;
    void OnPointerUp(const PointerEvent& event) override;
    void PlaceParts() override;
    Vec2 GetPlainSize() const override { return {0, 88}; }
    void Fields(FieldList& f) override;

private:
    bool Accepts(char32_t character, bool isFirst) const;
    void Edit(std::size_t from, std::size_t to, std::string_view replacement);
    /// The start of what the player sees as one letter, before or after a place.
    std::size_t Step(std::size_t place, int direction) const;
    /// The start of what Backspace takes: of a letter its last mark, of an emoji all.
    std::size_t FindLastTyped() const;
    void Refresh();

    std::string text, textBefore;
    Ref<Text> label, placeholder;
    TypedKind kind = TypedKind::Any;
    int limit = 0;
    std::size_t caret = 0;  // in bytes
    /// When the finger came down.
    double pressed = 0;
};

}  // namespace Engine
