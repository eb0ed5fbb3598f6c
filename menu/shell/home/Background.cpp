/*
 * Chooses a picture by the path of the open menu and cross-fades to it. OnMenuChanged looks the
 * path up in a table and either goes through SetHome, which also handles the hero, or straight to
 * SetBackground, or leaves everything as it is. SetBackground alternates between two images, one
 * fading in while the other fades out. The name of the present picture and the two flags must
 * change together with the images, since the next change relies on them.
 */
#include "menu/shell/home/Background.h"

#include <algorithm>

#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "menu/shell/home/Fit.h"
#include "menu/shell/home/HomeHero.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

ENGINE_COMPONENT(Background);
ENGINE_SHEET(Background, "@behind _");

using Engine::Vec2;

namespace {

constexpr std::string_view Home = "BGHome", Stays = "";
constexpr float FadeLength = 0.25f;

// Ties a kind of menu path to a picture. Narrow rows have to stand above wider ones:
// "generalshop/gacha" gets BGGacha only because its exact row comes before the prefix
// "generalshop", which would give BG01.
struct Row {
    Fit fit;
    std::string_view path;
    std::string_view picture;
};

/// The first row that fits a menu's path counts.
constexpr Row Rows[] = {
    {Fit::Exact, "", Home},
    {Fit::Exact, "dailylogin", Home},
    {Fit::Exact, "happyhourguide", Home},
    {Fit::Exact, "news", Home},
    {Fit::Exact, "generalshop/gacha", "BGGacha"},
    {Fit::Exact, "generalshop/lotto", "BGLotto"},
    {Fit::Prefix, "generalshop", "BG01"},
    {Fit::Prefix, "settings", "BG01"},
    {Fit::Prefix, "profile", "BG01"},
    {Fit::Prefix, "otherprofile", "BG01"},
    {Fit::Prefix, "achievement", "BG01"},
    {Fit::Prefix, "inventory", "BG01"},
    {Fit::Prefix, "social", "BG01"},
    {Fit::Prefix, "lobbyclassic", "BGClassic"},
    {Fit::Exact, "yantra/merge", "BGClassic"},
    {Fit::Prefix, "lobbyranked", "BGRanked"},
    {Fit::Exact, "yantra/forge", "BGRanked"},
    {Fit::Prefix, "room", "BGScoreboard"},
    {Fit::Exact, "notification", Stays},
    {Fit::Exact, "invitation", Stays},
    {Fit::Exact, "error", Stays},
    {Fit::Exact, "infotier", Stays},
    {Fit::Exact, "changeguildname", Stays},
    {Fit::Exact, "changeguildemblem", Stays},
    {Fit::Exact, "changeguilddescription", Stays},
    {Fit::Exact, "battlehistory", "BGScoreboard"},
    {Fit::Exact, "guild/blessing", "BGGuildBlessing"},
    {Fit::Exact, "guildblessingminigame", "BGGuildBlessingMinigame"},
    {Fit::Prefix, "guild", "BGGuild"},
    {Fit::Prefix, "eventmission", "BGEventMission"},
    {Fit::Prefix, "eventanniversarymission", "BGEventAnniversary"},
    {Fit::Prefix, "eventanniversaryshop", "BGEventAnniversary"},
    {Fit::Exact, "eventcollaboration1landing", "BGEventCollab1Landing"},
    {Fit::Prefix, "eventcollaboration1", "BGEventCollab1"},
    {Fit::Contains, "eventtype4mission", "BGEventType4Menu"},
    {Fit::Contains, "eventtype4albumdetail", "BGEventType4Menu"},
    {Fit::Contains, "eventtype4mapguide", "BGEventType4Menu"},
    {Fit::Exact, "bibliothecatocksatriyachapter", "BGEventType4Menu"},
    {Fit::Exact, "eventtype4album", "BGEventType4Album"},
    {Fit::Exact, "eventtype5gacha", "BGEventCombination"},
    {Fit::Exact, "eventtype5combine", "BGEventCombination"},
    {Fit::Exact, "eventtype5guide", "BGEventCombination"},
    {Fit::Exact, "eventtype5exchange", "BGEventCombination"},
    {Fit::Exact, "bibliotheca", "BGBibliothecaLanding"},
    {Fit::Prefix, "bibliotheca", "BGBibliotheca"},
    {Fit::Prefix, "", "BG01"},
};

}  // namespace

