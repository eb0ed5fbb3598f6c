#include "client/texts/TimeConverter.h"

#include "engine/core/DateTime.h"

namespace Client {

using Engine::DateTime;

std::string TimeConverter::ConvertTime(int seconds) {
    return fmt::format("{}h {}m {}s", seconds / 3600, seconds % 3600 / 60, seconds % 60);
}

std::string TimeConverter::ConvertUTCTimetoLocal(std::string_view time) {
    const auto utc = Engine::TimeSpan::Parse(time);
    return utc ? (DateTime::UtcNow().Date() + *utc).ToLocal().ToText("HH:mm") : "Wrong Format";
}

}  // namespace Client
