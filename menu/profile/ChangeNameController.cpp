// `ChangeNameController`: a new name for the player, which costs an item. A name is checked while it is typed, and the
// back end is asked whether it is free when it stands.
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Account.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/RequestNumber.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/MenuUtility.h"
#include "services/clients/Validator.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;
using namespace Client::SessionData;
using Client::ItemId, Client::LocalizedData::GetLocalizedValue;
using Services::NameInvalidState;

// A name passes three stages: OnValueChange tests its form at each change, OnChangeUsername asks
// the back end when editing ends, and OnChangePressed repeats both checks before the name is
// changed. They share `checks` and `newUsername`: a change of the text drops the running request
// and forgets the name found free, so an answer about older text can't count for the new one.
class ChangeNameController : public Foundation::MenuController, public IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Task<void> ShowRequirement();
    void OnValueChange(const std::string& value);
    /// Whether the name is free. False if the back end can't tell.
    Task<bool> IsFree(std::string name);
    Task<void> OnChangeUsername(std::string value);
    Task<void> OnChangePressed();

    Ref<InputField> usernameInputField;
    Ref<Text> changingRequirement, errorText;
    Ref<Image> requirementIcon;
    Ref<Foundation::Button> cancelButton, changeButton;
    // Numbers the requests in IsFree, so that only the latest one's reply is used.
    RequestNumber checks;
    /// The name that was found free last.
    std::string newUsername;
};

FOUNDATION_MENU("changename", ChangeNameController);
ENGINE_SHEET(ChangeNameController,
             "900x0 #'@profile_newname' / usernameInputField'@profile_typename' / errorText+_:44 / (_ requirementIcon "
             "changingRequirement _) / "
             "cancelButton'@common_cancel' changeButton'@profile_change'!");

namespace {

constexpr ItemId NameChange = ItemId::CONS102_01;
constexpr int NameIsTaken = 1005;

Task<std::string> GetItemName() { return GetItemString(NameChange, Client::LocalizedParameter::Name); }

// Returns the key of the message to show, or null for any state not listed, such as a valid name.
// It looks only at the form; whether the name is taken is for IsFree to find out.
const char* FindMistake(const std::string& name) {
    using enum NameInvalidState;
    switch (Services::Validator::ValidateName(name)) {
        case NameEmpty:
            return "playerprofile_errornameempty";
        case LengthNotSuitable:
            return "playerprofile_errornamelength";
        case SubsequentSpaces:
            return "playerprofile_errornamesubsequentspace";
        case ContainSpace:
            return "playerprofile_errornamespace";
        case ContainNotAlphaNumeric:
        case ContainNotEnglishAlphabet:
            return "playerprofile_errornamechar";
        default:
            return nullptr;
    }
}

}  // namespace

void ChangeNameController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("usernameInputField", usernameInputField)("changingRequirement", changingRequirement)("errorText", errorText);
    f("requirementIcon", requirementIcon)("cancelButton", cancelButton)("changeButton", changeButton);
}

void ChangeNameController::OnAwake() {
    usernameInputField->ValueChanged.Add(this, &ChangeNameController::OnValueChange);
    usernameInputField->EditEnded.Add(this, [this](const std::string& name) { Forget(OnChangeUsername(name)); });
    cancelButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    Foundation::ActionSlot::Bind(*this, changeButton, &ChangeNameController::OnChangePressed);
    requirementIcon->SetSprite(Client::ClientResourceManager::LoadItemSprite(int(NameChange), Client::ItemType::Item));
}

void ChangeNameController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // The field is emptied first: should that raise ValueChanged, OnValueChange may write a
    // message and switch the button, and the next two lines settle both.
    usernameInputField->SetText("");
    errorText->SetText("");
    changeButton->DisableInput();
    Forget(ShowRequirement());
}

Task<void> ChangeNameController::ShowRequirement() {
    // The item's name has to arrive first, so the line is written some time after the window
    // opens. The name then replaces the "|CONS102_01|" mark in the localized text.
    const std::string item = co_await GetItemName();
    changingRequirement->SetText(Fill(GetLocalizedValue("playerprofile_changingnamerequirement"),
                                      {{"|CONS102_01|", "<color=#F4FF7F>" + item + "</color>"}}));
}

void ChangeNameController::OnValueChange(const std::string& value) {
    // A reply still on its way concerns the older text, so it must no longer count as the latest.
    checks.Drop();
    newUsername.clear();
    const char* mistake = FindMistake(value);
    errorText->SetText(mistake ? GetLocalizedValue(mistake) : "");
    // The button works as soon as the form is right, before the back end has answered. IsFree
    // turns it off again if the name is taken.
    changeButton->SetTakesInput(!mistake);
}

Task<bool> ChangeNameController::IsFree(std::string name) {
    // Saves a second request when the button is pressed after the check at the end of editing. An
    // empty newUsername means that none was found, so callers run FindMistake first, which catches
    // an empty name.
    if (name == newUsername) co_return true;
    // Each call takes a new number. If the end of editing starts one check and the button a
    // second, the first returns false whatever its reply, and the second decides.
    const auto check = checks.Next();
    const auto reply = co_await CheckUsernameAvailable(name);
    // Ends without a message: either a newer check or text has taken over, or no reply came.
    if (!check.IsLatest() || !reply) co_return false;
    if (reply->response_code() == NameIsTaken) {
        errorText->SetText(GetLocalizedValue("playerprofile_errornamealreadyexist"));
        changeButton->DisableInput();
        co_return false;
    }
    newUsername = name;
    co_return true;
}

Task<void> ChangeNameController::OnChangeUsername(std::string value) {
    // A name with a mistake in its form isn't worth a request; OnValueChange has already shown the
    // message.
    if (!FindMistake(value)) co_await IsFree(value);
}

/// Pressing the button ends the editing, so the check of the name may still be running.
Task<void> ChangeNameController::OnChangePressed() {
    // Taken before the first wait, so that a window closed in the meantime is noticed afterwards.
    const auto showing = GetShowing();
    const std::string name = usernameInputField->GetText();
    errorText->SetText("");
    // The order matters: the form is tested without a request, IsFree waits for the back end, and
    // only after that wait is it worth asking whether the window still shows.
    if (FindMistake(name) || !co_await IsFree(name) || showing.IsCanceled()) co_return;
    const Answer hasItem = co_await IsItemAvailable(NameChange);
    // Unknown ends quietly, since a message about a missing item might be untrue.
    if (hasItem == Answer::Unknown) co_return;
    if (hasItem == Answer::No) {
        errorText->SetText(
            MenuUtility::FillIn(GetLocalizedValue("playerprofile_changingnamenoitem"), co_await GetItemName()));
        co_return;
    }
    const bool isChanged = co_await UpdateUsername(name);
    // The use of the item is recorded only after a successful change, even if the window was
    // closed meanwhile.
    if (isChanged) Client::DataCollection::UseConsumable(NameChange, Client::DataCollection::ChangeName);
    // Closes after an unsuccessful change, too. Close goes by path, so it is skipped if this
    // showing has already ended.
    if (!showing.IsCanceled()) Foundation::MenuManager::Close(GetPath());
}

}  // namespace Menu::Profile
