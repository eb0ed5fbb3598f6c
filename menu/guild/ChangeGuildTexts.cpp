// The windows in which a guild gets another name, which costs an item, and another motto.
#include "client/analytics/DataCollection.h"
#include "client/session/GuildSearch.h"
#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/guild/GuildTextInput.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::ItemId;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;

// The base of two windows that change a guild's text: it owns the input and the buttons and runs
// the change, while the derived classes say what is sent. A press on the change button awaits
// Change and closes the window if that returns true. The name window first checks the item and the
// name, and stays open when the check fails; the motto window closes in either case and keeps a
// refused text for next time. A derived OnAwake or Fields has to call the base's, or the shared
// buttons do nothing.
class ChangeGuildTextController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    /// Returns true when the text was changed, or can't be changed now. Then the window closes.
    virtual Engine::Task<bool> Change(std::string text) = 0;

    Engine::Ref<GuildTextInput> textInput;
    Engine::Ref<Foundation::Button> changeButton;

private:
    Engine::Task<void> OnChangePressed();

    Engine::Ref<Foundation::Button> cancelButton;
    Engine::Ref<Foundation::Busy> loading;
};

// Adds a line about the item that a new name costs. A failed check leaves the window open so that
// the player can try another name.
class ChangeGuildNameController : public ChangeGuildTextController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    Engine::Task<bool> Change(std::string text) override;

private:
    /// Whether the guild may have that name. If not, tells the player why.
    Engine::Task<bool> CheckName(std::string name);

    Engine::Ref<Engine::Text> requirementText;
};

class ChangeGuildDescriptionController : public ChangeGuildTextController {
protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    Engine::Task<bool> Change(std::string text) override;

private:
    /// What couldn't be saved. The window opens with it next time, so that nobody writes it again.
    std::optional<std::string> refused;
};

FOUNDATION_MENU("changeguildname", ChangeGuildNameController);
ENGINE_SHEET(ChangeGuildNameController,
             "1000x0 #'@guild_changename' / requirementText / textInput / "
             "(cancelButton'@common_cancel' changeButton'@guild_change'!)");
FOUNDATION_MENU("changeguilddescription", ChangeGuildDescriptionController);
FOUNDATION_EXAMPLE(ChangeGuildDescriptionController, std::string("Slow is smooth, smooth is fast."));
ENGINE_SHEET(ChangeGuildDescriptionController,
             "1200x0 #'@guild_changedescription' / textInput / "
             "(cancelButton'@common_cancel' changeButton'@guild_change'!)");

// ---- What both do ----

void ChangeGuildTextController::OnAwake() {
    // Runs at each change of the text, so the button follows what the input allows.
    textInput->Changed.Add(this, [this] { textInput->Allow(*changeButton); });
    cancelButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    Foundation::ActionSlot::Bind(*this, changeButton, &ChangeGuildTextController::OnChangePressed);
}

Task<void> ChangeGuildTextController::OnChangePressed() {
    // The player can press cancel while Change is awaited. This tells afterwards whether the
    // showing that began the change is still on, so that a later one isn't closed by it.
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    const bool isOver = co_await Change(textInput->GetText());
    if (isOver && !showing.IsCanceled()) Foundation::MenuManager::Close(GetPath());
}

void ChangeGuildTextController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("textInput", textInput)("cancelButton", cancelButton)("changeButton", changeButton)("loading", loading);
}

// ---- The name ----

namespace {

constexpr ItemId NameChange = ItemId::CONS103_01;

// Puts the item's localized name into the text under the key, in place of |CONS103_01|. With the
// color #F4FF7F the name becomes <color=#F4FF7F>name</color>; without a color it goes in plain.
std::string FillInItem(const char* key, const char* color = nullptr) {
    const std::string name =
        Client::LocalizedData::GetInventoryItemString(NameChange, Client::LocalizedParameter::Name);
    return Engine::Fill(GetLocalizedValue(key),
                        {{"|CONS103_01|", color ? fmt::format("<color={}>{}</color>", color, name) : name}});
}

}  // namespace

void ChangeGuildNameController::OnAwake() {
    ChangeGuildTextController::OnAwake();
    textInput->SetKind(GuildText::Name);
    // Checks as soon as the player stops editing, so that he reads an error before he presses the
    // button. The result is dropped, because Change checks again.
    textInput->EditEnded.Add(this, [this](const std::string& name) { Forget(CheckName(name)); });
}

void ChangeGuildNameController::OnShow(const std::string&, const Foundation::ScreenData&) {
    requirementText->SetText(FillInItem("guild_changingnamerequirement", "#F4FF7F"));
    textInput->Clear();
    // Comes after Clear, as an empty name can't be sent. The listener on Changed decides anew once
    // the player types.
    changeButton->DisableInput();
}

Task<bool> ChangeGuildNameController::CheckName(std::string name) {
    // An empty name, or one the input already shows an error for, is turned down without a request
    // and without another message.
    if (name.empty() || textInput->HasError()) co_return false;
    const Answer hasItem = co_await IsItemAvailable(NameChange);
    const Answer isFree = co_await CheckGuildNameAvailability(name);
    // The player may have typed on during the two requests. The answers are about the old name, so
    // they must neither put an error on the new one nor let it through.
    if (name != textInput->GetText()) co_return false;
    // The missing item goes first: if the name is taken as well, the player reads only about the
    // item.
    if (hasItem == Answer::No) {
        textInput->ShowErrorText(FillInItem("guild_donthavechangelicense"));
    } else if (isFree == Answer::No) {
        textInput->ShowError("guild_nameexist");
    }
    // Asks for two times Yes, not merely for no No: an answer that is neither shows no error here,
    // and still must not let the change through.
    const bool isAllowed = hasItem == Answer::Yes && isFree == Answer::Yes;
    co_return isAllowed;
}

Task<bool> ChangeGuildNameController::Change(std::string name) {
    // The check is repeated at the press, since the one after editing may still be running or may
    // be out of date.
    if (!co_await CheckName(name)) co_return false;
    // The use of the item is reported only once the name was really changed.
    if (co_await ChangeGuildName(name)) {
        Client::DataCollection::UseConsumable(NameChange, Client::DataCollection::ChangeGuildName);
    }
    // Also reached when ChangeGuildName failed, so the window closes then too.
    co_return true;
}

void ChangeGuildNameController::Fields(Engine::FieldList& f) {
    ChangeGuildTextController::Fields(f);
    f("requirementText", requirementText);
}

// ---- The motto ----

void ChangeGuildDescriptionController::OnAwake() {
    ChangeGuildTextController::OnAwake();
    textInput->SetKind(GuildText::Description);
}

void ChangeGuildDescriptionController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    textInput->Clear();
    // A refused motto comes before the one passed by the caller and is used once. Without either
    // the input starts empty.
    textInput->SetText(std::exchange(refused, {}).value_or(data.GetOr<std::string>(0, "")));
}

Task<bool> ChangeGuildDescriptionController::Change(std::string description) {
    // The text is kept for the next OnShow, which is why the window may close after a failure as
    // well.
    if (!co_await ChangeGuildDescription(description)) refused = description;
    co_return true;
}

}  // namespace Menu::Guilds
