#include "engine/picture/device/Pixels.h"
#include "tools/content/Formats.h"
#include "tools/content/Mistake.h"
#include "tools/content/Picture.h"
#include "tools/content/Sources.h"
#include <algorithm>
#include <cmath>
#include <cstring>
#include <librsvg/rsvg.h>
#include <memory>
#include <stdexcept>

namespace content {

static Picture FromSurface(cairo_surface_t* surface) {
    cairo_surface_flush(surface);
    Picture picture(cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface));
    const unsigned char* rows = cairo_image_surface_get_data(surface);
    int stride = cairo_image_surface_get_stride(surface);
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            std::uint32_t colour;   // alpha, red, green, blue, multiplied by alpha
            std::memcpy(&colour, rows + y * stride + x * 4, 4);
            std::uint32_t alpha = colour >> 24;
            uint8_t* pixel = picture.At(x, y);
            for (int channel = 0; alpha > 0 && channel < 3; ++channel) {
                std::uint32_t value = colour >> (16 - 8 * channel) & 255;
                pixel[channel] = static_cast<uint8_t>(std::min(255u, (value * 255 + alpha / 2) / alpha));
            }
            pixel[3] = static_cast<uint8_t>(alpha);
        }
    }
    return picture;
}

Picture DrawSvg(const Source& source, std::string_view text) {
    CheckXml(source, text);
    if (int line = LineOf(text, "<text")) throw Mistake{source.file.string(), line, "text has to be outlines"};
    GError* error = nullptr;
    std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), &error), &g_object_unref);
    if (!handle) {
        std::string what = error->message;
        g_error_free(error);
        throw Mistake{source.file.string(), 0, what};
    }
    double width = 0;
    double height = 0;
    if (!rsvg_handle_get_intrinsic_size_in_pixels(handle.get(), &width, &height) || width < 1 || height < 1)
        throw Mistake{source.file.string(), LineOf(text, "<svg"), "needs a width and a height in pixels"};
    std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, static_cast<int>(std::ceil(width)), static_cast<int>(std::ceil(height))),
        &cairo_surface_destroy);
    std::unique_ptr<cairo_t, decltype(&cairo_destroy)> canvas(cairo_create(surface.get()), &cairo_destroy);
    RsvgRectangle whole{0, 0, width, height};
    if (!rsvg_handle_render_document(handle.get(), canvas.get(), &whole, &error)) {
        std::string what = error->message;
        g_error_free(error);
        throw Mistake{source.file.string(), 0, what};
    }
    return FromSurface(surface.get());
}

// The engine's pictures begin with the lowest row.
Picture ReadPng(const Source& source, std::string_view bytes) {
    try {
        const engine::Pixels read = engine::Pixels::FromPng(bytes);
        Picture picture(read.width, read.height);
        for (int y = 0; y < read.height; ++y) {
            std::memcpy(picture.At(0, y), &read.colours[size_t(read.height - 1 - y) * size_t(read.width)],
                        size_t(read.width) * 4);
        }
        return picture;
    } catch (const std::runtime_error& error) {
        throw Mistake{source.file.string(), 0, error.what()};
    }
}

std::string WritePng(const Picture& picture) {
    engine::Pixels written(picture.width, picture.height);
    for (int y = 0; y < picture.height; ++y)
        std::memcpy(&written.At(0, picture.height - 1 - y), picture.At(0, y), size_t(picture.width) * 4);
    return written.ToPng();
}

} // namespace content
