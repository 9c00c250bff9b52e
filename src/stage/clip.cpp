/*
 * Ties the life of each drawn thing to its place on the stage: the constructors enter it in the
 * stage's list, and the deleter strikes it out before freeing it, so the stage must outlive its
 * holders.
 */
#include "stage/clip.h"

#include <cstdio>
#include <cstdlib>

#include "stage/stage.h"

void StopOnNothingHeld() {
    std::fputs("A picture or text was used that is not on the stage\n", stderr);
    std::abort();
}

void LeaveStage::operator()(Picture* gone) const {
    std::erase(stage->stagePictures, gone);
    // What hung on it stays on the stage, but must not keep a pointer to freed memory.
    for (Picture* other : stage->stagePictures)
        if (other->hangsOn == gone) other->hangsOn = nullptr;
    delete gone;
}

void LeaveStage::operator()(Lettering* gone) const {
    std::erase(stage->stageTexts, gone);
    delete gone;
}

Clip::Clip(Stage& stage, std::string_view art, int frame) : held(new Picture(art, frame), LeaveStage{&stage}) {
    stage.stagePictures.push_back(held.get());
    ToTop();
}

void Clip::ToTop() const { (*this)->order = ++held.get_deleter().stage->stageOrder; }

TextField::TextField(Stage& stage) : held(new Lettering(stage), LeaveStage{&stage}) {
    stage.stageTexts.push_back(held.get());
    ToTop();
}

void TextField::ToTop() const { (*this)->order = ++held.get_deleter().stage->stageOrder; }
