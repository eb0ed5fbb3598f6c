// `ChangeAvatarController`: what stands for the player wherever others see him: one of the game's avatars or a picture
// of his own, and the frame around it.
#include <filesystem>

#include "client/session/Account.h"
#include "client/session/Avatars.h"
#include "client/session/Login.h"
#include "client/session/ProfilePictures.h"
#include "client/settings/NonPersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/RequestNumber.h"
#include "engine/core/Wait.h"
#include "engine/device/Folders.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Look.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/profile/picture/AvatarListItem.h"
#include "menu/profile/picture/FileLoader.h"
#include "menu/profile/picture/PictureSquare.h"
#include "menu/widgets/CloudFiles.h"
#include "menu/widgets/Reading.h"
#include "services/clients/Credential.h"
#include "services/clients/ids/HttpStatusCode.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"

namespace Menu::Profile {

using namespace Client::SessionData;
using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;
using PictureModel::ProfilePictureData;

// Each of the three tabs goes through the same steps: OnTabPressed hides everything,
// SetupCurrentMenu asks the server, and ShowTab reveals the parts once the answers are there. The
// confirm buttons then send the choice and close the menu.
class ChangeAvatarController : public Foundation::MenuController,
                               public Foundation::IBackOverride,
                               public IPlainTemplate {
public:
    void Back(const std::string& path) override { Close(); }
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    template <class T = void>
    using Task = Task<T>;

    Task<> LoadLists();
    void OnTabPressed(const std::string& tab);
    /// Marks what he owns. Only when he comes to the tab what he has now is chosen.
    Task<> SetupCurrentMenu();
    /// Shows the list of one tab, or none.
    void ShowTab(const std::string& tab);
    void OnAvatarPressed(int id);
    void OnFramePressed(int id);
    Task<> OnAvatarConfirmPressed();
    Task<> OnFrameConfirmPressed();
    /// Does nothing while a picture is being uploaded.
    void Close();

    // ---- A picture of the player's own ----
    /// Loads the player's uploaded picture, unless he has just chosen another one.
    Task<> LoadImage();
    void SetPicture(PictureRef newPicture);
    Task<> ChooseFile();
    void EditImage();
    Task<> OnCustomConfirmPressed();
    /// Returns none when the upload has succeeded, and the error when it failed. The error is empty if the player has
    /// seen it already.
    Task<std::optional<std::string>> UploadProfilePicture();
    Task<> ClearPictures();

    Ref<Foundation::TabGroup> tabbing;
    Ref<ScrollRect> avatarScrollRect, frameScrollRect;
    Ref<AvatarListItem> avatarTemplate;
    Ref<AvatarFrameListItem> frameTemplate;
    Ref<Image> customImage;
    Ref<Text> errorMessagesText;
    Ref<Foundation::Button> avatarConfirmButton, frameConfirmButton, customConfirmButton, chooseFileButton, editButton,
        testButton;
    Ref<Foundation::Busy> loadingIndicator;

    Foundation::KeyedRows<int, AvatarListItem> avatars;
    Foundation::KeyedRows<int, AvatarFrameListItem> frames;
    // Can't be 0, because that id already stands for the player's own picture.
    static constexpr int Nothing = -1;

    /// The shown one follows when it is known.
    std::string selectedTab, shownTab;
    // Nothing means that the player hasn't chosen since he came to the tab, so SetupCurrentMenu
    // may still select what he wears now.
    int selectedAvatarId = Nothing, selectedFrameId = Nothing;
    /// The player's own picture, or none.
    PictureRef picture;
    // While this is set, Close does nothing, and that includes the way back.
    bool isUploading = false;
    // Numbers the runs of SetupCurrentMenu, so that one which was overtaken by a later tab press
    // can tell and stop.
    RequestNumber setups;
    // One reading for the rows of both lists, one for what the current tab needs. Each is ended
    // only by a run that got its answers.
    Reading readingLists, readingTab;
    Foundation::ActionSlot actions;
};

FOUNDATION_MENU("changeavatar", ChangeAvatarController);
ENGINE_SHEET(ChangeAvatarController,
             "(tabbing _) / (avatarScrollRect:1+frameScrollRect:1+(_ customImage:560 _):1+_):1 / "
             "(testButton'@changeavatar_clear' errorMessagesText:1 chooseFileButton'@changeavatar_choosefile':320 "
             "editButton'@changeavatar_crop':240 avatarConfirmButton'@changeavatar_use'!:280+"
             "frameConfirmButton'@changeavatar_use'!:280+customConfirmButton'@changeavatar_use'!:280)");

namespace {

constexpr const char *Default = "default", *Custom = "custom", *Frame = "frame";
// An avatar id of 0 tells the server to show the uploaded picture. It has no row in the list, so
// the first avatar is selected in its place.
constexpr int OwnPicture = 0, FirstAvatar = 1;
constexpr float CropSize = 256;

/// The name of a picture on the content server.
std::string StoredName(const std::string& file) {
    // Folders are dropped and the extension replaced: "a/b.jpg" becomes "b.trv".
    return std::filesystem::path(std::string(Files::LastPart(file))).replace_extension(".trv").string();
}

/// Returns none when the server has accepted the picture, else the error.
std::optional<std::string> ErrorUploadCheck(const Found<ProfilePictureData>& data, int status) {
    constexpr int Ok = 200, Gone = 410, Taken = 1;
    if (status == Gone || status >= 500) return GetLocalizedValue("error_networkunstable");
    if (status != Ok || !data) {
        return Client::Say("Network Error {0} : {1}", status, TextOf(Services::HttpStatusCode(status)));
    }
    if (!data->message().empty()) return "Service Error\n" + Text::Plain(data->message());
    const int code = data->response_code();
    if (code == Taken) return {};
    const std::string reason = Client::LocalizedData::GetResponseMessageString(Client::ApplicationResponseCode(code),
                                                                               Client::LocalizedParameter::Description);
    return reason.empty() ? fmt::format("Service Error {}", code) : reason;
}

template <class Rows>
void MarkOwned(const Rows& rows, const FoundList<int>& owned) {
    for (const int id : rows.GetKeys()) {
        rows.Find(id)->SetOwned(owned ? std::optional(std::ranges::count(*owned, id) > 0) : std::nullopt);
    }
}

}  // namespace

void ChangeAvatarController::OnAwake() {
    avatars.SetUp(avatarTemplate, &avatarScrollRect->GetContent()->GetObject(), [this](AvatarListItem& row) {
        row.Tapped.Add(this, [this, &row] {
            // Ownership is looked up at the tap and not when the row is made, since
            // SetupCurrentMenu marks the rows later and may mark them again.
            if (row.IsOwned()) OnAvatarPressed(row.GetId());
        });
    });
    frames.SetUp(frameTemplate, &frameScrollRect->GetContent()->GetObject(), [this](AvatarFrameListItem& row) {
        row.Tapped.Add(this, [this, &row] {
            if (row.IsOwned()) OnFramePressed(row.GetId());
        });
    });
    tabbing->TabSelected.Add(this, &ChangeAvatarController::OnTabPressed);
    // These four share one slot, whose IsBusy also holds back the test and edit buttons. So the
    // picture isn't replaced or cropped while it is being uploaded.
    actions.Add(*this, avatarConfirmButton, &ChangeAvatarController::OnAvatarConfirmPressed)
        .Add(*this, frameConfirmButton, &ChangeAvatarController::OnFrameConfirmPressed)
        .Add(*this, customConfirmButton, &ChangeAvatarController::OnCustomConfirmPressed)
        .Add(*this, chooseFileButton, &ChangeAvatarController::ChooseFile);
    testButton->ButtonUp.Add(this, [this] {
        // Runs outside the slot, because ClearPictures waits for seconds after its work is done
        // and would keep the slot busy for that long.
        if (!actions.IsBusy()) Forget(ClearPictures());
    });
    editButton->ButtonUp.Add(this, &ChangeAvatarController::EditImage);
}

void ChangeAvatarController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Only the removal of the file matters here. If it stayed, OnUnhidden would take the old cut
    // for a new one.
    FileLoader::TakeCut(Services::Credential::Current().UserId());  // of an earlier visit
    selectedTab.clear();
    ShowTab("");
    tabbing->SetSelected(Default);
    readingLists.Begin(GetShowing(), [this] { return LoadLists(); });
}

