// `CampView`: a camp of the jungle. While the player's hero fights its monsters, it shows how far they will follow him.
//
//     class CreepCampView : public CampView<CreepCampModel, CreepModel, ICreepCampView> { ... };
#pragma once

#include "battle/ClientGameManager.h"
#include "battle/views/UnitView.h"
#include "client/figures/RangeCircle.h"
#include "engine/audio/Sound.h"
#include "game/tables/GameModeData.h"

namespace Game {

template <class Model, class Monster, class ICamp>
class CampView : public PlacedView<Model>, public virtual ICamp {
public:
    CampState GetState() const override { return this->GetModel().state; }
    void Fields(Engine::FieldList& f) override {
        f.Optional("campTrigger", campTrigger).Optional("rangeAreaView", rangeAreaView);
    }

protected:
    /// In centimetres.
    virtual int GetCampRange() const = 0;
    virtual bool IsHome(int monsterId) const = 0;

    void OnInitialize() override {
        PlacedView<Model>::OnInitialize();
        if (rangeAreaView) rangeAreaView->SetRadius(float(GetCampRange()) * 0.01f);
        ShowRange(false);
        for (const auto& model : Application::Current()->GetModels()) Follow(model.get());
        Application::Current()->ModelRegistered.Add(this, [this](Game::Model& model) { Follow(&model); });
        if (campTrigger) campTrigger->Initialize(ObjectFilterFlag::Ksatriya, this->GetFaction(), GetCampRange());
        GameApplication::Current()->GetGlobalEventSystem().DamageEvent.Add(
            this, [this](IObject& unit, IObject* source, auto...) { OnDamaged(unit, source); });
    }
    void OnSpawned(int monsterId, std::string_view sound) {
        Follow(Application::Current()->GetModel(monsterId));
        if (const IView* view = Application::Current()->GetView(monsterId)) {
            Engine::Sound::Post(sound, view->GetTransform().GetObject());
        }
        this->SpawnedEvent.Raise();
    }

private:
    using AiState = std::remove_cvref_t<decltype(std::declval<Monster&>().aiState.GetValue())>;

    /// Listens to a monster of this camp. Safe to call more than once.
    void Follow(Game::Model* model) {
        auto* monster = Engine::As<Monster>(model);
        if (!monster || !IsHome(monster->GetObjectId())) return;
        monster->aiState.Changed.RemoveAll(this);
        monster->aiState.Changed.Add(this, &CampView::OnAiStateChanged);
    }
    void OnAiStateChanged(AiState state) {
        isAtRest = state == AiState::returning || state == AiState::die;
        if (isAtRest || state == AiState::camping) ShowRange(false);
        if (state == AiState::die) this->DeathEvent.Raise();
    }
    void OnDamaged(const IObject& unit, const IObject* source) {
        if (!source || isAtRest || !IsHome(unit.GetObjectId())) return;
        if (ClientGameManager::IsPlayersHero(source->GetObjectId())) ShowRange(true);
    }
    void ShowRange(bool on) {
        if (rangeAreaView) rangeAreaView->GetObject().SetActive(on);
    }

    Engine::Ref<Trigger> campTrigger;
    Engine::Ref<Client::RangeCircle> rangeAreaView;
    /// Whether the monster that changed its state last returns home or dies.
    bool isAtRest = false;
};

/// A camp whose boss comes back after a fixed time.
template <class Model, class Monster, class ICamp>
class BossCampView : public CampView<Model, Monster, ICamp> {
public:
    int GetNextSpawnTime() const override { return nextSpawnTime; }

protected:
    /// Seconds from the beginning of the match to the first one, and from one's death to the next.
    struct SpawnTimes {
        float start, interval;
    };
    virtual SpawnTimes GetSpawnTimes(GameModeId mode) const = 0;

    void OnInitialize() override {
        CampView<Model, Monster, ICamp>::OnInitialize();
        auto& state = this->GetModel().state;
        state.Changed.Add(this, &BossCampView::CountDown);
        // For players who join late: the first boss's time is known, but not when a later one died.
        if (state == CampState::Spawning) nextSpawnTime = ToMilliseconds(GetSpawnTimes(GetMode().GetId()).start);
        if (state == CampState::Respawning) CountDown(state);
    }

private:
    static BaseGameMode& GetMode() { return *GameApplication::Current()->GetGameMode(); }
    static int ToMilliseconds(float seconds) { return Engine::Truncate(seconds * 1000); }

    void CountDown(CampState state) {
        const SpawnTimes times = GetSpawnTimes(GetMode().GetId());
        if (state == CampState::Spawning) nextSpawnTime = GetMode().GetGameTime() + ToMilliseconds(times.start);
        if (state == CampState::Respawning) nextSpawnTime = GetMode().GetGameTime() + ToMilliseconds(times.interval);
    }

    int nextSpawnTime = 0;
};

}  // namespace Game
