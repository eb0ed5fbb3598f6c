// The views of the jungle: creeps, the raksasa and the yaksa, and the camps that they live in.
#include <algorithm>

#include "battle/views/UnitView.h"
#include "engine/audio/Sound.h"
#include "game/units/Boss.h"
#include "game/units/Camp.h"
#include "game/units/Creep.h"

namespace Game {

// The bases after the model each add one behaviour. The class itself supplies just the motion and
// the height for buffs.
class CreepView : public UnitView<CreepModel, ComesIntoSight, FadesInBushes, ActsOut, Follows, Sinks, ShowsHp,
                                  ShowsBuffs, ShowsHits> {
public:
    float GetOverheadBuffHeight() const override { return 2; }

protected:
    const UnitMotion& GetMotion() const override { return CreepMotion; }
};
ENGINE_COMPONENT(CreepView);

// What both bosses share. They move by the same BossMotion and differ in their models.
template <class Model>
class BossView : public UnitView<Model, ComesIntoSight, ActsOut, Follows, Sinks, ShowsHp, ShowsHits> {
protected:
    const UnitMotion& GetMotion() const override { return BossMotion; }
};
class RaksasaView : public BossView<RaksasaModel> {};
ENGINE_COMPONENT(RaksasaView);
class YaksaView : public BossView<YaksaModel> {};
ENGINE_COMPONENT(YaksaView);

/// Says who lives here, as the server tells it.
template <class Model, class ICamp>
class CampView : public PlacedView<Model>, public virtual ICamp {
public:
    // The base depends on a template parameter, so GetModel is found only through `this`.
    CampState GetState() const override { return this->GetModel().state; }

protected:
    // Plays at the unit's own object, not at the camp. A unit without a view stays silent.
    void PlayRespawn(int objectId, std::string_view event) {
        if (const IView* view = Application::Current()->GetView(objectId)) {
            Engine::Sound::Post(event, view->GetTransform().GetObject());
        }
    }
};

class CreepCampView : public CampView<CreepCampModel, ICreepCampView> {
public:
    void CreepSpawned(int creepId) override {
        std::vector<int>& creeps = GetModel().creepObjectIds;
        // Being told twice of the same creep leaves one entry in the list.
        if (!std::ranges::count(creeps, creepId)) creeps.push_back(creepId);
        // The id is kept even if the creep's model can't be found. Only the sound, whose name
        // contains the creep's, is left out then.
        const auto* creep = Engine::As<CreepModel>(Application::Current()->GetModel(creepId));
        if (creep) PlayRespawn(creepId, fmt::format("Play_{}_Respawn", NameOf(creep->creepId)));
    }
};
ENGINE_COMPONENT(CreepCampView);

class RaksasaCampView : public CampView<RaksasaCampModel, IRaksasaCampView> {
public:
    // The camp holds a single id, so a new raksasa replaces the one before.
    void RaksasaSpawned(int raksasaId) override {
        GetModel().raksasaId = raksasaId;
        PlayRespawn(raksasaId, "Play_Raksasha_Respawn");
    }
};
ENGINE_COMPONENT(RaksasaCampView);

class YaksaCampView : public CampView<YaksaCampModel, IYaksaCampView> {
public:
    // As with the raksasa, the latest id replaces the old one before the sound looks for its view.
    void YaksaSpawned(int yaksaId) override {
        GetModel().yaksaId = yaksaId;
        PlayRespawn(yaksaId, "Play_Yaksha_Respawn");
    }
};
ENGINE_COMPONENT(YaksaCampView);

}  // namespace Game
