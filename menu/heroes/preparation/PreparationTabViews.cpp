// How the tabs of the preparation screen look in artists' templates.
#include "client/ClientResourceManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/TabGroup.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;

/// A build.
class EquipmentBuildTabButton : public Component, public Foundation::ITabButtonView {
public:
    // Only the selection shows; whether the tab is active or pressed makes no difference here.
    void SetView(bool selected, bool, bool) override { selectedIndicator->SetActive(selected); }
    void Fields(FieldList& f) override { f("selectedIndicator", selectedIndicator); }

private:
    Ref<SceneObject> selectedIndicator;
};
ENGINE_COMPONENT(EquipmentBuildTabButton);

/// A kind of items.
class EquipmentTypeTabButton : public Component, public Foundation::ITabButtonView {
public:
    // Sets frame, icon and colour for both cases on each call, so a tab that loses the selection
    // needs no separate reset.
    void SetView(bool selected, bool, bool) override {
        selectIndicator->SetActive(selected);
        categoryIcon->SetSprite(selected ? activeIconSprite : passiveIconSprite);
        // A light cyan for the selected tab, a pale grey violet for the others.
        categoryText->SetColor(selected ? Color::FromBytes(191, 250, 254) : Color::FromBytes(209, 210, 235));
    }
    void Fields(FieldList& f) override {
        f("selectIndicator", selectIndicator)("categoryIcon", categoryIcon)("categoryText", categoryText);
        // A template may leave out either sprite; `SetView` then passes on an empty one.
        f.Optional("activeIconSprite", activeIconSprite).Optional("passiveIconSprite", passiveIconSprite);
    }

private:
    Ref<SceneObject> selectIndicator;
    Ref<Image> categoryIcon;
    Ref<Text> categoryText;
    SpriteRef activeIconSprite, passiveIconSprite;
};
ENGINE_COMPONENT(EquipmentTypeTabButton);

/// A set of lines for the quick chat.
class QuickChatTabButton : public Component, public Foundation::ITabButtonView {
public:
    // Unlike the two views above, this one uses all three flags.
    void SetView(bool selected, bool active, bool pressed) override {
        using Client::FontMaterialId;
        // The order decides when several flags hold: selected comes before disabled, and disabled
        // before pressed. A selected tab that isn't active shows `selectedSprite`; one that is
        // pressed but neither selected nor active shows `disabledSprite`.
        image->SetSprite(selected ? selectedSprite : !active ? disabledSprite : pressed ? pressedSprite : normalSprite);
        categoryText->SetColor(selected ? Color() : Color::FromBytes(209, 210, 213));
        // The font's material follows the selection alone, so a disabled or pressed tab has the
        // same lettering as a normal one.
        categoryText->SetMaterial(Client::ClientResourceManager::LoadTextMaterial(
            selected ? FontMaterialId::A7 : FontMaterialId::ExpresswayRegular));
    }
    void Fields(FieldList& f) override {
        // The image and the text are required, as `SetView` uses them without a test; the four
        // sprites are optional.
        f("image", image)("categoryText", categoryText).Optional("normalSprite", normalSprite);
        f.Optional("pressedSprite", pressedSprite).Optional("selectedSprite", selectedSprite);
        f.Optional("disabledSprite", disabledSprite);
    }

private:
    Ref<Image> image;
    Ref<Text> categoryText;
    SpriteRef normalSprite, pressedSprite, selectedSprite, disabledSprite;
};
ENGINE_COMPONENT(QuickChatTabButton);

}  // namespace Menu::Heroes::Preparation
