// `SettingsPage`: the base of the settings' pages. A page is filled one frame after it is opened, and starts at its
// top.
#pragma once

#include "client/settings/SettingRow.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/MenuController.h"
#include "foundation/ToggleButton.h"
#include "menu/shell/settings/SettingsToggleView.h"

namespace Menu::Shell {

using Client::SettingRow;

class SettingsPage : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override {
        SubMenuController::Fields(f);
        f.Optional("scrollViewContent", scrollViewContent);
    }

protected:
    using Switch = Engine::Ref<Foundation::ToggleButton>;
    static void ListSwitch(Engine::FieldList& f, const SettingRow<bool>& row, Switch& control) {
        f.Child<SettingsSwitch>(row.field).Optional(row.field, control);
    }
    /// Gives a setting's row its switch. To be called in `CompletePlainly`.
    void FindSwitch(const SettingRow<bool>& row, Switch& control) const {
        control = GetObject().Find(row.field)->Get<SettingsSwitch>();
    }

    void OnShow(const std::string&, const Foundation::ScreenData&) override { Forget(FillLater()); }
    /// Makes the controls show what is stored.
    virtual void Fill() = 0;

private:
    Engine::Task<> FillLater() {
        const auto shown = GetShowing();
        co_await Engine::EndOfFrame();
        if (shown.IsCanceled()) co_return;
        Fill();
        if (scrollViewContent) scrollViewContent->SetAnchoredPosition({0, 0});
    }

    Engine::Ref<Engine::RectTransform> scrollViewContent;
};

}  // namespace Menu::Shell
