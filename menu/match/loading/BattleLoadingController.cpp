/*
 * Takes a player or a spectator from a finished draft into the battle. Open keeps the request in a
 * static and loads this scene, whose OnAwake starts Begin: it waits for the battle's server, loads
 * the bundles and the battle's scene on top, and connects. The battle's state changes then decide
 * when this scene goes. Meanwhile a timer looks for reasons to give up, such as a match that is
 * already over. All ways out call End, whose flag `unloading` tells what still runs to stop.
 */
#include "menu/match/loading/BattleLoadingController.h"

#include <algorithm>

#include "client/ShowBattleResult.h"
#include "client/analytics/DataCollection.h"
#include "client/communication/VoiceCommunicator.h"
#include "client/session/Account.h"
#include "client/session/Drafting.h"
#include "client/session/Matches.h"
#include "client/session/People.h"
#include "client/session/RunePages.h"
#include "client/session/Runes.h"
#include "client/session/Whereabouts.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Clock.h"
#include "engine/core/Hook.h"
#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/core/LowerCase.h"
#include "engine/device/StoredValues.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"
#include "game/mode/BaseGameMode.h"
#include "game/mode/GameRoomData.h"
#include "game/mode/IBattleClient.h"
#include "game/tables/KsatriyaData.h"
#include "menu/match/InvalidRoom.h"
#include "menu/match/Places.h"
#include "menu/match/loading/LoadingProgress.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/players/WatchBattle.h"
#include "services/clients/Credential.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using namespace Client;
using namespace Foundation;
using namespace Game;
using trivanta::services::room::model::SingleSlotStatus;

ENGINE_COMPONENT(BattleLoadingController);
ENGINE_SHEET(BattleLoadingController, "uiController:1");

// Static, because it is filled before the scene with this component exists, and read once that has
// awoken.
BattleLoadingController::Request BattleLoadingController::request;

namespace {

void OpenToWatch(int userId, int roomId) {
    BattleLoadingController::Spectate(userId, roomId, SessionData::GetDraftingStatus(roomId));
}
const Engine::SetHook watching(openBattleToWatch, OpenToWatch);

constexpr auto FromBundle = AssetSource::AssetBundle;

/// The battle's mode for one of the back end's: all modes have the same rules, except for the tutorials.
GameModeId ModeOf(int gameMode) {
    const auto mode = GameModeId(gameMode);
    return mode == GameModeId::TUTORIAL || mode == GameModeId::TUTORIAL002 ? mode : GameModeId::MOD001;
}

template <class Id>
std::string BundleOf(std::string_view folder, Id id) {
    // An id with the text `Abc` in the folder `skill` gives `ingame/object/skill/abc`.
    return fmt::format("ingame/object/{}/{}", folder, LowerCase(TextOf(id)));
}

/// Loads a bundle. Its progress is a part of a larger one, which begins at `from` and has the size `share`.
Task<> Preload(std::string bundle, std::shared_ptr<float> progress, float from = 0, float share = 1) {
    co_await ResourceManager::LoadAssetBundleAsync(std::move(bundle),
                                                   [=](float part) { *progress = from + share * part; });
}

/// Once for each room, however often its battle is entered.
Task<> TrackStart(int roomId, BattleLoadingController::Status status, int slot) {
    constexpr const char* LastRoom = "last_room_id";
    if (StoredSettings().GetInt(LastRoom) == roomId) co_return;
    // Stored before the first wait, so that entering the room again in the meantime doesn't report
    // twice. Only the latest room is remembered.
    StoredSettings().SetInt(LastRoom, roomId);
    StoredSettings().Save();

    const SingleSlotStatus& player = status->slots(slot);
    const DataCollection::Stage stage{status->game_mode(), status->match_id(), roomId};
    DataCollection::LoginAsCharacter(player.ksatriya_skin_id());
    DataCollection::PlayStage(player.ksatriya_id(), stage, DataCollection::StageStatus::Start, 0);
    DataCollection::PlayStageWithSkill(player.ksatriya_id(), stage, player.mantra_id());

    // The slot counts pages from 1 and this call from 0: page 3 becomes 2, and both 0 and 1 become
    // 0.
    const auto page = co_await SessionData::GetYantraPage(std::max(0, player.yantra_page() - 1));
    if (!page) co_return;
    std::vector<RuneId> runes;
    for (const auto& entry : page->slot()) {
        if (entry.key() != 0) runes.push_back(RuneId(co_await SessionData::GetRuneId(entry.value())));
    }
    DataCollection::PlayStageWithInfrastructure(player.ksatriya_id(), stage, player.white_rune_id(), runes);
}

Task<> JoinTeamChat(int roomId, int team) {
    const std::string name = co_await SessionData::GetUserName();
    VoiceCommunicator::Instance().JoinRoomChannel(Services::Credential::Current().UserId(), name, roomId, team);
}

// Not a method, because the controller goes with the scene that is unloaded here and couldn't
// carry on after the wait. The battle hears of it only when the scene is gone.
Task<> Uncover(Ref<IBattleClient> battle, Ref<Scene> loading) {
    co_await ResourceManager::UnloadSceneAsync(loading);
    if (battle) battle->LoadingUnloaded();
}

}  // namespace

