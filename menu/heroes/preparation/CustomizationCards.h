// The cards of the preparation's customization page: what the player rides, and how the map looks to him. Each shows
// what is stored, leads to the screen where it is chosen, and puts it back to how it was in the beginning.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/ids/GameModeId.h"

namespace Menu::Heroes::Preparation {

class ICustomizationListItem {
public:
    virtual ~ICustomizationListItem() = default;
    /// What isn't the player's any more gives way to what everybody has.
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
    /// False when it isn't his; true as well when that can't be told now.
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
