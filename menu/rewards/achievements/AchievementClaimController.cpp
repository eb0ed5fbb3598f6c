// `AchievementClaimController`: celebrates an achievement with a medal in turning light. A touch shows the reward.
//
//     MenuManager::Show("achievementclaim", {AchievementTier{id, rewards}});
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/animation/Tween.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/ScopeGuard.h"
#include "engine/core/Wait.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/SheetLayout.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/TierStars.h"
#include "menu/rewards/achievements/AchievementTier.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;

/// The banner of a tier with its stars, its badge and its name.
class AchievementMedal : public Component, public IPlainTemplate {
public:
    void Show(Client::AchievementId id);
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

private:
    Ref<Image> bannerImage, badgeIcon;
    // Element 0 belongs to tier 1. The list may be empty.
    std::vector<SpriteRef> bannerSpriteList;
    Ref<TierStars> starsList;
    Ref<Text> nameText;
};

// The screen runs in three stages. OnShow hides the parts and starts PlayOpening, which brings
// them in one after another and sets waitsForTouch at its end. The first touch or Back after that
// goes through GoOn to ShowRewardPopup, which waits until the rewards have been shown and then for
// PlayClosing, whose guard closes the screen. The endless tweens run on until OnClosed kills them.
class AchievementClaimController : public Foundation::MenuController,
                                   public Foundation::IBackOverride,
                                   public IPlainTemplate,
                                   public IPlainScreen {
public:
    /// The same as a touch.
    void Back(const std::string&) override { GoOn(); }
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Task<void> PlayOpening();
    void GoOn();
    /// Shows the reward, and then closes the screen.
    Task<void> ShowRewardPopup();
    Task<void> PlayClosing();
    void ShineForEver();
    void EnableLightObjects(bool on);

    Ref<AchievementMedal> achievementMedal;
    Ref<SkeletonGraphic> skeletonGraphic;
    Ref<Image> starObject, glowObject;
    std::vector<Ref<Image>> lightObjects;
    Ref<SceneObject> rays;
    Ref<Text> tapAnywhereText;
    Ref<Foundation::Button> showRewardButton;
    // Kept from OnShow, as the rewards are needed only after the touch.
    std::vector<Client::QuantitativeItem> currRewardItems;
    // The first serves the growth at the opening and later the fading at the end; the other two
    // turn and pulse the lights without end.
    Sequence sequence, sequenceLoopRestart, sequenceLoopYoyo;
    Tween tweener;
    // True from the end of the opening until the first touch or the closing.
    bool waitsForTouch = false;
};

ENGINE_COMPONENT(AchievementMedal);
ENGINE_SHEET(AchievementMedal, "620x620 _ / badgeIcon:300 / _:44 / #nameText / starsList / _:30");
FOUNDATION_MENU("achievementclaim", AchievementClaimController);
FOUNDATION_EXAMPLE(AchievementClaimController, AchievementTier{AchievementId::ACV0102, {{ItemType::Currency, 1, 500}}});
ENGINE_SHEET(AchievementClaimController,
             "_ / (rays:620+lightObjects0:420+lightObjects1:420+glowObject:420+starObject:420+skeletonGraphic:240+"
             "achievementMedal):620 / _ tapAnywhereText'@achievement_tapanywhere' _ / _");

// ---- The medal ----

void AchievementMedal::Fields(FieldList& f) {
    f("badgeIcon", badgeIcon)("nameText", nameText)("starsList", starsList);
    f.Optional("bannerImage", bannerImage).Optional("bannerSpriteList", bannerSpriteList);
}

/// The medal has no background that could hide the light, and an outline that keeps the name readable.
void AchievementMedal::CompletePlainly() {
    GetObject().Add<Image>().SetColor({0, 0, 0, 0});
    nameText->SetColor(Palette::Text);
    nameText->SetOutlineColor(Palette::Ground);
}

void AchievementMedal::Show(AchievementId id) {
    // The tier decides both the number of stars and the banner.
    const int tier = TierOf(id);
    starsList->Show(tier);
    badgeIcon->SetSprite(ClientResourceManager::LoadAchievementIconSprite(id));
    nameText->SetText(LocalizedData::GetAchievementString(id, LocalizedParameter::Name));
    // Tier 1 takes element 0. List and image are both optional, so the banner is set only if both
    // are there.
    const SpriteRef* const banner = AtOrNone(bannerSpriteList, tier - 1);
    if (banner && bannerImage) bannerImage->SetSprite(*banner);
}

