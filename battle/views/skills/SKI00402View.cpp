// Draws lines from the skill's place to the units that it has reached.
#include "battle/views/abilities/SkillView.h"
#include "engine/render/LineRenderer.h"

namespace Game {

using namespace Engine;

// Each update walks the units already hit by the last skill entity and gives each visible one the
// next free line of its side, allies and others apart. Lines beyond the two counts are then
// collapsed, so none goes on pointing at a unit that has dropped out. The counts start at zero
// each time, so a unit may get another line from one frame to the next.
class SKI00402View : public SkillView {
public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        std::size_t allyCount = 0, enemyCount = 0;
        const auto& entities = GetModel().skillEntities;
        if (!entities.empty()) Join(entities.back(), allyCount, enemyCount);
        Collapse(allyLine, allyCount);
        Collapse(enemyLine, enemyCount);
    }
    void Fields(FieldList& f) override {
        SkillView::Fields(f);
        f("allyLine", allyLine, 5)("enemyLine", enemyLine, 5);
    }

private:
    using Lines = std::vector<Ref<LineRenderer>>;

    void Join(const SkillEntity& entity, std::size_t& allyCount, std::size_t& enemyCount) {
        constexpr float SourceHeight = 3.3f, UnitHeight = 1;
        for (const int id : entity.alreadyHitList) {
            IObject* unit = Application::Current()->GetController(id);
            const auto place = ObjectFilter::PositionOf(unit);
            const auto* seen = As<const IVisionView>(Application::Current()->GetView(id));
            // A unit whose view tells nothing about visibility still gets a line; only a view that
            // says it is hidden rules it out.
            if (!place || (seen && !seen->visible)) continue;
            const bool isAlly = unit->GetFaction() == GetFaction();
            const Lines& lines = isAlly ? allyLine : enemyLine;
            std::size_t& count = isAlly ? allyCount : enemyCount;
            // With 5 ally lines in use a sixth ally is skipped, but the walk goes on, as an enemy
            // later in the list may still find a free line.
            if (count == lines.size()) continue;
            Set(lines[count++], FromGround(entity.position, SourceHeight), FromGround(*place, UnitHeight));
        }
    }
    static void Set(const Ref<LineRenderer>& line, const Vec3& from, const Vec3& to) {
        if (!line) return;
        line->SetPoint(0, from);
        line->SetPoint(1, to);
    }
    static void Collapse(const Lines& lines, std::size_t used) {
        // Both ends get the same point, so the line has no length though its renderer stays
        // enabled.
        for (std::size_t i = used; i < lines.size(); ++i) Set(lines[i], {}, {});
    }

    Lines allyLine, enemyLine;
};
OWN_ABILITY_VIEW(SKI00402View, EachEntity("area"));

}  // namespace Game
