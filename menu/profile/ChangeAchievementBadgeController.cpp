// `ChangeAchievementBadgeController`: the popup in which players choose a badge for their profile. Opened by
// `ChooseAchievementBadge` (ProfileChoices.h).
#include "client/texts/LocalizedData.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "menu/profile/AchievementListItem.h"
#include "menu/profile/ProfileChoices.h"
#include "menu/widgets/ScrollTo.h"

namespace Menu::Profile {

using Client::AchievementId;
using Candidates = std::vector<AchievementId>;

// Keeps two values apart: `marked` is the highlighted badge, while the inherited `answer` starts
// as the badge worn and follows `marked` only once a row is tapped. A badge that was merely
// preselected is thus taken by the change button, but not by Back.
class ChangeAchievementBadgeController : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void Select(Client::AchievementId id);
    void Describe(Client::AchievementId id);

    Engine::Ref<AchievementListItem> itemTemplate;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::Text> achievementName, achievementDesc;
    Engine::Ref<Foundation::Button> changeButton, closeButton;
    Foundation::KeyedRows<Client::AchievementId, AchievementListItem> listItems;
    /// What "Choose" takes. Back takes it, too, once the player has touched one.
    Client::AchievementId marked = Client::AchievementId::ACV00;
};

ENGINE_COMPONENT(AchievementListItem);
ENGINE_SHEET(AchievementListItem, "190x210 achievementIcon / achievementName:64");
FOUNDATION_POPUP("changeachievementbadge", ChangeAchievementBadgeController);
FOUNDATION_EXAMPLE(ChangeAchievementBadgeController,
                   Candidates{AchievementId::ACV0101, AchievementId::ACV0203, AchievementId::ACV0302},
                   AchievementId::ACV0203);
ENGINE_SHEET(ChangeAchievementBadgeController,
             "1200x900 (#'@profile_badge' _ closeButton) / scrollRect:1 / #achievementName / achievementDesc / "
             "changeButton'@profile_choose'!");

// The popup deals in int, so its result is cast back. OnShow reads the two arguments by position:
// candidates at 0, the current badge at 1.
Engine::Task<AchievementId> ChooseAchievementBadge(Candidates candidates, AchievementId current) {
    co_return AchievementId(
        co_await Foundation::MenuManager::ShowPopup<int>("changeachievementbadge", {candidates, current}));
}

namespace {

/// The badge that he wears; if it can't be chosen, the lowest tier of its family.
AchievementId FindChoice(const Candidates& candidates, AchievementId current) {
    if (std::ranges::count(candidates, current)) return current;
    // The family is the id without its last two digits. If 204 is worn and 203, 201 and 302 can be
    // chosen, the family is 2 and the result 201.
    const int family = int(current) / 100;
    // ACV00 stands for "nothing found yet", so the first member of the family is accepted whatever
    // its id. It is also the result when the family has no candidate.
    AchievementId lowest = AchievementId::ACV00;
    for (const AchievementId id : candidates) {
        const bool isLower = lowest == AchievementId::ACV00 || id < lowest;
        if (int(id) / 100 == family && isLower) lowest = id;
    }
    return lowest;
}

}  // namespace

void ChangeAchievementBadgeController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f.Template("itemTemplate", itemTemplate)("scrollRect", scrollRect);
    f("achievementName", achievementName)("achievementDesc", achievementDesc);
    f("changeButton", changeButton)("closeButton", closeButton);
}

void ChangeAchievementBadgeController::OnShow(const Foundation::ScreenData& data) {
    auto candidates = data.Get<Candidates>(0);
    const auto original = data.Get<AchievementId>(1);
    // ACV00 can always be chosen. FindChoice may return it, so it needs a row, but only one, as
    // rows are keyed by id.
    if (!std::ranges::count(candidates, AchievementId::ACV00)) candidates.push_back(AchievementId::ACV00);
    listItems.SetUp(itemTemplate, &scrollRect->GetContent()->GetObject());
    int count = 0;
    for (const AchievementId id : candidates) {
        const auto row = listItems.Place(id, count++);
        row->SetData(id);
        // The answer is set here and not in Select, because OnShow calls Select too, before the
        // player has chosen anything.
        row->Tapped.Add(this, [this, id] {
            Select(id);
            answer = int(id);
        });
    }
    // Closing gives back the badge worn, even after other rows were tapped. `original` is captured
    // by value, since the handler outlives this call.
    closeButton->ButtonUp.Add(this, [this, original] { Finish(int(original)); });
    changeButton->ButtonUp.Add(this, [this] { Finish(int(marked)); });
    answer = int(original);
    Select(FindChoice(candidates, original));
    // Must follow Select, which has just described the marked badge. The text differs only if the
    // badge worn isn't among the candidates: then a relative is marked while the worn one is
    // described.
    Describe(original);
    if (const auto row = listItems.Find(marked)) ScrollTo(*scrollRect, row->GetObject());
}

// Moves the highlight and the description together, and leaves `answer` alone.
void ChangeAchievementBadgeController::Select(AchievementId id) {
    marked = id;
    listItems.Select(id);
    Describe(id);
}

void ChangeAchievementBadgeController::Describe(AchievementId id) {
    using Client::LocalizedParameter, Client::LocalizedData::GetAchievementString;
    achievementName->SetText(GetAchievementString(id, LocalizedParameter::Name));
    achievementDesc->SetText(GetAchievementString(id, LocalizedParameter::Description));
}

}  // namespace Menu::Profile
