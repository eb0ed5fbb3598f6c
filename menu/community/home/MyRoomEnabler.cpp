// `MyRoomEnabler`: the way into the player's own room, which only testers see on the home screen.
#include "client/session/Login.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Community {

// Shows a button while the player is a tester and the home screen is open. The tester status comes
// from a coroutine and the menu from OnMenuChanged, in either order, so each stores its flag and
// Refresh decides from both.
class MyRoomEnabler : public HomeWidget {
public:
    void OnCreated() override {
        HomeWidget::OnCreated();
        // Without screen data, RoomOwner falls back to the local player.
        button->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("myroom"); });
    }
    void OnStarted() override { Forget(Check()); }
    void OnMenuChanged(const std::string& path) override {
        isHome = IsHome(path);
        Refresh();
    }
    void Fields(Engine::FieldList& f) override {
        HomeWidget::Fields(f);
        f("button", button);
    }

private:
    Engine::Task<> Check() {
        isTester = co_await Client::SessionData::GetTesterStatus();
        Refresh();
    }
    void Refresh() { Forget(isTester && isHome ? Show() : Hide()); }

    Engine::Ref<Foundation::Button> button;
    // Until the status is known nobody counts as a tester.
    bool isTester = false, isHome = true;
};
ENGINE_COMPONENT(MyRoomEnabler);
ENGINE_SHEET(MyRoomEnabler, "@offers _ button'@header_myroom'");

}  // namespace Menu::Community
