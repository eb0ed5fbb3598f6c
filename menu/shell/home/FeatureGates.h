// Hide or lock buttons of the home screen for players who can't use them yet.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/MenuInterfaces.h"
#include "menu/widgets/HomeWidget.h"
#include "menu/widgets/Reading.h"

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
    Reading asking;
    bool isUnlocked = false;
};

/// A button that only some players see. It is hidden until the answer is yes. It is a component of that button.
class EntryGate : public Engine::Component {
public:
    /// Asks when the home screen comes up. As long as nobody knows, nothing changes.
    void OnMenuChanged(const std::string& path) {
        IsHome(path) ? asking.Begin([this] { return Check(); }) : asking.Stop();
    }
    void Show(bool isOpen);
    void Fields(Engine::FieldList& f) override { f.Optional("button", button); }

protected:
    virtual Engine::Task<Client::SessionData::Answer> IsOpen() = 0;

private:
    Engine::Task<bool> Check();

    Engine::Ref<Engine::Image> button;
    Reading asking;
};

/// The button for the beginners' milestones, hidden when all are claimed.
class BeginnerMilestoneMissionEnabler : public EntryGate {
    Engine::Task<Client::SessionData::Answer> IsOpen() override;
};

/// The way to the premium pass, which only testers see.
class KestprimeEnabler : public EntryGate {
    Engine::Task<Client::SessionData::Answer> IsOpen() override;
};

/// A part of a screen that only testers see.
class TesterFeature : public Engine::Component {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override { f("featureAccessObject", featureAccessObject); }

private:
    Engine::Task<> Check();

    Engine::Ref<Engine::SceneObject> featureAccessObject;
};

}  // namespace Menu::Shell
