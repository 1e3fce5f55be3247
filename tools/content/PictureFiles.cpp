/*
 * Converts between picture files and Pixels. SVG text is checked, drawn by librsvg onto a cairo
 * surface and copied from there; PNG reading is left to Pixels, with its errors turned into a
 * Mistake; PNG writing calls libpng directly to choose filter and compression. Cairo and PNG count
 * rows from the top while Pixels counts them from the bottom, so both directions flip the picture.
 */
#include "tools/content/Formats.h"
#include "tools/content/Mistake.h"
#include "tools/content/Picture.h"
#include "tools/content/Sources.h"
#include <algorithm>
#include <cmath>
#include <cstring>
#include <librsvg/rsvg.h>
#include <memory>
#include <png.h>
#include <stdexcept>

namespace content {

using engine::Pixels;

static Pixels FromSurface(cairo_surface_t* surface) {
    // Cairo may still hold back drawing; its memory can be read directly only after a flush.
    cairo_surface_flush(surface);
    Pixels picture(cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface));
    const unsigned char* rows = cairo_image_surface_get_data(surface);
    // A row in memory can be longer than its pixels, so rows are reached by the stride, not by the
    // width.
    const int stride = cairo_image_surface_get_stride(surface);
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) {
            uint32_t colour;                                  // alpha, red, green, blue, multiplied by alpha
            // Cairo stores a pixel as one 32-bit number in the machine's byte order; copying it
            // whole makes the shifts below right on any machine.
            std::memcpy(&colour, rows + y * stride + x * 4, 4);
            const uint32_t alpha = colour >> 24;
            // Leaves the pixel as the new picture had it, and keeps the division below from
            // dividing by zero.
            if (alpha == 0) continue;
            // Undoes the multiplication by alpha, rounded to the nearest: 64 at alpha 128 gives
            // (64 * 255 + 64) / 128 = 128.
            const auto channel = [&](int shift) { return uint8_t(std::min(255u, ((colour >> shift & 255) * 255 + alpha / 2) / alpha)); };
            picture.At(x, picture.height - 1 - y) = {channel(16), channel(8), channel(0), uint8_t(alpha)};
        }
    return picture;
}

Pixels DrawSvg(const Source& source, std::string_view text, int larger) {
    CheckXml(source, text);
    // LineOf returns 0 when nothing is found, so the condition holds just for drawings with such
    // an element.
    if (int line = LineOf(text, "<text")) throw Mistake{source.file.string(), line, "text has to be outlines"};
    GError* error = nullptr;
    std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), &error), &g_object_unref);
    if (!handle) {
        const std::string what = error->message;
        g_error_free(error);
        throw Mistake{source.file.string(), 0, what};
    }
    double width = 0, height = 0;
    if (!rsvg_handle_get_intrinsic_size_in_pixels(handle.get(), &width, &height) || width < 1 || height < 1)
        throw Mistake{source.file.string(), LineOf(text, "<svg"), "needs a width and a height in pixels"};
    // Sizes are rounded up before they are multiplied: a width of 10.5 drawn twice as large gets
    // 22 pixels, of which the drawing covers 21. The remainder stays transparent.
    std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, int(std::ceil(width)) * larger, int(std::ceil(height)) * larger),
        &cairo_surface_destroy);
    std::unique_ptr<cairo_t, decltype(&cairo_destroy)> canvas(cairo_create(surface.get()), &cairo_destroy);
    // The drawing itself is scaled into this rectangle, so larger sizes gain detail and are not
    // enlarged pixels.
    RsvgRectangle whole{0, 0, width * larger, height * larger};
    if (!rsvg_handle_render_document(handle.get(), canvas.get(), &whole, &error)) {
        const std::string what = error->message;
        g_error_free(error);
        throw Mistake{source.file.string(), 0, what};
    }
    return FromSurface(surface.get());
}

Pixels ReadPng(const Source& source, std::string_view bytes) {
    try {
        return Pixels::FromPng(bytes);
    } catch (const std::runtime_error& error) {
        throw Mistake{source.file.string(), 0, error.what()};
    }
}

static std::string WritePng(const Pixels& picture, int filter) {
    std::string bytes;
    png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    png_infop info = png_create_info_struct(png);
    const auto append = [](png_structp file, png_bytep from, size_t count) {
        static_cast<std::string*>(png_get_io_ptr(file))->append(reinterpret_cast<const char*>(from), count);
    };
    // libpng hands the bytes to `append`, which finds the string through the io pointer; the empty
    // flush function is there because nothing is buffered.
    png_set_write_fn(png, &bytes, append, [](png_structp) {});
    png_set_IHDR(png, info, png_uint_32(picture.width), png_uint_32(picture.height), 8, PNG_COLOR_TYPE_RGBA, PNG_INTERLACE_NONE,
                 PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
    png_set_filter(png, PNG_FILTER_TYPE_BASE, filter);
    png_set_compression_level(png, 9);
    png_write_info(png, info);
    // Starts with the last row, which is the top one.
    for (int y = picture.height; y-- > 0;)
        png_write_row(png, reinterpret_cast<png_const_bytep>(picture.colours.data() + size_t(y) * size_t(picture.width)));
    png_write_end(png, info);
    png_destroy_write_struct(&png, &info);
    return bytes;
}

std::string ToSmallPng(const Pixels& picture) {
    // Which filter packs better depends on the picture: flat areas often do best unfiltered, soft
    // gradients with differences to the left neighbour. Both are tried at the price of compressing
    // twice, and the shorter result wins.
    std::string ofDrawing = WritePng(picture, PNG_FILTER_NONE), ofPhotograph = WritePng(picture, PNG_FILTER_SUB);
    return ofDrawing.size() < ofPhotograph.size() ? ofDrawing : ofPhotograph;
}

} // namespace content
