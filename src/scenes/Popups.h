// The popups that every place in the game may open.
#pragma once

void RegisterPopups();
