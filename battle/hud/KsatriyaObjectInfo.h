// What stands above a hero: who plays it, its level, its bar with what a shield adds, its mana and its combo.
#pragma once

#include "battle/hud/ObjectInfo.h"
#include "battle/views/KsatriyaView.h"
#include "engine/ui/Text.h"

namespace Game {

class KsatriyaObjectInfo : public ObjectInfo {
public:
    void Initialize(KsatriyaView& newView);
    void Fields(Engine::FieldList& f) override;

protected:
    float GetTotal() const override;
    void Refresh() override;

private:
    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> shieldBar;
    Engine::Ref<Engine::Text> levelText, nameText;
};

/// How far a hero of the own side has got in its combo.
class ComboInfo : public Engine::Component {
public:
    void Initialize(KsatriyaView& newView) { view = &newView; }
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("comboBar", comboBar); }

private:
    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> comboBar;
};

class MPInfo : public Engine::Component {
public:
    void Initialize(KsatriyaView& newView) { view = &newView; }
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("mpBar", mpBar); }

private:
    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> mpBar;
};

}  // namespace Game