void ChangeAvatarController::OnUnhidden(const std::string&) {
    // The cropping menu leaves its result in a file. When there is none, for example because the
    // player cancelled, the present picture stays.
    if (const PictureRef cut = FileLoader::TakeCut(Services::Credential::Current().UserId())) SetPicture(cut);
    errorMessagesText->SetText("");
}

void ChangeAvatarController::OnClosed(const std::string&) {
    setups.Drop();
    avatars.Clear();
    frames.Clear();
    // LoadImage does nothing while there is a picture, so without this the next visit would start
    // with the one from this visit.
    picture = nullptr;
}

void ChangeAvatarController::Close() {
    if (!isUploading) MenuManager::Close(GetPath());
}

// ---- The lists ----

Task<> ChangeAvatarController::LoadLists() {
    const CancelToken showing = GetShowing();
    const auto busy = loadingIndicator->Begin();
    const auto askingFrames = GetReleasedFrame();
    const auto releasedAvatars = co_await GetReleasedAvatar();
    const auto releasedFrames = co_await askingFrames;
    // The rows are filled only when both answers have come. Otherwise this leaves before
    // readingLists.End(), and also when the menu was closed meanwhile, as OnClosed has cleared the
    // rows.
    if (showing.IsCanceled() || !releasedAvatars || !releasedFrames) co_return;
    readingLists.End();
    int place = 0;
    for (const auto& avatar : *releasedAvatars) {
        const int id = avatar.avatar_id();
        if (id == OwnPicture) continue;
        // The place counts only the avatars that get a row: ids 0, 1 and 5 put 1 at place 0 and 5
        // at place 1.
        avatars.Place(id, place++)->SetData(id);
    }
    place = 0;
    for (const auto& frame : *releasedFrames) frames.Place(frame.frame_id(), place++)->SetData(frame.frame_id());
    // If no tab was chosen yet, this opens the default one. A chosen tab that shows nothing so far
    // is started again, now that there are rows to mark.
    if (selectedTab.empty() || shownTab.empty()) OnTabPressed(selectedTab.empty() ? Default : selectedTab);
}

