// `PauseCanvas`: says that the match is paused.
#include "battle/ClientGameManager.h"
#include "engine/scene/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

// Shows its canvas while the game mode is paused. The mode is asked for only once the battle is
// initialized.
class PauseCanvas : public Component {
public:
    void OnCreated() override;
    void Fields(FieldList& f) override;

private:
    void OnInitialized();
    void OnPausedChanged(bool paused);
};

ENGINE_COMPONENT(PauseCanvas);
ENGINE_SHEET(PauseCanvas, "@announcements ['@ingame_paused']");

void PauseCanvas::OnCreated() {
    // Hidden until the mode can tell whether it is paused.
    OnPausedChanged(false);
    ClientGameManager::Current()->Initialized.Add(this, &PauseCanvas::OnInitialized);
}

void PauseCanvas::OnInitialized() {
    BaseGameMode& mode = *ClientGameManager::Current()->GetGameMode();
    // The event reports later changes only, so a pause that has already begun must be read here.
    OnPausedChanged(mode.IsPaused());
    mode.PausedChanged.Add(this, &PauseCanvas::OnPausedChanged);
}

void PauseCanvas::OnPausedChanged(bool paused) { Get<Canvas>()->SetEnabled(paused); }

void PauseCanvas::Fields(FieldList& f) { f.Beside<Canvas>(); }

}  // namespace Game
