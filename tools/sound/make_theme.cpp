/// make_theme TUNE.abc STYLES.txt OUT.ogg: a band plays a tune, ready to repeat without a seam.
#include <cstdio>
#include <cstdlib>

#include "band.h"
#include "kept/kept.h"
#include "ogg.h"
#include "studio.h"
#include "tune.h"

namespace {

/// The style of the tune's band, with what the tune changes in it.
Style StyleOf(const Tune& tune, const std::string& file) {
    const std::map<std::string, Style> styles = ReadStyles(file);
    const auto found = styles.find(tune.band);
    if (found == styles.end()) {
        std::fprintf(stderr, "%s: no style is called \"%s\"\n", tune.file.c_str(), tune.band.c_str());
        std::exit(1);
    }
    Style style = found->second;
    for (const auto& [name, value] : tune.changes) {
        const bool isBar = value.size() >= 12;
        (isBar ? style.lines : style.settings)[name] = value;
    }
    return style;
}

/// What a style says is part of the key: a changed style makes only its own themes anew.
std::string Described(const Style& style) {
    std::string text;
    for (const auto& table : {style.settings, style.lines})
        for (const auto& [name, value] : table) text += name + "=" + value + " ";
    return text;
}

}  // namespace

int main(int count, char** words) {
    if (count != 4) {
        std::fprintf(stderr, "make_theme TUNE.abc STYLES.txt OUT.ogg\n");
        return 2;
    }
    KeepMemory();
    const std::string out = words[3];
    const Tune tune = ReadTune(words[1]);
    const Style style = StyleOf(tune, words[2]);
    const Kept kept({words[1]}, Described(style));
    if (kept.Bring(out)) return 0;
    const Record record = MakeRecord(Arrange(tune, style), style);
    WriteOgg(out, record.sound, 0.3, record.loop);
    kept.Keep(out);
}
