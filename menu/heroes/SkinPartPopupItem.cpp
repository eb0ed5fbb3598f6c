/*
 * Fills one row from a shop entry: the entry's id yields the skin, the hero, the slot and the
 * look, and from these come the names and the pictures. Only the price is taken from the entry
 * itself.
 */
#include "menu/heroes/SkinPartPopupItem.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Sheet.h"
#include "game/ids/SkinNumbers.h"
#include "menu/heroes/HeroPurchases.h"
#include "menu/widgets/heroes/SkinTextureListItem.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Client;
using Game::KsatriyaId, Game::KsatriyaSkinId;

ENGINE_COMPONENT(SkinPartPopupItem);
ENGINE_SHEET(SkinPartPopupItem, "300x330 (skinIcon:130 skinPartIcon:72) / skinNameText / nameText / priceText");

void SkinPartPopupItem::Fields(Engine::FieldList& f) {
    f("skinNameText", skinNameText)("nameText", nameText)("priceText", priceText);
    f("skinIcon", skinIcon)("skinPartIcon", skinPartIcon);
}

void SkinPartPopupItem::SetData(const ShopModel::ShopItemSingle& goods) {
    // The hundreds digit is the slot, counted from 1: 300202 / 100 is 3002, and 3002 % 10 is 2.
    // That part is at index 1 of the list, hence the slot - 1 below.
    const int id = goods.shop_item_id(), slot = id / 100 % 10;
    // An entry without an id leaves the row as it was.
    if (id == 0) return;
    const KsatriyaSkinId skin = Game::SkinOf(id);
    const KsatriyaId hero = HeroOf(skin);
    const auto parts = Game::SkinData::GetSkinParts(skin);
    // A slot that the skin lacks gives null, and the look is then sought in an empty part.
    const Game::SkinPart* part = Engine::AtOrNone(parts, slot - 1);
    const Game::SkinTexture texture = FindTexture(part ? *part : Game::SkinPart(), id);

    std::string name = LocalizedData::GetKsatriyaSkinString(skin, LocalizedParameter::Name);
    // A skin whose text is exactly "Default" has no name worth showing, so the hero's name takes
    // its place.
    if (name == "Default") name = LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name);
    skinNameText->SetText(name);
    nameText->SetText(GetTextureName(texture));
    priceText->SetText(WriteCitrine(goods.citrine()));
    skinIcon->SetSprite(ClientResourceManager::LoadKsatriyaSprite(hero));
    ShowTexture(*skinPartIcon, texture, nullptr, nullptr);
}

}  // namespace Menu::Heroes
