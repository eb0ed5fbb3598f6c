// `BaseLobbyController`: the screen of a party before a match, with its members, the search for a match, and what the
// leader can do.
//
//     MenuManager::Show("lobbyclassic", {detail, partyId});         // or "lobbyranked"; a third `true` tells that the
//                                                                   // search ended by itself
#pragma once

#include <vector>

#include "client/communication/TextChat.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Whereabouts.h"
#include "engine/core/Subscriptions.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "menu/match/lobby/LobbySlot.h"

namespace Menu::Match {

namespace LobbyModel = trivanta::services::lobby::model;

class BaseLobbyController : public Foundation::MenuController, public Foundation::IBackOverride {
public:
    void Back(const std::string& path) override;
    void Fields(Engine::FieldList& f) override;

protected:
    using Answer = Client::SessionData::Found<LobbyModel::UpdateLobbyResult>;
    using Detail = Client::SessionData::Found<LobbyModel::LobbyDetailResult>;

    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

    virtual void UpdateDisplay(const Detail& detail);
    virtual Engine::Task<void> StartQueue() = 0;
    /// Waits for the answer to the request for a search. Shows that the search has begun, or why it can't.
    Engine::Task<void> FollowQueue(Engine::Task<Answer> queueing);

    bool IsSearching() const { return lastLobbyStatus == Client::LobbyStatus::Searching; }

    std::vector<Engine::Ref<LobbySlot>> slots;

private:
    struct Penalty {
        int userId;
        std::int64_t endTime;  // ticks, UTC
    };

    void UpdateLobbyStatus(const Client::SessionData::Whereabouts& now);
    void LeaveRemoved(const char* reason);

    void SetMatchingTime(int searchTime);
    Engine::Task<void> CancelAfterLimit();
    Engine::Task<void> CancelQueue();
    Engine::Task<bool> CancelSearchMatch();
    static std::string GetAutoCancelNotice();

    Engine::Task<void> GetPenaltyInfo();
    Engine::Task<void> TellPenalty();
    void DropPenaltiesOfOthers(const LobbyModel::LobbyDetailResult& detail);
    void PenaltyFinish(int userId);
    void UpdateLongestPenalty();
    void FillSlot(std::size_t index, const LobbyModel::LobbyMember& member, int leader, bool isFindingMatch);

    Engine::Task<void> Kick(int slot, int userId);
    Engine::Task<void> ChangeRoomMaster(int slot);
    Engine::Task<void> JoinCommunication();
    Engine::Task<void> LeaveLobby();

    Engine::Ref<Foundation::Button> startButton, cancelButton, minimizeButton;
    Engine::Ref<Engine::Text> cancelText, queueTime;
    Engine::Ref<Engine::SceneObject> queueMatch;
    Engine::Ref<Client::TextChat> textChat;
    Engine::Ref<Foundation::Busy> loading;

    int currentLobbyId = 0;
    Client::LobbyStatus lastLobbyStatus{};
    Detail lastDetail;
    std::vector<Penalty> penaltyData;
    std::int64_t longestEndTime = 0;
    int longestEndTimePenaltyId = 0;
    /// The player has left by himself, so he needs no message.
    bool hasLeft = false;

    Engine::Subscriptions following;
    Foundation::ActionSlot leaveLobbyStatus, actionStatus, loadingPenalties;
};

class LobbyClassicController : public BaseLobbyController {
protected:
    Engine::Task<void> StartQueue() override;
};

class LobbyRankedController : public BaseLobbyController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void UpdateDisplay(const Detail& detail) override;
    Engine::Task<void> StartQueue() override;

private:
    Engine::Ref<Engine::Text> compatibleRank;
};

/// Which ranks can search together with that party, by the ranks of its leader.
std::string GetCompatibleRank(Client::RankId leader, const LobbyModel::LobbyDetailResult& detail);

}  // namespace Menu::Match
