#include "client/communication/ChatText.h"

#include "engine/core/Utf8.h"
#include "engine/ui/Markup.h"

namespace Client {

std::string WithoutTags(std::string_view written) {
    std::string line;
    for (const Engine::Letter& letter : Engine::ParseMarkup(written, {}).letters) {
        if (letter.sprite < 0) Engine::AppendCharacter(line, letter.character < ' ' ? U' ' : letter.character);
    }
    return line;
}

std::string ShowChatText(std::string_view written) {
    return Engine::WithoutMarkup(WithoutTags(written));  // what is left may read like markup once more
}

}  // namespace Client
