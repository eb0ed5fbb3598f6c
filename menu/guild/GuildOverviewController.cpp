/*
 * Fills the guild's front page from several session requests and runs its members' check-in and
 * donation. OnAwake wires the buttons, and OnShow and OnUnhidden hand UpdateGuildInfo to
 * `reading`. That awaits activities, overview, join date and balances, sets which buttons take
 * input, lets ShowGuild write the texts and then fills in edit buttons, vice leaders and log. The
 * values it keeps (donateAvailable, donatesFrom, citrineQuantity and the two caches) are what the
 * button handlers use later. A successful check-in or donation asks for another reading.
 */
#include "menu/guild/GuildOverviewController.h"

#include "client/analytics/DataCollection.h"
#include "client/device/DeviceUtilities.h"
#include "client/session/Account.h"
#include "client/session/Currencies.h"
#include "client/session/Guild.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/guild/DonationPopups.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/ScrolledColumn.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::DateTime, Engine::Task, Engine::Text, Engine::TimeSpan;
using Foundation::ActionSlot, Foundation::MenuManager;
using Services::GuildActivity, Services::MemberRank;

FOUNDATION_PAGE("guild/overview", GuildOverviewController);
ENGINE_SHEET(
    GuildOverviewController,
    "[(guildEmblem:300 ((#guildName copyNameButton _) / descriptionScrollRect:1 / (guildLevelText guildExpText) / "
    "guildExpBar):1):320 / _ / ((leaderNameText:34 / viceNamesText:34):1 guildMemberText:300) / _ / "
    "(changeEmblemButton'@guild_emblem' changeNameButton'@guild_name' "
    "changeDescriptionButton'@guild_description')+_:88 / "
    "(donationButton'@guild_donate':1 attendanceButton'@guild_checkin'!:1)]:1 "
    "[#'@guild_news' / logScrollRect:1]:700");

// The layout above doesn't name guildDescription, so it gets its place here, inside the scroll
// area.
void GuildOverviewController::CompletePlainly() {
    PutIntoColumn(*descriptionScrollRect, {&guildDescription->GetObject()});
}

void GuildOverviewController::OnAwake() {
    logList.SetUp(logListItemPrefab, &logScrollRect->GetContent()->GetObject());
    // Neither button takes input until UpdateGuildInfo has learned which activities are open to
    // the player.
    for (const auto& button : {attendanceButton, donationButton}) button->DisableInput();
    copyNameButton->Hide();
    guildExpBar->SetFillAmount(0);
    guildEmblem->GetObject().SetActive(false);
    // The cache is read at the tap, not here, so the popup starts from the emblem that ShowGuild
    // stored last.
    changeEmblemButton->ButtonUp.Add(this, [this] { MenuManager::Show("changeguildemblem", {emblemCache}); });
    changeNameButton->ButtonUp.Add(this, [] { MenuManager::Show("changeguildname"); });
    changeDescriptionButton->ButtonUp.Add(this,
                                          [this] { MenuManager::Show("changeguilddescription", {descriptionCache}); });
    copying.Add(*this, copyNameButton, &GuildOverviewController::CopyName);
    ActionSlot::Bind(*this, attendanceButton, &GuildOverviewController::OnAttendPressed);
    ActionSlot::Bind(*this, donationButton, &GuildOverviewController::OnDonationPressed);
}

void GuildOverviewController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // What is changed there begins with what there is.
    for (const auto& button : {changeEmblemButton, changeNameButton, changeDescriptionButton}) button->Hide();
    reading.Begin(GetShowing(), [this] { return UpdateGuildInfo(); });
}

// Unlike OnShow, this leaves the edit buttons as they are while the page is read again, so they
// don't vanish for a moment.
void GuildOverviewController::OnUnhidden(const std::string&) {
    for (const auto& list : {descriptionScrollRect, logScrollRect}) list->SetVerticalPosition(1);
    reading.Begin(GetShowing(), [this] { return UpdateGuildInfo(); });
}

void GuildOverviewController::OnClosed(const std::string&) {
    for (const auto& list : {descriptionScrollRect, logScrollRect}) list->SetVerticalPosition(1);
}

// ---- What the guild is ----

