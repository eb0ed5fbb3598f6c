// `MantraButtonManager`: the mantra buttons of the player's hero, three in a line. It keeps each with the mantra that
// is there now, and passes on what it tells; `MantraInput` listens. A transformed hero has none.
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

    // With the slot first.
    Engine::Event<int> Pressed, Released, Canceled;
    Engine::Event<int, float, float> AutoTargetActivated, JoystickMoved, Directed;
    /// For mantras that hit one unit: whether a tap cast it.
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
