// `GuildHall`: the guilds, who is in them, and what their members do together. A new account is in none. Its answers
// stand in files of their own, which begin with "Guild" and end in "Answers".
//
//     auto& hall = backEnd.Know<GuildHall>();
//     hall.Join(hall.guilds.front(), People::MyId, MemberRank::GuildMaster);
//     hall.Invite(hall.guilds.back());                           // the player
#pragma once

#include <array>
#include <deque>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "peers/world/Missions.h"
#include "peers/world/People.h"
#include "services/clients/ids/Guild.h"

namespace Peers {

/// The texts of a guild's log.
enum GuildNews : std::uint8_t { Joined = 1, Left = 2, NewRank = 3, Donated = 4 };

struct Guild {
    struct Member {
        int userId = 0;
        Services::MemberRank rank = Services::MemberRank::Member;
        std::int64_t since = 0;
        /// What his matches brought the treasury in ORI, and what he gave in Citrine.
        int earned = 0, donated = 0;
        /// 0 before the first time.
        std::int64_t checkedIn = 0;

        void Keep(auto& keep) {
            keep("user", userId)("rank", rank)("since", since)("earned", earned)("donated", donated);
            keep("checkedIn", checkedIn);
        }
    };
    struct Event {
        int text;
        /// A JSON object.
        std::string parameters;
        std::int64_t date;

        void Keep(auto& keep) { keep("text", text)("parameters", parameters)("date", date); }
    };
    Member* Find(int userId);
    int GetLeader() const;
    /// Somebody leads it, as long as anybody is there.
    void FindLeader();
    int GetNextLevel() const { return level * 1000; }
    /// All that members bring grows with the blessing.
    void GainExperience(int amount);
    static float GetBonus(int blessing) { return 1 + 0.05f * float(blessing); }
    /// The price of the blessing's next level.
    int GetBlessingPrice(Services::CurrencyType currency) const {
        return (currency == Services::CurrencyType::Citrine ? 200 : 5000) * blessing;
    }
    /// False when there is none, or the treasury can't pay for it.
    bool RaiseBlessing(Services::CurrencyType currency);

    int id = 0;
    std::string name, initial, motto;
    /// Three layers, each with its picture and its colour.
    std::array<std::pair<int, int>, 3> badge{{{101, 1}, {201, 2}, {301, 3}}};
    int tag = 5, playingTime = 31, requirement = 0;
    bool isPrivate = false;
    int level = 1, experience = 0, blessing = 1;
    /// The donations of members, from which the blessing is paid.
    std::map<Services::CurrencyType, int> treasury;
    std::vector<Member> members;
    std::deque<Event> log;

    void Keep(auto& keep) {
        keep("id", id)("name", name)("initial", initial)("motto", motto)("badge", badge)("tag", tag);
        keep("playingTime", playingTime)("requirement", requirement)("isPrivate", isPrivate)("level", level);
        keep("experience", experience)("blessing", blessing)("treasury", treasury)("members", members)("log", log);
    }
};

/// Into the emblem of whatever message a service has for it.
template <class Message>
void WriteBadge(const Guild& guild, Message& badge) {
    badge.set_badge_1(guild.badge[0].first);
    badge.set_color_1(guild.badge[0].second);
    badge.set_badge_2(guild.badge[1].first);
    badge.set_color_2(guild.badge[1].second);
    badge.set_badge_3(guild.badge[2].first);
    badge.set_color_3(guild.badge[2].second);
}

class GuildHall : public Engine::Owner {
public:
    static constexpr int MostMembers = 50, HighestBlessing = 5, InitialsAWeek = 3;

    explicit GuildHall(BackEnd& backEnd);
    ~GuildHall() override { EndTasks(); }

    Guild* Find(int guildId);
    /// None when somebody is in no guild.
    Guild* FindGuildOf(int userId);
    void Join(Guild& guild, int userId, Services::MemberRank rank = Services::MemberRank::Member);
    void Leave(int userId);
    void Write(Guild& guild, int text, const std::string& parameters);

    /// A request or an invitation: somebody wants to be in a guild, or is wanted there. Answers come on the clock.
    struct Wish {
        int id = 0, guildId = 0, userId = 0;
        double answeredAt = 0;
        /// When nobody wants it any more, in UTC ticks.
        std::int64_t until = 0;

        void Keep(auto& keep) { keep("id", id)("guild", guildId)("user", userId)("until", until); }
    };
    /// The player is asked into a guild.
    void Invite(const Guild& guild);
    /// Lets somebody ask to join the player's guild.
    void Request(int userId);
    void AddWish(std::vector<Wish>& wishes, int guildId, int userId);
    /// He comes in at once, or a private guild looks at him first.
    void Apply(Guild& guild, int userId);
    /// Lets the others answer, and now and then somebody ask to join, or a guild invite the player.
    void Continue();

    std::deque<Guild> guilds;
    /// Players' requests to guilds, and guilds' invitations to players.
    std::vector<Wish> requests, invitations;
    bool blocksInvitations = false;

    /// Whether the player has done these things today.
    bool hasCheckedIn = false, hasDonated = false, hasPlayed = false;
    /// How often he can still change his guild's initial this week.
    int initialsLeft = InitialsAWeek;
    std::vector<Mission> missions;
    /// The guild in which the player had the reward, by mission; that for all missions is under 0.
    std::map<int, int> claimedIn;

    /// The prizes of the latest game of the blessing, those that the player has caught, as places in `prizes`, and what
    /// he got for them.
    struct Game {
        int id = 0;
        std::vector<std::pair<int, Thing>> prizes;  // each with its kind
        std::set<int> caught;
        bool isRunning = false;
        std::vector<Thing> given;

        void Keep(auto& keep) {
            keep("id", id)("prizes", prizes)("caught", caught)("isRunning", isRunning)("given", given);
        }
    };
    Game game;
    /// Ends the game, and tells what the player has caught in it.
    std::vector<Thing> TakeCaught();

    void Keep(auto& keep) {
        keep("guilds", guilds)("missions", missions, &Mission::id)("claimedIn", claimedIn);
        keep("hasCheckedIn", hasCheckedIn)("hasDonated", hasDonated)("hasPlayed", hasPlayed);
        keep("blocksInvitations", blocksInvitations)("game", game);
        keep("requests", requests)("invitations", invitations)("latestWish", latestWish)("nextWish", nextWish);
        keep("initialsLeft", initialsLeft);
        // Another version of the program may have other people.
        for (Guild& guild : guilds) {
            std::erase_if(guild.members, [this](const Guild::Member& each) { return !people.Find(each.userId); });
            guild.FindLeader();
        }
        for (auto* wishes : {&requests, &invitations}) {
            std::erase_if(*wishes,
                          [this](const Wish& each) { return !Find(each.guildId) || !people.Find(each.userId); });
        }
        if (keep.IsReading() && game.isRunning) Engine::Forget(CatchUp());
    }

private:
    void Earn();
    void Begin(const NewDay& day);
    /// Members leave the largest guilds: there are always some who look for one.
    void LetSomeGo();
    /// Those who are in no guild, and want into none yet.
    std::vector<int> FindFree();
    void AddWishOfOthers();
    /// The program ended in the middle of the game: he gets by letter what he has caught.
    Engine::Task<> CatchUp();

    BackEnd& backEnd;
    People& people;
    int latestWish = 0;
    /// When somebody wants something of the player again, in UTC ticks.
    std::int64_t nextWish = Engine::Clock::UtcTicks() + Engine::TimeSpan::TicksPerHour;
};

}  // namespace Peers
