// `Minimap`: the battle from above, with the player's own base in the lower left corner. It makes an icon for each
// thing that it shows, and can be enlarged: then a tap calls the team there (`MinimapPingControl`) or chooses whom a
// skill reaches (`MinimapSkillControl`).
//
//     minimap->ZoomMap(true);
//     for (const MinimapIcon* icon : minimap->GetIcons(ObjectType::Tower)) ...
#pragma once

#include <optional>
#include <vector>

#include "battle/hud/minimap/MinimapIcon.h"

namespace Foundation {
class Button;
}

namespace Game {

class Minimap : public Engine::Component {
public:
    Engine::Event<> Minimized, Maximized;

    bool IsZoomInMap() const { return isZoomInMap; }
    void ZoomMap(bool zoomIn);
    /// After a call to the team the map keeps its size for a while.
    void CooldownMapPing();

    /// The place on the map that a finger touches, measured from the middle of the map's picture.
    std::optional<Engine::Vec2> FindPlace(Engine::Vec2 pixel) const;
    /// Convert between places on the map and on the battle's ground.
    Engine::Vec2 ToBattle(Engine::Vec2 place) const { return place / GetScale(); }
    Engine::Vec2 ToMap(Engine::Vec2 ground) const { return ground * GetScale(); }
    Engine::Vec2 GetSize() const { return minimapRect->GetSize(); }

    /// The icons for objects of a type. Those that wait for the next one have no target.
    std::vector<MinimapIcon*> GetIcons(ObjectType type) const;

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Keeps the map away from the screen's round corners, as all panels are.
    void KeepFreeSide();
    void OnViewRegistered(IView& view);
    void ShowSide();
    void OnMinimapProjectionUpdated(int skillObjectId, float rotation, bool hasEnded);
    /// Draws the player's hero above all other icons.
    void RaiseOwnHero();
    void FollowAiming();
    /// The map's scale, for a unit of the world. Below 0 for the side whose map is turned.
    float GetScale() const;
    MinimapIcon* MakeIcon(ObjectType type);

    // Scene values
    Engine::Ref<Engine::RectTransform> mapImage, mapObject, minimapRect, settingObject;
    Engine::Ref<Engine::SceneObject> mapIconParent, minionIconParent, buildingIconParent;
    /// The template for the icons of one type of object.
    struct IconTemplate {
        ObjectType type{};
        Engine::Ref<MinimapIcon> icon;
        void Fields(Engine::FieldList& f) { f("type", type).Template("icon", icon); }
    };
    std::vector<IconTemplate> iconTemplates;
    Engine::Ref<Foundation::Button> zoomMapButton;
    Engine::Ref<Engine::Image> zoomIcon, zoomInDelay;
    Engine::SpriteRef zoomInMap, zoomOutMap;

    std::vector<Engine::Ref<MinimapIcon>> icons;
    Faction playerFaction = Faction::Neutral;
    float freeSide = 0;
    bool isZoomInMap = false;
    float cooldownTime = 0;  // in seconds
};

}  // namespace Game
