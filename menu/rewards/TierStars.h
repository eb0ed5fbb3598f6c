// `TierStars`: shows a tier as stars. The stars that aren't reached yet are empty.
//
//     tierIconList->Show(2);                    // of three
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"

namespace Menu::Rewards {

class TierStars : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(int reached, int count = 3);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<Engine::Image>> stars, places;
};

}  // namespace Menu::Rewards
