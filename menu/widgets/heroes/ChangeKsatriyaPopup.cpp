// `ChangeKsatriyaPopup`: lets the player choose one of the released heroes, with a column for each role. Opened by
// `ChooseKsatriya` (Questions.h).
#include <set>

#include "client/ClientResourceManager.h"
#include "client/session/Heroes.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "game/Role.h"
#include "game/tables/KsatriyaData.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/heroes/KsatriyaButton.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu {

using namespace Engine;
using Game::KsatriyaData, Game::KsatriyaId, Game::Role;

// One column of the popup: the icon and name of a role, above the object that receives the buttons
// of its heroes.
class RoleColumn : public Component {
public:
    void SetRole(const std::string& role);
    SceneObject* GetHolder() const { return ksatriyaParent.Get(); }

    void Fields(FieldList& f) override {
        f("roleIcon", roleIcon)("roleName", roleName)("ksatriyaParent", ksatriyaParent);
    }

private:
    Ref<Image> roleIcon;
    Ref<Text> roleName;
    Ref<SceneObject> ksatriyaParent;
};

// A popup whose result is the chosen hero, or NONE after a cancel. OnShow labels the columns and
// starts the reading; AddButtons then waits for the released heroes and puts a button for each
// into the column of its role.
class ChangeKsatriyaPopup : public Foundation::Popup<Game::KsatriyaId> {
public:
    void Fields(FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Task<void> AddButtons();

    Ref<Foundation::Button> cancelButton;
    Ref<KsatriyaButton> buttonPrefab;
    /// In the order of the roles.
    std::vector<Ref<RoleColumn>> buttonParents;
    // Heroes that already have a button. While it is empty, AddButtons has nothing on display yet,
    // and it tells the busy sign so.
    std::set<Game::KsatriyaId> heroes;
    Ref<Foundation::Busy> loading;
    Reading reading;
};

ENGINE_COMPONENT(RoleColumn);
ENGINE_SHEET(RoleColumn, "(roleIcon:44 roleName _) / ksatriyaParent / _");
FOUNDATION_POPUP("changeksatriya", ChangeKsatriyaPopup);
ENGINE_SHEET(ChangeKsatriyaPopup,
             "1856x684 (#'@changeksatriya_title' _ cancelButton'@common_cancel') / "
             "(buttonParents0:270 buttonParents1:270 buttonParents2:270 buttonParents3:270 buttonParents4:270 "
             "buttonParents5!:270) / _");

Task<KsatriyaId> ChooseKsatriya() { return Foundation::MenuManager::ShowPopup<KsatriyaId>("changeksatriya"); }

void RoleColumn::SetRole(const std::string& role) {
    roleIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/roleicon", role));
    roleName->SetText(Client::Translate(role));
}

void ChangeKsatriyaPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    const auto roles = static_cast<int>(ValuesOf<Role>().size());
    // The number of columns follows the values of Role, but the sheet names its columns one by
    // one, so a change of Role concerns both.
    f("cancelButton", cancelButton)("buttonParents", buttonParents, roles)("loading", loading);
    f.Template("buttonPrefab", buttonPrefab);
}

void ChangeKsatriyaPopup::OnShow(const Foundation::ScreenData&) {
    cancelButton->ButtonUp.Add(this, [this] { Finish(KsatriyaId::NONE); });
    // Columns count from 0 and roles from 1, so column 0 shows Role(1).
    for (std::size_t i = 0; i < buttonParents.size(); ++i) buttonParents[i]->SetRole(TextOf(Role(i + 1)));
    reading.Begin([this] { return AddButtons(); });
}

Task<void> ChangeKsatriyaPopup::AddButtons() {
    const auto busy = loading->Begin(heroes.empty());
    const auto released = co_await Client::SessionData::GetReleasedKsatriya();
    // Leaves before reading.End(), so a failed answer does not count as the end of the reading.
    if (!released) co_return;
    reading.End();
    for (const auto& each : *released) {
        const auto hero = KsatriyaId(each.ksatriya_id());
        const auto role = ParseEnum<Role>(KsatriyaData::GetString(hero, Game::Flavor::Role));
        // Role 1 belongs in column 0. An unknown role gets the number of columns, which is one
        // past the last, and the next check skips it. A role of 0 would wrap round to a huge
        // number and be skipped too.
        const std::size_t column = role ? static_cast<std::size_t>(*role) - 1 : buttonParents.size();
        // The insertion fails for a hero who is in the set, so neither a repeated entry nor a
        // second run adds another button. The column is checked first, so a hero without a column
        // is not recorded.
        if (column >= buttonParents.size() || !heroes.insert(hero).second) continue;
        const Ref<KsatriyaButton> button = Instantiate(buttonPrefab, buttonParents[column]->GetHolder());
        button->SetData(hero);
        button->KsatriyaSelected.Add(this, [this](KsatriyaId id) { Finish(id); });
    }
}

}  // namespace Menu