// ---- Coming here ----

void BattleLoadingController::Load(int roomId, Task<Status> draftingStatusTask) {
    Open({UserRole::Player, Services::Credential::Current().UserId(), roomId, std::move(draftingStatusTask)});
}

void BattleLoadingController::Spectate(int userId, int roomId, Task<Status> draftingStatusTask) {
    Open({UserRole::Spectator, userId, roomId, std::move(draftingStatusTask)});
}

void BattleLoadingController::Open(Request wanted) {
    const bool isOnItsWay = request.opening.IsRunning();
    // A second request for a room whose loading scene is still opening is ignored. One for another
    // room replaces the first.
    if (isOnItsWay && request.roomId == wanted.roomId) return;
    request = std::move(wanted);
    // Stored after the move above, which would overwrite it.
    request.opening = ResourceManager::LoadScene(FromBundle, SceneNames::BattleLoading);
    SessionData::SetBattleDone();
}

void BattleLoadingController::Fields(FieldList& f) {
    MenuManager::Fields(f);
    f("uiController", uiController);
}

void BattleLoadingController::OnAwake() {
    // The battle's scene opens below this one.
    for (Canvas* canvas : FindAllBelow<Canvas>()) canvas->SetOverridesSorting(false);
    // The canvases below no longer sort themselves, so this one number lifts the whole loading
    // screen over the battle.
    Get<Canvas>()->SetSortingOrder(CanvasOrder::MenuOverOthers);
    progress = std::make_shared<LoadingProgress>();
    constexpr double Pause = 5;
    opened = silentSince = Clock::Real();
    // Started before Begin, so that the checks also run while no battle can be found.
    wayOut.Start(Pause, [this] { return LookForWayOut(); });
    Forget(Begin());
}

// Gives the position in the list, not the place in the match: for a player in the second entry
// with `slot_index` 7 it returns 1. Entries whose index is no place are passed over.
int BattleLoadingController::FindSlot(const LobbyRefresh& status) {
    const auto isHis = [](const SingleSlotStatus& player) {
        return IsPlace(player.slot_index()) && player.user_id() == request.targetUserId;
    };
    const auto slot = std::ranges::find_if(status.slots(), isHis);
    return slot == status.slots().end() ? -1 : int(slot - status.slots().begin());
}

Task<BattleLoadingController::Status> BattleLoadingController::FindBattle() {
    constexpr int Pause = 1000;
    Status status = co_await request.draftingStatus;
    // A status is of use only once it names a server and has the wanted user in it. Until then it
    // is fetched anew every second, and an empty result means that the room is gone.
    while (!status || status->server_info().ip().empty() || FindSlot(*status) < 0) {
        if (co_await IsRoomGone(request.roomId, request.targetUserId)) co_return {};
        co_await RealTime(Pause);
        status = co_await SessionData::GetDraftingStatus(request.roomId);
    }
    co_return status;
}

Task<> BattleLoadingController::Begin() {
    Log::Info("BattleLoadingController.Load({})", request.roomId);
    const Status status = co_await FindBattle();
    // The timer may have ended everything during the wait; going on would load a battle that was
    // already left.
    if (unloading) co_return;
    if (!status) co_return co_await LeaveInvalidly();
    const int slot = FindSlot(*status);
    // From here on OnUpdate draws the progress, and the time without a sign of life stops
    // counting. No wait may come between this and SetData, or a frame could draw before the screen
    // has its data.
    playerIndex = status->slots(slot).slot_index();
    std::vector<Task<BattleLoadingSlot::PlayerIcon>> icons;
    for (const auto& player : status->slots()) icons.push_back(SessionData::GetPlayerIcon(player.user_id()));
    uiController->SetData(request.roomId, *status, icons, playerIndex);
    if (IsPlayer()) {
        constexpr double Pause = 0.5;
        Forget(TrackStart(request.roomId, status, slot));
        reports.Start(Pause, [this] { return Report(); });
    }
    try {
        // Success returns from inside the `try`. C++ allows no `co_await` in a handler, so the way
        // out for a failure stands after it.
        co_return co_await LoadGame(status);
    } catch (const std::exception&) {  // of a damaged bundle, for example
        Loop::LogError("the way into a battle");
    }
    co_await LeaveInvalidly();
}

