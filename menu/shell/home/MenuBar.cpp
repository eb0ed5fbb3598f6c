// `MenuBar`: the buttons to the main menus, seen on the home screen alone.
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "menu/shell/home/FeatureGates.h"
#include "menu/shell/home/HomeBadges.h"
#include "menu/shell/home/MenuEntry.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

// The table `BarEntries` ties the buttons to their menus and is used twice: to declare the fields
// and to give out routes. `OnCreated` then binds the entries.
class MenuBar : public HomeWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override { Forget(IsHome(path) ? Show() : Hide()); }
    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
};

ENGINE_COMPONENT(MenuBar);
ENGINE_SHEET(MenuBar,
             "@bar [ksatriyaButton'@home_ksatriya' preparationButton'@home_preparation' yantraButton'@home_yantra' "
             "shopButton'@home_shop' inventoryButton'@home_inventory' guildButton'@home_guild' "
             "socialButton'@home_social' leaderboardButton'@home_leaderboard']");

namespace {

// A row holds the button's name, the menu that it leads to and, optionally, the class of its
// badge. The names must match those in the sheet above.
constexpr MenuEntryRow BarEntries[] = {
    {"ksatriyaButton", "ksatriya"},   {"preparationButton", "preparation"},
    {"yantraButton", "yantra"},       {"shopButton", "generalshop"},
    {"inventoryButton", "inventory"}, {"guildButton", "guild", &Engine::GetClass<GuildNotification>},
    {"socialButton", "social"},       {"leaderboardButton", "leaderboard"},
};

}  // namespace

void MenuBar::Fields(Engine::FieldList& f) {
    HomeWidget::Fields(f);
    ListMenuEntries(f, BarEntries);
}

void MenuBar::CompletePlainly() {
    GiveRoutes(GetObject(), BarEntries);
    // The guild button alone gets this extra component. It is looked up by name and used without a
    // check, so renaming it in the sheet means changing it here too.
    GetObject().Find("guildButton")->Add<UnlockGuildFeature>();
}

void MenuBar::OnCreated() {
    // The base class is set up first, and the entries are bound on top of it.
    HomeWidget::OnCreated();
    BindMenuEntries(*this);
}

}  // namespace Menu::Shell
