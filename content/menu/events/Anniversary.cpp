// The anniversary: its hall, full of lights and paper snow, what its missions ask for, and the words of its screens.
#include "client/ids/MissionIds.h"
#include "content/Packer.h"
#include "content/Painting.h"

namespace Content {

namespace {

// Makes the anniversary's backdrop, the descriptions of its missions and the words of its screens.
// Feast gives the colour of a single point and keeps no state; Paint calls on it to fill a picture
// of 960 by 480. The missions are filled by walking through the ids and a table of tasks side by
// side, and the words are a plain list. The three packing functions don't need each other.
constexpr Color Wine = FromHex(0x5E1F45), Night = FromHex(0x160B22), Gold = FromHex(0xF6C25E);
constexpr std::array Papers{FromHex(0xF6C25E), FromHex(0xE0567A), FromHex(0x5BC8D8), FromHex(0xF2EEF8)};

Color Feast(const Vec2& p) {
    constexpr int Columns = 44, Rows = 22;
    Color color = Lerp(Night, Wine, Smooth(0, 1, p.y));
    // Chains of lamps below the ceiling
    for (const float height : {0.93f, 0.84f}) {
        // The picture is 6 units wide and a chain sags once in every 2, so there are three arcs.
        // The phase, 8.37 for the upper chain and 7.56 for the lower, keeps the arcs from lining
        // up.
        const float phase = height * 9, x = p.x * 6 + phase;
        const float chain = height - 0.07f * std::abs(std::sin(x * std::numbers::pi_v<float> / 2));
        // Four lamps to a unit make 24 across. Dividing by 24 turns the distance to the nearest
        // lamp back into a share of the width.
        const float lamp = std::abs(x * 4 - std::round(x * 4)) / 24;
        color = Lerp(color, Gold, 0.9f * Smooth(0.014f, 0.004f, std::hypot(lamp * 2, p.y - chain)));
        color = Lerp(color, Gold, 0.22f * Smooth(0.09f, 0, std::abs(p.y - chain)));
    }
    // Paper snow, less of it below, where there is something to read
    const int column = static_cast<int>(p.x * Columns), row = static_cast<int>(p.y * Rows);
    // Every point of a cell works its paper out anew, so Scatter must answer alike for the same
    // pair, or the scraps would fall apart into noise.
    const float chance = Scatter(column, row);
    if (chance > 0.72f) {
        const Vec2 middle{(static_cast<float>(column) + 0.25f + 0.5f * Scatter(row, column)) / Columns,
                          (static_cast<float>(row) + 0.25f + 0.5f * Scatter(column + 5, row)) / Rows};
        // The picture is twice as wide as high, so doubling x makes both directions count equally
        // and lets the scrap turn without being skewed.
        const Vec2 away{(p.x - middle.x) * 2, p.y - middle.y};
        const float tilt = Scatter(row + 11, column) * 3;
        const Vec2 turned{away.x * std::cos(tilt) + away.y * std::sin(tilt),
                          away.y * std::cos(tilt) - away.x * std::sin(tilt)};
        const float inside = std::max(std::abs(turned.x) / 2, std::abs(turned.y));
        // The factor stays just below 4 so that even a value of 1 gives 3, the last colour; 0.5
        // gives 1. A fifth paper would need 4.99.
        const Color& paper = Papers[static_cast<std::size_t>(Scatter(row, column + 3) * 3.99f)];
        color = Lerp(color, paper, (0.15f + 0.45f * p.y) * Smooth(0.0075f, 0.005f, inside));
    }
    return color;
}

void PackFeast(Packer& out) { out.AddPicture("menu/eventscenery", "Feast", Paint(960, 480, Feast)); }
CONTENT(PackFeast);

void PackAnniversaryMissions(Packer& out) {
    constexpr struct {
        const char *task, *indonesian;
    } Missions[] = {
        {"Play matches", "Main pertandingan"},
        {"Win matches", "Menangkan pertandingan"},
        {"Defeat heroes", "Kalahkan pahlawan"},
        {"Get assists", "Raih bantuan"},
        {"Destroy towers", "Hancurkan menara"},
        {"Earn gold in matches", "Kumpulkan emas dalam pertandingan"},
        {"Defeat minions", "Kalahkan prajurit"},
        {"Play ranked matches", "Main pertandingan peringkat"},
        {"Play with friends", "Main bersama teman"},
        {"Play with your guild", "Main bersama serikat"},
        {"Play as a tank", "Main sebagai tank"},
        {"Play as a mage", "Main sebagai penyihir"},
        {"Play as a marksman", "Main sebagai penembak"},
        {"Play as an assassin", "Main sebagai pembunuh"},
        {"Play as a fighter", "Main sebagai petarung"},
        {"Play as a support", "Main sebagai pendukung"},
        {"Give likes after matches", "Beri suka setelah bertanding"},
        {"Open boxes", "Buka kotak"},
        {"Log in during the feast", "Masuk selama pesta"},
    };
    std::size_t place = 0;
    for (const auto id : Engine::ValuesOf<Client::EventAnniversaryMissionId>()) {
        // There are 19 tasks, and further ids start over: the twentieth gets "Play matches" again.
        // Moving a row gives other ids its text.
        const auto& [task, indonesian] = Missions[place++ % std::size(Missions)];
        out.AddTexts("eventanniversarymission", TextOf(id), {{"Description", task, indonesian}});
    }
}
CONTENT(PackAnniversaryMissions);

void PackAnniversaryWords(Packer& out) {
    // The first closing text ends in a space in both languages, so that the second can follow it
    // directly.
    out.AddWords({
        {"eventanniversary_eventtimeends", "The event is over.", "Acara sudah berakhir."},
        {"eventanniversary_eventtimeendstext1", "The birthday missions are over. ",
         "Misi ulang tahun sudah berakhir. "},
        {"eventanniversary_eventtimeendstext2", "Thank you for celebrating with us!",
         "Terima kasih sudah merayakannya bersama kami!"},
        {"eventanniversary_login", "Early access", "Akses awal"},
        {"eventanniversary_rewards", "Rewards", "Hadiah"},
        {"eventanniversary_shop", "Shop", "Toko"},
        {"eventanniversary_skins", "Skins", "Kostum"},
        {"eventanniversary_trade", "Trade", "Tukar"},
        {"header_eventanniversaryshop", "Birthday shop", "Toko ulang tahun"},
        {"eventtype5_resetwarning01", "Do you want to reset this event's missions?",
         "Ingin mengatur ulang misi acara ini?"},
        {"eventtype5_resetwarning02", "They all start again from the beginning.", "Semuanya dimulai lagi dari awal."},
        {"eventtype5_resetwarning03", "Claim your finished missions first.",
         "Ambil dulu hadiah misi yang sudah selesai."},
    });
}
CONTENT(PackAnniversaryWords);

}  // namespace
}  // namespace Content