// ---- Loading ----

Task<> BattleLoadingController::Report() { co_await SessionData::SendLoadingProgress(progress->GetPercent()); }

Task<> BattleLoadingController::LoadGame(Status status) {
    ResourceManager::UnloadAllAssetBundle("display", false);
    co_await LoadAssets(status);
    GameRoomData::currentRoomId = request.roomId;
    GameRoomData::currentMatchId = status->match_id();
    // Kept in a member, so that OnUpdate can read the scene's progress during the wait below.
    battle = ResourceManager::LoadSceneAdditive(FromBundle, SceneNames::Battle);
    const auto scene = co_await battle.scene;
    Scenes::SetActive(*scene);
    const auto client = IBattleClient::Current();
    const auto& server = status->server_info();
    // Needs the scene to be there, as the client is part of the battle. For a spectator,
    // `playerIndex` is the place of the player being watched.
    client->SetServer(server.ip(), server.port(), playerIndex, ModeOf(status->game_mode()), request.userRole);
    client->SetCredential(request.targetUserId, Services::Credential::Current().SessionKey());
    client->SetLoading();
    client->Initialized.Add(this, &BattleLoadingController::OnBattleInitialized);
}

Task<> BattleLoadingController::LoadAssets(Status status) {
    // Points to a single number but shares ownership of the whole LoadingProgress. A callback that
    // comes after the controller is gone still writes to valid memory.
    const auto partOf = [this](float& part) { return std::shared_ptr<float>(progress, &part); };
    std::vector<const SingleSlotStatus*> players;
    for (const SingleSlotStatus& player : status->slots()) {
        const auto place = static_cast<std::size_t>(player.slot_index());
        // Leaves out entries without a hero or a proper place. A negative index becomes a huge
        // number in the cast above and fails the same test.
        if (player.ksatriya_id() == 0 || place >= progress->places.size()) continue;
        players.push_back(&player);
        progress->places[place] = {0, 0, 0};
    }

    const std::string needed[] = {"ingame/object/tower",
                                  "ingame/object/ancient",
                                  "ingame/object/fountain",
                                  "ingame/object/minion",
                                  "ingame/object/creep",
                                  "ingame/object/specialcreep",
                                  BundleOf("mantra", MantraId::MAN102),
                                  "ingame/object/ksatriya/base"};
    // One bundle after the other, each with its own entry in `shared`. The last entry is for the
    // mounts below, so `shared` must have more entries than the eight bundles here. `at` throws if
    // it is too short, and Begin then leaves the room.
    for (std::size_t i = 0; i < std::size(needed); ++i) co_await Preload(needed[i], partOf(progress->shared.at(i)));

    float mounts = 0;
    for (const SingleSlotStatus* player : players) {
        auto& [hero, skills, mantra] = progress->places[static_cast<std::size_t>(player->slot_index())];
        // Without a chosen skin the hero wears the first one: hero 12 gets 1200.
        const int skin = player->ksatriya_skin_id() != 0 ? player->ksatriya_skin_id() : player->ksatriya_id() * 100;
        co_await Preload(BundleOf("ksatriya", KsatriyaSkinId(skin)), partOf(hero));
        const auto all = KsatriyaData::GetIntArray(KsatriyaId(player->ksatriya_id()), Game::Status::Skill);
        const float each = 1 / static_cast<float>(all.size());
        // `skills` is both the number written to and the start of the next share. With four skills
        // each adds 0.25, so the third runs from 0.5 to 0.75.
        for (const int skill : all) co_await Preload(BundleOf("skill", SkillId(skill)), partOf(skills), skills, each);
        // Fills the part also when the hero has no skills or the sum falls just short of 1.
        skills = 1;
        co_await Preload(BundleOf("mantra", MantraId(player->mantra_id())), partOf(mantra));
        const float ofAll = 1 / static_cast<float>(players.size());
        // All mounts share one number. With ten players each has a tenth, and the third runs from
        // 0.2 to 0.3. The skin's number is padded to three digits, so 7 ends in `var/007`.
        co_await Preload(fmt::format("{}var/{:03}", BundleOf("mantra", MantraId::MAN101), player->vahana_skin_id()),
                         partOf(progress->shared.back()), mounts, ofAll);
        mounts += ofAll;
    }
}

