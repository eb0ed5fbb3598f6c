/*
 * Connects the game's sound names with the content behind them, in two independent parts. Load
 * reads the content's list of sounds and songs and gives both to the engine's sound system as the
 * known events. The quick chat lookup turns the number of a chat line into the name of a voice
 * event: it walks a small table of groups and uses the distance from a group's first number as an
 * index into that group's array. The lookup reads only constants, so it needs no earlier call of
 * Load.
 */
#include "client/AudioEvent.h"

#include <span>

#include "engine/audio/Sound.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "foundation/ResourceManager.h"

namespace Client::AudioEvent {

namespace {

// The voices of the quick chat, each from its group's first number on.
constexpr std::string_view Basic[] = {"Play_VA_Okay",
                                      "Play_VA_Affirmative",
                                      "Play_VA_Wait",
                                      "Play_VA_Good_Luck_Have_Fun",
                                      "Play_VA_Nice",
                                      "Play_VA_Dont_Give_Up",
                                      "Play_VA_My_Bad",
                                      "Play_VA_Follow_Me",
                                      "Play_VA_Group_Up",
                                      "Play_VA_Spread_Out",
                                      "Play_VA_Help",
                                      "Play_VA_Bad_Connection",
                                      "Play_VA_Pay_Attention_to_the_Rune",
                                      "Play_VA_Get_the_Rune",
                                      "Play_VA_Well_Played",
                                      "Play_VA_Well_Played",
                                      "Play_VA_Thank_You",
                                      "Play_VA_Thank_You",
                                      "Play_VA_Sorry",
                                      "Play_VA_Sorry",
                                      "Play_VA_Good_Game",
                                      "Play_VA_Good_Game",
                                      "Play_VA_Excellent_Game",
                                      "Play_VA_Excellent_Game"};
// The position in the array is the number of the line: the first entry is 201 and the 29th, the
// last, is 229. Inserting or removing an entry in the middle shifts the voice of each line after
// it, so new ones belong at the end.
constexpr std::string_view Attack[] = {"Play_VA_Ill_Go_to_the_Top",
                                       "Play_VA_Ill_Go_to_the_Mid",
                                       "Play_VA_Ill_Go_to_the_Bottom",
                                       "Play_VA_Split_Push",
                                       "Play_VA_Split_Up_and_Farm",
                                       "Play_VA_Ill_Take_the_Rune",
                                       "Play_VA_Take_the_Rune",
                                       "Play_VA_Focus_on_Tower",
                                       "Play_VA_Focus_on_Clearing_Lanes",
                                       "Play_VA_Clear_Up_Lanes",
                                       "Play_VA_Destroy_the_Tower",
                                       "Play_VA_Get_Ready",
                                       "Play_VA_Coming_to_Gank",
                                       "Play_VA_Requesting_Gank",
                                       "Play_VA_Attack_Rakshasa",
                                       "Play_VA_Attack_Yaksha",
                                       "Play_VA_Destroy_the_Ancient",
                                       "Play_VA_Dive",
                                       "Play_VA_Gather_for_Fight",
                                       "Play_VA_Wait_for_Me",
                                       "Play_VA_Ultimate_is_Not_Ready",
                                       "Play_VA_Ultimate_is_Available",
                                       "Play_VA_Initiate",
                                       "Play_VA_Stun_Now",
                                       "Play_VA_Attack_Now",
                                       "Play_VA_Push_Now",
                                       "Play_VA_Stall_them_Ill_Steal_Tower",
                                       "Play_VA_Kill_the_Damage_Dealer",
                                       "Play_VA_Destroy_the_Ward"};
constexpr std::string_view Defense[] = {"Play_VA_Enemy_Missing_in_Action",
                                        "Play_VA_Missing_Top",
                                        "Play_VA_Missing_Mid",
                                        "Play_VA_Missing_Bottom",
                                        "Play_VA_Enemy_Returned",
                                        "Play_VA_Incoming_Enemy",
                                        "Play_VA_Pay_Attention_to_the_Jungle",
                                        "Play_VA_Be_Careful_in_Mid",
                                        "Play_VA_Be_Careful_in_Top",
                                        "Play_VA_Be_Careful_in_Bottom",
                                        "Play_VA_Beaware_of_the_Ambush",
                                        "Play_VA_Careful",
                                        "Play_VA_Need_Assistance",
                                        "Play_VA_Out_of_Prana",
                                        "Play_VA_Fight_Under_the_Tower",
                                        "Play_VA_Im_Retreating",
                                        "Play_VA_Get_Back",
                                        "Play_VA_Enemy_Has_Rune",
                                        "Play_VA_Pay_Attention_to_the_Rakshasa",
                                        "Play_VA_Pay_Attention_to_the_Yaksha",
                                        "Play_VA_Dont_Attack_Rashasa",
                                        "Play_VA_Dont_Attack_Yaksha",
                                        "Play_VA_Beware_of_Tower_Stealing",
                                        "Play_VA_Ill_Defend_the_Ancient",
                                        "Play_VA_Defend_the_Ancient"};
// Numbers 601 to 604. Two of these voices also occur in other groups, which does no harm, since
// the lookup goes from number to voice and not back.
constexpr std::string_view Calls[] = {"Play_VA_Protect_Ally", "Play_VA_Beware_of_Ambush", "Play_VA_Wait_for_Me",
                                      "Play_VA_Follow_Me"};
// Numbers 651 and 652. The group before it can grow to 50 entries before the two ranges meet.
constexpr std::string_view Warnings[] = {"Play_VA_Enemy_Missing", "Play_VA_Attack_Enemy"};

// Ties each array to the number of its first line. The spans carry the arrays' own lengths, so a
// longer array widens its range without a change here. The ranges must not overlap, because the
// lookup takes the first group that fits.
constexpr struct {
    int first;
    // A view without ownership; it stays valid because the arrays are constants at namespace scope
    // and live as long as the program.
    std::span<const std::string_view> voices;
} Groups[] = {{101, Basic}, {201, Attack}, {301, Defense}, {601, Calls}, {651, Warnings}};

}  // namespace

// A missing list is logged and otherwise tolerated: SetEvents is then not called, so the sound
// system keeps whatever it had before.
void Load() {
    using namespace Foundation;
    const auto list = ResourceManager::Load<Engine::TextAsset>(AssetSource::Resource, "Sound", "Events");
    if (list) {
        const Engine::Json rows = Engine::Json::Parse(list->text);
        // The two parts of the list go over as separate texts, sounds first and songs second.
        Engine::Sound::SetEvents(rows["sounds"].ToText(), rows["songs"].ToText());
    } else {
        Engine::Log::Error("There is no list of sounds");
    }
}

// The leading colons in the parameter's type are needed: inside this namespace, plain Game means
// the group of audio events with that name, not the game's own namespace.
std::string_view Game::QuickChat::Get(::Game::QuickChatId line) {
    for (const auto& [first, voices] : Groups) {
        // A line from outside may have any number.
        const auto place = static_cast<std::size_t>(static_cast<std::int64_t>(line) - first);
        if (place < voices.size()) return voices[place];
    }
    // Reached for numbers in the gaps, such as 125 or 400, and for those outside all groups.
    // Callers must expect an empty name and post nothing for it.
    return "";
}

}  // namespace Client::AudioEvent
