/*
 * Writes and reads Ogg Vorbis files, with the loop points kept as text tags in the comment header.
 * Writing sends samples through the encoder into blocks, packets and finally pages, under a
 * temporary name that is changed only when the file is complete. Reading gives floats on two
 * sides. Any failure noticed here ends the program with a message.
 */
#include "ogg.h"

#include <vorbis/vorbisenc.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>

namespace {

[[noreturn]] void Stop(const char* what, const std::string& file) {
    std::fprintf(stderr, "%s %s\n", what, file.c_str());
    std::exit(1);
}

/// The container: takes packets of sound and writes whole pages.
class Pages {
public:
    Pages(const std::string& name) : name(name), file(std::fopen(name.c_str(), "wb")) {
        if (!file) Stop("Cannot write", name);
        ogg_stream_init(&stream, 1);
    }
    // Frees only the stream; the file is closed by Close, which has to be called once after the
    // last Write.
    ~Pages() { ogg_stream_clear(&stream); }
    void Add(ogg_packet& packet) { ogg_stream_packetin(&stream, &packet); }
    void Write(bool evenHalfFull) {
        ogg_page page;
        // Flush also gives out a page that is not full yet, while pageout waits until enough has
        // gathered.
        while (evenHalfFull ? ogg_stream_flush(&stream, &page) : ogg_stream_pageout(&stream, &page)) {
            std::fwrite(page.header, 1, static_cast<std::size_t>(page.header_len), file);
            std::fwrite(page.body, 1, static_cast<std::size_t>(page.body_len), file);
        }
    }
    void Close() {
        // The error flag must be read before fclose ends the file. fclose can fail too, when it
        // writes out what was still buffered.
        const bool failed = std::ferror(file) != 0;
        if (std::fclose(file) != 0 || failed) Stop("Cannot write", name);
    }

private:
    std::string name;
    std::FILE* file;
    ogg_stream_state stream{};
};

void WriteHeaders(Pages& pages, vorbis_dsp_state& state, const Loop& loop) {
    vorbis_comment comment;
    vorbis_comment_init(&comment);
    if (loop.length) {
        vorbis_comment_add_tag(&comment, "LOOPSTART", std::to_string(loop.start).c_str());
        vorbis_comment_add_tag(&comment, "LOOPLENGTH", std::to_string(loop.length).c_str());
    }
    ogg_packet kind, words, books;
    vorbis_analysis_headerout(&state, &comment, &kind, &words, &books);
    for (ogg_packet* packet : {&kind, &words, &books}) pages.Add(*packet);
    // Vorbis wants the sound to begin on a fresh page, so the headers are flushed out first.
    pages.Write(true);
    vorbis_comment_clear(&comment);
}

void WriteReadyBlocks(Pages& pages, vorbis_dsp_state& state, vorbis_block& block) {
    ogg_packet packet;
    while (vorbis_analysis_blockout(&state, &block) == 1) {
        // No packet is asked for here, because the bitrate manager takes the block and hands out
        // the packets below.
        vorbis_analysis(&block, nullptr);
        vorbis_bitrate_addblock(&block);
        while (vorbis_bitrate_flushpacket(&state, &packet)) pages.Add(packet);
        pages.Write(false);
    }
}

void WriteSamples(Pages& pages, vorbis_dsp_state& state, const Stereo& sound) {
    constexpr std::size_t piece = 4096;
    vorbis_block block;
    vorbis_block_init(&state, &block);
    const std::size_t count = std::min(sound.left.size(), sound.right.size());
    for (std::size_t start = 0; start < count; start += piece) {
        const std::size_t length = std::min(piece, count - start);
        // The room belongs to the encoder and must be asked for anew each time. 10000 samples go
        // in as 4096, 4096 and 1808.
        float** const room = vorbis_analysis_buffer(&state, static_cast<int>(length));
        std::copy_n(sound.left.begin() + static_cast<std::ptrdiff_t>(start), length, room[0]);
        std::copy_n(sound.right.begin() + static_cast<std::ptrdiff_t>(start), length, room[1]);
        vorbis_analysis_wrote(&state, static_cast<int>(length));
        WriteReadyBlocks(pages, state, block);
    }
    // Zero samples tell the encoder that the sound is over; it then releases its last blocks and
    // marks the end of the stream.
    vorbis_analysis_wrote(&state, 0);
    WriteReadyBlocks(pages, state, block);
    pages.Write(true);
    vorbis_block_clear(&block);
}

std::size_t NumberTag(const vorbis_comment* comment, const char* tag) {
    const char* const text = vorbis_comment_query(const_cast<vorbis_comment*>(comment), tag, 0);
    return text ? std::strtoul(text, nullptr, 10) : 0;
}

}  // namespace

void WriteOgg(const std::string& file, const Stereo& sound, double quality, const Loop& loop) {
    vorbis_info info;
    vorbis_info_init(&info);
    vorbis_encode_init_vbr(&info, 2, static_cast<long>(kRate), Sample(quality));
    vorbis_dsp_state state;
    vorbis_analysis_init(&state, &info);
    const std::string unfinished = file + ".part";  // a build that is stopped leaves no half sound behind
    Pages pages(unfinished);
    WriteHeaders(pages, state, loop);
    WriteSamples(pages, state, sound);
    // The file must be closed before it is renamed, or buffered data could still be missing under
    // the final name.
    pages.Close();
    vorbis_dsp_clear(&state);
    vorbis_info_clear(&info);
    if (std::rename(unfinished.c_str(), file.c_str()) != 0) Stop("Cannot write", file);
}

Stereo ReadOgg(const std::string& file, Loop* loop) {
    OggVorbis_File ogg;
    if (ov_fopen(file.c_str(), &ogg) != 0) Stop("Cannot read", file);
    const bool stereo = ov_info(&ogg, -1)->channels == 2;
    // A missing tag gives 0, so a file without tags yields a loop of length 0, which means none.
    if (loop) *loop = {NumberTag(ov_comment(&ogg, -1), "LOOPSTART"), NumberTag(ov_comment(&ogg, -1), "LOOPLENGTH")};
    Stereo sound;
    float** samples = nullptr;
    for (int section = 0;;) {
        // May bring fewer than 4096 samples. They stay in the decoder's own memory until the next
        // read, so they are copied out at once.
        const long got = ov_read_float(&ogg, &samples, 4096, &section);
        if (got == 0) break;
        if (got < 0) Stop("Damaged:", file);
        sound.left.insert(sound.left.end(), samples[0], samples[0] + got);
        // A mono file gets its one channel on both sides, so left and right are always equally
        // long.
        sound.right.insert(sound.right.end(), samples[stereo ? 1 : 0], samples[stereo ? 1 : 0] + got);
    }
    ov_clear(&ogg);
    return sound;
}
