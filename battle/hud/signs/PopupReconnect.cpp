// `PopupReconnect`: says that the connection was lost, from then until the battle is synchronized again.
#include "battle/ClientGameManager.h"
#include "battle/hud/Page.h"
#include "battle/hud/PanelShift.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/Animator.h"
#include "engine/scene/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Game {

using namespace Engine;

// Switched on by the loss of the server and off by the next synchronization. The canvas's enabled
// state is the only record of whether it is shown, and `OnFrame` does nothing while it is off.
class PopupReconnect : public Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override;

private:
    void Show() { SetShown(true); }
    void Hide();
    void SetShown(bool on);
    /// Above an open page it stands at the screen's edge, and covers nothing there.
    void FindPlace();

    Ref<Animator> animator;
    Ref<Text> animationMessage;
    // The background that `SetAbovePages` returns. It may be none, so it is checked before use.
    Ref<Image> ground;
    PanelShift shift;
    std::string localizedString;
    float currTime = 0;  // seconds since there were no dots
};

ENGINE_COMPONENT(PopupReconnect);
ENGINE_SHEET(PopupReconnect, "@announcements [_:20 animationMessage:360 _:20]");

void PopupReconnect::OnCreated() {
    ServerConnection& server = ClientGameManager::Current()->server;
    server.Disconnected.Add(this, &PopupReconnect::Show);
    server.Synchronized.Add(this, &PopupReconnect::Hide);
    // Kept without dots, since `OnFrame` builds the message anew from it each time.
    localizedString = Client::LocalizedData::GetLocalizedValue("ingame_reconnect");
    animationMessage->SetText(localizedString);
    ground = SetAbovePages(*this, true);  // nothing can be bought there now
    // Comes last, so the popup starts hidden whatever the steps before have set.
    Hide();
}

void PopupReconnect::Hide() {
    // The next loss then starts without dots again.
    currTime = 0;
    SetShown(false);
}

void PopupReconnect::SetShown(bool on) {
    animator->SetEnabled(on);
    Get<Canvas>()->SetEnabled(on);
}

void PopupReconnect::FindPlace() {
    constexpr Vec2 Up{0, 140};
    const bool isPageOpen = Page::IsOpen();
    // Over an open page the background would cover what the player is using.
    if (ground) ground->SetEnabled(!isPageOpen);
    shift.Move(GetObject(), isPageOpen ? Up : Vec2());
}

void PopupReconnect::OnFrame(float dt) {
    constexpr float EachDot = 0.3f, Round = 1.2f;
    if (!Get<Canvas>()->IsEnabled()) return;
    FindPlace();
    currTime += dt;
    // A round has four steps of 0.3 seconds, for none to three dots.
    if (currTime > Round) currTime = 0;
    // Each comparison adds 1 when it is true. At 0.7 seconds the first two are, which gives two
    // dots.
    const int dots = (currTime > EachDot) + (currTime > 2 * EachDot) + (currTime > 3 * EachDot);
    animationMessage->SetText(localizedString + std::string(static_cast<std::size_t>(dots), '.'));
}

void PopupReconnect::Fields(FieldList& f) {
    f.Beside<Canvas>()("animator", animator)("animationMessage", animationMessage);
}

}  // namespace Game
