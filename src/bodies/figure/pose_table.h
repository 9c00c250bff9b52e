#pragma once
#include <string>
#include <string_view>

#include "bodies/figure/frame_table.h"

struct PlayerRecord;

/// The table of poses, as the file "Frames.txt" holds it and the pose editor changes it.

const Pose& NeutralPose();
const Pose& PoseOf(const FrameTable&, int frame);  ///< a number outside the table is the neutral pose

/// Takes the poses of a file's text. False with a reason when the text is no table of poses.
bool FramesLoaded(FrameTable&, std::string_view text, std::string& reason);
std::string FramesText(const FrameTable&);  ///< what the pose editor saves

int GetFrame(const PlayerRecord&, int limb);  ///< the pose that the limb takes in this frame

namespace BodyPart { enum : int { Whole, Upper, Lower }; }
void CopyFrame(FrameTable&, int sourceFrame, int targetFrame, int bodyPart);
void ChangeLimbZ(FrameTable&, int frame, int limb, int dir);  ///< one step nearer (above 0) or further
