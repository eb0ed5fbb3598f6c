// `Dropdown`: one of several texts, chosen from a list that opens on a tap.
//
//     sort->ClearOptions();
//     sort->AddOptions({"Newest", "Oldest"});
//     sort->SetValueSilently(0);
#pragma once

#include "engine/ui/BackKey.h"
#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"

namespace Engine {

class Dropdown : public Component, public IPlainParts {
public:
    static constexpr bool NeedsRect = true;

    /// Raised only when the value has changed.
    Event<int> ValueChanged;

    const std::vector<std::string>& GetOptions() const { return options; }
    void AddOptions(const std::vector<std::string>& more);
    /// The value goes back to 0.
    void ClearOptions();

    int GetValue() const { return value; }
    void SetValue(int option);
    void SetValueSilently(int option);

    bool IsOpen() const { return static_cast<bool>(list); }
    void Open();
    void Close();
    /// The open list's row of an option, or none.
    SceneObject* GetRow(int option) const;

    void OnCreated() override { Refresh(); }
    void OnDisabled() override { Close(); }
    void OnDestroyed() override { ValueChanged.Clear(); }
    void OnPointerDown(const PointerEvent&) override {}
    void OnPointerUp(const PointerEvent& event) override;
    void PlaceParts() override;
    Vec2 GetPlainSize() const override { return {360, 88}; }
    void Fields(FieldList& f) override;

private:
    void Refresh();

    Ref<Text> label;
    std::vector<std::string> options;
    int value = 0;
    Ref<SceneObject> list;
    std::vector<Ref<SceneObject>> rows;
    BackKey backKey;  // closes the list
};

}  // namespace Engine
