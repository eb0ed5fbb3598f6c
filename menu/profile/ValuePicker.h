// `ValuePicker`: a popup with a button for each value that can be chosen. A mark shows which one is.
//
//     class ChangeGenderController : public ValuePicker {
//     public:
//         ChangeGenderController() : ValuePicker({{"secretButton", 1}, {"maleButton", 2}}) {}
//     };
//
// It is shown with the value that stands. The close button answers with that one, Back with the one that is marked.
#pragma once

#include <string>
#include <vector>

#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu::Profile {

class ValuePicker : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    struct Option {
        const char* name;
        int value;
        Engine::Ref<Foundation::Button> button = {};
    };
    /// Where a value has no button, the mark stands on the one at `unknown`.
    explicit ValuePicker(std::vector<Option> choices, std::size_t unknown = 0)
        : options(std::move(choices)), unknown(unknown) {}

    void OnShow(const Foundation::ScreenData& data) override;
    void Select(int value);
    /// This one can't be chosen.
    void Fix(int value) { Find(value).button->DisableInput(); }
    const Option& Find(int value) const;

private:
    std::vector<Option> options;
    std::size_t unknown;
    Engine::Ref<Foundation::Button> closeButton, changeButton;
    Engine::Ref<Engine::SceneObject> selectedIndicator;
};

}  // namespace Menu::Profile
