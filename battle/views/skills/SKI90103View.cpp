// Three nodes, which a line joins to a triangle until it explodes.
#include "battle/views/abilities/SkillView.h"
#include "battle/views/world/EffectVision.h"
#include "engine/render/LineRenderer.h"

namespace Game {

using namespace Engine;

class SKI90103View : public SkillView {
    enum EntityType : std::uint8_t { Node, Explosion, Clear };

public:
    void Update(int timeStamp, float timeStep) override {
        SkillView::Update(timeStamp, timeStep);
        const auto isClear = [](const SkillEntity& entity) { return entity.entityType == Clear; };
        if (timeLeft > 0) timeLeft -= timeStep;
        const bool isOver = isExploding && timeLeft <= 0;
        if (isOver || std::ranges::any_of(GetModel().skillEntities, isClear)) ClearTriangle();
        triangleConnectorLine->SetEnabled(lineIndex > 0 && latestNode && latestNode->IsVisible());
    }
    void Fields(FieldList& f) override {
        SkillView::Fields(f);
        f("triangleConnectorLine", triangleConnectorLine);
    }

protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        triangleConnectorLine->SetPointCount(4);
        triangleConnectorLine->SetEnabled(false);
    }
    void OnEntityShown(int entityType, SceneObject& effect) override {
        if (entityType == Node) {
            latestNode = effect.Get<EffectVision>();
            AddNode(effect.GetTransform().GetPosition());
        }
        if (entityType != Explosion) return;
        constexpr float Milliseconds = 1000;
        isExploding = true;
        timeLeft = GetFloat(SkillParameter::Delay) / Milliseconds;
    }

private:
    /// Each new one drags the open end of the line along, and the third closes it.
    void AddNode(Vec3 place) {
        constexpr float Height = 0.5f;
        place.y = Height;
        if (lineIndex == 0) firstNodePosition = place;
        for (int i = lineIndex; i < 4 && lineIndex < 3; ++i) triangleConnectorLine->SetPoint(i, place);
        if (lineIndex == 2) triangleConnectorLine->SetPoint(3, firstNodePosition);
        ++lineIndex;
    }
    void ClearTriangle() {
        lineIndex = 0;
        isExploding = false;
        timeLeft = 0;
    }

    Ref<LineRenderer> triangleConnectorLine;
    /// The line to a point is seen by everybody who sees the point.
    Ref<EffectVision> latestNode;
    int lineIndex = 0;
    Vec3 firstNodePosition;
    bool isExploding = false;
    float timeLeft = 0;  // in seconds, until the triangle goes
};
OWN_ABILITY_VIEW(SKI90103View, Activation("dash").WhileDashing(0.1f), Damage("hit"), Entity(0, "node"),
                 Entity(1, "explosion"));

}  // namespace Game
