// `Trigger`: watches an area around a unit, for a side. Its object carries the sphere, and lies on the layer "Trigger".
//
//     trigger->Initialize(ObjectFilterFlag::EnemyKsatriya, GetFaction(), attackRange + 100);
//     trigger->TriggerEnterEvent.Add(this, &TowerView::OnTargetNear);
#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "game/IObject.h"
#include "game/ObjectFilterFlag.h"

namespace Game {

class Trigger : public Engine::Component {
public:
    // Entering is told only of objects that pass the filter, leaving is told of all.
    Engine::Event<IObject&> TriggerEnterEvent, TriggerEnterAllyEvent, TriggerEnterEnemyEvent;
    Engine::Event<IObject&> TriggerExitEvent, TriggerExitAllyEvent, TriggerExitEnemyEvent;

    /// None if the object isn't one, or is switched off.
    static Trigger* GetTrigger(const Engine::SceneObject& object);

    /// The range is in centimetres. Until then it has the template's filter and sphere, and no side.
    void Initialize(ObjectFilterFlag newTargetFlag, Faction newFaction, int attackRange);

    /// The objects inside that passed the filter, in the order of entering.
    const std::vector<Engine::Ref<IObject>>& GetContactedObjects() const { return contactedObjects; }
    Faction GetFaction() const { return faction; }
    void SetFaction(Faction newFaction) { faction = newFaction; }

    void OnCreated() override;
    void OnStarted() override { Open(); }
    void OnTriggerEntered(Engine::Collider& other) override;
    void OnTriggerExited(Engine::Collider& other) override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Makes the area's colliders triggers, whatever the template says.
    void Open();

    ObjectFilterFlag targetFlag = ObjectFilterFlag::None;
    Faction faction = Faction::Neutral;
    std::vector<Engine::Ref<IObject>> contactedObjects;
};

}  // namespace Game
