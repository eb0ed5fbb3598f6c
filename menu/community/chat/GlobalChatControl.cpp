// `GlobalChatControl`: the chat of all players on the home screen. It is folded away until the player wants it; a dot
// on its button tells of new lines.
#include "engine/animation/Tween.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/RequestNumber.h"
#include "engine/core/Wait.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/BackKey.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "menu/community/chat/GlobalChat.h"
#include "menu/widgets/HomeWidget.h"
#include "menu/widgets/TextLinks.h"

namespace Menu::Community {

/// The lines, and the field to write one.
class GlobalChatPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    void ShowHistory(std::string text);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Engine::InputField> chatInput;

private:
    Engine::Ref<Engine::Text> chatHistory;
    Engine::Ref<Engine::ScrollRect> scrollRect;
};

// Joins the chat to its panel and button. OnFrame drives the chat even while the panel is closed,
// so lines keep arriving and the dot can appear; the text is passed on only while the panel is
// open. SetOpen is the one way to change between button and panel, whether by a tap, the back key
// or another panel on the left.
class GlobalChatControl : public HomeWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override { Forget(IsHome(path) ? Show() : Hide()); }

    void OnCreated() override;
    void OnStarted() override { chat.Start(); }
    void OnFrame(float dt) override;
    void OnDestroyed() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// The panel and its button fade into each other.
    Engine::Task<> SetOpen(bool isOpen);
    void SendText(const std::string& text);

    Engine::Ref<Foundation::Button> openButton;
    Engine::Ref<Engine::Image> chatIcon;
    Engine::Ref<Engine::SceneObject> notificationDot;
    Engine::Ref<GlobalChatPanel> chatPanel;
    GlobalChat chat;
    Engine::Tween coming, going;
    // Numbers the calls of SetOpen, so that one overtaken by a later call can tell.
    Engine::RequestNumber changes;
    Engine::BackKey backKey;
};

ENGINE_COMPONENT(GlobalChatPanel);
ENGINE_SHEET(GlobalChatPanel, "[(#'@chat_title' _ closeButton) / scrollRect:1 / chatInput]");
ENGINE_COMPONENT(GlobalChatControl);
ENGINE_SHEET(GlobalChatControl, "@chat ((openButton'':88 / _):96 _)+chatPanel:1");

// ---- The panel ----

void GlobalChatPanel::ShowHistory(std::string text) {
    // Read before the text is set, because a longer text changes where the end is. Position 0 is
    // the end.
    const bool wasAtEnd = scrollRect->GetVerticalPosition() <= 0;
    chatHistory->SetText(std::move(text));
    if (wasAtEnd) scrollRect->SetVerticalPosition(0);  // whoever has scrolled up reads on
}

void GlobalChatPanel::CompletePlainly() {
    // The same limit to which GlobalChat cuts the lines it shows.
    chatInput->SetLimit(Client::GlobalChatClient::LongestText);
    Engine::SceneObject& content = scrollRect->GetContent()->GetObject();
    chatHistory->GetObject().SetParent(&content);
    // Handles the links that GlobalChat puts around the names of players.
    chatHistory->GetObject().Add<UsernameHyperlink>();
    auto& column = content.Add<Engine::VerticalLayout>();
    column.SetFitsChildren(false, true);
    column.SetFillsRoom(true, false);
}

void GlobalChatPanel::Fields(Engine::FieldList& f) {
    // The panel needs a CanvasGroup beside it: OnCreated and SetOpen use it without a check.
    f.Beside<Engine::CanvasGroup>()("chatHistory", chatHistory)("scrollRect", scrollRect);
    f("chatInput", chatInput)("closeButton", closeButton);
}

// ---- The widget ----

