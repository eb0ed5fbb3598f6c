#include "engine/physics/NavAgent.h"

#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(NavAgent);

void NavAgent::Warp(const Vec3& place) { GetTransform().SetPosition(place); }

}  // namespace Engine
