// `MilestoneProgress`: shows how many of the beginners' milestones the player has claimed.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Rewards {

class MilestoneProgress : public Engine::Component {
public:
    void Show(int claimed, int count);
    void Hide();

    void Fields(Engine::FieldList& f) override { f("progressText", progressText)("progressImage", progressImage); }

private:
    Engine::Ref<Engine::Text> progressText;
    Engine::Ref<Engine::Image> progressImage;
};

}  // namespace Menu::Rewards
