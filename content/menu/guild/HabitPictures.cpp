// Signs for how guilds play.
#include "content/Emblem.h"
#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

// Draws twelve emblems from one table and packs them as pictures under guild/habits, so a habit's
// look is its row: a name, a sign and a color. The rows share six colors, and Weekend, AllTime and
// Casual have the same Calm and differ by sign alone.
void PackHabitPictures(Packer& out) {
    using Engine::Palette::FromHex;
    constexpr Engine::Color Dawn = FromHex(0xF08A50), Day = FromHex(0xF0C040), Night = FromHex(0x5A50C8);
    constexpr Engine::Color Calm = FromHex(0x3FA88C), Fight = FromHex(0xD04848), Steel = FromHex(0x4A80C8);
    constexpr struct {
        const char *name, *sign;
        Engine::Color color;
    } Habits[] = {{"Weekend", "lotus", Calm},   {"Weekday", "hourglass", Steel},
                  {"AllDay", "star", Day},      {"Morning", "dawn", Dawn},
                  {"Noon", "sun", Day},         {"Evening", "moon", Night},
                  {"AllTime", "eye", Calm},     {"Casual", "heart", Calm},
                  {"Hardcore", "flame", Fight}, {"Classic", "shield", Steel},
                  {"Ranked", "crown", Day},     {"Custom", "gem", Night}};
    // The bindings follow the order of the struct's fields, so a field moved or added there must
    // be moved or added here too.
    for (const auto& [name, sign, color] : Habits) out.AddPicture("guild/habits", name, DrawEmblem({sign, color}));
}
CONTENT(PackHabitPictures);

}  // namespace
}  // namespace Content
