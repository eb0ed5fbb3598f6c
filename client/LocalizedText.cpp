#include "client/LocalizedText.h"

#include "client/LocalizedData.h"
#include "engine/ui/Text.h"

namespace Client {

ENGINE_COMPONENT(LocalizedText);
ENGINE_COMPONENT(NonLocalizedText);

const std::string& LocalizedString::GetValue() const { return LocalizedData::GetLocalizedValue(key); }

void LocalizedText::OnStarted() { Get<Engine::Text>()->SetText(localizedString.GetValue()); }
void LocalizedText::Fields(Engine::FieldList& f) { f.Beside<Engine::Text>()("localizedString", localizedString); }

void NonLocalizedText::Fields(Engine::FieldList& f) { f.Beside<Engine::Text>(); }

}  // namespace Client
