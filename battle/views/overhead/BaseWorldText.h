// `BaseWorldText`: a text that rises beside a unit and fades away: damage, healing, gold, what a buff does. The kind is
// set by its template. Texts keep clear of each other, and of heroes' bars.
//
//     text->Show(view.GetTransform().GetPosition(), damage);     // `IsActive` until it has gone
//     if (text->TakesMore()) text->Add(damage);                  // hits that follow closely are one number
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
    /// Whether the last hit was a moment ago, and the first one not long before.
    bool TakesMore() const;
    void Add(int value);
    void Reset();

    /// The unit that it is about; 0 for none.
    int unit = 0;

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("worldText", worldText)("kind", kind); }

private:
    /// Writes the value. Without a word for it there is nothing to show.
    bool Write();
    /// What it covers, in the plane of the screen.
    Engine::Rect GetArea() const;
    /// Stands beside that point, where it covers the least.
    void FindPlace(const Engine::Vec3& position);

    Engine::Ref<Engine::Text> worldText;
    TextType kind{};

    bool active = false;
    int total = 0;
    double spawnTime = 0, latestTime = 0;
    Engine::Sequence sequence;
};

}  // namespace Game
