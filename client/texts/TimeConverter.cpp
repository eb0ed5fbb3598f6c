/*
 * Splits seconds by whole division and leaves dates to `Engine::DateTime`.
 */
#include "client/texts/TimeConverter.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/LowerCase.h"

namespace Client {

using Engine::DateTime;

std::string TimeConverter::ConvertTime(int seconds) {
    return fmt::format("{}h {}m {}s", seconds / 3600, seconds % 3600 / 60, seconds % 60);
}

std::string TimeConverter::WriteLength(int seconds) {
    const int hours = seconds / 3600;
    return (hours > 0 ? fmt::format("{:02}:", hours) : "") +
           fmt::format("{:02}:{:02}", seconds % 3600 / 60, seconds % 60);
}

std::string TimeConverter::WriteDay(DateTime date) {
    // March gives the key "common_monthmarch".
    const std::string month = "common_month" + Engine::LowerCase(date.ToText("MMMM"));
    return fmt::format("{} {} {}", date.ToText("dd"), LocalizedData::GetLocalizedValue(month), date.ToText("yyyy"));
}

std::string TimeConverter::ConvertUTCTimetoLocal(std::string_view time) {
    const auto utc = Engine::TimeSpan::Parse(time);
    // The offset to local time can depend on the date, so the parsed time is first put on today's
    // UTC date. The pattern then drops the day, which may have changed.
    return utc ? (DateTime::UtcNow().Date() + *utc).ToLocal().ToText("HH:mm") : "Wrong Format";
}

}  // namespace Client
