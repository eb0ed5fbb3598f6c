// Sheets: where the widgets of a class stand, in one line beside the class.
//
//     ENGINE_SHEET(InboxListItem, "mailIconImage (mailNameText / mailSenderText) mailReceivedDate");
//     ENGINE_SHEET(ItemRewardPopup, "#noticeText / descriptionText / itemsParent / okButton");
//     ENGINE_SHEET(DeadUIManager, "@middle [respawnTimeText / buybackButton buyBackTimerText]");
//
//     a b   a / b   ( )      beside; below; one thing
//     [ ]                    one thing, on a panel
//     {a b c}                as many in a line as fit; holds names only
//     a+b                    in one place: they take turns or lie on each other
//     a:2   a:400            two shares of what is left (numbers below 20); 400 long
//     _   _:40               free room, which pushes others apart; 40 of it
//     'Sound'   '@key'       words; words of the player's language
//     a'Sound'   a''         the widget's own words; no words
//     #a   a!                heading; the next thing to do
//     210x270 ...            first: the size of a tile, the least size of a popup; 0 for free
//     @status ...            first: the region of a panel (see Region.h); "@none" for what shows nothing
//
// The signs of one thing stand without blanks, in this order: #name'words'!:400. A widget is named as in `Fields`;
// `slots` means all of a list, `slots2` its third. What a sheet doesn't name isn't shown. One that can't be read throws
// when its template is built, and says why.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/ClassRegistry.h"

namespace Engine {

struct SheetNode {
    enum class Kind : std::uint8_t {
        Widget,
        Words,   // a text of the sheet's own
        Space,   // free room
        Line,    // parts beside each other
        Column,  // parts below each other
        Flow,    // as many in a line as fit
        Stack,   // all in one place
    };
    Kind kind = Kind::Widget;
    std::string name;
    std::optional<std::string> words;
    bool isHeading = false, isNext = false, isPanel = false;
    float length = 0, share = 0;  // 0 where the sheet says nothing
    std::vector<SheetNode> parts;
};

struct Sheet {
    /// Empty for all but panels.
    std::string region;
    std::optional<Vec2> size;
    SheetNode root;
};

/// Throws `std::invalid_argument` with what is wrong and where.
Sheet ParseSheet(std::string_view text);

/// The sheet of a class, or none. Throws when it can't be read.
const Sheet* FindSheet(const ClassInfo& type);

/// A class with a sheet, and the region that it names, if any.
struct SheetEntry {
    const ClassInfo* type;
    std::string region;
};
/// All that are registered, by the classes' names. Reads no more than their first words.
std::vector<SheetEntry> AllSheets();

namespace Detail {
struct SheetRegistration {
    SheetRegistration(const ClassInfo& type, const char* text);
};
}  // namespace Detail

#define ENGINE_SHEET(Class, text) \
    static const ::Engine::Detail::SheetRegistration sheetOf_##Class(::Engine::GetClass<Class>(), text)

}  // namespace Engine
