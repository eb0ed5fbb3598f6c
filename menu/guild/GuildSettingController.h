// `GuildSettingController`: the page on which a guild's master changes its initials and its rules. Nothing is sent
// before he saves.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/guild/GuildRulesPanel.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

namespace GuildModel = trivanta::services::guild::model;

class GuildSettingController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override {
        loads.Drop();
        Lock();
    }

private:
    Engine::Task<void> LoadData();
    /// Blocks changes until the present settings are known.
    void Lock();
    void ShowSettings(const GuildModel::GuildOverviewResult& guild);
    void ShowQuota(const GuildModel::GuildQuotaResult& quotas);
    void ShowInitial();
    void CheckSaveButton();
    Engine::Task<void> OnEditInitialPressed();
    Engine::Task<void> OnSavePressed();
    /// Sends the settings that were changed, until one is refused.
    Engine::Task<void> SendChanges();

    Engine::Ref<GuildRulesPanel> rulesPanel;
    Engine::Ref<Engine::Text> guildInitialText, quotaText;
    Engine::Ref<Foundation::Button> editInitialButton, saveButton;
    Engine::Ref<Foundation::Busy> loading;

    std::string guildInitial, guildInitialOriginalVal;
    GuildRules rulesOriginalVal;
    bool isLocked = true;
    Reading reading;
    Engine::RequestNumber loads;
};

}  // namespace Menu::Guilds
