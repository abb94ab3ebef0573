// The kitchen's front desk.
#pragma once

#include "ui/popups/UISceneHandle.h"

class UIGamePlayHandle final : public UISceneHandle {};
