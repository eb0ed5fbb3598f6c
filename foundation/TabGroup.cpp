/*
 * Turns touches on tabs into events that carry the tab's path, and keeps one tab of a group
 * looking selected. A tab stores its flags and hands them to its view through Refresh. The group
 * listens to ButtonUp, raises TabPressed, then TabSelected, and repaints its tabs last; SetTab
 * takes the same way without TabPressed. The group gathers its tabs in OnCreated, so a tab added
 * later is neither heard nor repainted.
 */
#include "foundation/TabGroup.h"

#include "foundation/PlainView.h"

namespace Foundation {

ENGINE_COMPONENT(TabButton);
ENGINE_COMPONENT(TabButtonView);
ENGINE_COMPONENT(TabName);
ENGINE_COMPONENT(TabGroup);

// ---- One tab ----

void TabButton::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Image>().Beside<ITabButtonView>().Optional("path", path);
}

void TabButton::OnCreated() {
    inputArea = Get<Engine::Image>();
    buttonView = Get<ITabButtonView>();
    if (selected) Refresh();  // before it was first seen
}

void TabButton::OnDestroyed() {
    ButtonDown.Clear();
    ButtonUp.Clear();
    ButtonExit.Clear();
}

void TabButton::Leave() {
    // ButtonExit is raised here only for a press in progress, so disabling an untouched tab stays
    // silent.
    if (!pressed) return;
    SetPressed(false);
    ButtonExit.Raise(path);
}

void TabButton::SetActive(bool on) {
    active = on;
    if (!on) Leave();
    Refresh();
    if (inputArea) inputArea->SetTakesTouches(on);
}

void TabButton::SetSelected(bool on) {
    selected = on;
    OnSelectedChanged(on);
    Refresh();
}

void TabButton::SetPressed(bool on) {
    pressed = on;
    Refresh();
}

void TabButton::Refresh() {
    if (buttonView) buttonView->SetView(selected, active, pressed);
}

void TabButton::OnPointerDown(const Engine::PointerEvent&) {
    // The selected tab takes no new press, so its release finds `pressed` false and doesn't select
    // it again.
    if (!active || selected) return;
    SetPressed(true);
    ButtonDown.Raise(path);
}

void TabButton::OnPointerUp(const Engine::PointerEvent& event) {
    if (!active || !pressed || event.dragging) return;
    SetPressed(false);
    ButtonUp.Raise(path);
}

void TabButton::OnPointerExited(const Engine::PointerEvent&) {
    if (!active) return;
    SetPressed(false);
    ButtonExit.Raise(path);
}

// ---- Its look ----

void TabButtonView::Fields(Engine::FieldList& f) {
    f.Link("image", image).Optional("normalSprite", normalSprite).Optional("pressedSprite", pressedSprite);
    f.Optional("selectedSprite", selectedSprite).Optional("disabledSprite", disabledSprite);
}

void TabButtonView::SetView(bool selected, bool active, bool pressed) {
    if (image) {
        // The order decides which state wins: a tab that is both selected and inactive shows
        // selectedSprite, and an inactive one never shows pressedSprite.
        image->SetSprite(selected ? selectedSprite : !active ? disabledSprite : pressed ? pressedSprite : normalSprite);
    }
}

void TabButtonView::SetSprite(Engine::SpriteRef normal, Engine::SpriteRef pressed) {
    normalSprite = std::move(normal);
    pressedSprite = selectedSprite = std::move(pressed);
    if (image) image->SetSprite(normalSprite);
}

// ---- The group ----

void TabGroup::AddPlainTabs(const std::vector<std::string>& paths, const std::string& words) {
    if (FindBelow<TabButton>(true)) return;
    for (const std::string& path : paths) {
        // With `words` "tab_" the path "all" gives the name "@tab_all"; with empty `words` it is
        // just "all".
        const std::string name = words.empty() ? path : "@" + words + path;
        Engine::SceneObject& tab = Engine::SceneObject::Create(name, &GetObject());
        tab.Add<Engine::Image>();
        tab.Add<PlainView>();
        tab.Add<TabButton>().SetPath(path);
    }
}

void TabGroup::OnCreated() {
    for (Engine::SceneObject* child : GetObject().GetChildren()) {
        // Only direct children are gathered, which is where AddPlainTabs puts its tabs.
        if (auto* button = child->Get<TabButton>()) {
            button->ButtonUp.Add(this, &TabGroup::OnTabUp);
            tabButtons.emplace_back(button);
        }
    }
}

void TabGroup::OnDestroyed() {
    TabSelected.Clear();
    TabPressed.Clear();
}

void TabGroup::OnTabUp(const std::string& path) {
    TabPressed.Raise(path);
    SetTab(path);
}

void TabGroup::SetTab(const std::string& path) {
    // Listeners run before the looks change, so one that asks a tab for IsSelected still gets the
    // old answer.
    TabSelected.Raise(path);
    SetSelected(path);
}

void TabGroup::SetSelected(const std::string& path) {
    for (const auto& button : tabButtons) {
        if (!button) continue;
        const bool selected = button->GetPath() == path;
        button->SetSelected(selected);
        auto* label = selected ? FindBelow<TabName>() : nullptr;
        if (!label) continue;
        label->SetName(path);
        const int place = button->GetObject().GetSiblingIndex();
        // The label should end up right after the tab. If it stands at 4 and the tab at 2, it goes
        // to 3. If it stands at 0, taking it out moves the tab down to 1, so the label goes to 2,
        // the tab's old index.
        const bool after = label->GetObject().GetSiblingIndex() > place;
        label->GetObject().SetSiblingIndex(after ? place + 1 : place);
    }
}

}  // namespace Foundation
