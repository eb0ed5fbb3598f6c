// `EquipmentBuildPopup`: lets the player choose one of a hero's builds for the next match. Opened by
// `ChooseEquipmentBuild` (Questions.h), which doesn't store the choice.
#include "client/settings/PersistentLocalData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "foundation/Popup.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/items/EquipmentBuildListItem.h"

namespace Menu {

using namespace Engine;
using Game::KsatriyaId;

// The answer is the index of a build. `OnShow` replaces the initial -1 with the stored index, so
// the player can confirm at once without tapping a row.
class EquipmentBuildPopup : public Foundation::Popup<int> {
public:
    EquipmentBuildPopup() : Popup(-1) {}
    void Fields(FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void SetBuild(int index);

    std::vector<Ref<EquipmentBuildListItem>> equipmentBuild;
    Ref<Foundation::Button> confirmButton;
};

namespace Local = Client::PersistentLocalData;

FOUNDATION_POPUP("equipmentbuild", EquipmentBuildPopup);
FOUNDATION_EXAMPLE(EquipmentBuildPopup, KsatriyaId::KSA001);
ENGINE_SHEET(EquipmentBuildPopup,
             "1240x0 #'@equipmentbuild_title' / equipmentBuild0 / equipmentBuild1 / equipmentBuild2 / "
             "confirmButton'@common_ok'!");

Task<int> ChooseEquipmentBuild(KsatriyaId hero) {
    return Foundation::MenuManager::ShowPopup<int>("equipmentbuild", {hero});
}

void EquipmentBuildPopup::Fields(FieldList& f) {
    // Has to match the rows equipmentBuild0 to equipmentBuild2 in the sheet above.
    constexpr int Builds = 3;
    Popup::Fields(f);
    f("equipmentBuild", equipmentBuild, Builds)("confirmButton", confirmButton);
}

void EquipmentBuildPopup::OnShow(const Foundation::ScreenData& data) {
    const KsatriyaId hero = data.Get<KsatriyaId>(0);
    for (int i = 0; i < static_cast<int>(equipmentBuild.size()); ++i) {
        EquipmentBuildListItem& row = *equipmentBuild[static_cast<std::size_t>(i)];
        // Builds are numbered from 0 here, and the same number goes to the row, comes back in its
        // event and becomes the answer. A different numbering in one place would choose the wrong
        // build.
        const Client::EquipmentBuild& build = Local::GetEquipmentBuild(hero, i);
        row.SetIndex(i);
        row.SetData(Client::Translate(build.name), build.build);
        row.OnEquipmentBuildUsed.Add(this, &EquipmentBuildPopup::SetBuild);
    }
    // Goes through the same method as a tap, so the answer and the row marked as in use agree from
    // the start.
    SetBuild(Local::GetEquipmentBuildSelectedIndex(hero));
    // Taps on rows just change the answer; this button is what closes the popup with it.
    confirmButton->ButtonUp.Add(this, [this] { Finish(); });
}

// Updates each row, not just the tapped one, as the row used before has to get its button back.
// With index 1, rows 0 and 2 show their buttons and row 1 the text that it is in use.
void EquipmentBuildPopup::SetBuild(int index) {
    answer = index;
    for (int i = 0; i < static_cast<int>(equipmentBuild.size()); ++i) {
        equipmentBuild[static_cast<std::size_t>(i)]->SetButtonState(i == answer);
    }
}

}  // namespace Menu
