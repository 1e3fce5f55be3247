#pragma once
#include "engine/core/Object.h"

namespace engine {

/// Makes a record of a class that data may name from a file of XML or JSON. Where there is no such class, the name of the file's
/// element is meant, so that several records of one class have names of their own. Throws `std::runtime_error` for an unknown
/// class and for bytes that are neither.
Ref<Object> ReadRecordFile(std::string_view className, const std::string& file, const std::string& bytes);

} // namespace engine
