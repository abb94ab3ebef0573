// --services fake: stand-ins for the outside services that this build lacks, so that their screens can be played.
#pragma once

class Object;

void PlugInPretendServices();  // before the game begins
void UnplugServices();
void PlugInForThisScene();             // for a try-out
void MapWithServices(Object& canvas);  // for a try-out that needs the map's buttons for these services
