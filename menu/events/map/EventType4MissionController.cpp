// `EventType4MissionController`: the map of an event, a road with a milestone at each step. It shows how far the player
// has come, and what waits at the milestones.
//
//     MenuManager::Show("eventtype4mission", {eventId});
#include <numbers>

#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/ids/EventIds.h"
#include "client/session/EventShops.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Format.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/Countdown.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/EventTitle.h"
#include "menu/events/Winnings.h"
#include "menu/events/map/EventType4MilestoneDetail.h"
#include "menu/events/map/EventType4MissionListItem.h"
#include "menu/events/map/EventType4Path.h"
#include "menu/events/map/MapWalk.h"
#include "menu/events/map/MilestonePlace.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

// LoadData fetches the map, WalkMap turns it into steps, ShowRoad gives the steps to markers and
// paths, and UpdateProgress fills the bar for the current chapter. Markers and paths are fixed
// lists that are shown, hidden and refilled. A single detail panel serves the whole road and moves
// under the marker that was pressed.
class EventType4MissionController : public Foundation::MenuController,
                                    public Foundation::IBackOverride,
                                    public IPlainScreen,
                                    public IPlainTemplate {
public:
    /// Closes the panel of a milestone, if one is open, before the map.
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Unlike OnShow, this leaves the scroll position alone, so the player comes back to the same
    // stretch of road.
    void OnUnhidden(const std::string& path) override {
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    void OnHidden(const std::string& path) override { PutAway(); }
    void OnClosed(const std::string& path) override { PutAway(); }

private:
    Task<> LoadData();
    void ShowRoad(const MapWalk& walk);
    void UpdateProgress(const EventMapItem& map, bool isLast);
    void ResizeContentParent(std::size_t visibleCount);
    void OnMissionPressed(bool showDetail, int mapId, const EventMapMilestone& data, RectTransform& milestone);
    Task<> OnClaimMilestone(int userMilestoneId, int milestoneId);
    void HideDetail();
    void PutAway();

    Ref<ScrollRect> scrollRect;
    std::vector<Ref<EventType4MissionListItem>> listItems;
    std::vector<Ref<EventType4Path>> progressLineList;
    std::vector<Ref<Text>> chapterNames;
    Ref<Foundation::Button> exitButton, guideButton;
    Ref<Text> progress;
    Ref<Image> progressBar;
    Ref<EventType4MilestoneDetail> milestoneDetail;
    Ref<SceneObject> claimMilestoneVFX, fog;
    Ref<Foundation::Busy> loadingIndicator;
    /// The length of the whole road.
    float roadLength = 12242;

    int currentEventId = 0;
    // Numbers the loads, so that a late reply to an older one can't overwrite a newer road.
    RequestNumber loads;
    Foundation::Countdown nextMap;
    Foundation::ActionSlot claiming;
    Reading reading;
};

FOUNDATION_MENU("eventtype4mission", EventType4MissionController);
FOUNDATION_EXAMPLE(EventType4MissionController, 31);
ENGINE_SHEET(EventType4MissionController,
             "(exitButton #title'@header_eventtype4mission' _ [progress / progressBar]:640 guideButton) / _");

void EventType4MissionController::Fields(FieldList& f) {
    // Markers and paths have the same count, so one index means the same milestone in both lists.
    // Counted from 0, chapter c begins at index c * MilestonesOfChapter.
    constexpr int Chapters = 4, Milestones = Chapters * MilestonesOfChapter;
    MenuController::Fields(f);
    f("scrollRect", scrollRect)("progressLineList", progressLineList, Milestones);
    f("listItems", listItems, Milestones)("chapterNames", chapterNames, Chapters);
    f("exitButton", exitButton)
        .Child<EventTitle>("title")("guideButton", guideButton)("progress", progress)("progressBar", progressBar);
    f("claimMilestoneVFX", claimMilestoneVFX)("fog", fog)("milestoneDetail", milestoneDetail);
    f("loadingIndicator", loadingIndicator)("roadLength", roadLength);
}

// ---- A plain road ----

namespace {

// Begin is the room before the first milestone, Step the distance between neighbours, and End the
// room after the last, which the fog fills.
constexpr float Step = 380, Begin = 280, End = 500;

/// The road winds, so that the panel of a milestone finds room above or below it.
Vec2 PlaceOf(std::size_t milestone) {
    // The four heights repeat: milestone 0 lies at (280, -245), milestone 1 at (660, 135), and
    // milestone 5 at (2180, 135). The signs must alternate, since the detail panel opens upwards
    // or downwards by the sign.
    constexpr float Heights[] = {-245, 135, -265, 145};
    return {Begin + Step * static_cast<float>(milestone), Heights[milestone % std::size(Heights)]};
}

/// Places a widget at a point of the map, measured from the middle of the left edge.
void Place(RectTransform& rect, const Vec2& place, const Vec2& size) {
    rect.SetAnchors({0, 0.5f}, {0, 0.5f});
    rect.SetSizeDelta(size);
    rect.SetAnchoredPosition(place);
}

// A path is a straight bar, as long as the distance and turned towards its end. From (280, -245)
// to (660, 135) the way is (380, 380), which gives a length of about 537 and an angle of 45
// degrees.
void LayPath(EventType4Path& path, const Vec2& from, const Vec2& to) {
    constexpr float Width = 26;
    RectTransform& rect = *path.GetObject().GetRect();
    const Vec2 way = to - from;
    // The bar turns about its pivot, so the pivot must be its left end; about its centre, the bar
    // would no longer begin at the milestone.
    rect.SetPivot({0, 0.5f});
    Place(rect, from, {Length(way), Width});
    rect.SetLocalEuler({0, 0, std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>});
    path.fill->GetObject().GetRect()->Stretch();
    path.fill->SetSprite(FindLook("bar"));
    path.fill->SetColor(Palette::Accent);
    path.fill->SetTrackColor(Palette::Well);
}

}  // namespace

void EventType4MissionController::CompletePlainly() {
    scrollRect->GetObject().GetRect()->Stretch();
    scrollRect->SetHorizontal(true);
    scrollRect->SetVertical(false);
    SceneObject& content = scrollRect->GetContent()->GetObject();
    content.GetRect()->SetAnchors({0, 0}, {0, 1});
    content.GetRect()->SetPivot({0, 1});
    content.GetRect()->SetOffsets({0, 0}, {0, 0});
    scrollRect->Get<Image>()->SetAlpha(0);  // only there to take touches
    // The last marker's place plus End: 20 markers would give 280 + 19 * 380 + 500 = 8000. The
    // list must not be empty, or size() - 1 would wrap round to a huge index.
    roadLength = PlaceOf(listItems.size() - 1).x + End;

    // The first sibling lies at the back, so the order of the steps below is the order of the
    // layers: lands, paths, markers, names, fog, and the detail panel last.
    const auto add = [&content](SceneObject& part) { part.SetParent(&content, false); };
    const float chapterLength = roadLength / static_cast<float>(chapterNames.size());
    for (std::size_t i = 0; i < chapterNames.size(); ++i) {
        SceneObject& land = SceneObject::Create("land", &content);
        const float left = chapterLength * static_cast<float>(i);
        land.GetRect()->SetAnchors({0, 0}, {0, 1});
        // One unit wider than its share, so that neighbouring lands overlap and rounding leaves no
        // gap between them.
        land.GetRect()->SetOffsets({left, 0}, {left + chapterLength + 1, 0});
        auto& picture = land.Add<Image>();
        picture.SetSprite(ClientResourceManager::LoadSprite("menu/eventscenery", Format("Chapter{0}", i + 1)));
        picture.SetTakesTouches(false);
    }
    for (std::size_t i = 0; i < progressLineList.size(); ++i) {
        add(progressLineList[i]->GetObject());
        // The first path has no milestone before it and starts at the left edge, at middle height.
        // The test also keeps i - 1 from wrapping round.
        LayPath(*progressLineList[i], i == 0 ? Vec2{0, 0} : PlaceOf(i - 1), PlaceOf(i));
    }
    for (std::size_t i = 0; i < listItems.size(); ++i) {
        add(listItems[i]->GetObject());
        Place(*listItems[i]->GetObject().GetRect(), PlaceOf(i), {150, 150});
    }
    for (std::size_t i = 0; i < chapterNames.size(); ++i) {
        add(chapterNames[i]->GetObject());
        Place(*chapterNames[i]->GetObject().GetRect(), {PlaceOf(i * MilestonesOfChapter).x + 260, 340}, {760, 60});
        chapterNames[i]->SetFontSize(38);
        chapterNames[i]->SetBold(true);
        chapterNames[i]->SetAlignment(Alignment::MiddleCenter);
        chapterNames[i]->SetOutlineColor(Palette::Ground);
    }
    add(*fog);
    // Tied to the right edge of the content, the fog moves along when ResizeContentParent changes
    // the width.
    fog->GetRect()->SetAnchors({1, 0}, {1, 1});
    fog->GetRect()->SetOffsets({-End, 0}, {0, 0});
    fog->Add<Image>().SetSprite(ClientResourceManager::LoadSprite("menu/eventscenery", "Fog"));
    fog->Get<Image>()->SetTakesTouches(false);
    add(milestoneDetail->GetObject());
    claimMilestoneVFX->GetRect()->Stretch();
    claimMilestoneVFX->Add<SunRays>();
}

// ---- The screen ----

void EventType4MissionController::OnAwake() {
    scrollRect->GetObject().SetFirstSibling();  // behind all panels
    for (const auto& marker : listItems) {
        marker->MissionPressed.Add(this, &EventType4MissionController::OnMissionPressed);
    }
    exitButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    guideButton->ButtonUp.Add(this, [] { MenuManager::Show("eventtype4mapguide"); });
    milestoneDetail->ClaimRewardPressed.Add(this, [this](int userMilestoneId, int milestoneId) {
        // OnClaimMilestone takes the ids by value, so its coroutine has its own copies and doesn't
        // depend on the references captured here.
        claiming.Run([&] { return OnClaimMilestone(userMilestoneId, milestoneId); });
    });
    // Once the next map has begun, the data is read again, so that progress can take the place of
    // the countdown. Nobody waits for the result here.
    nextMap.Ended.Add(this, [this] { Forget(reading.Again()); });
    // An empty walk hides the markers and paths. LoadData takes the inactive first marker as the
    // sign that nothing is loaded yet and asks for the busy indicator.
    ShowRoad({});  // until the map is loaded
    progressBar->SetFillAmount(0);
}

void EventType4MissionController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // Opened without an id, the screen stays with the event it had before.
    currentEventId = data.GetOr(0, currentEventId);
    PutAway();
    scrollRect->SetHorizontalPosition(0);
    reading.Begin(GetShowing(), [this] { return LoadData(); });
}

