// Tabs: `TabButton`s named by a path text, gathered in a `TabGroup` that tells which one is selected.
//
// A tabbed screen's pages bring their tabs. Elsewhere (in a popup, on a page) the plain template is told which there
// are:
//
//     void CompletePlainly() override { tabs->AddPlainTabs({"all", "owned", "missing"}); }   // of IPlainTemplate
//     tabs->TabSelected.Add(this, [this](const std::string& tab) { ShowKind(tab); });
//     tabs->SetTab("all");
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"

namespace Foundation {

class ITabButtonView {
public:
    virtual ~ITabButtonView() = default;
    virtual void SetView(bool selected, bool active, bool pressed) = 0;
};

class TabButton : public Engine::Component {
public:
    Engine::Event<const std::string&> ButtonDown, ButtonUp, ButtonExit;

    const std::string& GetPath() const { return path; }
    void SetPath(std::string newPath) { path = std::move(newPath); }
    bool IsActive() const { return active; }
    void SetActive(bool on);
    bool IsSelected() const { return selected; }
    void SetSelected(bool on);
    bool IsPressed() const { return pressed; }
    void SetPressed(bool on);

    void OnCreated() override;
    void OnDisabled() override { Leave(); }
    void OnDestroyed() override;
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void OnPointerExited(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

protected:
    virtual void OnSelectedChanged(bool isSelected) {}

private:
    void Leave();
    void Refresh();

    std::string path;
    Engine::Ref<Engine::Image> inputArea;
    Engine::Ref<ITabButtonView> buttonView;
    bool active = true, pressed = false, selected = false;
};

class TabButtonView : public Engine::Component, public ITabButtonView {
public:
    void SetView(bool selected, bool active, bool pressed) override;
    /// `pressed` also serves as the selected look.
    void SetSprite(Engine::SpriteRef normal, Engine::SpriteRef pressed);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> image;
    Engine::SpriteRef normalSprite, pressedSprite, selectedSprite, disabledSprite;
};

/// A label that stands beside the selected tab and names it.
class TabName : public Engine::Component {
public:
    void SetName(const std::string& name) { nameText->SetText(name); }
    void Fields(Engine::FieldList& f) override { f("nameText", nameText); }

private:
    Engine::Ref<Engine::Text> nameText;
};

class TabGroup : public Engine::Component {
public:
    /// Raised when a tab was selected, by the player or by `SetTab`.
    Engine::Event<const std::string&> TabSelected;
    Engine::Event<const std::string&> TabPressed;

    void SetTab(const std::string& path);
    /// Changes the looks only; raises nothing.
    void SetSelected(const std::string& path);
    /// A tab for each of these, unless the template has tabs. Its word has the key `words` + path; without one it is
    /// called by its path.
    void AddPlainTabs(const std::vector<std::string>& paths, const std::string& words = {});

    void OnCreated() override;
    void OnDestroyed() override;

private:
    void OnTabUp(const std::string& path);

    std::vector<Engine::Ref<TabButton>> tabButtons;
};

}  // namespace Foundation
