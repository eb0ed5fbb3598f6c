// Shows what a mantra would hit while the player aims it.
#include "battle/input/FollowAim.h"
#include "battle/input/aiming/RangeView.h"
#include "battle/views/KsatriyaView.h"
#include "engine/scene/Scene.h"

namespace Game {

// Passes the events of the mantra input on to RangeView, which keeps the aim and draws it.
class MantraRangeView : public RangeView {
public:
    void OnCreated() override {
        // The base listens for the player's hero; without this call GetOwner() would stay null and
        // nothing would be drawn.
        RangeView::OnCreated();
        auto* mantras = Engine::Scenes::FindFirst<MantraInput>(true);
        if (!mantras) return;
        const auto begin = [this](int slot) {
            // A mantra that isn't aimed on the ground gives no reach, and Begin then merely hides
            // the last one.
            if (GetOwner()) Begin(FindReach(GetOwner()->GetMantraId(slot)));
        };
        const auto turn = [this](float x, float y) { SetPosition({x, y}); };
        const auto end = [this] { Hide(); };
        FollowAim(*this, *mantras, begin, turn, end);
        mantras->CancelEnter.Add(this, [this] { SetCancel(true); });
        mantras->CancelExit.Add(this, [this] { SetCancel(false); });
    }
};
ENGINE_COMPONENT(MantraRangeView);

}  // namespace Game
