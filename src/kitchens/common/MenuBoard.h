// The menu board. For as long as a finger rests on it, the card with the recipes is shown and time stands still.
#pragma once

#include <span>

#include "engine/stage/Object.h"

class Kitchen;

class MenuBoard : public Component {
public:
    enum Missing : bool { Hidden, Dimmed };  // what isn't on tonight's menu

    // entries: the code of the dish on Entry0, Entry1, … of the restaurant's card.
    MenuBoard(Kitchen& kitchen, std::span<const int> entries, Missing missing);

    void OnPress(const Touch& touch) final;
    void OnRelease(const Touch&) final { Close(); }
    void OnAway(bool) final { Close(); }
    void OnDisable() final { Close(); }

protected:
    virtual bool MayOpen() const;  // not during a lesson
    virtual void Opened() {}

private:
    void Close() const;

    Kitchen& kitchen_;
    Ref<Object> panelMenu;
};
