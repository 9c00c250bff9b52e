// Makes the game's table of poses from their texts.

#include <cstdio>
#include <cstring>
#include <fstream>

#include "contact.h"
#include "joints.h"
#include "poser.h"
#include "table_file.h"

namespace {

constexpr const char* usage = R"(poser - makes the table of poses from their texts

  poser FOLDER --write Frames.txt Grips.txt   works out all poses of the folder's texts, and what their hands hold
  poser FOLDER --check                        names joints, grips, pairs and films that look wrong
  poser FOLDER --adopt FILE                   takes over what somebody changed in the game's pose editor and saved as FILE
)";

// Binary mode keeps the line ends as they are in the text. The file is closed before it is tested
// because buffered text may reach the disk only then; a file that could not be opened is caught by
// the same test.
void Write(const std::string& text, const std::string& path) {
    std::ofstream file(path, std::ios::binary);
    file << text;
    file.close();
    if (!file) throw std::runtime_error("cannot write " + path);
}

// Prints one line for each finding and returns 0 however many there are, so the exit code tells
// nothing about the poses.
int Check(const Poser& poser) {
    for (const auto& [frame, sketch] : poser.Poses())
        for (const std::string& remark : sketch.remarks) std::printf("%d %s: %s\n", frame, sketch.title.c_str(), remark.c_str());
    // A pose that belongs to a pair is left to CheckPair below.
    for (const auto& [frame, sketch] : poser.Poses())
        if (const std::string fault = CheckFace(sketch); !fault.empty() && !poser.PairOf(frame)) std::printf("%s\n", fault.c_str());
    for (const Pair& pair : poser.Pairs())
        for (const std::string& fault : CheckPair(poser, pair)) std::printf("%s\n", fault.c_str());
    for (const Film& film : poser.Films())
        for (const std::string& fault : CheckFilm(poser, film)) std::printf("%s\n", fault.c_str());
    return 0;
}

// Returns the exit code: 0 when the work is done, 2 after printing the usage. Faults in the texts
// or files leave as exceptions.
int Run(int count, char** words) {
    if (count < 3) {
        std::fputs(usage, stderr);
        return 2;
    }
    // Handled before the Poser below is built from the folder; the file goes first here, the
    // folder second.
    if (count > 3 && std::strcmp(words[2], "--adopt") == 0) {
        std::printf("%d poses taken over\n", AdoptFrames(words[3], words[1]));
        return 0;
    }
    // All poses are worked out before the command is looked at, so a faulty text stops both of the
    // commands below.
    const Poser poser(ReadPoseFolder(words[1]));
    if (std::strcmp(words[2], "--check") == 0) return Check(poser);
    if (count > 4 && std::strcmp(words[2], "--write") == 0) {
        Write(FramesText(poser), words[3]);
        Write(GripsText(poser), words[4]);
        return 0;
    }
    std::fputs(usage, stderr);
    return 2;
}

}  // namespace

// PoseError is a runtime_error, so its file and line reach the user from here, with exit code 1.
int main(int count, char** words) {
    try {
        return Run(count, words);
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "poser: %s\n", fault.what());
        return 1;
    }
}