std::string FindBackground(std::string_view path) {
    // For example, "guild/blessing" meets its exact row and gives BGGuildBlessing, while
    // "guild/members" falls through to the prefix "guild" and gives BGGuild. The result is used
    // without a check for the end of the table, so the last row must fit every path.
    return std::string(
        std::ranges::find_if(Rows, [path](const Row& row) { return Fits(row.fit, row.path, path); })->picture);
}

void Background::Fields(Engine::FieldList& f) {
    // The skeleton is optional, which is why the other methods test it before use.
    f.Beside<Engine::Canvas>()("imageA", imageA)("imageB", imageB).Optional("skeletonObject", skeletonObject);
}

// Builds the parts a plain template lacks: both images fill their parent, and a hero is made as a
// child and kept as the skeleton. Its size and place are set after its own completion, so these
// values are the ones that remain.
void Background::CompletePlainly() {
    imageA->GetObject().GetRect()->Stretch();
    imageB->GetObject().GetRect()->Stretch();
    constexpr Vec2 HeroSize{760, 800}, HeroPlace{0, 40};
    Engine::SceneObject& hero = Engine::SceneObject::Create("hero", &GetObject());
    hero.Add<HomeHero>();
    hero.Add<Engine::Image>().SetColor({0, 0, 0, 0});  // removes the usual background of rows
    Engine::CompletePlainly(hero);
    hero.GetRect()->SetSizeDelta(HeroSize);
    hero.GetRect()->SetAnchoredPosition(HeroPlace);
    skeletonObject = &hero;
}

void Background::OnCreated() {
    Get<Engine::Canvas>()->SetSortingOrder(Foundation::CanvasOrder::Background);
    for (const auto& image : {imageA, imageB}) {
        image->SetCovers(true);
        image->SetTakesTouches(false);
        // Both start fully transparent, so the first picture fades in from nothing, with no old
        // one to fade out.
        image->SetColor({1, 1, 1, 0});
    }
    // Hidden until a menu with the home picture opens; SetHome decides from then on.
    if (skeletonObject) skeletonObject->SetActive(false);
}

void Background::OnMenuChanged(const std::string& path) {
    const std::string picture = FindBackground(path);
    if (picture == Home) {
        SetHome(!IsHome(path));  // the hero would stand behind the words of daily rewards and news
    } else if (picture != Stays) {
        SetBackground(picture);
    }
}

void Background::SetHome(bool isCovered) {
    SetBackground(std::string(Home));
    // Has to follow SetBackground, which clears this flag whenever the picture changes.
    currentlyHome = true;
    // A skeleton that carries a HomeHero is hidden while covered; one without it stays visible on
    // every menu that uses the home picture.
    if (skeletonObject) skeletonObject->SetActive(!isCovered || !skeletonObject->Get<HomeHero>());
}

void Background::SetBackground(const std::string& name) {
    // Menus that share a picture don't fade: going from "settings" to "profile" keeps BG01 as it
    // stands.
    if (name == current) return;
    current = name;
    // The bundle's name is in lower case, the sprite's keeps its capitals: BGRanked is loaded from
    // "background/bgranked".
    const std::string bundle = "background/" + Engine::LowerCase(name);

    // currentlyA tells which image shows the present picture. It is false at first, so the first
    // picture goes into imageA, the second into imageB, the third into imageA again.
    const auto& incoming = currentlyA ? imageB : imageA;
    const auto& outgoing = currentlyA ? imageA : imageB;
    incoming->SetSprite(Client::ClientResourceManager::LoadSprite(bundle, name));
    // One picture is moved to the right, and so much wider that it still reaches the left edge.
    constexpr float BlessingShift = 120;
    incoming->GetObject().GetRect()->Stretch();
    // Only the right edge moves, by 2 * 120 = 240, so the middle shifts by 120 and the left edge
    // stays. The offsets are set for every picture, because the same image may have held the
    // shifted one before.
    incoming->GetObject().GetRect()->SetOffsets({0, 0}, {name == "BGGuildBlessing" ? 2 * BlessingShift : 0, 0});
    Engine::TweenColor(incoming, {1, 1, 1, 1}, FadeLength);
    Engine::TweenColor(outgoing, {1, 1, 1, 0}, FadeLength);
    currentlyA = !currentlyA;
    // Leaving the home picture hides its moving parts. The exchange makes this happen once, not at
    // each later change.
    if (std::exchange(currentlyHome, false) && skeletonObject) skeletonObject->SetActive(false);
}

}  // namespace Menu::Shell
