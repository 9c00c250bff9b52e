#pragma once
struct GameState;
struct PlayerRecord;

/// Scenes that break out in the middle of a match because somebody whom the computer drives has had enough.

namespace SceneId { enum : int { TurnOnPartner = 305, LeavePartner, ClearRingside, RefereeLeaves, WalkOut = 344, DemandToConcede }; }

void StartScene(GameState&, PlayerRecord&);
