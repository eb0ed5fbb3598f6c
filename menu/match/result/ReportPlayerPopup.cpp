/*
 * Collects up to three reasons and a note for a report on another player. One table, `reasons`,
 * ties each toggle to its field name and its report type, and binding, resetting and summing all
 * loop over it. Each change of a toggle or the note runs Check, which sets the error text and
 * decides whether the report button takes input. Either button ends the popup through Answer,
 * which reads the fields at that moment.
 */
#include "menu/match/result/ReportPlayerPopup.h"

#include <bit>

#include "client/texts/LocalizedData.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/ToggleButton.h"
#include "services/clients/Validator.h"

namespace Menu::Match {

using namespace Engine;
using namespace Foundation;
using Client::LocalizedData::GetLocalizedValue;
using Services::PlayerReportType;

namespace {

class ReportPlayerPopup : public Popup<PlayerReport> {
public:
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("reportPlayerName", reportPlayerName)("reportLeft", reportLeft)("errorText", errorText)("note", note);
        // Bound by reference, so that the toggle found is stored in the table itself and not in a
        // copy.
        for (auto& [name, type, toggle] : reasons) f(name, toggle);
        f("cancelButton", cancelButton)("reportButton", reportButton);
    }

protected:
    void OnShow(const ScreenData& data) override {
        // The name goes between the color tags as it is, which is why AskReport asks for one
        // without markup.
        reportPlayerName->SetText(GetLocalizedValue("reportplayer_reportplayername") + " <color=#FFCF73>" +
                                  data.Get<std::string>(0) + "</color>");
        reportLeft->SetText(fmt::format("{} {}", GetLocalizedValue("reportplayer_reportleft"), data.Get<int>(1)));
        for (auto& [name, type, toggle] : reasons) {
            toggle->SetValue(false);
            toggle->ValueChanged.Add(this, &ReportPlayerPopup::Check);
        }
        note->ValueChanged.Add(this, &ReportPlayerPopup::Check);
        cancelButton->ButtonUp.Add(this, [this] { Answer(0); });
        reportButton->ButtonUp.Add(this, [this] { Answer(1); });
        // Sets the state for the start: no reason is chosen yet, so the report button takes no
        // input.
        Check();
    }

private:
    struct Reason {
        const char* field;
        PlayerReportType type;
        Ref<ToggleButton> toggle = {};
    };

    // Joins the chosen types bit by bit. Check counts the bits of the result as reasons, so each
    // type must be a single bit of its own.
    unsigned GetReasons() const {
        unsigned sum = 0;
        for (const auto& [name, type, toggle] : reasons) sum |= toggle->GetValue() ? unsigned(type) : 0;
        return sum;
    }
    void Check() {
        constexpr int Most = 3;
        const int count = std::popcount(GetReasons());
        const auto fault = Services::Validator::ValidateCommonAlphaNumeric(note->GetText());
        // Only these two faults block the note. Whatever else the validator may object to is let
        // through here.
        const bool isReadable = fault != Services::NameInvalidState::ContainNotAlphaNumeric &&
                                fault != Services::NameInvalidState::ContainNotEnglishAlphabet;
        // A bad note is named before too many reasons. With no reason chosen there is no message,
        // though the button stays off. Four toggles give a count of 4, above 3, so the message
        // appears and the button goes off.
        errorText->SetText(!isReadable    ? GetLocalizedValue("reportplayer_errornote")
                           : count > Most ? GetLocalizedValue("reportplayer_maxcategory")
                                          : "");
        reportButton->SetTakesInput(isReadable && count > 0 && count <= Most);
    }
    // A canceled report carries the reasons and the note as well, so the caller has to look at the
    // choice first.
    void Answer(int choice) { Finish({choice, PlayerReportType(GetReasons()), note->GetText()}); }

    Ref<Text> reportPlayerName, reportLeft, errorText;
    Ref<InputField> note;
    // A new reason needs an entry here, a larger array and a place in the sheet under the same
    // field name.
    Reason reasons[6] = {
        {"optAfk", PlayerReportType::Afk},           {"optThrowing", PlayerReportType::Throwing},
        {"optCheating", PlayerReportType::Cheating}, {"optLls", PlayerReportType::Lls},
        {"optFeeding", PlayerReportType::Feeding},   {"optInappropriateName", PlayerReportType::IaprName}};
    Ref<Button> cancelButton, reportButton;
};
FOUNDATION_POPUP("report", ReportPlayerPopup);
FOUNDATION_EXAMPLE(ReportPlayerPopup, "Lakshmana", 7);
ENGINE_SHEET(ReportPlayerPopup,
             "1100x0 #reportPlayerName / "
             "(('@reportplayer_afk' _ optAfk) / ('@reportplayer_throwing' _ optThrowing) / "
             "('@reportplayer_cheating' _ optCheating)):1 _:40 "
             "(('@reportplayer_lls' _ optLls) / ('@reportplayer_feeding' _ optFeeding) / "
             "('@reportplayer_name' _ optInappropriateName)):1 / "
             "note'@reportplayer_note' / errorText / reportLeft _ cancelButton'@common_cancel' "
             "reportButton'@battleresult_report'!");

}  // namespace

Task<PlayerReport> AskReport(std::string playerName, int reportsLeft) {
    // OnShow reads these by position and type: the name as string 0, the number left as int 1.
    return MenuManager::ShowPopup<PlayerReport>("report", {playerName, reportsLeft});
}

}  // namespace Menu::Match
