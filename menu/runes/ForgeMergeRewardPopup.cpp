// `ForgeMergeRewardPopup`: the new rune that two others have become; `NONE` when nobody knows which one. It answers 1
// when the player has seen it.
#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/texts/Translation.h"
#include "engine/audio/Sound.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "game/tables/YantraData.h"
#include "menu/runes/RuneTexts.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/items/RuneIcon.h"

namespace Menu::Runes {

using Game::RuneId, Game::YantraData;

// The rune comes as the first argument of the popup, and the answer is -1 until the button sets it
// to 1. The forge page waits for the popup to close but makes no use of the answer.
class ForgeMergeRewardPopup : public Foundation::Popup<int> {
public:
    ForgeMergeRewardPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<SunRays> rays;
    /// Coloured like the rune.
    Engine::Ref<Engine::Image> runeBackground;
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::Text> runeDescription;
    Engine::Ref<Foundation::Button> okButton;
};

FOUNDATION_POPUP("forgemergereward", ForgeMergeRewardPopup);
FOUNDATION_EXAMPLE(ForgeMergeRewardPopup, RuneId::RUN2108);
ENGINE_SHEET(ForgeMergeRewardPopup,
             "#'@yantra_newrune' / (rays:380+runeBackground:280+runeIcon:200) / runeDescription / "
             "okButton'@common_ok'");

void ForgeMergeRewardPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("rays", rays)("runeBackground", runeBackground)("runeIcon", runeIcon)("runeDescription", runeDescription);
    f("okButton", okButton);
}

void ForgeMergeRewardPopup::OnShow(const Foundation::ScreenData& data) {
    // Connected before the rune is looked at, so the popup can be closed when the rune is unknown
    // as well.
    okButton->ButtonUp.Add(this, [this] { Finish(1); });
    const auto rune = data.GetOr(0, RuneId::NONE);
    // For `NONE` the icon, background and description are left as they are, because colour, level
    // and name can't be looked up without a rune. The heading, the sound and the button remain.
    if (rune != RuneId::NONE) {
        const std::string color = ColorWord(YantraData::GetRuneColor(int(rune)));
        runeIcon->SetData(rune);
        // The sprite's name is put together from the colour word, so each word that ColorWord
        // returns here needs a matching "rune.…_base" picture.
        runeBackground->SetSprite(
            Client::ClientResourceManager::LoadSprite("asset/ui/yantra", "rune." + color + "_base"));
        // A rune of level 3 is announced as "Lvl.3" and its name, in the player's language.
        runeDescription->SetText(Client::Say("Lvl.{0} {1}", YantraData::GetRuneLevel(int(rune)), NameOfRune(rune)));
    }
    Engine::Sound::Post(Client::AudioEvent::Menu::Yantra::UsingYantra, GetObject());
}

}  // namespace Menu::Runes
