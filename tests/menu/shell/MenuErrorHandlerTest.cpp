#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/PopupErrorHandler.h"
#include "services/clients/Credential.h"
#include "tests/stage/Stage.h"

namespace Menu::Shell {
namespace {

struct Errors : testing::Test {
    template <class Handler>
    void Use() {
        for (auto* other : Engine::Scenes::FindAll<Client::ErrorHandler>()) Engine::DestroyComponent(other);
        Engine::SceneObject::Create("errors").Add<Handler>();
    }
    Peers::Stage stage;
};

TEST_F(Errors, AreToldOnceAtATime) {
    Use<MenuErrorHandler>();
    const auto first = Client::ErrorHandler::Handle("No room");
    const auto other = Client::ErrorHandler::Handle("No friends");
    EXPECT_TRUE(Client::ErrorHandler::Handle("No room").IsDone());
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 2);
    stage.Tap("okButton");
    EXPECT_TRUE(other.IsDone());
    EXPECT_FALSE(first.IsDone());
    stage.Back();
    EXPECT_TRUE(first.IsDone());
    Forget(Client::ErrorHandler::Handle("No room"));
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 1);
}

TEST_F(Errors, AnExpiredSessionLeadsToTheLogin) {
    const char* const message = "GuildService: Invalid Credential";
    Use<LoginMenuErrorHandler>();
    Forget(Client::ErrorHandler::Handle(message));
    EXPECT_TRUE(stage.Sees(message));
    stage.Tap("okButton");
    EXPECT_TRUE(Services::Credential::Current());

    Use<MenuErrorHandler>();
    Forget(Client::ErrorHandler::Handle(message));
    Forget(Client::ErrorHandler::Handle("Another one"));
    stage.Back();
    EXPECT_FALSE(stage.Sees("Invalid Credential"));  // in the player's words
    stage.Back();
    stage.Run(1);
    EXPECT_FALSE(Services::Credential::Current());
    EXPECT_TRUE(Engine::Scenes::FindFirst<LoginController>());
}

}  // namespace
}  // namespace Menu::Shell
