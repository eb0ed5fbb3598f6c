// `MenuEntry`: a button of the home screen that opens the menu whose route is its path. The row, the bar and the side
// panel hold one for each menu that they lead to:
//
//     constexpr MenuEntryRow Entries[] = {{"socialButton", "social"},          // the icon follows from the name
//                                         {"inboxButton", "inbox", &Engine::GetClass<InboxNotification>}, ...};
//     ListMenuEntries(f, Entries);                                             // in Fields
//     GiveRoutes(GetObject(), Entries);                                        // in CompletePlainly
//     BindMenuEntries(*this);                                                  // in OnCreated, artists' tabs too
//
// Its place and its word stand in the sheet above the rows: "newsButton'@home_news':320".
#pragma once

#include <span>

#include "foundation/PlainView.h"
#include "foundation/TabGroup.h"

namespace Menu::Shell {

class MenuEntry : public Foundation::TabButton {
public:
    void Fields(Engine::FieldList& f) override;
};

/// The look of a button that can't be selected, like that of an ordinary button.
class MenuEntryView : public Foundation::PlainView {
public:
    using PlainView::SetView;
    void SetView(bool, bool active, bool pressed) override { PlainView::SetView(active, pressed); }
};

struct MenuEntryRow {
    const char* name;
    const char* route;
    /// A component for the button besides its view: a badge, or a lock.
    const Engine::ClassInfo& (*addition)() = nullptr;
};

void ListMenuEntries(Engine::FieldList& f, std::span<const MenuEntryRow> rows);
void GiveRoutes(Engine::SceneObject& object, std::span<const MenuEntryRow> rows);
/// Lets every tab button below `owner` open its route, also those that are hidden now.
void BindMenuEntries(Engine::Component& owner);

/// Opens a menu from the home screen, and tells the analytics.
void OpenMenu(const std::string& path);

}  // namespace Menu::Shell
