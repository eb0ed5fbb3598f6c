/*
 * Checks small widgets for items, avatars and heroes, each put alone on a stage and fed by its own
 * setter. The tests look at the sprites and fields that result, in some cases before time passes
 * and again after the back end has answered. Several of them use one widget repeatedly, since a
 * tile must not keep anything of what it showed before.
 */
#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Look.h"
#include "menu/widgets/heroes/KsatriyaButton.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "peers/stage/Stage.h"
#include "tests/support/PutAlone.h"

namespace Menu {
namespace {

using Client::ItemType;
using Engine::Image;
using testing::Contains;
using testing::ElementsAre;

/// The pictures that are seen, by the names of their fields.
std::vector<std::string> PicturesOf(const Engine::Component& tile) {
    // The names come in the order in which the tile's images are found, and the cases compare that
    // order too. The tile's own image is left out, as it is the background and is checked
    // separately.
    std::vector<std::string> names;
    for (const Image* image : tile.FindAllBelow<Image>()) {
        const bool isSeen = image->IsEnabled() && image->GetDrawnArea().width > 0;
        if (isSeen && &image->GetObject() != &tile.GetObject()) names.push_back(image->GetObject().GetName());
    }
    return names;
}

TEST(ItemTiles, ShowWhateverThePlayerOwns) {
    Peers::Stage stage;
    const auto tile = PutAlone<GenericItemBox>();
    const struct {
        Client::QuantitativeItem item;
        std::vector<std::string> pictures;
        const char* name;
    } cases[] = {
        {{ItemType::Item, 200201, 1}, {"vahanaSkinTrialIcon"}, ""},
        {{ItemType::Currency, 1, 500}, {"currencyIcon"}, "ORI"},
        {{ItemType::Item, 100503, 1}, {"ksatriyaTrialIcon"}, ""},
        {{ItemType::Yantra, 2105, 1}, {"runeStone", "runeIcon"}, " Lv.5"},
        {{ItemType::Ksatriya, 3, 1}, {"itemIcon"}, "Heron"},
        {{ItemType::Item, 5'000'000, 1}, {}, ""},
        {{ItemType::SkinPart, 1, 1}, {}, ""},
    };
    // One tile shows all the items in turn, so a picture left over from the one before would fail
    // the next case. Items that it doesn't know show no picture but still their quantity. A rune's
    // level is the end of its number: 2105 is level 5.
    for (const auto& [item, pictures, name] : cases) {
        tile->SetData(item);
        stage.Run(0.1);
        EXPECT_EQ(PicturesOf(*tile), pictures) << TextOf(item.itemType) << " " << item.itemId;
        EXPECT_THAT(stage.Read("name"), testing::EndsWith(name));
        EXPECT_EQ(stage.Read("quantity"), std::to_string(item.qty));
    }
    tile->SetData({ItemType::Yantra, 2105, 1});
    EXPECT_EQ(tile->Get<Image>()->GetSprite(), Engine::FindLook("tier"));
    // After the rune the background has to return to the plain look.
    tile->SetData({ItemType::Currency, 1, 1});
    EXPECT_EQ(tile->Get<Image>()->GetSprite(), Engine::FindLook("tile"));
}

TEST(ItemTiles, TellMoreWhileAFingerRestsOnThem) {
    Peers::Stage stage;
    const auto source = Engine::BuildPlainTemplate<GenericItemBox>();
    // Added to the template before the copy is made, so that the tile on the screen has the detail
    // from the start.
    GenericItemDetail::AddTo(*source);
    const auto tile = PutAlone<GenericItemBox>(source);
    tile->SetData({ItemType::Currency, 2, 5});
    stage.touch.Press(tile);
    EXPECT_THAT(stage.GetTexts(), Contains("Currency"));
    stage.touch.Release();
    EXPECT_THAT(stage.GetTexts(), testing::Not(Contains("Currency")));
}

TEST(Avatars, ShowThePictureOfWhoeverIsAskedForLast) {
    Peers::Stage stage;
    const auto avatar = PutAlone<AvatarIcon>();
    Image& icon = *avatar->GetObject().Find("icon")->Get<Image>();
    avatar->SetIconData(0, 42);
    EXPECT_TRUE(avatar->IsLoading());
    EXPECT_EQ(icon.GetSprite()->name, "AVANoPlayer");
    avatar->SetIconData(2, 43);
    // Taken before any time passes: a built-in picture is there at once. The request for player 42
    // is still under way, and its late answer must not replace this one.
    const Engine::SpriteRef chosen = icon.GetSprite();
    stage.Run(2);
    EXPECT_EQ(icon.GetSprite(), chosen);
    EXPECT_FALSE(avatar->IsLoading());

    // Only one request fails, so the avatar shows the placeholder first and gets its answer when
    // it asks again by itself within the next eight seconds.
    stage.backEnd.Fail("GET api/profilepicture", {.status = 500, .times = 1});
    avatar->SetIconData(0, 44);
    stage.Run(2);
    EXPECT_EQ(icon.GetSprite()->name, "AVANoPlayer") << "nobody knows what he looks like";
    stage.Run(8);
    EXPECT_EQ(icon.GetSprite()->name, "AVA001") << "he has uploaded none";

    const auto stranger = PutAlone<AvatarIcon>();
    stranger->SetIconData(0, 0);
    EXPECT_EQ(stranger->GetObject().Find("icon")->Get<Image>()->GetSprite()->name, "AVA001");
}

TEST(Avatars, FramesRestWhereTheyDidAtFirst) {
    Peers::Stage stage;
    const auto avatar = PutAlone<AvatarFrame>();
    const Engine::RectTransform& frame = *avatar->GetObject().Find("frame")->GetRect();
    avatar->SetIconData(1);
    EXPECT_EQ(frame.GetAnchoredPosition().y, -5);
    avatar->SetIconData(2);
    // Still -5 and not -10: the shift is measured from the frame's first place and doesn't add up
    // from call to call. Frame 0 brings it back to 0.
    EXPECT_EQ(frame.GetAnchoredPosition().y, -5);
    avatar->SetIconData(0);
    EXPECT_EQ(frame.GetAnchoredPosition().y, 0);
}

TEST(HeroPortraits, AreChosenByATap) {
    Peers::Stage stage;
    const auto button = PutAlone<KsatriyaButton>();
    button->SetData(Game::KsatriyaId(3));
    std::vector<int> chosen;
    button->KsatriyaSelected.Add(&*button, [&chosen](Game::KsatriyaId id) { chosen.push_back(int(id)); });
    stage.touch.Tap(button);
    // The second tap falls on a button that no longer takes input, so the list holds 3 just once.
    button->DisableInput();
    stage.touch.Tap(button);
    EXPECT_THAT(chosen, ElementsAre(3));
}

}  // namespace
}  // namespace Menu
