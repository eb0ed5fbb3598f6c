// `GenericItemBox`: a tile for any thing that can be owned, with its picture, quantity and name.
//
//     const auto tile = Instantiate(itemPrefab, &itemsParent->GetObject());
//     tile->SetData({ItemType::Currency, 1, 500});
//
// `GenericItemDetail` (GenericItemDetail.h) describes the thing while the tile is held.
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
    /// Whether a tap opens a screen about the thing. Then holding the tile shows no description.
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
