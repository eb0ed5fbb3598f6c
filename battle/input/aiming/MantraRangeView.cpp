// Shows what the mantra would hit that the player aims.
#include "battle/input/MantraInput.h"
#include "battle/input/aiming/RangeView.h"
#include "battle/views/KsatriyaView.h"
#include "engine/scene/Scene.h"

namespace Game {

class MantraRangeView : public RangeView {
public:
    void OnCreated() override {
        RangeView::OnCreated();
        auto* mantras = Engine::Scenes::FindFirst<MantraInput>(true);
        if (!mantras) return;
        const auto turn = [this](int, float x, float y) { SetPosition({x, y}); };
        const auto end = [this] { Hide(); };
        mantras->Pressed.Add(this, [this](int slot) {
            if (GetOwner()) Begin(FindReach(GetOwner()->GetMantraId(slot)));
        });
        mantras->AutoTargetActivated.Add(this, turn);
        mantras->JoystickMoved.Add(this, turn);
        mantras->Directed.Add(this, end);
        mantras->DirectedTarget.Add(this, end);
        mantras->Released.Add(this, end);
        mantras->Canceled.Add(this, end);
        mantras->CancelEnter.Add(this, [this] { SetCancel(true); });
        mantras->CancelExit.Add(this, [this] { SetCancel(false); });
    }
};
ENGINE_COMPONENT(MantraRangeView);

}  // namespace Game
