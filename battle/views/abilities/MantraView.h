// `MantraView`: shows a mantra.
#pragma once

#include "battle/views/abilities/CastView.h"
#include "game/abilities/Mantra.h"

namespace Game {

class MantraView : public CastView<MantraModel> {
public:
    void Draw(Engine::Brush& brush) const override;

protected:
    void OnInitialize() override;
    Reach GetReach() const override;
};

}  // namespace Game
