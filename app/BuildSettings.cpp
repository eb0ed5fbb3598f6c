// The settings of a build, to be changed here: the addresses of the servers, the game's page in the store, the tokens
// for the attribution service, the content server if it isn't the one with the asset bundles, and what testers may do.
#include "app/Client.h"
#include "client/device/TrivantaUtility.h"
#include "engine/core/App.h"
#include "menu/community/chat/GlobalChat.h"
#include "menu/guild/GuildLicense.h"
#include "menu/match/Attribution.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/StoreAddress.h"
#include "menu/shop/ShopPage.h"
#include "menu/widgets/CloudFiles.h"

/// As services/clients/ServiceConnections.h reads them: {"hosts": {"ProductionServerLogin": "login.example",
/// "ProductionServerAccount": "game.example", ...}} When it is empty, the program runs the servers itself.
/// Services that are named by their host alone are asked over plain HTTP, so a shipped game needs addresses:
/// {"overrides": {"LoginServiceUrl": "https://login.example", ...}}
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
    // Without an address, the list of bad words is on the content server.
    Menu::Community::chatWordListUrl = "";
    // MD5 digests of the names of files that switch on developer mode or test servers. A shipped game has none.
    Client::TrivantaUtility::markers = {};
}
ENGINE_PHASE(Engine::Phase::Setup, ChooseBuildSettings);

}  // namespace
