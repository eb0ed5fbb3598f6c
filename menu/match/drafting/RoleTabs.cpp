/*
 * Lays out a row of tabs, one for all heroes followed by one for each role, and gives each its
 * path and either a text or an icon.
 */
#include "menu/match/drafting/RoleTabs.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"
#include "game/Role.h"

namespace Menu::Match {

ENGINE_COMPONENT(RoleTab);
ENGINE_SHEET(RoleTab, "102x88 roleIcon+allText'@battledrafting_all'");
ENGINE_COMPONENT(RoleTabs);
ENGINE_SHEET(RoleTabs, "{tabs}");

void RoleTab::Fields(Engine::FieldList& f) {
    TabButton::Fields(f);
    f("roleIcon", roleIcon)("allText", allText);
}

void RoleTabs::Fields(Engine::FieldList& f) {
    // One more than there are roles. CompletePlainly relies on this count, as it steps through
    // `tabs` without a check.
    f("tabs", tabs, 1 + static_cast<int>(Engine::ValuesOf<Game::Role>().size()));
}

void RoleTabs::CompletePlainly() {
    tabs.front()->SetPath(All);
    tabs.front()->roleIcon->GetObject().SetActive(false);
    // Place 0 belongs to All, so the roles start at 1.
    std::size_t next = 1;
    for (const Game::Role role : Engine::ValuesOf<Game::Role>()) {
        RoleTab& tab = *tabs[next++];
        tab.SetPath(TextOf(role));
        tab.roleIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/roleicon", NameOf(role)));
        tab.allText->GetObject().SetActive(false);
    }
}

}  // namespace Menu::Match
