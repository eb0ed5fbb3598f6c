// `Light`: shines along its object's z axis on everything. While one is enabled, bodies throw shadows.
#pragma once

#include "engine/scene/Component.h"

namespace Engine {

class Light : public Component {};

}  // namespace Engine
