// `BanPickTopPanel`: shows the phase of a draft with bans, and whose turn it is.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "menu/match/drafting/DraftingPhase.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

class BanPickTopPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// `isPlayersTurn`: whether he has to ban or to pick a hero now.
    void SetData(const trivanta::services::room::model::ResultDraftingMode& draft, bool isPlayersTurn);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> draftingStatus;
    Engine::Ref<Engine::Image> progressionBar, pickIcon, stratIcon;
    Engine::SpriteRef pickActive, stratActive;
    std::optional<DraftingPhase> currentPhase;
    bool wasPlayersTurn = false;
};

}  // namespace Menu::Match
