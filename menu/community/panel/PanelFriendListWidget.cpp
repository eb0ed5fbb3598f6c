// `PanelFriendListWidget`: a drawer at the edge of the home screen, the lobbies and custom rooms: the friends with whom
// the player could play now. It closes whenever another menu comes up.
#include <algorithm>

#include "engine/core/App.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/BackKey.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Region.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/CanvasOrder.h"
#include "menu/community/panel/PanelFriendController.h"

namespace Menu::Community {

class PanelFriendListWidget : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowPanel();
    /// Closes the panel. `leavesHandle`: whether the button that opens it stays.
    Engine::Task<> HidePanel(bool leavesHandle);
    void SetOpen(bool isOpen);
    void PlaceHandle();

    Engine::Ref<Foundation::Button> showButton, hideButton;
    Engine::Ref<PanelFriendController> friendListPanel;
    /// Lies on both buttons.
    Engine::Ref<Engine::Image> friendIcon;
    /// Blocks touches to what is below the open panel.
    Engine::Ref<Engine::Image> background;
    Engine::Ref<Foundation::TransitionState> transitionState;
    Engine::RequestNumber commands;
    Engine::BackKey backKey;
};

ENGINE_COMPONENT(PanelFriendListWidget);
ENGINE_SHEET(PanelFriendListWidget,
             "@friends _ (_:344 / showButton''+hideButton''+(_ friendIcon:52 _):96 / _):88 friendListPanel:840");

namespace {

bool IsBeside(const std::string& path) {
    constexpr std::string_view Screens[] = {"", "happyhourguide", "lobbyclassic", "lobbyranked", "room"};
    return std::ranges::count(Screens, path) > 0;
}

}  // namespace

void PanelFriendListWidget::OnCreated() {
    transitionState = &GetObject().Add<Foundation::TransitionState>();
    showButton->ButtonUp.Add(this, &PanelFriendListWidget::ShowPanel);
    hideButton->ButtonUp.Add(this, [this] { Forget(HidePanel(true)); });
    backKey = Engine::BackKey(Engine::BackKey::Panels, [this] {
        const bool isOpen = hideButton->GetObject().IsActive() && transitionState->ShouldActive();
        if (isOpen) Forget(HidePanel(true));
        return isOpen;
    });
    SetOpen(false);
    Engine::App::Current().ScreenResized.Add(this, &PanelFriendListWidget::PlaceHandle);
}

void PanelFriendListWidget::OnMenuChanged(const std::string& path) {
    const bool isBeside = IsBeside(path);
    if (isBeside) GetObject().SetActive(true);
    Forget(HidePanel(isBeside));
    friendListPanel->MenuChanged(path);
}

void PanelFriendListWidget::ShowPanel() {
    commands.Drop();
    SetOpen(true);
    friendListPanel->ChangeCategory("friend");
    Forget(transitionState->In());
}

Engine::Task<> PanelFriendListWidget::HidePanel(bool leavesHandle) {
    const auto command = commands.Next();
    co_await transitionState->Out();
    if (!command.IsLatest()) co_return;
    SetOpen(false);
    friendListPanel->ClosePanel();
    if (leavesHandle) co_return;
    GetObject().SetActive(false);
}

void PanelFriendListWidget::SetOpen(bool isOpen) {
    using namespace Foundation;
    Get<Engine::Canvas>()->SetSortingOrder(isOpen ? CanvasOrder::Mascot + 1 : CanvasOrder::AboveModels);
    showButton->GetObject().SetActive(!isOpen);
    hideButton->GetObject().SetActive(isOpen);
    friendListPanel->GetObject().SetActive(isOpen);
    friendIcon->SetSprite(Engine::FindIcon(isOpen ? "next" : "friend"));
    background->GetObject().SetActive(isOpen);
    PlaceHandle();
}

/// On long phones, too, the handle sticks to the edge of the screen, and not to the side that stays free there.
void PanelFriendListWidget::PlaceHandle() {
    const bool isOpen = hideButton->GetObject().IsSelfActive();
    const float toEdge = isOpen ? 0 : Engine::GetFreeSide(GetObject().GetRect()->GetWidth());
    showButton->GetObject().GetRect()->SetAnchoredPosition({toEdge, 0});
    friendIcon->GetObject().GetRect()->SetAnchoredPosition({toEdge, 0});
}

void PanelFriendListWidget::CompletePlainly() {
    friendIcon->SetTakesTouches(false);
    // The panel's picture is half transparent: a second one hides what is below.
    background->SetSprite(Engine::FindLook("panel"));
    background->GetObject().SetParent(&friendListPanel->GetObject());
    background->GetObject().SetFirstSibling();
    background->GetObject().GetRect()->Stretch();
}

void PanelFriendListWidget::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>()("background", background)("showButton", showButton)("hideButton", hideButton);
    f("friendListPanel", friendListPanel)("friendIcon", friendIcon);
}

}  // namespace Menu::Community
