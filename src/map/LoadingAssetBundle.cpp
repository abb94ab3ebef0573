/*
 * Keeps the player company while a restaurant is downloaded, unpacks it, and then carries out what
 * the caller wanted. Open hands over restaurant_ and goOn_, which OnStart and WhenClosed rely on.
 * The state goes from OnItsWay through Here to Unpacking, and back to OnItsWay if reading fails.
 */
#include "map/LoadingAssetBundle.h"

#include "core/screen/Lacks.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "online/DownloadAsset.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/TranslatedText.h"

LoadingAssetBundle::LoadingAssetBundle() {
    Tie(*btnPlay, [this] { Unpack(); });
    for (const char* leave : {"btnOK", "btnClose"}) Tie(panel[leave], [this] { GiveUp(); });
}

void LoadingAssetBundle::Open(const Restaurant& restaurant, const std::function<void()>& goOn) {
    // While one delivery is open, a further call is dropped together with its goOn.
    if (instance_ || !SceneHandle::live) return;
    DownloadAsset::CheckDownloadAsset();
    if (!DownloadAsset::IsDownloaded(restaurant) && !DownloadAsset::IsDownloading()) return PlayerLacks(Lacks::Network);
    Object* popup = SceneHandle::Open("Prefab/Map/Delivery");
    if (!popup) return;
    instance_ = popup->Get<LoadingAssetBundle>();
    instance_->restaurant_ = &restaurant;
    instance_->goOn_ = goOn;
}

void LoadingAssetBundle::OnStart() {
    Translate::SetTextItem(txtTitle.Get(), restaurant_->name);
    Become(OnItsWay);
    // What is already downloaded needs no tap on btnPlay.
    if (DownloadAsset::IsDownloaded(*restaurant_)) Unpack();
}

void LoadingAssetBundle::OnFrame() {
    if (state_ != OnItsWay || !road->HasArrived()) return;
    Become(Here);
    PopIn(*btnPlay, 0.2f);
    SoundManager::Sound_Open_Gift();
}

void LoadingAssetBundle::Become(State state) {
    // The state is the index, so the words must keep the order of the enum.
    constexpr const char* kWords[] = {"restaurant-on-its-way", "delivery-here", "delivery-unpacked"};
    state_ = state;
    Translate::SetTextItem(txtContent.Get(), kWords[state]);
    btnOK->Show(state == OnItsWay);
    btnPlay->Show(state == Here);
    if (state == OnItsWay) road->Bring(*restaurant_);
    else road->Rejoice();
}

void LoadingAssetBundle::Unpack() {
    if (state_ == Unpacking || IsClosing()) return;
    Become(Unpacking);
    DownloadAsset::Read(*restaurant_, AnswerTo<bool>(*this, [this](bool isSound) {
        if (isSound) Close();
        else Become(OnItsWay);  // the van sets off once more
    }));
}

void LoadingAssetBundle::GiveUp() {
    // Emptied before closing, so that WhenClosed finds nothing to carry out.
    goOn_ = {};
    Close();
}

void LoadingAssetBundle::WhenClosed() {
    // Taken out first, so that the call below needs nothing from this object once the base class
    // has closed it.
    const std::function<void()> goOn = std::move(goOn_);
    Popup::WhenClosed();
    if (goOn) goOn();
}
