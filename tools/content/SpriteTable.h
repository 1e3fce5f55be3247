#pragma once
#include <map>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

namespace content {

struct Source;
class Work;

/// What the file sprites.json of a folder says about its pictures. Mistakes in it are told through the Work.
class SpriteTable {
public:
    /// None: the folder has no table, and every picture the usual values.
    SpriteTable(const Source* source, Work& work);

    /// Tells entries without a picture and fields that don't exist.
    void CheckNames(const std::map<std::string, Source>& pictures);

    /// A list of numbers from 0 to the limits.
    nlohmann::json Numbers(const std::string& picture, const char* field, nlohmann::json standard, const std::vector<double>& limits);
    /// Pixels a unit of the interface.
    nlohmann::json Scale(const std::string& picture);

private:
    nlohmann::json Value(const std::string& picture, const char* field, nlohmann::json standard) const;
    void Complain(const std::string& picture, const std::string& what);

    const Source* m_Source;
    Work& m_Work;
    std::string m_Text;
    nlohmann::json m_Entries = nlohmann::json::object();
};

} // namespace content
