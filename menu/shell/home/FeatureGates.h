// Entries of the home screen that not every player may use yet.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/MenuInterfaces.h"

namespace Menu::Shell {

/// The guild's button is locked until the player has claimed a certain milestone of beginners. It stands on the button.
class UnlockGuildFeature : public Engine::Component, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> Check();
    void Show();

    Engine::Ref<Engine::Image> image;
    Engine::Ref<Engine::Text> menuText;
    Engine::SpriteRef normalSprite, disabledSprite;
    bool isUnlocked = false;
};

/// The way to the milestones of beginners: gone when all are claimed. It stands on the button.
class BeginnerMilestoneMissionEnabler : public Engine::Component {
public:
    void OnStarted() override { Forget(Check()); }
    void Fields(Engine::FieldList& f) override { f.Optional("button", button); }

private:
    Engine::Task<> Check();

    Engine::Ref<Engine::Image> button;
};

/// The way to the premium pass, which only testers see. It stands on the button.
class KestprimeEnabler : public Engine::Component {
public:
    void OnCreated() override { Forget(Check()); }
    void Fields(Engine::FieldList& f) override { f.Optional("button", button); }

private:
    Engine::Task<> Check();

    Engine::Ref<Engine::Image> button;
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
