// `ScrollArrows`: two signs at the ends of a row of cards that say on which side it goes on.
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
    /// At that height of their object, from 0 to 1.
    void PlacePlainly(float height = 0.5f);
    /// The row and its arrows have to end together.
    void Follow(const Engine::Ref<Engine::ScrollRect>& row);

private:
    Engine::Ref<Engine::SceneObject> leftArrow, rightArrow;
};

}  // namespace Menu
