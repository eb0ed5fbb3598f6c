// The two lists of matches on the watch screen: those that many watch, and those of a hero.
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "menu/community/watch/WatchSpectateThumbnailItem.h"
#include "menu/community/watch/WatchSpectateVideoDetail.h"

namespace Menu::Community {

// Serves as the list of popular matches and as the base of the other, which lets the page hold
// both in one vector.
class WatchSpectatePopularController : public Engine::Component {
public:
    // Compared with the name of the pressed tab, so it must equal one of them.
    virtual std::string GetPath() const { return "popular"; }
    void Show();
    void Close();

    // An override has to call this one, or thumbnails would lack its template and parent when Show
    // places tiles.
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// What the matches are called.
    virtual const char* GetKind() const { return "Popular"; }

private:
    void OnThumblinePressed(int id);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<WatchSpectateThumbnailItem> thumbnailTemplate;
    Engine::Ref<WatchSpectateVideoDetail> spectateVideoDetail;

    Foundation::KeyedRows<int, WatchSpectateThumbnailItem> thumbnails;
    // Outlives Close, which clears only the tiles.
    std::vector<SpectateThumbnailData> lastRetrievedData;
    // Set together with lastRetrievedData, whose age it tells.
    Engine::DateTime lastLoad;
};

class WatchSpectateKsatriyaController : public WatchSpectatePopularController {
public:
    std::string GetPath() const override { return "ksatriya"; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    const char* GetKind() const override { return "Ksatriya"; }

private:
    // A task, since it waits first for the released heroes and then for the player's choice.
    Engine::Task<> OnKsatriyaSelectPressed();

    Engine::Ref<Foundation::Button> ksatriyaSelectButton;
    Engine::Ref<Engine::Text> ksatriyaSelect;
    /// 0 for all.
    int selectedKsatriya = 0;
};

}  // namespace Menu::Community
