// The settings of a build, to be changed here: the addresses of the servers, the game's page in the store, the tokens
// for the attribution service, and the content server if it isn't the one with the asset bundles.
#include "app/Client.h"
#include "engine/core/App.h"
#include "menu/guild/GuildLicense.h"
#include "menu/match/Attribution.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/StoreAddress.h"
#include "menu/shop/ShopPage.h"
#include "menu/widgets/CloudFiles.h"

/// As services/clients/ServiceConnections.h reads them: {"hosts": {"ProductionServerLogin": "login.example",
/// "ProductionServerAccount": "game.example", ...}} When it is empty, the program runs the servers itself.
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
