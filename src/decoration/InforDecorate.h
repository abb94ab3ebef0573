// A tap on a bonus says in words what it means, until the next touch anywhere.
#pragma once

#include <string>

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

class InforDecorate final : public Component {
public:
    Ref<Object> InfoCurrent = object["Info"];
    Ref<Text> txtDescription = Words(object["Info/txtDescription"]);
    Ref<Text> txtPercent = Words(object["txtPercent"]);  // "+4%": the number that is explained
    std::string words;                                   // the key of a text with a place for it

    void Explain();

    void OnEnable() override { InfoCurrent->Hide(); }
    void OnFrame() override;

private:
    bool isFresh_ = false;  // the touch of this frame was the tap itself
};
