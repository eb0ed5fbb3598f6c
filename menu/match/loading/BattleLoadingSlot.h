// `BattleLoadingSlot`: one of the ten who are on their way into a battle: hero, skin, mantra, and how far he is.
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
    /// Avatar and frame; none when they can't be had.
    using PlayerIcon = std::optional<std::array<int, 2>>;

    /// Switches the slot's object on and fills it. The picture may come later.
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
