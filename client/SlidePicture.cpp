/*
 * Fills a tutorial's slide with a row of square pictures and a text. `Paint` adds the children
 * first and the component last, so that the texts exist by the time `OnCreated` looks for them to
 * centre them.
 */
#include "client/SlidePicture.h"

#include "client/ClientResourceManager.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Client {

using namespace Engine;

ENGINE_COMPONENT(SlidePicture);
ENGINE_SHEET(SlidePicture, "_:190 / words / _");

void SlidePicture::OnCreated() {
    for (Text* text : FindAllBelow<Text>(true)) text->SetAlignment(Alignment::MiddleCenter);
}

void SlidePicture::AddPictures(SceneObject& slide, std::initializer_list<Picture> pictures) {
    constexpr float Side = 150, Gap = 30;
    constexpr Vec2 Top{0.5f, 1};
    // Centres the row on its anchor: three pictures stand at -180, 0 and 180, a single one at 0.
    float at = -(Side + Gap) * static_cast<float>(pictures.size() - 1) / 2;
    for (const Picture& each : pictures) {
        SceneObject& picture = SceneObject::Create("picture", &slide);
        picture.Add<Image>().SetSprite(ClientResourceManager::LoadSprite(each.bundle, each.asset));
        picture.Get<Image>()->SetKeepsAspect(true);
        picture.GetRect()->SetAnchors(Top, Top);
        // With the pivot on the anchor, the pictures hang from the slide's top edge.
        picture.GetRect()->SetPivot(Top);
        picture.GetRect()->SetSizeDelta({Side, Side});
        picture.GetRect()->SetAnchoredPosition({at, 0});
        at += Side + Gap;
    }
}

void SlidePicture::AddWords(SceneObject& slide, const char* words) {
    auto& text = SceneObject::Create("words", &slide).Add<Text>();
    // Without the hook the text object is still made, but gets no words.
    if (giveWords) giveWords(text, words);
}

void SlidePicture::Paint(SceneObject& slide, std::initializer_list<Picture> pictures, const char* words) {
    AddPictures(slide, pictures);
    AddWords(slide, words);
    slide.Add<SlidePicture>();
}

}  // namespace Client
