// `WidgetSubMenuController`: a page of a panel that stays open while menus change.
#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "foundation/MenuInterfaces.h"

namespace Menu {

// Keeps the order of showing and closing in final methods, so that a subclass cannot skip the
// switching. Subclasses add their own work in the four hooks, which do nothing by default.
class WidgetSubMenuController : public Engine::Component, public Foundation::IWidgetSubMenu {
public:
    void Show(const std::string& path, const Foundation::ScreenData& data) final;
    void Close(const std::string& path) final;
    void MenuChanged(const std::string& path) final { OnMenuChanged(path); }

    void OnCreated() final;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>().Beside<Engine::CanvasGroup>(); }

protected:
    // Stands in for OnCreated, which is final. The canvas and its group are already set here.
    virtual void OnAwake() {}
    virtual void OnShow(const std::string& path, const Foundation::ScreenData& data) {}
    virtual void OnClosed(const std::string& path) {}
    virtual void OnMenuChanged(const std::string& path) {}

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
};

}  // namespace Menu
