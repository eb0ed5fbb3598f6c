#include "menu/guild/GuildSettingController.h"

#include "client/session/Cell.h"
#include "client/session/Guild.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/ChangeGuildInitialController.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::ActionSlot;

FOUNDATION_PAGE("guild/setting", GuildSettingController);
ENGINE_SHEET(GuildSettingController,
             "[#'@guild_initial' / (guildInitialText editInitialButton'@guild_edit') / quotaText / _ / "
             "#'@guild_rules' / rulesPanel] / _ / (_ saveButton'@guild_save'!:400)");

void GuildSettingController::OnAwake() {
    rulesPanel->Changed.Add(this, &GuildSettingController::CheckSaveButton);
    ActionSlot::Bind(*this, editInitialButton, &GuildSettingController::OnEditInitialPressed);
    ActionSlot::Bind(*this, saveButton, &GuildSettingController::OnSavePressed);
    Lock(true);
}

void GuildSettingController::Lock(bool isLocked) {
    rulesPanel->GetObject().SetActive(!isLocked);
    if (isLocked) editInitialButton->Hide();  // until it is known how often it may be used
}

void GuildSettingController::OnShow(const std::string&, const Foundation::ScreenData&) {
    saveButton->DisableInput();
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

Task<void> GuildSettingController::LoadData() {
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    const auto guild = co_await GetCurrentGuildInfo();
    if (!guild || showing.IsCanceled()) co_return;
    guildInitial = guildInitialOriginalVal = guild->guild_initial();
    rulesOriginalVal = {.playingTime = guild->playing_time(),
                        .tag = guild->guild_tag(),
                        .requirement = guild->rank_requirement(),
                        .isPrivate = guild->private_()};
    Lock(false);
    rulesPanel->SetRules(rulesOriginalVal);
    ShowInitial();
    CheckSaveButton();
    // From now on only the quota is asked for: the rest may have been changed by the player.
    reading.Begin(showing, [this] { return ShowQuota(); });
}

Task<void> GuildSettingController::ShowQuota() {
    const auto quotas = co_await GetGuildQuota();
    if (!quotas) co_return;
    reading.End();
    for (const auto& entry : quotas->quota_list()) {
        if (entry.key() != "Initial") continue;
        const int remaining = std::max(entry.value().remaining(), 0);
        editInitialButton->GetObject().SetActive(remaining > 0);
        const Engine::TimeSpan left = Engine::DateTime(entry.value().reset_date()) - Engine::DateTime::UtcNow();
        quotaText->SetText(Engine::Fill(
            GetLocalizedValue("guild_settingquota"),
            {{"|quota|", remaining}, {"|day|", left.Days()}, {"|hour|", left.Hours()}, {"|minute|", left.Minutes()}}));
    }
}

// ---- Changing it ----

void GuildSettingController::ShowInitial() {
    guildInitialText->SetText(fmt::format("[{}]", Engine::Text::Plain(guildInitial)));
}

void GuildSettingController::CheckSaveButton() {
    saveButton->SetTakesInput(guildInitial != guildInitialOriginalVal || rulesPanel->GetRules() != rulesOriginalVal);
}

Task<void> GuildSettingController::OnEditInitialPressed() {
    guildInitial = co_await AskInitial(guildInitial);
    ShowInitial();
    CheckSaveButton();
}

Task<void> GuildSettingController::OnSavePressed() {
    const auto busy = loading->Begin();
    const bool succeeded = co_await SendChanges();
    CheckSaveButton();
    if (succeeded) co_await ShowQuota();  // what was chosen meanwhile stays chosen
}

Task<bool> GuildSettingController::SendChanges() {
    const GuildRules rules = rulesPanel->GetRules();
    const std::string initial = guildInitial;
    GuildRules& original = rulesOriginalVal;
    if (initial != guildInitialOriginalVal) {
        if (!co_await UpdateGuildInitial(initial)) co_return false;
        guildInitialOriginalVal = initial;
    }
    if (rules.requirement != original.requirement) {
        if (!co_await UpdateGuildRequirement(rules.requirement)) co_return false;
        original.requirement = rules.requirement;
    }
    if (rules.playingTime != original.playingTime) {
        if (!co_await UpdateGuildPlayingTime(rules.playingTime)) co_return false;
        original.playingTime = rules.playingTime;
    }
    if (rules.tag != original.tag) {
        if (!co_await UpdateGuildTag(rules.tag)) co_return false;
        original.tag = rules.tag;
    }
    if (rules.isPrivate != original.isPrivate) {
        // The request only toggles the setting. An earlier one may have succeeded without an answer, so the state is
        // read again.
        currentGuildInfo.Invalidate();
        const auto now = co_await GetCurrentGuildInfo();
        if (!now) co_return false;
        if (now->private_() != rules.isPrivate && !co_await UpdateAutoAcceptApplicant(rules.isPrivate)) co_return false;
        original.isPrivate = rules.isPrivate;
    }
    co_return true;
}

void GuildSettingController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("rulesPanel", rulesPanel)("guildInitialText", guildInitialText)("quotaText", quotaText);
    f("editInitialButton", editInitialButton)("saveButton", saveButton)("loading", loading);
}

}  // namespace Menu::Guilds
