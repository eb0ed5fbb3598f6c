/*
 * Shows one day of the week as a card whose reward stays behind a mystery picture until it is
 * claimed. SetRewardData puts the card into a resting state: waiting, picked or missed. A claim
 * plays ShowReward and then ConfirmClaim, in that order, since the second stamps the item that the
 * first has uncovered. Both drive their tweens through the one `sequence`, and each kills what ran
 * there before. OnClosed hides the mystery picture, which the next SetRewardData brings back for
 * days not yet picked.
 */
#include "menu/rewards/daily/DailyLoginStampListItem.h"

#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/Wait.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/DailyServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using Indicator = DailyLoginIndicator;

ENGINE_COMPONENT(DailyLoginStampListItem);
ENGINE_SHEET(DailyLoginStampListItem,
             "250x400 (unstampedTodayParent+stampedTodayParent):44 / #dateText:60 /"
             "_ / (lightIcon+itemIcon+mysteryIconSkeleton):180 / _ / _:24");

void DailyLoginStampListItem::Fields(FieldList& f) {
    f("dateText", dateText)("lightIcon", lightIcon)("itemIcon", itemIcon)("mysteryIconSkeleton", mysteryIconSkeleton);
    f("stampIconMissed", stampIconMissed)("stampIconPicked", stampIconPicked)("todayIndicator", todayIndicator);
    f("unstampedTodayParent", unstampedTodayParent)("stampedTodayParent", stampedTodayParent);
    // A template may come without the frame, which is why todayFrame is tested before each use
    // outside CompletePlainly.
    f.Optional("todayFrame", todayFrame).Optional("showRewardDuration", showRewardDuration);
}

/// Today has a frame, and a sign above it that says so.
void DailyLoginStampListItem::CompletePlainly() {
    constexpr Vec2 Sign{150, 44}, StampPlace{0.72f, 0.2f}, StampSize{110, 110};
    constexpr float Letters = 27, Tilt = 12;
    todayIndicator->GetRect()->SetSizeDelta(Sign);
    auto& ground = todayIndicator->Add<Image>();
    ground.SetSprite(FindLook("bar"));
    ground.SetColor(Palette::Accent);
    SceneObject& label = SceneObject::Create("Label", todayIndicator.Get());
    label.GetRect()->Stretch();
    auto& text = label.Add<Text>();
    text.SetFontSize(Letters);
    text.SetBold(true);
    text.SetAlignment(Alignment::MiddleCenter);
    text.SetColor(Palette::OnAccent);
    // May be unset, in which case the sign keeps its coloured ground but gets no words.
    if (giveWords) giveWords(text, "dailylogin_today");

    todayFrame = &SceneObject::Create("todayFrame", &GetObject());
    todayFrame->GetRect()->Stretch();
    auto& frame = todayFrame->Add<Image>();
    frame.SetSprite(FindLook("chosen"));
    // The frame covers the whole card, so it must not catch touches. As first sibling it is drawn
    // behind the rest.
    frame.SetTakesTouches(false);
    todayFrame->SetFirstSibling();

    for (const auto& stamp : {stampIconPicked, stampIconMissed}) {
        RectTransform& rect = *stamp->GetObject().GetRect();
        rect.SetAnchors(StampPlace, StampPlace);
        rect.SetSizeDelta(StampSize);
        rect.SetLocalEuler({0, 0, Tilt});
    }
}

void DailyLoginStampListItem::OnCreated() {
    const auto picture = [](const char* name) {
        return Client::ClientResourceManager::LoadSprite("asset/ui/dailylogin", name);
    };
    // A picture that the template brought along is kept; one is loaded just where none is set. The
    // mystery picture is set in either case.
    if (!lightIcon->GetSprite()) lightIcon->SetSprite(picture("Light"));
    if (!stampIconPicked->GetSprite()) stampIconPicked->SetSprite(picture("Picked"));
    if (!stampIconMissed->GetSprite()) stampIconMissed->SetSprite(picture("Missed"));
    mysteryIconSkeleton->SetPicture(picture("Mystery"));
    for (const auto& image : {lightIcon, stampIconPicked, stampIconMissed}) image->SetEnabled(false);
    itemIcon->Hide();
    todayIndicator->SetActive(false);
    if (todayFrame) todayFrame->SetActive(false);
}

