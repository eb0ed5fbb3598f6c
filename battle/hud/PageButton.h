// `PageButton`: a button that opens a page over the battle, for as long as that goes on.
//
//     class SettingButton : public PageButton {
//     public:
//         void Fields(FieldList& f) override { f("settingsButton", button); }
//
//     protected:
//         void Open() override { ... }
//     };
#pragma once

#include "foundation/Button.h"

namespace Game {

class PageButton : public Engine::Component {
public:
    void OnCreated() override;

protected:
    virtual void Open() = 0;

    Engine::Ref<Foundation::Button> button;
};

}  // namespace Game
