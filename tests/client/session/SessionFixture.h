// `SessionTest`: a signed-in player, a back end, and somebody who reads every error and dismisses it.
//
//     backEnd.Answer("GET api/account/Currency", balances);
//     EXPECT_EQ(Await(GetORI()), 500);
//     EXPECT_EQ(TakeErrors(), "Network Error 500 : InternalServerError");
//
// A change is told in a line: what it sent, and which of the test's `reads` ask the back end anew after it.
//
//     reads = {Asks(GetShopData), Asks([] { return GetActiveVoucher(false); })};
//     EXPECT_EQ(After([] { return BuyItem(5, CurrencyType::ORI, "DA_ItemShop"); }),
//               "POST api/shop/Buy shop_id=5&currency_type=1, GET api/account/Currency, GET api/account/Voucher");
#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <string>
#include <vector>

#include "client/session/SessionData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/ScriptedDevice.h"
#include "peers/BackEnd.h"
#include "tests/client/DataFolder.h"

namespace Client::SessionData {

struct SessionTest : testing::Test {
    /// As the user 7.
    SessionTest();

    template <class T>
    T Await(Task<T> task) {
        return app.Await(std::move(task), 200);
    }

    /// An answer that has to be there. It lasts as long as the test.
    template <class T>
    const T& Told(Task<Found<T>> task) {
        const auto answer = std::make_shared<const Found<T>>(Await(std::move(task)));
        if (!*answer) throw std::runtime_error("There is no answer: " + TakeErrors());
        told.push_back(answer);
        return **answer;
    }

    /// The errors that the player has read since the last call, in a line each.
    std::string TakeErrors();
    /// Leaves errors open until the next `Dismiss`.
    void KeepErrorsOpen();
    void Dismiss();

    /// The requests since the last call, in order.
    std::string TakeRequests();

    using Read = std::function<void()>;
    template <class F>
    static Read Asks(F read) {
        return [read] { Engine::Forget(read()); };
    }
    std::vector<Read> reads;
    template <class F>
    std::string After(F change) {
        ReadAll();
        TakeRequests();
        Await(change());
        ReadAll();
        return TakeRequests();
    }

    const DataFolder folder;
    Engine::Log::Capture log;
    Engine::ScriptedDevice phone;
    Engine::App app;
    Engine::SimulatedNetwork network;
    Peers::BackEnd backEnd{network};

private:
    void ReadAll();

    std::vector<std::shared_ptr<const void>> told;
};

}  // namespace Client::SessionData
