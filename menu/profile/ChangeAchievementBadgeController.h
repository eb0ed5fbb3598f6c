// `ChangeAchievementBadgeController`: the popup in which players choose a badge for their profile. Opened by
// `ChooseAchievementBadge` (ProfileChoices.h).
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "menu/profile/AchievementListItem.h"

namespace Menu::Profile {

class ChangeAchievementBadgeController : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void Select(Client::AchievementId id);
    void Describe(Client::AchievementId id);

    Engine::Ref<AchievementListItem> itemTemplate;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::Text> achievementName, achievementDesc;
    Engine::Ref<Foundation::Button> changeButton, closeButton;
    Foundation::KeyedRows<Client::AchievementId, AchievementListItem> listItems;
};

}  // namespace Menu::Profile
