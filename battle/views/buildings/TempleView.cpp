// Shows a temple: how near one has to come to capture it, what can be taken there, and what its artifacts do.
#include <map>

#include "battle/ClientGameManager.h"
#include "battle/views/EffectPool.h"
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "client/figures/RangeCircle.h"
#include "game/units/Temple.h"

namespace Game {

using namespace Engine;

// Two separate paths meet here. The contents on offer and the look of the circle follow the change
// event of `activeContentIndex`, while the effects of the artifacts have no event: `Update`
// compares the model's entities with what is shown in each frame.
class TempleView : public UnitView<TempleModel>, public virtual IUpdate {
public:
    void Update(int timeStamp, float timeStep) override;
    void Fields(FieldList& f) override;

protected:
    void OnInitialize() override;

private:
    /// The effect that one type of the artifacts' entities shows. `shown` is by the entities' ids.
    struct ArtifactEffect {
        const int entityType;
        // The name under which `Fields` reads the prefab from the template.
        const char* const field;
        Ref<SceneObject> prefab{};
        EffectPool pool{};
        // Guards against a second effect for the same entity, and keeps the instance that has to
        // go back to the pool.
        std::map<int, EffectPool::Instance> shown{};
    };

    void OnActiveContentChanged(int index);
    void ShowRange(const IObject& unit, bool on) const;

    // Set by the template
    Ref<Trigger> warningTrigger;
    Ref<Client::RangeCircle> rangeImage;
    std::vector<Ref<SceneObject>> contentPrefabs;

    // The entity type 1 has no effect: it only gives sight.
    std::array<ArtifactEffect, 5> effects{{{0, "healingPoolEffectPrefab"},
                                           {2, "visionPulseEffectPrefab"},
                                           {3, "teleportChannelEffectPrefab"},
                                           {4, "teleportArriveEffectPrefab"},
                                           {5, "mantraRefreshEffectPrefab"}}};
    // In the order of `contentPrefabs`, with an empty entry where no effect came about, so that
    // the model's index still finds the right one.
    std::vector<Ref<SceneObject>> contents;
    Ref<SceneObject> activeContents;
};
ENGINE_COMPONENT(TempleView);

void TempleView::Fields(FieldList& f) {
    UnitView::Fields(f);
    f("warningTrigger", warningTrigger)("rangeImage", rangeImage);
    f.Template("contentPrefabs", contentPrefabs);
    for (ArtifactEffect& effect : effects) f.Template(effect.field, effect.prefab);
}

void TempleView::OnInitialize() {
    UnitView::OnInitialize();
    // All contents are made once and switched off; later changes only switch them on and off.
    for (const auto& prefab : contentPrefabs) {
        contents.push_back(
            ShowEffect(prefab, GetTransform().GetPosition(), Quat::Identity(), Faction::Neutral, 0, &GetObject()));
        if (contents.back()) contents.back()->SetActive(false);
    }
    warningTrigger->TriggerEnterEvent.Add(this, [this](IObject& unit) { ShowRange(unit, true); });
    warningTrigger->TriggerExitEvent.Add(this, [this](IObject& unit) { ShowRange(unit, false); });
    rangeImage->GetObject().SetActive(false);
    for (ArtifactEffect& effect : effects) effect.pool.Initialize(effect.prefab);
    GetModel().activeContentIndex.Changed.Add(this, &TempleView::OnActiveContentChanged);
    // The event tells only of later changes, so the present index is applied by hand. This has to
    // follow the filling of `contents`, or nothing would be found to show.
    OnActiveContentChanged(GetModel().activeContentIndex);  // the player may come in the middle of a match
}

void TempleView::ShowRange(const IObject& unit, bool on) const {
    if (ClientGameManager::Current()->GetUserRole() == UserRole::Referee) return;
    if (ClientGameManager::IsPlayersHero(unit.GetObjectId())) rangeImage->GetObject().SetActive(on);
}

// The index counts from 1: 2 shows `contents[1]`. 0 means that nothing is on offer, which closes
// the circle and hides the last content. A negative index leaves everything as it is, and one
// beyond the list opens the circle without any content.
void TempleView::OnActiveContentChanged(int index) {
    if (index < 0) return;
    rangeImage->SetLook(index > 0 ? Client::RangeLook::Open : Client::RangeLook::Closed);
    if (activeContents) activeContents->SetActive(false);
    activeContents = index > 0 && index <= int(contents.size()) ? contents[std::size_t(index - 1)] : nullptr;
    if (activeContents) activeContents->SetActive(true);
}

void TempleView::Update(int, float) {
    const auto& entities = GetModel().templeEntities;
    for (ArtifactEffect& effect : effects) {
        for (const TempleEntity& entity : entities) {
            // An entity that is already shown is skipped, so its position and rotation are read
            // only once, when its effect appears.
            if (entity.entityType != effect.entityType || effect.shown.contains(entity.entityID)) continue;
            effect.shown[entity.entityID] =
                effect.pool.Spawn(FromGround(entity.position), FromYaw(entity.rotation), Faction::Neutral);
        }
        // Finds the first shown id that the model no longer has. At most one effect of each type
        // is removed in a frame, so the erasing never disturbs a running loop; if three of one
        // type vanish together, they go over three frames.
        const auto gone = std::ranges::find_if(effect.shown, [&](const auto& shown) {
            return std::ranges::find(entities, shown.first, &TempleEntity::entityID) == entities.end();
        });
        if (gone == effect.shown.end()) continue;
        effect.pool.DestroyInstance(gone->second);
        effect.shown.erase(gone);
    }
}

BATTLE_OBJECT(
    Temple, TempleModel, .controller = "temple:Base_Temple_Controller", .view = "temple:{id}_View",
    .id = [](const TempleModel& temple) { return TextOf(temple.templeId.GetValue()); });

}  // namespace Game
