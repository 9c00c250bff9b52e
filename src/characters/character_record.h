#pragma once
#include <string>

#include "core/table.h"

namespace Gender { enum : int { Male, Female }; }
namespace Role { enum : int { Wrestler = 1, Manager, Referee }; }
namespace Alignment { enum : int { Face, Heel }; }
namespace Demeanour { enum : int { Angry = 1, Neutral, Docile }; }
namespace Stat { enum : int { Popularity = 1, Strength, Skill, Agility, Stamina, Toughness, Attitude, Happiness }; }
namespace Injury { enum : int { None, Head, Ribs, Arm, Leg }; }
namespace InjuryDegree { enum : int { Normal = 1, Serious = 2, Crippling = 99 }; }
namespace CostumeKind { enum : int { Wrestling = 1, Casual, Referee }; }
namespace Relation { enum : int { Manager = 1, Partner, Friend, Enemy, RealFriend, RealEnemy }; }
namespace Clause { enum : int { CreativeControl = 1, GuaranteedPay, HealthCover }; }

/// The slots of a costume: 1 to 13 are the limbs themselves, the rest is worn on them.
namespace Slot {
enum : int {
    Hips = 1, Body, Head, RightThigh, RightFoot, LeftThigh, LeftFoot, RightBicep, RightForearm, RightHand, LeftBicep, LeftForearm, LeftHand,
    Hair, Sleeves, RightElbowPad, LeftElbowPad, RightWristband, LeftWristband, RightKneePad, LeftKneePad, RightShoe, LeftShoe,
    RightPattern, LeftPattern, HipsPattern, Shirt, RightGlove, LeftGlove, Hat, Beard
};
constexpr int count = Beard;
}

namespace MoveSlot { enum : int { Run = 5, Whip = 7, CircleOneWay = 13, CircleOtherWay, Special, Momentum }; }

namespace EditLock {
enum : int { None, Costumes, Profile, RoleOnly, AllegianceOnly, Poses, Theme, Attacks, Moves, Relationships, Lighting };
}

/// A value for each slot of each costume.
template <class Value>
using ByCostume = ListFrom1<ListFrom1<Value, Slot::count>, 3>;

/// One person of the game's world.
struct CharacterRecord {
    static constexpr const char* kind = "The roster";
    int id = 0;

    std::string charName, charSlogan;
    int charGender = Gender::Male, charAge = 18, charRole = Role::Wrestler;
    int charDebut = 0;  ///< the year of a career in which he turned up, at that age; 0 he was there when it began
    int charHeel = Alignment::Face, charOldHeel = Alignment::Face, charEyes = Demeanour::Neutral;
    int charTheme = 0, charLight = 0, charProp = 0;
    std::string charDeviceTheme, charThemeName = "None";
    int charStance = 1, charWalk = 1;
    ListFrom1<int, 4> charTaunt{{0, 1, 1, 1, 1}};

    ListFrom1<int, 13> charScale;  ///< percent; 0 is the height (inches + 26), a limb's is its width, the head's its height
    ByCostume<int> charLimb;       ///< the picture worn, 0 none
    ByCostume<double> charR, charG, charB;  ///< what multiplies its colour, 1 as drawn

    ListFrom1<int, 8> charStat, charOldStat, charNewStat;
    int charPeaked = 0;  ///< the age at which he peaked, 0 not yet
    double charHealth = 100, charOldHealth = 100, charNewHealth = 100;
    int charInjured = Injury::None, charOldInjured = Injury::None, charInjuryTime = 0, charTraining = 0;

    ListFrom1<int, 16> charMove;
    ListFrom1<ListFrom1<int, 4>, 2> charGroundMove;  ///< 1 at the head, 2 at the legs
    ListFrom1<int, 5> charAttack;                    ///< from 0
    ListFrom1<int, 5> charCrush;

    int charFed = 0, charOldFed = 0;
    int House() const { return std::max(charFed, 0); }  ///< where he belongs, also while he works nowhere
    int charWorth = 0;
    int charContract = 0, charOldContract = 0, charNewContract = 0;
    int charSalary = 0, charOldSalary = 0, charNewSalary = 0;
    ListFrom1<int, 3> charClause;
    int charVacant = 0, charOldVacant = 0, charArrived = 0, charWorked = 0;
    ListFrom1<int, 6> charRelationship;
    int gamNegotiated = 0;  ///< talks that were held with him
    int charEvent = 0, charEditBlock = EditLock::None;
};
