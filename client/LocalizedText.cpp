/*
 * Puts localized words into texts: a component looks up its key when it is created and hands the
 * value to the text beside it. A setup phase gives sheets the same route, through a hook that adds
 * this component with a key.
 */
#include "client/LocalizedText.h"

#include "client/LocalizedData.h"
#include "engine/core/App.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"

namespace Client {

ENGINE_COMPONENT(LocalizedText);
ENGINE_COMPONENT(NonLocalizedText);

namespace {

/// Sheets name words by their keys.
void GiveWords(Engine::Text& text, const std::string& key) { text.GetObject().Add<LocalizedText>().SetKey(key); }
void LetSheetsHaveWords() { Engine::giveWords = GiveWords; }
ENGINE_PHASE(Engine::Phase::Setup, LetSheetsHaveWords);

}  // namespace

const std::string& LocalizedString::GetValue() const { return LocalizedData::GetLocalizedValue(key); }

void LocalizedText::OnCreated() { Get<Engine::Text>()->SetText(localizedString.GetValue()); }
void LocalizedText::Fields(Engine::FieldList& f) { f.Beside<Engine::Text>()("localizedString", localizedString); }

// Has no field of its own, so it leaves the text's words alone.
void NonLocalizedText::Fields(Engine::FieldList& f) { f.Beside<Engine::Text>(); }

}  // namespace Client
