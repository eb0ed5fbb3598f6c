/*
 * Asks for confirmation in the player's language and quits on the answer 1; any other result
 * leaves the program running.
 */
#include "menu/shell/AskToQuit.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/App.h"
#include "menu/widgets/Questions.h"

namespace Menu::Shell {

Engine::Task<> AskToQuit() {
    const std::string& question = Client::LocalizedData::GetLocalizedValue("mainmenu_quit");
    if (co_await AskConfirmation(question) != 1) co_return;
    co_await Engine::App::Current().Quit();
}

}  // namespace Menu::Shell
