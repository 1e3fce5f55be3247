#include "tools/content/Picture.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <memory>
#include <stdexcept>

#include <librsvg/rsvg.h>
#include <png.h>

#include "tools/content/Formats.h"
#include "tools/content/Mistake.h"
#include "tools/content/Sources.h"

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
            std::uint8_t* pixel = picture.At(x, y);
            for (int channel = 0; alpha > 0 && channel < 3; ++channel) {
                std::uint32_t value = colour >> (16 - 8 * channel) & 255;
                pixel[channel] = static_cast<std::uint8_t>(std::min(255u, (value * 255 + alpha / 2) / alpha));
            }
            pixel[3] = static_cast<std::uint8_t>(alpha);
        }
    }
    return picture;
}

Picture DrawSvg(const Source& source, std::string_view text) {
    CheckXml(source, text);
    if (int line = LineOf(text, "<text")) {
        throw Mistake{source.file.string(), line, "text has to be outlines"};
    }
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
    if (!rsvg_handle_get_intrinsic_size_in_pixels(handle.get(), &width, &height) || width < 1 || height < 1) {
        throw Mistake{source.file.string(), LineOf(text, "<svg"), "needs a width and a height in pixels"};
    }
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

Picture ReadPng(const Source& source, std::string_view bytes) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) {
        image.format = PNG_FORMAT_RGBA;
        Picture picture(static_cast<int>(image.width), static_cast<int>(image.height));
        if (png_image_finish_read(&image, nullptr, picture.pixels.data(), 0, nullptr)) {
            return picture;
        }
    }
    throw Mistake{source.file.string(), 0, image.message};
}

std::string WritePng(const Picture& picture) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(picture.width);
    image.height = static_cast<png_uint_32>(picture.height);
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string bytes(size, '\0');
    if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, picture.pixels.data(), 0, nullptr)) {
        throw std::runtime_error(image.message);
    }
    bytes.resize(size);
    return bytes;
}

}
