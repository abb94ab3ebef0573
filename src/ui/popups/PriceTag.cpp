#include "ui/popups/PriceTag.h"

#include "core/wallet/Payment.h"
#include "core/wallet/Purse.h"
#include "ui/popups/Popup.h"

namespace {
constexpr std::string_view kButton = "interface/parts/button", kSmall = "interface/parts/button-small";
constexpr Colour kGrey{0x5e, 0x4f, 0x63};
constexpr Colour kDull{190, 184, 196};

Image* FaceIn(const Object& part) {
    auto* image = part.Get<Image>();
    return image && image->Shown() && image->Shown()->name.starts_with(kButton) ? image : nullptr;
}

// The button's picture is the price's neighbour, or lies around both.
Image* FaceBehind(const Object& price) {
    for (const Object* around = price.Parent(); around; around = around->Parent()) {
        if (Image* face = FaceIn(*around)) return face;
        for (const auto& neighbour : around->Everything())
            if (Image* face = FaceIn(*neighbour)) return face;
    }
    return nullptr;
}
}  // namespace

void PriceTag::Put(Text& price, int gems, int coins) {
    Image* face = FaceBehind(price.object);
    if (!face) return;
    auto& tag = face->object.GetOrAdd<PriceTag>();
    tag.gems_ = gems;
    tag.coins_ = coins;
    tag.Refresh();
}

void PriceTag::OnCreate() {
    button_ = object.Get<Image>();
    face_ = button_->Shown()->name;
    Object& whole = object.Everything().empty() ? *object.Parent() : object;
    Note(whole);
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

void PriceTag::Refresh() {
    if (!button_) return;
    if (auto* popup = object.GetAbove<Popup>(); popup && gems_ > 0) popup->CostsGems();
    const bool isPayable = Payment::For(coins_, gems_).isCovered;
    const char* off = face_.starts_with(kSmall) ? "interface/parts/button-small-off" : "interface/parts/button-off";
    button_->Show(isPayable ? face_ : off);
    for (const auto& [text, outline] : words_) text->outlineColour = isPayable ? outline : kGrey;
    for (const Ref<Image>& icon : icons_) icon->colour = isPayable ? Colour{} : kDull;
}
