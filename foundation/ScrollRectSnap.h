// `ScrollRectSnap`: makes the scroll view beside it a pager: let go, it glides to the nearest page.
// `CheckpointScrollBar`: the dots below it, one for each page.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"

namespace Foundation {

class CheckpointScrollBar : public Engine::Component, public Engine::IPlainParts {
public:
    /// Dots along the lower edge of a pager that has none.
    static CheckpointScrollBar& AddPlainly(Engine::SceneObject& pager);

    void CreatePoints(int count);
    void ClearPoint();
    void SelectPoint(float floatIndex);

    void PlaceParts() override;
    void Fields(Engine::FieldList& f) override { f("firstPointImage", firstPointImage).Optional("sprites", sprites); }

private:
    static constexpr float Side = 16;
    /// The pictures of a plain dot and of the selected one. Without them the plain one is paler.
    std::vector<Engine::SpriteRef> sprites;
    Engine::Ref<Engine::Image> firstPointImage;
    std::vector<Engine::Ref<Engine::Image>> pointImageList;
};

class ScrollRectSnap : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Call it when the pages have changed: it counts them, and shows the first.
    void ReCountChild();

    void OnCreated() override;
    void OnDragBegan(const Engine::PointerEvent&) override { glide.Kill(); }
    void OnDragEnded(const Engine::PointerEvent&) override;
    void OnDestroyed() override { glide.Kill(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void FitPages();

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::SceneObject> content;
    Engine::Ref<CheckpointScrollBar> checkpointScrollBar;
    bool useScrollBar = true;
    /// Whether each page is as large as the view.
    bool fillsView = false;
    int childCount = 0;
    Engine::Tween glide;
};

}  // namespace Foundation
