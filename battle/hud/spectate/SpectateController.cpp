#include "battle/hud/spectate/SpectateController.h"

#include "engine/ui/Sheet.h"
#include "foundation/ResourceManager.h"
#include "game/mode/IBattleClient.h"

namespace Game::Spectate {

ENGINE_COMPONENT(SpectateController);
ENGINE_SHEET(SpectateController, "@corner quitButton'@spectate_quit'");

void SpectateController::OnCreated() {
    quitButton->ButtonUp.Add(this, [] {
        using namespace Foundation;
        Forget(ResourceManager::LoadScene(AssetSource::AssetBundle, SceneNames::Menu));
    });
}

}  // namespace Game::Spectate
