// The hero's eagle lets the player see farther in the direction of his shots.
#include "battle/ClientGameManager.h"
#include "battle/views/abilities/SkillView.h"
#include "battle/views/world/GameCamera.h"

namespace Game {

// Moves the camera back and ahead while the player's own hero casts, and returns it when the shots
// are over. CreateCastingEffect sets both camera offsets, and ResetCamera undoes them on the
// owner's death, at the end of the shot-count buff, or when one of four hindering buffs comes
// before it. isSkillActive tells whether the shot-count buff is on.
class SKI02303View : public SkillView {
public:
    void Fields(Engine::FieldList& f) override {
        SkillView::Fields(f);
        f.Optional("zoomOutDistance", zoomOutDistance);
    }

protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        if (auto* mortal = Engine::As<IDeathView>(GetOwner())) mortal->Death.Add(this, &SKI02303View::ResetCamera);
    }
    void CreateCastingEffect(const Engine::Vec3&, const Engine::Quat&) override {
        constexpr float LookAhead = 8;
        const auto camera = FindCamera();
        if (!camera) return;
        // Normalized first, so the length of the direction doesn't matter: (0, 3) gives (0, 8).
        const Engine::Vec2 ahead = Normalize(GetModel().direction.GetValue()) * LookAhead;
        camera->ZoomOut(zoomOutDistance);
        camera->ZoomFront(ahead);
    }
    void BuffApplied(const Buff& buff) override {
        using enum BuffType;
        const BuffType type = buff.buffType;
        if (type == Stun || type == OrderedMovement || type == Silence || type == Banish) {
            // Before the shot-count buff has come, its removal can't bring the camera back, so
            // these buffs do. Afterwards the camera stays out until BuffRemoved.
            if (!isSkillActive) ResetCamera();
        } else if (buff.buffId == BuffId::SKI02313_ShotCount) {
            isSkillActive = true;
        }
    }
    void BuffRemoved(const Buff& buff) override {
        if (buff.buffId != BuffId::SKI02313_ShotCount) return;
        isSkillActive = false;
        ResetCamera();
    }

private:
    /// None for other players' heroes.
    Engine::Ref<GameCamera> FindCamera() const {
        return ClientGameManager::IsPlayersHero(GetModel().ownerId) ? GameCamera::Current() : nullptr;
    }
    void ResetCamera() {
        const auto camera = FindCamera();
        if (!camera) return;
        camera->ZoomBack();
        camera->ZoomFront({0, 0});
    }

    float zoomOutDistance = 10;
    bool isSkillActive = false;
};
OWN_ABILITY_VIEW(SKI02303View);

}  // namespace Game
