/*
 * Gives plain objects their looks, judging by their names, components and words. Texts, images,
 * buttons and signs each have a function that sets sprites, colours and sizes, mostly where
 * nothing was set before, so that an object's own choice wins. `DressImage` returns the room that
 * an image wants, while `DressButton` builds the button's parts and hands them to a `SheetLayout`
 * with a plan. For buttons, `FaceOf` first decides on icon and label, and its result steers the
 * look and the colours.
 */
#include "engine/ui/PlainDress.h"

#include "engine/core/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/PlainNames.h"
#include "engine/ui/Text.h"

namespace Engine {

namespace {

constexpr float SmallestLetters = 27;

/// Turns once a second, while it is seen.
class Spinner : public Component {
public:
    void OnFrame(float) override {
        // The angle comes from the clock and isn't added up, so all spinners turn in step. Taking
        // the remainder before the cast keeps the turn smooth however long the program runs.
        GetTransform().SetLocalEuler({0, 0, static_cast<float>(-360 * std::fmod(Clock::Real(), 1.0))});
    }
};
ENGINE_COMPONENT(Spinner);

}  // namespace

namespace Plain {

// Asks the classes of the components for pointer hooks, so a new kind of control counts without
// being listed here.
bool IsTouchable(const SceneObject& object) {
    return std::ranges::any_of(object.GetComponents(), [](const Component* component) {
        const ClassInfo& info = component->GetClassInfo();
        return info.Has(Hook::PointerDown) || info.Has(Hook::PointerUp);
    });
}

// A single component and no child: `DressSign` takes this as a sign that nobody has filled the
// object yet.
bool IsBare(const SceneObject& object) { return object.GetComponents().size() == 1 && object.GetChildCount() == 0; }

bool IsHolder(const SceneObject& object) { return IsBare(object) && Says(object.GetName(), Meaning::Holder); }

SceneObject& AddPart(SceneObject& object, const char* name) {
    SceneObject& part = SceneObject::Create(name, &object);
    part.GetRect()->Stretch();
    return part;
}

// ---- Texts ----

void SetWords(Text& text, const std::string& words) {
    // Words without "@" are labels: they are translated, and shown as they stand when there is no
    // translation. Behind "@" stands a key, shown as it is until `giveWords`, if set, supplies the
    // text.
    if (!words.starts_with('@')) {
        const std::string translated = translateLabel ? translateLabel(words) : "";
        text.SetText(translated.empty() ? words : translated);
        return;
    }
    text.SetText(words.substr(1));
    if (giveWords) giveWords(text, words.substr(1));
}

void DressText(Text& text, const Letters& letters, Alignment alignment, const Style& style) {
    text.SetFontSize(letters.size);
    text.SetSmallestSize(SmallestLetters);
    text.SetBold(letters.isBold);
    // The default colour counts as not chosen. A text that is meant to have just that colour gets
    // the one of `letters`.
    if (text.GetColor() == Color{}) text.SetColor(letters.color);
    text.SetAlignment(alignment);
    if (style.isSeeThrough) text.SetOutlineColor(Palette::Ground);
}

// ---- Images ----

std::array<Wish, 2> DressImage(SceneObject& object, bool isInTile) {
    constexpr float BarLength = 320, BarHeight = 24, LineHeight = 3, Small = 64, Large = 88;
    const std::string& name = object.GetName();
    auto* image = object.Get<Image>();
    // Also false when there is no image, so the branches that ask for it may use `image`
    // unchecked.
    const bool isEmpty = image && !image->GetSprite() && image->GetColor() == Color{};
    if (Says(name, Meaning::Bar)) {
        if (isEmpty) {
            image->SetSprite(FindLook("bar"));
            image->SetColor(Palette::Accent);
            image->SetTrackColor(Palette::Well);
            image->SetFillAmount(0);  // until somebody knows more
        }
        // Along x a bar wants 320 and a share of the free room; its height is fixed.
        return {Wish{BarLength, 1, BarLength, false}, Wish::Exactly(BarHeight)};
    }
    // A pie goes on to the square wish at the end, unlike bars and lines, which return their own.
    if (isEmpty && Says(name, Meaning::Pie)) {
        image->SetSprite(FindLook("round"));
        image->SetColor(Palette::Shade);
        image->SetFillMethod(FillMethod::Radial);
    } else if (Says(name, Meaning::Line)) {
        if (isEmpty) image->SetSprite(FindLook("line"));
        return {Wish{BarLength, 1, BarLength, false}, Wish::Exactly(LineHeight)};
    } else if (isEmpty) {
        // Content gets no icon, even if a word of its name has one.
        image->SetSprite(Says(name, Meaning::Content) ? nullptr : FindIcon(name));
        if (Says(name, Meaning::Loading)) image->SetColor(Palette::Accent);
    }
    if (image) image->SetKeepsAspect(true);
    const bool isSmall = Says(name, Meaning::SmallIcon);
    // No share, so icons don't compete for free room. Large ones may grow along the line when
    // nothing else there has a share, small ones only in a tile.
    const Wish wish{isSmall ? Small : Large, 0, Wish::Endless, !isSmall || isInTile};
    return {wish, wish};
}

namespace {

class SpriteFiller final : public FieldList {
private:
    void Visit(const Field& field) override {
        // Types are compared by the address of their descriptor, which makes the cast below valid.
        // Sprites that are already set stay.
        if (field.type != &Detail::fieldType<SpriteRef> || !field.member) return;
        auto& sprite = *static_cast<SpriteRef*>(field.member);
        if (!sprite) sprite = FindIcon(field.name);
    }
};

}  // namespace

void FillSprites(SceneObject& object) {
    for (Component* component : object.GetComponents()) {
        SpriteFiller filler;
        if (!As<Graphic>(component)) component->Fields(filler);
    }
}

// ---- Buttons ----

static bool IsTab(const SceneObject& object) {
    return std::ranges::any_of(object.GetComponents(), [](const Component* component) {
        const std::string_view name = component->GetClassInfo().name;
        // Looks only behind the last colon, so a namespace with "Tab" in it doesn't count. Without
        // a colon, `rfind` gives `npos`, and adding 1 wraps to 0, the whole name.
        return name.substr(name.rfind(':') + 1).find("Tab") != name.npos;
    });
}

// Given words win, even empty ones, which leave the button without a label. Otherwise the label is
// made from the name, unless the icon is clear enough alone.
ButtonFace FaceOf(const SceneObject& object, const std::optional<std::string>& words) {
    const std::string& name = object.GetName();
    const auto icon = FindIcon(name);
    // Beside other words, as "Back to the list" or "Cancel", a cross or an arrow back would contradict them.
    const bool isContradicted = words && !words->empty() && (icon == FindIcon("close") || icon == FindIcon("back"));
    const bool hasIcon = !IsTab(object) && icon && !isContradicted;
    const bool isSilent = hasIcon && IconSpeaksAlone(name);
    return {hasIcon, words ? *words : isSilent ? "" : LabelOf(name)};
}

// Without a label a button doesn't count as dangerous, whatever its name says.
bool IsDangerous(const SceneObject& object, const ButtonFace& face) {
    return !face.label.empty() && Says(object.GetName(), Meaning::Danger);
}

// Needs an `Image` on the object, and is meant to run once for each button, since it adds a label
// and a layout every time.
void DressButton(SceneObject& object, const ButtonFace& face, bool isMarked, bool isInBar, const Style& style) {
    const bool isNext = &object == style.next || isMarked, isDangerous = IsDangerous(object, face);
    const bool isTab = IsTab(object), isPlain = isInBar || isTab, hasLabel = !face.label.empty();
    // The order decides between traits that meet: tabs and bars come first, then round icons on
    // see-through sheets, then the next step, and danger last. A dangerous button that is also the
    // next step thus looks like "main", and the colours below follow the same order.
    const auto look = [&]() -> std::string_view {
        if (isPlain) return "tab";
        if (style.isSeeThrough && !hasLabel) return isNext ? "main disc" : "disc";
        if (isNext) return "main";
        if (style.isSeeThrough) return isDangerous ? "glass danger" : "glass button";
        return isDangerous ? "danger" : "button";
    }();
    auto& image = *object.Get<Image>();
    if (!image.GetSprite() && image.GetColor() == Color{}) image.SetSprite(FindLook(look));
    const Color color = isTab         ? Palette::Dim
                        : isInBar     ? Palette::Text
                        : isNext      ? Palette::OnAccent
                        : isDangerous ? Palette::Bad
                                      : Palette::Text;

    auto plan = std::make_shared<SheetPlan>();
    plan->kind = hasLabel ? SheetKind::Button : SheetKind::IconButton;
    plan->hasIconAbove = isInBar && face.IsFull();
    plan->isTab = isTab;
    std::vector<SheetWidget> widgets;
    if (face.hasIcon) {
        SceneObject* const own = object.Find("Icon");  // one that code changes
        SceneObject& part = own ? *own : AddPart(object, "Icon");
        auto& icon = own ? *own->Get<Image>() : part.Add<Image>();
        icon.SetSprite(FindIcon(object.GetName()));
        icon.SetColor(color);
        icon.SetKeepsAspect(true);
        // Otherwise the icon would catch the touches that are meant for the button.
        icon.SetTakesTouches(false);
        // Alone, the icon starts from next to nothing and grows with the button. Beside or above a
        // label it has a fixed size.
        const Wish wish = !hasLabel ? Wish{1, 0, Wish::Endless, true} : Wish::Exactly(plan->hasIconAbove ? 52 : 44);
        widgets.push_back({part.GetRect(), nullptr, SheetWish::Fixed, {wish, wish}});
    }
    if (hasLabel) {
        SceneObject& part = AddPart(object, "Label");
        auto& label = part.Add<Text>();
        SetWords(label, face.label);
        DressText(label, {isMarked ? 38.0f : isInBar ? 27.0f : 32.0f, true, color}, Alignment::MiddleCenter, style);
        label.SetTakesTouches(false);
        label.SetWraps(false);
        // Has to follow `DressText`, which sets a dark outline on see-through sheets. On the
        // accent colour the letters are dark themselves, so the outline is made invisible.
        if (isNext) label.SetOutlineColor({0, 0, 0, 0});
        widgets.push_back({part.GetRect(), &label, SheetWish::Text, {}});
    }
    const int count = static_cast<int>(widgets.size());
    // Nodes refer to each other by index, so the order of these calls matters. Node 0 holds node
    // 1, which holds the widgets from node 2 on: with icon and label, nodes 2 and 3 stand for
    // widgets 0 and 1.
    plan->nodes.push_back({.kind = SheetNode::Kind::Column, .first = 1, .count = 1});
    plan->nodes.push_back(
        {.kind = plan->hasIconAbove ? SheetNode::Kind::Column : SheetNode::Kind::Line, .first = 2, .count = count});
    for (int i = 0; i < count; ++i) plan->nodes.push_back({.axis = plan->hasIconAbove ? 1 : 0, .widget = i});
    object.Add<SheetLayout>().SetPlan(std::move(plan), std::move(widgets));
}

// ---- Signs ----

bool DressSign(SceneObject& object) {
    constexpr float LoadingSide = 80, DotSide = 28, DotInset = 6;
    const std::string& name = object.GetName();
    // A cover may have children, which `IsBare` would not allow, but no further components.
    const bool isCover = Says(name, Meaning::Cover) && object.GetComponents().size() == 1;  // it may bear a notice
    if (!(isCover || IsBare(object)) || IsHolder(object)) return false;
    RectTransform& rect = *object.GetRect();
    if (Says(name, Meaning::Loading)) {
        auto& image = object.Add<Image>();
        image.SetSprite(FindIcon("loading"));
        image.SetColor(Palette::Accent);
        object.Add<Spinner>();
        rect.SetSizeDelta({LoadingSide, LoadingSide});
    } else if (Says(name, Meaning::Cover)) {
        object.Add<Image>().SetColor(Palette::Shade);
        rect.Stretch();
    } else if (Says(name, Meaning::Frame)) {
        auto& image = object.Add<Image>();
        image.SetSprite(FindLook("chosen"));
        image.SetTakesTouches(false);
        rect.Stretch();
    } else if (Says(name, Meaning::Dot)) {
        auto& image = object.Add<Image>();
        image.SetSprite(FindLook("dot"));
        image.SetTakesTouches(false);
        // Inset plus half the side, 6 + 14 = 20 inwards from the corner on both axes. With the
        // pivot in its middle, the dot ends 6 short of the edges.
        constexpr float Way = -DotInset - DotSide / 2;
        rect.SetAnchors({1, 1}, {1, 1});
        rect.SetSizeDelta({DotSide, DotSide});
        rect.SetAnchoredPosition({Way, Way});
    } else {
        return false;
    }
    object.SetLastSibling();
    object.SetActive(false);
    return true;
}

}  // namespace Plain
}  // namespace Engine
