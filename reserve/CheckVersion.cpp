/*
 * Shows the notice of a newer version. OnShowUpdateVersion reads its row from the database and
 * fills a copy of the popup, SetInfor decides which buttons it gets, and closing it calls the
 * downloader's OnInitData, if there is a downloader.
 */
#include "reserve/CheckVersion.h"

#include "boot/EasyDownloaderExample.h"
#include "core/sound/SoundManager.h"
#include "core/state/SettingsList.h"
#include "core/storage/GameDatabase.h"
#include "core/support/Links.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/touch/Rows.h"
#include "map/UIWhatNews.h"

void CheckVersion::OnShowUpdateVersion() {
    const auto notice = ConnectDB().Find("SELECT * FROM NewVersion WHERE Level = ?", 1);
    UIWhatNews::isWhatNewShow = true;
    const Template* popup = Template::Find("Prefab/UpdateVersion");
    Object* canvas = Stage::Find("Canvas");
    if (popup && canvas)
        popup->Copy(*canvas).Get<CheckVersion>()->SetInfor(notice ? notice->Text("Force") : "",
                                                           notice ? notice->Text("Notice") : "");
}

void CheckVersion::SetInfor(std::string_view forceUpdate, std::string_view content) {
    txtContent->Show(content);
    const bool hasPage = !SettingsList::Text("StorePage").empty();
    // The button goes only if the force is exactly "YES" and there is a page. With "YES" and no
    // StorePage it stays, and is then the only one of the two.
    btnLate->Show(forceUpdate != "YES" || !hasPage);  // nobody is locked out without a way on
    btnUpdate->Show(hasPage);
    PutInRows(*btnUpdate->Parent(), {.columns = 0, .gap = {20, 0}, .isCentred = true});
}

void CheckVersion::ClickUpdate() {
    SoundManager::SoundButtonClick();
    Links::Open(SettingsList::Text("StorePage"));
}

void CheckVersion::WhenClosed() {
    object.Destroy();
    if (EasyDownloaderExample::instance) EasyDownloaderExample::instance->OnInitData();
}
