// `ModeSelection`: the wheel on the home screen that shows one game mode at a time. Pressing it creates a party, or
// opens the list of custom rooms. Players who are in a party or a room see `MinimizedLobbyMode` instead.
#include <cmath>

#include "client/ClientResourceManager.h"
#include "client/session/Account.h"
#include "client/session/Events.h"
#include "client/session/Party.h"
#include "client/session/Whereabouts.h"
#include "engine/animation/ParticleEffect.h"
#include "engine/animation/Tween.h"
#include "engine/core/DateTime.h"
#include "engine/core/RequestNumber.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuManager.h"
#include "menu/shell/home/ModeButton.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

using namespace Client::SessionData;
using Client::ClientResourceManager::LoadSprite;
using Engine::Task;
using Foundation::MenuManager;

// Reports about party and room decide through ShowIfFree and SetSeen whether the wheel is seen.
// The arrows run Turn, which moves currentIndex and then refreshes the mode and the happy hour. A
// tap on the visible mode button runs SelectMode.
class ModeSelection : public HomeWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    // The tween must not go on turning a wheel that is being destroyed.
    void OnDestroyed() override { tweener.Kill(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Shows the wheel, unless the player is in a party or a room.
    void ShowIfFree(const Whereabouts& now);
    void SetSeen(bool seen);

    void NextMode() { Forget(Turn(1)); }
    void PrevMode() { Forget(Turn(-1)); }
    Engine::Task<> Turn(int direction);
    void ShowMode();
    Engine::Task<> CheckHappyHour();

    void OnModeSelected(LobbyModeId mode);
    Engine::Task<> SelectMode(LobbyModeId mode);

    // Their order is the order of the places on the wheel: currentIndex picks the button and, with
    // the same number, the colour in fireColor.
    std::vector<Engine::Ref<ModeButton>> modeButtons;
    Engine::Ref<Foundation::Button> prevMode, nextMode;
    Engine::Ref<Foundation::Busy> loading;
    /// The object around the effects in artists' templates.
    Engine::Ref<Engine::SceneObject> vfxParent;
    Engine::Ref<Engine::ParticleEffect> fireFX, explosionFX;
    Engine::Ref<Engine::SceneObject> wheel;
    /// The icon in the middle of the wheel, which doesn't turn with it.
    Engine::Ref<Engine::Image> modeIcon;
    Engine::Ref<Foundation::Button> happyHourIndicator, happyHourPassiveIndicator;
    /// Replace the indicators above during an event.
    Engine::Ref<Engine::SceneObject> eventHappyHourIndicator, eventHappyHourPassiveIndicator;
    /// The colours of both effects, for each place of the wheel.
    std::vector<Engine::Color> fireColor;

    // From 0 to the number of mode buttons minus 1. It changes in the middle of a turn, not at its
    // start.
    int currentIndex = 0;
    // The angle in degrees that the wheel was last sent to, kept from becoming negative between
    // turns.
    float rotationTarget = 0;
    Engine::Tween tweener;
    Engine::Subscriptions following;
    /// None until it is known whether the player is in a party or a room.
    std::optional<bool> isSeen;
    // Tells a check that waits for its answer whether a newer check or a turn has overtaken it.
    Engine::RequestNumber happyHourChecks;
    Foundation::ActionSlot selectModeTask;
};

ENGINE_COMPONENT(ModeSelection);
// The words of modeButtons0 to modeButtons2 follow the order of Modes, from which CompletePlainly
// sets what the buttons start. Change both together.
ENGINE_SHEET(ModeSelection,
             "@mode (_ happyHourIndicator'@home_happyhournow'+happyHourPassiveIndicator'@home_happyhours'"
             "+eventHappyHourIndicator'@home_happyhournow'+eventHappyHourPassiveIndicator'@home_happyhours' _) / "
             "(prevMode _ fireFX:240+wheel:240+modeIcon:120+explosionFX:240 _ nextMode) / "
             "modeButtons0'@home_playclassic'!:116+modeButtons1'@home_playranked'!:116+"
             "modeButtons2'@home_playcustom'!:116");

namespace {

// The order on a plain wheel, which isn't that of the enum's numbers. Ranked stands at place 1,
// the place of HappyHourIndex; moving it means changing that constant and the colours in
// CompletePlainly as well.
constexpr LobbyModeId Modes[] = {LobbyModeId::Classic, LobbyModeId::Ranked, LobbyModeId::Custom};

/// The place on the wheel that happy hours belong to.
constexpr int HappyHourIndex = 1;

const char* IconOf(LobbyModeId mode) {
    switch (mode) {
        case LobbyModeId::Classic:
            return "battlemode.classic_icon";
        case LobbyModeId::Ranked:
            return "battlemode.ranked_icon";
        // Also taken for a button whose mode was never set.
        default:
            return "battlemode.custom_icon";
    }
}

// ---- The effects of a plain wheel ----

class ModeFire : public Engine::ParticleEffect {
public:
    ModeFire() {
        loops = true;
        rate = 60;
        lifetime = 1.4f;
        size = 0.6f;
        startSpeed = 1.3f;
        spread = 100;
    }
};
ENGINE_COMPONENT(ModeFire);

class ModeExplosion : public Engine::ParticleEffect {
public:
    ModeExplosion() {
        // Waits for the Play in SelectMode, unlike ModeFire, which loops.
        playsByItself = false;
        duration = 0.2f;
        rate = 0;
        burst = 60;
        size = 0.4f;
        startSpeed = 3.5f;
        spread = 180;
    }
};
ENGINE_COMPONENT(ModeExplosion);

}  // namespace

void ModeSelection::Fields(Engine::FieldList& f) {
    HomeWidget::Fields(f);
    f("wheel", wheel)("modeIcon", modeIcon)("modeButtons", modeButtons, std::size(Modes));
    f("prevMode", prevMode)("nextMode", nextMode)("loading", loading).Optional("vfxParent", vfxParent);
    f.Optional("fireFX", fireFX).Optional("explosionFX", explosionFX);
    f("happyHourIndicator", happyHourIndicator)("happyHourPassiveIndicator", happyHourPassiveIndicator);
    f("eventHappyHourIndicator", eventHappyHourIndicator);
    f("eventHappyHourPassiveIndicator", eventHappyHourPassiveIndicator).Optional("fireColor", fireColor);
}

void ModeSelection::CompletePlainly() {
    // The buttons get their modes here, before OnCreated shows the first one; at() throws if there
    // are fewer buttons than modes.
    for (std::size_t i = 0; i < std::size(Modes); ++i) modeButtons.at(i)->SetMode(Modes[i]);
    wheel->Add<Engine::Image>().SetSprite(LoadSprite("common/battlemodeicon", "battlemode.wheel"));
    fireFX = &Engine::SceneObject::Create("fireFX", &GetObject()).Add<ModeFire>();
    fireFX->GetObject().SetFirstSibling();  // behind the wheel
    explosionFX = &Engine::SceneObject::Create("explosionFX", &GetObject()).Add<ModeExplosion>();
    // One colour for each place, in the order of Modes.
    fireColor = {Engine::Palette::OwnTeam, Engine::Palette::Accent, Engine::Palette::Good};
}

void ModeSelection::OnCreated() {
    HomeWidget::OnCreated();
    prevMode->ButtonUp.Add(this, &ModeSelection::PrevMode);
    nextMode->ButtonUp.Add(this, &ModeSelection::NextMode);
    // Only these two are buttons; the indicators for the event are plain objects and get no
    // handler here.
    for (const auto& button : {happyHourIndicator, happyHourPassiveIndicator}) {
        button->ButtonUp.Add(this, [] { MenuManager::Show("happyhourguide"); });
    }
    for (const auto& button : modeButtons) {
        button->ButtonUp.Add(this, &ModeSelection::OnModeSelected);
        // All mode buttons share one slot, the one that OnModeSelected runs its action in.
        selectModeTask.Join(button);
    }
    ShowMode();
}

// ---- When it is seen ----

void ModeSelection::OnMenuChanged(const std::string& path) {
    following.Clear();
    // Emptied so that the next SetSeen takes effect whatever it is given. The happy hour is thus
    // checked again each time the free player comes home.
    isSeen.reset();
    if (IsHome(path)) {
        Whereabouts::Follow(&following, [this](const Whereabouts& now) { ShowIfFree(now); });
    } else {
        SetSeen(false);
    }
}

void ModeSelection::ShowIfFree(const Whereabouts& now) {
    const bool isInside = now.party > 0 || now.room > 0;
    // While it isn't known where the player is, the report is ignored, and the wheel doesn't
    // appear just to vanish again.
    if (isInside || now.IsFree()) SetSeen(!isInside);
}

void ModeSelection::SetSeen(bool seen) {
    // An empty isSeen equals neither true nor false, so the first call after a reset passes. Later
    // reports with the same result stop here.
    if (std::exchange(isSeen, seen) == seen) return;
    if (vfxParent) vfxParent->SetActive(seen);
    Forget(seen ? Show() : Hide());
    if (seen) Forget(CheckHappyHour());
}

// ---- Turning ----

Task<> ModeSelection::Turn(int direction) {
    constexpr float Quarter = 90, Whole = 360, Length = 0.5f, UntilItShows = 0.25f;
    // An answer still on its way belongs to the mode that is being turned away, and must not light
    // an indicator now.
    happyHourChecks.Drop();
    // Keeps a tap from starting the old mode while the wheel already turns to the next. The arrows
    // stay usable, so turns can overlap.
    for (const auto& button : modeButtons) button->DisableInput();
    // Brings a turn that still runs to its end first, so that the next starts from a full quarter.
    tweener.Complete();
    // The remainder keeps the angle from growing: after 360 the next turn aims at 0 + 90. Going
    // back from 0 aims the tween at -90, and 270 is stored below. The wheel turns by quarters
    // though a plain one has three modes, so its angle doesn't tell the mode; currentIndex does.
    rotationTarget = std::fmod(rotationTarget, Whole) + Quarter * static_cast<float>(direction);
    tweener = Engine::TweenRotation(wheel, rotationTarget, Length).SetEase(Engine::Ease::Linear);
    if (rotationTarget < 0) rotationTarget += Whole;  // so that the comparison with the wheel's angle works

    // Half the length of the turn: the new mode appears while the wheel is still moving.
    co_await Engine::GameSeconds(UntilItShows);
    const int count = static_cast<int>(modeButtons.size());
    // Adding count keeps the remainder from becoming negative: from place 0 back, with three
    // buttons, (0 - 1 + 3) % 3 = 2. The index is read only after the wait, so two quick presses
    // move it by two.
    currentIndex = (currentIndex + direction + count) % count;
    for (const auto& button : modeButtons) button->EnableInput();
    ShowMode();
    co_await CheckHappyHour();
}

void ModeSelection::ShowMode() {
    const auto index = static_cast<std::size_t>(currentIndex);
    for (std::size_t i = 0; i < modeButtons.size(); ++i) modeButtons[i]->GetObject().SetActive(i == index);
    // The icon follows the mode of the button and not Modes, so a template may order its buttons
    // differently.
    modeIcon->SetSprite(LoadSprite("common/battlemodeicon", IconOf(modeButtons.at(index)->GetMode())));
    for (const auto& effect : {fireFX, explosionFX}) {
        // An effect that is missing, or a place without a colour, is left as it is.
        if (effect && index < fireColor.size()) effect->SetStartColor(fireColor[index]);
    }
}

Task<> ModeSelection::CheckHappyHour() {
    // Makes any earlier check outdated, so that only the newest may show an indicator.
    const auto check = happyHourChecks.Next();
    // The first index says whether the event is on, the second whether it is happy hour now.
    Engine::SceneObject* const indicators[2][2] = {
        {&happyHourPassiveIndicator->GetObject(), &happyHourIndicator->GetObject()},
        {eventHappyHourPassiveIndicator.Get(), eventHappyHourIndicator.Get()},
    };
    // All four go dark before the question is asked, and stay so if the place is another one or
    // the answer is unknown.
    for (const auto& kind : indicators) {
        for (Engine::SceneObject* indicator : kind) indicator->SetActive(false);
    }
    if (currentIndex != HappyHourIndex) co_return;
    const Answer isInside = (co_await IsInsideHappyHour()).first;
    // The player may have turned the wheel while this waited; Turn has then dropped the check.
    if (!check.IsLatest() || isInside == Answer::Unknown) co_return;
    const Engine::DateTime today = Engine::DateTime::UtcNow().Date();
    // Both ends count in full, because the time of day is cut off: 23:00 UTC on the last day still
    // compares as equal to it.
    const bool isEvent = today >= Engine::DateTime(2021, 4, 12) && today <= Engine::DateTime(2021, 5, 12);
    // The truth values serve as indices: during the event and in a happy hour it is [1][1],
    // eventHappyHourIndicator.
    indicators[isEvent][isInside == Answer::Yes]->SetActive(true);
}

// ---- Playing ----

void ModeSelection::OnModeSelected(LobbyModeId mode) {
    selectModeTask.Run([this, mode] { return SelectMode(mode); });
}

Task<> ModeSelection::SelectMode(LobbyModeId mode) {
    if (explosionFX) explosionFX->Play();
    // Gives the explosion a second to be seen before a menu or the loading sign follows.
    co_await Engine::GameSeconds(1);
    // Rooms are chosen from a list, so this way creates no party and leaves before the loading
    // sign and the check for one.
    if (mode == LobbyModeId::Custom) {
        MenuManager::Show("roomlist");
        co_return;
    }
    // Held until the coroutine ends, and so across every request below, also when it returns
    // early.
    const auto busy = loading->Begin();
    if (!co_await HasNoParty()) co_return;  // the lobby opens by itself, also that of a new party
    if (mode == LobbyModeId::Classic) {
        co_await CreateClassicParty();
    } else if (mode == LobbyModeId::Ranked) {
        // The name is awaited first, as the request for a ranked party needs it.
        co_await CreateRankedParty(co_await GetUserName());
    }
}

}  // namespace Menu::Shell
