/*
 * Looks up a device's row in the fetched database, turns its columns into a reward and offers that
 * in a popup. The row's id decides whether the present is new: it travels with the popup as
 * keySave and is stored when the player claims. Later lookups compare against that stored id, so
 * the same row is refused from then on.
 */
#include "map/Promotion.h"

#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "engine/stage/Stage.h"
#include "settings/SupportMail.h"
#include "ui/effects/Tie.h"
#include "ui/popups/GoodsTray.h"
#include "ui/popups/UIManager.h"

namespace {
constexpr int kIdColumn = 3;

Stored<std::string> lastPresent{"PRC_UQID", PreferenceKey::Travels};

// What each column of the present's row holds; older files have fewer.
constexpr std::optional<Good> kColumns[] = {{},
                                            &ModelReward::coin,
                                            &ModelReward::whisk,
                                            {},
                                            Booster::HappyHour,
                                            Booster::Lollipop,
                                            Booster::Groceries,
                                            Booster::NoBurning,
                                            Booster::DoubleCoins,
                                            Booster::FastCooking,
                                            &ModelReward::infiniteHeart,
                                            &ModelReward::tickets};
}  // namespace

// An empty deviceId falls back on presentCode. The error_code form of is_regular_file doesn't
// throw, so a missing file simply means no present.
bool Promotion::LoadValueForPromoFromDB(std::string deviceId) {
    const std::filesystem::path file = fetched.Get();
    if (std::error_code trouble; !std::filesystem::is_regular_file(file, trouble)) return false;
    if (deviceId.empty()) deviceId = presentCode;
    Database promotions(file);
    const auto row = promotions.Find("SELECT * FROM AddGemsAndCoins WHERE deviceId = ?", deviceId);
    if (!row) return false;
    ModelReward reward;
    // The column counter also advances over the empty entries, which keeps it in step with the
    // row. A row of ten columns fills the goods up to FastCooking at index 9, and leaves
    // infiniteHeart and tickets as a new ModelReward has them.
    for (int column = 0; const auto& good : kColumns) {
        if (good && column < row->Count()) reward[*good] = row->Int(column);
        ++column;
    }
    return CheckAndUpdatePromoReward(reward, row->Text(kIdColumn));
}

bool Promotion::CheckAndUpdatePromoReward(const ModelReward& model, const std::string& uid) {
    if (uid.empty() || uid == lastPresent.Get()) return false;
    // A popup that is already open keeps its own present, and the answer is still true.
    if (!Stage::FindComponent<RewardPromote>()) ShowPopupPromote(model, uid);
    return true;
}

void Promotion::ShowPopupPromote(const ModelReward& model, const std::string& key) {
    Object* popup = SceneHandle::Open("Prefab/Map/PopPromote");
    if (!popup) return;
    auto& present = *popup->Get<RewardPromote>();
    present.keySave = key;
    present.modelReward = model;
    LayOutGoods(model, (*popup)["panelObject/Goods"]);
}

RewardPromote::RewardPromote() {
    Tie(object["panelObject/btnOk"], [this] { OnRewardPromoteCode(); });
}

bool RewardPromote::Claim() {
    // Tests and marks in one step, so a second tap gets false and no second chest.
    if (std::exchange(isClaimed_, true)) return false;
    lastPresent = keySave;
    return true;
}

void RewardPromote::OnRewardPromoteCode() {
    if (!Claim()) return;
    // Only the panel is hidden, because the popup itself must live until the chest's callback
    // closes it.
    panelObject->Hide();
    UIManager::Instance().CreateGiftBoxAutoDestroy(object, modelReward, Why::Promotion, Layer::OverPopup,
                                                   [this] { Close(); });
}
