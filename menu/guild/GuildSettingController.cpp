/*
 * Keeps two copies of the guild's settings, those last read from the back end and those the player
 * has chosen, and sends only what differs between them. Showing or unhiding the page begins a
 * reading, whose LoadData renews the originals and the quota. The choices are filled from the
 * originals only once after each Lock, so later readings don't undo edits. Saving runs SendChanges
 * and then reads again, which brings the originals up to date.
 */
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
             "[#'@guild_initial' / (guildInitialText _ (_:38 / _:38) editInitialButton'@guild_edit') / "
             "(quotaText _ (_:14 / _:14)) / _ / #'@guild_rules' / rulesPanel+_:314] / _ / "
             "(_ saveButton'@guild_save'!:400)");

void GuildSettingController::OnAwake() {
    rulesPanel->Changed.Add(this, &GuildSettingController::CheckSaveButton);
    ActionSlot::Bind(*this, editInitialButton, &GuildSettingController::OnEditInitialPressed);
    ActionSlot::Bind(*this, saveButton, &GuildSettingController::OnSavePressed);
    Lock();
}

void GuildSettingController::Lock() {
    isLocked = true;
    rulesPanel->GetObject().SetActive(false);
    editInitialButton->Hide();  // until it is known how often it may be used
}

void GuildSettingController::OnShow(const std::string& path, const Foundation::ScreenData&) {
    saveButton->DisableInput();
    OnUnhidden(path);
}

void GuildSettingController::OnUnhidden(const std::string&) {
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

Task<void> GuildSettingController::LoadData() {
    // A newer load, or closing the page, makes this one outdated. Its answers are then dropped, so
    // they can't replace newer originals or unlock a closed page.
    const auto load = loads.Next();
    const auto busy = loading->Begin(reading.IsAsked() || isLocked);
    const auto [guild, quotas] = co_await WhenAll(GetCurrentGuildInfo(), GetGuildQuota());
    if (!load.IsLatest()) co_return;
    if (guild) ShowSettings(*guild);
    if (quotas) ShowQuota(*quotas);
    // One answer alone is shown too, but the reading ends only when both have come.
    if (guild && quotas) reading.End();
}

/// What the player has chosen stays chosen.
void GuildSettingController::ShowSettings(const GuildModel::GuildOverviewResult& guild) {
    guildInitialOriginalVal = guild.guild_initial();
    rulesOriginalVal = {.playingTime = guild.playing_time(),
                        .tag = guild.guild_tag(),
                        .requirement = guild.rank_requirement(),
                        .isPrivate = guild.private_()};
    // True only for the first answer after Lock. The originals are set before this because
    // SetRules may raise Changed, and CheckSaveButton compares with them.
    if (std::exchange(isLocked, false)) {
        guildInitial = guildInitialOriginalVal;
        rulesPanel->GetObject().SetActive(true);
        rulesPanel->SetRules(rulesOriginalVal);
        ShowInitial();
    }
    CheckSaveButton();
}

void GuildSettingController::ShowQuota(const GuildModel::GuildQuotaResult& quotas) {
    for (const auto& entry : quotas.quota_list()) {
        if (entry.key() != "Initial") continue;
        // A negative number counts as 0, and at 0 the edit button is hidden.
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
    // Compares values, so going back to the original choice disables saving again.
    saveButton->SetTakesInput(guildInitial != guildInitialOriginalVal || rulesPanel->GetRules() != rulesOriginalVal);
}

Task<void> GuildSettingController::OnEditInitialPressed() {
    guildInitial = co_await AskInitial(guildInitial);
    ShowInitial();
    CheckSaveButton();
}

Task<void> GuildSettingController::OnSavePressed() {
    const auto busy = loading->Begin();
    co_await SendChanges();
    // Runs after a refusal too: what was accepted becomes the original, and what wasn't stays
    // chosen and can be saved again.
    co_await reading.Again();
}

Task<void> GuildSettingController::SendChanges() {
    // Copies, because the player may edit and a reading may renew the originals while a request is
    // awaited.
    const GuildRules rules = rulesPanel->GetRules(), before = rulesOriginalVal;
    const std::string initial = guildInitial;
    if (initial != guildInitialOriginalVal && !co_await UpdateGuildInitial(initial)) co_return;
    // If both the requirement and the tag were changed, a refused requirement ends it here and the
    // tag isn't sent.
    if (rules.requirement != before.requirement && !co_await UpdateGuildRequirement(rules.requirement)) co_return;
    if (rules.playingTime != before.playingTime && !co_await UpdateGuildPlayingTime(rules.playingTime)) co_return;
    if (rules.tag != before.tag && !co_await UpdateGuildTag(rules.tag)) co_return;
    if (rules.isPrivate == before.isPrivate) co_return;
    // The request only toggles the setting, and another leader may have done that meanwhile.
    currentGuildInfo.Invalidate();
    const auto now = co_await GetCurrentGuildInfo();
    // If the player chose true and the fresh reading already says true, a request would switch it
    // back to false, so none is sent. None is sent either when that reading failed.
    if (now && now->private_() != rules.isPrivate) co_await UpdateAutoAcceptApplicant(rules.isPrivate);
}

void GuildSettingController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("rulesPanel", rulesPanel)("guildInitialText", guildInitialText)("quotaText", quotaText);
    f("editInitialButton", editInitialButton)("saveButton", saveButton)("loading", loading);
}

}  // namespace Menu::Guilds
