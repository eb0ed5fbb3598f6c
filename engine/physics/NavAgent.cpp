#include "engine/physics/NavAgent.h"

namespace Engine {

ENGINE_COMPONENT(NavAgent);

}  // namespace Engine
