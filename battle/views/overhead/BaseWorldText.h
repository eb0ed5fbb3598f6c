// `BaseWorldText`: a text that rises above a unit and fades away: damage, healing, gold, what a buff does. The kind is
// set by its template.
//
//     text->Show(view.GetTransform().GetPosition(), damage);     // `IsActive` until it has gone
#pragma once

#include "battle/views/world/TextType.h"
#include "engine/animation/Tween.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Game {

class BaseWorldText : public Engine::Component {
public:
    bool IsActive() const { return active; }
    /// Shows the text for a value. Stays hidden when there is nothing to say about it.
    void Show(const Engine::Vec3& position, int value);
    void Reset();

    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("worldText", worldText)("kind", kind); }

private:
    Engine::Ref<Engine::Text> worldText;
    TextType kind{};

    bool active = false;
    double spawnTime = 0;
    Engine::Sequence sequence;
};

}  // namespace Game
