// `BanPickDraftingSlot`: a player in a draft with bans, with his hero. It shows whether it is his turn.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

enum class PlayerPickingState : std::uint8_t { WaitingToPick, Picking, DonePicking };

class BanPickDraftingSlot : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// 0 for the first team, the blue one.
    void SetTeamColor(int team);
    /// -1 mirrors the background.
    void RotateBackground(int rotation);
    /// `shouldShow`: may the player know his hero?
    void SetData(const trivanta::services::room::model::SingleSlotStatus& slot, bool shouldShow);

    /// Looks empty until the player is known.
    void OnCreated() override;
    void SetPickingState(PlayerPickingState state);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> ksatriyaIcon, mantraIcon, background;
    Engine::Ref<Engine::Text> playerNameText, playerStateText;
    Engine::SpriteRef noMantraSprite, bluePassiveSprite, blueActiveSprite, redPassiveSprite, redActiveSprite;
    Engine::SpriteRef passiveSprite, activeSprite;  // the pictures of his team
    /// The material of heroes' names.
    std::string nameMaterial;
};

}  // namespace Menu::Match
