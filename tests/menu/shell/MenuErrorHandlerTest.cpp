#include <gmock/gmock.h>

#include "client/session/SessionData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/PopupErrorHandler.h"
#include "peers/stage/Stage.h"
#include "services/clients/Credential.h"
#include "services/clients/LobbyService.h"
#include "services/schemas/LobbyServiceModel.pb.h"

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

TEST_F(Errors, OfPollsCloseWhenTheConnectionIsBack) {
    using namespace Client::SessionData;
    Use<MenuErrorHandler>();
    const auto poll = [this](int times) {
        for (; times > 0; --times) {
            Forget(Ask(Services::LobbyService::Instance().Current(), {.isPolled = true}));
            stage.Run(0.2);
        }
        return stage.Sees("Your connection is unstable");
    };
    const auto lose = [this] { stage.backEnd.Fail("", {.isDropped = true}); };
    lose();
    EXPECT_FALSE(poll(10));
    EXPECT_TRUE(poll(1));
    stage.backEnd.Recover();
    EXPECT_FALSE(poll(1));
    stage.Run(61);
    lose();
    EXPECT_FALSE(poll(10)) << "it counts anew";
    EXPECT_TRUE(poll(1));
    Forget(Ask(Services::LobbyService::Instance().AcceptMatch(), Accepted));
    stage.Run(0.2);
    stage.backEnd.Recover();
    EXPECT_TRUE(poll(1)) << "it also tells of what the player did";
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
