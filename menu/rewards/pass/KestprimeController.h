// `KestprimeController`: the premium pass, its rewards and its missions. Only testers come here yet.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Rewards {

class KestprimeController : public Foundation::TabbedMenuController, public Engine::IPlainScreen {
public:
    void CompletePlainly() override { tabGroup->AddPlainTabs({"reward", "mission"}, "kestprime_"); }
    void Fields(Engine::FieldList& f) override;

protected:
    std::string GetDefaultTab() const override { return "reward"; }
    void OnAwake() override;

private:
    Engine::Ref<Foundation::Button> closeButton;
};

}  // namespace Menu::Rewards
