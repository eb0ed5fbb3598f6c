#include "menu/events/EventComic.h"

#include "client/ClientResourceManager.h"
#include "client/SceneSounds.h"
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

void ChangeMusic(const std::string& name) {
    if (auto* music = Scenes::FindFirst<Client::BGM>()) music->ChangeBGM(name);
}

}  // namespace

void EventComic::Fields(FieldList& f) {
    f.Beside<Canvas>()("comicSkeletonGraphic", comicSkeletonGraphic).Optional("caption", caption);
}

/// The sun goes down, and a hero comes forward.
void EventComic::CompletePlainly() {
    constexpr float Length = 5;
    GetObject().GetRect()->Stretch();
    Get<Canvas>()->SetOverridesSorting(true);
    Get<Canvas>()->SetSortingOrder(Foundation::CanvasOrder::AboveModels);

    SceneObject& land = SceneObject::Create("land", &GetObject());
    land.GetRect()->SetAnchors({0.5f, 0}, {0.5f, 1});
    land.GetRect()->SetSizeDelta({3000, 0});
    land.Add<Image>().SetSprite(Client::ClientResourceManager::LoadSprite("menu/eventscenery", "Evening"));
    land.SetFirstSibling();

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
    ChangeMusic(story.music);
    Sound::Post(story.sound, GetObject());
    StoredSettings().SetInt(story.key, 1);
    StoredSettings().Save();
    if (caption) {
        comicSkeletonGraphic->SetPicture(story.hero);
        caption->SetText(story.words);
    }
    SetSeen(true);
    if (!comicSkeletonGraphic->IsReady()) comicSkeletonGraphic->Initialize(true);
    comicSkeletonGraphic->ClearTracks();
    comicSkeletonGraphic->SetToSetupPose();
    comicSkeletonGraphic->SetAnimation(0, Animation, false);
    co_await comicSkeletonGraphic->End();
}

void EventComic::Stop() {
    if (!std::exchange(isPlaying, false)) return;
    comicSkeletonGraphic->ClearTracks();
    SetSeen(false);
    ChangeMusic("");
}

void EventComic::SetSeen(bool isSeen) {
    Get<Canvas>()->SetEnabled(isSeen);
    comicSkeletonGraphic->SetEnabled(isSeen);
}

}  // namespace Menu::Events
