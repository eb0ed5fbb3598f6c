// A few large sheets with every hero in the middle of each skill and combo, with the mantras, with the buffs of skills
// that have no effects of their own, and with strokes and mounts.
#include "app/pictures/FigureSheet.h"
#include "battle/views/BuffEffectName.h"
#include "client/figures/AbilityZone.h"
#include "client/figures/BuffLooks.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "content/game/Heroes.h"
#include "engine/core/App.h"
#include "engine/core/Wait.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "foundation/ResourceManager.h"
#include "game/ids/ComboId.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"

namespace {

using namespace Engine;
using namespace Client;

// What one cell of a sheet needs. The kind is "skill", "combo" or "mantra" and is used with the
// name to find the bundle of the effects. FindAbilities fills either the effects or the buffs, not
// both, and leaves out abilities that have neither.
struct Ability {
    std::string kind, name;
    int hero;
    Bearing bearing;
    std::vector<std::string> effects;
    /// The buffs that the skill gives, when it has no effects of its own.
    std::vector<Game::BuffEffectName> buffs{};
};

/// Finds a skill's buffs, which are called after it.
std::vector<Game::BuffEffectName> FindBuffs(std::string_view skill) {
    std::vector<Game::BuffEffectName> buffs;
    for (const Game::BuffId id : ValuesOf<Game::BuffId>()) {
        const auto effect = Game::BuffEffectName::Of(id, 1);
        // The test is on the beginning of the name, so one skill can find several buffs. A buff
        // needs both an effect to load and looks of its own; the check of the effect must stay
        // ahead of the push, which dereferences it.
        if (NameOf(id).starts_with(skill) && effect && !FindBuffLooks(NameOf(id)).empty()) buffs.push_back(*effect);
    }
    return buffs;
}

/// All abilities, heroes' skills first. A skill's id begins with its hero's number.
std::vector<Ability> FindAbilities() {
    std::vector<Ability> abilities;
    const auto add = [&](const char* kind, std::string_view name, int hero, Bearing bearing) {
        // Effects are listed under the name of the ability's view: the skill RAK002 is looked up
        // as "Game::RAK002View".
        auto effects = Content::FindEffectNames(fmt::format("Game::{}View", name));
        // Buffs are searched for skills alone, and only when the view has no effects. The kind
        // goes through string_view so that texts are compared, not pointers.
        auto buffs = effects.empty() && kind == std::string_view("skill") ? FindBuffs(name)
                                                                          : std::vector<Game::BuffEffectName>();
        if (effects.empty() && buffs.empty()) return;
        abilities.push_back({kind, std::string(name), hero, bearing, std::move(effects), std::move(buffs)});
    };
    // Sorts a copy, so the content's own table keeps its order. The order by id decides which cell
    // and sheet an ability gets.
    std::vector<Content::Hero> heroes(Content::Heroes().begin(), Content::Heroes().end());
    std::ranges::sort(heroes, {}, &Content::Hero::id);
    for (const Content::Hero& hero : heroes) {
        const int number = static_cast<int>(hero.id);
        // Role and bearing are matched by name, so a hero's role must have a Bearing that is
        // called the same.
        const Bearing bearing = *ParseEnum<Bearing>(NameOf(hero.role));
        for (const Game::SkillId skill : ValuesOf<Game::SkillId>()) {
            // Whole division drops the last two digits: skill 1203 gives 12 and goes to hero 12. A
            // combo's id, below, is the hero's number itself.
            if (static_cast<int>(skill) / 100 == number) add("skill", NameOf(skill), number, bearing);
        }
        for (const Game::ComboId combo : ValuesOf<Game::ComboId>()) {
            if (static_cast<int>(combo) == number) add("combo", NameOf(combo), number, bearing);
        }
    }
    // Mantras belong to no hero, so hero 7 stands in for all of them.
    for (const Game::MantraId mantra : ValuesOf<Game::MantraId>()) add("mantra", NameOf(mantra), 7, Bearing::Tank);
    return abilities;
}

/// When an effect begins, in seconds before the picture, and how far from the hero it is.
struct Staging {
    double before;
    float ahead;
};
Staging StageOf(Piece piece, const Zone& zone) {
    // The distance for effects that land away from the hero. A circle's length counts as at least
    // 1.2, so a length of 3 gives 4 and a length of 0.5 gives 2.2; other zones use 2.6.
    const float target = zone.kind == ZoneKind::Circle ? 1 + std::max(zone.length, 1.2f) : 2.6f;
    switch (piece) {
        case Piece::Cast:
            return {0.35, 0};
        case Piece::Dash:
            return {0.3, 0};
        case Piece::Beam:
            return {0.3, 0.4f};
        case Piece::Bolt:
            return {0.3, 1.7f};
        case Piece::Hit:
            return {0.12, target};
        case Piece::Burst:
            // A cone spreads from the hero, so its burst begins close by and not at the target.
            return {0.2, zone.kind == ZoneKind::Cone ? 0.4f : target};
        default:
            return {0.7, zone.kind == ZoneKind::Circle ? target : 0.4f};
    }
}

// Effects reach their best moment at different ages, yet a sheet gets a single picture. So the
// starts are collected first, with their lead before the picture, and then played in order of that
// lead.
Task<> ShowSkills() {
    constexpr int Columns = 8, Rows = 8, Width = 320, Height = 180;
    const std::vector<Ability> abilities = FindAbilities();
    // A sheet holds 64 abilities. With 130 of them, first takes the values 0, 64 and 128, and the
    // third sheet shows the last two.
    for (std::size_t first = 0; first < abilities.size(); first += Columns * Rows) {
        FigureSheet sheet(30, {Columns * Width, Rows * Height});
        std::vector<std::pair<double, std::function<void()>>> beginnings;
        for (std::size_t i = first; i < std::min(first + Columns * Rows, abilities.size()); ++i) {
            const Ability& ability = abilities[i];
            // The cell counts along the rows. Cell 10 is in column 2 of row 1, so its foot is at 2
            // * 320 + 95 = 735 and 180 + 116 = 296.
            const int cell = static_cast<int>(i - first);
            const Vec2 foot{static_cast<float>(cell % Columns * Width + 95),
                            static_cast<float>(cell / Columns * Height + 116)};
            sheet.AddFigure(foot, 90, {"hero", ability.hero, ability.bearing}).Hold(Movement::Cast, 0.5f);
            sheet.AddLabel(foot + Vec2{65, 52}, ability.name);
            for (const auto& buff : ability.buffs) {
                // The start runs later in this round of the outer loop, so it can refer to the
                // sheet, but it must copy the buff and the place, which are gone by then.
                beginnings.emplace_back(0.5, [&sheet, buff, place = sheet.Find(foot)] {
                    using namespace Foundation;
                    sheet.AddTemplate(
                        ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, buff.bundle, buff.asset), place);
                });
            }
            // An ability without a known zone gets a default one, so StageOf still has something
            // to decide by.
            const Zone zone = FindZone(ability.name).value_or(Zone{});
            for (const std::string& name : ability.effects) {
                const auto [before, ahead] = StageOf(FindPiece(name), zone);
                const Vec3 place = sheet.Find(foot) + Vec3{ahead, 0, 0};
                beginnings.emplace_back(
                    before, [&sheet, bundle = Content::BundleOf(ability.kind, ability.name), name, place] {
                        using namespace Foundation;
                        sheet.AddTemplate(ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, bundle, name),
                                          place);
                    });
            }
        }
        // The longest lead starts first. The sort is stable, so effects with the same lead keep
        // the order of their cells.
        std::ranges::stable_sort(beginnings, std::greater(), [](const auto& each) { return each.first; });
        // The seconds that remain until the picture. Leads of 0.7, 0.35 and 0.12 give waits of
        // 0.3, 0.35 and 0.23, and the last 0.12 pass after the loop, which makes one second in
        // all.
        double left = 1;
        for (const auto& [before, begin] : beginnings) {
            if (before < left) co_await GameSeconds(left - before);
            left = before;
            begin();
        }
        co_await GameSeconds(left);
        co_await TakePicture(fmt::format("battle, skills {}", first / (Columns * Rows) + 1));
        sheet.Clear();
    }
}
ENGINE_PICTURES(66, ShowSkills);

