/*
 * Runs a list of players that can be searched and sorted, while a derived class supplies the pages
 * and binds the buttons. A new keyword or sorting is stored first and then goes through Reload,
 * which resets the list and reads it; loaded pages come back to Describe for the line with the
 * count. The search field, dropdown and count arrive with OnShow, so they are empty before the
 * first showing. Handlers on them are held in shared, and are dropped on closing.
 */
#include "menu/community/friends/SocialBaseController.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "menu/widgets/players/OpenProfile.h"
#include "services/clients/Validator.h"

namespace Menu::Community {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

void SocialBaseController::OnAwake() {
    people.SetUp(
        {scrollRect, friendItemPrefab, loadingIcon, loadingIndicator, dontHaveAny},
        [this](FriendListItem& row) {
            row.OnProfileSelected.Add(&OpenProfile);
            BindRow(row);
        },
        [this](int page, bool isRefresh) { return LoadData(page, isRefresh); });
    people.Loaded.Add(this, &SocialBaseController::Describe);
    scrollRect->Reload.Add(this, &SocialBaseController::Reload);
}

void SocialBaseController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // The indexes follow the order in which the screen passes its widgets: search field, dropdown,
    // count.
    searchFriendInput = data.Get<Ref<InputField>>(0);
    dropDownMenu = data.Get<Ref<Dropdown>>(1);
    count = data.Get<Ref<Text>>(2);
    count->SetText("");  // it speaks of the last list
    // Without this, a second OnShow with no OnClosed between would leave two handlers, and one
    // edit would be handled twice.
    shared.Clear();
    searchFriendInput->SetLimit(Services::Validator::LongestName);
    searchFriendInput->EditEnded.Add(&shared, [this](const std::string& keyword) { OnSearchFriend(keyword); });
    dropDownMenu->ValueChanged.Add(&shared, [this](int value) { OnSortingChange(value); });
    // Stores sorting 0 and starts the first load, so no separate Reload is needed here.
    OnSortingChange(0);
}

void SocialBaseController::OnHidden(const std::string&) { people.Rest(); }

/// The player may have changed something on a profile.
void SocialBaseController::OnUnhidden(const std::string&) { Read(); }

void SocialBaseController::OnClosed(const std::string&) {
    people.Clear();
    shared.Clear();
    NormalizeTopBottomPanel();
}

void SocialBaseController::Read() {
    reading.Begin(GetShowing(), [this] { return people.ReadAgain(); });
}

void SocialBaseController::Reload() {
    people.Reload();
    Read();
}

void SocialBaseController::OnSortingChange(int value) {
    // Must be set before Reload, since the derived LoadData reads it through GetSorting.
    currentSortingState = value;
    Reload();
}

void SocialBaseController::OnSearchFriend(const std::string& keyword) {
    if (keyword == lastSearchKeyword) return;  // the player only touched the field
    lastSearchKeyword = keyword;
    Reload();
}

void SocialBaseController::Describe(const Page& page) {
    if (!page.isKnown || GetShowing().IsCanceled()) return;  // another list may be shown by now
    const bool isWhole = lastSearchKeyword.empty();
    dontHaveAny->SetText(GetLocalizedValue(isWhole ? words.nobody : "social_nobodyfound"));
    // With "social_followers" a total of 1 gives the key "social_followers_one"; totals of 0 and
    // 12 keep "social_followers".
    const std::string after = std::string(words.after) + (page.total == 1 ? "_one" : "");
    count->SetText(isWhole ? Format("{0} <color=#FADF9F>{1}</color> {2}", GetLocalizedValue(words.before), page.total,
                                    GetLocalizedValue(after))
                           : "");
}

void SocialBaseController::NormalizeTopBottomPanel() {
    lastSearchKeyword.clear();
    // Only OnShow sets the three widgets, and it sets them together, so this one check covers a
    // page that was never shown.
    if (!searchFriendInput) return;
    dropDownMenu->SetValueSilently(0);
    count->SetText("");
    searchFriendInput->SetTextSilently("");
}

// ---- What the rows' buttons do ----

void SocialBaseController::Do(FriendListItem::Pressed& pressed, Deed deed) {
    pressed.Add(this, [this, deed](int playerId, const std::string& name) {
        changing.Run(playerId, [&] { return Change(deed, playerId, name); });
    });
}

// Takes the name by value, because the coroutine goes on after the button's handler has returned.
Task<> SocialBaseController::Change(Deed deed, int playerId, std::string name) {
    // Taken before the question, so that the check after the wait concerns the showing in which
    // the button was pressed.
    const CancelToken showing = GetShowing();
    if (!co_await TryDeed(deed, playerId, name) || showing.IsCanceled()) co_return;
    people.Drop();
    Forget(reading.Again());
    // Unfollowing is the one deed that ends without a notice here.
    if (deed != Deed::Unfollow) TellDeed(deed, name);
}

void SocialBaseController::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect)("loadingIcon", loadingIcon)("dontHaveAny", dontHaveAny);
    f.Template("friendItemPrefab", friendItemPrefab).Template("loadingIndicator", loadingIndicator);
}

}  // namespace Menu::Community
