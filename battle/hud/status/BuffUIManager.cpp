// `BuffUIManager`: the buffs of the player's hero in a row. Holding one describes it. The raksatriya's buffs aren't
// shown.
#include <vector>

#include "battle/ClientGameManager.h"
#include "battle/hud/status/BuffUIIcon.h"
#include "battle/input/WideScreen.h"
#include "battle/views/KsatriyaView.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

// The row is redrawn as a whole at each change, so nothing here remembers which buff had which
// place. Subscriptions to the current hero are kept in `hero`, apart from those to the battle, so
// that a new hero can replace them alone.
class BuffUIManager : public Component {
public:
    void OnCreated() override;
    void Fields(FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnKsatriyaBuffListChanged();
    void OnBuffIconInputDown(int slotIndex);
    void OnBuffIconInputUp();

    Ref<SceneObject> buffList, descriptionContainer;
    std::vector<Ref<BuffUIIcon>> iconList;
    Ref<Text> descriptionText;

    Ref<KsatriyaView> ksatriyaView;
    Subscriptions hero;
};

ENGINE_COMPONENT(BuffUIManager);
ENGINE_SHEET(BuffUIManager,
             "@status descriptionText / iconList0:64 iconList1:64 iconList2:64 iconList3:64 iconList4:64 iconList5:64 "
             "iconList6:64 iconList7:64");

void BuffUIManager::Fields(FieldList& f) {
    // Must agree with the sheet above, which lays out `iconList0` to `iconList7`.
    constexpr int MostIcons = 8;
    f.Beside<Canvas>()("iconList", iconList, MostIcons)("descriptionText", descriptionText);
    f.Optional("buffList", buffList).Optional("descriptionContainer", descriptionContainer);
}

void BuffUIManager::OnCreated() {
    for (int i = 0; const auto& icon : iconList) {
        // The index given here is the icon's position in `iconList`. Its button raises the same
        // number, and `OnBuffIconInputDown` uses it to find the icon again.
        icon->InitializeIcon(i++);
        icon->GetButton().Pressed.Add(this, &BuffUIManager::OnBuffIconInputDown);
        icon->GetButton().Released.Add(this, &BuffUIManager::OnBuffIconInputUp);
    }
    OnBuffIconInputUp();
    for (const auto& each : {buffList, descriptionContainer}) {
        if (each) ShiftOnWideScreen(*each);
    }
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, &BuffUIManager::OnPlayerKsatriyaChanged);
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void BuffUIManager::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // Drops the former hero's handlers first. Otherwise his transformations would still switch the
    // canvas after another hero has taken his place.
    hero.Clear();
    ksatriyaView = view;
    // The two events below tell of later transformations, so a hero who arrives already
    // transformed is handled here.
    Get<Canvas>()->SetEnabled(view && !view->IsRaksatriya());
    if (view) {
        view->GetBuffList().Changed.Add(&hero, [this] { OnKsatriyaBuffListChanged(); });
        view->RaksatriyaTransformed.Add(&hero, [this] { Get<Canvas>()->SetEnabled(false); });
        view->RaksatriyaReverted.Add(&hero, [this] { Get<Canvas>()->SetEnabled(true); });
    }
    // Runs without a hero too: the list is then empty and the whole row is cleared.
    OnKsatriyaBuffListChanged();
}

void BuffUIManager::OnKsatriyaBuffListChanged() {
    std::vector<BuffIconClass> buffs;
    if (ksatriyaView) buffs = ListShownBuffs(ksatriyaView->GetBuffList());
    // With 3 buffs and 8 places, places 0 to 2 are filled and 3 to 7 cleared. Buffs beyond the
    // last place are left out.
    for (std::size_t i = 0; i < iconList.size(); ++i) {
        i < buffs.size() ? iconList[i]->SetData(buffs[i]) : iconList[i]->DeactivateIcon();
    }
    OnBuffIconInputUp();  // the place may have another buff now
}

void BuffUIManager::OnBuffIconInputDown(int slotIndex) {
    // An empty place still raises its press, but has no buff to describe.
    const auto& buff = iconList[static_cast<std::size_t>(slotIndex)]->GetBuff();
    if (!buff) return;
    descriptionText->SetText(
        Client::LocalizedData::GetBuffString(buff->buffId, Client::LocalizedParameter::Description));
    if (descriptionContainer) descriptionContainer->SetActive(true);
}

void BuffUIManager::OnBuffIconInputUp() {
    descriptionText->SetText("");
    if (descriptionContainer) descriptionContainer->SetActive(false);
}

}  // namespace Game