void GlobalChatControl::OnCreated() {
    HomeWidget::OnCreated();
    openButton->ButtonUp.Add(this, [this] { Forget(SetOpen(true)); });
    chatPanel->closeButton->ButtonUp.Add(this, [this] { Forget(SetOpen(false)); });
    chatPanel->chatInput->Submitted.Add(this, &GlobalChatControl::SendText);
    // SetOpen raises this event itself when the panel opens, so the sender is compared to keep the
    // panel from closing itself again.
    LeftPanelOpened.Add(this, [this](const Engine::Component* who) {
        if (who != this && chatPanel->GetObject().IsSelfActive()) Forget(SetOpen(false));
    });
    // Also lights the dot while the panel is open; the new line has marked the chat as changed, so
    // OnFrame puts it out when it shows the text.
    chat.NewLine.Add(this, [this] { notificationDot->SetActive(true); });
    // Returns true only when there was an open panel to close on the home screen.
    backKey = Engine::BackKey(Engine::BackKey::Panels, [this] {
        const bool isOpen = chatPanel->GetObject().IsActive() && IsHome(Foundation::MenuManager::GetCurrentPath());
        if (isOpen) Forget(SetOpen(false));
        return isOpen;
    });
    // A template's button may come without the group that SetOpen fades.
    if (!openButton->Get<Engine::CanvasGroup>()) openButton->GetObject().Add<Engine::CanvasGroup>();
    // The same state in which SetOpen(false) ends: panel transparent and inactive.
    chatPanel->Get<Engine::CanvasGroup>()->SetAlpha(0);
    chatPanel->GetObject().SetActive(false);
}

void GlobalChatControl::OnDestroyed() {
    coming.Kill();
    going.Kill();
}

Engine::Task<> GlobalChatControl::SetOpen(bool isOpen) {
    constexpr float FadeTime = 0.25f;
    const auto change = changes.Next();
    Engine::Ref<Engine::CanvasGroup> comes = chatPanel->Get<Engine::CanvasGroup>(),
                                     goes = openButton->Get<Engine::CanvasGroup>();
    if (isOpen) {
        LeftPanelOpened.Raise(this);
    } else {
        // When closing, the button comes and the panel goes; the rest is the same for both
        // directions.
        std::swap(comes, goes);
    }
    // An earlier change may have switched this part off, and it has to be active to be seen fading
    // in.
    comes->GetObject().SetActive(true);
    comes->SetBlocksTouches(true);
    // The part that goes stops taking touches at once, not when the fade ends, so it can't be
    // tapped on its way out.
    goes->SetBlocksTouches(false);
    // A change during a fade would otherwise leave two tweens pulling the same alpha in opposite
    // directions. The new ones start from the alpha reached so far.
    coming.Kill();
    going.Kill();
    coming = Engine::TweenAlpha(comes, 1, FadeTime);
    going = Engine::TweenAlpha(goes, 0, FadeTime);
    co_await Engine::GameSeconds(FadeTime);
    // If the player opens and closes within 0.25 seconds, the first call wakes up with the button
    // as the part that goes. Switching it off then would leave neither button nor panel, so only
    // the latest call may do it.
    if (change.IsLatest()) goes->GetObject().SetActive(false);
}

void GlobalChatControl::OnFrame(float) {
    chat.ReadLines();
    // The order matters: TakeChanged clears the mark, so it may be asked only when the panel is
    // open. Otherwise lines that came while it was closed wouldn't be shown on opening.
    if (!chatPanel->GetObject().IsSelfActive() || !chat.TakeChanged()) return;
    notificationDot->SetActive(false);
    chatPanel->ShowHistory(chat.GetHistory());
}

void GlobalChatControl::SendText(const std::string& text) {
    // The text stays in the field when it couldn't be sent, so the player can try again.
    if (chat.SendText(text)) chatPanel->chatInput->SetText("");
}

void GlobalChatControl::CompletePlainly() {
    constexpr float IconSide = 52;
    chatIcon->SetSprite(Engine::FindIcon("chat"));
    // The icon lies on the button and would otherwise catch the taps meant for it.
    chatIcon->SetTakesTouches(false);
    for (Engine::SceneObject* part : {&chatIcon->GetObject(), notificationDot.Get()}) {
        // As children of the button, the icon and the dot fade and vanish with it.
        part->SetParent(&openButton->GetObject(), false);
    }
    chatIcon->GetObject().GetRect()->SetSizeDelta({IconSide, IconSide});
}

void GlobalChatControl::Fields(Engine::FieldList& f) {
    HomeWidget::Fields(f);
    f("openButton", openButton)("chatIcon", chatIcon)("notificationDot", notificationDot)("chatPanel", chatPanel);
}

}  // namespace Menu::Community
