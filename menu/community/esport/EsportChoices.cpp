// What a player chooses for his esport card: the kind of his identity document, and the roles that he likes.
#include "menu/community/esport/EsportChoices.h"

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/ToggleButton.h"

namespace Menu::Community {

using Foundation::MenuManager, Foundation::ScreenData;
using Game::FaveRole;

/// A window with some choices and a button that confirms one. Closing it in another way changes nothing.
template <class T>
class EsportCardChoice : public Foundation::Popup<T>, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override {
        Foundation::Popup<T>::Fields(f);
        f("closeButton", closeButton)("choices", choices)("changeButton", changeButton);
    }
    void CompletePlainly() override {
        std::vector<std::string> words;
        for (const T value : Engine::ValuesOf<T>()) words.push_back(GetWord(value));
        choices->AddPlainChoices(words);
    }

protected:
    virtual std::string GetWord(T value) const = 0;
    // The answer is the present value from the start, so Finish() without a value leaves that as
    // the result. `this->` is needed because `answer` and `Finish` belong to a base that depends
    // on T.
    void Start(T value) {
        this->answer = selectedValue = value;
        choices->SetValue(IndexOf(value));
        // An index from the buttons is a position in ValuesOf<T>(), not the number behind the enum
        // value. CompletePlainly adds the words in that same order, so button and value stay in
        // step.
        choices->ValueChanged.Add(this,
                                  [this](int index) { selectedValue = Engine::ValuesOf<T>()[std::size_t(index)]; });
        closeButton->ButtonUp.Add(this, [this] { this->Finish(); });
        changeButton->ButtonUp.Add(this, [this] { this->Finish(selectedValue); });
    }

    void Lock(T value) { choices->Lock(IndexOf(value)); }

private:
    // Gives the position of the value among all values of T, such as 1 for Passport. A value that
    // isn't listed gives the size of the list, one past the last choice.
    static int IndexOf(T value) {
        const auto& values = Engine::ValuesOf<T>();
        return int(std::ranges::find(values, value) - values.begin());
    }

    Engine::Ref<Foundation::RadioButton> choices;
    Engine::Ref<Foundation::Button> closeButton, changeButton;
    T selectedValue{};
};

class IDNumberTypePopup : public EsportCardChoice<IDNumberType> {
    // Builds the key of the word from the name of the value: Passport becomes "esport_idPassport".
    std::string GetWord(IDNumberType value) const override { return "esport_id" + std::string(NameOf(value)); }
    void OnShow(const ScreenData& data) override { Start(data.GetOr(0, IDNumberType::ResidenceID)); }
};
FOUNDATION_POPUP("idnumbertype", IDNumberTypePopup);
ENGINE_SHEET(IDNumberTypePopup, "1200x0 (#'@esport_idtype' _ closeButton) / choices / changeButton'@esport_change'!");

class ChangeEsportRole : public EsportCardChoice<FaveRole> {
    std::string GetWord(FaveRole value) const override { return "esport_role" + std::string(NameOf(value)); }
    void OnShow(const ScreenData& data) override {
        const auto ofOtherPlace = data.GetOr(0, FaveRole::None), current = data.GetOr(1, FaveRole::None);
        Start(current);
        // Lock comes after Start, which has already selected the current role. When both places
        // hold the same role, as when both are still None, nothing is locked, since the lock would
        // hit the player's own present choice.
        if (ofOtherPlace != current) Lock(ofOtherPlace);
    }
};
FOUNDATION_POPUP("changeesportrole", ChangeEsportRole);
ENGINE_SHEET(ChangeEsportRole, "1200x0 (#'@esport_role' _ closeButton) / choices / changeButton'@esport_change'!");

Engine::Task<IDNumberType> ChooseIDNumberType(IDNumberType current) {
    return MenuManager::ShowPopup<IDNumberType>("idnumbertype", {current});
}
Engine::Task<FaveRole> ChooseEsportRole(FaveRole ofOtherPlace, FaveRole current) {
    // The order counts: ChangeEsportRole::OnShow reads the other place's role at 0 and the current
    // one at 1. Both are of the same type, so the compiler wouldn't notice a swap.
    return MenuManager::ShowPopup<FaveRole>("changeesportrole", {ofOtherPlace, current});
}

}  // namespace Menu::Community
