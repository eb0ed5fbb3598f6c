// `GenericItemBox`: a tile with so many of something: picture, number, name.
//
//     const auto tile = Instantiate(itemPrefab, &itemsParent->GetObject());
//     tile->SetData({ItemType::Currency, 1, 500});
//
// `GenericItemDetail` (GenericItemDetail.h) lets a player hold it to learn more.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/ui/Text.h"
#include "foundation/LateText.h"
#include "menu/widgets/items/GenericItemIcon.h"

namespace Menu {

class GenericItemBox : public Engine::Component {
public:
    void SetData(const Client::QuantitativeItem& newItem);
    const Client::QuantitativeItem& GetItem() const { return item; }
    /// Does a tap open a screen about it? Then there is nothing more to tell while it is held.
    virtual bool OpensScreen() const { return false; }
    void SetIconSize(float size) { itemIcon->SetIconSize(size); }
    void Show() { GetObject().SetActive(true); }
    void Hide() { GetObject().SetActive(false); }

    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<Engine::Text> quantity;

private:
    Engine::Ref<Engine::Image> itemBox;
    Engine::Ref<GenericItemIcon> itemIcon;
    Foundation::LateText name;
    Client::QuantitativeItem item;
};

}  // namespace Menu
