// `GuildDetailPopupController`: describes a guild that the player isn't in.
//
//     co_await ShowGuildDetail(GuildPreview(guild));            // an entry of a list of guilds
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/players/GuildEmblem.h"

namespace Menu::Guilds {

/// The data that lists of guilds have.
struct GuildPreview {
    GuildPreview() = default;
    template <class Item>
    explicit GuildPreview(const Item& guild)
        : id(guild.guild_id()),
          name(guild.guild_name()),
          emblem(ToEmblem(guild.badge())),
          member(guild.member()),
          maxMember(guild.max_member()),
          requirement(guild.rank_requirement()),
          level(guild.level()) {}

    int id = 0;
    std::string name;
    EmblemLayers emblem = DefaultEmblem;
    int member = 0, maxMember = 0, requirement = 0, level = 0;
};

Engine::Task<int> ShowGuildDetail(GuildPreview guild);

class GuildDetailPopupController : public Foundation::Popup<int> {
public:
    GuildDetailPopupController() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// What lists don't tell.
    Engine::Task<void> LoadDetail(int guildId, std::string name);

    Engine::Ref<GuildEmblem> emblem;
    Engine::Ref<Engine::Text> guildNameText, guildLevelText, guildMemberText, guildLeaderText, guildRequirementText,
        guildPlayTimeText, guildTagText, guildMottoText;
    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Foundation::Busy> loading;
    Reading reading;
};

}  // namespace Menu::Guilds
