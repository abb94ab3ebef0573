#include "numbers/Testers.h"

#include <sstream>

#include "core/state/Pen.h"
#include "core/state/SettingsList.h"
#include "core/support/App.h"
#include "engine/store/Preferences.h"
#include "online/DataLoginUtils.h"

bool Testers::IsListed() {
    std::istringstream devices(SettingsList::Find("DeviceIdTester").value_or(""));
    for (std::string device; std::getline(devices, device, ';');)
        if (device == DataLoginUtils::GetDeviceID()) return true;
    return false;
}

bool Testers::IsTestVersion() {
    return Preferences::GetString("TestModeVersion") == App::version && Preferences::GetString("TestModeBuild") == "5";
}

void Testers::Set(bool ThisDevice::*what, bool isOn) { PenCase<ThisDevice>::pen.*what = isOn; }

void Testers::CheckTestMode() {
    if (SettingsList::isCompleteDownloadPlist && IsTestVersion()) Set(&ThisDevice::_isTestMode, true);
}
