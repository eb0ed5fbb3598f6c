/*
 * Lets the player edit one line of UTF-8 text. What is typed or pasted goes through OnTyped, which
 * filters it by kind and limit, and then through Edit; keys go through OnKey, which moves the
 * caret or calls Edit as well. Text set by code skips the filter and the limit. `caret` is a byte
 * offset that has to stay within `text` and between characters, so whatever replaces the text
 * moves it too, and Refresh then shows both.
 */
#include "engine/ui/InputField.h"

#include "engine/core/Clock.h"
#include "engine/core/Utf8.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Look.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Shaping.h"

namespace Engine {

ENGINE_COMPONENT(InputField);

void InputField::SetText(std::string newText) {
    if (text == newText) return;
    SetTextSilently(std::move(newText));
    ValueChanged.Raise(std::string(text));  // a handler may write back
}

void InputField::SetTextSilently(std::string newText) {
    text = std::move(newText);
    // The old caret may lie beyond the end of a shorter text, and `text.substr(caret)` in Refresh
    // would throw.
    caret = text.size();
    Refresh();
}

void InputField::Refresh() {
    if (label) {
        // While focused, the label gets its text twice: first up to the caret, to measure it, then
        // whole. With 200 of room and 260 up to the caret, the left margin becomes -60, which
        // brings the caret back to the right edge.
        std::string shown = text.substr(0, caret);
        label->SetMargins({});
        if (IsFocused()) {
            label->SetText(Text::Plain(shown += "|"));
            // Of a long text the player sees the part that he is writing: its end, which may be on the left.
            const float room = label->GetObject().GetRect()->GetWidth();
            // In right-to-left text the caret, though added last, opens the first run. At place 0
            // it opens the run anyway, which says nothing about the direction.
            const bool isOnLeft = !shown.starts_with('|') && label->GetRuns().front().text.starts_with('|');
            label->SetMargins({.left = isOnLeft ? 0 : std::min(0.0f, room - label->GetPreferredWidth())});
        }
        label->SetText(Text::Plain(shown + text.substr(caret)));
    }
    if (placeholder) placeholder->GetObject().SetActive(text.empty() && !IsFocused());
}

// ---- Focus ----

void InputField::TakeFocus() {
    if (IsFocused() || !IsActiveAndEnabled()) return;
    Focus::Set(this);
    // What Escape puts back. A second tap returns above and leaves it alone.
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
    // Pasting takes the way of typing, so kind and limit hold for the clipboard too.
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
    // This bit turns 'A' (0x41) into 'a' (0x61); only letters of either case land between 'a' and
    // 'z'.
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
    // Room is counted in characters, not bytes. Limit 5 and "abcd" leave 1, so of "xyz" only the x
    // gets in; refused characters use up none. If code has set a longer text, room falls below 0
    // and nothing gets in.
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

// With "abcd" and the caret at 2, typing x is Edit(2, 2, "x"): "abxcd", caret at 3. Backspace is
// then Edit(2, 3, "").
void InputField::Edit(std::size_t from, std::size_t to, std::string_view replacement) {
    text.replace(from, to - from, replacement);
    caret = from + replacement.size();
    Refresh();
    ValueChanged.Raise(std::string(text));
}

// The binary search needs the seams in ascending order. With seams 0, 1 and 4, a step back from 4
// gives 1, and a step forward from 1 gives 4.
std::size_t InputField::Step(std::size_t place, int direction) const {
    const std::vector<std::size_t> seams = FindSeams(text);
    const auto next = direction < 0 ? std::ranges::lower_bound(seams, place) : std::ranges::upper_bound(seams, place);
    if (direction < 0) return next == seams.begin() ? 0 : next[-1];
    return next == seams.end() ? place : *next;
}

// Needs a caret above 0, or `start` would wrap around; OnKey checks that. An e followed by the
// accent U+0301 takes bytes 0 to 2: from caret 3 the loop skips the continuation byte and stops at
// 1, so only the accent goes.
std::size_t InputField::FindLastTyped() const {
    std::size_t start = caret;
    do --start;
    while (start > 0 && (static_cast<unsigned char>(text[start]) & 0xC0) == 0x80);
    constexpr char32_t FirstPicture = 0x2000;
    std::string_view rest = std::string_view(text).substr(start);
    return NextCharacter(rest) < FirstPicture ? start : Step(caret, -1);
}

bool InputField::OnKey(Key key) {
    switch (key) {
        case Key::Return:
            Submitted.Raise(std::string(text));
            // A handler of Submitted may have given the focus to another field, which has to keep
            // it.
            if (IsFocused()) Focus::Set(nullptr);
            return true;
        case Key::Escape:
            // Comes before the focus goes, so that OnFocusLost reports the restored text.
            SetText(textBefore);
            Focus::Set(nullptr);
            return true;
        case Key::Backspace:
            if (caret > 0) Edit(FindLastTyped(), caret, "");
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
            // Keys that write count as used, so that a space in a name isn't also a jump. Up and
            // Down stay free for others.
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
    // Refresh pushes the start of a long text out past the left edge; the mask hides it there.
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
