#include "menu/widgets/trade/UntilSeen.h"

#include "client/session/Cell.h"
#include "engine/core/Wait.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "game/mode/IBattleClient.h"

namespace Menu {

using Engine::Task;
using Foundation::MenuManager, Foundation::ScreenData;

namespace {

bool IsHome() {
    const std::string& scene = Engine::Scenes::GetActive().GetPath();
    return MenuManager::GetInstance() && (scene.empty() || scene == Game::SceneNames::Menu);
}

}  // namespace

Task<int> ShowUntilSeen(std::string popup, ScreenData data) {
    return ShowUntilSeen([popup](const ScreenData& shown) { return MenuManager::ShowPopup<int>(popup, shown); }, data);
}

Task<int> ShowUntilSeen(std::function<Task<int>(ScreenData)> show, ScreenData data) {
    const auto player = Client::SessionData::UserId();
    for (;; data.isRepeated = true) {
        // This looks in each frame: winnings have to be shown before the tutorial begins its next step over them.
        while (!IsHome()) co_await Engine::NextFrame();
        if (Client::SessionData::UserId() != player) throw Engine::Canceled();  // what follows isn't his, either
        const Engine::Ref<MenuManager> home = MenuManager::GetInstance();
        const int answer = co_await show(data);
        if (home) co_return answer;
    }
}

}  // namespace Menu
