// What rows, banners and the reader of the news have in common: the news that they show, and its line.
#pragma once

#include <string>

#include "client/session/Events.h"
#include "engine/ui/Text.h"

namespace Menu::Rewards {

using NewsItem = Client::SessionData::Found<Client::SessionData::EventModel::NewsHeader>;

/// When, which kind, what.
std::string GetTitleLine(const NewsItem& news);
/// The signs of the kinds, for the plain template of a text that shows such a line.
void GiveNewsSigns(Engine::Text& title);

/// The content server's folder of their banners and texts.
inline constexpr const char* NewsFolder = "NewsInfo";

}  // namespace Menu::Rewards
