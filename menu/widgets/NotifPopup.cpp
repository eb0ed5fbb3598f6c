// `NotifPopup`: a line that unfolds, stays for a moment and folds away. Opened by `ShowNotification` (Questions.h).
#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Popup.h"
#include "menu/widgets/Questions.h"

namespace Menu {

using namespace Engine;

// Plays one timed sequence on a popup without a shade: the panel unfolds in height, stands, folds
// again, and then the popup finishes itself with 0. `ShowNotification` packs message and mood into
// the screen data, and `OnShow` reads them back before it builds the sequence. Closing kills the
// sequence, so its tweens don't outlast the popup's showing.
class NotifPopup : public Foundation::Popup<int> {
public:
    NotifPopup() : Popup(-1, 30) {}
    void Fields(FieldList& f) override;
    bool HasShade() const override { return false; }

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnClose() override { sequence.Kill(); }

private:
    /// The parts that unfold: the template's panel, or the plain window with its text.
    std::vector<Ref<RectTransform>> FindPanel() const;

    Ref<Text> messageText;
    Ref<RectTransform> bg;
    Ref<Image> popupBg;
    SpriteRef blueBg, redBg;
    Sequence sequence;
};

FOUNDATION_POPUP("notification", NotifPopup);
FOUNDATION_EXAMPLE(NotifPopup, "Copied");
ENGINE_SHEET(NotifPopup, "messageText");

void ShowNotification(std::string message, Mood mood) {
    // The mood travels as the number of values: a bad one sends two, a good one sends one.
    // `OnShow` only counts them and never reads the `true`.
    Foundation::MenuManager::OpenPopup(
        "notification", mood == Mood::Bad ? Foundation::ScreenData{message, true} : Foundation::ScreenData{message});
}

std::vector<Ref<RectTransform>> NotifPopup::FindPanel() const {
    if (bg) return {bg};
    // Without `bg`, text and window are scaled side by side; a window that isn't found is left
    // out.
    std::vector<Ref<RectTransform>> panel{messageText->GetObject().GetRect()};
    if (const SceneObject* window = GetObject().Find("Ground/Window")) panel.emplace_back(window->GetRect());
    return panel;
}

void NotifPopup::OnShow(const Foundation::ScreenData& data) {
    // Unfolding takes 0 to 0.5 s, folding 1 to 1.5 s, so the line stands at full height for half a
    // second. `ShowNotification` promises these 1.5 seconds in Questions.h.
    constexpr float Way = 0.5f, FoldsAt = 1;
    const bool isBad = data.Count() == 2;
    messageText->SetText(data.Get<std::string>(0));
    if (popupBg) {
        popupBg->SetSprite(isBad ? redBg : blueBg);
    } else if (isBad) {
        // With no background to swap, only the colour of the letters tells a bad message from a
        // good one.
        messageText->SetColor(Palette::Bad);
    }
    for (const Ref<RectTransform>& part : FindPanel()) {
        part->SetLocalScale({1, 0, 1});
        sequence.Insert(0, TweenScale(*part, {1, 1, 1}, Way).SetEase(Ease::InOutQuad));
        sequence.Insert(FoldsAt,
                        TweenScale(*part, {1, 0, 1}, Way).SetEase(Ease::InOutQuad).OnEnd(this, [this] { Finish(0); }));
    }
}

void NotifPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("messageText", messageText);
    f.Optional("bg", bg).Optional("popupBg", popupBg).Optional("blueBg", blueBg).Optional("redBg", redBg);
}

}  // namespace Menu
