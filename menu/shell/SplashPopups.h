// Popups for the start-up sequence, before menus and translated texts are loaded. The scene has one of each; showing it
// again replaces what it showed.
#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Menu::Shell {

class SplashWindow : public Engine::Component, public Engine::IPlainWindow {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// Shows the window; the task yields the number of the button that is pressed.
    Engine::Task<int> Open(const std::string& message);
    void Bind(const Engine::Ref<Foundation::Button>& button, int result);

private:
    Engine::Ref<Engine::Text> messageText;
    std::optional<Engine::TaskSource<int>> answer;
};

/// A question with two answers.
class SplashPopup : public SplashWindow {
public:
    /// Yields 0 for the first button, 1 for the second.
    Engine::Task<int> Show(const std::string& message, const std::string& caption0, const std::string& caption1);
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::Button> button0, button1;
};

/// A message under a heading.
class SplashNoticePopup : public SplashWindow {
public:
    Engine::Task<int> Show(const std::string& header, const std::string& message);
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> headerText;
    Engine::Ref<Foundation::Button> okButton;
};

class MaintenancePopup : public SplashWindow {
public:
    Engine::Task<int> Show(const std::string& message) { return Open(message); }
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::Button> okButton;
};

}  // namespace Menu::Shell
