/*
 * Fills what stands above a hero from its model. The bar builds on ObjectInfo, whose late frame
 * calls this Refresh and whose fill divides by this GetTotal, so life and shield share one scale.
 * Initialize comes before the first refresh, which reads `view`.
 */
#include "battle/hud/KsatriyaObjectInfo.h"

#include "game/mode/BaseGameMode.h"
#include "game/tables/KsatriyaData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaObjectInfo);
ENGINE_COMPONENT(ComboInfo);
ENGINE_COMPONENT(MPInfo);

void KsatriyaObjectInfo::Fields(FieldList& f) {
    ObjectInfo::Fields(f);
    f("shieldBar", shieldBar)("levelText", levelText)("nameText", nameText);
}

void KsatriyaObjectInfo::Initialize(KsatriyaView& newView) {
    ObjectInfo::Initialize(newView);
    view = &newView;
    const BaseGameMode* mode = GameApplication::Current()->GetGameMode();
    const Player* player = mode ? mode->FindPlayerByObjectId(view->GetObjectId()) : nullptr;
    nameText->SetText(player ? Text::Plain(player->GetUsername()) : "");
}

// With 900 of 1000 hit points and a shield of 300 the total is 1200: life fills 0.75 and the
// shield bar 1. With 500 hit points it stays 1000, and they fill 0.5 and 0.8.
float KsatriyaObjectInfo::GetTotal() const {
    const KsatriyaModel& hero = view->GetModel();
    return std::max(ObjectInfo::GetTotal(), hero.currentHp + std::max(hero.shield.GetValue(), 0.0f));
}

void KsatriyaObjectInfo::Refresh() {
    ObjectInfo::Refresh();
    const KsatriyaModel& hero = view->GetModel();
    shieldBar->SetFillAmount(hero.shield > 0 ? (hero.currentHp + hero.shield) / GetTotal() : 0);
    levelText->SetText(std::to_string(hero.IsRaksatriya() ? hero.raksatriyaLevel : hero.level.GetValue()));
}

void ComboInfo::OnFrame(float) {
    const KsatriyaModel& hero = view->GetModel();
    const float steps = KsatriyaData::GetFloat(hero.ksatriyaId, Status::ComboCount);
    comboBar->SetFillAmount(static_cast<float>(hero.currentComboCount) / steps);
}

void MPInfo::OnFrame(float) {
    KsatriyaModel& hero = view->GetModel();
    mpBar->SetFillAmount(hero.currentMana / hero.Get(Statistic::TotalMaxMana));
}

}  // namespace Game
