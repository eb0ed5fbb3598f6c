/*
 * Makes a tab for each child that is a page, and shows the light only while this screen is on top.
 */
#include "menu/profile/ProfileTabs.h"

#include "foundation/MenuManager.h"

namespace Menu::Profile {

void ProfileTabs::Fields(Engine::FieldList& f) {
    f("ambience", ambience);  // first: it lies behind the others
    TabbedMenuController::Fields(f);
}

void ProfileTabs::CompletePlainly() {
    std::vector<std::string> tabs;
    for (const Engine::SceneObject* child : GetObject().GetChildren()) {
        if (child->Get<Foundation::ISubMenuController>()) tabs.push_back(child->GetName());
    }
    tabGroup->AddPlainTabs(tabs, "profile_tab");
}

void ProfileTabs::OnAwake() {
    constexpr float Faint = 0.35f;
    TabbedMenuController::OnAwake();
    ambience->SetStrength(Faint);
}

void ProfileTabs::OnFrame(float) {
    if (!canvas->IsEnabled()) return;
    const std::string top = Foundation::MenuManager::GetCurrentPath();
    // Only the part before the slash counts: "profile/history" gives "profile". Without a slash,
    // find returns npos and substr keeps the whole path.
    ambience->GetObject().SetActive(top.substr(0, top.find('/')) == GetPath());
}

}  // namespace Menu::Profile
