// What the game may have to say before it begins: its terms, and that there is a newer version.
#pragma once

class Object;

void TermsAndPolicy(Object& popup);
void UpdateVersion(Object& popup);
