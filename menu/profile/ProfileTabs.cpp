#include "menu/profile/ProfileTabs.h"

namespace Menu::Profile {

using Foundation::TabbedMenuController;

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
    SetAmbience(false);
}

void ProfileTabs::OnAwake() {
    constexpr float Faint = 0.35f;
    TabbedMenuController::OnAwake();
    ambience->SetStrength(Faint);
}

void ProfileTabs::OnShown(const std::string& path, const Foundation::ScreenData& data) {
    SetAmbience(true);
    TabbedMenuController::OnShown(path, data);
}
void ProfileTabs::OnUnhidden(const std::string& path) {
    SetAmbience(true);
    TabbedMenuController::OnUnhidden(path);
}
void ProfileTabs::OnHiding(const std::string& path) {
    SetAmbience(false);
    TabbedMenuController::OnHiding(path);
}
void ProfileTabs::OnHidden(const std::string& path) {
    SetAmbience(false);
    TabbedMenuController::OnHidden(path);
}
void ProfileTabs::OnClosing(const std::string& path) {
    SetAmbience(false);
    TabbedMenuController::OnClosing(path);
}
void ProfileTabs::OnClosed(const std::string& path) {
    SetAmbience(false);
    TabbedMenuController::OnClosed(path);
}

}  // namespace Menu::Profile
