// The banner that says which mishap has ended the night. It leads on to the result.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class FxError final : public Component {
public:
    Ref<Object> imgBlack = object["imgBlack"];
    Ref<Object> banner = object["Banner"];
    Ref<Text> txtError = Words(object["Banner/txtError"]);
    Ref<Object> cloche = object["Banner/Cloche"];
    Ref<Image> iconError = Drawn(object["Banner/iconError"]);

    void OnEnable() override { Tell(); }

private:
    Task Tell();
    void ShowPopupFinishEndless();
};
