// `BoxAnimationPopup`: a chest that opens. Opened by `ShowBoxOpening` (Rewards.h).
#pragma once

#include "client/ids/ItemType.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu {

// A popup whose result carries no choice: it is 0 whether the chest was watched or skipped.
// `OnShow` starts `Play`, which runs on as a coroutine and finishes the popup.
class BoxAnimationPopup : public Foundation::Popup<int>, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnClose() override { skip.Cancel(); }

private:
    Engine::Task<void> Play(Client::BoxAnimationType type);

    Engine::Ref<Engine::SkeletonGraphic> boxSkeletonGraphic, runeSkeletonGraphic;
    Engine::Ref<Foundation::Button> closeButton;
    // Ends the wait in `Play` early. `OnClose` cancels it too, so that the wait doesn't outlast
    // the popup.
    Engine::CancelSource skip;
};

}  // namespace Menu
