// `LevelUpBlessingPopup`: shows what the next level of the blessing adds, and asks in which currency the treasury
// should pay it.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Popup.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

/// What a level gives, in percent.
struct BlessingBonus {
    float exp = 0, ori = 0;
    friend bool operator==(const BlessingBonus&, const BlessingBonus&) = default;
};

/// 1 to pay in ORI, 2 in Citrine, -1 for neither.
Engine::Task<int> AskBlessingLevelUp(const trivanta::services::guild::model::GuildBlessingResult& blessing,
                                     const BlessingBonus& now, const BlessingBonus& next);

}  // namespace Menu::Guilds
