// `Shown`: what a player has before him: which screen, words, pictures with their colours, how far each list is
// scrolled, which tab is chosen, what is loading.
//
//     const Peers::Shown before = Peers::Look();
//     ...
//     EXPECT_THAT(Peers::Compare(before, Peers::Look()), IsEmpty());
//
// What differs is told as a patch would: "- priceText says "50"" was seen before, "+ priceText says "60"" is seen now.
#pragma once

#include <map>
#include <string>
#include <vector>

namespace Peers {

/// By aspect and place: "text inboxCanvas/mailRow#2/titleText" is "Season 5".
using Shown = std::map<std::string, std::string>;
/// What images show that are only a colour.
constexpr const char* NoPicture = "no picture";

/// Without countdowns.
Shown Look();
/// Looks for some seconds, and knows then what moves by itself.
Shown LookForLong();
/// The later one, which knows then what changes by itself: whatever differs, in all rows of a list. That is never told.
Shown LetChange(const Shown& before, Shown now);
bool IsChanging(const Shown& shown, const std::string& place);

/// The same for all rows of a list: without their numbers.
std::string WithoutNumbers(const std::string& place);
/// "inboxCanvas/mailRow/titleText says "Season 5""
std::string Describe(const std::string& place, const std::string& seen);

/// A line for each kind of place where something differs, the most telling ones first.
std::vector<std::string> Compare(const Shown& before, const Shown& now);

}  // namespace Peers
