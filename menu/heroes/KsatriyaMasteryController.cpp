// `KsatriyaMasteryController`: how well the player masters a hero, and the missions that lead further. The back end
// keeps no mastery yet: every hero shows the same.
//
//     MenuManager::Show("ksatriyamastery", {KsatriyaSkinId::KSA001_01});
#include "client/ClientResourceManager.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/heroes/MasteryMissionListItem.h"
#include "menu/widgets/heroes/KsatriyaNameRole.h"

namespace Menu::Heroes {

using namespace Engine;
using enum Client::KsatriyaMasteryMissionId;
using enum Client::MissionStatus;
using Game::KsatriyaSkinId;

// The controller gets along without a service: `OnShow` takes the hero from the screen's data and
// all figures from `Sample`. The class is declared here, within reach of the menu macros below.
class KsatriyaMasteryController : public Foundation::MenuController {
public:
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string&) override { rows.Clear(); }

private:
    Ref<KsatriyaNameRoleTitle> ksatriyaDetail;
    Ref<Text> currentLevel, exp;
    Ref<Image> expBar, portrait;
    Ref<ScrollRect> scrollRect;
    Ref<MasteryMissionListItem> missionItemPrefab;
    Foundation::KeyedRows<int, MasteryMissionListItem> rows;
};

FOUNDATION_MENU("ksatriyamastery", KsatriyaMasteryController);
FOUNDATION_EXAMPLE(KsatriyaMasteryController, KsatriyaSkinId::KSA003_00);
ENGINE_SHEET(
    KsatriyaMasteryController,
    "[ksatriyaDetail / portrait:1 / #currentLevel / expBar / exp]:480 (#'@mastery_missions' / scrollRect:1):1");

namespace {

// Level 1 with 45 of 100 points, and one mission for each level from 1 to 5. Between them the
// missions cover the four states that a row can show.
constexpr struct {
    int level, currentExp, maxExp;
    MasteryMission missions[5];
} Sample{1,
         45,
         100,
         {{KSMM00501, 1, 9, 10, Claimed},
          {KSMM00401, 2, 9, 10, CanClaim},
          {KSMM00301, 3, 9, 10, OnProgress},
          {KSMM00201, 4, 10, 10, Locked},
          {KSMM00101, 5, 10, 10, Locked}}};

}  // namespace

void KsatriyaMasteryController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("ksatriyaDetail", ksatriyaDetail)("currentLevel", currentLevel)("exp", exp)("expBar", expBar);
    f("portrait", portrait)("scrollRect", scrollRect).Template("missionItemPrefab", missionItemPrefab);
}

// The rows are made from the template and placed in the scrolled content. This has to happen
// before `OnShow` places the first one.
void KsatriyaMasteryController::OnAwake() { rows.SetUp(missionItemPrefab, &scrollRect->GetContent()->GetObject()); }

// Without data the screen stays as it is. With data whose first value isn't a skin, the name and
// portrait stay, but the figures and missions are still set.
void KsatriyaMasteryController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    if (data.IsEmpty()) return;
    if (data.Is<KsatriyaSkinId>(0)) {
        const auto skin = data.Get<KsatriyaSkinId>(0);
        ksatriyaDetail->Show(skin);
        portrait->SetSprite(Client::ClientResourceManager::LoadNoBGKsatriyaSprite(skin));
    }
    currentLevel->SetText(Client::Say("Level {0}", Sample.level));
    exp->SetText(Format("{0}/{1}", Sample.currentExp, Sample.maxExp));
    // The casts keep the fraction: 45 / 100 gives 0.45, where whole numbers would give 0 and an
    // empty bar.
    expBar->SetFillAmount(static_cast<float>(Sample.currentExp) / static_cast<float>(Sample.maxExp));
    int count = 0;
    // The running number, 0 to 4, serves as key and as place, so the rows keep the order of
    // `Sample`.
    for (const MasteryMission& mission : Sample.missions) rows.Place(count, count)->SetData(mission), ++count;
}

}  // namespace Menu::Heroes