void ChangeAvatarController::OnTabPressed(const std::string& tab) {
    selectedTab = tab;
    selectedAvatarId = selectedFrameId = Nothing;
    tabbing->SetSelected(tab);
    // Also empties shownTab, so the setup that follows treats the tab as newly opened. It must
    // come before the reading begins.
    ShowTab("");
    readingTab.Begin(GetShowing(), [this] { return SetupCurrentMenu(); });
}

// A run on a tab that is already shown only refreshes the marks and leaves the player's choice and
// the confirm button alone.
Task<> ChangeAvatarController::SetupCurrentMenu() {
    const auto setup = setups.Next();
    const std::string tab = selectedTab;
    // Has to be read before the first wait, as shownTab may change during it.
    const bool isShown = shownTab == tab;
    const auto busy = loadingIndicator->Begin();
    if (tab == Default) {
        const auto owned = co_await GetAvatarInventory();
        const auto account = co_await GetAccountInfo();
        // The player may have pressed another tab during the waits. Going on would then show this
        // tab's list over the newer one.
        if (!setup.IsLatest()) co_return;
        if (owned) readingTab.End();
        // A failed answer doesn't wipe the marks of a list that is already shown. On a new list it
        // is passed on, so the rows get no locks and can't be chosen.
        if (owned || !isShown) MarkOwned(avatars, owned);
        // Must come before the selection below, which enables the button again. If the account is
        // missing, it stays disabled until the player taps a row.
        if (!isShown) avatarConfirmButton->DisableInput();
        if (account && selectedAvatarId == Nothing) OnAvatarPressed(account->public_info().avatar_icon());
    } else if (tab == Frame) {
        const auto owned = co_await GetFrameInventory();
        const auto account = co_await GetAccountInfo();
        if (!setup.IsLatest()) co_return;
        if (owned) readingTab.End();
        if (owned || !isShown) MarkOwned(frames, owned);
        if (!isShown) frameConfirmButton->DisableInput();
        if (account && selectedFrameId == Nothing) OnFramePressed(account->public_info().frame());
    } else {
        const bool isTester = co_await GetTesterStatus();
        co_await LoadImage();
        if (!setup.IsLatest()) co_return;
        readingTab.End();
        if (isShown) co_return;
        ShowTab(tab);
        // ShowTab hides this button each time, so it can be shown only afterwards.
        testButton->GetObject().SetActive(isTester);
        co_return;
    }
    if (!isShown) ShowTab(tab);
}