// ---- The screen ----

void AchievementClaimController::Fields(FieldList& f) {
    constexpr int Lights = 2;
    MenuController::Fields(f);
    f("lightObjects", lightObjects, Lights)("glowObject", glowObject)("starObject", starObject);
    f("skeletonGraphic", skeletonGraphic)("achievementMedal", achievementMedal)("tapAnywhereText", tapAnywhereText);
    f("showRewardButton", showRewardButton).Optional("rays", rays);
}

void AchievementClaimController::CompletePlainly() {
    rays = &SceneObject::Create("rays", &GetObject());
    rays->Add<SunRays>();
    // Puts the rays before the other children, behind the medal and the lights.
    rays->SetFirstSibling();
    // The button fills its parent and has an alpha of 0, so a touch anywhere counts and nothing of
    // it is seen.
    showRewardButton->GetObject().GetRect()->Stretch();
    showRewardButton->Get<Image>()->SetColor({1, 1, 1, 0});
    skeletonGraphic->SetPicture(FindIcon("trophy"));
    skeletonGraphic->SetColor(Palette::Accent);
}

void AchievementClaimController::OnAwake() {
    const SpriteRef light = ClientResourceManager::LoadSprite("asset/ui/dailylogin", "Light");
    for (const auto& image : {lightObjects[0], lightObjects[1], glowObject, starObject}) {
        // An image keeps a sprite of its own unless the screen has a SheetLayout; then all four
        // get the light.
        if (!image->GetSprite() || Get<SheetLayout>()) image->SetSprite(light);
    }
    showRewardButton->ButtonUp.Add(this, &AchievementClaimController::GoOn);
}

// The exchange clears the flag as it reads it, so a second touch, or Back right after a touch,
// can't show the rewards twice. Before the opening has ended, both do nothing.
void AchievementClaimController::GoOn() {
    if (std::exchange(waitsForTouch, false)) Forget(ShowRewardPopup());
}

void AchievementClaimController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // The screen must be shown with an AchievementTier as its first value.
    const auto& achievement = data.Get<AchievementTier>(0);
    currRewardItems = achievement.rewards;
    achievementMedal->Show(achievement.id);
    // What an earlier showing left visible is hidden here, before PlayOpening reveals it step by
    // step.
    tapAnywhereText->GetObject().SetActive(false);
    skeletonGraphic->GetObject().SetActive(false);
    achievementMedal->GetObject().SetActive(false);
    EnableLightObjects(false);
    waitsForTouch = false;
    Forget(PlayOpening());
}

// Two of the sequences and the blinking text have no end of their own, so they must be killed
// here. With the flag cleared, a late touch does nothing.
void AchievementClaimController::OnClosed(const std::string&) {
    waitsForTouch = false;
    sequence.Kill();
    sequenceLoopRestart.Kill();
    sequenceLoopYoyo.Kill();
    tweener.Kill();
}

void AchievementClaimController::EnableLightObjects(bool on) {
    if (rays) rays->SetActive(on);
    for (const auto& image : {starObject, glowObject, lightObjects[0], lightObjects[1]}) {
        image->GetObject().SetActive(on);
        // PlayClosing fades these images to an alpha of 0; without the default colour they would
        // stay unseen at the next showing.
        if (on) image->SetColor({});
    }
}

// Takes about 2.5 seconds of game time: the skeleton starts at 0.5, the sound at 0.7, medal and
// lights at 1.5, and the text at 2.5. The waits carry the token of this showing.
Task<void> AchievementClaimController::PlayOpening() {
    constexpr float Large = 1.5f, Growth = 0.5f;
    const CancelToken showing = GetShowing();
    co_await GameSeconds(0.5, showing);
    skeletonGraphic->GetObject().SetActive(true);
    skeletonGraphic->SetAnimation(0, "opening", false);
    co_await GameSeconds(0.2, showing);
    Sound::Post("Play_Animation_Achievement", GetObject());
    co_await GameSeconds(0.8, showing);
    achievementMedal->GetObject().SetActive(true);
    // Starts at 0 because the tween below grows it to 1.
    achievementMedal->GetTransform().SetLocalScale(0);
    EnableLightObjects(true);
    // The sequence also holds the fading of an earlier closing, so it is ended before a new one
    // takes its place.
    sequence.Kill();
    sequence = Sequence();
    // lightObjects[0] grows to 1.5 and the others to 1. ShineForEver relies on these sizes as the
    // start of its pulse.
    for (const auto& [image, size] :
         {std::pair(starObject, 1.0f), {glowObject, 1.0f}, {lightObjects[0], Large}, {lightObjects[1], 1.0f}}) {
        image->GetTransform().SetLocalScale(Vec3{0, 0, 1});
        sequence.Join(TweenScale(image, Vec3{size, size, 1}, Growth).SetEase(Ease::Linear));
    }
    // OutBack lets the medal grow a little past its size and settle, while the lights grow evenly.
    sequence.Join(TweenScale(achievementMedal, 1, Growth).SetEase(Ease::OutBack));
    skeletonGraphic->SetAnimation(0, "idle", true);
    ShineForEver();
    co_await GameSeconds(1, showing);
    tapAnywhereText->GetObject().SetActive(true);
    tapAnywhereText->SetAlpha(0);
    // One second up to full alpha and one second back, again and again.
    tweener = TweenAlpha(tapAnywhereText, 1, 1).SetEase(Ease::Linear).SetLoops(Tween::Endless, Loops::Yoyo);
    // Set last, so a touch can't cut the opening short.
    waitsForTouch = true;
}

