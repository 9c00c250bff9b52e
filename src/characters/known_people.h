#pragma once

/// Whom talks and lessons call by number. Nobody ever takes their place.
namespace KnownPerson { enum : int { GameMaker = 13, Trainer = 34, TrainersReferee = 55 }; }
