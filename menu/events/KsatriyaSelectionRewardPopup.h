// `KsatriyaSelectionRewardPopup`: the player chooses one of several heroes as a reward.
//
//     const int hero = co_await MenuManager::ShowPopup<int>("ksatriyaselectionreward", {offered});    // map<int, bool>
//
// -1 when he leaves without a choice.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"
#include "game/ids/KsatriyaId.h"

namespace Menu::Events {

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

class KsatriyaSelectionRewardPopup : public Foundation::Popup<int> {
public:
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
    int selectedId = 0;
};

}  // namespace Menu::Events
