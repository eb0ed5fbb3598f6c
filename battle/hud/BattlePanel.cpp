#include "battle/hud/BattlePanel.h"

#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/AtOrNone.h"
#include "game/abilities/Mantra.h"
#include "game/tables/SkillData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BattlePanel);

void BattlePanel::OnFrame(float) {
    const auto manager = ClientGameManager::Current();
    BaseGameMode* mode = manager->GetGameMode();
    const Player* player = mode ? ClientGameManager::CurrentPlayer() : nullptr;
    if (!player) return;
    const auto view = manager->GetPlayerKsatriya();
    const MatchResultType result = player->matchWin;
    if (result != MatchResultType::None) {
        notice->SetText(result == MatchResultType::Win    ? "Victory"
                        : result == MatchResultType::Lose ? "Defeat"
                                                          : "A draw");
    } else {
        notice->SetText("");
    }
    if (!view) return;
    hero->SetText(fmt::format("<color=#ffe066>{} gold</color>", player->goldCount.ToString()));
    ShowHero(*view);
}

void BattlePanel::ShowHero(KsatriyaView& view) {
    for (std::size_t slot = 0; slot < std::min(cooldowns.size(), labels.size()); ++slot) {
        const int* id = AtOrNone(view.GetModel().mantraSlot, slot);
        const auto* mantra = id ? As<MantraModel>(Application::Current()->GetModel(*id)) : nullptr;
        if (!mantra) continue;
        const int wait = GameApplication::Current()->GetTimeUntil(mantra->cooldownFinishedTimestamp);
        const float left = static_cast<float>(wait) / 1000;
        cooldowns[slot]->SetFillAmount(left / MantraData::GetFloat(mantra->mantraId, MantraParameter::Cooldown));
        labels[slot]->SetText(left > 0 ? fmt::format("{:.0f}", std::ceil(left)) : "");
    }
}

}  // namespace Game
