// `CampMapIcon`: a camp of the jungle on the minimap, while its monsters live. Of a boss it tells the last seconds
// until he comes.
#include "battle/ClientGameManager.h"
#include "battle/hud/minimap/MinimapIcon.h"
#include "battle/views/ViewCapabilities.h"
#include "engine/core/Round.h"
#include "engine/ui/Text.h"

namespace Game {

class IBossCampView;

class CampMapIcon : public MinimapIcon {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnSetTarget(IView& view) override;
    void UpdateIcon() override;

private:
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Text> spawnCountdownText;
    Engine::Ref<IBossCampView> bossCamp;
};

ENGINE_COMPONENT(CampMapIcon);

void CampMapIcon::Fields(Engine::FieldList& f) {
    f("iconImage", iconImage).Optional("spawnCountdownText", spawnCountdownText);
}

void CampMapIcon::OnSetTarget(IView& view) {
    auto& camp = *Engine::As<ICampView>(&view);
    bossCamp = Engine::As<IBossCampView>(&view);
    camp.SpawnedEvent.Add(&targetEvents, [this] { iconImage->SetEnabled(true); });
    camp.DeathEvent.Add(&targetEvents, [this] { iconImage->SetEnabled(false); });
    const auto showState = [this, camp = Engine::Ref<ICampView>(&camp)] {
        if (camp) iconImage->SetEnabled(!camp->IsSpawning() && !camp->IsRespawning());
    };
    ClientGameManager::Current()->server.SnapshotApplied.Add(&targetEvents, showState);
    showState();
    UpdateIcon();
}

void CampMapIcon::UpdateIcon() {
    if (!bossCamp || !spawnCountdownText) return;
    constexpr int Longest = 99;
    int timer = 0;
    if (bossCamp->IsSpawning() || bossCamp->IsRespawning()) {
        const int now = GameApplication::Current()->GetGameMode()->GetGameTime();
        timer = Engine::RoundHalfToEven(TimeBetween(now, bossCamp->GetNextSpawnTime()) / 1000.0);
    }
    // The boss's icon appears on time, even if the server's message is late.
    iconImage->SetEnabled(timer <= 0);
    spawnCountdownText->SetText(timer > 0 && timer <= Longest ? std::to_string(timer) : "");
}

}  // namespace Game
