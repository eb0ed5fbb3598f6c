// `GuildBlessingMiniGameMachine`: the board of the blessing's game: what floats above the cannon, the clock, the button
// that shoots, and who mans it. It tells which prizes were caught.
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/guild/blessing/Rod.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds::Blessing {

using GuildBlessingGame = trivanta::services::guild::model::GuildBlessingGame;

class GuildBlessingMiniGameMachine : public Engine::Component {
public:
    /// With the prize's id.
    Engine::Event<int> ObjectObtained;
    /// The time is over.
    Engine::Event<> DonePlaying;

    void InitializeMachine(const GuildBlessingGame& data);
    void StartPlaying();
    void DeactivateMachine();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void OnStep() override;
    void OnDestroyed() override;
    void Fields(Engine::FieldList& f) override;

private:
    struct Wanted {
        int type, id;
    };

    void UpdateSize();
    void SpawnObjects(int gameTemplate);
    /// A free object of that name, or a new one; none when there is no such template.
    Engine::Ref<Engine::SceneObject> TakeObject(const std::string& name);
    void FetchButtonPressed();
    Engine::Task<void> Shoot();
    void OnObjectObtained(IHookable& hookable);
    void AddToCaught(const IHookable& prize);

    Engine::Ref<Rod> rod;
    Engine::Ref<Foundation::Button> fetchButton;
    Engine::Ref<Engine::RectTransform> menuParent, gameMachineRect, objectsParent;
    Engine::Ref<Engine::Text> timerText;
    /// Shows the prizes that were caught. Artists' templates may not have it.
    Engine::Ref<Engine::SceneObject> caughtGrid;
    Engine::Ref<Engine::SkeletonGraphic> minion;

    std::vector<Wanted> prizeList;
    std::vector<Engine::Ref<Engine::SceneObject>> objectsSpawned;
    float timer = 0;
    bool isPlaying = false;
    Engine::RequestNumber shots;
};

}  // namespace Menu::Guilds::Blessing
