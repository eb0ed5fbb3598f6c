#include "engine/ui/Dropdown.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Fitter.h"
#include "engine/ui/ScrollRect.h"

namespace Engine {

ENGINE_COMPONENT(Dropdown);

namespace {

constexpr int AboveEverything = 30000;
constexpr int MostRowsSeen = 6;
constexpr Color ListColor{0.13f, 0.15f, 0.2f, 1}, ChosenColor{0.24f, 0.32f, 0.48f, 1};

/// Calls something for a tap: a row of the list, or the ground behind it.
class DropdownArea : public Component {
public:
    std::function<void()> tapped;

    void OnPointerDown(const PointerEvent&) override {}
    void OnPointerUp(const PointerEvent& event) override {
        if (!event.dragging) tapped();
    }
};
ENGINE_COMPONENT(DropdownArea);

SceneObject& AddArea(SceneObject& parent, const char* name, const Color& color, std::function<void()> tapped) {
    SceneObject& object = SceneObject::Create(name, &parent);
    object.Add<Image>().SetColor(color);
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
    if (label) label->SetText("");
}

void Dropdown::SetValue(int option) {
    const int before = value;
    SetValueSilently(option);
    if (value != before) ValueChanged.Raise(value);
}

void Dropdown::SetValueSilently(int option) {
    value = std::clamp(option, 0, std::max(0, static_cast<int>(options.size()) - 1));
    Refresh();
}

void Dropdown::Refresh() {
    if (label && !options.empty()) label->SetText(options[static_cast<std::size_t>(value)]);
}

// ---- The list ----

void Dropdown::OnPointerUp(const PointerEvent& event) {
    if (event.dragging) return;
    if (IsOpen()) {
        Close();
    } else {
        Open();
    }
}

void Dropdown::Open() {
    if (IsOpen() || options.empty()) return;
    const Vec2 size = GetObject().GetRect()->GetSize();
    const float height = size.y * static_cast<float>(std::min<std::size_t>(options.size(), MostRowsSeen));
    // Downwards, unless it would leave the screen there.
    const float below = RectToScreen(*GetObject().GetRect(), GetObject().GetRect()->GetRect().Min()).y;
    const bool opensUp = below * Canvas::GetUnitsPerPixel() < height;

    list = &SceneObject::Create("Options", &GetObject());
    list->Add<Canvas>().SetOverridesSorting(true);
    list->Get<Canvas>()->SetSortingOrder(AboveEverything);
    list->GetRect()->SetAnchors({0, opensUp ? 1.0f : 0.0f}, {1, opensUp ? 1.0f : 0.0f});
    list->GetRect()->SetPivot({0.5f, opensUp ? 0.0f : 1.0f});
    list->GetRect()->SetOffsets({0, opensUp ? 0 : -height}, {0, opensUp ? height : 0});
    AddArea(*list, "Behind", {0, 0, 0, 0}, [this] { Close(); }).GetRect()->SetSizeDelta(Canvas::ReferenceSize * 4);

    SceneObject& view = SceneObject::Create("View", list.Get());
    view.GetRect()->Stretch();
    view.Add<Image>().SetColor(ListColor);
    view.Add<Mask>();
    SceneObject& content = SceneObject::Create("Rows", &view);
    auto& scroll = view.Add<ScrollRect>();
    scroll.SetContent(content.GetRect());
    scroll.PlaceParts();
    for (int i = 0; i < static_cast<int>(options.size()); ++i) {
        const auto choose = [this, i] {
            Close();
            SetValue(i);
        };
        SceneObject& row = AddArea(content, "Row", i == value ? ChosenColor : ListColor, choose);
        row.GetRect()->SetSize(size);
        SceneObject& text = SceneObject::Create("Text", &row);
        text.GetRect()->Stretch();
        auto& rowLabel = text.Add<Text>();
        rowLabel.SetText(options[static_cast<std::size_t>(i)]);
        rowLabel.SetAlignment(Alignment::MiddleCenter);
        if (label) {
            rowLabel.SetFontSize(label->GetFontSize());
            rowLabel.SetMaterial(label->GetMaterial());
        }
        rows.emplace_back(&row);
    }
}

void Dropdown::Close() {
    if (list) Destroy(list);
    list = nullptr;
    rows.clear();
}

SceneObject* Dropdown::GetRow(int option) const {
    const auto index = static_cast<std::size_t>(option);
    return index < rows.size() ? rows[index].Get() : nullptr;
}

// ---- Parts ----

void Dropdown::PlaceParts() {
    label->GetObject().GetRect()->Stretch();
    label->SetAlignment(Alignment::MiddleCenter);
    label->SetTakesTouches(false);
    label->SetText(LabelOf(GetObject().GetName()));
}

void Dropdown::Fields(FieldList& f) {
    f.Beside<Image>()("label", label).Optional("options", options).Optional("value", value);
}

}  // namespace Engine
