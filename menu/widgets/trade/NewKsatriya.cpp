// Opens the screen that celebrates a new hero, a new skin or new parts of one.
#include "foundation/MenuManager.h"
#include "menu/widgets/trade/Rewards.h"
#include "menu/widgets/trade/UntilSeen.h"

namespace Menu {

using namespace Engine;
using Client::KsatriyaViewState;

namespace {

// Waits for the screen's task only if the screen is awaitable; otherwise it returns as soon as the
// screen is shown. The 0 carries no meaning, and `Celebrate` drops it.
Task<int> ShowScreen(Foundation::ScreenData data) {
    auto& screen = Foundation::MenuManager::Show("newksatriya", data);
    if (auto* awaitable = As<Foundation::IAwaitable>(&screen)) co_await Ended(awaitable->GetTask());
    co_return 0;
}
Task<void> Celebrate(Foundation::ScreenData data) { co_await ShowUntilSeen(&ShowScreen, std::move(data)); }

}  // namespace

// The state comes first and the id second in all three functions. For skin parts, the three part
// numbers take the places from 2 on, where the other two pass the source.
Task<void> ShowNewKsatriya(Game::KsatriyaId hero, std::string actionSource, KsatriyaViewState state) {
    return Celebrate({state, hero, std::move(actionSource)});
}
Task<void> ShowNewSkin(Game::KsatriyaSkinId skin, std::string actionSource, KsatriyaViewState state) {
    return Celebrate({state, skin, std::move(actionSource)});
}
Task<void> ShowNewSkinParts(Game::KsatriyaSkinId skin, std::array<int, 3> parts, KsatriyaViewState state) {
    return Celebrate({state, skin, parts[0], parts[1], parts[2]});
}

}  // namespace Menu
