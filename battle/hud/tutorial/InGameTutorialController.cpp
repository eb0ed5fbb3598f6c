// `InGameTutorialController`: explains the screen in the battle that teaches the game, and lets the back end know when
// the player has been through it or has left it.
#include "battle/ClientGameManager.h"
#include "battle/hud/settings/GeneralSettingsController.h"
#include "battle/hud/tutorial/BattleTutorialController.h"
#include "client/session/Matches.h"
#include "client/session/Tutorial.h"
#include "engine/core/Log.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"

namespace Game {

using namespace Engine;

class InGameTutorialController : public Component {
public:
    void OnCreated() override {
        ClientGameManager::Current()->Initialized.Add(this, &InGameTutorialController::OnGameManagerInitialized);
    }
    void Fields(FieldList& f) override { f.Optional("uiCamera", uiCamera).Optional("testTutorial", testTutorial); }

private:
    void OnGameManagerInitialized() {
        const auto manager = ClientGameManager::Current();
        if (!testTutorial && manager->GetGameMode()->GetId() != GameModeId::TUTORIAL002) return;
        using namespace Foundation;
        battleTutorial = Instantiate(ResourceManager::Load<BattleTutorialController>(
                                         AssetSource::AssetBundle, "ingameui/battletutorial", "BattleTutorialCanvas"),
                                     &GetObject());
        battleTutorial->Initialize(uiCamera);
        const auto finish = [this] {
            battle.Clear();                            // it may be told again
            Client::SessionData::ClearIsBattleDone();  // nobody is asked to rate the game for his training
            Forget(OnGameFinished(battleTutorial));
        };
        manager->GameFinished.Add(&battle, finish);
        manager->ResultFollows.Add(&battle, finish);
        // Who leaves has seen enough: the menus would offer nothing but the same battle.
        if (auto* settings = Scenes::FindFirst<GeneralSettingsController>(true)) {
            settings->LeaveGameEvent.Add(&battle, finish);
        }
    }

    /// Goes on when the player leaves the battle before the back end has answered.
    static Task<void> OnGameFinished(Ref<BattleTutorialController> slides) {
        using Client::TutorialState;
        if (co_await Client::SessionData::CheckCompletedState(TutorialState::Battle) == 1) co_return;
        Log::Info("In tutorial Battle!");
        if (slides) slides->Hide();
        co_await Client::SessionData::UpdateTutorial(TutorialState::Battle, false);
    }

    Ref<Camera> uiCamera;
    Ref<BattleTutorialController> battleTutorial;
    /// Shows the slides in every battle, for developers.
    bool testTutorial = true;
    Subscriptions battle;
};
ENGINE_COMPONENT(InGameTutorialController);

}  // namespace Game
