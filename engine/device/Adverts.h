#pragma once
#include "engine/core/Engine.h"

namespace engine {

enum class AdvertResult : uint8_t { Failed, Skipped, Finished };

/// Films that reward whoever watches them to the end.
class AdvertService {
public:
    virtual ~AdvertService() = default;
    virtual bool supported() const = 0;
    virtual void Initialise(const std::string& gameId) = 0;
    virtual bool ready() const = 0;
    virtual bool showing() const = 0;
    virtual void Show(std::function<void(AdvertResult)> finished) = 0;
    virtual void Advance(double /*seconds*/) {}
};

/// Holds the advert service of this run. A desktop has none.
class Adverts : public Service {
public:
    Adverts();
    AdvertService& service() { return *m_Service; }
    void Use(std::unique_ptr<AdvertService> service) { m_Service = std::move(service); }
    void OnPhase(Phase phase) override;

private:
    std::unique_ptr<AdvertService> m_Service;
};

/// Shows nothing for some seconds and then says how it ended.
class LocalAdverts : public AdvertService {
public:
    AdvertResult result = AdvertResult::Finished;
    double seconds = 1;

    bool supported() const override { return true; }
    void Initialise(const std::string&) override { m_Ready = true; }
    bool ready() const override { return m_Ready; }
    bool showing() const override { return m_Left > 0; }
    void Show(std::function<void(AdvertResult)> finished) override;
    void Advance(double seconds) override;

private:
    bool m_Ready = false;
    double m_Left = 0;
    std::function<void(AdvertResult)> m_Finished;
};

} // namespace engine
