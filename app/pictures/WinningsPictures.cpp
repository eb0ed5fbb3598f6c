// Pictures of many rewards at once, and of a chest that opens. That popup closes by itself, so it needs a picture in
// the middle of it.
#include "client/analytics/DataCollection.h"
#include "engine/render/Sample.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/trade/Rewards.h"

namespace {

using Client::ItemType;

Engine::Task<> ShowWinnings() {
    Engine::SceneObject::Create("menus").Add<Foundation::MenuManager>();
    const auto opening = Menu::ShowBoxOpening(Client::BoxAnimationType::Common);
    co_await Engine::GameSeconds(0.4);
    co_await Engine::TakePicture("rewards, a chest opens");
    co_await opening;
    std::vector<Client::QuantitativeItem> items{{ItemType::Currency, 1, 500}, {ItemType::Yantra, 1203, 1}};
    for (int hero = 3; hero <= 12; ++hero) items.push_back({ItemType::Ksatriya, hero, 1});
    Forget(Menu::ShowRewards(items, Client::DataCollection::UseInventory));
    co_await Engine::GameSeconds(0.2);
    co_await Engine::TakePicture("rewards, a dozen");
}
ENGINE_PICTURES(30, ShowWinnings);

}  // namespace
