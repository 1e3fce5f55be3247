#pragma once
#include "engine/assets/Asset.h"
#include "engine/core/Fields.h"
#include "game/foundation/Property.h"
#include <string>

namespace engine {
enum class SystemLanguage : int;
}

namespace game {

using namespace engine;

// What screens and formulas know of a row without knowing its class. Rows do not change in play, so these only read.

/// A row, or an entry of the save data that belongs to one.
class IMasterStateID {
public:
    virtual const std::string& id() const = 0;
    virtual void id(std::string id) = 0;

protected:
    ~IMasterStateID() = default;
};

class IMasterRarity : public virtual IMasterStateID {
public:
    virtual int rarity() const = 0;                           // 1..5
};

class IThumbnail {
public:
    virtual const std::string& thumbnailId() const = 0;

protected:
    ~IThumbnail() = default;
};

class IGacha {
public:
    virtual float gachaDropRate() const = 0;                  // 0..1
    /// One draw with that chance.
    bool GetGachaElected() const;

protected:
    ~IGacha() = default;
};

class IMasterLevel : public virtual IMasterStateID {
public:
    virtual int initLevel() const = 0;
    virtual int maxLevel() const = 0;
};

class IMasterDriveParameters : public virtual IMasterLevel {
public:
    // At the first and at the highest level.
    virtual float initAcceleration() const = 0;
    virtual float maxAcceleration() const = 0;
    virtual float initTopSpeed() const = 0;
    virtual float maxTopSpeed() const = 0;
    virtual float initGrip() const = 0;
    virtual float maxGrip() const = 0;
    virtual float initRecovery() const = 0;
    virtual float maxRecovery() const = 0;

    // Whole numbers.
    float GetCurrentAcceleration(int level) const;
    float GetCurrentTopSpeed(int level) const;
    float GetCurrentGrip(int level) const;
    float GetCurrentRecovery(int level) const;
};

/// How much of the bonus for merging equals reaches each parameter.
class IMasterPlusValue : public virtual IMasterDriveParameters, public virtual IMasterRarity {
public:
    virtual float accelerationPlusCoefficient() const = 0;
    virtual float topSpeedPlusCoefficient() const = 0;
    virtual float gripPlusCoefficient() const = 0;
    virtual float recoveryPlusCoefficient() const = 0;
};

class IMasterMaterialExp : public virtual IMasterRarity {
public:
    virtual int materialExp() const = 0;                      // -1: follows from rarity, level and plus value
};

class IMasterSell : public virtual IMasterRarity {
public:
    virtual int sellPrice() const = 0;                        // -1: follows from rarity, level and plus value
};

class IDescription {
public:
    virtual std::string description() const = 0;

protected:
    ~IDescription() = default;
};

/// One text in one language.
class MultiString {
public:
    MultiString();                                            // Japanese
    explicit MultiString(SystemLanguage language, std::string value = {});

    SystemLanguage language() const { return _language; }
    const std::string& value() const { return _value; }
    void value(std::string text) { _value = std::move(text); }

    void fields(Fields& f);

private:
    SystemLanguage _language;
    std::string _value;
};

/// The same text in several languages.
using MultiStrings = std::vector<MultiString>;

namespace MultiStringUtility {

/// The language in which the game reads; English at first.
SystemLanguage currentLangage();
void currentLangage(SystemLanguage language);

/// An empty text in Japanese and one in English.
MultiStrings JapaneseAndEnglish();

/// The text in the current language, else in English, else the first, even when that one is empty.
std::string GetValue(const MultiStrings& texts);
/// Replaces the text in the current language, else the first.
void SetValue(MultiStrings& texts, std::string text);
/// Adds the language if it is missing.
void SetValue(MultiStrings& texts, std::string text, SystemLanguage language);

} // namespace MultiStringUtility

/// A text of a row in several languages: `car.name()` reads it in the current one, `car.name("韋駄")` replaces that,
/// `*name` is what the row stores.
class RowText {
public:
    RowText() : m_Texts(MultiStringUtility::JapaneseAndEnglish()) {}
    explicit RowText(MultiStrings texts) : m_Texts(std::move(texts)) {}

    std::string operator()() const { return MultiStringUtility::GetValue(m_Texts); }
    void operator()(std::string text) { MultiStringUtility::SetValue(m_Texts, std::move(text)); }
    void operator()(std::string text, SystemLanguage language) { MultiStringUtility::SetValue(m_Texts, std::move(text), language); }
    MultiStrings& operator*() { return m_Texts; }

private:
    MultiStrings m_Texts;
};

/// A row of the master data. It is found by its identifier, which is the name of the asset.
class BaseMaster : public Asset, public virtual IMasterStateID {
public:
    const std::string& id() const override { return Asset::name; }
    void id(std::string id) override { Asset::name = std::move(id); }
    /// First word of the identifier.
    std::string GetIDHeader() const;

    /// As the player reads it.
    RowText name;

    void fields(Fields& f) override;

protected:
    BaseMaster() = default;
};

/// What all parts share. The word in its identifier tells the kind of part.
class PartsMaster : public BaseMaster, public virtual IMasterRarity, public IThumbnail, public IGacha {
public:
    int rarity() const override { return _rarity; }
    const std::string& thumbnailId() const override { return _thumbnailId; }
    float gachaDropRate() const override { return _gachaDropRate; }

    void fields(Fields& f) override;

protected:
    PartsMaster() = default;

private:
    int _rarity = 1;
    std::string _thumbnailId;
    float _gachaDropRate = 1;
};

/// What rows of agents and performance parts share: the player levels and merges both.
class PowerUpMaster : public virtual IMasterPlusValue, public virtual IMasterMaterialExp, public virtual IMasterSell {
public:
    int initLevel() const override { return _initLevel; }
    int maxLevel() const override { return _maxLevel; }

    float initAcceleration() const override { return _initAcceleration; }
    float maxAcceleration() const override { return _maxAcceleration; }
    float initTopSpeed() const override { return _initTopSpeed; }
    float maxTopSpeed() const override { return _maxTopSpeed; }
    float initGrip() const override { return _initGrip; }
    float maxGrip() const override { return _maxGrip; }
    float initRecovery() const override { return _initRecovery; }
    float maxRecovery() const override { return _maxRecovery; }

    float accelerationPlusCoefficient() const override { return _accelerationPlusCoefficient; }
    float topSpeedPlusCoefficient() const override { return _topSpeedPlusCoefficient; }
    float gripPlusCoefficient() const override { return _gripPlusCoefficient; }
    float recoveryPlusCoefficient() const override { return _recoveryPlusCoefficient; }

    int sellPrice() const override { return _sellPrice; }
    int materialExp() const override { return _materialExp; }

protected:
    int _initLevel = 0;
    int _maxLevel = 0;
    float _initAcceleration = 0, _maxAcceleration = 0;
    float _initTopSpeed = 0, _maxTopSpeed = 0;
    float _initGrip = 0, _maxGrip = 0;
    float _initRecovery = 0, _maxRecovery = 0;
    float _accelerationPlusCoefficient = 0;
    float _topSpeedPlusCoefficient = 0;
    float _gripPlusCoefficient = 0;
    float _recoveryPlusCoefficient = 0;
    int _sellPrice = -1;
    int _materialExp = -1;
};

} // namespace game
