// `BoardRow`: a player on a leaderboard: the place, who it is, and in derived rows what the place is for.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/Tappable.h"
#include "menu/community/friends/PlayerRow.h"
#include "menu/community/leaderboard/Board.h"

namespace Menu::Community {

class BoardRow : public PlayerRow, public Engine::IPlainTemplate {
public:
    /// Shows the rank among all players, or with `isWorld` false that in the country.
    virtual void SetData(const BoardEntry& newEntry, bool isWorld);
    const BoardEntry& GetEntry() const { return entry; }
    void SetSelected(bool isSelected) { selectedFrameObject->SetActive(isSelected); }

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetIndex(int place);

    Engine::Ref<Engine::Text> rankNumberText;
    /// The signs of the first three places.
    Engine::Ref<Engine::Image> rankNumberIcon, singleRankBarImage;
    Engine::Ref<Engine::SceneObject> selectedFrameObject;
    BoardEntry entry;
};

}  // namespace Menu::Community
