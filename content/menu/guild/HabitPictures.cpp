// Signs for how guilds play and for the ranks that they ask for.
#include <string>

#include "client/ids/RankId.h"
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"

namespace Content {

namespace {

void PackHabitPictures(Packer& out) {
    constexpr struct {
        const char *name, *sign;
        int color;
    } Habits[] = {{"Weekend", "lotus", 5},  {"Weekday", "hourglass", 2}, {"AllDay", "star", 4},  {"Morning", "dawn", 1},
                  {"Noon", "sun", 4},       {"Evening", "moon", 7},      {"AllTime", "nova", 2}, {"Casual", "heart", 5},
                  {"Hardcore", "flame", 0}, {"Classic", "shield", 2},    {"Ranked", "crown", 4}, {"Custom", "gem", 3}};
    for (const auto& [name, sign, color] : Habits) {
        out.AddPicture("guild/habits", name, DrawEmblem({sign, ColorOf(color)}));
    }
    for (const auto rank : Engine::ValuesOf<Client::RankId>()) {
        const int number = int(rank);
        if (number == 0) continue;
        const std::string name = "popup.rank0" + std::to_string(number);
        const Engine::Color color = ColorOf(number + 2);
        out.AddPicture("guild/rankrequirement", name + "_icon", Draw({{Shape::Shield, color, "★"}}, 128, 128));
        out.AddPicture("guild/rankrequirement", name + "_base", Draw({{Shape::Box, color}}, 128, 64));
    }
}
CONTENT(PackHabitPictures);

}  // namespace
}  // namespace Content
