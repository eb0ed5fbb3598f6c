/*
 * Reads the player's penalty and writes the time left into a text, in hours or, in the last hour,
 * in minutes.
 */
#include "menu/guild/PenaltyLine.h"

#include "client/session/Guild.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;

Engine::Task<void> ShowPenalty(Engine::Ref<Engine::Text> line) {
    const auto penalty = co_await Client::SessionData::GetPenaltyGuild();
    // The text is tested after the wait, since its page may have gone meanwhile.
    if (!penalty || !line) co_return;
    const Engine::TimeSpan left = Engine::DateTime(penalty->end_date()) - Engine::DateTime::UtcNow();
    // Cut to whole hours: 90 minutes show as 1 hour, while 45 give 0 and are shown as minutes.
    const int hours = int(left.TotalHours());
    const std::string time = fmt::format("<color=#E5C974>{} {}</color>", hours > 0 ? hours : left.Minutes(),
                                         GetLocalizedValue(hours > 0 ? "common_timehours" : "common_timeminutes"));
    line->GetObject().SetActive(left > Engine::TimeSpan());
    line->SetText(Engine::Fill(GetLocalizedValue("guild_penaltytext"), {{"|time|", time}}));
}

}  // namespace Menu::Guilds
