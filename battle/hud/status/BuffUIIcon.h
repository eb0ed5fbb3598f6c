// `BuffUIIcon`: a place for a buff in a row, with its picture, its elapsed time, and the number of its stacks.
// `BuffIconButton` is its touch area.
#pragma once

#include <optional>

#include "battle/hud/status/BuffIconClass.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Game {

class BuffIconButton : public Engine::Component {
public:
    // Raised with the place's index. `Released` is also raised when a finger slides off.
    Engine::Event<int> Pressed, Released;

    void SetSlotIndex(int index) { slotIndex = index; }

    void OnPointerDown(const Engine::PointerEvent&) override { Pressed.Raise(slotIndex); }
    void OnPointerUp(const Engine::PointerEvent&) override { Released.Raise(slotIndex); }
    void OnPointerExited(const Engine::PointerEvent&) override { Released.Raise(slotIndex); }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>(); }

private:
    int slotIndex = 0;
};

class BuffUIIcon : public Engine::Component {
public:
    /// Makes it the place of that index.
    void InitializeIcon(int index);
    void SetData(const BuffIconClass& buff);
    void DeactivateIcon();
    BuffIconButton& GetButton() { return *buffIconButton; }
    /// None while it is empty.
    const std::optional<BuffIconClass>& GetBuff() const { return shown; }

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<BuffIconButton> buffIconButton;
    Engine::Ref<Engine::Image> skillIcon, durationImage;
    Engine::Ref<Engine::Text> stackCountText;

    std::optional<BuffIconClass> shown;
    std::optional<BuffId> pictured;
};

}  // namespace Game
