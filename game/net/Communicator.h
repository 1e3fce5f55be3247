#pragma once
#include "game/foundation/Singleton.h"
#include <map>

namespace game {

/// Signs what goes to the development server, and checks what comes back. Key and address come from the settings; without them an
/// operation throws `std::runtime_error`. Nothing in the game uses it.
class Communicator : public SingletonBehaviour<Communicator> {
public:
    enum class RequestMethod { GET, POST, PUT, DELETE };
    using Parameters = std::map<std::string, std::string>;    // in the order of their bytes, as they are signed

    /// The path is no part of it.
    static std::string CreateSignature(RequestMethod request, const Parameters& parameters);
    /// Whether the entry "signature" fits all others.
    static bool CheckSignature(RequestMethod request, Parameters response);
    /// HMAC-SHA256 in 64 lower-case digits.
    static std::string Sha256(std::string_view planeString, std::string_view key);

    // They send nothing yet: each only calls that operation on the object, with an empty text.
    static FrameTask PostData(Parameters& datas, std::string path, Ref<SceneObject> returnObject, std::string returnMethodName);
    static FrameTask PostStringData(Parameters datas, std::string path, Ref<SceneObject> returnObject, std::string returnMethodName);
    static FrameTask PutStringData(Parameters datas, std::string path, Ref<SceneObject> returnObject, std::string returnMethodName);
    static FrameTask GetStringData(Parameters datas, std::string path, Ref<SceneObject> returnObject, std::string returnMethodName);

    /// Asks the server's "/start" and decrypts its answer. `onAnswer` is not called for one that makes no sense.
    static FrameTask LoginTest(std::function<void(const std::string& content)> onAnswer = {});

    /// A second one goes at once.
    void OnCreated() override;
};
constexpr std::array<std::string_view, 4> EnumWords(Communicator::RequestMethod) { return {"GET", "POST", "PUT", "DELETE"}; }

} // namespace game
