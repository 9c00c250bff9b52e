#pragma once
#include <string>
#include <vector>

/// What was built once is kept in the user's cache folder, so that another build folder needs seconds, not minutes.
/// A piece belongs to the texts it was made from, its settings and the very tool that made it.
class Kept {
public:
    Kept(const std::vector<std::string>& sources, const std::string& settings);
    /// Copies the piece to `out`; false when it was never made.
    bool Bring(const std::string& out) const;
    /// Keeps a copy, and forgets pieces that nobody asked for in two weeks.
    void Keep(const std::string& made) const;

private:
    std::string piece;
};
