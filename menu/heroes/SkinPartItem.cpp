/*
 * Shows one slot of a skin: the picture and name of its look, and either a mark that the player
 * has it or its price. UpdateCurrentTexture draws what is known at once, then starts ShowPrice,
 * which adds the price when the shop answers. The two share currentTexture and the request
 * counter, so that a late answer for an earlier look is dropped. A tap only reports slotIndex,
 * which stays 0 until SetIndex is called.
 */
#include "menu/heroes/SkinPartItem.h"

#include "client/session/Shop.h"
#include "engine/ui/Sheet.h"
#include "menu/heroes/HeroPurchases.h"
#include "menu/widgets/heroes/SkinTextureListItem.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;

ENGINE_COMPONENT(SkinPartItem);
ENGINE_SHEET(SkinPartItem,
             "222x140 (_ currentTextureView:44 price+obtainedIndicator'@ksatriya_obtained' _) / textureName");

void SkinPartItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("currentTextureView", currentTextureView)("textureName", textureName)("price", price);
    f("obtainedIndicator", obtainedIndicator)("selectedIndicator", selectedIndicator);
    f.Optional("defaultSprite", defaultSprite).Optional("nodataSprite", nodataSprite);
}

void SkinPartItem::OnCreated() {
    Tapped.Add(this, [this] { OnPartClicked.Raise(slotIndex); });
}

void SkinPartItem::UpdateCurrentTexture(const Game::SkinTexture& texture, bool isOwned) {
    // The exchange stores the new look and hands back the old one, so this compares the old id
    // with the new.
    const bool isOther = std::exchange(currentTexture, texture).id != texture.id;
    ShowTexture(*currentTextureView, texture, defaultSprite, nodataSprite);
    textureName->SetText(GetTextureName(texture));
    obtainedIndicator->SetActive(isOwned);
    // An unowned look that is merely shown again keeps its price while the shop is asked anew, so
    // the text doesn't flicker.
    if (isOwned || isOther) price->GetObject().SetActive(false);
    // Needed even when no new request follows: a price still on its way would otherwise appear on
    // a part that is now owned.
    requests.Drop();
    if (!isOwned) Forget(ShowPrice());
}

Task<void> SkinPartItem::ShowPrice() {
    const auto request = requests.Next();
    const auto goods = co_await Client::SessionData::GetShopItemData(currentTexture.id, Client::ItemType::SkinPart);
    if (!goods || !request.IsLatest()) co_return;
    price->SetText(WriteCitrine(goods->citrine()));
    price->GetObject().SetActive(true);
}

}  // namespace Menu::Heroes
