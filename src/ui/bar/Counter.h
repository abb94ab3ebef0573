// Lets a text's number run to another one, which may change again on the way.
#pragma once

#include "engine/text/Text.h"
#include "engine/time/Tween.h"

class Counter final : public Component {
public:
    static Counter& On(Text& text) { return text.object.GetOrAdd<Counter>(); }

    void Show(int number);                        // shows the number at once
    bool CountTo(int number, float seconds = 1);  // false: the text shows that number already

    // Counts once, in a text that shows nothing else meanwhile. strAdd stands before the number.
    static Tween OnPlayCountEffect(int countFrom, int countTo, float timeCount, Text& txtCount,
                                   std::string_view strAdd = {});

private:
    Text& text_ = *object.Get<Text>();
    int shown_ = 0;
    Tween counting_;
};
