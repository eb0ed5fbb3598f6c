/*
 * Shows one build as a name and a fixed row of item pictures, and reports its index when the
 * button is tapped. The row doesn't decide whether it is in use: its owner hears the event and
 * calls `SetButtonState`.
 */
#include "menu/widgets/items/EquipmentBuildListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(EquipmentBuildListItem);
ENGINE_SHEET(EquipmentBuildListItem, "buildName:200 {equipments} (useButton'@ksatriya_use'+useButtonText):240");

namespace {
constexpr int SlotsOfBuild = 6;
}  // namespace

void EquipmentBuildListItem::Fields(FieldList& f) {
    f("buildName", buildName)("equipments", equipments, SlotsOfBuild)("useButton", useButton);
    f("useButtonText", useButtonText);
}

void EquipmentBuildListItem::OnCreated() {
    // Reads the index at the tap, so `SetIndex` may be called after this.
    useButton->ButtonUp.Add(this, [this] { OnEquipmentBuildUsed.Raise(index); });
}

void EquipmentBuildListItem::SetData(const std::string& name, const std::vector<Game::EquipmentId>& build) {
    buildName->SetText(Text::Plain(name));
    // Goes through the places, not the items, so a build of 4 empties places 4 and 5 and nothing
    // remains of an earlier build.
    for (std::size_t i = 0; i < equipments.size(); ++i) {
        equipments[i]->SetData(i < build.size() ? build[i] : Game::EquipmentId::NONE);
    }
}

void EquipmentBuildListItem::SetButtonState(bool isInUse) {
    useButton->GetObject().SetActive(!isInUse);
    useButtonText->SetText(isInUse ? Client::LocalizedData::GetLocalizedValue("ksatriya_inuse") : "");
}

}  // namespace Menu
