/*
 * Shows one achievement as an icon and a localized name, both looked up from its id alone. Fields
 * calls the base first, so that what Tappable binds is kept beside the two fields added here.
 */
#include "menu/profile/AchievementBox.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Profile {

ENGINE_COMPONENT(AchievementBox);
ENGINE_SHEET(AchievementBox, "190x210 achievementIcon / achievementName:64");

void AchievementBox::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("achievementIcon", achievementIcon)("achievementName", achievementName);
}

void AchievementBox::SetData(Client::AchievementId id) {
    using namespace Client;
    achievementIcon->SetSprite(ClientResourceManager::LoadAchievementIconSprite(id));
    achievementName->SetText(LocalizedData::GetAchievementString(id, LocalizedParameter::Name));
}

}  // namespace Menu::Profile
