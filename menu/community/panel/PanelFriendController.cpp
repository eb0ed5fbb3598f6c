/*
 * Switches between the pages of the friend panel. The pages are found among the children, and a
 * chosen tab leads to ChangeCategory, which closes them all and shows the one whose path equals
 * the category. ClosePanel also serves when the whole panel closes, and checks the picture files
 * of the page being left.
 */
#include "menu/community/panel/PanelFriendController.h"

#include "client/settings/NonPersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "menu/community/panel/PanelLists.h"

namespace Menu::Community {

ENGINE_COMPONENT(PanelFriendController);
ENGINE_SHEET(PanelFriendController, "[tabGroup / (friend+guild+nearby):1]");

void PanelFriendController::OnCreated() {
    // Pages are recognised by their interface, so a further child page needs no entry here.
    for (Engine::SceneObject* child : GetObject().GetChildren()) {
        if (auto* page = child->Get<Foundation::IWidgetSubMenu>()) subMenus.emplace_back(page);
    }
    tabGroup->TabSelected.Add(this, &PanelFriendController::ChangeCategory);
}

void PanelFriendController::ChangeCategory(const std::string& category) {
    tabGroup->SetSelected(category);
    // Must come before the assignment below, because ClosePanel empties `currSelectedCategory`.
    ClosePanel();
    currSelectedCategory = category;
    for (const auto& page : subMenus) {
        if (page->GetPath() == category) page->Show(category, {});
    }
}

void PanelFriendController::ClosePanel() {
    for (const auto& page : subMenus) page->Close(page->GetPath());
    // Taking the name and emptying it in one step means that a second ClosePanel in a row checks
    // no pictures again.
    const std::string left = std::exchange(currSelectedCategory, {});
    using enum Client::ProfilePictureFileNameType;
    if (left == "friend") Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Friend);
    if (left == "guild") Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Guild);
}

void PanelFriendController::MenuChanged(const std::string& path) {
    // Goes to closed pages too, so that they know the current menu when they are shown later.
    for (const auto& page : subMenus) page->MenuChanged(path);
}

void PanelFriendController::CompletePlainly() {
    tabGroup->AddPlainTabs({"friend", "guild", "nearby"}, "friendlist_tab");
}

void PanelFriendController::Fields(Engine::FieldList& f) {
    f.Beside<Foundation::TransitionFade>()("tabGroup", tabGroup);
    f.Child<PanelFriendListController>("friend").Child<PanelGuildListController>("guild");
    f.Child<PanelNearbyListController>("nearby");
}

}  // namespace Menu::Community
