// `KsatriyaToggleButton`: shows or hides the heroes of one role in the list.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"

namespace Menu::Heroes {

class KsatriyaToggleButton : public Foundation::Tappable {
public:
    /// The path of the tab for all roles. The other tabs' paths are the names of the roles.
    static constexpr const char* All = "All";

    Engine::Event<const std::string&> ButtonUp;

    const std::string& GetPath() const { return path; }
    /// For plain templates, whose text and picture follow from the path.
    void SetPath(std::string newPath) { path = std::move(newPath); }
    void SetState(bool on);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> image, roleIcon;
    Engine::Ref<Engine::Text> text;
    std::string path;
};

}  // namespace Menu::Heroes
