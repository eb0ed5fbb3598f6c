// `RoomScreen`: the base of all screens of a player's home: its title names the owner.
#pragma once

#include "client/texts/Translation.h"
#include "engine/ui/Text.h"
#include "foundation/MenuController.h"
#include "menu/community/home/RoomOwner.h"
#include "menu/widgets/Reading.h"

namespace Menu::Community {

class RoomScreen : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override {
        MenuController::Fields(f);
        f("titleText", titleText);
    }

protected:
    /// With the owner's name in its place: "{0}'s Trophy".
    explicit RoomScreen(const char* title) : title(title) {}

    void OnShow(const std::string&, const Foundation::ScreenData& data) override {
        owner.Take(data);
        titleText->SetText("");
        reading.Begin(GetShowing(), [this] { return ShowTitle(); });
    }

    RoomOwner owner;

private:
    Engine::Task<> ShowTitle() {
        const auto showing = GetShowing();
        const std::string name = co_await owner.GetName();
        if (name.empty() || showing.IsCanceled()) co_return;
        titleText->SetText(Client::Say(title, Engine::Text::Plain(name)));
        reading.End();
    }

    const char* const title;
    Engine::Ref<Engine::Text> titleText;
    Reading reading;
};

}  // namespace Menu::Community
