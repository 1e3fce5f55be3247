#include "engine/picture/device/Pixels.h"
#include <png.h>
#include <stdexcept>

namespace engine {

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
    image.format = PNG_FORMAT_RGBA;
    Pixels pixels(int(image.width), int(image.height));
    if (!png_image_finish_read(&image, nullptr, pixels.colours.data(), PngRow(pixels), nullptr)) throw std::runtime_error(image.message);
    return pixels;
}

std::array<int, 2> Pixels::SizeOfPng(std::string_view bytes) {
    png_image image = PngImage();
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) throw std::runtime_error(image.message);
    const std::array<int, 2> size{int(image.width), int(image.height)};
    png_image_free(&image);
    return size;
}

std::string Pixels::ToPng() const {
    png_image image = PngImage();
    image.width = png_uint_32(width);
    image.height = png_uint_32(height);
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string bytes(size, '\0');
    if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, colours.data(), PngRow(*this), nullptr))
        throw std::runtime_error(image.message);
    bytes.resize(size);
    return bytes;
}

} // namespace engine
