// The banner that says which mishap has ended the night. It leads on to the result.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"

class FxError final : public Component {
public:
    Ref<Object> imgBlack, banner;
    Ref<Text> txtError;
    Ref<Image> iconError;

    void OnEnable() override { Tell(); }

private:
    Task Tell();
    void ShowPopupFinishEndless();
};
