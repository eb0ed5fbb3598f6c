// `SkillInfo`: tells of a skill while the player holds its button.
#pragma once

#include "engine/ui/Text.h"
#include "game/ids/SkillId.h"

namespace Game {

class KsatriyaView;

class SkillInfo : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    void SetPlayerData(SkillId skillId, int level, const KsatriyaView* view);
    void Show();
    void Hide() { GetObject().SetActive(false); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> nameLabel, levelLabel, cooldownLabel, resourceCostLabel, descriptionLabel;
};

}  // namespace Game
