// A glass under the drink machine: poured after each guest, and ready once the straw is in it.
#pragma once

#include "engine/stage/Component.h"

class Glass final : public Component {
public:
    void OnCreate() override;

    void Pour(float speed);
    void Fill();  // it is ready

private:
    Object& Part(const char* picture);

    Ref<Object> jet_, drink_;
};
