/*
 * Compares this device and this version with entries of the settings list, and sets switches of
 * the device accordingly.
 */
#include "numbers/Testers.h"

#include <sstream>

#include "core/state/Pen.h"
#include "core/state/SettingsList.h"
#include "core/support/App.h"
#include "online/DataLoginUtils.h"

bool Testers::IsListed() {
    std::istringstream devices(SettingsList::Text("DeviceIdTester"));
    // Entries are separated by semicolons and must match the whole ID, so a space beside a
    // semicolon counts as part of it.
    for (std::string device; std::getline(devices, device, ';');)
        if (device == DataLoginUtils::GetDeviceID()) return true;
    return false;
}

bool Testers::IsTestVersion() {
    return SettingsList::Text("TestModeVersion") == App::version && SettingsList::Text("TestModeBuild") == "5";
}

void Testers::Set(bool ThisDevice::*what, bool isOn) { PenCase<ThisDevice>::pen.*what = isOn; }

void Testers::CheckTestMode() {
    // This only switches the mode on, never off.
    if (SettingsList::isCompleteDownloadPlist && IsTestVersion()) Set(&ThisDevice::_isTestMode, true);
}
