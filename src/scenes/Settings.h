// The settings popup. "Prefab/Settings" is its template.
#pragma once

class Object;

void Settings(Object& popup);
