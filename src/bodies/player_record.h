#pragma once
#include <string>
#include <vector>

#include "core/table.h"
#include "stage/clip.h"

namespace Control { enum : int { Computer, Buttons, Touch }; }
/// Entry of a person into the scene; from `Arrived` in the hall the ring counts him in up to `TakesPart`.
namespace Active { enum : int { Gone = -1, Waits, WalksIn, Arrived, TakesPart = 100 }; }

/// What a body that the computer drives is about; pAgenda.
namespace Agenda { enum : int { Wander, Pursue, Tag, FetchItem, FetchWeapon, Climb }; }
/// What pAttack asks for, by the place among his attacks; at somebody who is down the same lie ten higher.
namespace WantedBlow { enum : int { Upper = 1, Lower, Big, Running, NearSide = 6, LowerDown = 11, Stomp, Crush, RunningCrush }; }
/// What pPickUp asks for: an item by its number, a weapon by its own beyond the last possible item, or to let go.
namespace PickUp { enum : int { ThrowIt = -2, LetGo = -1, Nothing = 0, Weapons = 1000 }; }

/// Values for this frame only: an animation sets them again each frame, drawing the body uses them up.
struct PoseOverrides {
    int pUpperFrame = 0;    ///< pose of body, head and arms, 0 none
    int pLowerFrame = 0;    ///< pose of hips and legs, 0 none
    int pImitateZ = 0;      ///< pose whose limb order is drawn, 0 its own
    double pOffsetY = -85;  ///< hips above the feet line
    double pStandOff = 0;   ///< px to the right of his place, so that he isn't drawn inside whom he means
    ListFrom1<int, 13> pLimbFrame;
    ListFrom1<double, 13> pLimbOffsetA;
    ListFrom1<int, 13> pLimbZ;  ///< shift in depth: 2000 crosses a body that stands 2 px nearer
};

/// How far upper arm and forearm are turned beyond their pose to keep hold of the other body.
struct HeldArms { ListFrom1<double, 13> pArmTurn; };

/// What the controls or the computer want of a body. Only TranslateInput acts on it.
struct PlayerCommands {
    int pAttack = 0, pGrapple = 0, pPin = 0, pPickUp = 0, pSetFire = 0;
    int pRun = 0;  ///< 0 walk, 1 run, above 1 a run he cannot stop, in frames
    int pFoc = 0;  ///< the person he means, 0 nobody
    double pTX = 0, pTY = 0;          ///< where he walks; pTY lies optOffsetY above the feet line
    double pRunX = 0, pRunY = 0;      ///< where a run heads
    double pFollowX = 20, pFollowY = 10;  ///< how near counts as arrived
};

/// The plan of a body that the computer drives.
struct ComputerPlan {
    int pAgenda = 0, pOldAgenda = -1;
    int pNowhere = 0;    ///< frames without progress
    int pSatisfied = 0;  ///< frames he stays put after he arrived
    int pAnger = 0, pChaosTim = 0;
};

struct GrappleLinks {
    int pGrappling = 0, pGrappler = 0, pGrappleAssist = 0, pReverse = 0;
    int pStretched = 0, pStretchTim = 0;
    int pAttacker = 0;  ///< the last to attack him, credited with the fall it causes
    int pCarrying = 0, pHolding = 0, pWeaponVictim = 0, pItemVictim = 0;
};

struct Officiating {
    int pPinning = 0, pPinner = 0, pPinCount = 0, pOutCount = 0, pCountTim = 0;
    int pRefVictim = 0, pRefAward = 0, pChecked = 0;
    int pEliminated = 0, pFalls = 0, pDeclare = 0, pDeclareDelay = 0;
};

struct Face {
    int pEyes = 2, pMouth = 0, pSpeaking = 0, pBlood = 0, pBlinkTim = 0;
    int pOldEyes = -1, pOldMouth = -1, pOldBlood = -1;  ///< -1 shows the face anew
    int pWhisperTim = 0;
    std::string pWhisperText;
};

