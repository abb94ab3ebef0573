// A service that sends a file to the makers, such as a progress that went wrong. This build has none.
#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "engine/store/Files.h"
#include "engine/store/Log.h"

class Uploads {
public:
    static inline std::shared_ptr<Uploads> service;
    static inline std::string address, folder;  // where it goes

    virtual ~Uploads() = default;

    virtual bool IsBusy() const = 0;  // with this or with a download
    virtual void Send(const std::string& bytes, const std::string& fileName, const std::string& toAddress,
                      const std::string& toFolder) = 0;

    // While another file is on its way, nothing happens.
    static void UploadFile(const std::string& bytes, const std::string& fileName) {
        if (service && !service->IsBusy()) service->Send(bytes, fileName, address, folder);
    }
    static void UploadFile(const std::filesystem::path& file) {
        if (const auto bytes = Files::Read(file)) UploadFile(*bytes, file.filename().string());
        else Log::Error("{} can't be sent: it can't be read", file.string());
    }
};
