// `ConfirmMatchSlot`: one of the ten players of a match that was found: without a name, and ready or not.
#pragma once

#include "engine/scene/Component.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "services/schemas/LobbyServiceModel.fwd.h"

namespace Menu::Match {

class ConfirmMatchSlot : public Engine::Component {
public:
    void SetMatchPlayerData(const trivanta::services::lobby::model::MatchAcceptData& data);
    void ForceReadySlot() { SetReady(true); }
    /// Looks empty until the player is known.
    void Clear();

    void OnCreated() override { Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    void SetReady(bool isReady);

    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> avatarFrame;
    Engine::Ref<Engine::Image> readyIcon;
    Engine::Ref<Engine::SceneObject> notReady, ownHighlight;
};

}  // namespace Menu::Match
