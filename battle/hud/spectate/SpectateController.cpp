// `SpectateController`: lets a spectator leave the match.
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/ResourceManager.h"
#include "game/mode/IBattleClient.h"

namespace Game::Spectate {

// Holds nothing but the quit button, whose release loads the menu scene.
class SpectateController : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("quitButton", quitButton); }

private:
    Engine::Ref<Foundation::Button> quitButton;
};

ENGINE_COMPONENT(SpectateController);
ENGINE_SHEET(SpectateController, "@corner quitButton'@spectate_quit'");

void SpectateController::OnCreated() {
    // Acts when the button is released, not when it is pressed. The handler captures nothing, so
    // it doesn't depend on this component.
    quitButton->ButtonUp.Add(this, [] {
        using namespace Foundation;
        // Nobody waits for the scene here; Forget lets the loading run on by itself.
        Forget(ResourceManager::LoadScene(AssetSource::AssetBundle, SceneNames::Menu));
    });
}

}  // namespace Game::Spectate
