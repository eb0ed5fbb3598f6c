// The two rooms of a player's home: the first one, in which somebody walks about, and the reception room with all its
// things.
#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "menu/community/home/MyRoomCharaMovementController.h"
#include "menu/community/home/RoomScreen.h"
#include "menu/community/home/RoomThing.h"

namespace Menu::Community {

using Foundation::MenuManager;

// Two screens lead from a player's first room to the reception room and on to the screen of each
// thing in it. Both pass on owner.GetData(), so the whole way stays with the same player. The
// reception room takes its things from the GetRoomThings table, whose routes must be names of
// registered menus.
class MyRoomController : public RoomScreen {
public:
    MyRoomController() : RoomScreen("{0}'s Base") {}
    void Fields(Engine::FieldList& f) override {
        RoomScreen::Fields(f);
        f("walker", walker)("receptionRoomButton", receptionRoomButton);
    }

protected:
    void OnAwake() override {
        // The owner is read at the press, as OnShow may have taken another one since OnAwake.
        receptionRoomButton->ButtonUp.Add(this, [this] { MenuManager::Show("receptionroom", owner.GetData()); });
    }

private:
    Engine::Ref<MyRoomCharaMovementController> walker;
    Engine::Ref<Foundation::Button> receptionRoomButton;
};
FOUNDATION_MENU("myroom", MyRoomController);
ENGINE_SHEET(MyRoomController, "#titleText:60 / walker:1 / (_ receptionRoomButton'@room_reception'!)");

class ReceptionRoomController : public RoomScreen {
public:
    ReceptionRoomController() : RoomScreen("{0}'s Reception Room") {}
    void Fields(Engine::FieldList& f) override {
        RoomScreen::Fields(f);
        f("things", things, int(GetRoomThings().size()))("walker", walker);
    }

protected:
    void OnAwake() override {
        // Stops at the shorter of the two lists, so that neither is read past its end.
        for (std::size_t i = 0; i < std::min(things.size(), GetRoomThings().size()); ++i) {
            // A copy for the handler to keep, since it outlives this round of the loop. The same
            // route selects the picture, the text and the screen.
            const std::string route = GetRoomThings()[i].route;
            things[i]->SetData(route);
            things[i]->Tapped.Add(this, [this, route] { MenuManager::Show(route, owner.GetData()); });
        }
    }

private:
    std::vector<Engine::Ref<RoomThing>> things;
    Engine::Ref<MyRoomCharaMovementController> walker;
};
FOUNDATION_MENU("receptionroom", ReceptionRoomController);
ENGINE_SHEET(ReceptionRoomController, "#titleText:60 / things / walker:1");

}  // namespace Menu::Community
