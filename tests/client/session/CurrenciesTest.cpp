#include "client/session/Currencies.h"

#include "client/analytics/DataCollection.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

struct CurrenciesTest : SessionTest {
    void Own(int ori, int citrine, int lotus) {
        AccountModel::CurrencyInfo info;
        info.set_coin(ori);
        info.set_citrine(citrine);
        info.set_lotus(lotus);
        backEnd.Answer("GET api/account/Currency", info);
    }
    std::string Heard() { return std::exchange(heard, {}); }

    std::string heard;
};

TEST_F(CurrenciesTest, ChangesAreAnnouncedWithWhatCausedThem) {
    const auto hear = [this](const char* name) {
        return [this, name](int now) { heard += name + std::to_string(now); };
    };
    ORIChanged.Add(&network, hear(" ORI "));
    CitrineChanged.Add(&network, hear(" Citrine "));
    LotusChanged.Add(&network, hear(" Lotus "));
    const auto calls = [this] { return fmt::format("{}", fmt::join(phone.TakeCalls(), " ")); };

    Own(500, 20, 0);
    EXPECT_EQ(Await(GetORI()) + Await(GetCitrine()) + Await(GetLotus()), 520);
    EXPECT_EQ(Heard(), " ORI 500 Citrine 20");
    EXPECT_EQ(calls(), "") << "nothing that the player did changed them";
    Own(500, 20, 3);
    Await(GetCurrencyData(true, DataCollection::ClaimMail));
    EXPECT_EQ(Heard(), " Lotus 3");
    EXPECT_NE(calls().find(DataCollection::ClaimMail), std::string::npos);
    Await(GetCurrencyData(true, DataCollection::ClaimMail));
    EXPECT_EQ(Heard() + calls(), "");

    backEnd.Fail("", {.message = "no"});
    EXPECT_FALSE(Await(GetCurrencyData(true, "")));
    EXPECT_EQ(Await(GetORI()), 0);
    EXPECT_EQ(Heard(), "");
    EXPECT_EQ(TakeErrors(), "Service Error\nno");
}

}  // namespace
}  // namespace Client::SessionData
