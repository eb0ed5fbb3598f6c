// `ScrollArrows`: two arrows beside a row of cards. They show on which sides there are more cards.
//
//     void CompletePlainly() override { arrows.PlacePlainly(); }
//     void OnAwake() override { arrows.Follow(scrollRect); }
//     void Fields(FieldList& f) override { arrows.AddFields(f); }       // "leftArrow", "rightArrow"
#pragma once

#include "engine/ui/ScrollRect.h"

namespace Menu {

class ScrollArrows {
public:
    void AddFields(Engine::FieldList& f) { f("leftArrow", leftArrow)("rightArrow", rightArrow); }
    /// Places the arrows at that height of their object, from 0 to 1.
    void PlacePlainly(float height = 0.5f);
    /// The row and the arrows must be destroyed together.
    void Follow(const Engine::Ref<Engine::ScrollRect>& row);

private:
    Engine::Ref<Engine::SceneObject> leftArrow, rightArrow;
};

}  // namespace Menu
