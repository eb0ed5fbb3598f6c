// The windows in which a guild gets another name, which costs an item, and another motto.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/guild/GuildTextInput.h"

namespace Menu::Guilds {

class ChangeGuildTextController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    /// Whether it was changed, or can't be now: then the window goes.
    virtual Engine::Task<bool> Change(std::string text) = 0;

    Engine::Ref<GuildTextInput> textInput;
    Engine::Ref<Foundation::Button> changeButton;

private:
    Engine::Task<void> OnChangePressed();

    Engine::Ref<Foundation::Button> cancelButton;
    Engine::Ref<Foundation::Busy> loading;
};

class ChangeGuildNameController : public ChangeGuildTextController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    Engine::Task<bool> Change(std::string text) override;

private:
    /// Whether the player may have that name. He reads why not.
    Engine::Task<bool> CheckName(std::string name);

    Engine::Ref<Engine::Text> requirementText;
};

class ChangeGuildDescriptionController : public ChangeGuildTextController {
protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    Engine::Task<bool> Change(std::string text) override;
};

}  // namespace Menu::Guilds
