#include "engine/ui/InputField.h"

#include "engine/core/Clock.h"
#include "engine/core/Utf8.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Look.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Palette.h"

namespace Engine {

ENGINE_COMPONENT(InputField);

void InputField::SetText(std::string newText) {
    if (text == newText) return;
    SetTextSilently(std::move(newText));
    ValueChanged.Raise(std::string(text));  // a handler may write back
}

void InputField::SetTextSilently(std::string newText) {
    text = std::move(newText);
    caret = text.size();
    Refresh();
}

void InputField::Refresh() {
    if (label) {
        const std::string_view whole = text;
        std::string shown = Text::Plain(whole.substr(0, caret));
        label->SetMargins({});
        if (IsFocused()) {
            label->SetText(shown += "|");
            // Of a long text the player sees the part that he is writing.
            const float room = label->GetObject().GetRect()->GetWidth();
            label->SetMargins({.left = std::min(0.0f, room - label->GetPreferredWidth())});
        }
        label->SetText(shown + Text::Plain(whole.substr(caret)));
    }
    if (placeholder) placeholder->GetObject().SetActive(text.empty() && !IsFocused());
}

// ---- Focus ----

void InputField::TakeFocus() {
    if (IsFocused() || !IsActiveAndEnabled()) return;
    Focus::Set(this);
    textBefore = text;
    caret = text.size();
    Refresh();
    Selected.Raise(text);
}

void InputField::OnPointerDown(const PointerEvent&) { pressed = Clock::Real(); }

void InputField::OnPointerUp(const PointerEvent& event) {
    constexpr double LongPress = 0.5;
    if (event.dragging || event.cancelled) return;
    TakeFocus();
    if (Clock::Real() - pressed >= LongPress) OnTyped(Device::Current().handset.GetClipboard());
}

void InputField::OnFocusLost() {
    Refresh();
    EditEnded.Raise(std::string(text));
}

void InputField::OnDisabled() {
    if (IsFocused()) Focus::Set(nullptr);
}

void InputField::OnDestroyed() {
    ValueChanged.Clear();
    Selected.Clear();
    Submitted.Clear();
    EditEnded.Clear();
}

// ---- Typing ----

bool InputField::Accepts(char32_t character, bool isFirst) const {
    const bool isDigit = character >= '0' && character <= '9';
    const char32_t lower = character | 0x20;
    switch (kind) {
        case TypedKind::Integer:
            return isDigit || (character == '-' && isFirst);
        case TypedKind::LettersAndDigits:
            return isDigit || (lower >= 'a' && lower <= 'z');
        default:
            return character >= ' ' && character != 0x7F;
    }
}

void InputField::OnTyped(std::string_view typed) {
    std::string accepted;
    int room = limit > 0 ? limit : std::numeric_limits<int>::max();
    for (std::string_view rest = text; !rest.empty(); --room) NextCharacter(rest);
    while (!typed.empty()) {
        const char32_t character = NextCharacter(typed);
        if (room > 0 && Accepts(character, caret == 0 && accepted.empty())) {
            AppendCharacter(accepted, character);
            --room;
        }
    }
    if (!accepted.empty()) Edit(caret, caret, accepted);
}

void InputField::Edit(std::size_t from, std::size_t to, std::string_view replacement) {
    text.replace(from, to - from, replacement);
    caret = from + replacement.size();
    Refresh();
    ValueChanged.Raise(std::string(text));
}

std::size_t InputField::Step(std::size_t place, int direction) const {
    const auto isInside = [this](std::size_t at) {
        return at > 0 && at < text.size() && (static_cast<unsigned char>(text[at]) & 0xC0) == 0x80;
    };
    if (direction < 0 ? place == 0 : place == text.size()) return place;
    do {
        place = direction < 0 ? place - 1 : place + 1;
    } while (isInside(place));
    return place;
}

bool InputField::OnKey(Key key) {
    switch (key) {
        case Key::Return:
            Submitted.Raise(std::string(text));
            if (IsFocused()) Focus::Set(nullptr);
            return true;
        case Key::Escape:
            SetText(textBefore);
            Focus::Set(nullptr);
            return true;
        case Key::Backspace:
            if (caret > 0) Edit(Step(caret, -1), caret, "");
            return true;
        case Key::Delete:
            if (caret < text.size()) Edit(caret, Step(caret, 1), "");
            return true;
        case Key::Left:
            caret = Step(caret, -1);
            break;
        case Key::Right:
            caret = Step(caret, 1);
            break;
        case Key::Home:
            caret = 0;
            break;
        case Key::End:
            caret = text.size();
            break;
        default:
            return key >= Key::Space;  // the letters come as text
    }
    Refresh();
    return true;
}

// ---- Parts ----

void InputField::PlaceParts() {
    constexpr float Letters = 28, Margin = 24;
    Get<Image>()->SetSprite(FindLook("well"));
    for (const Ref<Text>& part : {label, placeholder}) {
        part->GetObject().GetRect()->Stretch();
        part->GetObject().GetRect()->SetOffsets({Margin, 0}, {-Margin, 0});
        part->SetFontSize(Letters);
        part->SetAlignment(Alignment::MiddleLeft);
        part->SetWraps(false);
        part->SetTakesTouches(false);
    }
    label->GetObject().Add<Mask>();
    placeholder->SetText(LabelOf(GetObject().GetName()));
    label->SetColor(Palette::Text);
    placeholder->SetColor(Palette::Off);
}

void InputField::Fields(FieldList& f) {
    f.Beside<Image>()("label", label)("placeholder", placeholder);
    f.Optional("text", text).Optional("kind", kind).Optional("limit", limit);
}

}  // namespace Engine
