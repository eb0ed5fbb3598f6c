// `NewKsatriyaController`: celebrates a new hero, a new skin or new parts, owned or on trial. The player can save or
// share a picture of it. Opened by `ShowNewKsatriya` and the functions beside it (Rewards.h).
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/ids/KsatriyaViewState.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "game/ids/SkinNumbers.h"
#include "game/tables/KsatriyaData.h"
#include "menu/widgets/ShareButtons.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/players/PlayerCard.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client;
using namespace Game;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::ScreenData;

// `OnShow` reads the state and skin and sets the texts; `OnShown` reports the gain and brings up
// the hero. Whoever awaits `GetTask` goes on when `OnClosed` sets `closed`.
class NewKsatriyaController : public Foundation::MenuController, public Foundation::IAwaitable {
public:
    /// Ends when the screen closes.
    Task<void> GetTask() override { return closed.GetTask(); }
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnShown(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHiding(const std::string&) override { ksatriyaDisplay->Hide(); }
    void OnUnhidden(const std::string&) override { ksatriyaDisplay->Unhide(); }
    void OnClosing(const std::string&) override { ksatriyaDisplay->Close(); }
    void OnClosed(const std::string& path) override;

private:
    void ShowTexts();
    /// With the player's card, and without buttons.
    Task<void> Screenshot();
    void SetPosing(bool isPosing);

    Ref<Foundation::Button> closeButton;
    Ref<ShareButtons> shareButtons;
    Ref<KsatriyaDisplay> ksatriyaDisplay;
    Ref<Text> ksatriyaTextTop, ksatriyaTextMiddle, ksatriyaTextBottom, newKsatriyaText;
    Ref<Image> getKsatriyaRoleIcon;
    Ref<PlayerCard> playerInfo;

    Client::KsatriyaViewState currentState{};
    Game::KsatriyaSkinId skin{};
    // Replaced by a fresh one at each `OnShow`, so that each showing has its own end.
    TaskSource<> closed;
};

FOUNDATION_MENU("newksatriya", NewKsatriyaController);
FOUNDATION_EXAMPLE(NewKsatriyaController, KsatriyaViewState::NewSkin, KsatriyaSkinId::KSA003_02, "DA_KsatriyaShop");
ENGINE_SHEET(NewKsatriyaController,
             "((_ / #newKsatriyaText / _:24 / #ksatriyaTextTop / (getKsatriyaRoleIcon:64 ksatriyaTextMiddle) / "
             "ksatriyaTextBottom / _):480 (rays+ksatriyaDisplay):1 (_ / playerInfo / _ / _:480 _):480):1 / "
             "(shareButtons:1 closeButton'@common_close'!:300)");

namespace {

enum class Gain : std::uint8_t { Hero, Skin, Part };

/// What the screen celebrates in each of its states.
constexpr struct {
    // Decides which texts are set, what is reported and which kind of screenshot is taken.
    // `States` is indexed by the number of the `KsatriyaViewState`, so its rows must keep the
    // order of that enum.
    Gain gain;
    // The key of a localized text, which `ShowTexts` looks up.
    const char* headline;
    const char* ofHero;  // the line with the hero's name below that of a skin
} States[] = {
    {Gain::Hero, "ksatriya_obtainnewksatriya", ""},
    {Gain::Skin, "ksatriya_obtainnewskin", "{0} Skin"},
    {Gain::Part, "ksatriya_obtainnewskinpart", ""},
    {Gain::Hero, "ksatriya_obtaintrialksatriya", ""},
    {Gain::Skin, "ksatriya_obtaintrialskin", "{0} Skin"},
    {Gain::Part, "ksatriya_obtaintrialskinpart", ""},
    {Gain::Skin, "ksatriya_obtainrentalskin", "{0} Skin Rental"},
};

}  // namespace

void NewKsatriyaController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f.Child<SunRays>("rays");  // behind all others
    f("closeButton", closeButton)("shareButtons", shareButtons);
    f("ksatriyaDisplay", ksatriyaDisplay)("getKsatriyaRoleIcon", getKsatriyaRoleIcon);
    f("ksatriyaTextTop", ksatriyaTextTop)("ksatriyaTextMiddle", ksatriyaTextMiddle);
    f("ksatriyaTextBottom", ksatriyaTextBottom)("newKsatriyaText", newKsatriyaText)("playerInfo", playerInfo);
}

void NewKsatriyaController::OnAwake() {
    closed.TrySet();  // so that nobody waits for a screen that was never opened
    // The card is seen only in pictures: `SetPosing` switches it on and off.
    playerInfo->GetObject().SetActive(false);
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    // The buttons call this when they need a picture, and get the task of `Screenshot` to wait
    // for.
    shareButtons->takePicture = [this] { return Screenshot(); };
    shareButtons->savedWords = "ksatriya_imagesaved";
}

