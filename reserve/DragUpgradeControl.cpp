/*
 * Makes a shop tile for one kitchen item: draws it, adds the DragProductUpgrade that sells the
 * ware, and enters it in the list of UpgradeManage. It needs a KitchenShowroom above it and an
 * UpgradeManage that exists already.
 */
#include "reserve/DragUpgradeControl.h"

#include "engine/stage/Drawing.h"
#include "engine/touch/Button.h"
#include "kitchens/common/KitchenShowroom.h"
#include "ui/effects/AnimationButton.h"
#include "upgrades/UpgradeManage.h"

void DragUpgradeControl::OnCreate() {
    if (!instance) instance = *this;
    Drawing::Build("screens/upgrade-tile", object);
    const KitchenShowroom& kitchen = *object.GetAbove<KitchenShowroom>();
    const Foods product = Product(ware_.item.product);

    tile = object.Add<DragProductUpgrade>(ware_);
    // Both lambdas keep a reference to the showroom, so it must outlive the tile.
    tile->portray = [&kitchen, product](Object& frame, int rank) { kitchen.Portray(product, rank, frame); };
    tile->portrayPlace = [&kitchen, product](Object& frame) { kitchen.PortrayPlace(product, frame); };
    Object& tag = *tile->objPrice;
    tile->animate = tag.Add<AnimationButton>();
    tag.Add<Button>([this] { tile->ClickButton(); });
    UpgradeManage::intance->productUpgrade.push_back(tile);
}
