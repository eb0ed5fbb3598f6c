// What the list, the banners and the reader of the news share.
#pragma once

#include <string>

#include "client/session/Events.h"
#include "engine/ui/Text.h"

namespace Menu::Rewards {

using NewsItem = Client::SessionData::Found<Client::SessionData::EventModel::NewsHeader>;

/// A line with the date, the kind and the title.
std::string GetTitleLine(const NewsItem& news);
/// Gives a text the signs of the kinds, which such a line contains. For plain templates.
void GiveNewsSigns(Engine::Text& title);

/// The content server's folder of their banners and texts.
inline constexpr const char* NewsFolder = "NewsInfo";

}  // namespace Menu::Rewards
