/*
 * Sets the main texture's offset anew each frame from the game clock, not from the frame's length,
 * so no rounding errors pile up.
 */
#include "game/UvScroll.h"

#include "engine/core/Clock.h"
#include "engine/render/Renderer.h"

namespace Game {

ENGINE_COMPONENT(UvScroll);

void UvScroll::OnFrame(float) {
    auto* renderer = Get<Engine::Renderer>();
    if (!renderer) return;
    const auto time = float(Engine::Clock::Game());
    // At time 3 and speed 0.5 the offset is -1.5.
    renderer->GetMaterial()->textureOffsets["_MainTex"] = {-time * scrollSpeed_u, -time * scrollSpeed_v};
}

void UvScroll::Fields(Engine::FieldList& f) {
    f.Optional("scrollSpeed_u", scrollSpeed_u).Optional("scrollSpeed_v", scrollSpeed_v);
}

}  // namespace Game
