// What rings was recorded in F. In each restaurant it has to be higher or lower, to fit the music.
#pragma once

float KeyOfMusic();  // as a pitch
