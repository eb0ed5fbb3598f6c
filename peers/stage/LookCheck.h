// Finds what a player couldn't read or hit on the screen as it is now: texts that have no room, letters that are too
// small, buttons that are too small for a finger, names from the code. For a player who reads Indonesian also: English
// texts.
//
//     EXPECT_THAT(Peers::FindLookFaults(), IsEmpty());          // "titleText has no room for \"A long ...\""
#pragma once

#include <set>
#include <string>
#include <vector>

namespace Peers {

std::vector<std::string> FindLookFaults();
/// Texts with a word that the English dictionary has and the Indonesian one hasn't. What stands in `others` was written
/// by somebody else.
std::vector<std::string> FindEnglishTexts(const std::set<std::string>& others);
/// Does the menu, page or popup of that route show anything but its ground?
bool HasContent(const std::string& route);

}  // namespace Peers