struct Condition {
    ListFrom1<double, 8> pStat;
    int pPop = 0;
    double pHealth = 0, pHealthLimit = 0, pShowHealth = 0;
    double pHP = 0;  ///< what he can take before he collapses
    int pDT = 0;     ///< frames to stay down
    int pInjured = 0, pBlind = 0, pDizzy = 0;
    double pHeat = 500, pShowHeat = 500;
    int pSpecial = 0;
    int pSting = 0;  ///< 1 while his own fall or flight still hurts
    std::vector<int> pMultiSting, pItemSting, pWeapSting;  ///< by person, item, weapon
    ListFrom1<int, 4> pCageSting, pRopeSting;
};

/// What a person keeps of a taunt, a sell or a gesture.
struct Acting {
    int pHurtTim = 2;
    int pSell = 0, pLeftSell = 0, pRightSell = 0;
    double pSellTim = 0, pSellA = 0;
    int pTaunt = 0, pTauntFrame = 0, pTauntTim = 0, pTauntCycle = 0, pReaction = 0;
    std::vector<int> pAcknowledge;  ///< by person: 2 once they have greeted each other
};

struct Motion {
    double pA = 0, pStagger = 0;
    int pPlatform = 0, pOldPlatform = 0;
    double pPlatformX = 0, pPlatformY = 0, pPlatformZ = 0;
    int pSeat = 0, pExcusedWorld = 0, pExcusedItems = 0, pRunUp = 0;
    double pGravity = 0;
    double pLandX = 0, pLandY = 300;
    double pBounce = 0, pBounceTarget = 0;
    int pBounceState = 0, pSink = 0;
    double pFrictionX = 0, pFrictionY = 0;
    int pTurnsBack = 0;  ///< frames for which he has wanted to walk the other way
};

/// How he is drawn where the eye would not follow the rules.
struct Sight {
    double pSeenX = 0, pSeenY = 0;  ///< where he is seen to stand
    double pLagX = 0, pLagY = 0;    ///< how far from his place, since he was set there at once; he comes over
    double pSeenOff = 0;            ///< pStandOff, eased
    int pSeenDir = 0, pOldDir = 0;  ///< the way he is seen to face, and that of the last frame's rules
};

struct AnimationClock {
    int pAnim = 0, pOldAnim = 0, pAnimTim = 0, pReleaseAnim = 0, pWalkTim = 0;
    int pAnimFrame = 1, pTransition = 5;
    double pBreathe = 0;
    int pBreatheTim = 0, pBreatheSpeed = 20;
};

/// One person in the scene. Loading him resets every family above; what stands here stays.
struct PlayerRecord : PoseOverrides, HeldArms, PlayerCommands, ComputerPlan, GrappleLinks, Officiating, Face, Condition, Acting, Motion, Sight, AnimationClock {
    static constexpr const char* kind = "The cast";
    int id = 0;

    int pChar = 0, pCostume = 1, pRole = 1, pTeam = 0, pManager = 0, pClient = 0;
    int pActive = 0, pControl = Control::Computer, pGamepad = 0;

    double pX = 0, pY = 0, pZ = 0, pOldX = 0, pOldY = 0, pGround = 0;
    double pOverrideZ = 0, pFilterZ = 0;
    int pDir = 1;
    int pRopes = 0;  ///< the rope he touches: left, right, back, front
    double pFlight = 0, pSpinner = 0;

    ListFrom1<Clip, 13> pLimb;
    double pScale = 100;
    ListFrom1<double, 13> pLimbScale, pLimbWidth, pLimbX, pLimbY, pLimbA, pLimbS;
    ListFrom1<int, 13> pLimbOldFrame;
    ListFrom1<double, 31> pLimbAlpha;
    Clip pShadow, pLabelSprite;
    int pShadowID = 0, pLabelID = 0, pLabel = 0, pOldLabel = 0;
    ListFrom1<int, 13> pLimbID;
};
