// `NewsFeaturedListItem`: a banner among the featured news.
#pragma once

#include "foundation/Tappable.h"
#include "menu/rewards/news/NewsItem.h"

namespace Menu::Rewards {

class NewsFeaturedListItem : public Foundation::Tappable {
public:
    Engine::Event<const NewsItem&> ItemPressed;

    // The picture must be loaded already; the banner fetches nothing itself and shows what it is
    // given.
    void SetData(const NewsItem& data, const Engine::SpriteRef& sprite) {
        currentHeader = data;
        newsImage->SetSprite(sprite);
    }

    void OnCreated() override {
        // Reads `currentHeader` at the moment of the tap, so a banner that was given new data
        // reports the new piece.
        Tapped.Add(this, [this] { ItemPressed.Raise(currentHeader); });
    }
    void OnDestroyed() override { ItemPressed.Clear(); }
    void Fields(Engine::FieldList& f) override {
        Tappable::Fields(f);
        f("newsImage", newsImage);
    }

private:
    Engine::Ref<Engine::Image> newsImage;
    NewsItem currentHeader;
};

}  // namespace Menu::Rewards
