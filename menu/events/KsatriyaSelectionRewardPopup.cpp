// `KsatriyaSelectionRewardPopup`: the player chooses one of several heroes as a reward.
//
//     const int hero = co_await MenuManager::ShowPopup<int>("ksatriyaselectionreward", {offered});    // vector<int>
//
// -1 when he leaves without a choice.
#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"
#include "game/ids/KsatriyaId.h"
#include "game/tables/KsatriyaData.h"

namespace Menu::Events {

using Client::ClientResourceManager::LoadHighKsatriyaSprite, Client::ClientResourceManager::LoadSprite;
using Game::KsatriyaId;
using Offer = std::vector<int>;

// One tile of the popup: a hero's picture, role and name, with a frame that marks him as chosen.
class KsatriyaSelectionListItem : public Foundation::Tappable {
public:
    void SetData(Game::KsatriyaId ksatriyaId);
    void SetSelected(bool isSelected) { selectedFrame->SetActive(isSelected); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> ksatriyaIcon, roleIcon;
    Engine::Ref<Engine::Text> ksatriyaName;
    Engine::Ref<Engine::SceneObject> selectedFrame;
};

// Builds a tile for each offered hero. A tap on one remembers his number and enables the confirm
// button, which then finishes the popup with that number; the back button finishes it with -1.
class KsatriyaSelectionRewardPopup : public Foundation::Popup<int> {
public:
    // The same -1 with which the back button finishes.
    KsatriyaSelectionRewardPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void Select(int hero);

    Engine::Ref<KsatriyaSelectionListItem> ksatriyaListItemPrefab;
    Engine::Ref<Engine::SceneObject> ksatriyaListItemsParent;
    Engine::Ref<Foundation::Button> confirmButton, backButton;
    Foundation::KeyedRows<int, KsatriyaSelectionListItem> ksatriyaListItems;
    // 0 until a tile is tapped. It isn't given as an answer, since the confirm button is disabled
    // until then.
    int selectedId = 0;
};

ENGINE_COMPONENT(KsatriyaSelectionListItem);
ENGINE_SHEET(KsatriyaSelectionListItem, "230x320 ksatriyaIcon:1 / (_ roleIcon:40 ksatriyaName _)");
FOUNDATION_POPUP("ksatriyaselectionreward", KsatriyaSelectionRewardPopup);
FOUNDATION_EXAMPLE(KsatriyaSelectionRewardPopup, Offer{9, 13, 21});
ENGINE_SHEET(KsatriyaSelectionRewardPopup,
             "#'@eventnewplayermission_choose' / ksatriyaListItemsParent / backButton'@common_cancel' "
             "confirmButton'@eventnewplayermission_take'!");

void KsatriyaSelectionListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("ksatriyaIcon", ksatriyaIcon)("roleIcon", roleIcon)("ksatriyaName", ksatriyaName)("selectedFrame", selectedFrame);
}

void KsatriyaSelectionListItem::SetData(KsatriyaId ksatriyaId) {
    ksatriyaIcon->SetSprite(LoadHighKsatriyaSprite(ksatriyaId));
    // The hero's role string serves as the name of the sprite.
    roleIcon->SetSprite(LoadSprite("common/roleicon", Game::KsatriyaData::GetString(ksatriyaId, Game::Flavor::Role)));
    ksatriyaName->SetText(Client::LocalizedData::GetKsatriyaString(ksatriyaId, Client::LocalizedParameter::Name));
    // A tile starts without its frame, whatever the template shows.
    SetSelected(false);
}

void KsatriyaSelectionRewardPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f.Template("ksatriyaListItemPrefab", ksatriyaListItemPrefab);
    f("ksatriyaListItemsParent", ksatriyaListItemsParent)("confirmButton", confirmButton)("backButton", backButton);
}

void KsatriyaSelectionRewardPopup::OnShow(const Foundation::ScreenData& data) {
    // Reads selectedId when the button is pressed, so the latest tap counts.
    confirmButton->ButtonUp.Add(this, [this] { Finish(selectedId); });
    backButton->ButtonUp.Add(this, [this] { Finish(-1); });
    confirmButton->DisableInput();
    ksatriyaListItems.SetUp(ksatriyaListItemPrefab, ksatriyaListItemsParent);
    int count = 0;
    // Without a list there are no tiles, and only the back button can be used.
    for (const int hero : data.GetOr<Offer>(0, {})) {
        // The hero's number is the key, by which Select finds the tile again; count is only the
        // place in the list. An offer of 9, 13 and 21 gets the places 0, 1 and 2.
        auto& tile = *ksatriyaListItems.Place(hero, count++);
        tile.SetData(KsatriyaId(hero));
        // The number is captured by value, because the loop's variable is gone when the tile is
        // tapped.
        tile.Tapped.Add(this, [this, hero] { Select(hero); });
    }
}

// Can run any number of times before confirming; each tap replaces the earlier choice.
void KsatriyaSelectionRewardPopup::Select(int hero) {
    selectedId = hero;
    ksatriyaListItems.Select(hero);
    confirmButton->EnableInput();
}

}  // namespace Menu::Events
