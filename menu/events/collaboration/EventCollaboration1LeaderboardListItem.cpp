/*
 * Fills one leaderboard row, either from an entry of the board or from the local account. SetData
 * writes everything at once, while ShowOwnProfile writes dashes first, waits for the account's
 * values and then writes them; both end in ShowPlayer for the name, pictures and country. `fills`
 * settles which of them wins on the same row: SetData drops an own fill that is still waiting, and
 * a newer own fill outdates an older one.
 */
#include "menu/events/collaboration/EventCollaboration1LeaderboardListItem.h"

#include "client/ClientResourceManager.h"
#include "client/session/Account.h"
#include "client/session/Cell.h"
#include "client/session/EventBoards.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "services/clients/ids/RegionId.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;

ENGINE_COMPONENT(EventCollaboration1LeaderboardListItem);
ENGINE_SHEET(EventCollaboration1LeaderboardListItem,
             "rank:80 avatarIcon:80+frame:80 (username / country):3 point:2 rewardIcon");

void EventCollaboration1LeaderboardListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("rank", rank)("avatarIcon", avatarIcon)("frame", frame)("username", username)("country", country);
    f("point", point)("rewardIcon", rewardIcon);
}

// ShowPlayer uses the gender's number as the sprite index, so the sprites must stay in an order
// where each value equals its position. The country text has a single sprite, at index 0.
void EventCollaboration1LeaderboardListItem::CompletePlainly() {
    std::vector<SpriteRef> genders;
    for (const auto gender : ValuesOf<Services::Gender>()) {
        genders.push_back(ClientResourceManager::LoadGenderSprite(gender));
    }
    username->SetSprites(std::move(genders));
    country->SetSprites({FindIcon("map")});
}

void EventCollaboration1LeaderboardListItem::ShowPlayer(int user, const std::string& name, int avatar, int frameId,
                                                        int region, int gender) {
    avatarIcon->SetIconData(avatar, user);
    frame->SetIconData(frameId);
    // Only the name goes through Text::Plain, because the text in front of it is meant to be read
    // as markup.
    username->SetText(Format("<sprite index={0}>{1}", gender, Text::Plain(name)));
    country->SetText("<sprite index=0> " + Client::WordOf(Services::RegionId(region)));
}

void EventCollaboration1LeaderboardListItem::SetData(const Place& place, LeaderboardType type) {
    fills.Drop();
    ShowPlayer(place.user_id(), place.username(), place.avatar_icon(), place.frame(), place.country(), place.gender());
    point->SetText(Client::Say("Points: <color=#9BD9D5>{0}</color>", place.point()));
    rank->SetText(std::to_string(place.rank()));
    const int prize = type == LeaderboardType::Daily
                          ? SessionData::GetLeaderboardDailyRewardIdBasedOnPlayerRank(place.rank())
                          : SessionData::GetLeaderboardWeeklyRewardIdBasedOnPlayerRank(place.rank());
    // A prize of 0 means none for this rank, and the picture is then cleared, since a reused row
    // may still show an earlier one. Prize 2 loads the sprite "Prize2".
    rewardIcon->SetSprite(
        prize == 0 ? nullptr : ClientResourceManager::LoadSprite("menu/eventscenery", Format("Prize{0}", prize)));
}

Task<> EventCollaboration1LeaderboardListItem::ShowOwnProfile() {
    const auto fill = fills.Next();
    // Written before the first wait, so a reused row doesn't keep another entry's points, rank and
    // prize while the account is read.
    point->SetText(Client::Say("Points: <color=#9BD9D5>{0}</color>", "-"));
    rank->SetText("-");
    rewardIcon->SetSprite(nullptr);
    const int avatar = co_await SessionData::GetAvatarIcon(), frameId = co_await SessionData::GetFrameIcon();
    const std::string name = co_await SessionData::GetUserName();
    const int region = co_await SessionData::GetRegion(), gender = int(co_await SessionData::GetGender());
    // The values arrive one after another and are shown together, unless SetData or a newer fill
    // has taken the row meanwhile.
    if (fill.IsLatest()) ShowPlayer(int(SessionData::UserId()), name, avatar, frameId, region, gender);
}

}  // namespace Menu::Events
