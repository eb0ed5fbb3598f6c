// `ChancePage`: the base of the pages for the shop's two games of chance, with the prizes, the end date, the tickets,
// and buttons to draw once or five times. A player who leaves during a draw sees at once what he has won.
#pragma once

#include "client/ids/ItemId.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/ToggleButton.h"
#include "menu/shop/draws/PrizeBox.h"
#include "menu/widgets/Reading.h"

namespace Menu::Shop {

class ChancePage : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    template <class T = void>
    using Task = Engine::Task<T>;
    using Items = std::vector<Client::QuantitativeItem>;

    struct Rules {
        /// The item that a draw costs.
        Client::ItemId ticket;
        const char* ticketName;
        /// The beginning of the keys of the page's texts.
        std::string words;
        const char *guideRoute, *listRoute, *source;
    };
    struct Table {
        std::vector<Prize> prizes;
        /// In ticks of UTC.
        std::int64_t endDate = 0;
    };
    explicit ChancePage(Rules rules) : rules(std::move(rules)) {}

    // ---- What the games have to define ----
    /// Nothing when a part of the data couldn't be read.
    virtual Task<std::optional<Table>> LoadTable() = 0;
    virtual void ShowTable() {}
    virtual std::vector<PrizeGroup> GetPrizeGroups() const = 0;
    /// Makes the draws, and shows what the player has won.
    virtual Task<> Draw(int count) = 0;

    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Read(); }
    void OnUnhidden(const std::string& path) override { Read(); }
    void OnHidden(const std::string& path) override { blockerOverlay->SetActive(false); }
    void OnClosed(const std::string& path) override {
        loads.Drop();
        blockerOverlay->SetActive(false);
    }

    const Table& GetTable() const { return table; }
    const Prize* FindPrize(int id) const;
    /// Whether the player skips the animations, or has left the page.
    bool IsSkipping() const { return skipAnimationToggle->GetValue() || GetShowing().IsCanceled(); }
    /// Returns false when the rest should be skipped.
    Task<bool> Wait(double seconds);
    struct Winnings {
        void Add(const Prize* prize, const Client::QuantitativeItem& given);

        Items items;
        /// How much Lotus came in place of heroes and skins that the player has already.
        int converted = 0;
    };
    Task<> PresentPrizes(Winnings won) const { return Present(std::move(won), rules.source); }

    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Foundation::Button> playButton, playMultipleButton;
    Engine::Ref<Foundation::ToggleButton> skipAnimationToggle;

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return Reload(); });
    }
    Task<> Reload();
    Task<> Play(int count);
    /// Belongs to no page: a match may come between the prizes, and the page ends with its scene.
    static Task<> Present(Winnings won, std::string source);
    void SetDrawing(bool on);
    void ShowTickets(int count);

    const Rules rules;
    Engine::Ref<Engine::Text> prizeResetText, availableTicketsText;
    Engine::Ref<Foundation::Button> guideButton, viewPrizeListButton;
    /// The first prize and the second.
    std::vector<Engine::Ref<PrizeBox>> topFeaturedPrize;
    /// Keeps touches away from the page on which a draw runs.
    Engine::Ref<Engine::SceneObject> blockerOverlay;
    /// A draw may still be waiting for its answer when the player comes back to the page.
    bool isDrawing = false;

    Table table;
    Engine::RequestNumber loads;
    Reading reading;
    Foundation::ActionSlot playing;
};

}  // namespace Menu::Shop
