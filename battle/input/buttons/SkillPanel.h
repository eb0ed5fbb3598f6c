// `SkillPanel`: describes a skill of a hero: its traits, its level, what it does and costs.
#pragma once

#include <vector>

#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "game/ids/SkillId.h"

namespace Game {

class KsatriyaView;

class SkillPanel : public Engine::Component {
public:
    void SetPlayerData(SkillId skillId, int level, const KsatriyaView& view);
    void Fields(Engine::FieldList& f) override;

private:
    void ShowTraits(SkillId skillId);

    Engine::Ref<Engine::Text> nameLabel, descriptionLabel, cooldownLabel, resourceCostLabel;
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::ScrollRect> scrollList;
    Engine::Ref<Engine::SceneObject> skillTraitParent;
    Engine::Ref<Engine::Image> skillTraitTemplate;
    std::vector<Engine::Ref<Engine::Image>> skillTraits;
};

}  // namespace Game
