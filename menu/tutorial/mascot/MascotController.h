// `MascotController`: the figure beside the home screen. It greets the player, points at what is new, waves while an
// invitation waits, has an opinion on his karma, and sleeps when he was away for long. Touched, it says what is most
// useful now.
//
// It does one thing at a time. The required flow is what it does by itself; the optional flow is its answer to a touch.
#pragma once

#include "client/session/Whereabouts.h"
#include "engine/animation/Tween.h"
#include "engine/core/Cancel.h"
#include "engine/core/DateTime.h"
#include "engine/core/Enum.h"
#include "engine/ui/Canvas.h"
#include "foundation/MenuInterfaces.h"
#include "menu/tutorial/mascot/MascotBalloon.h"
#include "menu/tutorial/mascot/MascotFigure.h"

namespace Menu::Tutorial {

ENGINE_ENUM(MascotConditionType, std::int32_t, None = 0, Login_Greetings = 1, Login_ShopDiscount = 2,
            Login_PatchNotes = 3, Idle = 4, Idle_Chat = 5, Idle_Wave = 6, Tap_UnclaimedDailyReward = 7,
            Tap_MailReward = 8, Tap_Follower = 9, Tap_NoNotif = 10, Tap_RepeatedNoNotif = 11, PartyInvitation = 12,
            AfterBattle_GoodKarma = 13, AfterBattle_BadKarma = 14, Inactive = 15);

class MascotController : public Engine::Component,
                         public Foundation::IWidget,
                         public Foundation::IPopupListener,
                         public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnPopupClosed(const std::string& popupPath) override;

    void OnCreated() override;
    void OnPaused(bool paused) override;
    void OnDestroyed() override { sequence.Kill(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    using Token = Engine::CancelToken;
    /// Something that the player may want to see at once.
    struct Notice {
        MascotConditionType type;
        const char *line, *route;
    };

    void Show();
    void Hide();
    void StandNormally();
    /// Stops the present flow, and starts another one.
    template <class Flow>
    void Begin(Flow flow) {
        requiredCancellation.Renew();
        requiredTask = flow(requiredCancellation.GetToken());
    }

    // ---- By itself ----
    Engine::Task<> Appear(Token token);
    Engine::Task<> ShowIdle(Token token);
    MascotConditionType RandomIdle() const;
    /// Says a line for some seconds, or for as long as the animation takes.
    Engine::Task<> Say(MascotConditionType type, const char* line, const char* animation, float seconds, Token token);
    /// Asks, and opens the notice's screen when the player agrees: true then.
    Engine::Task<bool> Ask(Notice notice, Token token);
    void ShowSleeping();

    // ---- Touched ----
    void OnMascotPressed();
    Engine::Task<> ShowOptional(Token token);

    // ---- After popups ----
    /// Moves the mascot back behind the popups.
    Engine::Task<> StepBack();
    Engine::Task<> CheckKarmaPoint();
    Engine::Task<> ReactToKarma(int karma, Token token);
    /// Moves the mascot out of view, and then calls `change`, so that nobody sees the change.
    void Dive(std::function<void()> change);
    void Rise(std::function<void()> then);

    // ---- Invitations ----
    void ShowInvitation(const Client::SessionData::Invitation& invitation);

    Engine::Ref<Foundation::Button> mascotButton;
    Engine::Ref<Engine::SceneObject> dialogBox;
    Engine::Ref<Engine::Text> dialog;
    Engine::Ref<MascotBalloon> balloonBox;
    Engine::Ref<Engine::SkeletonGraphic> charIdle, charStatistic, charSleep;
    Engine::Ref<Engine::RectTransform> rectObject;
    Engine::Ref<Engine::Canvas> canvas;

    MascotConditionType currentType = MascotConditionType::None;
    Engine::CancelSource requiredCancellation, optionalCancellation;
    Engine::Task<> requiredTask, optionalTask;
    std::optional<std::string> lastPath;
    int tapCount = 0;
    double lastAudioEvent = 0;
    Engine::Tween sequence;
    std::optional<Engine::DateTime> startPauseTime;

    /// The invitation for which it waves.
    Client::SessionData::Invitation seenInvitation;
};

}  // namespace Menu::Tutorial
