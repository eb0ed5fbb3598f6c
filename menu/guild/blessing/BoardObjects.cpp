// `Prize` and `Obstacle`: the things above the blessing's cannon, as templates describe them.
#include "engine/core/Random.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "menu/guild/blessing/Catch.h"

namespace Menu::Guilds::Blessing {

using namespace Engine;

// Both classes here live in a .cpp and hold just what a template sets, so other code reaches them
// through IHookable and IPrize.
class Prize : public Component, public IHookable, public IPrize {
public:
    ObjectSize GetSize() const override { return size; }
    SceneObject& GetSceneObject() const override { return GetObject(); }
    // Looked up on the same object at the time of the call, so a template makes a thing move by
    // adding an effect beside it.
    IObjectEffect* GetObjectEffect() const override { return Get<IObjectEffect>(); }
    PrizeType GetPrizeType() const override { return prizeType; }

    void Fields(FieldList& f) override { f("prizeType", prizeType)("size", size); }

private:
    PrizeType prizeType = PrizeType::SmallORI;
    ObjectSize size = ObjectSize::Small;
};

/// A rock, which looks different each time.
class Obstacle : public Component, public IHookable, public IPrize {
public:
    ObjectSize GetSize() const override { return size; }
    SceneObject& GetSceneObject() const override { return GetObject(); }
    IObjectEffect* GetObjectEffect() const override { return Get<IObjectEffect>(); }
    PrizeType GetPrizeType() const override { return type; }

    void OnCreated() override {
        // With an empty list there is nothing to pick, and the image keeps the sprite from its
        // template.
        if (!sprites.empty()) image->SetSprite(Random::Pick(sprites));
    }
    void Fields(FieldList& f) override { f("type", type)("size", size)("image", image)("sprites", sprites); }

private:
    // A rock is an IPrize too, so a catch is told from a real prize by its type, SmallRock to
    // LargeRock.
    PrizeType type = PrizeType::SmallRock;
    ObjectSize size = ObjectSize::Small;
    Ref<Image> image;
    std::vector<SpriteRef> sprites;
};

ENGINE_COMPONENT(Prize);
ENGINE_COMPONENT(Obstacle);

}  // namespace Menu::Guilds::Blessing
