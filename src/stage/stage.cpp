#include "stage/stage.h"

#include "stage/painter.h"

Stage::Stage() = default;
Stage::~Stage() = default;

bool Stage::OpenWindow(const WindowWish&) { return false; }
void Stage::SetStageSize(double width, double height) { stageWidth = width, stageHeight = height; }
void Stage::Run(const std::function<void()>& frame) {
    for (stageRuns = true; stageRuns;) {
        ReadInput();
        frame();
        Draw();
    }
}
void Stage::SetFrameRate(double framesPerSecond) { stageFrameRate = framesPerSecond; }
void Stage::ReadInput() {}
void Stage::Draw() {}
bool Stage::SaveScreenshot(const std::string&) { return false; }
void Stage::PreparePictures() {}
void Stage::ForgetPictures() {}
void Stage::SetFullScreen(bool) {}
bool Stage::IsFullScreen() const { return false; }
void Stage::SetScaleMode(ScaleMode) {}
void Stage::SetQuality(int) {}
void Stage::ShowPointer(bool) {}
void Stage::KeepAwake(bool) {}
void Stage::SetTyping(bool) {}
DeviceFacts Stage::Facts() const { return {}; }
void Stage::OpenAddress(const std::string&) const {}
std::vector<std::string> Stage::MissingArt() const { return {}; }
