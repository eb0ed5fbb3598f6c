// `HomeKsatriya`: the hero that the player played last stands in the middle of the home screen, in the skin that it
// wears into matches.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/Canvas.h"
#include "foundation/MenuInterfaces.h"
#include "menu/widgets/KsatriyaDisplay.h"

namespace Menu::Shell {

class HomeKsatriya : public Engine::Component, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>()("ksatriyaDisplay", ksatriyaDisplay); }

private:
    Engine::Task<void> ShowLastPlayed();

    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    Engine::RequestNumber visits;
};

}  // namespace Menu::Shell
