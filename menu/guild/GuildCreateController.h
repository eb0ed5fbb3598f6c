// `GuildCreateController`: the page on which a player founds a guild, which costs a deed.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/guild/GuildRulesPanel.h"
#include "menu/guild/GuildTextInput.h"
#include "menu/widgets/players/GuildEmblem.h"

namespace Menu::Guilds {

class GuildCreateController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    void Reset();
    void ShowRequirement();
    /// Whether the player may found a guild. He may not while he waits for another guild's answer; the form then says
    /// so.
    Engine::Task<bool> MayFound();
    void CheckCreateButtonState();
    /// Whether the name in the field is free. Answers for earlier names are ignored.
    Engine::Task<bool> CheckName();

    Engine::Task<void> ChangeEmblem();
    Engine::Task<void> OnCreatePressed();
    Engine::Task<void> CreateGuild();

    Engine::Ref<GuildTextInput> nameInput, initialInput, descriptionInput;
    Engine::Ref<GuildRulesPanel> rulesPanel;
    Engine::Ref<GuildEmblem> emblemImage;
    Engine::Ref<Engine::Text> guildItemReqText;
    Engine::Ref<Foundation::Button> changeEmblemButton, createButton;
    /// Over the form of a player who waits for another guild's answer.
    Engine::Ref<Engine::SceneObject> blocker;
    Engine::Ref<Foundation::Busy> loading;

    /// The last name that was free.
    std::string guildName;
    EmblemLayers emblem = DefaultEmblem;
    Engine::RequestNumber nameChecks;
};

}  // namespace Menu::Guilds
