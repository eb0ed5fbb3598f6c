// What the game's makers choose for a build: its page in the store, the tokens by which their attribution service knows
// the ways to sign in, and the content server where it isn't the one that has the asset bundles. Change them here.
#include "engine/core/App.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/StoreAddress.h"
#include "menu/widgets/CloudFiles.h"

namespace {

void ChooseBuildSettings() {
    Menu::Shell::storeAddress = "https://store.example/trivanta";
    Menu::Shell::attributionTokens = {};  // without one, nothing is told
    Menu::MenuUtility::cloudSettings = {};
}
ENGINE_PHASE(Engine::Phase::Setup, ChooseBuildSettings);

}  // namespace
