// `AchievementListItem`: a badge that players can choose.
#pragma once

#include "menu/profile/AchievementBox.h"

namespace Menu::Profile {

class AchievementListItem : public AchievementBox {
public:
    void SetSelected(bool on) { selectedFrame->SetActive(on); }
    void Fields(Engine::FieldList& f) override {
        AchievementBox::Fields(f);
        f("selectedFrame", selectedFrame);
    }

private:
    Engine::Ref<Engine::SceneObject> selectedFrame;
};

}  // namespace Menu::Profile
