// --services fake: stand-ins for the outside services that this build lacks, so that their screens can be played.
#pragma once

void PlugInPretendServices();  // before the game begins
void UnplugServices();
void PlugInForThisScene();  // for a try-out
