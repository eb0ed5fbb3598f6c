// `GuildOverviewController`: the first page of a guild: its emblem, its people and what it has done lately. Members
// check in and donate here each day; those who lead it change its looks.
#pragma once

#include "engine/core/DateTime.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/guild/GuildLogListItem.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/players/GuildEmblem.h"

namespace Menu::Guilds {

class GuildOverviewController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> UpdateGuildInfo();
    void ShowGuild(const GuildModel::GuildOverviewResult& guild);
    /// These return whether they know what they show.
    Engine::Task<bool> ShowEditButtons();
    Engine::Task<bool> GenerateViceList();
    Engine::Task<bool> GenerateGuildLog();

    Engine::Task<void> CopyName();
    Engine::Task<void> OnAttendPressed();
    Engine::Task<void> OnDonationPressed();

    Engine::Ref<GuildEmblem> guildEmblem;
    Engine::Ref<Engine::Text> guildName, guildDescription, guildLevelText, guildExpText, guildMemberText,
        leaderNameText, viceNamesText;
    Engine::Ref<Engine::Image> guildExpBar;
    Engine::Ref<Foundation::Button> changeEmblemButton, changeNameButton, copyNameButton, changeDescriptionButton,
        donationButton, attendanceButton;
    /// The motto may be long.
    Engine::Ref<Engine::ScrollRect> descriptionScrollRect;
    Engine::Ref<Engine::ScrollRect> logScrollRect;
    Engine::Ref<GuildLogListItem> logListItemPrefab;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, GuildLogListItem> logList;

    EmblemLayers emblemCache = DefaultEmblem;
    std::string descriptionCache;
    bool donateAvailable = false;
    /// From when on a new member may donate.
    Engine::DateTime donatesFrom;
    /// What the player could give; nothing while nobody knows.
    std::optional<int> citrineQuantity;
    Engine::RequestNumber updates;
    Reading reading;
    Foundation::ActionSlot copying;
};

}  // namespace Menu::Guilds
