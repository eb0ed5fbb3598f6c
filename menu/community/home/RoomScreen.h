// `RoomScreen`: the base of all screens of a player's home: each says whose it is.
#pragma once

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
    /// Stands behind the owner's name: "'s Trophy".
    explicit RoomScreen(std::string suffix) : suffix(std::move(suffix)) {}

    void OnShow(const std::string&, const Foundation::ScreenData& data) override {
        owner.Take(data);
        titleText.Fill(owner.GetName(), [this](const std::string& name) { return Engine::Text::Plain(name) + suffix; });
    }
    void OnClosed(const std::string&) override {
        titleText.Drop();
        titleText->SetText("");
    }

    RoomOwner owner;

private:
    const std::string suffix;
    Foundation::LateText titleText;
};

}  // namespace Menu::Community
