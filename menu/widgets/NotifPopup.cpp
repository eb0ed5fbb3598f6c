#include "menu/widgets/NotifPopup.h"

#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/Questions.h"

namespace Menu {

using namespace Engine;

FOUNDATION_POPUP("notification", NotifPopup);
FOUNDATION_EXAMPLE(NotifPopup, "Copied");
ENGINE_SHEET(NotifPopup, "messageText");

Task<int> ShowNotification(std::string message, Mood mood) {
    return Foundation::MenuManager::ShowPopup<int>(
        "notification", mood == Mood::Bad ? Foundation::ScreenData{message, true} : Foundation::ScreenData{message});
}

void NotifPopup::OnShow(const Foundation::ScreenData& data) {
    constexpr float Way = 0.5f, FoldsAt = 1;
    messageText->SetText(data.Get<std::string>(0));
    if (data.Count() == 2) messageText->SetColor(Palette::Bad);
    RectTransform& panel = *messageText->GetObject().GetRect();
    panel.SetLocalScale({1, 0, 1});
    sequence.Insert(0, TweenScale(panel, {1, 1, 1}, Way).SetEase(Ease::InOutQuad));
    sequence.Insert(FoldsAt,
                    TweenScale(panel, {1, 0, 1}, Way).SetEase(Ease::InOutQuad).OnEnd(this, [this] { Finish(0); }));
}

void NotifPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("messageText", messageText);
}

}  // namespace Menu
