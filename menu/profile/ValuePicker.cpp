// `ValuePicker`: a popup with a button for each value that can be chosen. A mark shows which one is.
//
//     class ChangeGenderController : public ValuePicker {
//     public:
//         ChangeGenderController() : ValuePicker({{"secretButton", 1}, {"maleButton", 2}}) {}
//     };
//
// It is opened with the present value. The close button returns that value, and Back returns the marked one.
#include <string>
#include <vector>

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/profile/ProfileChoices.h"
#include "services/clients/ids/Gender.h"

namespace Menu::Profile {

using Client::PlayingTime, Client::ClientResourceManager::LoadSprite;
using Foundation::MenuManager, Foundation::ScreenData;
using Game::FaveRole;
using Services::Gender;

// `Fields` ties each option to its button, then `OnShow` attaches the handlers and selects the
// present value. From then on `Select` keeps the answer and the mark up to date with each press. A
// derived popup supplies the options, and one that overrides `Fields` or `OnShow` has to call the
// version here as well.
class ValuePicker : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    // `name` is the button's name in the sheet, and `value` is what the popup answers when that
    // button is chosen. `button` stays empty until `Fields` has run.
    struct Option {
        const char* name;
        int value;
        Engine::Ref<Foundation::Button> button = {};
    };
    /// `unknown`: the option to mark when the present value has no button.
    explicit ValuePicker(std::vector<Option> choices, std::size_t unknown = 0)
        : options(std::move(choices)), unknown(unknown) {}

    // Expects the present value as the first entry of `data`, as an `int`.
    void OnShow(const Foundation::ScreenData& data) override;
    void Select(int value);
    /// This one can't be chosen.
    void Fix(int value) { Find(value).button->DisableInput(); }
    // Doesn't report a missing value but falls back to the option at `unknown`, so the list
    // mustn't be empty.
    const Option& Find(int value) const;

private:
    std::vector<Option> options;
    // An index into `options`, not a value: 2 means the third option.
    std::size_t unknown;
    Engine::Ref<Foundation::Button> closeButton, changeButton;
    Engine::Ref<Engine::SceneObject> selectedIndicator;
};

void ValuePicker::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    // Goes by reference, so that the button is stored in the option itself and not in a copy.
    for (Option& option : options) f(option.name, option.button);
    f("closeButton", closeButton)("changeButton", changeButton)("selectedIndicator", selectedIndicator);
}

// Example for the gender popup, where `unknown` is 2: value 1 finds `secretButton`, while 0 has no
// button and gives the third option, `femaleButton`.
const ValuePicker::Option& ValuePicker::Find(int value) const {
    const auto found = std::ranges::find(options, value, &Option::value);
    return found == options.end() ? options[unknown] : *found;
}

void ValuePicker::OnShow(const ScreenData& data) {
    const int original = data.Get<int>(0);
    for (const Option& option : options) {
        // The value is copied into the handler, which runs long after the loop has ended.
        option.button->ButtonUp.Add(this, [this, value = option.value] { Select(value); });
    }
    // `original` is captured by value, so closing still returns the first value after other
    // buttons have been pressed.
    closeButton->ButtonUp.Add(this, [this, original] { Finish(original); });
    changeButton->ButtonUp.Add(this, [this] { Finish(); });
    // Sets the answer before anything is pressed, so confirming at once returns the value the
    // popup was opened with.
    Select(original);
}

// The answer is the value as given, even if it has no button. Only the mark then falls back to
// another option, and the answer stays as it was until a button is pressed.
void ValuePicker::Select(int value) {
    answer = value;
    // There is a single mark, which moves from button to button as a child of the chosen one. Its
    // rect is stretched after the move because it has to fit the new parent.
    selectedIndicator->SetParent(&Find(value).button->GetObject());
    selectedIndicator->GetRect()->Stretch();
    selectedIndicator->SetActive(true);
}

// ---- The popups ----

class ChangeGenderController : public ValuePicker {
public:
    ChangeGenderController() : ValuePicker({{"secretButton", 1}, {"maleButton", 2}, {"femaleButton", 3}}, 2) {}
    void Fields(Engine::FieldList& f) override {
        ValuePicker::Fields(f);
        f("genderIcon", genderIcon, 3);
    }

protected:
    void OnShow(const ScreenData& data) override {
        ValuePicker::OnShow(data);
        for (int i = 0; i < int(genderIcon.size()); ++i) {
            // Icons count from 0 and genders from 1: `genderIcon0`, above `secretButton`, gets
            // `Gender(1)`, the same value as that button.
            genderIcon[std::size_t(i)]->SetSprite(Client::ClientResourceManager::LoadGenderSprite(Gender(i + 1)));
        }
    }

private:
    std::vector<Engine::Ref<Engine::Image>> genderIcon;
};
FOUNDATION_POPUP("changegender", ChangeGenderController);
FOUNDATION_EXAMPLE(ChangeGenderController, 2);
ENGINE_SHEET(ChangeGenderController,
             "(#'@profile_gender' _ closeButton) / "
             "((genderIcon0:110 / secretButton'@profile_secret') (genderIcon1:110 / maleButton'@profile_male') "
             "(genderIcon2:110 / femaleButton'@profile_female')) / changeButton'@profile_choose'!");

