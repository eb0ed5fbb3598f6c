// `DetailedStatusPanel`: a page over the battle with all that the player's hero is and can: his figures, which change
// while it is open, his skills and his combo. `DetailedStatusButton` opens it.
#pragma once

#include <array>

#include "battle/hud/Page.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Game {

class KsatriyaView;

class DetailedStatusPanel : public Page {
public:
    void Open();
    void Close();
    void Hide() override { Close(); }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void UpdateStatusPanel();
    void ShowFigure(std::size_t row, float value);
    void ComboInfoButtonUp();
    void StatusInfoButtonUp();
    void SelectPage(bool isStatus);

    struct Row;
    static const Row rows[14];

    Engine::Ref<Engine::SceneObject> statusCanvas, comboStatusGroup, statusCharacterGroup, detailsChangeButtonGroup;
    Engine::Ref<Engine::Text> ksatriyaName, skillResourceLabel, skillResourceRegenLabel, comboInfoText, statusInfoText;
    std::array<Engine::Ref<Engine::Text>, 14> values;
    Engine::SpriteRef activeInfoSprite, passiveInfoSprite;
    Engine::Ref<Foundation::Button> showButton, hideButtonLeft, hideButtonRight, hideButtonRight2;
    Engine::Ref<Foundation::Button> comboInfoButton, statusInfoButton;
    Engine::Color activeTextColor{1, 0.84f, 0.45f, 1}, passiveTextColor{0.69f, 0.69f, 0.69f, 1};

    Engine::Ref<KsatriyaView> ksatriyaView;
    Engine::Subscriptions hero;
    bool isOpened = false, isStatusView = true;
};

}  // namespace Game
