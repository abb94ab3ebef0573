// A ware's tile in the shop of upgrades: its stations in the kitchen, and the tag with its price.
#pragma once

#include <functional>
#include <vector>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"
#include "upgrades/Wares.h"

class DragProductUpgrade final : public Component {
public:
    const Ware& ware;
    std::optional<Offer> offer;  // the ware's next rank; none: there is nothing to buy
    bool unlock = false;

    std::vector<Ref<Object>> stations;
    std::function<void(Object& frame, int rank)> portray;  // draws the ware into the frame's rectangle
    std::function<void(Object& frame)> portrayPlace;       // draws one of the places that the ware brings

    Ref<Object> objPrice = object["objPrice"];
    Ref<Component> animate;
    Ref<Image> imgPrice = Drawn(object["objPrice/imgPrice"]);
    Ref<Image> coinIcon = Drawn(object["objPrice/coinIcon"]);
    Ref<Text> txtPrice = Words(object["objPrice/txtPrice"]);
    Ref<Text> txtPriceGem = Words(object["objPrice/objPriceGem/txtPriceGem"]);
    Ref<Object> objPriceGem = object["objPrice/objPriceGem"];
    Ref<Object> iconLock = object["iconLock"];
    Ref<Object> iconBest = object["iconBest"];
    Ref<Object> recoment = object["recoment"];
    Ref<Object> frame = object["Frame"];  // around the ware's stations, while it is recommended

    explicit DragProductUpgrade(const Ware& itsWare) : ware(itsWare) {}

    const std::string& NameItem() const;
    bool IsToBeHad() const { return offer && ware.IsToBeHad(*offer); }

    void updateGrade();  // reads the next offer
    void updateState();  // shows the ware as locked, too dear or to be had
    void SetStatusRecoment();
    void ShowValues(Object& values, int rank, int value) const;  // what the ware does at that rank
    void ClickButton();
    Task ShowEffectUpgrade(bool swells);

    void OnStart() override;

private:
    void SetStatusActive() { Price("interface/upgrades/tag"); }
    void SetStatusDeacive();
    void Price(std::string_view tag);  // tag: the tag's colour if the purse pays at once
};
