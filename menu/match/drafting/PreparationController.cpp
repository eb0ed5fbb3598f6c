#include "menu/match/drafting/PreparationController.h"

#include "client/LocalizedData.h"
#include "client/PersistentLocalData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/match/drafting/DraftingPictures.h"
#include "menu/match/drafting/LoadYantraPage.h"

namespace Menu::Match {

using Client::LocalizedParameter;
using Engine::Text;
using Game::EquipmentId, Game::MantraId;
using namespace Client::LocalizedData;

ENGINE_COMPONENT(PreparationController);
ENGINE_SHEET(PreparationController,
             "buildName / {equipments} / (mantraIcon:96 (#mantraName / mantraEffect)) / "
             "(whiteRuneIcon:96 (#yantraName / whiteRuneName)) / scrollRect:1");

namespace {
constexpr const char* Unknown = "???";
constexpr int ItemsOfBuild = 6;
}  // namespace

void PreparationController::Fields(Engine::FieldList& f) {
    KsatriyaSubPanel::Fields(f);
    f("buildName", buildName)("equipments", equipments, ItemsOfBuild)("equipmentDetail", equipmentDetail);
    f("mantraIcon", mantraIcon)("mantraName", mantraName)("mantraEffect", mantraEffect);
    f.Optional("noMantraIcon", noMantraIcon);
    f("yantraName", yantraName)("whiteRuneName", whiteRuneName)("whiteRuneIcon", whiteRuneIcon);
    f("scrollRect", scrollRect).Link("statusLayout", statusLayout).Template("statusSlotPrefab", statusSlotPrefab);
}

void PreparationController::CompletePlainly() {
    statusLayout = &scrollRect->GetContent()->GetObject();
    noMantraIcon = Engine::FindIcon("help");
}

void PreparationController::OnAwake() {
    statusList.SetUp(statusSlotPrefab, statusLayout);
    for (const auto& button : equipments) equipmentDetail->Follow(*button);
}

void PreparationController::ShowEquipment(Game::KsatriyaId ksatriya, int index) {
    const Client::EquipmentBuild none{Unknown, std::vector<EquipmentId>(ItemsOfBuild)};
    const Client::EquipmentBuild& build =
        index < 0 ? none : Client::PersistentLocalData::GetEquipmentBuild(ksatriya, index);
    buildName->SetText(Text::Plain(build.name));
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

Engine::Task<void> PreparationController::LoadYantra(int index) {
    const auto request = pages.Next();
    const auto page = co_await LoadYantraPage(index);
    if (!page || !request.IsLatest()) co_return;
    const Game::WhiteRuneId white = page->equippedWhiteRune;
    yantraName->SetText(Text::Plain(page->name));
    whiteRuneName->SetText(white == Game::WhiteRuneId::NONE ? Unknown : GetRuneString(white, LocalizedParameter::Name));
    whiteRuneIcon->SetData(white);
    const auto& statuses = page->RuneParameters();
    for (int i = 0; i < static_cast<int>(statuses.size()); ++i) {
        statusList.Place(i, i)->SetData(statuses[i], page->ParametersValue()[i]);
    }
    statusList.Trim(statuses.size());
    scrollRect->StopMovement();
    scrollRect->SetVerticalPosition(1);
}

}  // namespace Menu::Match
