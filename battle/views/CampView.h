// `CampView`: a camp of the jungle. It says who lives there, as the server tells it.
#pragma once

#include "battle/views/UnitView.h"
#include "engine/audio/Sound.h"

namespace Game {

template <class Model, class ICamp>
class CampView : public PlacedView<Model>, public virtual ICamp {
public:
    CampState GetState() const override { return this->GetModel().state; }

protected:
    void PlayRespawn(int objectId, std::string_view event) {
        if (const IView* view = Application::Current()->GetView(objectId)) {
            Engine::Sound::Post(event, view->GetTransform().GetObject());
        }
    }
};

}  // namespace Game
