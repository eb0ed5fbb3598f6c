// `GuildPlayerRow`: the base of all rows for players in guild screens, with picture, name, gender and rank.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "menu/widgets/players/PlayerRank.h"

namespace Menu::Guilds {

struct GuildPlayer {
    int userId = 0;
    std::string name;
    int avatar = 0, frame = 0, gender = 0;
    RankPlace rank;

    /// From any message that tells of a player.
    template <class Message>
    static GuildPlayer From(const Message& info) {
        return {info.user_id(), info.username(), info.avatar_icon(),
                info.frame(),   info.gender(),   {info.rank(), info.tier(), info.star()}};
    }
};

class GuildPlayerRow : public Foundation::Tappable {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void ShowPlayer(const GuildPlayer& player);

private:
    Engine::Ref<AvatarIcon> avatar;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Image> genderIcon;
    Engine::Ref<Engine::Text> playerName;
    Engine::Ref<PlayerRank> playerRank;
};

}  // namespace Menu::Guilds
