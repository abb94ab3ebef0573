// The "Combo" sign over a customer, for three, four or five dishes in quick succession. When it disappears, the player
// gets its coins.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class Text;

class ComboController final : public Component {
public:
    int numberCombo = 0;  // 3, 4 or 5. Set it before the sign is shown
    int numberCoins = 0;  // what the combo pays

    Ref<Object> conbo = object["conbo"];
    Ref<Text> textCombo = Words(object["conbo/textCombo"]);
    Ref<Text> textCoin = Words(object["textCoin"]);

    void TakeBack();  // the player has gone on to a longer combo: this sign disappears without paying

    void OnCreate() override;
    void OnEnable() override;
    void OnStart() override;

private:
    Task DestroyObject();
    void Shrink();
    void Pay();
};
