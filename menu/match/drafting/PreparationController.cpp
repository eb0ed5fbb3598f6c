/*
 * Fills the preparation tab of a draft with an item build, a mantra and a rune page, each set by a
 * call of its own that leaves the other two alone. A choice that wasn't made is drawn as question
 * marks and zero ids instead of being skipped, so nothing of an earlier choice stays on screen.
 * The item buttons share one detail view, which is tied to them on awaking.
 */
#include "menu/match/drafting/PreparationController.h"

#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/match/drafting/DraftingPictures.h"

namespace Menu::Match {

using Client::LocalizedParameter;
using Engine::Text;
using Game::EquipmentId, Game::MantraId;
using namespace Client::LocalizedData;

ENGINE_COMPONENT(PreparationController);
ENGINE_SHEET(PreparationController,
             "buildName / {equipments} / (mantraIcon:88 (#mantraName / mantraEffect)) / yantra:1");

namespace {
constexpr const char* Unknown = "???";
constexpr int ItemsOfBuild = 6;
}  // namespace

void PreparationController::Fields(Engine::FieldList& f) {
    KsatriyaSubPanel::Fields(f);
    f("buildName", buildName)("equipments", equipments, ItemsOfBuild)("equipmentDetail", equipmentDetail);
    f("mantraIcon", mantraIcon)("mantraName", mantraName)("mantraEffect", mantraEffect);
    f("yantra", yantra).Optional("noMantraIcon", noMantraIcon);
}

// The icon that ShowMantra falls back to for `MantraId::NONE`.
void PreparationController::CompletePlainly() { noMantraIcon = Engine::FindIcon("help"); }

void PreparationController::OnAwake() {
    for (const auto& button : equipments) equipmentDetail->Follow(*button);
}

void PreparationController::ShowEquipment(Game::KsatriyaId ksatriya, int index) {
    const Client::EquipmentBuild none{Unknown, std::vector<EquipmentId>(ItemsOfBuild)};
    const Client::EquipmentBuild& build =
        index < 0 ? none : Client::PersistentLocalData::GetEquipmentBuild(ksatriya, index);
    buildName->SetText(Text::Plain(Client::Translate(build.name)));
    // The shorter list sets the end, so neither is read past its last element.
    for (std::size_t i = 0; i < std::min(equipments.size(), build.build.size()); ++i) {
        equipments[i]->SetData(build.build[i], static_cast<int>(i));
    }
}

void PreparationController::ShowMantra(MantraId mantra) {
    const bool isMantra = mantra != MantraId::NONE;
    mantraIcon->SetSprite(isMantra ? LoadMantraSprite(mantra) : noMantraIcon);
    mantraName->SetText(isMantra ? GetMantraString(mantra, LocalizedParameter::Name) : Unknown);
    mantraEffect->SetText(isMantra ? GetMantraString(mantra, LocalizedParameter::Description) : Unknown);
}

}  // namespace Menu::Match
