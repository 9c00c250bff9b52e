#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

namespace {

/// Files for passing lie in a folder that only this run knows: several may go on at once.
struct Scratch {
    std::string folder = testing::TempDir() + "ringcraft-tests-XXXXXX";

    Scratch() {
        if (mkdtemp(folder.data())) setenv("TMPDIR", folder.c_str(), 1);
    }
    ~Scratch() {
        std::error_code fault;
        std::filesystem::remove_all(folder, fault);
    }
} const scratch;

}  // namespace
