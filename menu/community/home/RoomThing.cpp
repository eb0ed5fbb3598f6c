/*
 * One table of routes and titles feeds both the things in the reception room and the screens they
 * open. A route serves as menu name, as sprite name and as the end of a text key. ROOM_THING makes
 * a screen for each row but the bulletin board, which has a controller of its own.
 */
#include "menu/community/home/RoomThing.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/community/home/RoomScreen.h"

namespace Menu::Community {

ENGINE_COMPONENT(RoomThing);
ENGINE_SHEET(RoomThing, "222x190 picture:1 / nameText");

std::span<const RoomThingRow> GetRoomThings() {
    // Static, because the returned span only points to the rows and must stay valid after the
    // call.
    static constexpr RoomThingRow Things[] = {{"bulletinboard", "{0}'s Board"},
                                              {"giftbox", "{0}'s GiftBox"},
                                              {"television", "{0}'s Television"},
                                              {"poster", "{0}'s Poster"},
                                              {"partytable", "{0}'s PartyTable"},
                                              {"bookshelf", "{0}'s Bookshelf"},
                                              {"profileachievement", "{0}'s Achievement"},
                                              {"trophy", "{0}'s Trophy"},
                                              {"figurine", "{0}'s Figurine"},
                                              {"wardrobe", "{0}'s Wardrobe"},
                                              {"lift", "{0}'s Lift"}};
    return Things;
}

void RoomThing::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("picture", picture)("nameText", nameText);
}

// For "trophy" this loads the sprite "trophy" and the text "header_trophy".
void RoomThing::SetData(const std::string& route) {
    picture->SetSprite(Client::ClientResourceManager::LoadSprite("asset/ui/room", route));
    nameText->SetText(Client::LocalizedData::GetLocalizedValue("header_" + route));
}

// ---- Their screens ----

/// A screen that shows a thing of the room, and nothing that is in it yet.
class RoomThingScreen : public RoomScreen {
public:
    void Fields(Engine::FieldList& f) override {
        RoomScreen::Fields(f);
        f("picture", picture);
    }

protected:
    // The title is looked up with the parameter, because the base is constructed before the member
    // route exists. The base keeps just the pointer, which works because the titles are string
    // literals.
    explicit RoomThingScreen(const std::string& route) : RoomScreen(FindTitle(route)), route(route) {}
    void OnAwake() override { picture->SetSprite(Client::ClientResourceManager::LoadSprite("asset/ui/room", route)); }

private:
    static const char* FindTitle(const std::string& route) {
        // The route must have a row in the table, since the result is used without a test for the
        // end. Comparing with a std::string compares the characters, not the pointers. The
        // iterator outlives the temporary span, as it points into the static table.
        return std::ranges::find(GetRoomThings(), route, [](const RoomThingRow& row) { return row.route; })->title;
    }
    const std::string route;
    Engine::Ref<Engine::Image> picture;
};

// Defines a screen class, registers it under the route and gives it the common layout. A new thing
// needs a row in the table and a line below with the same route.
#define ROOM_THING(Class, route)            \
    class Class : public RoomThingScreen {  \
    public:                                 \
        Class() : RoomThingScreen(route) {} \
    };                                      \
    FOUNDATION_MENU(route, Class);          \
    ENGINE_SHEET(Class, "_ / (_ [(_ #titleText _)+_:46 / picture:420 / (_ '@room_empty' _)]:900 _) / _")

ROOM_THING(BookshelfController, "bookshelf");
ROOM_THING(FigurineController, "figurine");
ROOM_THING(GiftBoxController, "giftbox");
ROOM_THING(LiftController, "lift");
ROOM_THING(PartyTableController, "partytable");
ROOM_THING(PosterController, "poster");
ROOM_THING(ProfileAchievementController, "profileachievement");
ROOM_THING(TelevisionController, "television");
ROOM_THING(TrophyController, "trophy");
ROOM_THING(WardrobeController, "wardrobe");

}  // namespace Menu::Community
