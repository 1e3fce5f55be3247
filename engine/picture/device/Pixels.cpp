/*
 * Reads and writes PNG files, either whole through the simple interface of libpng or row by row
 * through a reader of its own. Rows lie lowest first in memory but highest first in the file, so
 * each path has to turn them round. Failures of the library leave as exceptions that carry its
 * message.
 */
#include "engine/picture/device/Pixels.h"
#include <cstring>
#include <png.h>
#include <stdexcept>

namespace engine {

// Both sides are widened before multiplying, as 50000 by 50000 would overflow an int.
Pixels::Pixels(int width, int height, Colour8 colour) : width(width), height(height), colours(size_t(width) * size_t(height), colour) {}

static png_image PngImage() {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    return image;
}

// A negative row length turns the rows round: files begin with the highest one.
static int PngRow(const Pixels& pixels) { return -pixels.width * int(sizeof(Colour8)); }

Pixels Pixels::FromPng(std::string_view bytes) {
    png_image image = PngImage();
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) throw std::runtime_error(image.message);
    // Reading the header sets the format to that of the file, so the wanted one must be set after
    // it.
    image.format = PNG_FORMAT_RGBA;
    Pixels pixels(int(image.width), int(image.height));
    if (!png_image_finish_read(&image, nullptr, pixels.colours.data(), PngRow(pixels), nullptr)) throw std::runtime_error(image.message);
    return pixels;
}

namespace {

/// A PNG on its way. The library jumps out of what fails, so that its calls stand alone in functions that have nothing to tidy up.
class PngReader {
public:
    explicit PngReader(std::string_view bytes) : PngReader() {            // so what it made is freed when this throws
        m_Bytes = bytes;
        if (!Begin()) Throw();
    }
    ~PngReader() { png_destroy_read_struct(&m_Png, &m_Info, nullptr); }
    PngReader(const PngReader&) = delete;

    int width() const { return int(png_get_image_width(m_Png, m_Info)); }
    int height() const { return int(png_get_image_height(m_Png, m_Info)); }
    bool isInterlaced() const { return png_get_interlace_type(m_Png, m_Info) != PNG_INTERLACE_NONE; }
    void Next(Colour8* row) {
        if (!ReadRow(reinterpret_cast<png_bytep>(row))) Throw();
    }

private:
    // The library hands `this` back to Fail and Read, which find the reader through it; a copy
    // would leave them with the wrong one. Warnings are dropped.
    PngReader() {
        m_Png = png_create_read_struct(PNG_LIBPNG_VER_STRING, this, &Fail, [](png_structp, png_const_charp) {});
        m_Info = png_create_info_struct(m_Png);
        png_set_read_fn(m_Png, this, &Read);
    }
    bool Begin() {
        // A failure in the calls below comes back here as a second return, with 1. ReadRow sets
        // its own mark, because this one is void once Begin has returned.
        if (setjmp(png_jmpbuf(m_Png))) return false;
        png_read_info(m_Png, m_Info);
        // Together these turn every kind of pixel into four bytes, as Colour8 needs: a grey of 80
        // without alpha becomes 80, 80, 80, 255. They must be chosen before the info is updated,
        // and that before the first row.
        png_set_expand(m_Png);
        png_set_scale_16(m_Png);
        png_set_gray_to_rgb(m_Png);
        png_set_add_alpha(m_Png, 255, PNG_FILLER_AFTER);
        png_read_update_info(m_Png, m_Info);
        return true;
    }
    bool ReadRow(png_bytep row) {
        if (setjmp(png_jmpbuf(m_Png))) return false;
        png_read_row(m_Png, row, nullptr);
        return true;
    }
    [[noreturn]] void Throw() const { throw std::runtime_error(m_Reason); }

    // The library must not get control back after an error. The reason is stored first, and the
    // exception is thrown only after the jump, outside the library's own calls.
    static void Fail(png_structp png, png_const_charp reason) {
        static_cast<PngReader*>(png_get_error_ptr(png))->m_Reason = reason;
        png_longjmp(png, 1);
    }
    static void Read(png_structp png, png_bytep to, size_t count) {
        std::string_view& left = static_cast<PngReader*>(png_get_io_ptr(png))->m_Bytes;
        // This does not return, so the copy below never reads past the end.
        if (count > left.size()) png_error(png, "it ends too early");
        std::memcpy(to, left.data(), count);
        left.remove_prefix(count);
    }

    std::string_view m_Bytes;
    std::string m_Reason;
    png_structp m_Png = nullptr;
    png_infop m_Info = nullptr;
};

} // namespace

// The row is overwritten by the next one, so `take` must copy what it wants to keep. A broken file
// may throw after some rows have already been handed over.
void Pixels::RowsOfPng(std::string_view bytes, const std::function<void(int y, std::span<const Colour8> row)>& take) {
    PngReader reader(bytes);
    const size_t width = size_t(reader.width());
    const Pixels whole = reader.isInterlaced() ? FromPng(bytes) : Pixels();         // their rows come in pieces
    std::vector<Colour8> row(width);
    // With a height of 3, `y` runs 2, 1, 0, which is the order in which the reader delivers.
    for (int y = reader.height(); y-- > 0;) {
        if (!whole.colours.empty()) std::copy_n(whole.colours.data() + size_t(y) * width, width, row.data());
        else reader.Next(row.data());
        take(y, row);
    }
}

std::array<int, 2> Pixels::SizeOfPng(std::string_view bytes) {
    png_image image = PngImage();
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) throw std::runtime_error(image.message);
    const std::array<int, 2> size{int(image.width), int(image.height)};
    // No reading follows that would free what the library holds for the image.
    png_image_free(&image);
    return size;
}

std::string Pixels::ToPng() const {
    png_image image = PngImage();
    image.width = png_uint_32(width);
    image.height = png_uint_32(height);
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST;
    // This is an upper bound for the room; writing replaces it with the true size, to which the
    // string is then cut.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string bytes(size, '\0');
    if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, colours.data(), PngRow(*this), nullptr))
        throw std::runtime_error(image.message);
    bytes.resize(size);
    return bytes;
}

} // namespace engine
