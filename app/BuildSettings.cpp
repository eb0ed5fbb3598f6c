// What the game's makers choose for a build: its page in the store, the tokens by which their attribution service knows
// what players do, and the content server where it isn't the one that has the asset bundles. Change them here.
#include "engine/core/App.h"
#include "menu/guild/GuildLicense.h"
#include "menu/match/Attribution.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/StoreAddress.h"
#include "menu/shop/ShopPage.h"
#include "menu/widgets/CloudFiles.h"

namespace {

void ChooseBuildSettings() {
    Menu::Shell::storeAddress = "https://store.example/trivanta";
    // Without a token, nothing is told.
    Menu::Shell::attributionTokens = {};
    Menu::Match::attributionTokens = {};
    Menu::Shop::shopTokens = {};
    Menu::Guilds::licenseToken = "";
    Menu::MenuUtility::cloudSettings = {};
}
ENGINE_PHASE(Engine::Phase::Setup, ChooseBuildSettings);

}  // namespace
