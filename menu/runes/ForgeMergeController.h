// `ForgeMergeController`: the base of the two pages on which two runes become a new one.
#pragma once

#include "client/session/Runes.h"
#include "engine/audio/Sound.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/ToggleButton.h"
#include "menu/runes/ChooseRune.h"
#include "menu/runes/ForgeTable.h"
#include "menu/widgets/Reading.h"

namespace Menu::Runes {

class ForgeMergeController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    template <class T = void>
    using Task = Engine::Task<T>;

    /// The sounds of the page. Empty ones aren't played.
    struct Craft {
        std::string_view introSound, workSound, outroSound;
        const char *picture, *actionSource;
    };
    explicit ForgeMergeController(const Craft& craft) : craft(craft) {}

    // ---- What the two pages have to define ----
    /// The runes that may go into a slot, given the rune in the other one, if any.
    virtual RuneSource GetRunes(int slot, RuneItem other) const = 0;
    virtual Task<std::optional<ForgePreview>> LoadPreview(Game::RuneId left, Game::RuneId right) = 0;
    /// The new rune, `NONE` when the back end doesn't say which one it is. Nothing when it was refused.
    virtual Task<std::optional<Game::RuneId>> Make(int leftItem, int rightItem) = 0;

    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override {
        Read();
        table->Appear();
    }
    void OnClosed(const std::string& path) override;

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return ReadTable(); });
    }
    /// Reads what becomes of the runes on the table, and clears it when one of them is gone: a lost answer may have been
    /// a good one.
    Task<bool> ReadTable();
    void Reset();
    Task<> ChooseLeft() { return Choose(0); }
    Task<> ChooseRight() { return Choose(1); }
    Task<> Choose(int slot);
    /// Whether one of the runes is on a rune page. Marks those that are.
    Task<Client::SessionData::Answer> CheckEquipped();
    /// Enables the work once its result and its price are known.
    Task<bool> UpdatePreview();
    Task<> Work();
    /// Clears the table of two runes that are used up. The player may have come back and chosen others.
    void TakeAway(const RuneItem& left, const RuneItem& right);
    void Appear(std::string_view sound);
    Task<> Burn();

    /// The fire behind the table.
    Engine::Ref<Engine::Image> fire;
    Engine::Ref<ForgeTable> table;
    Engine::Ref<Foundation::Button> unsocketButton, getMoreRuneButton, workButton;
    Engine::Ref<Foundation::ToggleButton> toggleAnimation;
    Engine::Ref<Foundation::Busy> loading;

    const Craft craft;
    RuneItem runes[2]{};
    bool skipAnimation = false;
    Engine::PlayingId sfx = 0;
    Engine::Sequence burning;
    Foundation::ActionSlot acting;
    Reading reading;
    Engine::RequestNumber previews, checks;
};

/// The sheet of both pages. Only the word on the last button differs.
#define FORGE_MERGE_SHEET(Class, work)                                                                              \
    ENGINE_SHEET(Class,                                                                                             \
                 "(fire+table):1 / (unsocketButton'@yantra_unsocketboth' getMoreRuneButton'@yantra_getmorerune' _ " \
                 "'@yantra_skipanimation' toggleAnimation workButton'" work "'!)")

}  // namespace Menu::Runes
