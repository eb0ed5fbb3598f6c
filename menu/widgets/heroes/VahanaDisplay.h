// `VahanaDisplay`: shows a mount with a hero on its back. The player can turn it with a finger.
//
//     mountDisplay->Show(VahanaSkinId::VHN001);
//     mountDisplay->UpdateKsatriyaPreview(KsatriyaId::KSA005);
#pragma once

#include "game/ids/KsatriyaId.h"
#include "game/ids/VahanaSkinId.h"
#include "menu/widgets/heroes/ModelDisplay.h"

namespace Menu {

class VahanaDisplay : public ModelDisplay {
public:
    VahanaDisplay() : ModelDisplay({.width = 4.2f, .height = 5, .below = 2.04f}) { rotatableStartTime = 1; }

    void Show(Game::VahanaSkinId vahanaSkinId);
    void UpdateKsatriyaPreview(Game::KsatriyaId ksatriyaId);
    /// Scales the mount to the size of the hero.
    void UpdateVahanaSize();
    void Close();

protected:
    Engine::Transform* GetTurned() const override { return currentObject ? &GetStage().GetTransform() : nullptr; }

private:
    Engine::Ref<Engine::SceneObject> currentObject, currentKsatriyaObject;
    Game::VahanaSkinId currVahanaSkin = Game::VahanaSkinId::VHN000;
    Game::KsatriyaId currKsatriya = Game::KsatriyaId::NONE;
};

}  // namespace Menu
