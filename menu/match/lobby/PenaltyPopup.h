// `PenaltyPopup`: a member of the party has to wait before the next match, and how long.
//
//     co_await ShowPenalty(username, endTime);
#pragma once

#include "engine/core/DateTime.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Countdown.h"
#include "foundation/Popup.h"

namespace Menu::Match {

/// 1 when the player has read it, or the penalty has run out; -1 when it was closed otherwise.
Engine::Task<int> ShowPenalty(std::string username, Engine::DateTime endTime);

class PenaltyPopup : public Foundation::Popup<int> {
public:
    PenaltyPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> message, penaltyInfo;
    Engine::Ref<Foundation::Button> confirmButton;
    Foundation::Countdown countdown;
};

}  // namespace Menu::Match