void EventType4MissionController::Back(const std::string& path) {
    if (!milestoneDetail->GetObject().IsSelfActive()) {
        MenuManager::Close(path);
    } else {
        HideDetail();
    }
}

void EventType4MissionController::HideDetail() {
    milestoneDetail->GetObject().SetActive(false);
    // The markers are reset together with the panel, because ShowRoad asks them IsOpened() to
    // decide whether the panel is to be refilled.
    for (const auto& marker : listItems) marker->ResetState();
}

void EventType4MissionController::PutAway() {
    nextMap.Stop();
    claimMilestoneVFX->SetActive(false);
    HideDetail();
}

Task<> EventType4MissionController::LoadData() {
    const auto load = loads.Next();
    const auto showing = GetShowing();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !listItems.front()->GetObject().IsSelfActive());
    const auto map = co_await SessionData::GetEventMap(currentEventId);
    // A failed request, a newer load or an ended showing stops here, before the road is touched
    // and before reading.End().
    if (!map || !load.IsLatest() || showing.IsCanceled()) co_return;
    const MapWalk walk = WalkMap(*map, DateTime::UtcNow());
    ShowRoad(walk);
    reading.End();
    // The last chapter is recognised by its address, so walk.current must point into the map's own
    // list and not at a copy. Testing it first also keeps rbegin() from being read when there is
    // no current chapter.
    if (walk.current) UpdateProgress(*walk.current, walk.current == &*map->map_list().rbegin());
}

