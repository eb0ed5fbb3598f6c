// `People`: all players, the player himself among them, and what they are to him.
//
//     auto& people = backEnd.Know<People>();
//     people.GetMe().name = "Rimba";
//     people.Befriend(people.GetAll()[3].id);
//     Introduce(*people.Find(userId), *reply.add_lobby_members());
#pragma once

#include <deque>
#include <limits>
#include <map>
#include <optional>
#include <random>
#include <set>
#include <string>
#include <vector>

#include "services/clients/ids/PlayerStatus.h"

namespace Peers {

class BackEnd;

/// A place in the ranked matches.
struct Standing {
    int rank = 1, tier = 1, stars = 1;

    auto operator<=>(const Standing&) const = default;
    void Keep(auto& keep) { keep("rank", rank)("tier", tier)("stars", stars); }
};

struct Person {
    int id = 0;
    std::string name;
    int avatar = 1, frame = 0, gender = 1, country = 102;
    /// Favourite ones, as sets of flags.
    int role = 0, playingTime = 0;
    Standing standing;
    int matches = 0, wins = 0, karma = 100, likes = 0, mvps = 0;
    Services::PlayerStatus status = Services::PlayerStatus::Online;
    /// Since when he is at that, and when he turns to something else by himself, in UTC ticks.
    std::int64_t since = 0, until = std::numeric_limits<std::int64_t>::max();

    int GetSecondsInMatch() const;

    void Keep(auto& keep) {
        keep("name", name)("avatar", avatar)("frame", frame)("gender", gender)("country", country)("role", role);
        keep("playingTime", playingTime)("standing", standing)("matches", matches)("wins", wins)("karma", karma);
        keep("likes", likes)("mvps", mvps);
    }
};

class People {
public:
    static constexpr int MyId = 7;

    People();

    const std::deque<Person>& GetAll() const { return people; }
    Person& GetMe() { return people.front(); }
    /// None when there is nobody with that id.
    Person* Find(int id);
    Person* Find(const std::string& name);
    /// `skip` leads to others.
    std::vector<Person*> PickStrangers(int count, int skip = 0);
    /// From now on everybody comes and goes by himself: online, away, in a match.
    void Stir(std::uint32_t seed);
    /// He stays at that until he is told otherwise.
    void Hold(int id, Services::PlayerStatus status);
    /// He is free again, and goes on as he likes.
    void LetGo(int id);

    // ---- What they are to the player ----
    Services::FriendStatus GetStatus(int id) const;
    void Befriend(int id);
    /// The other one follows back after a while.
    void Follow(int id);
    /// Lets the others go on with what they do, and follow back.
    void Continue();
    /// A new one, whom he hasn't seen yet.
    void AddFollower(int id);
    std::vector<int> GetFriends() const;

    // In the order in which they came.
    std::vector<int> following, followers, blocked;
    std::set<int> newFollowers;
    /// The players to whom he has sent coins today.
    std::set<int> gifts;
    /// The friends who were there when the player opened the drawer: they stand first in it until he closes it.
    struct {
        std::set<int> there;
        std::int64_t lookedAt = 0;
    } drawer;

    void Keep(auto& keep) {
        keep("me", GetMe())("following", following)("followers", followers)("blocked", blocked);
        keep("newFollowers", newFollowers)("followingBack", followingBack)("gifts", gifts);
        // Another version of the program may have other people.
        for (auto* ids : {&following, &followers, &blocked}) {
            std::erase_if(*ids, [this](int id) { return !Find(id); });
        }
    }

private:
    void TurnTo(Person& person, Services::PlayerStatus status);

    std::deque<Person> people;
    /// None as long as everybody stays at what he is at.
    std::optional<std::mt19937> whims;
    /// When somebody whom the player follows does so, too, in UTC ticks.
    std::map<int, std::int64_t> followingBack;
};

/// Who sits in a room isn't free, whatever he was at before.
Services::PlayerStatus StatusOf(BackEnd& backEnd, const Person& person);
/// When he is invited: who is offline or in a match can't.
bool CanCome(BackEnd& backEnd, const Person& person);

/// Writes who somebody is into whatever message a service has for it.
template <class Message>
void Introduce(const Person& person, Message& message) {
#define PEERS_INTRODUCE(setter, value) \
    if constexpr (requires { message.setter(value); }) message.setter(value)
    PEERS_INTRODUCE(set_user_id, person.id);
    PEERS_INTRODUCE(set_user_name, person.name);
    PEERS_INTRODUCE(set_username, person.name);
    PEERS_INTRODUCE(set_avatar_icon, person.avatar);
    PEERS_INTRODUCE(set_avatar, person.avatar);
    PEERS_INTRODUCE(set_frame, person.frame);
    PEERS_INTRODUCE(set_gender, person.gender);
    PEERS_INTRODUCE(set_country, person.country);
    PEERS_INTRODUCE(set_role, person.role);
    PEERS_INTRODUCE(set_playing_time, person.playingTime);
    PEERS_INTRODUCE(set_rank, person.standing.rank);
    PEERS_INTRODUCE(set_tier, person.standing.tier);
    PEERS_INTRODUCE(set_star_count, person.standing.stars);
    PEERS_INTRODUCE(set_star, person.standing.stars);
#undef PEERS_INTRODUCE
}

}  // namespace Peers
