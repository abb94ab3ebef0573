// One font file, read once: its letters as outlines, and how they follow each other.
#pragma once

#include <ft2build.h>
#include <hb.h>
#include FT_FREETYPE_H

#include <memory>
#include <string>
#include <unordered_map>

struct FontFile {
    template <auto Free>
    struct With {
        template <class T>
        void operator()(T* thing) const {
            Free(thing);
        }
    };

    std::unique_ptr<hb_blob_t, With<hb_blob_destroy>> content;
    std::unique_ptr<FT_FaceRec, With<FT_Done_Face>> outlines;
    std::unique_ptr<hb_font_t, With<hb_font_destroy>> shaper;
    float unitsPerEm = 1;
    float foot = 0;             // how far the foot of an H stands above the line
    bool hasHalfMarks = false;  // a double quotation mark has one stroke, and a single one none

    // Reads a file from the game's fonts folder. Null, with a message: it can't be read.
    static std::unique_ptr<FontFile> Read(const std::string& name);

    // Some faces claim letters that they leave blank.
    bool Has(char32_t letter) const;

private:
    mutable std::unordered_map<char32_t, bool> known_;
};
