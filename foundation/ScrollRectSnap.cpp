/*
 * Lets a scroll rect come to rest on whole pages and marks the current one in a row of dots.
 * OnCreated settles the content and then calls ReCountChild, which counts the pages, rebuilds the
 * dots and returns to the first page. OnDragEnded relies on that stored count, so ReCountChild has
 * to run again whenever pages are added, removed, shown or hidden.
 */
#include "foundation/ScrollRectSnap.h"

#include "engine/core/Round.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"

namespace Foundation {

ENGINE_COMPONENT(CheckpointScrollBar);
ENGINE_COMPONENT(ScrollRectSnap);

// ---- Dots ----

CheckpointScrollBar& CheckpointScrollBar::AddPlainly(Engine::SceneObject& pager) {
    Engine::SceneObject& bar = Engine::SceneObject::Create("checkpointScrollBar", &pager);
    bar.GetRect()->SetAnchors({0, 0}, {1, 0});
    bar.GetRect()->SetOffsets({0, 0}, {0, 2 * Side});
    auto& dots = bar.Add<CheckpointScrollBar>();
    dots.firstPointImage = &Engine::SceneObject::Create("point", &bar).Add<Engine::Image>();
    dots.PlaceParts();
    return dots;
}

// Needs `firstPointImage` to be set already; points cloned from it later take over its size and
// look.
void CheckpointScrollBar::PlaceParts() {
    auto& line = GetObject().Add<Engine::HorizontalLayout>();
    line.SetSpacing(Side);
    line.SetAlignment(Engine::Alignment::MiddleCenter);
    firstPointImage->GetObject().GetRect()->SetSizeDelta({Side, Side});
    firstPointImage->SetSprite(Engine::FindLook("round"));
    firstPointImage->SetTakesTouches(false);
}

// The first point is reused and the others are cloned from it, so one point remains even for a
// count of 0 or 1.
void CheckpointScrollBar::CreatePoints(int count) {
    ClearPoint();
    pointImageList.push_back(firstPointImage);
    while (static_cast<int>(pointImageList.size()) < count) {
        pointImageList.push_back(Engine::Instantiate(firstPointImage, &GetObject()));
    }
    SelectPoint(0);
}

void CheckpointScrollBar::ClearPoint() {
    for (Engine::SceneObject* point : GetObject().GetChildren()) {
        // The first point is spared because it is the pattern for the next clones.
        if (point != &firstPointImage->GetObject()) Engine::Destroy(point);
    }
    pointImageList.clear();
}

void CheckpointScrollBar::SelectPoint(float floatIndex) {
    const auto selected = Engine::Truncate<std::size_t>(floatIndex);
    for (std::size_t i = 0; i < pointImageList.size(); ++i) {
        if (sprites.size() >= 2) {
            // The comparison serves as the index: sprite 1 marks the selected point, sprite 0 the
            // others. With fewer than two sprites, opacity tells them apart instead.
            pointImageList[i]->SetSprite(sprites[i == selected]);
        } else {
            pointImageList[i]->SetAlpha(i == selected ? 1 : 0.4f);
        }
    }
}

// ---- Pages ----

void ScrollRectSnap::Fields(Engine::FieldList& f) {
    f.Beside<Engine::ScrollRect>().Optional("content", content);
    f.Optional("useScrollBar", useScrollBar).Optional("checkpointScrollBar", checkpointScrollBar);
    f.Optional("fillsView", fillsView);
}

void ScrollRectSnap::CompletePlainly() {
    auto* scroll = Get<Engine::ScrollRect>();
    scroll->SetHorizontal(true);
    scroll->SetVertical(false);
    scroll->GetContent()->GetObject().Add<Engine::GridLayout>().SetRows(1);
    fillsView = true;
    checkpointScrollBar = &CheckpointScrollBar::AddPlainly(GetObject());
}

void ScrollRectSnap::OnCreated() {
    scrollRect = Get<Engine::ScrollRect>();
    if (!content && scrollRect->GetContent()) content = &scrollRect->GetContent()->GetObject();
    if (fillsView) {
        scrollRect->SetFades(false);  // a page ends where the view does
        // Fits the cells again whenever the scroll rect reports a change, so that they follow the
        // size of the view.
        scrollRect->ValueChanged.Add(this, &ScrollRectSnap::FitPages);
    }
    ReCountChild();
}

void ScrollRectSnap::FitPages() {
    if (auto* pages = content ? content->Get<Engine::GridLayout>() : nullptr) {
        pages->SetCellSize(scrollRect->GetViewport()->GetSize());
    }
}

void ScrollRectSnap::ReCountChild() {
    // A glide still under way would otherwise go on moving the position after it is reset below.
    glide.Kill();
    if (fillsView) FitPages();
    childCount = 0;
    if (content) {
        // Hidden pages don't count, nor do those that are no longer alive but still listed among
        // the children.
        childCount = static_cast<int>(std::ranges::count_if(
            content->GetChildren(), [](const auto* page) { return page->IsSelfActive() && page->IsAlive(); }));
    }
    if (useScrollBar && checkpointScrollBar) checkpointScrollBar->CreatePoints(childCount);
    scrollRect->SetHorizontalPosition(0);
}

void ScrollRectSnap::OnDragEnded(const Engine::PointerEvent&) {
    // With a single page `last` would be 0, and the division below needs it to be at least 1.
    if (childCount < 2) return;
    const auto last = static_cast<float>(childCount - 1);
    // Rounds to the nearest page. With 4 pages `last` is 3: position 0.4 gives 1.2, rounded to
    // page 1, and the glide goes to 1/3. The clamp keeps a position outside 0 to 1 on the first or
    // last page.
    const float page = std::clamp(std::floor(scrollRect->GetHorizontalPosition() * last + 0.5f), 0.0f, last);
    glide.Kill();
    glide = Engine::TweenValue(scrollRect, &Engine::ScrollRect::GetHorizontalPosition,
                               &Engine::ScrollRect::SetHorizontalPosition, page / last, 0.5f);
    if (useScrollBar && checkpointScrollBar) checkpointScrollBar->SelectPoint(page);
}

}  // namespace Foundation
