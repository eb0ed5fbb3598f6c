// `DraftingSlot`: a player of the own team while all choose at once, with his hero and whether the choice is final.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

using SingleSlotStatus = trivanta::services::room::model::SingleSlotStatus;

/// The player's name, or the name that bots have.
std::string GetPlayerName(const SingleSlotStatus& slot);

class DraftingSlot : public Engine::Component {
public:
    virtual void SetData(const SingleSlotStatus& slot) = 0;
};

/// Shows the hero and the mantra.
class BlindPickDraftingSlot : public DraftingSlot, public Engine::IPlainTemplate {
public:
    void SetData(const SingleSlotStatus& slot) override;

    /// Looks empty until the player has chosen.
    void OnCreated() override;

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> ksatriyaIcon, mantraIcon, border;
    Engine::Ref<Engine::SceneObject> mantraObject;
    Engine::SpriteRef selfBorder, teamBorder, noPickOverlay;
};

/// Also shows the hero's role and the player's name.
class DetailedBlindPickDraftingSlot : public BlindPickDraftingSlot {
public:
    void SetData(const SingleSlotStatus& slot) override;

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowPlayer(const SingleSlotStatus& slot);

    Engine::Ref<Engine::Text> playerName, playerRegion, roleText;
    Engine::Ref<Engine::Image> roleIcon;
    bool playerInfoInitialized = false;
};

}  // namespace Menu::Match
