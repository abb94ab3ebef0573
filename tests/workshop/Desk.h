// A folder of small drawings that a test makes for itself, and what the workshop builds of them.
#pragma once

#include <gtest/gtest.h>
#include <stdlib.h>

#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <string>

#include "Complaints.h"
#include "Workshop.h"

class Desk {
public:
    Desk() {
        std::string name = (std::filesystem::temp_directory_path() / "workshop-XXXXXX").string();
        folder_ = mkdtemp(name.data());
        order.from = folder_ / "assets";
        order.to = folder_ / "built";
        order.sharpness = {1};
    }
    ~Desk() { std::filesystem::remove_all(folder_); }
    Desk(const Desk&) = delete;
    Desk& operator=(const Desk&) = delete;

    void Put(const std::string& file, const std::string& text) const {
        const std::filesystem::path path = order.from / file;
        std::filesystem::create_directories(path.parent_path());
        std::ofstream(path) << text;
    }
    // A drawing of this size with the given inside.
    void Draw(const std::string& file, int width, int height, const std::string& inside,
              const std::string& attributes = "") const {
        const std::string size = std::to_string(width) + "\" height=\"" + std::to_string(height);
        Put(file, "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xi=\"http://www.w3.org/2001/XInclude\" width=\"" +
                      size + "\" " + attributes + ">" + inside + "</svg>");
    }

    // Builds, and returns the complaints, one a line.
    std::string Build() const {
        Complaints complaints;
        ::Build(order, complaints);
        std::string all;
        for (const auto& [file, reason] : complaints.All()) all += file + ": " + reason + "\n";
        return all;
    }

    // All built files with their content.
    std::map<std::string, std::string> Built() const {
        std::map<std::string, std::string> files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(order.to)) {
            if (!entry.is_regular_file()) continue;
            std::ifstream in(entry.path(), std::ios::binary);
            files[entry.path().lexically_relative(order.to).string()] = {std::istreambuf_iterator<char>(in), {}};
        }
        return files;
    }

    WorkOrder order;

private:
    std::filesystem::path folder_;
};
