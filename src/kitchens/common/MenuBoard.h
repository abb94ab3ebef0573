// The menu board. A tap on it shows the card with the recipes until the next tap, and time stands still meanwhile.
#pragma once

#include <span>

#include "engine/stage/Object.h"
#include "numbers/Menu.h"

class Kitchen;

class MenuBoard : public Component {
public:
    enum Missing : bool { Hidden, Dimmed };  // how dishes look that no guest can order tonight

    // entries: the code of the dish on Entry0, Entry1, … of the restaurant's card.
    MenuBoard(Kitchen& kitchen, std::span<const int> entries, Missing missing);

    void OnStart() override;
    void OnPress(const Touch& touch) final;
    void OnRelease(const Touch&) final;
    void OnAway(bool away) final;
    void OnDisable() final { Close(); }

protected:
    virtual bool MayOpen() const;  // the card stays away during a lesson
    virtual void Opened() {}

private:
    void NameMissing(Foods preparedHere) const;
    void Close() const;

    Kitchen& kitchen_;
    std::span<const int> entries_;
    Missing missing_;
    Ref<Object> panelMenu;
    float cardScale_ = 1;  // the card's size as drawn, so that the orders above stay in sight
    double pressed_ = 0;   // when the finger came down, in real time
};
