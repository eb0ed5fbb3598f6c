// `Purse`: all that the player owns. Whatever is bought or won goes through here.
//
//     auto& purse = backEnd.Know<Purse>();
//     if (const int refusal = purse.Pay(CurrencyType::Citrine, 300); refusal != Done) return refusal;
//     purse.Give({ItemType::Ksatriya, 12, 1});
//     purse.Give(Money(CurrencyType::ORI, 500));
#pragma once

#include <array>
#include <map>
#include <vector>

#include "client/tables/ItemData.h"
#include "services/clients/ids/CurrencyType.h"

namespace Peers {

using Client::ItemType;
using Services::CurrencyType;
/// A number of things of one kind.
using Thing = Client::QuantitativeItem;
inline Thing Money(CurrencyType currency, int amount) { return {ItemType::Currency, int(currency), amount}; }
/// Whether a player needs only one of each: a hero, a skin, a frame.
bool IsUnique(ItemType type);
inline Thing Coins(int amount) { return Money(CurrencyType::ORI, amount); }
/// See Keeper.h.
void Keep(auto& keep, Thing& thing) { keep("type", thing.itemType)("id", thing.itemId)("count", thing.qty); }

class Purse {
public:
    /// In ORI, of a hero or of a skin.
    static constexpr int WorthOfFragment = 12;

    /// Begins with the things of a new account.
    Purse();

    /// What he would get for it: Lotus for what is his already, where one is enough, and ORI for pieces of that.
    Thing Promise(const Thing& thing) const;
    /// Heroes bring their first skin along. Returns what he got.
    Thing Give(const Thing& thing);
    /// Returns what he got: each thing once, with the sum.
    std::vector<Thing> GiveAll(const std::vector<Thing>& all);
    /// Changes nothing when there isn't as much.
    bool Take(const Thing& thing);
    int Count(ItemType type, int id) const;
    bool Has(ItemType type, int id) const { return Count(type, id) > 0; }
    /// Whether he has it for good, and needs no second one.
    bool HasEnoughOf(const Thing& thing) const;
    /// The first of them that he lacks, from the `turn`-th on and round; 0 when he has them all.
    int FindNew(ItemType type, const std::vector<int>& ids, std::int64_t turn) const;
    /// The code of the refusal when there isn't enough, or `Done`.
    int Pay(CurrencyType currency, int price);
    int GetBalance(CurrencyType currency) const { return Count(ItemType::Currency, int(currency)); }

    enum class Loan : std::uint8_t { None, Trial, Rental };
    /// For a while only. Another loan makes it longer.
    void Lend(Loan loan, ItemType type, int id, int days);
    /// Seconds that are left of a loan; 0 for what is the player's own.
    int GetTimeLeft(ItemType type, int id) const;
    /// He has taken it into a match, if it is his.
    void Play(ItemType type, int id, std::int64_t date);

    struct Possession {
        int id = 0, amount = 0;
        /// When he got it, in UTC ticks.
        std::int64_t since = 0;
        /// When he took it into a match last, in UTC ticks; 0 for never.
        std::int64_t played = 0;
        /// When it goes back, in UTC ticks; 0 for never.
        std::int64_t until = 0;
        Loan loan = Loan::None;

        void Keep(auto& keep) {
            keep("id", id)("amount", amount)("since", since)("played", played)("until", until)("loan", loan);
        }
    };
    /// All of a kind, in the order in which he got them. Runes aren't among them.
    std::vector<Possession> GetAll(ItemType type) const;

    /// Each rune is a thing of its own.
    struct Rune {
        int itemId = 0, runeId = 0;

        void Keep(auto& keep) { keep("item", itemId)("rune", runeId); }
    };
    const std::vector<Rune>& GetRunes() const { return runes; }
    /// 0 for a rune that he doesn't have.
    int FindRune(int itemId) const;
    void TakeRune(int itemId);

    /// The looks of the three parts of each skin; 0 for the skin's own.
    std::map<int, std::array<int, 3>> wornParts;

    void Keep(auto& keep) { keep("things", things)("runes", runes)("latestRune", latestRune)("wornParts", wornParts); }

private:
    void Add(const Thing& thing);
    Possession* Find(ItemType type, int id);
    const Possession* Find(ItemType type, int id) const { return const_cast<Purse*>(this)->Find(type, id); }

    std::map<ItemType, std::vector<Possession>> things;
    std::vector<Rune> runes;
    int latestRune = 0;
};

/// Writes a thing into whatever message a service has for it.
template <class Message>
void Describe(const Thing& thing, Message& message) {
    message.set_item_type(int(thing.itemType));
    message.set_item_id(thing.itemId);
    message.set_amount(thing.qty);
}

}  // namespace Peers
