// A popup that lies hidden in its scene, and opens again and again.
#pragma once

#include "ui/popups/Popup.h"

class KeptPopup : public Popup {
protected:
    void WhenClosed() override { object.Hide(); }
};
