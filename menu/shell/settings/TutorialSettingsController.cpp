/*
 * Shows a tile for each tutorial that can be repeated and starts the one that the player confirms.
 * `CompletePlainly` creates the tiles, `OnAwake` collects them from the scroll content and listens
 * to them, and showing the page places them and writes their names a frame later. A tile only
 * reports its type and text; the page asks the question and opens the popup. Scrolling is enabled
 * only while the page is in view.
 */
#include "menu/shell/settings/TutorialSettingsController.h"

#include <cmath>

#include "client/ClientResourceManager.h"
#include "client/RectTransformExtensions.h"
#include "client/session/Tutorial.h"
#include "client/texts/LocalizedData.h"
#include "engine/device/StoredValues.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Questions.h"

namespace Menu::Shell {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

// ---- Tiles ----

void IReplayTutorialListItem::Fields(FieldList& f) {
    f("picture", picture)("type", type)("goButton", goButton).Optional("rewardItemsList", rewardItemsList);
    f.Optional("claimedLayerList", claimedLayerList);
}

void IReplayTutorialListItem::OnCreated() {
    // The sprite's name is made from the enum value's name, so renaming a `ReplayTutorialType`
    // also needs a renamed picture.
    picture->SetSprite(
        ClientResourceManager::LoadSprite("asset/ui/settings", fmt::format("tutorial.{}", NameOf(GetTutorialType()))));
    goButton->ButtonUp.Add(this, [this] { ReplayTutorialEvent.Raise(GetTutorialType(), type->GetText()); });
}

void IReplayTutorialListItem::SetData(const std::string& typeValue) {
    type->SetText(typeValue + " " + GetLocalizedValue("settings_t_tutorial"));
}

namespace {

// The unnamed namespace keeps this class apart from the one of the same name in
// ReplayTutorialItem.h.
class ReplayTutorialBasicItem : public IReplayTutorialListItem {
public:
    ReplayTutorialType GetTutorialType() const override { return ReplayTutorialType::Basic; }
};
ENGINE_COMPONENT(ReplayTutorialBasicItem);
ENGINE_SHEET(ReplayTutorialBasicItem, "440x440 _ / picture:180 / type / _ / goButton'@settings_tutorial_play'");

class ReplayTutorialYantraItem : public IReplayTutorialListItem {
public:
    ReplayTutorialType GetTutorialType() const override { return ReplayTutorialType::Yantra; }
};
ENGINE_COMPONENT(ReplayTutorialYantraItem);
ENGINE_SHEET(ReplayTutorialYantraItem, "440x440 _ / picture:180 / type / _ / goButton'@settings_tutorial_play'");

}  // namespace

// ---- The page ----

FOUNDATION_PAGE("settings/tutorial", TutorialSettingsController);
ENGINE_SHEET(TutorialSettingsController, "scrollRect:1");

void TutorialSettingsController::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect);
}

void TutorialSettingsController::CompletePlainly() {
    constexpr Vec2 Tile{440, 440}, Gap{16, 16};
    SceneObject& content = scrollRect->GetContent()->GetObject();
    auto& grid = content.Add<GridLayout>();
    grid.SetCellSize(Tile);
    grid.SetSpacing(Gap);
    for (const ClassInfo* type : {&GetClass<ReplayTutorialBasicItem>(), &GetClass<ReplayTutorialYantraItem>()}) {
        SceneObject& tile = SceneObject::Create(std::string(type->name), &content);
        // The component comes first, since its sheet describes the parts that the next call
        // completes.
        tile.Add(*type);
        Engine::CompletePlainly(tile);
    }
}

void TutorialSettingsController::OnAwake() {
    for (auto* tile : scrollRect->GetContent()->GetObject().FindAllBelow<IReplayTutorialListItem>(true)) {
        listTutorial.emplace_back(tile);
        // `ReplayTutorial` takes the text by value: it waits for an answer, and the event's
        // reference may be gone by then.
        tile->ReplayTutorialEvent.Add(
            this, [this](ReplayTutorialType type, const std::string& text) { Forget(ReplayTutorial(type, text)); });
    }
}