void EventType4MissionController::ShowRoad(const MapWalk& walk) {
    // Steps beyond the number of markers or paths are left out, so the index below is valid in the
    // three lists.
    const std::size_t count = std::min({walk.steps.size(), listItems.size(), progressLineList.size()});
    for (std::size_t i = 0; i < listItems.size(); ++i) listItems[i]->GetObject().SetActive(i < count);
    for (std::size_t i = 0; i < progressLineList.size(); ++i) progressLineList[i]->GetObject().SetActive(i < count);
    for (std::size_t i = 0; i < count; ++i) {
        const MapWalk::Step& step = walk.steps[i];
        listItems[i]->SetData(step.chapter->map_id(), *step.milestone);
        listItems[i]->SwitchMissionState(step.isPreviousDone);
        // A panel that is open during a reload gets the new data too; otherwise it would go on
        // showing the old state beside a fresh marker.
        if (listItems[i]->IsOpened()) milestoneDetail->SetData(step.chapter->map_id(), *step.milestone);
        progressLineList[i]->SetFill(step.progress, step.target);
    }
    for (std::size_t i = 0; i < chapterNames.size(); ++i) {
        const int chapter = int(i) + 1;
        // A chapter's name appears together with its first milestone: the third name, i = 2, needs
        // more than 2 * MilestonesOfChapter visible steps.
        chapterNames[i]->GetObject().SetActive(i * MilestonesOfChapter < count);
        chapterNames[i]->SetText(
            Format("{0} {1} : {2}", GetLocalizedValue("eventtype4_chapter"), chapter,
                   LocalizedData::GetEventType4MapString(EventType4MapId(chapter), LocalizedMissionParameter::Name)));
    }
    ResizeContentParent(count);
}

