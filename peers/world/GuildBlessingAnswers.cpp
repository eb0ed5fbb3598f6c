// Answers about the blessing of a guild: what it gives, what the next level costs, and its game.
#include "peers/world/GuildAnswers.h"
#include "peers/world/Letters.h"
#include "peers/world/Me.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Peers {

namespace GuildModel = trivanta::services::guild::model;
using Req = BackEnd::Request;

namespace {

/// Small, medium and large ORI, Lotus, and a box of runes: more of each with the blessing's level.
Thing GetPrize(int kind, int level) {
    constexpr int Lotus = 4, Runes = 5, RuneBox = 1;
    // One box more with every third level: levels 1 to 3 give one, levels 4 to 6 give two.
    if (kind == Runes) return {ItemType::Box, RuneBox, (level + 2) / 3};
    if (kind == Lotus) return Money(CurrencyType::Lotus, 4 + level);
    // Kinds 1, 2 and 3 start from 20, 40 and 80, and each level above the first adds a quarter of
    // that. At level 2 the small prize is 20 * 5 / 4 = 25. Multiplying first matters, since 5 / 4
    // alone would be cut to 1.
    return Money(CurrencyType::ORI, (10 << kind) * (3 + level) / 4);
}

void ServeBlessing(BackEnd& backEnd) {
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    backEnd.Answer("GET api/Guild/{}/Blessing", [=, &hall](const Req& request) {
        GuildModel::GuildBlessingResult result;
        const Guild* const guild = hall.Find(Id(request));
        if (!guild) return result;
        result.set_level(guild->blessing);
        result.set_reset_date(Period::Now(1).end);
        result.set_can_play(!hall.hasPlayed);
        // At the highest level there is no next one, so the list of prices stays empty.
        if (guild->blessing >= GuildHall::HighestBlessing) return result;
        for (const auto currency : {CurrencyType::ORI, CurrencyType::Citrine}) {
            auto& entry = *result.add_next_level_price();
            entry.set_key(int(currency));
            entry.set_value(guild->GetBlessingPrice(currency));
        }
        return result;
    });
    backEnd.Answer("POST api/Guild/{}/Blessing", [=, &hall](const Req& request) {
        constexpr int TooLittle = 501;
        Guild* const guild = hall.Find(Id(request));
        // Both lookups point into the same hall, so comparing pointers tells whether it is the
        // player's own guild. The test for null comes first, or an unknown id would equal the null
        // of a player without a guild.
        if (!guild || guild != known.GetMine() || !known.IsLeader()) {
            return Code<GuildModel::UpdateGuildResult>(GuildWorld::NotAllowed);
        }
        const auto currency = CurrencyType(Number(request, "currency"));
        // The cast takes any number, so the currency is checked before the guild is asked to pay
        // with it.
        const bool isOffered = currency == CurrencyType::ORI || currency == CurrencyType::Citrine;
        if (!isOffered || guild->blessing >= GuildHall::HighestBlessing) {
            return Code<GuildModel::UpdateGuildResult>(GuildWorld::NotNow);
        }
        return Code<GuildModel::UpdateGuildResult>(guild->RaiseBlessing(currency) ? Done : TooLittle);
    });
    backEnd.Answer("GET api/Guild/Blessing/Buff", [](const Req&) {
        GuildModel::GuildBlessingBuffResult result;
        // Levels start at 1, and within a level every type of buff has the same amount.
        for (int level = 1; level <= GuildHall::HighestBlessing; ++level) {
            GuildModel::GuildBlessingBuff& buffs = *result.add_buff_list();
            buffs.set_level(level);
            for (const auto type : Engine::ValuesOf<Services::BlessingBuffType>()) {
                GuildModel::GuildBlessingBuffItem& buff = *buffs.add_buff();
                buff.set_buff_type(int(type));
                buff.set_amount(Guild::GetBonus(level));
            }
        }
        return result;
    });
}
PEERS_SERVE(ServeBlessing);

// ---- Its game ----

void ServeBlessingGame(BackEnd& backEnd) {
    // A game goes through four requests that share hall.game: one deals the prizes, one starts it,
    // one is sent for each prize caught, and the last pays them out.
    const GuildWorld known{backEnd};
    auto& hall = known.hall;
    const auto answer = [](bool isDone) {
        return Code<GuildModel::UpdateGuildResult>(isDone ? Done : int(GuildWorld::NotNow));
    };
    backEnd.Answer("GET api/Guild/Blessing/Game/Prize", [](const Req&) {
        constexpr int Kinds = 5;
        GuildModel::GuildBlessingGamePrizeResult result;
        for (int level = 1; level <= GuildHall::HighestBlessing; ++level) {
            GuildModel::GuildBlessingGamePrize& prizes = *result.add_prize_list();
            prizes.set_level(level);
            for (int kind = 1; kind <= Kinds; ++kind) {
                GuildModel::GuildBlessingGamePrizeItem& prize = *prizes.add_prize();
                prize.set_prize_type(kind);
                Describe(GetPrize(kind, level), *prize.mutable_item());
            }
        }
        return result;
    });
    backEnd.Answer("POST api/Guild/Blessing/Game", [=, &hall](const Req&) {
        constexpr int Boards = 3;
        GuildModel::GuildBlessingGame game;
        const Guild* const guild = known.GetMine();
        // A tester may have a new game although he has already played.
        const bool mayPlay = guild && (!hall.hasPlayed || known.backEnd.Know<Me>().isTester);
        game.set_response_code(mayPlay ? Done : int(GuildWorld::NotNow));
        if (!mayPlay) return game;
        // Must come before hall.game is replaced, which would drop what was caught and not yet
        // fetched.
        known.backEnd.Know<Letters>().SendRest(hall.TakeCaught());  // from one that he left
        // The old id is read before the assignment, so game 4 is followed by 5. Everything else
        // goes back to its defaults: not running, nothing caught, nothing given.
        hall.game = {.id = hall.game.id + 1};
        for (const int kind : {1, 1, 1, 2, 2, 2, 3, 3, 4, 5}) {
            // The amounts are fixed now, at the blessing's present level; raising it during the
            // game doesn't change them.
            hall.game.prizes.emplace_back(kind, GetPrize(kind, guild->blessing));
        }
        game.set_game_id(hall.game.id);
        // The boards take turns: games 1, 2, 3 and 4 get boards 1, 2, 3 and 1.
        game.set_game_template_id(1 + (hall.game.id - 1) % Boards);
        for (int i = 0; i < int(hall.game.prizes.size()); ++i) {
            GuildModel::GuildBlessingGameItem& prize = *game.add_prize_list();
            // The client counts prizes from 1, so a catch is turned back into an index by
            // subtracting 1.
            prize.set_prize_id(i + 1);
            prize.set_prize_type(hall.game.prizes.at(std::size_t(i)).first);
        }
        return game;
    });
    backEnd.Answer("POST api/Guild/Blessing/Game/{}", [=, &hall](const Req& request) {
        // Only the game dealt last can be started, and not while it is running. The day's turn is
        // used up here, so a game that was dealt but not started costs nothing.
        if (Id(request) != hall.game.id || hall.game.isRunning) return answer(false);
        hall.hasPlayed = hall.game.isRunning = true;
        return answer(true);
    });
    // The client asks again when an answer was lost: it is told the same, and a prize is given once.
    backEnd.Answer("PUT api/Guild/Blessing/Game/{}", [=, &hall](const Req& request) {
        const int prize = Number(request, "prize");
        // With ten prizes, 1 to 10 are accepted and stored as 0 to 9; anything else would be no
        // index into prizes.
        const bool isThere = prize >= 1 && prize <= int(hall.game.prizes.size());
        if (Id(request) != hall.game.id || !hall.game.isRunning || !isThere) return answer(false);
        hall.game.caught.insert(prize - 1);
        return answer(true);
    });
    backEnd.Answer("POST api/Guild/Blessing/Game/Reward", [=, &hall](const Req&) {
        GuildModel::GuildBlessingGameReward reward;
        // Newly caught prizes are paid and added to given, and then the whole of given is told. So
        // a repeated request still lists the earlier prizes. What Give returns is what is told,
        // not the prize as dealt.
        for (const Thing& prize : hall.TakeCaught()) hall.game.given.push_back(known.purse.Give(prize));
        for (const Thing& prize : hall.game.given) Describe(prize, *reward.add_rewards());
        return reward;
    });
}
PEERS_SERVE(ServeBlessingGame);

}  // namespace
}  // namespace Peers
