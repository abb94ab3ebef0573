// The cheer over a customer who was served the third, fourth or fifth dish in quick succession. It pays when it is
// over, unless a longer run has taken its place.
#pragma once

#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class Text;

class ComboController final : public Component {
public:
    int numberCombo = 0;  // 3, 4 or 5: to be said before it is shown
    int numberCoins = 0;  // what it will pay

    Ref<Object> conbo = object["conbo"];
    Ref<Text> textCombo = Words(object["conbo/textCombo"]);
    Ref<Text> textCoin = Words(object["textCoin"]);
    Ref<AudioSource> audio;

    void TakeBack();  // a longer run has taken its place: it goes, and pays nothing

    void OnCreate() override;
    void OnEnable() override;
    void OnStart() override;

private:
    Task DestroyObject();
    void Shrink();
    void Pay();
};
