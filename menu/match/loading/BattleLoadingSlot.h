// `BattleLoadingSlot`: one of the ten players while a battle loads: his hero, skin, mantra and progress.
#pragma once

#include <array>
#include <optional>

#include "engine/ui/Text.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"

namespace trivanta::services::room::model {
class SingleSlotStatus;
}

namespace Menu::Match {

class BattleLoadingSlot : public Engine::Component {
public:
    /// The ids of avatar and frame; nothing when they can't be read.
    using PlayerIcon = std::optional<std::array<int, 2>>;

    /// Shows the slot for a player. His picture may appear later.
    void SetData(const trivanta::services::room::model::SingleSlotStatus& player, Engine::Task<PlayerIcon> playerIcon,
                 bool isOwnTeam);
    /// In percent. Nothing for a place without a player.
    void UpdateLoading(int progress);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> ShowIcon(int userId, Engine::Task<PlayerIcon> playerIcon);

    Engine::Ref<Engine::SceneObject> ownHighlight;
    Engine::Ref<Engine::Image> ksatriyaPortrait, mantraIcon, loadingFill, skinTypeIcon;
    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> frameIcon;
    Engine::Ref<Engine::Text> skinName, playerName, loadingProgress;
};

}  // namespace Menu::Match
