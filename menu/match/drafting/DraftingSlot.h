// `DraftingSlot`: one player of the own team while all choose at once: whom he plays, and whether that is settled.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

using SingleSlotStatus = trivanta::services::room::model::SingleSlotStatus;

/// As it stands, or what a computer is called.
std::string GetPlayerName(const SingleSlotStatus& slot);

class DraftingSlot : public Engine::Component {
public:
    virtual void SetData(const SingleSlotStatus& slot) = 0;
};

/// Hero and mantra.
class BlindPickDraftingSlot : public DraftingSlot, public Engine::IPlainTemplate {
public:
    void SetData(const SingleSlotStatus& slot) override;

    /// Nobody has chosen yet.
    void OnCreated() override;

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> ksatriyaIcon, mantraIcon, border;
    Engine::Ref<Engine::SceneObject> mantraObject;
    Engine::SpriteRef selfBorder, teamBorder, noPickOverlay;
};

/// A slot with the hero's role, and who it is that plays him.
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