/// Each weapon in the middle of its stroke, from either side; and all that one can ride.
Task<> ShowStrokes() {
    using namespace Foundation;
    using Content::Weapon;
    FigureSheet sheet(60, {1280, 720});
    constexpr std::tuple<const char*, Bearing, Weapon> Strokes[] = {
        {"hero", Bearing::Fighter, Weapon::Sword},    {"hero", Bearing::Tank, Weapon::Mace},
        {"hero", Bearing::Assassin, Weapon::Daggers}, {"hero", Bearing::Mage, Weapon::Staff},
        {"hero", Bearing::Marksman, Weapon::Bow},     {"beast", Bearing::Tank, Weapon::Claws},
        {"ogre", Bearing::Tank, Weapon::Club}};
    float x = 80;
    for (const auto& [body, bearing, weapon] : Strokes) {
        for (const int stroke : {0, 1}) {
            // The two strokes of a weapon stand one above the other, at heights 170 and 380.
            const Vec2 foot{x, 170.0f + 210 * static_cast<float>(stroke)};
            sheet.AddFigure(foot, 90, {body, 7, bearing}).Hold(Movement::Strike, 0.55f);
            // The name holds bundle and asset with a colon between them, and is split at the first
            // colon.
            const std::string name = Content::SwingOf(weapon, stroke);
            const std::size_t colon = name.find(':');
            sheet.AddTemplate(ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, name.substr(0, colon),
                                                                 name.substr(colon + 1)),
                              sheet.Find(foot));
        }
        x += 165;
    }
    x = 110;
    for (const Game::VahanaSkinId skin : ValuesOf<Game::VahanaSkinId>()) {
        // The skin chooses which mount the same buff shows. The result is dereferenced below, so a
        // skin in the list must have an effect.
        const auto mount = Game::BuffEffectName::Of(Game::BuffId::MAN101_Mount, 1, static_cast<int>(skin));
        const Vec2 foot{x, 620};
        sheet.AddTemplate(ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, mount->bundle, mount->asset),
                          sheet.Find(foot));
        Transform& rider = sheet.AddFigure(foot, 90, {"hero", 7, Bearing::Tank}).GetTransform();
        // Rider and mount share one foot point, so the rider is lifted by one unit to sit on top.
        rider.SetPosition(rider.GetPosition() + Vec3{0, 1, 0});
        x += 205;
    }
    co_await GameSeconds(0.33);
    co_await TakePicture("battle, strokes and mounts");
}
ENGINE_PICTURES(66, ShowStrokes);

}  // namespace