void BattleLoadingController::OnUpdate() {
    // Negative until Begin has found the user's place; before that the screen has no data to draw
    // on.
    if (playerIndex < 0) return;
    if (battle.progress) progress->scene = battle.GetProgress();
    const int percent = progress->GetPercent();
    IsPlayer() ? uiController->UpdateProgress(playerIndex, percent) : uiController->UpdateFakeProgress(percent);
}

// ---- Handing over to the battle ----

void BattleLoadingController::OnBattleInitialized() {
    Log::Info("ClientGameManger Initialized");
    progress->isInitialized = true;
    BaseGameMode& mode = *GameApplication::Current()->GetGameMode();
    mode.GameStateChanged.Add(this, &BattleLoadingController::OnGameStateChanged);
    // The state may have moved on before the handler was added, so the current one is handled by
    // hand.
    OnGameStateChanged(mode.GetGameState());
}

void BattleLoadingController::OnGameStateChanged(GameState state) {
    Log::Info("ClientGameManger GameState Changed {}", TextOf(state));
    // Up to WaitingLoaders the battle still waits for players, so the screen stays. The flag lets
    // only the first later state through, since End sets it.
    if (unloading || state <= GameState::WaitingLoaders) return;
    End();
    if (state == GameState::End) return ShowBattleResult(request.userRole, {request.roomId});
    // Stops as well when Pop refuses, or the loop would never end.
    while (GetPopupCount() > 0 && Pop()) {  // in the battle nobody could close them
    }
    if (IsPlayer()) Forget(JoinTeamChat(request.roomId, 1 + TeamOf(playerIndex)));
    Forget(Uncover(IBattleClient::Current(), GetObject().GetScene()));
}

// ---- When the battle doesn't begin ----

void BattleLoadingController::End() {
    // Coroutines that resume after a wait read this flag, while stopping `wayOut` cancels the
    // token that LookForWayOut holds.
    unloading = true;
    reports.Stop();
    wayOut.Stop();
}

Task<> BattleLoadingController::LeaveInvalidly() {
    // This method is no coroutine, so End takes effect at the call and not only when the returned
    // task runs.
    End();
    return LeaveInvalidRoom(request.roomId);
}

// True while no place has been found, and again when the battle is initialized but its mode has no
// state yet. Loading in between doesn't count as silence, however long it takes.
bool BattleLoadingController::IsSilent() const {
    return playerIndex < 0 ||
           (progress->isInitialized && GameApplication::Current()->GetGameMode()->GetGameState() == GameState::Empty);
}

Task<> BattleLoadingController::LookForWayOut() {
    constexpr double Long = 25;  // seconds
    // Moves along with the clock while there are signs of life, so the difference below measures
    // only the current silence.
    if (!IsSilent()) silentSince = Clock::Real();
    if (!IsLate()) co_return;
    // Taken before the first wait, so that an End during either question is noticed afterwards.
    const CancelToken token = wayOut.GetToken();
    const bool isOver = co_await SessionData::IsMatchOver(request.roomId);
    if (token.IsCanceled()) co_return;
    if (isOver) co_return OnGameStateChanged(GameState::End);
    if (IsPlayer()) {
        const auto where = co_await SessionData::Whereabouts::Ask();
        if (token.IsCanceled()) co_return;
        // Room 0 means that the player is in no room, which is no reason to leave. Only another
        // room shows that this battle is no longer theirs.
        if (where.room != 0 && where.room != request.roomId) co_return co_await LeaveInvalidly();
    }
    // The exchange runs only after more than 25 seconds of silence, so the question comes up by
    // itself once. Going back can still bring it up later.
    if (Clock::Real() - silentSince > Long && !std::exchange(hasOffered, true)) BackOnRoot();
}

void BattleLoadingController::BackOnRoot() {
    if (!unloading && IsLate()) leaving.Run([this] { return OfferToLeave(); });
}

Task<> BattleLoadingController::OfferToLeave() {
    // The battle may begin while the question is open. The flag is read after the answer, so a
    // late yes no longer pulls the player out.
    if (co_await AskConfirmation(LocalizedData::GetLocalizedValue("battleloading_leave")) != 1 || unloading) co_return;
    End();
    co_await GoHomeFrom(request.roomId);
}

}  // namespace Menu::Match