void DailyLoginStampListItem::SetRewardData(const trivanta::services::daily::model::DailyLoginReward& reward, int date,
                                            bool isToday, Indicator indicator) {
    const bool isPicked = indicator == Indicator::Picked;
    dateText->SetText(std::to_string(date));
    itemIcon->SetData(Client::ItemType(reward.item_type()), reward.item_id());
    // A picked day shows its item at once. For the others it stays hidden until ShowReward
    // uncovers it.
    itemIcon->GetObject().SetActive(isPicked);
    lightIcon->SetEnabled(false);
    stampIconPicked->SetEnabled(isPicked);
    stampIconMissed->SetEnabled(indicator == Indicator::Missed);
    // Picked and Missed both count as stamped here, so the sign for today has one place on a
    // stamped card and another on an unstamped one.
    const auto& place = indicator == Indicator::None ? unstampedTodayParent : stampedTodayParent;
    todayIndicator->SetParent(place.Get(), false);
    todayIndicator->SetActive(isToday);
    if (todayFrame) todayFrame->SetActive(isToday);
    // Just the day that can be claimed now moves. Missed and coming days get the empty name and
    // stand still.
    const bool isWaiting = isToday && indicator == Indicator::None;
    SetSkeletonAnimation(isWaiting ? "Idle.Animation" : "", true);
    mysteryIconSkeleton->SetEnabled(!isPicked);
}

void DailyLoginStampListItem::SetSkeletonAnimation(const std::string& animationName, bool isLoop) {
    if (!animationName.empty()) {
        mysteryIconSkeleton->SetAnimation(0, animationName, isLoop);
        return;
    }
    // Clearing the track stops the animation but leaves the picture in the pose it had reached, so
    // the pose is reset as well.
    mysteryIconSkeleton->ClearTrack(0);
    mysteryIconSkeleton->SetToSetupPose();
}

// ---- A reward is claimed ----

Task<void> DailyLoginStampListItem::ShowReward() {
    constexpr float Pause = 0.3f, LightSize = 1.8f, LightTurn = 60, Growth = 0.5f, Rest = 0.7f;
    SetSkeletonAnimation("", false);
    Sound::Post("Play_Daily_Login", GetObject());
    co_await GameSeconds(Pause);
    mysteryIconSkeleton->SetEnabled(false);
    // Both start at no size before they are made visible, or they would flash up at full size
    // before the tweens take hold.
    lightIcon->GetTransform().SetLocalScale(Vec3{0, 0, 1});
    itemIcon->GetTransform().SetLocalScale(Vec3{0, 0, 1});
    sequence.Kill();
    sequence = Sequence();
    sequence.Append(TweenScale(lightIcon, Vec3{LightSize, LightSize, 1}, showRewardDuration).SetEase(Ease::OutBack));
    // Turns without end, so this sequence doesn't finish by itself. It runs until ConfirmClaim,
    // the next ShowReward or OnDestroyed kills it.
    sequence.Join(TweenRotation(lightIcon, 360, LightTurn).SetEase(Ease::Linear).SetLoops(Tween::Endless));
    // The item begins to grow when the light has reached its size. With a showRewardDuration of
    // 0.3 that is after 0.3 seconds, just when the wait below ends and the item is shown.
    sequence.Insert(showRewardDuration, TweenScale(itemIcon, Vec3{1, 1, 1}, Growth).SetEase(Ease::InOutExpo));
    lightIcon->SetEnabled(true);
    co_await GameSeconds(showRewardDuration);
    itemIcon->Show();
    // Leaves time for the growth: of the 1.0 second that 0.3 and 0.7 make, the item grows for 0.5
    // and then rests for 0.5.
    co_await GameSeconds(showRewardDuration + Rest);
}

Task<void> DailyLoginStampListItem::ConfirmClaim() {
    constexpr float Pause = 0.25f, Appearing = 0.2f, Size = 1.5f, Pressing = 0.5f, Rest = 1;
    todayIndicator->SetActive(false);
    mysteryIconSkeleton->SetEnabled(false);
    lightIcon->SetEnabled(false);
    // Made transparent before it is enabled, so that the stamp fades in rather than appearing at
    // once.
    stampIconPicked->SetColor({1, 1, 1, 0});
    co_await GameSeconds(Pause);
    stampIconPicked->GetTransform().SetLocalScale(Vec3{Size, Size, 1});
    // Also ends the endless turning of the light that ShowReward began.
    sequence.Kill();
    sequence = Sequence();
    sequence.Append(TweenColor(stampIconPicked, {1, 1, 1, 1}, Appearing).SetEase(Ease::Linear));
    // The stamp comes down from 1.5 times its size to its own in 0.5 seconds, and is fully visible
    // after 0.2. The wait of one second covers both and leaves it still for the other half.
    sequence.Join(TweenScale(stampIconPicked, Vec3{1, 1, 1}, Pressing).SetEase(Ease::InOutExpo));
    stampIconPicked->SetEnabled(true);
    Sound::Post("Play_Daily_Login_Stamp", GetObject());
    co_await GameSeconds(Rest);
    sequence.Kill();
}

}  // namespace Menu::Rewards
