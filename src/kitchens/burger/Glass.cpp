#include "kitchens/burger/Glass.h"

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/burger/FoodManage.h"

namespace {
constexpr float kSeconds = 2.1f;  // to fill a glass, at speed 1
}

void Glass::OnCreate() {
    jet_ = Part("burger/soda-jet");
    drink_ = Part("parts/soda-drink");
    drink_->Get<Image>()->fillFrom = Image::FillFrom::Bottom;
}

// Each picture is as large as the whole glass, so that they fit into one another.
Object& Glass::Part(const char* picture) {
    Object& part = object.AddChild(picture);
    part.Hide();
    part.rect = object.rect;
    part.Add<Image>(picture);
    return part;
}

void Glass::Pour(float speed) {
    object.Get<Image>()->Show("parts/soda-empty");
    jet_->Show();
    drink_->Show();
    drink_->Get<Image>()->fill = 0;
    Tween::Fill(*drink_, 1, kSeconds / speed).As(Ease::Linear).Then([this] { jet_->Hide(); });
}

void Glass::Fill() {
    jet_->Hide();
    drink_->Hide();
    object.Get<Image>()->Show(FoodManage::instance->imgCoca);
}
