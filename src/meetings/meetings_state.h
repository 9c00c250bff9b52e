#pragma once

/// Where people talk; negSetting. From the street to the gym it is backstage.
namespace MeetingPlace { enum : int { Anywhere, Office, HighOffice, Street, Washroom, CarPark, SickBay, Bar, Gym, PoliceStation }; }
/// How a meeting ends; go.
namespace Ending { enum : int { GoesOn, Over, Brawl, ExtraMatch, GuestManager, GuestReferee }; }

/// The talk that is being held.
struct MeetingRecord {
    int negTopic = 0;     ///< what it is about, 0 nothing
    int negChar = 0;      ///< the other party
    int negVariable = 0;  ///< whom or what the topic names besides
    int negSetting = 0, negView = 0;  ///< the place, and which third of it is seen: -1 the left, 1 the right
    int negVisitor = 0;   ///< the slot of the other party
    int negStage = 0;     ///< 0 speech, 1 choice, 2 reply, 3 contract form, 4 signing, 5 closing words
    int negVerdict = 0;   ///< 1 the upper answer, -1 the lower one; of a contract 0 or less is a yes
    int negPayOff = 0;    ///< the money at stake; of a contract what is paid at once
};

struct MeetingsState : MeetingRecord {};
