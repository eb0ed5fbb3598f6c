// Trophies for players who kill several heroes in a row, or many without dying: the more kills, the more precious.
#include "battle/hud/announcements/SpecialNotification.h"
#include "content/Drawing.h"
#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

void PackKillTrophies(Packer& out) {
    using enum Game::SpecialNotificationType;
    constexpr struct {
        Game::SpecialNotificationType type;
        Shape shape;
        int tier;
        const char* sign;
    } Trophies[] = {
        {FirstBlood, Shape::Diamond, 4, "✦"}, {DoubleKill, Shape::Shield, 1, "2"}, {TripleKill, Shape::Shield, 2, "3"},
        {Brutal, Shape::Shield, 3, "4"},      {MadSlayer, Shape::Shield, 4, "5"},  {KillingSpree, Shape::Disc, 1, "⚔"},
        {Uproar, Shape::Disc, 2, "⚡"},       {Ruthless, Shape::Disc, 3, "☠"},     {Wrathful, Shape::Disc, 3, "☀"},
        {Almighty, Shape::Disc, 4, "♛"},      {Devalic, Shape::Disc, 4, "♛"},
    };
    for (const auto& [type, shape, tier, sign] : Trophies) {
        const Engine::Color color = Engine::Palette::Tiers.at(std::size_t(tier));
        out.AddPicture("common/killstreakicon", std::string(NameOf(type)), Draw({{shape, color, sign}}, 128, 128));
    }
}
CONTENT(PackKillTrophies);

}  // namespace
}  // namespace Content
