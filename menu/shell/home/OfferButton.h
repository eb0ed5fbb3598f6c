// The button to the offers, which testers see who have some, and its red dot.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "menu/shell/home/MenuEntry.h"
#include "menu/widgets/RedDotNotification.h"

namespace Menu::Shell {

class OfferNotification : public RedDotWidgetNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataAtHome() override;
};

/// Seen on the home screen alone.
class OfferEnabler : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void OnStarted() override { Forget(Check()); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> Check();
    void Refresh();

    Engine::Ref<MenuEntry> button;
    bool isOffered = false, isHome = true;
};

}  // namespace Menu::Shell
