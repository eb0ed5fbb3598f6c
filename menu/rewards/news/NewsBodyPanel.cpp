/*
 * Shows the title of a piece of news at once and fills in banner and text when they have been
 * fetched. `Show` clears the panel and hands `Load` to `reading`, which goes on until `Load` finds
 * everything there and ends it. `Hide` drops the current load, so that a late answer can't change
 * the panel.
 */
#include "menu/rewards/news/NewsBodyPanel.h"

#include "engine/ui/Sheet.h"
#include "menu/widgets/CloudFiles.h"
#include "menu/widgets/ScrolledColumn.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;

ENGINE_COMPONENT(NewsBodyPanel);
ENGINE_SHEET(NewsBodyPanel, "[backButton #titleText:1 / content:1]:1");

void NewsBodyPanel::Fields(FieldList& f) {
    f("titleText", titleText)("bodyText", bodyText)("newsImage", newsImage)("backButton", backButton);
    f("content", content)("loadingIndicator", loadingIndicator);
}

void NewsBodyPanel::CompletePlainly() {
    GiveNewsSigns(*titleText);
    PutIntoColumn(*content, {&newsImage->GetObject(), &bodyText->GetObject()});
}

void NewsBodyPanel::OnCreated() {
    newsImage->SetKeepsAspect(true);
    backButton->ButtonUp.Add(this, [this] { BackPressed.Raise(); });
}

void NewsBodyPanel::Show(const NewsItem& header) {
    titleText->SetText(GetTitleLine(header));
    newsImage->GetObject().SetActive(false);
    // The empty text also tells `Load` that the busy sign is wanted, so this must come before
    // `reading.Begin`.
    bodyText->SetText("");
    GetObject().SetActive(true);
    content->SetVerticalPosition(1);
    // The header is captured by value, because `Load` may be run again after `Show` has returned.
    reading.Begin([=, this] { return Load(header); });
}

Task<void> NewsBodyPanel::Load(NewsItem header) {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(bodyText->GetText().empty());
    // Without an address the finished task stands in, so the code below can await both in the same
    // way.
    auto image = Task<SpriteRef>::Of(nullptr);
    if (!header->banner_url().empty()) {
        image = MenuUtility::GetCloudImageV2(NewsFolder, header->banner_url(), header->banner_checksum());
    }
    auto text = Task<std::string>::Of("");
    if (!header->content_url().empty()) {
        text = MenuUtility::GetCloudStringV2(NewsFolder, header->content_url(), header->content_checksum());
    }
    const SpriteRef banner = co_await image;
    const std::string body = co_await text;
    if (!load.IsLatest()) co_return;  // the player went back, or reads something else
    newsImage->SetSprite(banner);
    newsImage->GetObject().SetActive(banner != nullptr);
    bodyText->SetText(body);
    // A part counts as there if it came or was never named. A banner that fails leaves the text on
    // show, but the reading goes on.
    const bool isWhole = (banner || header->banner_url().empty()) && (!body.empty() || header->content_url().empty());
    if (isWhole) reading.End();
}

void NewsBodyPanel::Hide() {
    loads.Drop();
    reading.Stop();
    GetObject().SetActive(false);
}

}  // namespace Menu::Rewards
