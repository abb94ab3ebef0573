// Asks with which of two copies of the progress the player goes on. It can't be closed without an answer.
#pragma once

#include "online/APIServerHandler.h"
#include "ui/popups/Popup.h"

class UIDataSyncController final : public Popup {
public:
    UIDataSyncController();

    static void Open(const CopyChoice& choice);

    void KeepLocal();
    void TakeOther();

private:
    void RefreshUI();

    CopyChoice choice_;
};
