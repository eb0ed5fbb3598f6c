// `SkillInfo`: tells of a skill while the player holds its button.
#pragma once

#include <optional>

#include "engine/ui/Text.h"
#include "game/ids/SkillId.h"

namespace Game {

class KsatriyaView;

class SkillInfo : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    void SetPlayerData(SkillId skillId, int level, const KsatriyaView* view);
    /// `higher`: above its usual place, for what mustn't be covered there.
    void Show(float higher = 0);
    void Hide() { GetObject().SetActive(false); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> nameLabel, levelLabel, cooldownLabel, resourceCostLabel, descriptionLabel;
    std::optional<Engine::Vec2> usualPlace;
};

}  // namespace Game
