/*
 * Lets the player type a name, a phone number and a document number, choose the kind of document,
 * and pick two roles. Each keystroke runs Check, which writes an error text below the field;
 * ShowEditing later reads that same text to decide whether to keep the entry or go back to the
 * last accepted one. The kind of document decides both the keyboard and the rules for the number.
 * Roles take another way: they are sent off at once, and shown only when that succeeds.
 */
#include "menu/community/esport/EsportMyDataController.h"

#include "client/session/Account.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "services/clients/Validator.h"

namespace Menu::Community {

using namespace Services::Validator;
using Game::FaveRole;
using Services::NameInvalidState;

FOUNDATION_PAGE("esport/mydata", EsportMyDataController);
// The digits at the end of names follow Entry: valueTexts0 and errorTexts0 go with the name, 1
// with the phone number, 2 with the document. For faveRoleTexts they are the places in `roles`.
ENGINE_SHEET(
    EsportMyDataController,
    "[('@esport_playerid' idPlayerText) / ('@esport_career' '@esport_nodata') / ('@esport_team' '@esport_noteam') / "
    "('@esport_city' 'Bandung') / ('@esport_role1' faveRoleTexts0 faveRole01Button'@esport_change') / "
    "('@esport_role2' faveRoleTexts1 faveRole02Button'@esport_change') / #'@esport_matches' / scheduleList:1]:1 "
    "[('@esport_edit' editToggle!) / ('@esport_name' valueTexts0) / nameInput / errorTexts0 / "
    "('@esport_phone' valueTexts1) / phoneNumberInput'@esport_phone' / errorTexts1 / "
    "('@esport_document' idNumberTypeText idNumberButton'@esport_change') / ('@esport_number' valueTexts2) / "
    "idNumberInput'@esport_number' / errorTexts2 / _]:1");

namespace {

// Gives the key of a message that Check then translates. States without a case of their own, a
// valid one among them, end up with an empty text.
const char* Explain(NameInvalidState state) {
    switch (state) {
        case NameInvalidState::NameEmpty:
            return "empty";
        case NameInvalidState::LengthNotSuitable:
            return "length not suitable";
        case NameInvalidState::SubsequentSpaces:
            return "contain subsequence space";
        case NameInvalidState::ContainSpace:
            return "contain space in first 3 letters";
        case NameInvalidState::ContainNotAlphaNumeric:
        case NameInvalidState::ContainNotEnglishAlphabet:
            return "contain non alphanumeric";
        case NameInvalidState::ContainLetter:
            return "can only contain number";
        case NameInvalidState::WordCountNotSuitable:
            return "more than 3 words";
        default:
            return "";
    }
}

// Residence ID is the default, so a new kind of document falls under its rules until it gets a
// case here. Both kinds of student ID share one validator.
NameInvalidState ValidateDocument(IDNumberType type, const std::string& number) {
    switch (type) {
        case IDNumberType::Passport:
            return ValidatePassport(number);
        case IDNumberType::DriverLicense:
            return ValidateDriverLicense(number);
        case IDNumberType::CollegeStudentID:
        case IDNumberType::StudentID:
            return ValidateStudentID(number);
        default:
            return ValidateResidenceID(number);
    }
}

}  // namespace

void EsportMyDataController::Fields(Engine::FieldList& f) {
    constexpr int Roles = 2;
    SubMenuController::Fields(f);
    f("idPlayerText", idPlayerText)("editToggle", editToggle)("valueTexts", valueTexts, EntryCount);
    f("nameInput", inputFields[Name])("phoneNumberInput", inputFields[Phone])("idNumberInput", inputFields[Document]);
    f("errorTexts", errorTexts, EntryCount);
    f("idNumberTypeText", idNumberTypeText)("idNumberButton", idNumberButton)("faveRoleTexts", faveRoleTexts, Roles);
    f("faveRole01Button", faveRole01Button)("faveRole02Button", faveRole02Button)("scheduleList", scheduleList);
}

void EsportMyDataController::OnAwake() {
    using Page = EsportMyDataController;
    // The handler copies `entry`, because the loop variable is gone by the time that the player
    // types.
    for (int entry = 0; entry < EntryCount; ++entry) {
        inputFields[std::size_t(entry)]->ValueChanged.Add(this, [this, entry](const std::string&) { Check(entry); });
    }
    for (const auto& text : errorTexts) text->SetColor(Engine::Palette::Bad);
    editToggle->ValueChanged.Add(this, &Page::ShowEditing);
    choosing.Add(*this, idNumberButton, &Page::ChangeIDNumberType);
    choosing.Add(*this, faveRole01Button, &Page::ChangeRole01).Add(*this, faveRole02Button, &Page::ChangeRole02);
    // Brings the label and the keyboard in line with the initial kind, before the player has
    // chosen any.
    SetIDNumberData(selectedIDNumberType);
}

// Empties what was accepted, the fields and the errors before the toggle goes off, so that
// ShowEditing finds nothing of an earlier visit to keep and shows "-" for each entry.
void EsportMyDataController::OnShow(const std::string&, const Foundation::ScreenData&) {
    accepted = {};
    roles = {};
    for (std::size_t entry = 0; entry < EntryCount; ++entry) {
        // Silent, so that Check doesn't run on the empty text and complain about fields that the
        // player hasn't touched.
        inputFields[entry]->SetTextSilently("");
        errorTexts[entry]->SetText("");
    }
    editToggle->SetValue(false);
    ShowRoles();
    idPlayerText->SetText("");
    reading.Begin(GetShowing(), [this] { return ShowPlayerId(); });
    // `true` asks for the same schedule that the overview page shows to players whose language is
    // Indonesian.
    scheduleList->Fill(GetTeamSchedule(true));
}

void EsportMyDataController::Check(int entry) {
    const std::string& text = inputFields[std::size_t(entry)]->GetText();
    const NameInvalidState state = entry == Name    ? ValidateEsportName(text)
                                   : entry == Phone ? ValidatePhoneNumber(text)
                                                    : ValidateDocument(selectedIDNumberType, text);
    // Explain has one message for two states. For a passport number the state about the English
    // alphabet gets its own message; the same state for a name still reads "contain non
    // alphanumeric".
    const bool isForeign = selectedIDNumberType == IDNumberType::Passport && entry == Document &&
                           state == NameInvalidState::ContainNotEnglishAlphabet;
    errorTexts[std::size_t(entry)]->SetText(
        Client::Translate(isForeign ? "contain not english alphabet" : Explain(state)));
}

// Runs when editing starts as well as when it ends. At the start the fields already hold the
// accepted texts, so copying them changes nothing. At the end an entry with an error falls back:
// with "Budi" accepted and a faulty text typed since, the field and the label both return to
// "Budi".
void EsportMyDataController::ShowEditing(bool on) {
    for (std::size_t entry = 0; entry < EntryCount; ++entry) {
        // An empty error text is the only sign that an entry is valid, so this must come before
        // the errors are cleared below.
        if (errorTexts[entry]->GetText().empty()) accepted[entry] = inputFields[entry]->GetText();
        inputFields[entry]->SetTextSilently(accepted[entry]);
        errorTexts[entry]->SetText("");
        // Only the label gets the text through Text::Plain; the field and `accepted` keep it as it
        // was typed.
        valueTexts[entry]->SetText(accepted[entry].empty() ? "-" : Engine::Text::Plain(accepted[entry]));
        inputFields[entry]->GetObject().SetActive(on);
        valueTexts[entry]->GetObject().SetActive(!on);
    }
}

void EsportMyDataController::SetIDNumberData(IDNumberType type) {
    selectedIDNumberType = type;
    idNumberTypeText->SetText(Client::LocalizedData::GetLocalizedValue("esport_id" + TextOf(type)));
    // Of the kinds here only passport numbers may have letters; the others are typed as digits.
    inputFields[Document]->SetKind(type == IDNumberType::Passport ? Engine::TypedKind::LettersAndDigits
                                                                  : Engine::TypedKind::Integer);
}

Engine::Task<> EsportMyDataController::ChangeIDNumberType() {
    const IDNumberType chosen = co_await ChooseIDNumberType(selectedIDNumberType);
    // Closing the popup gives back the present kind, so this covers that case too.
    if (chosen == selectedIDNumberType) co_return;
    SetIDNumberData(chosen);
    // The number was judged by the rules of the former kind. Without this the old verdict would
    // stand until the next keystroke.
    if (editToggle->GetValue()) Check(Document);
}

// `place` must be 0 or 1, since 1 - place finds the other role: changing place 1 reads the other
// from place 0.
Engine::Task<> EsportMyDataController::ChangeRole(std::size_t place) {
    const FaveRole other = roles[1 - place], before = roles[place];
    const FaveRole chosen = co_await ChooseEsportRole(other, before);
    // An unchanged role ends here without a request. Otherwise both roles go out as one sum, which
    // is the same whichever place holds which role. `roles` and the texts change only after
    // success, so a failed update leaves the old role on show.
    if (chosen == before || !co_await Client::SessionData::UpdateEsportRole(int(chosen) + int(other))) co_return;
    roles[place] = chosen;
    ShowRoles();
}

void EsportMyDataController::ShowRoles() {
    for (std::size_t place = 0; place < roles.size(); ++place) {
        faveRoleTexts[place]->SetText(roles[place] == FaveRole::None ? "-" : Client::WordOf(roles[place]));
        faveRoleTexts[place]->SetColor(MenuUtility::GetRoleColor(roles[place]));
    }
}

// Started through `reading` whenever the page is shown. Without an id it returns before
// reading.End(), and the text stays empty as OnShow left it.
Engine::Task<> EsportMyDataController::ShowPlayerId() {
    const auto id = co_await Client::SessionData::GetReferralId();
    if (!id) co_return;
    idPlayerText->SetText(Engine::Text::Plain(*id));
    reading.End();
}

}  // namespace Menu::Community
