// `MainPanelManager`: the open shop: categories, merchandise, the chosen item, and what the hero carries.
#pragma once

#include "battle/hud/shop/IShopManager.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "foundation/TabGroup.h"

namespace Game {

// Declarations are enough here, as the class holds these panels only by `Ref`; the source file
// includes their headers.
class AllMerchandisePanel;
class DetailPanel;
class OwnedEquipmentPanel;
class ShopPreparationPanel;

class MainPanelManager : public Engine::Component, public IShopComponent, public Engine::IPlainTemplate {
public:
    void Initialize(IShopManager& manager) override;
    void Show() override;
    void Hide() override;

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    // Gets the tab's name, and ignores one that is not exactly the name of an `EquipmentType`.
    void OnTypeTabPressed(const std::string& path);
    void OnMerchandisePressed(EquipmentId item);
    // Takes a slot and not an item, since two slots can hold the same item and a sale has to say
    // which one is meant.
    void OnEquipmentPressed(int slotIndex);

    Engine::Ref<Foundation::TabGroup> typeTabbing;
    Engine::Ref<AllMerchandisePanel> allMerchandisePanel;
    Engine::Ref<DetailPanel> detailPanel;
    Engine::Ref<OwnedEquipmentPanel> ownedEquipmentPanel;
    Engine::Ref<ShopPreparationPanel> shopPreparationPanel;

    // Set by `Initialize`, and read at the first `Show`.
    Engine::Ref<IShopManager> shopManager;
    // Turns false at the first `Show` and stays so, which keeps the player's last choice on later
    // openings.
    bool isFirstShow = true;
};

/// How a category's tab looks.
class ShopMerchandiseTabView : public Engine::Component, public Foundation::ITabButtonView {
public:
    void SetView(bool selected, bool active, bool pressed) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> icon, selectedImage;
    Engine::SpriteRef normalSprite, pressedSprite, selectedSprite;
    Engine::Ref<Engine::Text> text;
};

}  // namespace Game
