// Entries of the home screen that not every player may use yet.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/MenuInterfaces.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

/// The guild's button is locked until the player has claimed a certain milestone of beginners. It stands on the button.
class UnlockGuildFeature : public Engine::Component, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<bool> Check();
    void Show();

    Engine::Ref<Engine::Image> image, icon;
    Engine::Ref<Engine::Text> menuText;
    Engine::SpriteRef normalSprite, disabledSprite;
    HomeQuestion asking;
    bool isUnlocked = false;
};

/// A button in the list of activities that not every player has: hidden until that is known. It stands on the button.
/// Whoever holds the list says when to ask, as a button that is hidden hears of nothing.
class ActivityGate : public Engine::Component {
public:
    void OnMenuChanged(const std::string& path) {
        asking.OnMenuChanged(path, [this] { return Check(); });
    }

protected:
    /// False while nobody knows.
    virtual Engine::Task<bool> Check() = 0;
    void SetOpen(bool isOpen) { GetObject().SetActive(isOpen); }

private:
    HomeQuestion asking;
};

/// The way to the milestones of beginners: gone when all are claimed.
class BeginnerMilestoneMissionEnabler : public ActivityGate {
    Engine::Task<bool> Check() override;
};

/// The way to the premium pass, which only testers see.
class KestprimeEnabler : public ActivityGate {
    Engine::Task<bool> Check() override;
};

/// What only testers see.
class TesterFeature : public Engine::Component {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override { f("featureAccessObject", featureAccessObject); }

private:
    Engine::Task<> Check();

    Engine::Ref<Engine::SceneObject> featureAccessObject;
};

}  // namespace Menu::Shell
