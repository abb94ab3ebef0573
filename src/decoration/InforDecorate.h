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
    Ref<Text> txtPercent = Words(object["txtPercent"]);
    std::string words;  // the key of a text with a place for the percentage

    void Show(int percent);  // shows the bonus as "+4%"
    void Explain();

    void OnEnable() override { InfoCurrent->Hide(); }
    void OnFrame() override;

private:
    int percent_ = 0;
    bool isFresh_ = false;  // the touch of this frame was the tap itself
};
