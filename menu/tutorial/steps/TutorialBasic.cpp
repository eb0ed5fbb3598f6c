// The introduction to the game: the first step of the tutorial, and a popup for whoever wants to see it again.
#include "client/analytics/DataCollection.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/Popup.h"
#include "menu/tutorial/TutorialStep.h"
#include "menu/tutorial/steps/BasicIntroduction.h"

namespace Menu::Tutorial {

using namespace Engine;

class TutorialBasic : public TutorialStep, public IPlainTemplate, public IPlainWindow {
public:
    void Fields(FieldList& f) override {
        TutorialStep::Fields(f);
        introduction.Fields(f);
    }
    void CompletePlainly() override { introduction.CompletePlainly(); }

protected:
    /// 2 for a player who knows such games: he needs no training battle, whether he has skipped the rest or not.
    void Begin() override {
        introduction.onSkipAnswered = [this](bool isSkipped) {
            Client::DataCollection::BasicTutorialOption(introduction.GetExpertise(), isSkipped);
        };
        introduction.onFinished = [this] { Finish(introduction.GetExpertise() == 0 ? 1 : 2); };
        introduction.Begin(*this);
    }

private:
    BasicIntroduction introduction;
};
ENGINE_COMPONENT(TutorialBasic);
ENGINE_SHEET(TutorialBasic, BasicIntroduction::Sheet);

/// Answers how well the player knows such games.
class TutorialBasicPopup : public Foundation::Popup<int>, public Foundation::IBackOverride, public IPlainTemplate {
public:
    TutorialBasicPopup() : Popup(1, 100) {}
    void Back(const std::string&) override {}  // it can't be closed before its end
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        introduction.Fields(f);
    }
    void CompletePlainly() override { introduction.CompletePlainly(); }

protected:
    void OnShow(const Foundation::ScreenData&) override {
        introduction.onFinished = [this] { Finish(introduction.GetExpertise()); };
        introduction.Begin(*this);
    }

private:
    BasicIntroduction introduction;
};
FOUNDATION_POPUP("tutorialbasic", TutorialBasicPopup);
ENGINE_SHEET(TutorialBasicPopup, BasicIntroduction::Sheet);

}  // namespace Menu::Tutorial
