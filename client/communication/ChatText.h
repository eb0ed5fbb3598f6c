// What other players write, as it is shown: one line, without the markup that they put into it.
#pragma once

#include <string>
#include <string_view>

namespace Client {

/// Without the tags that a text would obey. All else stays.
std::string WithoutTags(std::string_view written);

/// Makes a text that can stand in one with markup.
std::string ShowChatText(std::string_view written);

}  // namespace Client
