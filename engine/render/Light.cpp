#include "engine/render/Light.h"

namespace Engine {

ENGINE_COMPONENT(Light);

}  // namespace Engine
