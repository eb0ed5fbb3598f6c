#include "menu/events/EventComic.h"

#include "client/SceneSounds.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/ScopeGuard.h"
#include "engine/device/StoredValues.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Palette.h"
#include "foundation/CanvasOrder.h"

namespace Menu::Events {

using namespace Engine;

ENGINE_COMPONENT(EventComic);

namespace {

constexpr char Animation[] = "animation";
constexpr float LowVolume = 40;

float GetMusicVolume() { return Client::PersistentLocalData::Settings().bgmVolume; }

void ChangeMusic(const std::string& name) {
    if (auto* music = Scenes::FindFirst<Client::BGM>()) music->ChangeBGM(name);
}

}  // namespace

void EventComic::Fields(FieldList& f) {
    f.Beside<Canvas>()("comicSkeletonGraphic", comicSkeletonGraphic)
        .Optional("land", land)
        .Optional("caption", caption);
}

/// The sun goes down, and a hero comes forward.
void EventComic::CompletePlainly() {
    constexpr float Length = 5;
    GetObject().GetRect()->Stretch();
    Get<Canvas>()->SetOverridesSorting(true);
    Get<Canvas>()->SetSortingOrder(Foundation::CanvasOrder::AboveModels);

    SceneObject& behind = SceneObject::Create("land", &GetObject());
    behind.GetRect()->SetAnchors({0.5f, 0}, {0.5f, 1});
    behind.GetRect()->SetSizeDelta({3000, 0});
    behind.SetFirstSibling();
    land = &behind.Add<Image>();

    RectTransform& figure = *comicSkeletonGraphic->GetObject().GetRect();
    figure.SetAnchors({0.5f, 0.28f}, {0.5f, 0.95f});
    figure.SetSizeDelta({800, 0});
    comicSkeletonGraphic->SetAnimations({{Animation, Length}});

    caption = &SceneObject::Create("caption", &GetObject()).Add<Text>();
    RectTransform& words = *caption->GetObject().GetRect();
    words.SetAnchors({0.2f, 0.06f}, {0.8f, 0.26f});
    words.SetSizeDelta({0, 0});
    caption->SetFontSize(38);
    caption->SetColor(Palette::Text);
    caption->SetAlignment(Alignment::MiddleCenter);
    caption->SetOutlineColor(Palette::Ground);
}

bool EventComic::WasSeen(const std::string& key) { return StoredSettings().GetInt(key) == 1; }

Task<> EventComic::Play(Story story) {
    if (isPlaying) co_return;
    isPlaying = true;
    const ScopeGuard end([self = Ref(this)] {
        if (self) self->Stop();
    });
    music = story.music;
    music.empty() ? FadeMusic(GetMusicVolume(), std::min(GetMusicVolume(), LowVolume)) : ChangeMusic(music);
    Sound::Post(story.sound, GetObject());
    StoredSettings().SetInt(story.key, 1);
    StoredSettings().Save();
    if (caption) {
        land->SetSprite(story.land);
        comicSkeletonGraphic->SetPicture(story.hero);
        caption->SetText(story.words);
    }
    SetSeen(true);
    if (!comicSkeletonGraphic->IsReady()) comicSkeletonGraphic->Initialize(true);
    comicSkeletonGraphic->ClearTracks();
    comicSkeletonGraphic->SetToSetupPose();
    constexpr float UsualLength = 22;
    const float length = comicSkeletonGraphic->SetAnimation(0, Animation, false);
    co_await GameSeconds(length > 0 ? length : UsualLength);
}

void EventComic::Stop() {
    if (!std::exchange(isPlaying, false)) return;
    comicSkeletonGraphic->ClearTracks();
    SetSeen(false);
    music.empty() ? FadeMusic(std::min(GetMusicVolume(), LowVolume), GetMusicVolume()) : ChangeMusic("");
}

void EventComic::FadeMusic(float from, float to) {
    constexpr float Length = 1;
    musicFade.Kill();
    if (!Client::PersistentLocalData::Settings().bgm) return;
    musicFade = TweenNumber(this, from, to, Length, [](float volume) { Sound::SetParameter("BGM", volume); });
}

void EventComic::SetSeen(bool isSeen) {
    Get<Canvas>()->SetEnabled(isSeen);
    comicSkeletonGraphic->SetEnabled(isSeen);
}

}  // namespace Menu::Events
