// `ComboDescriptionPanel`: describes what the last strokes of the player's hero do.
#pragma once

#include "engine/ui/Text.h"

namespace Game {

class KsatriyaView;

class ComboDescriptionPanel : public Engine::Component {
public:
    void UpdateComboPanel(KsatriyaView* view);
    void Show(bool on) { descriptionLabel->GetObject().SetActive(on); }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("descriptionLabel", descriptionLabel); }

private:
    Engine::Ref<Engine::Text> descriptionLabel;
};

}  // namespace Game