/// The second value is the role on the other place, which is shown beside this one.
class ChangeFaveRoleController : public ValuePicker {
public:
    // Apart from 0 for none, each value is a single bit, which `OnShow` relies on when it works
    // out the icons.
    ChangeFaveRoleController()
        : ValuePicker({{"noneButton", 0},
                       {"fighterButton", 1},
                       {"tankButton", 2},
                       {"mageButton", 4},
                       {"marksmanButton", 8},
                       {"assassinButton", 16},
                       {"supportButton", 32}}) {}
    void Fields(Engine::FieldList& f) override {
        ValuePicker::Fields(f);
        f("roleIcon", roleIcon, 6);
    }

protected:
    void OnShow(const ScreenData& data) override {
        // The base reads its present value from the first entry, but here that is the other
        // place's role. So it gets new data holding only the second entry. With 1 and 4, the mark
        // stands on `mageButton` and `fighterButton` is disabled.
        ValuePicker::OnShow({data.Get<int>(1)});
        Fix(data.Get<int>(0));
        for (std::size_t i = 0; i < roleIcon.size(); ++i) {
            // Turns the icon's index into the role's bit: 0 gives 1 (fighter), 3 gives 8
            // (marksman), 5 gives 32 (support). The sheet has to keep the icons in this order.
            // None has no icon.
            roleIcon[i]->SetSprite(LoadSprite("common/roleicon", NameOf(FaveRole(1 << i))));
        }
    }

private:
    std::vector<Engine::Ref<Engine::Image>> roleIcon;
};
FOUNDATION_POPUP("changefaverole", ChangeFaveRoleController);
FOUNDATION_EXAMPLE(ChangeFaveRoleController, 1, 4);
ENGINE_SHEET(ChangeFaveRoleController,
             "(#'@profile_roles' _ closeButton) / "
             "((roleIcon0:88 / fighterButton) (roleIcon1:88 / tankButton) (roleIcon2:88 / mageButton)) / "
             "((roleIcon3:88 / marksmanButton) (roleIcon4:88 / assassinButton) (roleIcon5:88 / supportButton)) / "
             "(noneButton'@profile_none' changeButton'@profile_choose'!)");

class ChangePlayingDayController : public ValuePicker {
public:
    // Weekend and weekdays are the bits 1 and 2, and all days is both together, 3.
    ChangePlayingDayController()
        : ValuePicker({{"noneButton", 0}, {"weekendButton", 1}, {"weekdaysButton", 2}, {"allDaysButton", 3}}) {}
};
FOUNDATION_POPUP("changeplayingday", ChangePlayingDayController);
FOUNDATION_EXAMPLE(ChangePlayingDayController, 1);
ENGINE_SHEET(ChangePlayingDayController,
             "(#'@profile_days' _ closeButton) / (weekdaysButton'@playingtime_weekday' "
             "weekendButton'@playingtime_weekend') / (allDaysButton'@playingtime_allday' noneButton'@profile_none') / "
             "changeButton'@profile_choose'!");

class ChangePlayingTimeController : public ValuePicker {
public:
    // The times are the bits 4, 8 and 16, and all of them add up to 28. A mix such as 12, morning
    // and noon, has no button: the mark then stands on `noneButton`, though the answer is still 12
    // until a button is pressed.
    ChangePlayingTimeController()
        : ValuePicker({{"noneButton", 0},
                       {"morningButton", 4},
                       {"noonButton", 8},
                       {"eveningButton", 16},
                       {"allTimeButton", 28}}) {}

protected:
    void OnShow(const ScreenData& data) override {
        ValuePicker::OnShow(data);
        // The other times have none.
        if (auto* clock = Find(28).button->GetObject().Find("Icon")) clock->SetActive(false);
    }
};
FOUNDATION_POPUP("changeplayingtime", ChangePlayingTimeController);
FOUNDATION_EXAMPLE(ChangePlayingTimeController, 16);
ENGINE_SHEET(ChangePlayingTimeController,
             "(#'@profile_times' _ closeButton) / (morningButton'@playingtime_morning' noonButton'@playingtime_noon' "
             "eveningButton'@playingtime_evening') / (allTimeButton'@playingtime_alltime' noneButton'@profile_none') / "
             "changeButton'@profile_choose'!");

// ---- Asking ----

Engine::Task<int> ChooseGender(int current) { return MenuManager::ShowPopup<int>("changegender", {current}); }

// The popup works with plain `int`, so the roles are cast on the way in and out. `fixed` has to
// come first, because `OnShow` reads the two by position.
Engine::Task<FaveRole> ChooseFaveRole(FaveRole fixed, FaveRole current) {
    co_return FaveRole(co_await MenuManager::ShowPopup<int>("changefaverole", {int(fixed), int(current)}));
}
// Days and times share the type `PlayingTime`, but this popup has buttons only for 0 to 3. A value
// that also holds a time bit, such as 5, would be marked as none.
Engine::Task<PlayingTime> ChoosePlayingDay(PlayingTime current) {
    co_return PlayingTime(co_await MenuManager::ShowPopup<int>("changeplayingday", {int(current)}));
}
Engine::Task<PlayingTime> ChoosePlayingTime(PlayingTime current) {
    co_return PlayingTime(co_await MenuManager::ShowPopup<int>("changeplayingtime", {int(current)}));
}

}  // namespace Menu::Profile
