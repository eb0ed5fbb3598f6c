/*
 * Turns names of fields into objects on the screen, and acts on them through `touch`. `Find` goes
 * through the fields of the components, keeps what is among the seen widgets and puts the topmost
 * first; `Need` picks one or throws `Untouchable`. `Try` repeats an act that throws this until its
 * patience ends, whereas reading and looking answer at once. Nothing found is kept between steps,
 * since a frame may change or destroy it.
 */
#include "peers/stage/Player.h"

#include <fmt/ranges.h>

#include <set>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"

namespace Peers {

using namespace Engine;

namespace {

/// Finds the widgets to which the fields of one component point, by their names.
class FieldFinder final : public FieldList {
public:
    // Keeps a view of the name, so the string behind it must outlive the finder.
    explicit FieldFinder(std::string_view wanted) : wanted(wanted) {}

    std::vector<const Owner*> found;

private:
    void Visit(const Field& field) override {
        if (!field.member || field.need == Need::Template || field.need == Need::Link) return;
        // A structure is searched with the same finder, so a field inside it is found by its bare
        // name, without that of the structure.
        if (field.type->fields) return field.type->fields(field.member, *this);
        if (field.type->get) return Take(*field.type, field.member, field.name);
        if (!field.type->element || !field.type->element->get) return;
        const std::string name = field.name;
        for (std::size_t i = 0; i < field.type->size(field.member); ++i) {
            // Wanted as "slots", each element goes by that name and all match. Wanted as "slots2",
            // they go by "slots0", "slots1", "slots2" and so on, and the third matches.
            const bool isAll = wanted == name;
            Take(*field.type->element, field.type->at(field.member, i), isAll ? name : name + std::to_string(i));
        }
    }
    // The pointer is read only after the name fits, and an empty one is left out.
    void Take(const FieldType& type, const void* member, std::string_view name) {
        const Owner* object = name == wanted ? type.get(member) : nullptr;
        if (object) found.push_back(object);
    }

