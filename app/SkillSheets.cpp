// Every hero with each of its skills under way, on a few large sheets.
#include "app/FigureSheet.h"
#include "battle/views/EffectVision.h"
#include "client/figures/AbilityZone.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "content/game/Heroes.h"
#include "engine/core/App.h"
#include "engine/core/Wait.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "foundation/ResourceManager.h"
#include "game/ids/SkillId.h"

namespace {

using namespace Engine;
using namespace Client;

struct ShownSkill {
    const Content::Hero* hero;
    Game::SkillId skill;
    std::vector<std::string> effects;
};

std::vector<ShownSkill> FindSkills() {
    std::vector<ShownSkill> skills;
    for (const Content::Hero& hero : Content::Heroes()) {
        for (const Game::SkillId skill : ValuesOf<Game::SkillId>()) {
            if (static_cast<int>(skill) / 100 != static_cast<int>(hero.id)) continue;
            auto effects = Content::FindEffectNames(fmt::format("Game::{}View", NameOf(skill)));
            if (!effects.empty()) skills.push_back({&hero, skill, std::move(effects)});
        }
    }
    std::ranges::sort(skills, {}, &ShownSkill::skill);
    return skills;
}

/// When an effect begins, in seconds before the picture, and how far from the hero it is.
struct Staging {
    double before;
    float ahead;
};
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
    const std::vector<ShownSkill> skills = FindSkills();
    for (std::size_t first = 0; first < skills.size(); first += Columns * Rows) {
        FigureSheet sheet(30, {Columns * Width, Rows * Height});
        std::vector<std::pair<double, std::function<void()>>> beginnings;
        for (std::size_t i = first; i < std::min(first + Columns * Rows, skills.size()); ++i) {
            const auto& [hero, skill, effects] = skills[i];
            const int cell = static_cast<int>(i - first);
            const Vec2 foot{static_cast<float>(cell % Columns * Width + 55),
                            static_cast<float>(cell / Columns * Height + 116)};
            const auto bearing = *ParseEnum<Bearing>(NameOf(hero->role));
            sheet.AddFigure(foot, 90, {"hero", static_cast<int>(hero->id), bearing}, Side::Ally)
                .Hold(Movement::Cast, 0.5f);
            sheet.AddLabel(foot + Vec2{95, 52}, std::string(NameOf(skill)));
            const Zone zone = FindZone(NameOf(skill)).value_or(Zone{});
            for (const std::string& name : effects) {
                const auto [before, ahead] = StageOf(FindPiece(name), zone);
                const Vec3 place = sheet.Find(foot) + Vec3{ahead, 0, 0};
                beginnings.emplace_back(before, [bundle = Content::BundleOf("skill", NameOf(skill)), name, place] {
                    using namespace Foundation;
                    const auto source = ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, bundle, name);
                    const auto effect = Instantiate(source, place, FromYaw(90));
                    for (auto* vision : effect->FindAllBelow<Game::EffectVision>()) {
                        vision->SetFaction(Game::Faction::TeamA);
                    }
                });
            }
        }
        std::ranges::stable_sort(beginnings, std::greater(), [](const auto& each) { return each.first; });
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