// An empty name matches none of the three tabs and so hides all their parts.
void ChangeAvatarController::ShowTab(const std::string& tab) {
    const auto show = [&tab](const char* own, std::initializer_list<Component*> parts) {
        for (Component* part : parts) part->GetObject().SetActive(tab == own);
    };
    show(Default, {avatarScrollRect.Get(), avatarConfirmButton.Get()});
    show(Frame, {frameScrollRect.Get(), frameConfirmButton.Get()});
    show(Custom, {customImage.Get(), chooseFileButton.Get(), editButton.Get(), customConfirmButton.Get()});
    testButton->Hide();
    errorMessagesText->SetText("");
    shownTab = tab;
}

void ChangeAvatarController::OnAvatarPressed(int id) {
    // A player who wears his own picture has avatar 0. The selection then falls on avatar 1, and
    // confirming would change him to that.
    selectedAvatarId = id == OwnPicture ? FirstAvatar : id;
    avatars.Select(selectedAvatarId);
    avatarConfirmButton->EnableInput();
}

void ChangeAvatarController::OnFramePressed(int id) {
    selectedFrameId = id;
    frames.Select(id);
    frameConfirmButton->EnableInput();
}

Task<> ChangeAvatarController::OnAvatarConfirmPressed() {
    const CancelToken showing = GetShowing();
    co_await UpdateAvatar(selectedAvatarId);
    // The player may have left during the wait, and then there is nothing of this visit left to
    // close.
    if (!showing.IsCanceled()) Close();
}

Task<> ChangeAvatarController::OnFrameConfirmPressed() {
    const CancelToken showing = GetShowing();
    co_await UpdateFrame(selectedFrameId);
    if (!showing.IsCanceled()) Close();
}

// ---- A picture of the player's own ----

Task<> ChangeAvatarController::LoadImage() {
    if (picture) co_return;
    const CancelToken showing = GetShowing();
    const int userId = Services::Credential::Current().UserId();
    // Shows the placeholder and disables editing and confirming until the stored picture has
    // arrived.
    SetPicture(nullptr);
    const auto data = co_await GetProfilePictureData(userId);
    if (!data || data->file_name().empty()) co_return;
    const std::string file = std::filesystem::path(data->file_name()).replace_extension(".Jpeg").string();
    const SpriteRef own = co_await MenuUtility::GetCloudImageV2("ProfilePicture", file, data->hash());
    // Checked again after the waits: a picture that the player chose in the meantime wins over the
    // stored one.
    if (own && !picture && !showing.IsCanceled()) SetPicture(own->picture);
}

void ChangeAvatarController::SetPicture(PictureRef newPicture) {
    picture = std::move(newPicture);
    if (picture) {
        // Only as much of it as will be seen.
        const PictureSquare square(picture->width, picture->height, CropSize);
        customImage->SetSprite(FileLoader::MakeSprite(picture, square.GetArea()));
    } else {
        customImage->SetSprite(FindIcon("profile"));
    }
    // The upload and the cropping need a picture, and this is what keeps both buttons from being
    // used without one.
    for (const auto& button : {editButton, customConfirmButton}) button->SetTakesInput(picture != nullptr);
}

Task<> ChangeAvatarController::ChooseFile() {
    const CancelToken showing = GetShowing();
    errorMessagesText->SetText("");
    const auto chosen = co_await FileLoader::GetFile();
    // There are three outcomes: nothing when the player cancelled, an empty picture when the file
    // was unreadable, or the picture. In the first two the present picture stays.
    if (!chosen || showing.IsCanceled()) co_return;
    if (*chosen) {
        SetPicture(*chosen);
    } else {
        errorMessagesText->SetText(GetLocalizedValue("changeavatar_unreadable"));
    }
}

