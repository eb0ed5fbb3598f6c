/*
 * Sells Citrine for money and sees to it that each payment fills the purse once. Payments come in
 * three ways: from the device as they are made, from those still open at the start, and by `POST
 * api/IAP/Payment`. All end in `HandOver`, which notes the payment's id in `handedOver`, gives the
 * Citrine and closes the payment once the save has succeeded. The two GET answers list the packs
 * and the bonuses from the same tables that `HandOver` counts with.
 */
#include "peers/world/TopUps.h"

#include "engine/core/Wait.h"
#include "peers/world/Keeper.h"
#include "services/schemas/IAPServiceModel.pb.h"

namespace Peers {

namespace AccountModel = trivanta::services::account::model;
using Engine::Payments::GetOpen, Engine::Payments::Payment;

TopUps::TopUps(BackEnd& backEnd)
    : packs{{1, "trivanta.citrine.60", 60, 0, 15'000},
            {2, "trivanta.citrine.300", 300, 15, 75'000},
            {3, "trivanta.citrine.500", 500, 50, 119'000},
            {4, "trivanta.citrine.1200", 1200, 150, 279'000},
            {5, "trivanta.citrine.3000", 3000, 500, 659'000}},
      offers{{3, 100, 20}},
      backEnd(backEnd),
      purse(backEnd.Know<Purse>()) {
    Engine::Payments::Made.Add(this, [this](const Payment& payment) { Forget(HandOver(payment)); });
    Forget(CatchUp(GetOpen()));
}

// Takes the list by value, because it is still read after the wait for the next frame.
Engine::Task<> TopUps::CatchUp(std::vector<Payment> open) {
    co_await Engine::NextFrame();  // then the back end has read what the player has
    for (const Payment& payment : open) Forget(HandOver(payment));
}

Engine::Task<> TopUps::HandOver(Payment payment) {
    if (delay > 0) co_await Engine::RealTime(delay * 1000);
    const auto pack = std::ranges::find(packs, payment.product, &Pack::product);
    // An unknown product gives nothing. Its id isn't noted either, so the payment stays open and
    // `IsSettled` remains false.
    if (pack == packs.end()) co_return;
    // `insert` tells whether the id is new. A payment told twice skips the goods but still reaches
    // the save below, which gives a failed save another try.
    if (handedOver.insert(payment.id).second) {
        int amount = pack->amount + pack->bonus;
        // Adds each running offer for this pack. Pack 3 gives 500 + 50, and 100 from the offer:
        // 650.
        for (const Offer& offer : offers) amount += offer.pack == pack->id ? offer.amount : 0;
        purse.Give(Money(CurrencyType::Citrine, amount));
    }
    // Until this is written down the payment stays open: then the next start hands it over.
    if (IsSettled(payment.id)) Engine::Payments::Close(payment.id);
}

// The order counts: an unknown id is false at once and nothing is saved. A known one saves on
// every call, and a failed save means not settled.
bool TopUps::IsSettled(const std::string& payment) const { return handedOver.contains(payment) && backEnd.save(); }

namespace {

void ServeTopUps(BackEnd& backEnd) {
    auto& topUps = backEnd.Know<TopUps>();
    backEnd.Answer("GET api/IAP/GooglePlay", [&](const BackEnd::Request&) {
        AccountModel::IAPResult list;
        for (const TopUps::Pack& pack : topUps.packs) {
            AccountModel::ProductDetail& product = *list.add_products();
            product.set_id(pack.id);
            product.set_product_id(pack.product);
            product.set_item_type(int(ItemType::Currency));
            product.set_item_id(int(CurrencyType::Citrine));
            product.set_amount(pack.amount);
            product.set_bonus(pack.bonus);
            // The schema wants text here: 15000 goes out as "15000", without separators or
            // currency.
            product.set_price(std::to_string(pack.price));
        }
        return list;
    });
    backEnd.Answer("GET api/IAP/Bonus", [&](const BackEnd::Request&) {
        AccountModel::IAPBonusResult list;
        for (const TopUps::Offer& offer : topUps.offers) {
            AccountModel::BonusDetail& bonus = *list.add_bonuses();
            bonus.set_id(offer.pack);
            bonus.set_item_type(int(ItemType::Currency));
            bonus.set_item_id(int(CurrencyType::Citrine));
            bonus.set_bonus(offer.amount);
            bonus.set_bonus_percentage(offer.percent);
        }
        return list;
    });
    // Replies with the payment's id once it is settled, and with 503 before that, for instance
    // while `delay` still runs or when the product is unknown. Sending the same payment again is
    // harmless to the purse, since `HandOver` goes by the id.
    backEnd.Answer("POST api/IAP/Payment", [&](const BackEnd::Request& request) {
        constexpr int NotYet = 503;
        const std::string payment = request["payment"];
        Forget(topUps.HandOver({payment, request["product"]}));
        return topUps.IsSettled(payment) ? BackEnd::Reply(payment) : BackEnd::Reply(NotYet);
    });
}
PEERS_SERVE(ServeTopUps);
PEERS_KEEP("topUps", TopUps);

}  // namespace
}  // namespace Peers