void EventType4MissionController::UpdateProgress(const EventMapItem& map, bool isLast) {
    // Three cases follow: a chapter that hasn't begun shows a countdown and a full bar, a finished
    // last chapter shows that the event is cleared, and otherwise the bar shows the way to the
    // next milestone.
    const DateTime start(map.start_date());
    if (start > DateTime::UtcNow()) {
        progressBar->SetFillAmount(1);
        nextMap.Start(start, Foundation::Countdown::Step::Minute, [this](TimeSpan left) {
            progress->SetText(Fill(GetLocalizedValue("eventtype4_nextmapnotif"),
                                   {{"[DAY]", left.Days()}, {"[HOUR]", left.Hours()}, {"[MINUTES]", left.Minutes()}}));
        });
        return;
    }
    // A countdown from an earlier load would otherwise go on writing over the progress text.
    nextMap.Stop();
    if (isLast && map.progress() >= map.max_energy()) {
        progress->SetText(GetLocalizedValue("eventtype4_eventclear"));
        progressBar->SetFillAmount(1);
        return;
    }
    int reached = 0;
    for (const auto& milestone : map.milestone()) {
        // Progress is counted from the milestone before. With targets 10, 30 and 60 and a progress
        // of 45, the first two are passed, reached is 30, and the text reads 15/30 with the bar at
        // half. A progress of exactly 30 still belongs to the second and reads 20/20.
        if (milestone.target_energy() >= map.progress()) {
            const int gained = map.progress() - reached, wanted = milestone.target_energy() - reached;
            progress->SetText(Fill(GetLocalizedValue("eventtype4_currentprogress"),
                                   {{"[PROGRESS]", Format("{0}/{1}", gained, wanted)}}));
            // A first milestone with target 0 gives 0 of 0 at progress 0, and the test avoids the
            // division by zero.
            progressBar->SetFillAmount(wanted > 0 ? float(gained) / float(wanted) : 0);
            return;
        }
        reached = milestone.target_energy();
    }
}

void EventType4MissionController::ResizeContentParent(std::size_t visibleCount) {
    const float screenLength = scrollRect->GetViewport()->GetWidth();
    const float seen =
        visibleCount == 0 ? 0 : listItems[visibleCount - 1]->GetObject().GetRect()->GetAnchoredPosition().x + End;
    // The content is at least as wide as the screen, so a short road still fills it. On a screen
    // of 1920, three visible milestones need 1540 and get 1920, while ten get 4200. The upper
    // limit takes the larger of screen and road because std::clamp needs its low bound not to
    // exceed its high one.
    scrollRect->GetContent()->SetWidth(std::clamp(seen, screenLength, std::max(screenLength, roadLength)));
    // The fog hides what lies ahead and goes away once the last milestone is visible and the seen
    // length reaches the whole road.
    fog->SetActive(seen < roadLength);
}

void EventType4MissionController::OnMissionPressed(bool showDetail, int mapId, const EventMapMilestone& data,
                                                   RectTransform& milestone) {
    for (const auto& marker : listItems) {
        // The pressed marker is known by the address of its rect and keeps its state; the others
        // are reset, so that at most one counts as open.
        if (marker->GetObject().GetRect() != &milestone) marker->ResetState();
    }
    milestoneDetail->GetObject().SetActive(showDetail);
    if (!showDetail) return;
    milestoneDetail->SetData(mapId, data);
    milestoneDetail->SetParent(milestone);
}

// ---- Rewards ----

Task<> EventType4MissionController::OnClaimMilestone(int userMilestoneId, int milestoneId) {
    const auto reply = co_await loadingIndicator->During(
        SessionData::ClaimEventMapMilestone(currentEventId, userMilestoneId, milestoneId));
    // Without a reply the panel stays open, and neither fanfare nor winnings are shown.
    if (!reply) co_return co_await reading.Ended();
    HideDetail();
    const PlayingId fanfare = Sound::Post(AudioEvent::Menu::EventType4::ItemRewardFanfare, GetObject());
    claimMilestoneVFX->SetActive(true);
    // Runs however the coroutine ends. The screen may be gone by then, so it is held as a Ref and
    // tested, while the fanfare is stopped in either case.
    const ScopeGuard end([self = Ref(this), fanfare] {
        Sound::Stop(fanfare);
        if (self) self->claimMilestoneVFX->SetActive(false);
    });
    // The new reading is asked for before the winnings and awaited after them, so the road can be
    // refreshed behind them, and the claim isn't finished until that is done.
    const auto known = reading.Again();
    co_await ShowWinnings(ToItems(reply->item_list()), DataCollection::ClearEventMission);
    co_await known;
}

}  // namespace Menu::Events
