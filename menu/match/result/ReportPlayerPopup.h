// `AskReport`: lets the player report what somebody did wrong in a match.
//
//     const auto [choice, type, note] = co_await AskReport(name, reportsLeft);
//     if (choice == 1) ...                                   // 0 when it was canceled, -1 when it was closed otherwise
#pragma once

#include <string>

#include "engine/core/Task.h"
#include "services/clients/ids/PlayerReportType.h"

namespace Menu::Match {

struct PlayerReport {
    int choice = -1;
    /// A combination of one to three reasons.
    Services::PlayerReportType type{};
    std::string note;
};

/// The name is one that is shown already: it has no markup.
Engine::Task<PlayerReport> AskReport(std::string playerName, int reportsLeft);

}  // namespace Menu::Match