    const std::string_view wanted;
};

// The owner must be a component or a scene object; for anything else there would be nothing to
// refer to.
const SceneObject& ObjectOf(const Owner& owner) {
    const auto* component = As<const Component>(&owner);
    return component ? component->GetObject() : *As<const SceneObject>(&owner);
}

/// The widgets on the screen, the lowest first.
std::vector<SeenWidget> GetWidgets() {
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    std::erase_if(widgets, [](const SeenWidget& widget) { return widget.appearance.alpha <= 0; });
    return widgets;
}

/// The text that it shows, or none: a list's rows may lie outside the list.
const Text* AsWords(const SeenWidget& widget) {
    const auto* text = As<const Text>(widget.graphic);
    if (!text || text->GetText().empty()) return nullptr;
    const Rect area = text->GetObject().GetRect()->GetRect();
    // The middle of the text decides: a row that is half scrolled away counts as long as its
    // middle lies within the clip.
    const Vec3 middle = widget.place.At(area.Center());
    return widget.appearance.clip.Contains({middle.x, middle.y}) ? text : nullptr;
}

}  // namespace

std::vector<const Owner*> Player::Find(const std::string& field) {
    std::vector<const Owner*> fields;
    for (Component* component : Scenes::FindAll<Component>()) {
        FieldFinder finder(field);
        component->Fields(finder);
        for (const Owner* owner : finder.found) {
            // Several components may point to the same widget. It is kept once, or indices would
            // count it twice.
            if (!std::ranges::count(fields, owner)) fields.push_back(owner);
        }
    }
    // The topmost screen's first, and within a screen as they are listed.
    std::map<const SceneObject*, std::pair<int, std::uint64_t>> heights;
    for (const SeenWidget& widget : GetWidgets()) {
        const SceneObject* root = widget.object;
        while (root->GetParent()) root = root->GetParent();
        heights[widget.object] = {widget.sortingOrder, root->GetId()};
    }
    // Goes before the sort, which then finds a height for every field that is left.
    std::erase_if(fields, [&](const Owner* owner) { return !heights.contains(&ObjectOf(*owner)); });
    // Greater pairs come first: a popup with the sorting order 10 goes before a screen with 0, and
    // with equal orders the higher id of the root wins. The sort is stable, so fields of one
    // screen keep their order.
    std::ranges::stable_sort(fields, std::greater(), [&](const Owner* owner) { return heights[&ObjectOf(*owner)]; });
    return fields;
}

void Player::Run(double seconds) {
    // Running frames from within a frame would nest them.
    if (App::Current().IsInFrame()) throw std::logic_error("A player acts between frames, not in a coroutine");
    App::Current().Run(seconds);
}

void Player::TakePicture(const std::string& name) {
    App::Current().RunFrames(1);
    WritePicture(name);
}

// The act is tried at least once, as the time is checked after a failure. Other exceptions than
// `Untouchable` pass through at once.
void Player::Try(const std::function<void()>& act) {
    constexpr double Patience = 3, Glance = 0.5;
    for (const double end = Clock::Real() + Patience;;) {
        try {
            act();
            break;
        } catch (const Untouchable&) {
            if (Clock::Real() >= end) throw;
        }
        Run(0.1);
    }
    Run(Glance);
}

void Player::Tap(const std::string& field, int index) {
    // The field is looked up within the act, so every attempt sees the screen as it is then.
    Try([&] { touch.Tap(Need(field, index)); });
}

void Player::TapText(const std::string& words) {
    Try([&] {
        std::string reason = "nobody shows \"" + words + "\"";
        const auto widgets = GetWidgets();
        // From the topmost down. A text that matches but can't be touched doesn't end the search,
        // for a lower one may still do.
        for (auto widget = widgets.rbegin(); widget != widgets.rend(); ++widget) {
            const Text* text = AsWords(*widget);
            if (!text || text->GetText().find(words) == std::string::npos) continue;
            const RectTransform& rect = *widget->object->GetRect();
            const Vec2 place = RectToScreen(rect, rect.GetRect().Center());
            SceneObject* touched = FindTouched(place);
            const auto taker = touched ? Fingers::FindTaker(*touched, Hook::PointerDown) : Ref<SceneObject>();
            // Whoever takes the touch must be the text's own object or hold it, as a button holds
            // its label. Otherwise something else lies above it and would get the tap.
            if (taker && widget->object->IsWithin(*taker)) return touch.Tap(place);
            reason = "\"" + text->GetText() + "\" is covered, or nobody there hears of touches";
        }
        throw Untouchable(reason);
    });
}

void Player::Type(const std::string& field, const std::string& text) {
    Try([&] { touch.TypeInto(Need(field, 0), text); });
}

void Player::Drag(const std::string& field, const Vec2& way) {
    // From units of the screen to pixels: at half a unit per pixel, 300 units are 600 pixels.
    Try([&] { touch.Drag(Need(field, 0), way / Canvas::GetUnitsPerPixel()); });
}

void Player::Back() {
    touch.Press(Key::Escape);
    Run(0.5);
}

// Indices begin at 0. The message lists what can be read at that moment, so that a failed script
// shows where it got stuck.
const Owner& Player::Need(const std::string& field, int index) {
    const auto found = Find(field);
    if (index < static_cast<int>(found.size())) return *found[static_cast<std::size_t>(index)];
    throw Untouchable(fmt::format("{} fields called \"{}\" are seen. The screen says: {}", found.size(), field,
                                  fmt::join(GetTexts(), " | ")));
}

// Doesn't wait: a field that isn't seen throws at once, and one that is seen without words gives
// an empty string.
std::string Player::Read(const std::string& field, int index) const {
    const SceneObject& object = ObjectOf(Need(field, index));
    std::vector<std::string> texts;
    for (const SeenWidget& widget : GetWidgets()) {
        const Text* text = AsWords(widget);
        if (text && widget.object->IsWithin(object)) texts.push_back(text->GetText());
    }
    return fmt::format("{}", fmt::join(texts, "\n"));
}

std::vector<std::string> Player::GetTexts() {
    std::vector<std::string> texts;
    for (const SeenWidget& widget : GetWidgets()) {
        if (const Text* text = AsWords(widget)) texts.push_back(text->GetText());
    }
    return texts;
}

// The words must stand within one text; a sentence spread over two widgets isn't found.
bool Player::Sees(const std::string& words) const {
    return std::ranges::any_of(GetTexts(), [&](const std::string& text) { return text.find(words) != text.npos; });
}

}  // namespace Peers
