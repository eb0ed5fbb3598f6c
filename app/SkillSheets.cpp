// Every hero with each of its skills and its combo under way, and the mantras, on a few large sheets.
#include "app/FigureSheet.h"
#include "client/figures/AbilityZone.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "content/game/Heroes.h"
#include "engine/core/App.h"
#include "engine/core/Wait.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "game/ids/ComboId.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"

namespace {

using namespace Engine;
using namespace Client;

// One cell of a sheet: `kind` and `name` lead to the bundle, `hero` and `bearing` to the figure
// that stands there, and `effects` are the templates played on it.
struct Ability {
    std::string kind, name;
    int hero;
    Bearing bearing;
    std::vector<std::string> effects;
};

/// Those of heroes first, in the order of their numbers. Ids are numbered after their hero.
std::vector<Ability> FindAbilities() {
    std::vector<Ability> abilities;
    // What has no effects of its own is left out here, so it takes no cell on a sheet.
    const auto add = [&](const char* kind, std::string_view name, int hero, Bearing bearing) {
        auto effects = Content::FindEffectNames(fmt::format("Game::{}View", name));
        if (!effects.empty()) abilities.push_back({kind, std::string(name), hero, bearing, std::move(effects)});
    };
    // A copy, since it gets sorted and the content itself has to keep its order.
    std::vector<Content::Hero> heroes(Content::Heroes().begin(), Content::Heroes().end());
    std::ranges::sort(heroes, {}, &Content::Hero::id);
    for (const Content::Hero& hero : heroes) {
        const int number = static_cast<int>(hero.id);
        // Relies on each role having a `Bearing` of the same name: the result is used without a
        // check.
        const Bearing bearing = *ParseEnum<Bearing>(NameOf(hero.role));
        for (const Game::SkillId skill : ValuesOf<Game::SkillId>()) {
            // Whole division drops the last two digits: skill 1203 belongs to hero 12, as do 1200
            // to 1299.
            if (static_cast<int>(skill) / 100 == number) add("skill", NameOf(skill), number, bearing);
        }
        for (const Game::ComboId combo : ValuesOf<Game::ComboId>()) {
            // A combo has the very number of its hero, so there is nothing to divide.
            if (static_cast<int>(combo) == number) add("combo", NameOf(combo), number, bearing);
        }
    }
    // Mantras belong to no hero, so one figure, number 7, stands in for all of them.
    for (const Game::MantraId mantra : ValuesOf<Game::MantraId>()) add("mantra", NameOf(mantra), 7, Bearing::Tank);
    return abilities;
}

/// When an effect begins, in seconds before the picture, and how far from the hero it is.
struct Staging {
    double before;
    float ahead;
};
// Later stages of an ability start closer to the picture, so that each is caught under way: a cast
// 0.35 seconds before it, a hit only 0.12. For a circle the target lies at least 2.2 ahead: a
// length of 0.5 is raised to 1.2, while a length of 3 gives 4. Other zones use 2.6.
Staging StageOf(Piece piece, const Zone& zone) {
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
            return {0.2, zone.kind == ZoneKind::Cone ? 0.4f : target};
        default:
            return {0.7, zone.kind == ZoneKind::Circle ? target : 0.4f};
    }
}

Task<> ShowSkills() {
    constexpr int Columns = 8, Rows = 8, Width = 320, Height = 180;
    const std::vector<Ability> abilities = FindAbilities();
    // Each round fills one sheet of up to 64 cells: 150 abilities make sheets of 64, 64 and 22.
    for (std::size_t first = 0; first < abilities.size(); first += Columns * Rows) {
        FigureSheet sheet(30, {Columns * Width, Rows * Height});
        std::vector<std::pair<double, std::function<void()>>> beginnings;
        for (std::size_t i = first; i < std::min(first + Columns * Rows, abilities.size()); ++i) {
            const Ability& ability = abilities[i];
            const int cell = static_cast<int>(i - first);
            // The foot stands 55 right of and 116 below the cell's corner. Cell 10 is in column 2
            // and row 1, so its foot is at 695, 296.
            const Vec2 foot{static_cast<float>(cell % Columns * Width + 55),
                            static_cast<float>(cell / Columns * Height + 116)};
            sheet.AddFigure(foot, 90, {"hero", ability.hero, ability.bearing}).Hold(Movement::Cast, 0.5f);
            sheet.AddLabel(foot + Vec2{95, 52}, ability.name);
            // An ability without a zone gets a default one, so that its effects can still be
            // placed.
            const Zone zone = FindZone(ability.name).value_or(Zone{});
            for (const std::string& name : ability.effects) {
                const auto [before, ahead] = StageOf(FindPiece(name), zone);
                const Vec3 place = sheet.Find(foot) + Vec3{ahead, 0, 0};
                // Effects are only noted here and begin later, in order of time over the whole
                // sheet. Name, bundle and place are copied because they end with this loop; the
                // sheet is referred to, and lives until all have begun.
                beginnings.emplace_back(
                    before, [&sheet, bundle = Content::BundleOf(ability.kind, ability.name), name, place] {
                        using namespace Foundation;
                        sheet.AddTemplate(ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, bundle, name),
                                          place);
                    });
            }
        }
        // The longest lead comes first. Effects with the same lead keep the order in which they
        // were noted.
        std::ranges::stable_sort(beginnings, std::greater(), [](const auto& each) { return each.first; });
        // `left` is the time until the picture, and has to start no lower than the longest lead,
        // 0.7. With leads of 0.7, 0.3 and 0.3 the waits are 0.3, then 0.4, then none between the
        // last two, and 0.3 before the picture.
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

}  // namespace
