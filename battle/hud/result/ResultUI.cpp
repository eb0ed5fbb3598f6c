// `ResultUI`: waits for the end of the battle, and a moment later shows who has won.
#include "battle/ClientGameManager.h"
#include "battle/hud/result/ResultUIManager.h"
#include "engine/core/Subscriptions.h"
#include "engine/render/Camera.h"
#include "engine/scene/Component.h"
#include "foundation/ResourceManager.h"
#include "game/GameState.h"

namespace Game {

// Listens for the end of the battle once, waits while the battle is still in view, then creates
// the result canvas as a child of its own object and hands it the outcome. The handler in
// OnCreated drops its subscription first, so one battle starts ShowResult at most once. The new
// canvas gets the camera before it is shown.
class ResultUI : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Link("uiCamera", uiCamera); }

private:
    Engine::Task<> ShowResult(MatchResultType matchResult);

    Engine::Ref<Engine::Camera> uiCamera;
    Engine::Subscriptions battle;
};

ENGINE_COMPONENT(ResultUI);

void ResultUI::OnCreated() {
    const auto manager = ClientGameManager::Current();
    manager->GameFinished.Add(&battle, [this, manager] {
        battle.Clear();
        const UserRole role = manager->GetUserRole();
        if (role != UserRole::Player && role != UserRole::Spectator) return;
        const Player* player = ClientGameManager::CurrentPlayer();
        // A spectator without a player of his own passes None: the result screen then plays no
        // banner, yet still fetches the result and lets him go on.
        Forget(ShowResult(player ? player->matchWin.GetValue() : MatchResultType::None));
    });
}

Engine::Task<> ResultUI::ShowResult(MatchResultType matchResult) {
    using namespace Foundation;
    co_await Engine::GameSeconds(3);  // the last building falls
    const auto banner =
        ResourceManager::Load<Engine::SceneObject>(AssetSource::AssetBundle, "ingameui/result", "ResultCanvas");
    auto* manager = Engine::Instantiate(banner, &GetObject())->Get<ResultUIManager>();
    manager->SetCamera(uiCamera);
    manager->Show(matchResult);
}

}  // namespace Game
