/*
 * Shows the chosen text on a label and builds a list of rows to choose another from. Open creates
 * the list's objects afresh below the dropdown, and Close destroys them. A tap on a row, a tap on
 * the ground behind and the Back key all go through Close; a row then hands its index to SetValue.
 * The value is an index into the options, which SetValueSilently keeps in range.
 */
#include "engine/ui/Dropdown.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainFlow.h"
#include "engine/ui/ScrollRect.h"

namespace Engine {

ENGINE_COMPONENT(Dropdown);

namespace {

constexpr int AboveEverything = 30000;
constexpr float RowLetters = 28, Margin = 28, IconSide = 40;

/// Calls something for a tap: a row of the list, or the ground behind it.
class DropdownArea : public Component {
public:
    std::function<void()> tapped;

    void OnPointerDown(const PointerEvent&) override {}
    void OnPointerUp(const PointerEvent& event) override {
        // A drag that began on a row ends with this call too, and must not choose that row.
        if (!event.dragging && !event.cancelled) tapped();
    }
};
ENGINE_COMPONENT(DropdownArea);

SceneObject& AddArea(SceneObject& parent, const char* name, SpriteRef look, std::function<void()> tapped) {
    SceneObject& object = SceneObject::Create(name, &parent);
    object.Add<Image>().SetSprite(std::move(look));
    object.Add<DropdownArea>().tapped = std::move(tapped);
    return object;
}

}  // namespace

void Dropdown::AddOptions(const std::vector<std::string>& more) {
    options.insert(options.end(), more.begin(), more.end());
    Refresh();
}

void Dropdown::ClearOptions() {
    options.clear();
    value = 0;
    // Refresh leaves the label alone when there are no options, so the old text is removed here.
    if (label) label->SetText("");
}

void Dropdown::SetValue(int option) {
    const int before = value;
    SetValueSilently(option);
    // Compared after clamping: with three options and a value of 2, SetValue(7) gives 2 again and
    // raises nothing.
    if (value != before) ValueChanged.Raise(value);
}

void Dropdown::SetValueSilently(int option) {
    // Without options the last index would be -1; the inner max lifts it to 0, since clamp needs
    // bounds in order.
    value = std::clamp(option, 0, std::max(0, static_cast<int>(options.size()) - 1));
    Refresh();
}

void Dropdown::Refresh() {
    if (label && !options.empty()) label->SetText(options[static_cast<std::size_t>(value)]);
}

// ---- The list ----

void Dropdown::OnPointerUp(const PointerEvent& event) {
    if (event.dragging || event.cancelled) return;
    if (IsOpen()) {
        Close();
    } else {
        Open();
    }
}

void Dropdown::Open() {
    if (IsOpen() || options.empty()) return;
    // Close resets backKey while this very function runs. BackKey::Press holds the listener during
    // the call, so the function outlives that.
    backKey = BackKey(BackKey::Lists, [this] {
        Close();
        return true;
    });
    constexpr float Inside = 22, Shadow = 10;
    constexpr std::size_t MostRowsSeen = 6;
    const Vec2 size = GetObject().GetRect()->GetSize();
    const auto seen = static_cast<float>(std::min(options.size(), MostRowsSeen));
    // With three options and a dropdown 88 high, this is 264 for the rows, two gaps, and 44 for
    // the edges.
    const float height = size.y * seen + PlainFlow::Gap * (seen - 1) + 2 * Inside;
    // Downwards, unless it would leave the screen there.
    const float below = RectToScreen(*GetObject().GetRect(), GetObject().GetRect()->GetRect().Min()).y;
    // The lower edge comes in pixels from the bottom of the screen and is turned into units to
    // compare with the height. The shadow alone may leave the screen.
    const bool opensUp = below * Canvas::GetUnitsPerPixel() < height - Shadow;

    list = &SceneObject::Create("Options", &GetObject());
    list->Add<Canvas>().SetOverridesSorting(true);
    list->Get<Canvas>()->SetSortingOrder(AboveEverything);
    // Anchors and pivot lie on the same edge, the upper one when the list opens upwards, so that
    // its height grows away from the dropdown.
    list->GetRect()->SetAnchors({0, opensUp ? 1.0f : 0.0f}, {1, opensUp ? 1.0f : 0.0f});
    list->GetRect()->SetPivot({0.5f, opensUp ? 0.0f : 1.0f});
    list->GetRect()->SetOffsets({-Shadow, opensUp ? 0 : -height}, {Shadow, opensUp ? height : 0});
    AddArea(*list, "Behind", nullptr, [this] { Close(); }).GetRect()->SetSizeDelta(Canvas::ReferenceSize * 4);
    SceneObject& window = SceneObject::Create("Window", list.Get());
    window.GetRect()->Stretch();
    window.Add<Image>().SetSprite(FindLook("window"));

    SceneObject& view = SceneObject::Create("View", list.Get());
    view.GetRect()->Stretch();
    view.GetRect()->SetOffsets({Inside, Inside}, {-Inside, -Inside});
    view.Add<Image>();
    view.Add<Mask>();
    SceneObject& content = SceneObject::Create("Rows", &view);
    auto& scroll = view.Add<ScrollRect>();
    scroll.SetContent(content.GetRect());
    scroll.PlaceParts();
    for (int i = 0; i < static_cast<int>(options.size()); ++i) {
        const auto choose = [this, i] {
            // Closing first lets a handler of ValueChanged find the list shut, and open it anew if
            // it likes.
            Close();
            SetValue(i);
        };
        SceneObject& row = AddArea(content, "Row", FindLook(i == value ? "chosen" : "row"), choose);
        // As wide as the view: the list is wider than the dropdown by a shadow on each side, and
        // the view narrower than the list by Inside on each side. A dropdown of 360 gets rows of
        // 336.
        row.GetRect()->SetSize({size.x + 2 * (Shadow - Inside), size.y});
        SceneObject& text = SceneObject::Create("Text", &row);
        text.GetRect()->Stretch();
        // A row starts 12 units inside the dropdown's left edge, so 16 more put its text at 28, in
        // line with the label.
        text.GetRect()->SetOffsets({Margin + Shadow - Inside, 0}, {-Margin, 0});
        auto& rowLabel = text.Add<Text>();
        rowLabel.SetText(options[static_cast<std::size_t>(i)]);
        rowLabel.SetAlignment(Alignment::MiddleLeft);
        rowLabel.SetColor(i == value ? Palette::Accent : Palette::Text);
        if (label) {
            rowLabel.SetFontSize(label->GetFontSize());
            rowLabel.SetMaterial(label->GetMaterial());
        }
        rows.emplace_back(&row);
    }
}

void Dropdown::Close() {
    if (list) Destroy(list);
    // IsOpen reads this reference, so it is emptied here and doesn't wait for the object to go.
    list = nullptr;
    rows.clear();
    backKey = {};
}

SceneObject* Dropdown::GetRow(int option) const {
    // A negative option turns into a huge index, so the one comparison below covers both ends.
    const auto index = static_cast<std::size_t>(option);
    return index < rows.size() ? rows[index].Get() : nullptr;
}

// ---- Parts ----

void Dropdown::PlaceParts() {
    Get<Image>()->SetSprite(FindLook("button"));
    label->GetObject().GetRect()->Stretch();
    // The right side keeps free the icon and a margin on either side of it: 28 + 40 + 28 = 96
    // units.
    label->GetObject().GetRect()->SetOffsets({Margin, 0}, {-2 * Margin - IconSide, 0});
    label->SetFontSize(RowLetters);
    label->SetColor(Palette::Text);
    label->SetAlignment(Alignment::MiddleLeft);
    label->SetTakesTouches(false);
    label->SetText(LabelOf(GetObject().GetName()));
    SceneObject& arrow = SceneObject::Create("Arrow", &GetObject());
    arrow.GetRect()->SetAnchors({1, 0.5f}, {1, 0.5f});
    arrow.GetRect()->SetSizeDelta({IconSide, IconSide});
    arrow.GetRect()->SetAnchoredPosition({-Margin - IconSide / 2, 0});
    auto& icon = arrow.Add<Image>();
    icon.SetSprite(FindIcon("down"));
    icon.SetColor(Palette::Dim);
    icon.SetTakesTouches(false);
}

void Dropdown::Fields(FieldList& f) {
    f.Beside<Image>()("label", label).Optional("options", options).Optional("value", value);
}

}  // namespace Engine
