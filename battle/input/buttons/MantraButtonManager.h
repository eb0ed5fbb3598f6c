// `MantraButtonManager`: the three mantra buttons of the player's hero. It gives each button the mantra that its slot
// holds now, and passes on the buttons' events to `MantraInput`. A transformed hero has no mantras.
#pragma once

#include <vector>

#include "battle/input/buttons/MantraButton.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Canvas.h"

namespace Game {

class CancelButton;
class KsatriyaView;

class MantraButtonManager : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    // The first argument of each event is the slot.
    Engine::Event<int> Pressed, Released, Canceled;
    Engine::Event<int, float, float> AutoTargetActivated, JoystickMoved, Directed;
    /// For mantras that hit one unit. The last argument is true for a tap.
    Engine::Event<int, float, float, bool> DirectedTarget;
    Engine::Event<int, int> ObjectSelected;
    Engine::Event<> CancelEnter, CancelExit;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void AddButton(int slot);
    /// To what the slots hold now.
    void BindAll();
    void Bind(int slot, const std::vector<int>& mantras, int index);
    void OnPressed(int slot);
    void OnDirected(int slot, float x, float y, bool isAutoTarget);
    void CheckDisabled();
    void ShowCancelButton(bool on);

    // Scene values
    Engine::Ref<MantraButton> buttonTemplate;
    Engine::Ref<CancelButton> cancelButton;

    std::vector<Engine::Ref<MantraButton>> mantraButtons;
    Engine::Ref<Engine::Canvas> mantraUICanvas;
    Engine::Ref<KsatriyaView> owner;
    Engine::Subscriptions ownersEvents;
};

}  // namespace Game
