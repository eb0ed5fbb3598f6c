// `SkillLevelBox`: shows a skill's level as a bar with a part for each level.
#pragma once

#include "engine/ui/Image.h"

namespace Game {

class SkillLevelBox : public Engine::Component {
public:
    int GetLevelCount() const { return levelCount; }
    void SetLevel(int level) { levelBar->SetFillAmount(static_cast<float>(level) / static_cast<float>(levelCount)); }

    void Fields(Engine::FieldList& f) override { f("levelBar", levelBar)("levelCount", levelCount); }

private:
    Engine::Ref<Engine::Image> levelBar;
    int levelCount = 1;
};

}  // namespace Game
