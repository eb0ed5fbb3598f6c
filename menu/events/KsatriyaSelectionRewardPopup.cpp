#include "menu/events/KsatriyaSelectionRewardPopup.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"

namespace Menu::Events {

using Client::ClientResourceManager::LoadHighKsatriyaSprite, Client::ClientResourceManager::LoadSprite;
using Game::KsatriyaId;
using Offer = std::map<int, bool>;

ENGINE_COMPONENT(KsatriyaSelectionListItem);
ENGINE_SHEET(KsatriyaSelectionListItem, "230x320 ksatriyaIcon:1 / (_ roleIcon:40 ksatriyaName _)");
FOUNDATION_POPUP("ksatriyaselectionreward", KsatriyaSelectionRewardPopup);
FOUNDATION_EXAMPLE(KsatriyaSelectionRewardPopup, Offer{{9, true}, {13, true}, {21, true}});
ENGINE_SHEET(KsatriyaSelectionRewardPopup,
             "#'@eventnewplayermission_choose' / ksatriyaListItemsParent / backButton'@common_cancel' "
             "confirmButton'@eventnewplayermission_take'!");

void KsatriyaSelectionListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("ksatriyaIcon", ksatriyaIcon)("roleIcon", roleIcon)("ksatriyaName", ksatriyaName)("selectedFrame", selectedFrame);
}

void KsatriyaSelectionListItem::SetData(KsatriyaId ksatriyaId) {
    ksatriyaIcon->SetSprite(LoadHighKsatriyaSprite(ksatriyaId));
    roleIcon->SetSprite(LoadSprite("common/roleicon", Game::KsatriyaData::GetString(ksatriyaId, Game::Flavor::Role)));
    ksatriyaName->SetText(Client::LocalizedData::GetKsatriyaString(ksatriyaId, Client::LocalizedParameter::Name));
    SetSelected(false);
}

void KsatriyaSelectionRewardPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f.Template("ksatriyaListItemPrefab", ksatriyaListItemPrefab);
    f("ksatriyaListItemsParent", ksatriyaListItemsParent)("confirmButton", confirmButton)("backButton", backButton);
}

void KsatriyaSelectionRewardPopup::OnShow(const Foundation::ScreenData& data) {
    confirmButton->ButtonUp.Add(this, [this] { Finish(selectedId); });
    backButton->ButtonUp.Add(this, [this] { Finish(-1); });
    confirmButton->DisableInput();
    ksatriyaListItems.SetUp(ksatriyaListItemPrefab, ksatriyaListItemsParent);
    int count = 0;
    for (const auto& [hero, isOffered] : data.GetOr<Offer>(0, {})) {
        if (!isOffered) continue;
        auto& tile = *ksatriyaListItems.Place(hero, count++);
        tile.SetData(KsatriyaId(hero));
        tile.Tapped.Add(this, [this, id = hero] { Select(id); });
    }
}

void KsatriyaSelectionRewardPopup::Select(int hero) {
    selectedId = hero;
    for (const int id : ksatriyaListItems.GetKeys()) ksatriyaListItems.Find(id)->SetSelected(id == hero);
    confirmButton->EnableInput();
}

}  // namespace Menu::Events