Task<bool> GuildOverviewController::ShowEditButtons() {
    // The leader gets all three buttons, an Officer only the one for the description, others none.
    // When the guild can't be read, the buttons stay as they were and the caller learns of it by
    // `false`.
    const auto guild = co_await GetGuildInfo();
    if (!guild) co_return false;
    const auto rank = MemberRank(guild->member_rank());
    const bool leads = rank == MemberRank::GuildMaster;
    changeEmblemButton->GetObject().SetActive(leads);
    changeNameButton->GetObject().SetActive(leads);
    changeDescriptionButton->GetObject().SetActive(leads || rank == MemberRank::Officer);
    co_return true;
}

Task<void> GuildOverviewController::UpdateGuildInfo() {
    constexpr TimeSpan Probation(7 * TimeSpan::TicksPerDay);
    // Takes a number before the first wait. If another update begins meanwhile, this one is no
    // longer the latest and drops its results below, so older answers don't overwrite newer ones.
    const auto update = updates.Next();
    // The flag is true when the reading was asked for, or while the name is still empty because no
    // guild has been shown yet.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || guildName->GetText().empty());
    auto activityTask = GetEligibleActivity();
    auto overviewTask = GetCurrentGuildInfo();
    auto joinDateTask = GetGuildJoinDate();
    auto balancesTask = GetCurrencyData(false, "");
    const auto activity = co_await activityTask;
    const auto overview = co_await overviewTask;
    const std::int64_t joinDate = co_await joinDateTask;
    const auto balances = co_await balancesTask;
    if (!update.IsLatest()) co_return;

    // An answer that didn't come changes nothing: the last known balance, the donation state and
    // the input of the check-in button remain.
    if (balances) citrineQuantity = balances->citrine();
    if (activity) {
        const auto isOpen = [&](GuildActivity kind) {
            return std::ranges::any_of(activity->eligible_activity(),
                                       [=](const auto& entry) { return entry.key() == int(kind) && entry.value(); });
        };
        donateAvailable = isOpen(GuildActivity::Donate);
        attendanceButton->SetTakesInput(isOpen(GuildActivity::CheckIn));
    }
    // A join date of 0 leaves donatesFrom alone. Otherwise it lies seven days after joining: who
    // joined three days ago has four days left, and OnDonationPressed shows that wait.
    if (joinDate != 0) donatesFrom = DateTime(joinDate) + Probation;
    // While donating is open, the button also needs a known balance, since AskDonation is given
    // it. While it is closed, only new members can press, and they get the waiting time instead of
    // the question.
    const bool isNew = DateTime::UtcNow() < donatesFrom;
    // New members are told how long they wait.
    donationButton->SetTakesInput(donateAvailable ? citrineQuantity.has_value() : isNew);
    // Without the overview the texts stay as they are, and the reading isn't ended.
    if (!overview) co_return;
    ShowGuild(*overview);
    const auto [knowsRank, knowsVices, knowsLog] =
        co_await Engine::WhenAll(ShowEditButtons(), GenerateViceList(), GenerateGuildLog());
    // Each part reports whether it got its data. A single failure, or a newer update, keeps this
    // one from ending the reading.
    if (update.IsLatest() && activity && balances && knowsRank && knowsVices && knowsLog) reading.End();
}

void GuildOverviewController::ShowGuild(const GuildModel::GuildOverviewResult& guild) {
    // Both caches must be set here, because the edit popups begin with them. The description is
    // cached as it came, and only the shown text goes through Text::Plain.
    emblemCache = ToEmblem(guild.badge());
    guildEmblem->GetObject().SetActive(true);
    guildEmblem->SetEmblem(emblemCache);
    guildName->SetText(fmt::format("[{}] {}", Text::Plain(guild.guild_initial()), Text::Plain(guild.guild_name())));
    copyNameButton->Show();
    descriptionCache = guild.motto();
    guildDescription->SetText(Text::Plain(descriptionCache));
    leaderNameText->SetText(
        fmt::format("{}: {}", GetLocalizedValue("guild_leader"), Text::Plain(guild.leader_username())));
    guildMemberText->SetText(fmt::format("{}: <color=#F7F7F7>{}/{}</color>", GetLocalizedValue("guild_members"),
                                         guild.member(), guild.max_member()));
    const auto& level = guild.level();
    guildLevelText->SetText(fmt::format("{} {}", GetLocalizedValue("guild_level"), level.level()));
    guildExpText->SetText(
        fmt::format("{}: {} / {}", GetLocalizedValue("guild_exp"), level.current_exp(), level.target_exp()));
    // At the highest level there is nothing more to reach.
    guildExpBar->SetFillAmount(level.target_exp() > 0 ? float(level.current_exp()) / float(level.target_exp()) : 1);
}

