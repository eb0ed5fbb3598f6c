/*
 * Turns a table of rows into buttons that open menus. ListMenuEntries must come first, since
 * GiveRoutes looks the children up by the same names to give them path and addition;
 * BindMenuEntries then leads their ButtonUp to OpenMenu.
 */
#include "menu/shell/home/MenuEntry.h"

#include "client/analytics/DataCollection.h"
#include "foundation/MenuManager.h"

namespace Menu::Shell {

ENGINE_COMPONENT(MenuEntry);
ENGINE_COMPONENT(MenuEntryView);

void MenuEntry::Fields(Engine::FieldList& f) {
    f.Beside<MenuEntryView>();
    TabButton::Fields(f);
}

void ListMenuEntries(Engine::FieldList& f, std::span<const MenuEntryRow> rows) {
    for (const MenuEntryRow& row : rows) f.Child<MenuEntry>(row.name);
}

void GiveRoutes(Engine::SceneObject& object, std::span<const MenuEntryRow> rows) {
    for (const MenuEntryRow& row : rows) {
        auto* const entry = object.Find(row.name);
        // A row whose button isn't in this object is skipped, its addition too.
        if (!entry) continue;
        entry->Get<MenuEntry>()->SetPath(row.route);
        if (row.addition) entry->Add(row.addition());
    }
}

void BindMenuEntries(Engine::Component& owner) {
    for (auto* tab : owner.FindAllBelow<Foundation::TabButton>(true)) tab->ButtonUp.Add(&owner, &OpenMenu);
}

void OpenMenu(const std::string& path) {
    Client::DataCollection::AccessMenu(path);
    Foundation::MenuManager::Show(path);
}

}  // namespace Menu::Shell