void ChangeAvatarController::EditImage() {
    if (picture && !actions.IsBusy()) MenuManager::Show("imagecropping", {picture});
}

Task<> ChangeAvatarController::OnCustomConfirmPressed() {
    std::optional<std::string> error;
    {
        isUploading = true;
        // Resets the flag on an exception too; otherwise the menu could never be closed again.
        const ScopeGuard done([this] { isUploading = false; });
        const auto busy = loadingIndicator->Begin();
        errorMessagesText->SetText("");
        try {
            error = co_await UploadProfilePicture();
        } catch (const std::exception& failure) {  // for example when the phone's storage is full
            Log::Error("The player's picture: {}", failure.what());
            error = Client::Translate(failure.what());
        }
    }
    // An empty error still counts as one: the line is left blank, but the menu stays open for
    // another try.
    if (error) {
        errorMessagesText->SetText(*error);
        co_return;
    }
    // Must stay outside the block above. Inside it isUploading is still set, and Close would do
    // nothing.
    Close();
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Public);
}

Task<std::optional<std::string>> ChangeAvatarController::UploadProfilePicture() {
    constexpr std::size_t LargestFile = 32 << 20;
    const int userId = Services::Credential::Current().UserId();
    const std::string path = FileLoader::GetCutFile(userId);
    // The same square as in SetPicture, so what is sent is what the player sees.
    const PictureSquare square(picture->width, picture->height, CropSize);
    co_await FileLoader::SaveImage(picture, square.GetArea(), userId);
    const auto bytes = Files::Read(path, LargestFile);
    if (!bytes) co_return GetLocalizedValue("playerprofile_directorydoesntexist");

    // Asked before the upload, because afterwards the server would name the new picture, and the
    // old file couldn't be found.
    const auto before = co_await GetProfilePictureData(userId);
    const auto [data, status] = co_await Client::SessionData::UploadProfilePicture(userId, *bytes, Md5(*bytes));
    if (const auto error = ErrorUploadCheck(data, status)) co_return error;
    // The avatar changes only after the server has accepted the picture. If this step fails, the
    // local files are left as they are.
    if (!co_await UpdateAvatar(OwnPicture)) co_return "";
    std::error_code ignored;
    // The picture is already the player's at this point, so a file that can't be removed must not
    // turn success into an error. The error code keeps these calls from throwing.
    std::filesystem::remove(path, ignored);
    if (before) {
        const std::string folder = GetFolders().data + "/ProfilePicture/", old = StoredName(before->file_name());
        if (!old.empty()) std::filesystem::remove(folder + old, ignored);
    }
    // Pictures loaded earlier are forgotten, so that the new one is shown from now on.
    MenuUtility::ClearCloudSpriteDictionary("ProfilePicture");
    Client::NonPersistentLocalData::SetOwnedFileName(StoredName(data->file_name()));
    co_return std::nullopt;
}

Task<> ChangeAvatarController::ClearPictures() {
    constexpr int ReadingTime = 10;
    const int count = Client::NonPersistentLocalData::ClearAllLocalProfilePictureFiles();
    const std::string told = fmt::format("{} file(s) has been cleared.", count);
    errorMessagesText->SetText(told);
    co_await GameSeconds(ReadingTime);
    // Clears the line only if it still says the same, so that an error which appeared during the
    // ten seconds stays readable.
    if (errorMessagesText->GetText() == told) errorMessagesText->SetText("");
}

void ChangeAvatarController::CompletePlainly() { tabbing->AddPlainTabs({Default, Custom, Frame}, "changeavatar_tab"); }

void ChangeAvatarController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("tabbing", tabbing)("avatarScrollRect", avatarScrollRect)("frameScrollRect", frameScrollRect);
    f("customImage", customImage)("errorMessagesText", errorMessagesText)("loadingIndicator", loadingIndicator);
    f("avatarConfirmButton", avatarConfirmButton)("frameConfirmButton", frameConfirmButton);
    f("customConfirmButton", customConfirmButton)("chooseFileButton", chooseFileButton)("editButton", editButton);
    f("testButton", testButton).Template("avatarTemplate", avatarTemplate).Template("frameTemplate", frameTemplate);
}

}  // namespace Menu::Profile
