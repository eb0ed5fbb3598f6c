#include "menu/shell/home/MenuBar.h"

#include "engine/ui/Sheet.h"
#include "menu/shell/home/MenuEntry.h"

namespace Menu::Shell {

ENGINE_COMPONENT(MenuBar);
ENGINE_SHEET(MenuBar,
             "@bar [ksatriyaButton'@home_ksatriya' preparationButton'@home_preparation' yantraButton'@home_yantra' "
             "shopButton'@home_shop' inventoryButton'@home_inventory' guildButton'@home_guild' "
             "socialButton'@home_social' leaderboardButton'@home_leaderboard']");

namespace {

constexpr MenuEntryRow Entries[] = {
    {"ksatriyaButton", "ksatriya"}, {"preparationButton", "preparation"}, {"yantraButton", "yantra"},
    {"shopButton", "generalshop"},  {"inventoryButton", "inventory"},     {"guildButton", "guild"},
    {"socialButton", "social"},     {"leaderboardButton", "leaderboard"},
};

}  // namespace

bool IsHome(const std::string& path) { return path.empty() || path == "happyhourguide"; }

void MenuBar::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>();
    ListMenuEntries(f, Entries);
}

void MenuBar::CompletePlainly() { GiveRoutes(GetObject(), Entries); }

void MenuBar::OnCreated() {
    canvas = Get<Engine::Canvas>();
    transitionState = &GetObject().Add<Foundation::TransitionState>();
    BindMenuEntries(*this);
}

void MenuBar::OnMenuChanged(const std::string& path) { Forget(IsHome(path) ? Show() : Hide()); }

void MenuBar::SetSeen(bool seen) {
    for (Engine::SceneObject* child : GetObject().GetChildren()) child->SetActive(seen);
    canvas->SetEnabled(seen);
}

Engine::Task<> MenuBar::Show() {
    const Engine::Ref self(this);
    SetSeen(true);
    co_await transitionState->In();
    if (self) Settle();
}

Engine::Task<> MenuBar::Hide() {
    const Engine::Ref self(this);
    canvas->SetTakesTouches(false);
    co_await transitionState->Out();
    if (self) Settle();
}

void MenuBar::Settle() {
    if (transitionState->ShouldActive()) {
        canvas->SetTakesTouches(true);
    } else if (!transitionState->IsLeaving()) {
        SetSeen(false);
    }
}

}  // namespace Menu::Shell
