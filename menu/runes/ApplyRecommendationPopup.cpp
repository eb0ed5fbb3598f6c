// `ApplyRecommendationPopup`: compares a recommended rune page with the version that the player's own runes allow, and
// asks whether he wants to use it. Returns 1 or -1.
//
//     co_await MenuManager::ShowPopup<int>("applyrecommendation", {recommended, own, isLocked});
//
// Both are a `YantraPage`; `isLocked` tells whether slots stay empty because they are still locked.
#include "client/texts/LocalizedData.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "game/tables/YantraData.h"
#include "menu/runes/ComparisonStatusSlot.h"
#include "menu/runes/WhiteRuneCard.h"

namespace Menu::Runes {

using Game::RuneId, Game::WhiteRuneId, Game::YantraPage;

class ApplyRecommendationPopup : public Foundation::Popup<int> {
public:
    // -1 is the answer from the start, the same as the cancel button gives.
    ApplyRecommendationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    // Fills both lists, then judges the white rune and the other runes separately, each with its
    // own line of text.
    void ShowPages(const Game::YantraPage& recommended, const Game::YantraPage& own, bool isLocked);

    Engine::Ref<WhiteRuneCard> whiteRune;
    Engine::Ref<Engine::Text> whiteRuneCondition, yantraCondition;
    Engine::Ref<Engine::ScrollRect> recommendedList, ownList;
    // Two templates, because a recommended line has just a parameter and its value, while a line
    // of the player's own also shows how far it is from the recommendation.
    Engine::Ref<YantraStatusSlot> statusSlotTemplateR;
    Engine::Ref<ComparisonStatusSlot> statusSlotTemplateA;
    Engine::Ref<Foundation::Button> cancelButton, confirmButton;
};

FOUNDATION_POPUP("applyrecommendation", ApplyRecommendationPopup);
// The white runes differ here, so the example shows the text for a locked one. The third value is
// left out, which makes `isLocked` false.
FOUNDATION_EXAMPLE(ApplyRecommendationPopup,
                   YantraPage("Bayu", WhiteRuneId::RUN9010, {RuneId::RUN0110, RuneId::RUN1110}),
                   YantraPage("Bayu", WhiteRuneId::NONE, {RuneId::RUN0104, RuneId::RUN1110}));
ENGINE_SHEET(ApplyRecommendationPopup,
             "1400x900 #'@yantra_applytitle' / [whiteRune:132 / whiteRuneCondition] / "
             "([#'@yantra_recommended' / recommendedList:1]:1 [#'@yantra_yourrunes' / ownList:1]:1):1 / "
             "yantraCondition / (cancelButton confirmButton'@yantra_apply'!)");

void ApplyRecommendationPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("whiteRune", whiteRune)("whiteRuneCondition", whiteRuneCondition)("yantraCondition", yantraCondition);
    f("recommendedList", recommendedList)("ownList", ownList)("cancelButton", cancelButton);
    f("confirmButton", confirmButton).Template("statusSlotTemplateR", statusSlotTemplateR);
    f.Template("statusSlotTemplateA", statusSlotTemplateA);
}

void ApplyRecommendationPopup::OnShow(const Foundation::ScreenData& data) {
    // Both buttons are connected before the data is checked, so the popup can be answered even
    // when a page is missing.
    cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
    confirmButton->ButtonUp.Add(this, [this] { Finish(1); });
    if (!data.Is<YantraPage>(0) || !data.Is<YantraPage>(1)) return;
    ShowPages(data.Get<YantraPage>(0), data.Get<YantraPage>(1), data.GetOr(2, false));
}

void ApplyRecommendationPopup::ShowPages(const YantraPage& recommended, const YantraPage& own, bool isLocked) {
    // Looks up the text by its key and wraps it in a colour tag, so `key` must not be the finished
    // text.
    const auto say = [](const Engine::Ref<Engine::Text>& text, const char* color, const std::string& key) {
        text->SetText("<color=" + std::string(color) + ">" + Client::LocalizedData::GetLocalizedValue(key) +
                      "</color>");
    };
    constexpr const char *Good = "#A0E09B", *Bad = "#F45F5F", *Less = "#FFD482";
    // Generic, because the two templates have different types. The copy is switched on explicitly,
    // so a line appears even if its template is inactive. Lines are added and not replaced, so
    // `ShowPages` counts on empty lists.
    const auto addLine = [](const auto& source, const Engine::Ref<Engine::ScrollRect>& list) {
        const auto line = Engine::Instantiate(source, &list->GetContent()->GetObject());
        line->GetObject().SetActive(true);
        return line;
    };
    const auto& wanted = recommended.RuneParameters();
    for (std::size_t i = 0; i < wanted.size(); ++i) {
        // `RuneParameters` and `ParametersValue` run in parallel: the same index means the same
        // parameter.
        addLine(statusSlotTemplateR, recommendedList)->SetData(wanted[i], recommended.ParametersValue()[i]);
    }
    // The loop below goes through the player's parameters and can't notice one that he lacks. With
    // three wanted and two present, this check already rules out a match.
    bool isSame = own.RuneParameters().size() >= wanted.size();
    for (std::size_t i = 0; i < own.RuneParameters().size(); ++i) {
        const Game::RuneParameter parameter = own.RuneParameters()[i];
        const float value = own.ParametersValue()[i];
        // Equals `wanted.size()` when the recommendation doesn't have this parameter. The next
        // line tests for that before it uses the index.
        const auto place = std::size_t(std::ranges::find(wanted, parameter) - wanted.begin());
        // The player's value minus the recommended one: 12 against 15 gives -3. A parameter
        // outside the recommendation has nothing to be compared with and gets 0.
        const float difference = place < wanted.size() ? value - recommended.ParametersValue()[place] : 0;
        const auto line = addLine(statusSlotTemplateA, ownList);
        line->SetData(parameter, value);
        line->SetState(difference);
        isSame = isSame && difference == 0;
    }
    whiteRune->SetData(recommended.equippedWhiteRune);
    // Compares the two pages and not the player's collection, so `own` must already lack a white
    // rune that he can't use. Two pages without a white rune count as a match.
    const bool hasWhite = recommended.equippedWhiteRune == own.equippedWhiteRune;
    say(whiteRuneCondition, hasWhite ? Good : Bad,
        hasWhite ? "yantra_recommendationwhiteruneunlocked" : "yantra_recommendationwhiterunelocked");
    // A match comes first, so locked slots are mentioned just when the pages differ. Both other
    // cases have the same colour and differ in the text.
    say(yantraCondition, isSame ? Good : Less,
        isSame     ? "yantra_recommendationrunesuitable"
        : isLocked ? "yantra_recommendationslotlocked"
                   : "yantra_recommendationrunenotsuitable");
}

}  // namespace Menu::Runes
