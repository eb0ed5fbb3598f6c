// Offers: which take part, and what closing one leads to.
#include <gtest/gtest.h>

#include "foundation/MenuManager.h"
#include "menu/shell/home/PersonalizationOfferManager.h"
#include "peers/stage/Stage.h"

namespace Menu::Shell {
namespace {

// Takes the place of the offer service for as long as it lives and answers at once, within the
// call.
struct SomeOffers : Client::OfferService {
    SomeOffers() { current = this; }
    ~SomeOffers() override { current = nullptr; }
    void Fetch(const std::string&, Answer answer) override { answer(answerToFetch); }
    std::vector<Client::Offer> Select(const std::string&, const std::string&, int) override { return offers; }
    void Display(Engine::SceneObject& host, const std::string&, const std::string&, int, int, Answer answer) override {
        display = &Engine::SceneObject::Create("offer", &host).Add<Client::OfferDisplay>();
        answer(1);
    }
    // 1 is a success, 0 a failure.
    int answerToFetch = 1;
    // Four entries make two offers: the first two share a title, and one title isn't among the
    // known ones.
    std::vector<Client::Offer> offers{
        {1, 0, "", "Offer 01"}, {2, 0, "", "Offer 01"}, {3, 2, "", "Offer 02"}, {4, 0, "", "Offer 04"}};
    Engine::Ref<Client::OfferDisplay> display;
};

TEST(Offers, AreListedShownAndFetchedAgain) {
    Peers::Stage stage;
    SomeOffers service;
    auto& manager = Engine::SceneObject::Create("offers").Add<PersonalizationOfferManager>();
    Forget(manager.GetOffer());
    stage.Run(0.5);
    EXPECT_EQ(manager.GetTotalOffer(), 2) << "one of each title, and only of the known ones";
    EXPECT_TRUE(manager.HasUnreadOffer());

    stage.Open("personaloffer");
    EXPECT_TRUE(stage.Sees("view: 2"));
    stage.Tap("showOfferButton");
    ASSERT_TRUE(service.display);
    service.offers = {{3, 3, "", "Offer 02"}};
    // Closing an offer makes the manager select again, so the entry with 3 replaces the one with 2
    // and the one with 0 is gone.
    service.display->Closed.Raise("");
    stage.Run(0.5);
    EXPECT_TRUE(stage.Sees("view: 3"));
    EXPECT_FALSE(stage.Sees("view: 0"));
    EXPECT_FALSE(manager.HasUnreadOffer());

    service.answerToFetch = 0;
    // The list would now be empty, but after the failed fetch the manager has to keep the one
    // offer it had.
    service.offers.clear();
    Forget(manager.GetOffer());
    stage.Run(0.5);
    EXPECT_EQ(manager.GetTotalOffer(), 1) << "a failure leaves them";
}

}  // namespace
}  // namespace Menu::Shell
