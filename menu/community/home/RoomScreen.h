// `RoomScreen`: the base of all screens of a player's home: its title names the owner.
#pragma once

#include "client/texts/Translation.h"
#include "foundation/LateText.h"
#include "foundation/MenuController.h"
#include "menu/community/home/RoomOwner.h"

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
        titleText.Fill(owner.GetName(), [this](const std::string& name) {
            return name.empty() ? "" : Client::Say(title, Engine::Text::Plain(name));
        });
    }
    void OnClosed(const std::string&) override {
        titleText.Drop();
        titleText->SetText("");
    }

    RoomOwner owner;

private:
    const char* const title;
    Foundation::LateText titleText;
};

}  // namespace Menu::Community
