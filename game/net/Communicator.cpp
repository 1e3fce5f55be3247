#include "game/net/Communicator.h"
#include "engine/data/JsonNode.h"
#include "engine/files/Ciphers.h"
#include "engine/files/WebRequest.h"
#include "engine/values/Format.h"
#include "engine/values/Text.h"
#include "game/net/ServerSettings.h"
#include "game/net/TextCiphers.h"

namespace game {

void Communicator::OnCreated() {
    if (const auto first = instance(); first && first.get() != this) Destroy(this);
}

// --- signatures -----------------------------------------------------------------------------------------------------

std::string Communicator::Sha256(std::string_view planeString, std::string_view key) {
    return ToHex(Ciphers::HmacSha256(key, planeString));
}

std::string Communicator::CreateSignature(RequestMethod request, const Parameters& parameters) {
    const DevelopmentSettings& settings = Servers().development();
    std::string text;
    for (const auto& [key, value] : parameters) text += (text.empty() ? "" : "&") + key + "=" + value;
    std::string source = Format("{0}&{1}&{2}", EnumWords(request)[size_t(request)],
                                Ciphers::PercentEscape(DevelopmentSettings::Need(settings.server, "server")), Ciphers::PercentEscape(text));
    for (size_t zero = 0; (zero = source.find("%00", zero)) != std::string::npos;) source.erase(zero, 3);
    return Sha256(source, DevelopmentSettings::Need(settings.signingKey, "signingKey"));
}

bool Communicator::CheckSignature(RequestMethod request, Parameters response) {
    const auto signature = response.extract("signature");
    return Ciphers::AreEqual(signature ? signature.mapped() : "", CreateSignature(request, response));
}

// --- requests -------------------------------------------------------------------------------------------------------

static FrameTask AnswerNothing(Ref<SceneObject> returnObject, std::string returnMethodName) {
    if (returnObject && !returnMethodName.empty()) returnObject->Call(returnMethodName, std::string());
    co_return;
}

FrameTask Communicator::PostData(Parameters& datas, std::string path, Ref<SceneObject> returnObject, std::string returnMethodName) {
    datas["signature"] = CreateSignature(RequestMethod::POST, datas);
    return PostStringData(datas, std::move(path), std::move(returnObject), std::move(returnMethodName));
}
FrameTask Communicator::PostStringData(Parameters, std::string, Ref<SceneObject> returnObject, std::string returnMethodName) {
    return AnswerNothing(std::move(returnObject), std::move(returnMethodName));
}
FrameTask Communicator::PutStringData(Parameters, std::string, Ref<SceneObject> returnObject, std::string returnMethodName) {
    return AnswerNothing(std::move(returnObject), std::move(returnMethodName));
}
FrameTask Communicator::GetStringData(Parameters, std::string, Ref<SceneObject> returnObject, std::string returnMethodName) {
    return AnswerNothing(std::move(returnObject), std::move(returnMethodName));
}

FrameTask Communicator::LoginTest(std::function<void(const std::string& content)> onAnswer) {
    const DevelopmentSettings& settings = Servers().development();
    const std::string address = DevelopmentSettings::Need(settings.server, "server") + "/start";
    const OpenSslAES128 cipher(DevelopmentSettings::Need(settings.testKey, "testKey"));
    const std::string source = DevelopmentSettings::Need(settings.testSource, "testSource");
    if (!WebRequest::IsPrivate(address)) throw std::runtime_error("The development server has to be asked by https://");

    const auto request = WebRequest::PostForm(address, {{"source", source}});
    co_await Finished(request);
    if (!request->error().empty()) co_return;
    std::string content;
    try {
        content = cipher.Decryptor(JsonNode::ParseObject(request->text())["content"].asText());
    } catch (const std::exception&) {                         // its text may quote the answer
        Log(LogKind::Warning, "The development server's answer makes no sense.");
        co_return;
    }
    if (onAnswer) onAnswer(content);
}

} // namespace game
