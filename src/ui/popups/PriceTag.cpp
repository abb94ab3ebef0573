/*
 * Colours the button behind a price by what the purse can pay. Put climbs from the price's text to
 * the button's picture, gives it a tag or reuses the one there, and stores the price. OnCreate
 * notes the original looks, and Refresh chooses between three states from them, also when the
 * purse reports a change.
 */
#include "ui/popups/PriceTag.h"

#include <algorithm>

#include "core/wallet/Purse.h"
#include "engine/stage/Canvas.h"
#include "ui/popups/Popup.h"

namespace {
constexpr Colour kGrey{0x5e, 0x4f, 0x63}, kViolet{0x43, 0x18, 0x6e};
constexpr Colour kDull{190, 184, 196};

// Button pictures that exist in each of the tag's colours.
constexpr std::string_view kFaces[] = {"interface/parts/button-small", "interface/parts/button",
                                       "interface/upgrades/tag"};

// The first match wins, so "button-small" has to stand before "button" in the list: a small
// button's name begins with both.
std::string_view ShapeOf(std::string_view face) {
    const auto* shape = std::ranges::find_if(kFaces, [face](auto one) { return face.starts_with(one); });
    return shape == std::end(kFaces) ? "" : *shape;
}

Image* FaceIn(const Object& part) {
    auto* image = part.Get<Image>();
    return image && image->Shown() && !ShapeOf(image->Shown()->name).empty() ? image : nullptr;
}

// The picture of the button on which a price stands: the price's neighbour, or a picture around both.
Image* FaceBehind(const Object& price) {
    // Goes outwards one parent at a time, so the nearest picture wins, and a parent's own picture
    // comes before those of its children.
    for (const Object* around = price.Parent(); around; around = around->Parent()) {
        if (Image* face = FaceIn(*around)) return face;
        for (const auto& neighbour : around->Everything())
            if (Image* face = FaceIn(*neighbour)) return face;
    }
    return nullptr;
}

// Hangs a sign on the button's corner, where it hides no digit, or beside that corner where the screen ends.
Object& SignOnCorner(Object& place, const Object& face) {
    // A face 60 high gets a sign 36 high and about 55 wide; the limits keep it readable on small
    // buttons and modest on large ones.
    const float high = std::clamp(0.6f * face.rect.height, 24.0f, 44.0f), wide = 1.52f * high;
    const Vec2 middle = &place == &face ? Vec2{} : face.position;
    Object& sign = place.AddChild("PlusGems");
    sign.position = middle + Vec2{face.rect.Right() - 0.2f * wide, face.rect.Top() + 0.3f * high};
    sign.rect = Rect::Around({}, {wide, high});
    sign.Add<Image>("interface/parts/plus-gems").catchesTouch = false;
    const float beyond = (sign.PlaceOnCanvas() * Vec2{wide / 2, 0}).x - Canvas::width / 2;
    if (beyond > 0) sign.SetCanvasPosition(sign.CanvasPosition() - Vec2{beyond, 0});
    return sign;
}
}  // namespace

PriceTag* PriceTag::Put(Text& price, int gems, int coins, Payment::Rest rest) {
    Image* face = FaceBehind(price.object);
    if (!face) return nullptr;
    auto& tag = face->object.GetOrAdd<PriceTag>();
    tag.gems_ = gems;
    tag.coins_ = coins;
    tag.rest_ = rest;
    tag.Refresh();
    return &tag;
}

void PriceTag::Wear(std::string_view face, bool isForSale) {
    face_ = face;
    isForSale_ = isForSale;
    Refresh();
}

void PriceTag::OnCreate() {
    button_ = object.Get<Image>();
    face_ = button_->Shown()->name;
    // A face without children has its words beside it, so its parent is searched instead. Noting
    // comes before the sign is added, or the sign would be dulled like an icon, and before
    // Refresh, which overwrites the outlines.
    Object& whole = object.Everything().empty() ? *object.Parent() : object;
    Note(whole);
    plusGems_ = SignOnCorner(whole, object);
    Purse::isShown.Listen(*this, [this] { Refresh(); });
    Refresh();
}

void PriceTag::Note(Object& part) {
    for (const auto& child : part.Everything()) {
        if (auto* text = child->Get<Text>()) words_.emplace_back(*text, text->outlineColour);
        if (auto* icon = child->Get<Image>(); icon && icon != button_.Get()) icons_.emplace_back(*icon);
        Note(*child);
    }
}

// Does nothing until OnCreate has found the button; OnCreate ends with a Refresh of its own.
void PriceTag::Refresh() {
    if (!button_) return;
    if (auto* popup = object.GetAbove<Popup>(); popup && gems_ > 0) popup->CostsGems();
    const Payment payment = Payment::For(coins_, gems_, 0, rest_);
    const bool isPayable = isForSale_ && payment.isCovered, isAtOnce = isPayable && !payment.isShort;
    const std::string shape(ShapeOf(face_));
    // The other two pictures are named after the shape alone: a face that begins with
    // "interface/upgrades/tag" turns into "interface/upgrades/tag-gems" or
    // "interface/upgrades/tag-off".
    button_->Show(isAtOnce ? face_ : shape + (isPayable ? "-gems" : "-off"));
    for (const auto& [text, outline] : words_) text->outlineColour = isAtOnce ? outline : isPayable ? kViolet : kGrey;
    for (const Ref<Image>& icon : icons_) icon->colour = isPayable ? Colour{} : kDull;
    plusGems_->Show(isPayable && !isAtOnce);
}
