// `ProfileCard`: the base of the first page of both profiles, with the data that other players see.
//
// All of it is asked for at once, and seen when the account has come; what is missing is asked for again. A page that
// shows another player meanwhile drops the answers about the one before.
#pragma once

#include <optional>
#include <vector>

#include "client/ids/PlayingTime.h"
#include "client/session/Found.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/profile/AchievementBox.h"
#include "menu/profile/RankBadge.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "menu/widgets/players/GuildEmblem.h"
#include "services/clients/ids/Gender.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Profile {

namespace AccountModel = trivanta::services::account::model;

class ProfileCard : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    using Account = Client::SessionData::Found<AccountModel::AccountInfo>;
    using HighestRank = Client::SessionData::Found<AccountModel::RankHighestInfo>;
    struct Rank {
        int rank = 0, tier = 0;
    };

    void OnShow(const std::string& path, const Foundation::ScreenData& data) override {
        SetSeen(false);
        Read();
    }
    /// What stood above it may have changed the profile.
    void OnUnhidden(const std::string& path) override { Read(); }
    void OnClosed(const std::string& path) override;

    virtual Engine::Task<void> Load() { co_await Fill(); }
    /// Whether there is an account to show.
    Engine::Task<bool> Fill();

    virtual Engine::Task<Account> LoadAccount() = 0;
    /// None when it can't be had.
    virtual Engine::Task<std::optional<Rank>> LoadRank() = 0;
    virtual Engine::Task<HighestRank> LoadHighestRank() = 0;
    virtual Engine::SpriteRef LoadGenderIcon(Services::Gender gender) const = 0;

    /// Copies a name, and tells the player so.
    static void CopyName(const std::string& name);

    void ShowGender(int gender);
    void ShowFollowers(std::int64_t count);
    void ShowRegion(int regionId);
    void ShowRoles(const std::array<Game::FaveRole, 2>& roles);
    /// The back end keeps both roles as one sum, so only the card knows their order.
    std::array<Game::FaveRole, 2> ReadRoles(const AccountModel::PublicAccountInfo& profile) const;
    void ShowPlayingTime(const std::array<Client::PlayingTime, 2>& parts);

    Engine::Ref<Engine::Text> playerName, faveRole01Text, faveRole02Text, playingDayText, playingTimeText, region;
    std::vector<Engine::Ref<AchievementBox>> listSelectedAchievement;
    Engine::Ref<Foundation::Busy> loadingIndicator;

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return Load(); });
    }
    void SetSeen(bool seen);
    void ShowAccount(const AccountModel::AccountInfo& account);
    void ShowPicture(const AccountModel::PublicAccountInfo& profile);
    void ShowGuild(const AccountModel::PublicAccountInfo& profile);

    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> frameIcon;
    Engine::Ref<Engine::Image> genderIcon;
    Engine::Ref<Engine::Text> follower, match, winRate, ownedKsatriyaRate, ownedSkin, likes, mvp, guildName, guildRole;
    Engine::Ref<GuildEmblem> guildEmblem;
    Engine::Ref<RankBadge> rankPanel, highestRankPanel;
    /// The roles in the order in which they are shown.
    std::array<Game::FaveRole, 2> cachedRole{};
    bool isSeen = false;
    Reading reading;
};

/// "66.67%". "0%" when `whole` is 0.
std::string WritePercentage(int part, int whole);

}  // namespace Menu::Profile
