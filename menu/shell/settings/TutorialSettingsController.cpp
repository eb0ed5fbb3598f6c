#include "menu/shell/settings/TutorialSettingsController.h"

#include "client/LocalizedData.h"
#include "client/session/Tutorial.h"
#include "engine/device/StoredValues.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Questions.h"

namespace Menu::Shell {

using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

FOUNDATION_PAGE("settings/tutorial", TutorialSettingsController);
ENGINE_SHEET(TutorialSettingsController, "_ / (_ basicTutorial _:40 yantraTutorial _) / _");

void TutorialSettingsController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f.Child<ReplayTutorialBasicItem>("basicTutorial").Child<ReplayTutorialYantraItem>("yantraTutorial");
}

void TutorialSettingsController::OnAwake() {
    for (ReplayTutorialItem* item : FindAllBelow<ReplayTutorialItem>(true)) {
        item->ReplayTutorialEvent.Add(
            this, [this](ReplayTutorialType type, const std::string& text) { Forget(ReplayTutorial(type, text)); });
        listTutorial.emplace_back(item);
    }
}

void TutorialSettingsController::LoadData() {
    for (const auto& item : listTutorial) {
        item->SetData(GetLocalizedValue(item->GetTutorialType() == ReplayTutorialType::Basic
                                            ? "settings_tutorial_basic"
                                            : "settings_tutorial_yantra"));
    }
}

Engine::Task<> TutorialSettingsController::ReplayTutorial(ReplayTutorialType replayType, std::string typeText) {
    if (co_await AskConfirmation(GetLocalizedValue("settings_tutorial_confirm"), typeText) != 1) co_return;
    if (replayType == ReplayTutorialType::Basic) {
        co_await MenuManager::ShowPopup<int>("tutorialbasic");
        co_return;
    }
    co_await MenuManager::ShowPopup<int>("tutorialyantra");
    if (co_await SessionData::CheckCompletedState(TutorialState::Yantra) != 0) co_return;
    co_await SessionData::UpdateTutorial(TutorialState::Yantra, false);
}

int TutorialSettingsController::ConvertTutorialState(int target) {
    using enum TutorialState;
    constexpr const char *Key = "TutorialStateConverted", *Yes = "true";
    constexpr TutorialState Steps[] = {None, Basic, BasicReward, Battle, BattleReward};
    auto& settings = Engine::StoredSettings();
    if (settings.GetText(Key) == Yes) return target;
    settings.SetText(Key, Yes);
    settings.Save();
    if (target == 0) return 0;
    const bool isKnown = target > 0 && target < int(std::size(Steps));
    return SessionData::GetTotalValueByState(isKnown ? Steps[target] : Yantra);
}

}  // namespace Menu::Shell
