// `KsatriyaDisplay`: shows the model of a hero in one of its skins. It plays an entrance, and can then be turned with a
// finger.
//
//     ksatriyaDisplay->Show(KsatriyaSkinId::KSA001_01, part1, part2, part3);     // 0 for none
//     ksatriyaDisplay->Show(KsatriyaId::KSA005);                                  // its first skin; NONE for nobody
//
// The screen around it tells it when it hides, comes back and closes. In a sheet: "ksatriyaDisplay:1".
#pragma once

#include <span>

#include "engine/animation/Animator.h"
#include "engine/audio/Sound.h"
#include "engine/core/RequestNumber.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "menu/widgets/heroes/KsatriyaModel.h"
#include "menu/widgets/heroes/ModelDisplay.h"

namespace Menu {

class KsatriyaDisplay : public ModelDisplay {
public:
    KsatriyaDisplay() : KsatriyaDisplay({.width = 2.3f, .height = 3.4f, .below = 0.6f}) {}

    void Show(Game::KsatriyaId ksatriyaId) { Show(Game::KsatriyaSkinId(static_cast<int>(ksatriyaId) * 100)); }
    /// If the skin is shown already, only its parts change.
    void Show(Game::KsatriyaSkinId ksatriyaSkinId, int skinPart1 = 0, int skinPart2 = 0, int skinPart3 = 0);
    /// With the parts that the player wears, and with the skin's own where he wears none.
    void ShowWorn(Game::KsatriyaSkinId ksatriyaSkinId, std::span<const int> parts);
    /// Lets the hero make its entrance again.
    void Reshow();
    void Hide();
    void Unhide() { GetObject().SetActive(true); }
    void Close();

    Game::KsatriyaSkinId GetSkin() const { return currentSkin; }

    void OnDestroyed() override { StopSounds(); }
    void Fields(Engine::FieldList& f) override;

protected:
    explicit KsatriyaDisplay(const Room& room) : ModelDisplay(room) {}

    Engine::Transform* GetTurned() const override { return currentObject ? &currentObject->GetTransform() : nullptr; }

private:
    void Enter();
    void RemoveModel();
    void PlaySounds();
    void StopSounds();
    /// Uses the model's own camera during the entrance, and then the display's.
    Engine::Task<void> SetActiveCamera();

    Engine::Ref<Engine::Camera> ksatriyaCamera;
    Engine::Ref<KsatriyaCameraDisplay> ksatriyaSpecialCamera;
    Engine::Ref<Engine::SceneObject> currentObject;
    Game::KsatriyaSkinId currentSkin = Game::KsatriyaSkinId::NONE;
    float displayAnimationTime = 0;
    Engine::PlayingId sfx = 0, va = 0;
    Engine::RequestNumber entrances;
};

}  // namespace Menu
