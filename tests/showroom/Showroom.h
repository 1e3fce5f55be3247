#pragma once
#include "engine/core/Engine.h"

/// What the menus are made of, with the longest and the shortest content, in a game that has just begun.
class Showroom {
public:
    struct Exhibit {
        std::string name;
        std::function<void()> open;
        float film = 0;                                       // seconds: a row of pictures in place of one
        std::function<bool()> isReady = {};                   // for what takes longer than a second to open
    };

    explicit Showroom(engine::Engine& engine);

    /// In an empty scene; what was there is gone. Throws for an unknown name.
    void Open(const std::string& name);
    /// Of those whose names begin with `only`; of a film, one `every` so many seconds.
    void WritePictures(const std::filesystem::path& folder, const std::string& only, float every);

private:
    static void WriteFilm(engine::Engine& engine, const Exhibit& exhibit, const std::filesystem::path& folder, float every);
    engine::Engine& m_Engine;
    std::vector<Exhibit> m_Exhibits;
};

void AddCarExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddCourseExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddCustomizeExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddDialogExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddExteriorExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddFilmExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddFrameExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddGachaExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddGarageExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddHomeExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddMarketExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddPartExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddPowerUpExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddRaceExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddStageExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddSynthesisExhibits(std::vector<Showroom::Exhibit>& exhibits);
void AddWidgetExhibits(std::vector<Showroom::Exhibit>& exhibits);

// For screens of the menu: the menu scene with that one, and a player with the fullest numbers or with everyday ones.
void OpenScreen(const std::string& key);
void MakeRich();
void MakeModest();