void TutorialSettingsController::OnShow(const std::string&, const Foundation::ScreenData&) {
    scrollRect->SetEnabled(true);
    scrollRect->GetContent()->SetAnchoredPosition({0, 0});
    PlaceTiles(static_cast<int>(ValuesOf<ReplayTutorialType>().size()));
    Forget(LoadData());
}

void TutorialSettingsController::OnUnhidden(const std::string&) {
    // Unlike `OnShow`, this leaves the scroll position alone, so the player returns to where he
    // was.
    scrollRect->SetEnabled(true);
    Forget(LoadData());
}

/// The grid is as wide as its tiles when they don't fill a row.
void TutorialSettingsController::PlaceTiles(int shownCount) {
    const float width = GetItemWidth();
    // Without a grid the width is 0, and the division below would fail.
    if (width <= 0) return;
    // A tile takes 440 + 16 = 456. A viewport of 1400 has room for 3, so 2 tiles leave 3 - 2 = 1
    // place free and `SetRight` gets 456. A viewport of 800 has room for 1, and the negative rest
    // becomes 0.
    const int maximumItemInRow = static_cast<int>(scrollRect->GetViewport()->GetWidth() / width);
    RectTransformExtensions::SetRight(*scrollRect->GetContent(),
                                      width * static_cast<float>(std::max(0, maximumItemInRow - shownCount)));
}

float TutorialSettingsController::GetItemWidth() const {
    const auto* grid = scrollRect->GetContent()->GetObject().Get<GridLayout>();
    return grid ? grid->GetCellSize().x + grid->GetSpacing().x : 0;
}

Task<> TutorialSettingsController::LoadData() {
    // Taken before the wait, so a page that is closed within that frame isn't written to.
    const auto showing = GetShowing();
    co_await EndOfFrame();
    if (showing.IsCanceled()) co_return;
    for (const auto& tile : listTutorial) {
        const bool isBasic = tile->GetTutorialType() == ReplayTutorialType::Basic;
        tile->SetData(GetLocalizedValue(isBasic ? "settings_tutorial_basic" : "settings_tutorial_yantra"));
    }
}

Task<> TutorialSettingsController::ReplayTutorial(ReplayTutorialType replayType, std::string typeText) {
    // Every answer but 1 counts as a refusal.
    if (co_await AskConfirmation(GetLocalizedValue("settings_tutorial_confirm"), typeText) != 1) co_return;
    if (replayType == ReplayTutorialType::Basic) {
        MenuManager::OpenPopup("tutorialbasic");
        co_return;
    }
    // This popup is awaited, unlike the basic one, because the milestone may be checked only after
    // it closes.
    co_await MenuManager::ShowPopup<int>("tutorialyantra");
    // Only a milestone that still stands at 0 is updated, so repeating a finished tutorial doesn't
    // touch the player's progress.
    if (co_await SessionData::CheckCompletedState(TutorialState::Yantra) == 0) {
        co_await SessionData::UpdateTutorial(TutorialState::Yantra, false);
    }
}

int TutorialSettingsController::ConvertTutorialState(int target) {
    constexpr const char *Converted = "TutorialStateConverted", *Yes = "true";
    StoredValues& settings = StoredSettings();
    if (settings.GetText(Converted) == Yes) return target;
    // Stored before `target` is looked at, so a step of 0 uses up the one conversion as well.
    settings.SetText(Converted, Yes);
    settings.Save();
    if (target == 0) return 0;
    constexpr TutorialState Steps[] = {TutorialState::Basic, TutorialState::BasicReward, TutorialState::Battle,
                                       TutorialState::BattleReward};
    // Steps count from 1: 3 gives Steps[2], which is `Battle`. Values outside 1 to 4, such as 5 or
    // -1, give `Yantra`.
    const bool isCounted = target > 0 && target <= static_cast<int>(std::size(Steps));
    return SessionData::GetTotalValueByState(isCounted ? Steps[target - 1] : TutorialState::Yantra);
}

}  // namespace Menu::Shell
