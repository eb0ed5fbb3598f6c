// `GenericItemIcon`: the picture of anything that can be owned.
//
//     itemIcon->SetData(reward.itemType, reward.itemId);
#pragma once

#include "client/ids/ItemType.h"
#include "engine/ui/Image.h"
#include "menu/widgets/items/RuneIcon.h"

namespace Menu {

class GenericItemIcon : public Engine::Component {
public:
    virtual void SetData(Client::ItemType itemType, int itemId);
    void ResetIcon();
    /// Sets the size of the pictures of currencies, items and energy. A sheet's own sizes stay.
    void SetIconSize(float size);
    void Show() { GetObject().SetActive(true); }
    void Hide() { GetObject().SetActive(false); }

    Client::ItemType GetType() const { return type; }
    int GetItemId() const { return itemId; }
    /// Has the colour of the rune on it. Unless a template gave one.
    void SetFrame(Engine::Ref<Engine::Image> frame);

    void Fields(Engine::FieldList& f) override;

private:
    using Picture = Engine::Ref<Engine::Image>;

    void ShowItem(const Engine::SpriteRef& sprite, const Engine::Vec2& size);
    void ShowConsumable();
    /// Red, blue, green, yellow: 0 to 3, or -1 for what is no rune.
    void ShowRuneColor(int color);

    Picture currencyIcon, itemIcon, energyIcon;
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::SceneObject> ksatriyaTrial, ksatriyaSkinTrial, vahanaSkinTrial;
    Picture ksatriyaTrialIcon, ksatriyaSkinTrialIcon, vahanaSkinTrialIcon;
    Picture itemBox;
    std::vector<Engine::SpriteRef> itemBoxList;  // the plain one, one for nothing, then those of the runes' colours

    Client::ItemType type = Client::ItemType::NONE;
    int itemId = 0;
};

}  // namespace Menu
