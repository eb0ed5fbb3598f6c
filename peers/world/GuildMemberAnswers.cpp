// Answers about who comes into a guild, rises there and goes.
#include "peers/world/GuildAnswers.h"
#include "peers/world/Luck.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Peers {

namespace GuildModel = trivanta::services::guild::model;
using Services::MemberRank, Services::Response;
using Req = BackEnd::Request;

namespace {

/// Answers with the code that `apply` returns.
void Change(const GuildWorld& known, const std::string& operation, auto apply) {
    // Every operation registered through here settles wishes first, so `apply` never meets one
    // that has expired. It is copied into the handler, which outlives this call, and must
    // therefore not hold references to locals of its caller.
    known.backEnd.Answer(operation, [&hall = known.hall, apply](const Req& request) {
        hall.Continue();
        return Code<GuildModel::UpdateGuildResult>(int(apply(request)));
    });
}

// ---- Wishes to come into a guild, and its invitations ----

using Wishes = std::vector<GuildHall::Wish>;

bool IsOfMyGuild(const GuildWorld& known, const GuildHall::Wish& wish) {
    // Without a guild no wish is of his guild; the test comes first because the id is read through
    // the pointer.
    return known.GetMine() && wish.guildId == known.GetMine()->id;
}

bool IsMine(const GuildHall::Wish& wish) { return wish.userId == People::MyId; }

/// The one who sent a request or an invitation can cancel it, the other side accepts or declines it.
int AnswerWish(GuildHall& hall, Wishes& wishes, int id, Response response) {
    // An id that is gone, perhaps because it expired or Join cleared it, gets the same answer as
    // an unknown guild.
    const auto wish = std::ranges::find(wishes, id, &GuildHall::Wish::id);
    if (wish == wishes.end()) return GuildWorld::NoSuchGuild;
    // A copy, since erasing destroys the original and Join goes through the same lists again.
    const GuildHall::Wish answered = *wish;
    wishes.erase(wish);
    // Any response but Accept just removes the wish, so declining and cancelling are the same
    // here.
    if (response == Response::Accept) hall.Join(*hall.Find(answered.guildId), answered.userId);
    return Done;
}

void ServeWishes(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    Change(known, "POST api/Guild/Request", [&hall](const Req& request) {
        Guild* const guild = hall.Find(Number(request, "guild"));
        // A guild whose members have all left still exists in the hall, but can't be joined. The
        // cast gives all returns of the lambda one type, as deduction demands.
        if (!guild || guild->members.empty()) return int(GuildWorld::NoSuchGuild);
        // Checked here because Apply lets people in without looking at the size.
        if (guild->members.size() >= GuildHall::MostMembers) return int(GuildWorld::IsFull);
        hall.Apply(*guild, People::MyId);
        return Done;
    });
    // Registers two operations for one list: POST with an id answers a single wish, PUT answers
    // all that `isForMe` picks. The list is passed as a pointer to a member, so that the handlers
    // work on the hall's own list and not on a copy.
    const auto serveAnswers = [&](const std::string& path, Wishes GuildHall::*kind, auto isForMe) {
        Change(known, "POST " + path + "/{}", [&hall, kind](const Req& request) {
            return AnswerWish(hall, hall.*kind, Id(request), Response(Number(request, "response")));
        });
        Change(known, "PUT " + path, [&hall, kind, isForMe](const Req& request) {
            // Goes through a copy, because AnswerWish erases from the list itself. If the player
            // accepts three invitations at once, the first takes him in and Join clears the
            // others; their ids are then not found, and he stays in the first guild.
            for (const GuildHall::Wish& wish : Wishes(hall.*kind)) {
                if (isForMe(wish)) AnswerWish(hall, hall.*kind, wish.id, Response(Number(request, "response")));
            }
            return Done;
        });
    };
    // `known` is captured by value, since the local one ends with this function while the handler
    // lives on.
    serveAnswers("api/Guild/Request", &GuildHall::requests,
                 [known](const GuildHall::Wish& wish) { return IsOfMyGuild(known, wish); });
    serveAnswers("api/Guild/Invite", &GuildHall::invitations, IsMine);
    Change(known, "POST api/Guild/Invite", [known](const Req& request) {
        const Person* const person = known.people.Find(Number(request, "target"));
        if (!known.GetMine() || !person) return int(GuildWorld::NotAllowed);
        // Inviting a fellow member succeeds without doing anything, while somebody in another
        // guild can't be invited at all.
        if (known.GetMine()->Find(person->id)) return Done;
        if (known.hall.FindGuildOf(person->id)) return int(GuildWorld::CantCome);
        Wishes& invitations = known.hall.invitations;
        std::erase_if(invitations, [&](const GuildHall::Wish& wish) {  // the new one takes its place
            return wish.userId == person->id && IsOfMyGuild(known, wish);
        });
        // The fresh wish has a new id and its full time again. Continue later brings the person in
        // by itself, if there is still room then.
        known.hall.AddWish(invitations, known.GetMine()->id, person->id);
        return Done;
    });
    Change(known, "POST api/Guild/User/Invite/Block", [&hall](const Req&) {
        // Each call flips the switch. It only keeps new invitations from coming; those already
        // there stay open.
        hall.blocksInvitations = !hall.blocksInvitations;
        return Done;
    });
}
PEERS_SERVE(ServeWishes);

Wishes ChooseOfMyGuild(const GuildWorld& known, const Wishes& wishes, const Req& request) {
    Wishes chosen;
    std::ranges::copy_if(wishes, std::back_inserter(chosen), [&](const GuildHall::Wish& wish) {
        // The person can be used without a test, because wishes of unknown people are dropped when
        // the hall is loaded.
        return IsOfMyGuild(known, wish) && Contains(known.people.Find(wish.userId)->name, request["keyword"]);
    });
    // AddWish appends, so the list is already in ascending order of date, and turning it round is
    // enough.
    if (Number(request, "sort") == int(Services::GuildRequestSort::DateDesc)) std::ranges::reverse(chosen);
    return chosen;
}

void ServeWishLists(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    backEnd.Answer("GET api/Guild/Request", [=, &hall](const Req& request) {
        // Listing settles first as well, so a request that has run out or been answered doesn't
        // show up.
        hall.Continue();
        GuildModel::GuildRequestResult list;
        const Wishes wishes = ChooseOfMyGuild(known, hall.requests, request);
        // Counts everything that matches, not just the page that follows, so that the client can
        // tell how much there is.
        list.set_count(int(wishes.size()));
        list.set_max_count(50);
        for (const GuildHall::Wish& wish : PageOf(wishes, request)) {
            const Person& person = *known.people.Find(wish.userId);
            GuildModel::GuildRequestItem& item = *list.add_request_list();
            Introduce(person, item);
            item.set_request_id(wish.id);
            // At least one match is assumed, which avoids dividing by zero: 30 wins in 40 matches
            // give 0.75, and somebody without matches gets 0.
            item.set_win_rate(float(person.wins) / float(std::max(person.matches, 1)));
            item.set_expire_date(wish.until);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/Invite", [=, &hall](const Req& request) {
        hall.Continue();
        GuildModel::GuildInviteResult list;
        const Wishes wishes = ChooseOfMyGuild(known, hall.invitations, request);
        list.set_count(int(wishes.size()));
        list.set_max_count(50);
        for (const GuildHall::Wish& wish : PageOf(wishes, request)) {
            const Person& person = *known.people.Find(wish.userId);
            GuildModel::GuildInviteItem& item = *list.add_invite_list();
            item.set_invite_id(wish.id);
            // A wish doesn't record who sent it, so the player's own name is shown for each
            // invitation of his guild.
            item.set_inviter(known.people.GetMe().name);
            item.set_invited_user_id(person.id);
            item.set_invited_username(person.name);
            item.set_invited_avatar_icon(person.avatar);
            item.set_invited_frame(person.frame);
            item.set_invited_rank(person.standing.rank);
            item.set_invited_tier(person.standing.tier);
            item.set_invited_star(person.standing.stars);
            item.set_invited_gender(person.gender);
            item.set_invited_win_rate(float(person.wins) / float(std::max(person.matches, 1)));
            item.set_expire_date(wish.until);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/User/Invite", [=, &hall](const Req& request) {
        hall.Continue();
        GuildModel::UserInviteResult list;
        list.set_block_invite(hall.blocksInvitations);
        list.set_max_count(50);
        Wishes wishes;
        // Unlike the list above, this takes invitations to the player, from whichever guild, so it
        // also works while he has none.
        std::ranges::copy_if(hall.invitations, std::back_inserter(wishes), IsMine);
        list.set_count(int(wishes.size()));
        if (Number(request, "sort") == int(Services::UserInviteSort::DateDesc)) std::ranges::reverse(wishes);
        for (const GuildHall::Wish& wish : PageOf(wishes, request)) {
            GuildModel::UserInviteItem& item = *list.add_invite_list();
            // Wishes always point to an existing guild: loading drops the others, and guilds are
            // not removed while the program runs.
            Describe(*hall.Find(wish.guildId), item);
            item.set_invite_id(wish.id);
            item.set_expire_date(wish.until);
        }
        return list;
    });
    backEnd.Answer("GET api/Guild/User/Request", [=, &hall](const Req&) {
        GuildModel::UserRequestResult list;
        for (const GuildHall::Wish& wish : hall.requests) {
            // These are the player's own requests to guilds. Those of others to his guild are in
            // the same list, and belong to the operation further up.
            if (!IsMine(wish)) continue;
            GuildModel::UserRequestItem& item = *list.add_request_list();
            item.set_request_id(wish.id);
            item.set_guild_id(wish.guildId);
            item.set_expire_date(wish.until);
        }
        return list;
    });
}
PEERS_SERVE(ServeWishLists);

// ---- Who could come, and the members ----

GuildModel::SearchPlayerResult List(const GuildWorld& known, const std::vector<const Person*>& players) {
    // Keeps the order of `players`, so sorting and paging must be done before.
    GuildModel::SearchPlayerResult list;
    for (const Person* person : players) {
        GuildModel::SearchPlayerItem& item = *list.add_member_list();
        Introduce(*person, item);
        // The pointer becomes a bool: the client learns whether the player is in a guild, not in
        // which.
        item.set_guild(known.hall.FindGuildOf(person->id));
    }
    return list;
}

/// All but the player himself, and those whom he doesn't want to see.
std::vector<const Person*> FindPlayers(const People& people, const std::string& keyword) {
    std::vector<const Person*> found;
    for (const Person& each : people.GetAll()) {
        const bool isWelcome = each.id != People::MyId && std::ranges::count(people.blocked, each.id) == 0;
        // Points at the people themselves and not at copies, so the result is meant for the
        // request at hand and shouldn't be stored.
        if (isWelcome && Contains(each.name, keyword)) found.push_back(&each);
    }
    return found;
}

void ServePlayerSearch(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    backEnd.Answer("GET api/Guild/User/Search", [known](const Req& request) {
        std::vector<const Person*> found = FindPlayers(known.people, request["keyword"]);
        using enum Services::SearchPlayerSort;
        const auto sorting = Services::SearchPlayerSort(Number(request, "sort"));
        // Sorts ascending for both directions; an unlisted value of `sort` leaves the order of the
        // people as it is.
        if (sorting == NameAsc || sorting == NameDesc) std::ranges::stable_sort(found, {}, &Person::name);
        if (sorting == RankAsc || sorting == RankDesc) {
            std::ranges::stable_sort(found, {}, [](const Person* each) {
                // Compares the rank first, the tier only between equal ranks, and the stars last:
                // rank 5 with tier 1 comes after rank 4 with any tier.
                return std::tuple(each->standing.rank, each->standing.tier, each->standing.stars);
            });
        }
        // Turning the whole list round also reverses those who are equal, so a descending list is
        // the exact mirror of the ascending one.
        if (sorting == NameDesc || sorting == RankDesc) std::ranges::reverse(found);
        return List(known, PageOf(found, request));
    });
    // Those who can come are shown first.
    backEnd.Answer("GET api/Guild/User/Search/Random", [known](const Req& request) {
        std::vector<const Person*> found = FindPlayers(known.people, "");
        known.backEnd.Know<Luck>().Shuffle(found);
        // Runs after the shuffle and keeps its order within both groups, so those without a guild
        // come first, but in random order.
        std::ranges::stable_partition(found, [&](const Person* each) { return !known.hall.FindGuildOf(each->id); });
        return List(known, PageOf(found, request));
    });
}
PEERS_SERVE(ServePlayerSearch);

void ServeMembers(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    Change(known, "POST api/Guild/Leave", [&hall](const Req&) {
        // If he was the leader, Leave hands the rank to the one who has been there longest.
        hall.Leave(People::MyId);
        return Done;
    });
    Change(known, "POST api/Guild/Kick", [=, &hall](const Req& request) {
        const int target = Number(request, "target");
        const Guild::Member* const member = known.Manages() ? known.GetMine()->Find(target) : nullptr;
        // Vice leaders remove only members.
        if (!member || member->rank <= known.GetMine()->Find(People::MyId)->rank) return int(GuildWorld::NotAllowed);
        // Goes by the id, because `member` points into the list from which Leave erases.
        hall.Leave(target);
        return Done;
    });
    Change(known, "POST api/Guild/MemberRank", [=, &hall](const Req& request) {
        Guild::Member* const member = known.IsLeader() ? known.GetMine()->Find(Number(request, "target")) : nullptr;
        const auto rank = MemberRank(Number(request, "rank"));
        // His own rank can't be changed here, or the guild could be left without a leader. A
        // number that is no declared rank is refused before it is stored.
        if (!member || member->userId == People::MyId || !IsDeclared(rank)) return int(GuildWorld::NotAllowed);
        member->rank = rank;
        // Handing over the leadership makes the former leader an officer in the same step. With
        // two leaders, GetLeader would return whichever stands first in the list.
        if (member->rank == MemberRank::GuildMaster) known.GetMine()->Find(People::MyId)->rank = MemberRank::Officer;
        // The log tells of the target's new rank only; that the player has stepped down gets no
        // entry of its own.
        hall.Write(*known.GetMine(), NewRank,
                   fmt::format(R"({{"user_id": {}, "after_rank": {}}})", member->userId, int(member->rank)));
        return Done;
    });
}
PEERS_SERVE(ServeMembers);

}  // namespace
}  // namespace Peers
