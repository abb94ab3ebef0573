# The game's fonts and the Debian packages they come from. copy_fonts(FOLDER) puts them there while configuring.
set(FONTS
    opentype/cherrybomb/CherryBomb-Regular.otf  # fonts-cherrybomb
    truetype/woowa-bm/BMJUA_ttf.ttf             # fonts-woowa-bm
    opentype/comic-neue/ComicNeue-Bold.otf      # fonts-comic-neue
    opentype/cantarell/Cantarell-Bold.otf       # fonts-cantarell
    truetype/rocknroll/RocknRollOne-Regular.ttf # fonts-rocknroll
    truetype/wqy/wqy-microhei.ttc)              # fonts-wqy-microhei

function(copy_fonts FOLDER)
    foreach(FONT ${FONTS})
        file(COPY /usr/share/fonts/${FONT} DESTINATION ${FOLDER})
    endforeach()
endfunction()
