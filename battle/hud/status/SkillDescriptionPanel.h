// `SkillDescriptionPanel`: describes the skills of the player's hero, as they are at his level.
#pragma once

#include <vector>

#include "battle/input/buttons/SkillPanel.h"

namespace Game {

class SkillDescriptionPanel : public Engine::Component {
public:
    void UpdateSkillPanel(KsatriyaView* view);
    void Show(bool on);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<SkillPanel>> skillPanels;
};

}  // namespace Game