Task<bool> GuildOverviewController::GenerateViceList() {
    // No answer keeps the old line, but an empty list clears it, title included. Two names A and B
    // become "A, B".
    const auto names = co_await GetGuildVice();
    if (!names) co_return false;
    std::string list;
    for (const std::string& name : *names) list += (list.empty() ? "" : ", ") + Text::Plain(name);
    viceNamesText->SetText(list.empty() ? "" : fmt::format("{}: {}", GetLocalizedValue("guild_viceleader"), list));
    co_return true;
}

Task<bool> GuildOverviewController::GenerateGuildLog() {
    const auto log = co_await GetGuildLogList();
    if (!log) co_return false;
    // Rows are keyed by their distance from the end of the log: three entries get the keys 3, 2,
    // 1. When a fourth arrives it gets 4, and the older ones keep 3, 2, 1.
    const int count = log->size();
    int place = 0;  // the newest is first: a new one leaves the others their rows
    for (const auto& entry : *log) logList.Place(count - place, place)->SetData(entry), ++place;
    // Needed when the log has become shorter than the rows that an earlier reading placed.
    logList.Trim(std::size_t(count));
    co_return true;
}

// ---- What members do ----

Task<void> GuildOverviewController::CopyName() {
    const auto guild = co_await GetGuildInfo();
    if (!guild) co_return;
    // The clipboard gets the name as it is, without the initials shown on the page. Only the
    // notification uses Text::Plain.
    const std::string name = guild->guild_name();
    Client::ClipboardUtility::CopyToClipboard(name);
    ShowNotification(Engine::Fill(GetLocalizedValue("guild_copyguildname"), {{"|GuildName|", Text::Plain(name)}}));
}

Task<void> GuildOverviewController::OnAttendPressed() {
    // Input goes off before the request, so that a second tap can't check in again while the first
    // is under way. Nothing here turns it on again: UpdateGuildInfo does that if the activity is
    // still open.
    attendanceButton->DisableInput();
    const auto rewards = co_await CheckIn();
    if (!rewards) co_return co_await reading.Ended();
    Forget(reading.Again());  // what was on its way knows of no check-in
    co_await ShowRewards(ToItems(*rewards), Client::DataCollection::CheckInGuild,
                         GetLocalizedValue("guild_checkindetail"), GetLocalizedValue("guild_checkinsuccesful"));
}

Task<void> GuildOverviewController::OnDonationPressed() {
    // The button takes input in this state only for new members, so there is a waiting time to
    // show.
    if (!donateAvailable) {
        co_await ShowDonationWait(donatesFrom - DateTime::UtcNow());
        co_return;
    }
    const int amount = co_await AskDonation(citrineQuantity.value_or(0));
    // Anything below 1 means that nothing is given, so no request is sent.
    if (amount < 1) co_return;
    if (!co_await Donate(amount)) co_return co_await reading.Ended();
    // Set at once rather than left to the next reading, which takes a while. Until it is done, the
    // page must not offer a second donation.
    donateAvailable = false;
    donationButton->DisableInput();
    Forget(reading.Again());  // and with it the treasury
    ShowNotification(GetLocalizedValue("guild_donatesuccessnotification"));
}

// The names must match those in the sheet above, which places the fields by them.
void GuildOverviewController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("guildEmblem", guildEmblem)("guildName", guildName)("guildDescription", guildDescription);
    f("descriptionScrollRect", descriptionScrollRect);
    f("guildLevelText", guildLevelText)("guildExpText", guildExpText)("guildExpBar", guildExpBar);
    f("guildMemberText", guildMemberText)("leaderNameText", leaderNameText)("viceNamesText", viceNamesText);
    f("changeEmblemButton", changeEmblemButton)("changeNameButton", changeNameButton);
    f("changeDescriptionButton", changeDescriptionButton)("copyNameButton", copyNameButton);
    f("donationButton", donationButton)("attendanceButton", attendanceButton)("logScrollRect", logScrollRect);
    f("loadingIndicator", loadingIndicator).Template("logListItemPrefab", logListItemPrefab);
}

}  // namespace Menu::Guilds
