// `AchievementBox`: one of the badges that players show on their profiles, or the place for one.
#pragma once

#include "client/ids/AchievementId.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"

namespace Menu::Profile {

class AchievementBox : public Foundation::Tappable {
public:
    void SetData(Client::AchievementId id);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> achievementIcon;
    Engine::Ref<Engine::Text> achievementName;
};

}  // namespace Menu::Profile
