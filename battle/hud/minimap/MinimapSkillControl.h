// `MinimapSkillControl`: the enlarged minimap, on which the player chooses a unit anywhere in the battle. Dragging the
// camera or closing the map gives it up.
#pragma once

#include "battle/input/IMinimapSkillControl.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointer.h"

namespace Game {

class Minimap;

class MinimapSkillControl : public Engine::Component, public IMinimapSkillControl {
public:
    void SelectMinimap(Selected selected, std::function<void()> newCancelled) override;
    bool IsSelecting() const { return callback != nullptr; }

    void OnCreated() override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override { f.Link("minimap", minimap); }

private:
    void Cancel();

    Engine::Ref<Minimap> minimap;
    Selected callback;
    std::function<void()> cancelled;
};

}  // namespace Game
