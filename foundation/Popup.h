// The base of every popup: its life, its answer and its place among others.
//
//     class ConfirmationPopup : public Popup<int> {             // answers -1 when closed without a choice
//     public:
//         ConfirmationPopup() : Popup(-1, 30) {}                // default answer, priority
//     protected:
//         void Fields(FieldList& f) override { Popup::Fields(f); f("okButton", okButton); }
//         void OnShow(const ScreenData& data) override { okButton->ButtonUp.Add(this, [this] { Finish(1); }); }
//     };
//     FOUNDATION_POPUP("confirmation", ConfirmationPopup);
//
// A new popup is made each time. `Finish` ends this one, wherever it stands, even in its own `OnShow`; Back ends it
// with the answer as it stands.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/MenuManager.h"
#include "foundation/ScreenRegistry.h"

namespace Foundation {

template <class T>
class Popup : public Engine::Component, public ITypedPopupController<T>, public Engine::IPlainWindow {
public:
    std::string GetPath() const override { return ScreenRegistry::RouteOf(GetClassInfo()); }
    int GetPriority() const override { return priority; }

    Engine::Task<T> Show(const ScreenData& data) final {
        GetObject().SetActive(true);
        SetVisible(true);
        OnShow(data);
        return source.GetTask();
    }
    void Hide() override { SetVisible(false); }
    void Unhide() override { SetVisible(true); }
    void Close() final {
        if (std::exchange(closed, true)) return;
        Engine::Loop::Call(GetClassInfo().name, [this] { OnClose(); });
        source.TrySet(answer);
        Engine::Destroy(&GetObject());
    }

    void Fields(Engine::FieldList& f) override {
        f.template Beside<Engine::Canvas>().template Beside<Engine::CanvasGroup>();
    }

protected:
    explicit Popup(T defaultAnswer = T(), int priority = 0)
        : answer(defaultAnswer), priority(priority), source(defaultAnswer) {}

    virtual void OnShow(const ScreenData& data) {}
    /// Called before the popup goes, while its widgets still stand.
    virtual void OnClose() {}

    /// Ends the popup with this answer.
    void Finish(T value) {
        answer = std::move(value);
        Finish();
    }
    void Finish() {
        if (source.IsDone()) return;
        if (!MenuManager::Remove(*this)) Close();  // a notice; or one that ends in `OnShow`, before it has a place
    }

    T answer;

private:
    void SetVisible(bool visible) {
        if (auto* canvas = this->template Get<Engine::Canvas>()) canvas->SetEnabled(visible);
        if (auto* group = this->template Get<Engine::CanvasGroup>()) group->SetBlocksTouches(visible);
    }

    int priority;
    bool closed = false;
    Engine::TaskSource<T> source;
};

}  // namespace Foundation
