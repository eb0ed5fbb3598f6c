#include "menu/heroes/KsatriyaMasteryController.h"

#include "client/ClientResourceManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes {

using namespace Engine;
using enum Client::KsatriyaMasteryMissionId;
using enum Client::MissionStatus;
using Game::KsatriyaSkinId;

FOUNDATION_MENU("ksatriyamastery", KsatriyaMasteryController);
FOUNDATION_EXAMPLE(KsatriyaMasteryController, KsatriyaSkinId::KSA003_00);
ENGINE_SHEET(
    KsatriyaMasteryController,
    "[ksatriyaDetail / portrait:1 / #currentLevel / expBar / exp]:480 (#'@mastery_missions' / scrollRect:1):1");

namespace {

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

void KsatriyaMasteryController::OnAwake() { rows.SetUp(missionItemPrefab, &scrollRect->GetContent()->GetObject()); }

void KsatriyaMasteryController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    if (data.IsEmpty()) return;
    if (data.Is<KsatriyaSkinId>(0)) {
        const auto skin = data.Get<KsatriyaSkinId>(0);
        ksatriyaDetail->Show(skin);
        portrait->SetSprite(Client::ClientResourceManager::LoadNoBGKsatriyaSprite(skin));
    }
    currentLevel->SetText(Format("Level {0}", Sample.level));
    exp->SetText(Format("{0}/{1}", Sample.currentExp, Sample.maxExp));
    expBar->SetFillAmount(static_cast<float>(Sample.currentExp) / static_cast<float>(Sample.maxExp));
    int count = 0;
    for (const MasteryMission& mission : Sample.missions) rows.Place(count, count)->SetData(mission), ++count;
}

}  // namespace Menu::Heroes
