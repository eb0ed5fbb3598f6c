/*
 * Gives the karma page the player's own account, and adds buttons that open the guide and the
 * history.
 */
#include "menu/profile/karma/ProfileKarmaController.h"

#include "client/session/Account.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"

namespace Menu::Profile {

using Foundation::MenuManager;

FOUNDATION_PAGE("profile/karma", ProfileKarmaController);
ENGINE_SHEET(ProfileKarmaController,
             "_ / (glow+particle+karmaPoint+_):340 / (_ karmaBar:900 _) / ('@profile_karma'+_) / _ / "
             "(_ karmaHistoryButton'@profile_karmalog' guideButton'@profile_karmaguide'! _) / _");

void ProfileKarmaController::Fields(Engine::FieldList& f) {
    // Binds the base's fields too; without this call its number and bar would stay unset and
    // `OnShow` would fail on them.
    KarmaPage::Fields(f);
    f("guideButton", guideButton)("karmaHistoryButton", karmaHistoryButton);
}

void ProfileKarmaController::OnAwake() {
    guideButton->ButtonUp.Add(this, [] { MenuManager::Show("karmaguide"); });
    // That menu keeps the previous one visible, so this page stays behind it.
    karmaHistoryButton->ButtonUp.Add(this, [] { MenuManager::Show("karmahistory"); });
}

Engine::Task<KarmaPage::Account> ProfileKarmaController::LoadAccount() { return Client::SessionData::GetAccountInfo(); }

}  // namespace Menu::Profile
