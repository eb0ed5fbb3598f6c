// What the game's makers choose for a build: where its servers are, its page in the store, the tokens by which their
// attribution service knows what players do, and the content server where it isn't the one that has the asset bundles.
// Change them here.
#include "app/Servers.h"
#include "engine/core/App.h"
#include "menu/guild/GuildLicense.h"
#include "menu/match/Attribution.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/StoreAddress.h"
#include "menu/shop/ShopPage.h"
#include "menu/widgets/CloudFiles.h"

/// As services/clients/ServiceConnections.h reads them:
/// {"hosts": {"ProductionServerLogin": "login.example", "ProductionServerAccount": "game.example", ...}}
/// Without any, the program plays the servers itself.
const std::string_view gameServers = "";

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
