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
    /// Sets the size of the pictures of currencies, items and energy. Does nothing when a sheet has set one.
    void SetIconSize(float size);
    void Show() { GetObject().SetActive(true); }
    void Hide() { GetObject().SetActive(false); }

    Client::ItemType GetType() const { return type; }
    int GetItemId() const { return itemId; }
    /// Sets a frame that gets the colour of the rune in it, unless the template has a frame.
    void SetFrame(Engine::Ref<Engine::Image> frame);

    void Fields(Engine::FieldList& f) override;

private:
    using Picture = Engine::Ref<Engine::Image>;

    void ShowItem(const Engine::SpriteRef& sprite, const Engine::Vec2& size);
    void ShowConsumable();
    /// 0 to 3 for red, blue, green and yellow; -1 for anything but runes.
    void ShowRuneColor(int color);

    Picture currencyIcon, itemIcon, energyIcon;
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::SceneObject> ksatriyaTrial, ksatriyaSkinTrial, vahanaSkinTrial;
    Picture ksatriyaTrialIcon, ksatriyaSkinTrialIcon, vahanaSkinTrialIcon;
    Picture itemBox;
    std::vector<Engine::SpriteRef> itemBoxList;  // plain, for no item, then for each colour of runes

    Client::ItemType type = Client::ItemType::NONE;
    int itemId = 0;
};

}  // namespace Menu
