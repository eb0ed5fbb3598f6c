// The cards of the preparation's customization page, for the mount and for the map's skin. Each shows the stored
// choice, opens the screen where it is made, and can reset it.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/ids/GameModeId.h"

namespace Menu::Heroes::Preparation {

class ICustomizationListItem {
public:
    virtual ~ICustomizationListItem() = default;
    /// Replaces a choice that the player doesn't own any more by the standard one.
    virtual Engine::Task<void> UpdateData() = 0;
};

class CustomizationCard : public Engine::Component, public ICustomizationListItem {
public:
    Engine::Task<void> UpdateData() override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    struct Choice {
        std::string name;
        Engine::SpriteRef picture;
    };
    virtual const char* GetTitle() const = 0;
    virtual Choice GetStored() const = 0;
    /// False when the player doesn't own it. True if the back end can't tell.
    virtual Engine::Task<bool> MayKeep() = 0;
    virtual void OnChangePressed() = 0;
    virtual void StoreStandard() = 0;

private:
    void Show();

    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::Text> title, itemName;
    Engine::Ref<Foundation::Button> changeButton, resetButton;
};

class VahanaCustomization : public CustomizationCard {
protected:
    const char* GetTitle() const override { return "preparation_customtypemount"; }
    Choice GetStored() const override;
    Engine::Task<bool> MayKeep() override;
    void OnChangePressed() override;
    void StoreStandard() override;
};

class MapCustomization : public CustomizationCard {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    const char* GetTitle() const override { return "preparation_customtypemap"; }
    Choice GetStored() const override;
    Engine::Task<bool> MayKeep() override;
    void OnChangePressed() override;
    void StoreStandard() override;

private:
    Game::GameModeId currentGamemodeId = Game::GameModeId::MOD001;
};

}  // namespace Menu::Heroes::Preparation
