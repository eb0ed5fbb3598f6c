// `TutorialBattle`: starts the player's training battle. The step ends when the menus close; the battle itself reports
// to the back end that it was played.
#include "client/session/Rooms.h"
#include "engine/animation/ParticleEffect.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/scene/Scene.h"
#include "menu/tutorial/GuidedStep.h"
#include "menu/widgets/IPartyFinder.h"
#include "services/clients/RoomService.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Tutorial {

using namespace Engine;

class TutorialBattle : public GuidedStep {
public:
    TutorialBattle() : GuidedStep(moments) {}
    void Fields(FieldList& f) override {
        GuidedStep::Fields(f);
        f.Optional("explosionFX", explosionFX);
    }

protected:
    void OnPressed(int) override { Forget(OnStartPressed()); }

private:
    Task<> OnStartPressed();
    static Task<bool> StartTrainingRoom();

    static constexpr Moment moments[] = {{nullptr, "startButton", "tutorial_advanced01instruction",
                                          MascotAnchorPosition::BottomRight, "", "tutorial_start"}};
    Ref<ParticleEffect> explosionFX;
    int failures = 0;
};
ENGINE_COMPONENT(TutorialBattle);

Task<> TutorialBattle::OnStartPressed() {
    constexpr int Pause = 3000, Patience = 3;
    Log::Info("Tutorial Start Pressed!");
    if (explosionFX) explosionFX->Play();
    SetButtonInput(false);
    if (co_await StartTrainingRoom()) co_return;
    // The room may exist even if the answer was lost. Then no other one can be created, and the menus lead the player
    // there.
    if ((co_await Client::SessionData::PollCurrentRoom(true)).room) {
        Finish(0);
        co_return;
    }
    co_await RealTime(Pause);
    if (++failures < Patience) {
        SetButtonInput(true);
    } else {
        Finish(0);
    }
}

Task<bool> TutorialBattle::StartTrainingRoom() {
    constexpr int Good = 200, TimeToLook = 1000;
    const auto [room, status, responseCode] = co_await Services::RoomService::Instance().Tutorial();
    if (status != Good) Log::Info("The tutorial's room has the status {}", status);
    const int id = status == Good && room && room->message().empty() ? int(room->room_info().room_id()) : 0;
    if (id < 1) co_return false;
    co_await RealTime(TimeToLook);
    auto* finder = Scenes::FindFirst<IPartyFinder>(true);
    if (finder) finder->OpenDraft(id);
    co_return finder != nullptr;
}

}  // namespace Menu::Tutorial
