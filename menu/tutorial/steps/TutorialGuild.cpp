// `TutorialGuild`: shows a player without a guild how to found one, find one, or be invited. A player who has a guild
// only gets a line.
#include "foundation/MenuManager.h"
#include "menu/tutorial/GuidedStep.h"

namespace Menu::Tutorial {

using Foundation::MenuManager;

// Walks through the pages for founding, searching and invitations. Where a page has to open, a
// press only asks for it and `OnMenuChanged` enters the next state once its path is reported, so
// the explanation doesn't run ahead of the menu.
class TutorialGuild : public GuidedStep {
public:
    TutorialGuild() : GuidedStep(moments) {}
    void OnMenuChanged(const std::string& path) override;

protected:
    void OnPressed(int state) override;

private:
    // Counts from 1 in the order of `moments`, so both lists have to be changed together.
    enum GuildTutorialState : std::uint8_t {
        SelectGuildMenu = 1,
        ReadMascotInstruction,
        HighlightCreateContent,
        HighlightSearchContent,
        HighlightInvitationContent,
        Finished,
    };

    using enum MascotAnchorPosition;
    static constexpr const char *Create = "guild/create", *Search = "guild/search", *Invitation = "guild/invitation",
                                *Overview = "guild/overview";
    static constexpr Moment moments[] = {
        {"instructionSelectGuildMenu", "guildButton", "tutorial_guild_binara01", BottomRight, "guildButton", nullptr},
        {"instructionReadMascotInstruction", "readMascotInstructionButton", "tutorial_guild_binara02", BottomRight,
         nullptr, "tutorial_next"},
        {"instructionHighlightCreateContent", "highlightCreateContentButton", "tutorial_guild_binara03", BottomRight,
         "create", "tutorial_next"},
        {"instructionHighlightSearchContent", "highlightSearchContentButton", "tutorial_guild_binara04", BottomRight,
         "search", "tutorial_next"},
        {"instructionHighlightInvitationContent", "highlightInvitationContentButton", "tutorial_guild_binara05",
         BottomRight, "invitation", "tutorial_next"},
        {"instructionFinished", "finishedButton", "tutorial_guild_binara06", BottomRight, "", "tutorial_ok"},
    };
    // Used with the state `Finished`, so the same press that ends the full tour also ends this
    // short one.
    static constexpr Moment member{nullptr, nullptr, "tutorial_guild_binaraXX", BottomRight, "", "tutorial_ok"};
};
ENGINE_COMPONENT(TutorialGuild);

void TutorialGuild::OnMenuChanged(const std::string& path) {
    // The page that opens for "guild" tells whether the player has a guild: the one for founding
    // starts the tour, and the overview skips to the line for members.
    if (currentState == SelectGuildMenu && path == Create) Enter(ReadMascotInstruction);
    if (currentState == SelectGuildMenu && path == Overview) Enter(Finished, &member);
    if (currentState == HighlightCreateContent && path == Search) Enter(HighlightSearchContent);
    if (currentState == HighlightSearchContent && path == Invitation) Enter(HighlightInvitationContent);
}

void TutorialGuild::OnPressed(int state) {
    // Closes the old page before it shows the next one. It leaves the state alone: after the press
    // in `HighlightCreateContent`, the state changes when "guild/search" is reported.
    const auto turn = [this](const char* from, const char* to) {
        HideButton();
        MenuManager::Close(from);
        MenuManager::Show(to);
    };
    if (state == SelectGuildMenu) {
        HideButton();
        MenuManager::Show("guild");
    }
    // The page for founding is already open at this point, so no menu change would come and the
    // state is entered directly. The same holds after the invitations.
    if (state == ReadMascotInstruction) Enter(HighlightCreateContent);
    if (state == HighlightCreateContent) turn(Create, Search);
    if (state == HighlightSearchContent) turn(Search, Invitation);
    if (state == HighlightInvitationContent) Enter(Finished);
    if (state == Finished) Finish(1);
}

}  // namespace Menu::Tutorial