void NewKsatriyaController::OnShow(const std::string&, const ScreenData& data) {
    // Releases those who still wait for an earlier showing before its source is replaced. In the
    // other order they would wait for a source that nobody can set any more.
    closed.TrySet();
    closed = {};
    currentState = data.Get<KsatriyaViewState>(0);
    // A hero's id becomes the id of his skin number 0: hero 3 gives 300. From there on the screen
    // deals with skins only.
    skin = data.Is<KsatriyaId>(1) ? KsatriyaSkinId(static_cast<int>(data.Get<KsatriyaId>(1)) * 100)
                                  : data.Get<KsatriyaSkinId>(1);
    ShowTexts();
}

void NewKsatriyaController::ShowTexts() {
    // The state serves as an index into `States`, so an undeclared value has to be turned away
    // first.
    if (!IsDeclared(currentState)) return;
    const auto& [gain, headline, ofHero] = States[static_cast<std::size_t>(currentState)];
    const auto hero = HeroOf(skin);
    const std::string name = LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name);
    const std::string role = KsatriyaData::GetString(hero, Flavor::Role);
    const bool isSkin = gain == Gain::Skin;
    newKsatriyaText->SetText(GetLocalizedValue(headline));
    // For a skin, its name stands on top and the hero's below it, as in "{0} Skin". For a hero or
    // parts, the hero's name stands on top and his role below.
    ksatriyaTextTop->SetText(isSkin ? LocalizedData::GetKsatriyaSkinString(skin, LocalizedParameter::Name) : name);
    ksatriyaTextMiddle->SetText(isSkin ? Say(ofHero, name) : Translate(role));
    ksatriyaTextBottom->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Title));
    getKsatriyaRoleIcon->SetSprite(ClientResourceManager::LoadSprite("common/roleicon", role));
}

void NewKsatriyaController::OnShown(const std::string&, const ScreenData& data) {
    if (!IsDeclared(currentState)) return;
    const auto part = [&data](int index) { return data.GetOr<int>(index, 0); };
    switch (States[static_cast<std::size_t>(currentState)].gain) {
        case Gain::Hero:
            // The division undoes the numbering of skins: 302 / 100 is hero 3. A repeated showing
            // isn't reported again, so that a gain counts once.
            if (!data.isRepeated) DataCollection::GetKsatriya(static_cast<int>(skin) / 100, data.Get<std::string>(2));
            break;
        case Gain::Skin:
            if (!data.isRepeated) DataCollection::GetKsatriyaSkin(skin, data.Get<std::string>(2));
            break;
        case Gain::Part:
            // For parts, the values from index 2 on are three numbers, with 0 for a missing one,
            // whereas for heroes and skins index 2 holds the text for the report. The `return`
            // skips the plain `Show` below.
            ksatriyaDisplay->Show(skin, part(2), part(3), part(4));
            return;
    }
    ksatriyaDisplay->Show(skin);
}

void NewKsatriyaController::OnClosed(const std::string&) {
    // Ends the wait of those who hold `GetTask`. It comes first, so it doesn't depend on the
    // deletion of the pictures.
    closed.TrySet();
    ShareSocialMedia::DeleteAllPicture();
}

// ---- Pictures ----

Task<void> NewKsatriyaController::Screenshot() {
    using enum ScreenshotState;
    // Taken before the first wait, so that it stands for the showing in which the picture was
    // asked for.
    const auto showing = GetShowing();
    SetPosing(true);
    // Brings the buttons back whichever way the coroutine ends, be it by an exception from a wait
    // or from the check. The `Ref` is tested because the screen may be gone by then.
    const ScopeGuard back([self = Ref(this)] {
        if (self) self->SetPosing(false);
    });
    // The card has to be filled before the picture is taken.
    co_await playerInfo->ShowPlayer();
    showing.Check();  // otherwise the picture would show the next screen
    const Gain gain = States[static_cast<std::size_t>(currentState)].gain;
    co_await ShareSocialMedia::TakeScreenshot(gain == Gain::Skin   ? NewSkin
                                              : gain == Gain::Part ? NewSkinPart
                                                                   : NewKsatriya);
}

// The buttons and the player's card are never seen together. `Screenshot` calls this in pairs,
// with true at its start and false at its end.
void NewKsatriyaController::SetPosing(bool isPosing) {
    closeButton->GetObject().SetActive(!isPosing);
    shareButtons->GetObject().SetActive(!isPosing);
    playerInfo->GetObject().SetActive(isPosing);
}

}  // namespace Menu::Heroes
