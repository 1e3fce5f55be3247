/*
 * Encodes a wave as Ogg Vorbis in memory. The constructor sets up the encoder and writes the
 * header pages; then the samples go in block by block, and each call drains the packets and pages
 * that are ready into one growing string. Finish comes last and once: it ends the stream and gives
 * the string away.
 */
#include "tools/sounds/Vorbis.h"
#include <algorithm>
#include <stdexcept>
#include <vorbis/vorbisenc.h>

namespace sounds {

namespace {

class Packer {
public:
    Packer(int channels, float quality) {
        vorbis_info_init(&m_Info);
        // The destructor does not run when a constructor throws, so the info is cleared here.
        if (vorbis_encode_init_vbr(&m_Info, channels, Wave::rate, quality) != 0) {
            vorbis_info_clear(&m_Info);
            throw std::runtime_error("the sound cannot be packed");
        }
        vorbis_comment_init(&m_Comment);
        vorbis_analysis_init(&m_Analysis, &m_Info);
        vorbis_block_init(&m_Analysis, &m_Block);
        ogg_stream_init(&m_Stream, 1);                        // always the same number, for the same bytes
        ogg_packet name, comment, code;
        vorbis_analysis_headerout(&m_Analysis, &m_Comment, &name, &comment, &code);
        for (ogg_packet* header : {&name, &comment, &code}) ogg_stream_packetin(&m_Stream, header);
        // Flushing forces the headers out though they may not fill a page, so that the sound
        // begins on a fresh one.
        ogg_page page;
        while (ogg_stream_flush(&m_Stream, &page)) Write(page);
    }
    // Runs against the order of the setup, as the block refers to the analysis and the analysis to
    // the info.
    ~Packer() {
        ogg_stream_clear(&m_Stream);
        vorbis_block_clear(&m_Block);
        vorbis_dsp_clear(&m_Analysis);
        vorbis_comment_clear(&m_Comment);
        vorbis_info_clear(&m_Info);
    }
    Packer(const Packer&) = delete;

    // `count` must not be zero, which the encoder takes for the end of the sound.
    void Add(const Wave& wave, size_t from, size_t count) {
        float** buffer = vorbis_analysis_buffer(&m_Analysis, int(count));
        std::copy_n(wave.left.begin() + ptrdiff_t(from), count, buffer[0]);
        if (m_Info.channels > 1) std::copy_n(wave.right.begin() + ptrdiff_t(from), count, buffer[1]);
        vorbis_analysis_wrote(&m_Analysis, int(count));
        Drain();
    }
    std::string Finish() {
        vorbis_analysis_wrote(&m_Analysis, 0);
        Drain();
        return std::move(m_Bytes);
    }

private:
    // Pages leave once enough has gathered; the packet that ends the stream also releases the
    // last, partly filled one.
    void Drain() {
        ogg_packet packet;
        ogg_page page;
        while (vorbis_analysis_blockout(&m_Analysis, &m_Block) == 1) {
            vorbis_analysis(&m_Block, nullptr);
            vorbis_bitrate_addblock(&m_Block);
            while (vorbis_bitrate_flushpacket(&m_Analysis, &packet)) {
                ogg_stream_packetin(&m_Stream, &packet);
                while (ogg_stream_pageout(&m_Stream, &page)) Write(page);
            }
        }
    }
    void Write(const ogg_page& page) {
        m_Bytes.append(reinterpret_cast<const char*>(page.header), size_t(page.header_len));
        m_Bytes.append(reinterpret_cast<const char*>(page.body), size_t(page.body_len));
    }

    vorbis_info m_Info;
    vorbis_comment m_Comment;
    vorbis_dsp_state m_Analysis;
    vorbis_block m_Block;
    ogg_stream_state m_Stream;
    std::string m_Bytes;
};

} // namespace

std::string PackVorbis(const Wave& wave, float quality) {
    constexpr size_t blockFrames = 4096;
    Packer packer(wave.left == wave.right ? 1 : 2, quality);
    // 10000 frames go in as 4096, 4096 and 1808.
    for (size_t from = 0; from < wave.frames(); from += blockFrames) packer.Add(wave, from, std::min(blockFrames, wave.frames() - from));
    return packer.Finish();
}

} // namespace sounds
