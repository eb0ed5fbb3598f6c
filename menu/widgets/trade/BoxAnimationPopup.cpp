// `BoxAnimationPopup`: a chest that opens. Opened by `ShowBoxOpening` (Rewards.h).
#include "client/ClientResourceManager.h"
#include "client/ids/ItemType.h"
#include "client/session/Currencies.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/audio/Sound.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "foundation/Popup.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/trade/Rewards.h"
#include "menu/widgets/trade/UntilSeen.h"

namespace Menu {

using namespace Engine;
using Client::BoxAnimationType;

// Plays one of two chests and finishes by itself with 0. `OnShow` starts `Play`, which waits for
// the length of the animation; the close button and `OnClose` only cut that wait short through
// `skip`.
class BoxAnimationPopup : public Foundation::Popup<int>, public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnClose() override { skip.Cancel(); }

private:
    Task<void> Play(Client::BoxAnimationType type);

    Ref<SkeletonGraphic> boxSkeletonGraphic, runeSkeletonGraphic;
    Ref<Foundation::Button> closeButton;
    CancelSource skip;
};

FOUNDATION_POPUP("boxanimation", BoxAnimationPopup);
FOUNDATION_EXAMPLE(BoxAnimationPopup, BoxAnimationType::Common);
ENGINE_SHEET(BoxAnimationPopup, "(_ closeButton) / (rays:400+boxSkeletonGraphic:400+runeSkeletonGraphic:400) / _:40");

/// A chest that a scene has cut short doesn't open again: what was in it is shown then.
Task<int> ShowBoxOpening(BoxAnimationType type) {
    // On a repeat this returns a finished task with 0, the same result as the popup's, so the
    // caller goes on as if the chest had been opened.
    const auto show = [](const Foundation::ScreenData& data) {
        return data.isRepeated ? Task<int>::Of(0) : Foundation::MenuManager::ShowPopup<int>("boxanimation", data);
    };
    return ShowUntilSeen(show, {type});
}

namespace {
// `CompletePlainly` registers the animations under these names and `Play` starts them by the same
// names, so both must use the constants.
constexpr const char *CommonOpening = "Treasure_chest_open", *RuneOpening = "Rune_chest_open";
}  // namespace

void BoxAnimationPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("boxSkeletonGraphic", boxSkeletonGraphic)("runeSkeletonGraphic", runeSkeletonGraphic);
    f.Child<SunRays>("rays")("closeButton", closeButton);
}

void BoxAnimationPopup::CompletePlainly() {
    // The length given to each plain animation, as there is no skeleton data here to take it from.
    constexpr float Seconds = 1.5f;
    const auto load = [](const char* name) {
        return Client::ClientResourceManager::LoadSprite("asset/ui/generalshop", name);
    };
    // Both chests get the same two pictures, closed and open, and differ only in the name of their
    // animation.
    for (const auto& [chest, opening] :
         {std::pair(boxSkeletonGraphic, CommonOpening), {runeSkeletonGraphic, RuneOpening}}) {
        chest->SetPicture(load("chest"));
        chest->SetLastPicture(load("chest.open"));
        chest->SetAnimations({{opening, Seconds}});
    }
}

void BoxAnimationPopup::OnShow(const Foundation::ScreenData& data) {
    // Doesn't call `Finish` itself: ending the wait lets `Play` run on to its own `Finish`, so a
    // skipped chest ends in the same way as one watched to the end.
    closeButton->ButtonUp.Add(this, [this] { skip.Cancel(); });
    // Both are hidden first, since `Play` shows only the one that fits the type.
    boxSkeletonGraphic->GetObject().SetActive(false);
    runeSkeletonGraphic->GetObject().SetActive(false);
    Forget(Play(data.GetOr(0, BoxAnimationType::NONE)));
}

Task<void> BoxAnimationPopup::Play(BoxAnimationType type) {
    // Matters for its lifetime: it is made before the chest appears and lasts until the coroutine
    // ends, so the balances are held during the whole animation.
    const Client::SessionData::HeldBalances untilItIsOpen;
    const bool isRune = type == BoxAnimationType::Rune;
    // Other types, such as `NONE`, have no chest here and go straight to `Finish`.
    if (isRune || type == BoxAnimationType::Common) {
        SkeletonGraphic& chest = isRune ? *runeSkeletonGraphic : *boxSkeletonGraphic;
        chest.GetObject().SetActive(true);
        const auto sound = Sound::Post(isRune ? "Play_Animation_Yantra_Box" : "Play_Animation_Common_Box", GetObject());
        const float length = chest.SetAnimation(0, isRune ? RuneOpening : CommonOpening, false);
        try {
            // The length in seconds becomes whole milliseconds: 1.5 gives 1500. The wait runs in
            // real time.
            co_await RealTime(std::floor(length * 1000), skip.GetToken());
        } catch (const Canceled&) {
            // The sound doesn't end with the wait, so a skip has to stop it. The exception goes no
            // further, and the steps below run as after a full wait.
            Sound::Stop(sound);
        }
        chest.GetObject().SetActive(false);
    }
    Finish(0);
}

}  // namespace Menu
