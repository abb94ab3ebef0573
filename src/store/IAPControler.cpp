#include "store/IAPControler.h"

#include "ads/MyFirebase.h"
#include "core/storage/DataSyncUtils.h"
#include "engine/store/Preferences.h"
#include "online/Purchases.h"

bool IAPControler::IsReady() { return Purchases::service != nullptr; }

void IAPControler::Buy(std::string_view product, Answer<bool> isBought) {
    const Answer<bool> answer = AnswerTo<bool>(Stage::Kept(), std::move(isBought));
    if (IsReady()) Purchases::service->Buy(product, answer);
    else answer(false);
}

void IAPControler::GetTypeCustomer() {
    constexpr float kMuch = 20;
    const float spent = Preferences::GetFloat("Money");
    const std::string_view type = spent <= 0 ? "Guest" : spent < kMuch ? "Buyer" : "Patron";
    DataSyncUtils::SetString("TypeCustomer", type);
    MyFirebase::SetUserProperty("TypeCustomer", type);
}
