/*
 * Connects text components with the dictionary. A key set in a template or by SetKey is looked up
 * and written into the Text beside it. The hooks give the engine the same service without its
 * knowing the client.
 */
#include "client/texts/LocalizedText.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Hook.h"
#include "engine/ui/PlainDress.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"

namespace Client {

ENGINE_COMPONENT(LocalizedText);
ENGINE_COMPONENT(NonLocalizedText);

namespace {

void GiveWords(Engine::Text& text, const std::string& key) {
    // Reuses the component that is already there, so that a text never gets a second one with
    // another key.
    auto* words = text.Get<LocalizedText>();
    (words ? *words : text.GetObject().Add<LocalizedText>()).SetKey(key);
}
const Engine::SetHook words(Engine::giveWords, GiveWords), labels(Engine::translateLabel, FindTranslation);

}  // namespace

const std::string& LocalizedString::GetValue() const { return LocalizedData::GetLocalizedValue(key); }

void LocalizedText::SetKey(std::string key) {
    localizedString.key = std::move(key);
    // On an inactive object only the key is kept; OnCreated writes the word later.
    if (GetObject().IsActive()) OnCreated();
}

void LocalizedText::OnCreated() {
    if (localizedString.key.empty()) return;  // it comes next
    Get<Engine::Text>()->SetText(localizedString.GetValue());
}
void LocalizedText::Fields(Engine::FieldList& f) { f.Beside<Engine::Text>()("localizedString", localizedString); }

void NonLocalizedText::Fields(Engine::FieldList& f) { f.Beside<Engine::Text>(); }

}  // namespace Client
