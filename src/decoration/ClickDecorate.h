// One spot of a restaurant: it shows what stands there. While the restaurant is decorated, a tap on it opens its shop,
// or the way to finish what is being built.
#pragma once

#include <functional>

#include "decoration/DecorateData.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"

class CountTimeDecorate;
class DiningRoom;

class ClickDecorate final : public Component {
public:
    static constexpr Decorate_Type kPresent = Decorate_Type::LeftCounter;  // the lesson gives its first look away

    const DecorateData& data;
    const Decorate_Type _type;

    Ref<Image> picture;
    std::function<void(int look)> tellTheRoom;  // the walls, windows and lamps match what stands here

    // The button and all that belongs to it are there only while the restaurant is decorated.
    Ref<Object> button;
    Ref<Object> empty, editMark;  // the button's faces, before and after the first purchase
    Ref<Object> wish;             // the piece that stands palely in an empty place while its shop is open
    Ref<Text> txtPrice;           // the price of the first look: the player sees without a tap what is affordable
    Ref<CountTimeDecorate> iconTime;

    int lookInWork = 0;  // the look that is being built; none: 0
    int SecondsLeft() const { return SupportDecorate::SecondsLeft(data, _type, lookInWork); }
    bool isWrapped = false;                            // a finished piece is still wrapped as a present
    static constexpr int kNotForSale = 1'000'000'000;  // more coins than a purse holds
    int priceOfFirst = kNotForSale;                    // coins for the first look, until the spot has one

    ClickDecorate(const DecorateData& store, Decorate_Type type) : data(store), _type(type) {}

    void RefeshItem();
    void Tap();
    void ShowSign(float strength);  // something can be bought or changed here; 0: the view is too close for a sign
    void CallForTap(bool isNext);
    void Hop();
    void Appear();  // a new piece stands here, and is admired
    DiningRoom& Room() const;

    void OnStart() override;

private:
    void OpenShop();
    void Stir();  // the finest looks move a little
    void MakeRoomForGuests();

    bool isFinest_ = false;
    Ref<Object> stars_;
};
