/*
 * Finds the name, description and category to show for a thing. Names and descriptions come as
 * tasks, because those of items and boxes are fetched through the session data and may arrive
 * later; the rest are looked up at once and wrapped in a task, so callers treat both alike. The
 * category depends on the type alone and is returned directly.
 */
#include "menu/widgets/items/ItemTexts.h"

#include "client/ids/AvatarId.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/LowerCase.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/VahanaSkinId.h"
#include "services/clients/ids/CurrencyType.h"

namespace Menu {

using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;

namespace {

// Names that need no waiting. Items and boxes have no case here because GetItemName deals with
// them first; they would get an empty name, like other types without a case.
std::string FindName(const QuantitativeItem& item) {
    constexpr auto Name = LocalizedParameter::Name;
    const int id = item.itemId;
    switch (item.itemType) {
        case ItemType::Currency: {
            // An id that has no currency name gets the text for an invalid item.
            const std::string_view name = NameOf(Services::CurrencyType(id));
            return name.empty() ? GetLocalizedValue("inventory_invaliditem") : std::string(name);
        }
        case ItemType::Ksatriya:
            return LocalizedData::GetKsatriyaString(Game::KsatriyaId(id), Name);
        case ItemType::Skin:
            return LocalizedData::GetKsatriyaSkinString(Game::KsatriyaSkinId(id), Name);
        case ItemType::Yantra:
            return SessionData::GetRuneName(id);
        case ItemType::Energy:
            return GetLocalizedValue("mission_energy");
        case ItemType::Frame:
            return LocalizedData::GetAvatarFrameString(FrameId(id), Name);
        case ItemType::Avatar:
            return "Avatar";
        case ItemType::Vahana:
            return LocalizedData::GetVahanaSkinString(Game::VahanaSkinId(id), Name);
        case ItemType::KsaFragment:
            return LocalizedData::GetFragmentItemString(Game::KsatriyaId(id), Name);
        case ItemType::SkinFragment:
            return LocalizedData::GetFragmentItemString(Game::KsatriyaSkinId(id), Name);
        default:
            return "";
    }
}

}  // namespace

Task<std::string> GetItemName(QuantitativeItem item) {
    if (item.itemType == ItemType::Item) {
        return SessionData::GetItemString(ItemId(item.itemId), LocalizedParameter::Name);
    }
    if (item.itemType == ItemType::Box) {
        return SessionData::GetBoxString(BoxItemId(item.itemId), LocalizedParameter::Name);
    }
    return Task<std::string>::Of(FindName(item));
}

// Four types have descriptions: items and boxes from the session data, and the two kinds of
// fragments from the localized texts. Others get an empty text, not an error.
Task<std::string> GetItemDescription(QuantitativeItem item) {
    constexpr auto Description = LocalizedParameter::Description;
    const int id = item.itemId;
    switch (item.itemType) {
        case ItemType::Item:
            return SessionData::GetItemString(ItemId(id), Description);
        case ItemType::Box:
            return SessionData::GetBoxString(BoxItemId(id), Description);
        case ItemType::KsaFragment:
            return Task<std::string>::Of(LocalizedData::GetFragmentItemString(Game::KsatriyaId(id), Description));
        case ItemType::SkinFragment:
            return Task<std::string>::Of(LocalizedData::GetFragmentItemString(Game::KsatriyaSkinId(id), Description));
        default:
            return Task<std::string>::Of("");
    }
}

// Types without a case here build the key from their own name in lower case: Skin gives
// common_itemtypeskin. Chest has a case because it shares the text of Box.
std::string GetItemCategory(ItemType type) {
    switch (type) {
        case ItemType::Chest:
            return GetLocalizedValue("common_itemtypebox");
        case ItemType::KsaFragment:
        case ItemType::SkinFragment:
            return GetLocalizedValue("common_itemtypefragment");
        case ItemType::NONE:
        case ItemType::Premium:
        case ItemType::MapSkin:
            return GetLocalizedValue("common_itemtypeitem");
        default:
            // An undeclared value has no name to build a key from, so it counts as a plain item.
            if (!IsDeclared(type)) return GetLocalizedValue("common_itemtypeitem");
    }
    return GetLocalizedValue("common_itemtype" + Engine::LowerCase(TextOf(type)));
}

}  // namespace Menu