void AchievementClaimController::ShineForEver() {
    constexpr float Turn = 60, Pulse = 2, Large = 1.5f, Growth = 0.5f;
    sequenceLoopRestart.Kill();
    sequenceLoopRestart = Sequence();
    // A turn takes 60 seconds, which is 6 degrees a second, the star one way and the two lights
    // the other. A full 360 degrees ends where it began, so the restart shows no jump.
    for (const auto& [image, angle] :
         {std::pair(starObject, 360.0f), {lightObjects[0], -360.0f}, {lightObjects[1], -360.0f}}) {
        image->GetTransform().SetLocalEuler({0, 0, 0});
        sequenceLoopRestart.Join(TweenRotation(image, angle, Turn).SetEase(Ease::Linear));
    }
    sequenceLoopRestart.SetLoops(Tween::Endless);
    sequenceLoopYoyo.Kill();
    sequenceLoopYoyo = Sequence();
    // lightObjects[0] shrinks from 1.5 to 1 while lightObjects[1] grows from 1 to 1.5, so one is
    // large when the other is small. The star only turns.
    for (const auto& [image, size] :
         {std::pair(glowObject, Large), {lightObjects[0], 1.0f}, {lightObjects[1], Large}}) {
        sequenceLoopYoyo.Join(TweenScale(image, Vec3{size, size, 1}, Pulse).SetEase(Ease::Linear));
    }
    // Must not be shorter than Growth in PlayOpening, or two tweens would set the scale of the
    // same image at once.
    sequenceLoopYoyo.SetDelay(Growth);  // when they have grown
    sequenceLoopYoyo.SetLoops(Tween::Endless, Loops::Yoyo);
}

// Text and blinking end first, as a touch has no more effect. The closing begins only when
// ShowRewards has ended.
Task<void> AchievementClaimController::ShowRewardPopup() {
    tapAnywhereText->GetObject().SetActive(false);
    tweener.Kill();
    co_await ShowRewards(currRewardItems, DataCollection::ClaimAchievement);
    co_await PlayClosing();
}

Task<void> AchievementClaimController::PlayClosing() {
    constexpr float Fading = 1;
    const CancelToken showing = GetShowing();
    // Made before the first wait, so the screen is closed however this task ends. The Ref lets the
    // guard notice that the controller itself is gone.
    const Engine::ScopeGuard end([self = Ref(this)] {  // also when another screen has come above it
        if (self) Foundation::MenuManager::Close(self->GetPath());
    });
    sequence.Kill();
    sequence = Sequence();
    // Only alpha is tweened here, so the turning and pulsing can go on during the fade.
    for (const auto& image : {starObject, glowObject, lightObjects[0], lightObjects[1]}) {
        sequence.Join(TweenAlpha(image, 0, Fading).SetEase(Ease::Linear));
    }
    co_await GameSeconds(0.5, showing);
    Sound::Post("Play_Animation_Achievement_Outro", GetObject());
    skeletonGraphic->SetAnimation(0, "closing", false);
    co_await GameSeconds(0.5, showing);
    // One second has passed, the length of Fading, so the lights are switched off when they can no
    // longer be seen. Half a second later the guard closes the screen.
    EnableLightObjects(false);
    achievementMedal->GetObject().SetActive(false);
    skeletonGraphic->GetObject().SetActive(false);
    co_await GameSeconds(0.5, showing);
}

}  // namespace Menu::Rewards
