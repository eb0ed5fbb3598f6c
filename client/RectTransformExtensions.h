// Moves single edges of a rectangle inwards from its anchors.
#pragma once

#include "engine/scene/RectTransform.h"

namespace Client::RectTransformExtensions {

// Replaces one component of one offset and passes the other three back unchanged.
inline void SetLeft(Engine::RectTransform& rect, float left) {
    rect.SetOffsets({left, rect.GetOffsetMin().y}, rect.GetOffsetMax());
}
inline void SetBottom(Engine::RectTransform& rect, float bottom) {
    rect.SetOffsets({rect.GetOffsetMin().x, bottom}, rect.GetOffsetMax());
}
// Negated, because the maximum offset grows outwards: a `right` of 10 is stored as -10, which puts
// the edge 10 units inside its anchor.
inline void SetRight(Engine::RectTransform& rect, float right) {
    rect.SetOffsets(rect.GetOffsetMin(), {-right, rect.GetOffsetMax().y});
}
inline void SetTop(Engine::RectTransform& rect, float top) {
    rect.SetOffsets(rect.GetOffsetMin(), {rect.GetOffsetMax().x, -top});
}

}  // namespace Client::RectTransformExtensions
