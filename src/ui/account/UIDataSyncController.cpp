/*
 * Puts two copies of the progress side by side and carries out the player's choice between them.
 * Open copies the popup from its template, stores the CopyChoice and has RefreshUI fill both
 * cards. Each button then calls one of the choice's functions: keeping closes the popup first,
 * while taking closes it only if that succeeded.
 */
#include "ui/account/UIDataSyncController.h"

#include <algorithm>

#include "core/screen/Layer.h"
#include "core/streets/Streets.h"
#include "engine/picture/Image.h"
#include "engine/stage/Template.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
void ShowSummary(Object& card, const BasicData& copy) {
    const auto words = [&card](const char* name) -> Text& { return card[name].GetOrAdd<Text>(); };
    // If the last level is 200, a copy at level 201 reads 200. A copy at level 0 still reads 0,
    // but the house below is looked up for level 1.
    const int level = std::min(copy.Level, Restaurants.back().lastLevel);  // also when all levels are won
    card["House"].GetOrAdd<Image>().Show(Street::Of(RestaurantOfLevel(std::max(level, 1))).House());
    words("txtLevel").Show(LocalizationText::Format("level", level));
    words("txtCoins").Show(copy.Coins);
    words("txtGems").Show(copy.Whisks);
    words("txtDevice").Show(copy.deviceName);
    // LastTimeSync holds either a time to show or this marker, which is replaced by a translated
    // text.
    const bool isFromCloud = copy.LastTimeSync == BasicData::kFromCloud;
    words("txtTime").Show(isFromCloud ? LocalizationText::GetText("copy-cloud-data") : copy.LastTimeSync);
    // Without a device name, the time moves into the empty line.
    if (copy.deviceName.empty()) card["txtTime"].position = card["txtDevice"].position;
    if (isFromCloud) Translate::SetTextItem(&words("btnChoose/txtName"), "copy-cloud");
}
}  // namespace

UIDataSyncController::UIDataSyncController() {
    Tie(object["panelObject/Here/btnChoose"], [this] { KeepLocal(); });
    Tie(object["panelObject/There/btnChoose"], [this] { TakeOther(); });
}

void UIDataSyncController::Open(const CopyChoice& choice) {
    const Template* drawn = Template::Find("Prefab/UI_Data_Sync");
    Object* canvas = Stage::Find("Canvas");
    // While one question is on the canvas, another call is ignored together with its choice.
    if (!drawn || !canvas || canvas->GetBelow<UIDataSyncController>()) return;
    auto& question = *drawn->Copy(*canvas).Get<UIDataSyncController>();
    question.object.drawOrder = Layer::Anywhere;
    question.choice_ = choice;
    question.RefreshUI();
}

void UIDataSyncController::RefreshUI() {
    ShowSummary((*panelObject)["Here"], choice_.here);
    ShowSummary((*panelObject)["There"], choice_.there);
}

void UIDataSyncController::KeepLocal() {
    if (IsClosing()) return;
    Close();
    choice_.keep();
}

void UIDataSyncController::TakeOther() {
    if (IsClosing()) return;
    // If take fails, the popup stays open behind the message, so the player can still keep the
    // local copy.
    if (choice_.take()) return Close();
    UIManager::Instance().CreateUIMsgBox(object).Init(
        {.msg = LocalizationText::GetText("copy-damaged"), .txtYes = LocalizationText::GetText("ok")}, Layer::Anywhere);
}
