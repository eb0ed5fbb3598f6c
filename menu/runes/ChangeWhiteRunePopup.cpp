// `ChangeWhiteRunePopup`: lets the player choose another white rune for a page.
#include "client/AudioEvent.h"
#include "client/SceneSounds.h"
#include "engine/audio/Sound.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/runes/ChooseRune.h"
#include "menu/runes/WhiteRuneCard.h"
#include "menu/runes/WhiteRuneChoice.h"

namespace Menu::Runes {

// The list reports a choice, which is shown and stored in `answer`, and the change button returns
// it. `NONE` as the result tells the caller that there is nothing to change.
class ChangeWhiteRunePopup : public Foundation::Popup<Game::WhiteRuneId> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnClose() override;

private:
    Engine::Ref<WhiteRuneChoice> runeList;
    Engine::Ref<WhiteRuneCard> currentRuneSlot, changedRuneSlot;
    Engine::Ref<Foundation::Button> changeRuneButton, closeButton;
};

namespace AudioEvent = Client::AudioEvent;
using Game::WhiteRuneId;

FOUNDATION_POPUP("changewhiterune", ChangeWhiteRunePopup);
FOUNDATION_EXAMPLE(ChangeWhiteRunePopup, WhiteRuneId::RUN9020, 9);
ENGINE_SHEET(ChangeWhiteRunePopup,
             "1720x1016 (#'@yantra_choosewhiterune' _ closeButton) / (runeList:1 ([#'@yantra_inslot' / "
             "currentRuneSlot]:1 / [#'@yantra_chosen' / changedRuneSlot]:1 / changeRuneButton'@yantra_equip'!):600):1");

void ChangeWhiteRunePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("runeList", runeList)("currentRuneSlot", currentRuneSlot)("changedRuneSlot", changedRuneSlot);
    f("changeRuneButton", changeRuneButton)("closeButton", closeButton);
}

void ChangeWhiteRunePopup::OnShow(const Foundation::ScreenData& data) {
    // The popup posts its own sounds, in the handler below and in `OnClose`, so the buttons' own
    // would come on top.
    for (const auto& button : {changeRuneButton, closeButton}) Client::ButtonSFX::Silence(*button);
    changeRuneButton->ButtonUp.Add(this, [this] {
        Engine::Sound::Post(AudioEvent::Common::Select, GetObject());
        // Without an argument it returns `answer`, which the list's handler has set.
        Finish();
    });
    // Drops a rune that was chosen but not confirmed.
    closeButton->ButtonUp.Add(this, [this] { Finish(WhiteRuneId::NONE); });
    runeList->RuneSelected.Add(this, [this](WhiteRuneId rune) {
        answer = rune;
        changedRuneSlot->SetData(rune);
        // The list can also report `NONE`. The button is then disabled again, so that an empty
        // choice can't be confirmed.
        rune == WhiteRuneId::NONE ? changeRuneButton->DisableInput() : changeRuneButton->EnableInput();
    });
    // The empty state is set before the list is shown. The other way round, it would overwrite a
    // choice that the list reports while it fills.
    changeRuneButton->DisableInput();
    currentRuneSlot->SetData(data.GetOr(0, WhiteRuneId::NONE));
    changedRuneSlot->SetData(WhiteRuneId::NONE);
    // Comes last, when the handler for `RuneSelected` is in place. Without a colour the list isn't
    // shown at all.
    if (data.Is<int>(1)) runeList->Show({}, data.Get<int>(1));
}

// Tied to the closing of the popup and not to the close button, whose handler posts no sound.
void ChangeWhiteRunePopup::OnClose() { Engine::Sound::Post(AudioEvent::Common::Back, GetObject()); }

// `OnShow` reads the values by position: the present rune at 0, the colour at 1.
Engine::Task<WhiteRuneId> ChooseWhiteRune(WhiteRuneId current, int colorCode) {
    return Foundation::MenuManager::ShowPopup<WhiteRuneId>("changewhiterune", {current, colorCode});
}

}  // namespace Menu::Runes
