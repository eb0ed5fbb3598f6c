/*
 * Turns the start times and durations of the guild war into two periods, shows them as text and
 * offers the ways into a team while registration is open. Show judges this at the moment of the
 * call, and the buttons don't follow the clock by themselves, so it has to be called again for
 * that. A press on join is only passed on as an event, while CreateTeam waits for its call with
 * the busy icon on.
 */
#include "menu/guild/war/GuildWarSchedule.h"

#include "client/ids/LanguageId.h"
#include "client/session/Login.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Engine::DateTime, Engine::TimeSpan;

ENGINE_COMPONENT(GuildWarSchedule);
ENGINE_SHEET(GuildWarSchedule,
             "_ / (_ [#'@guild_warregistration' / regisTime]:560 [#'@guild_wartime' / playTime]:560 _) / _:24 / "
             "(_ joinButton'@guild_warjoin':360 createButton'@guild_warcreate'!:360 _) / _ / "
             "(_ memberView'@guild_warmemberview' partyMemberToggle)");

namespace {

constexpr TimeSpan Second(TimeSpan::TicksPerSecond);

std::string DescribePeriod(const WarPeriod& period) {
    const bool isIndonesian = Client::PersistentLocalData::Settings().language == int(Client::LanguageId::Indonesia);
    const auto language = isIndonesian ? Engine::DateLanguage::Indonesian : Engine::DateLanguage::English;
    // Only the start names its day: three hours from Monday 23:00 read as Monday and then "23:00 -
    // 02:00".
    return period.start.ToText("dddd, \nHH:mm", language) + " - " + period.end.ToText("HH:mm");
}

}  // namespace

bool WarPeriod::HasBegun() const { return DateTime::Now() - start >= Second; }
// From 18:00:00 to 20:00:00 this holds between 18:00:01 and 19:59:59. HasBegun alone stays true
// after the end.
bool WarPeriod::IsNow() const { return HasBegun() && end - DateTime::Now() >= Second; }

WarPeriod GetRegistration(const GuildWarInfoDummy& info) {
    // The duration is in hours: 18:00 and 2 give an end at 20:00.
    return {info.regisTime, info.regisTime + TimeSpan::FromHours(info.durationRegis)};
}
WarPeriod GetWarTime(const GuildWarInfoDummy& info) {
    return {info.playWarTime, info.playWarTime + TimeSpan::FromHours(info.durationPlayWar)};
}

void GuildWarSchedule::OnCreated() {
    Foundation::ActionSlot::Bind(*this, createButton, &GuildWarSchedule::CreateTeam);
    joinButton->ButtonUp.Add(this, [this] { JoinPressed.Raise(); });
}

void GuildWarSchedule::Show(const GuildWarInfoDummy& info) {
    GetObject().SetActive(true);
    memberView->SetActive(TesterAccount);
    partyMemberToggle->GetObject().SetActive(TesterAccount);
    const WarPeriod registration = GetRegistration(info);
    regisTime->SetText(DescribePeriod(registration));
    playTime->SetText(DescribePeriod(GetWarTime(info)));
    const bool isOpen = registration.IsNow();
    // Outside registration both buttons stay visible but take no presses.
    for (const auto& button : {createButton, joinButton}) button->SetTakesInput(isOpen);
}

/// `GuildWarController` shows the team when it updates itself.
Engine::Task<void> GuildWarSchedule::CreateTeam() {
    const auto busy = loadingIcon->Begin();
    co_await CreateTeamGuildWar();
}

void GuildWarSchedule::Fields(Engine::FieldList& f) {
    f("regisTime", regisTime)("playTime", playTime)("createButton", createButton)("joinButton", joinButton);
    f("memberView", memberView)("partyMemberToggle", partyMemberToggle)("loadingIcon", loadingIcon);
}

}  // namespace Menu::Guilds
