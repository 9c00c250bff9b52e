#pragma once
#include <array>

#include "core/range.h"
#include "core/table.h"
#include "stage/clip.h"

namespace Ropes { enum : int { BarbedWire = -1, None = 0, Standard = 1, Plain = 2 }; }
namespace ArenaFilter { enum : int { Normal, BarbedWire, Ropeless, NoRing, Backstage, NoCrowd }; }
namespace Lighting { enum : int { Normal, Blackout, Dark, FastDisco, SmoothDisco, FastMurkiness, SmoothMurkiness, Red, Green, Blue, Pink, Yellow, White }; }

/// The outline of the ring: 1 to 4 the corners inside the ropes, 5 to 8 those of the apron's edge.
namespace Ring {
enum : int { BackRight = 1, FrontRight, FrontLeft, BackLeft, ApronBackRight, ApronFrontRight, ApronFrontLeft, ApronBackLeft };
}

/// What a body stands on; 100 + n is the top of item n.
namespace Platform {
enum : int {
    Floor = 0, LeftApron, RightApron, BackApron, FrontApron,
    BackRightPost, FrontRightPost, FrontLeftPost, BackLeftPost,
    CageLeftInside = 11, CageRightInside, CageBackInside, CageFrontInside,
    CageLeftOutside = 21, CageRightOutside, CageFrontOutside = 24,
    Items = 100
};
constexpr Range Aprons{LeftApron, FrontApron}, SideAprons{LeftApron, RightApron}, Posts{BackRightPost, BackLeftPost};
constexpr Range CageInside{CageLeftInside, CageFrontInside}, CageOutside{CageLeftOutside, CageFrontOutside}, Cage{CageLeftInside, CageFrontOutside};
constexpr Range PostsAndCage{BackRightPost, CageFrontOutside};
constexpr bool IsCageFront(int platform) { return platform == CageFrontInside || platform == CageFrontOutside; }
}

/// How the place of the match looks and what stands in it.
struct ArenaRecord {
    int arenaBackground = 1, arenaCrowd = 2, arenaEntrance = 1;
    int arenaRing = 1, arenaRopes = Ropes::Standard, arenaCanvas = 1, arenaApron = 3, arenaMatting = 1;
    int arenaCage = 0, arenaLighting = Lighting::Normal, arenaFilter = ArenaFilter::Normal;
    int arenaWidth = 1200, arenaHeight = 600;
    int arenaSetup = 1;  ///< 1 once this week's arena is set up
    int enterX = 90, enterY = 210;
};

struct RingGeometry {
    int ringX = 700, ringY = 270;  ///< the centre; without a ring it lies far off
    ListFrom1<int, 8> ringDimX{{0, 890, 925, 475, 510, 960, 1010, 390, 440}};
    ListFrom1<int, 8> ringDimY{{0, 210, 350, 350, 210, 205, 445, 445, 205}};
};

/// A place in the world plus the camera's offset is a place on the stage.
struct CameraState {
    int camX = 0, camY = 0, camTX = 0, camTY = 0, camSpeedX = 0, camSpeedY = 0;
    int camFoc = 0, camTempFoc = 0, camTempTim = 0;
    double camZoom = 1;
};

struct ShownLight { double red = 0, green = 0, blue = 0, alpha = 0; };

struct LightingState {
    Clip gLighting;
    int lightSetting = Lighting::Normal;
    double lightAlpha = 0, lightTarget = 0, lightSpeed = 0.0025;
    double lightR = 0, lightG = 0, lightB = 0, lightTR = 0, lightTG = 0, lightTB = 0;
    ShownLight lightShown, lightNext;  ///< where light leaps in every frame, the eye sees a calmer one
};

/// The ring gives way when a body falls on it.
struct RingBounce {
    double ringShakeY = 0, ringShakeTY = 0, ringShakeSpeed = 0;
    int ringBounce = 3;
};

/// The ropes of one side: 1 left, 2 right, 3 back, 4 front.
struct RopeRecord {
    static constexpr const char* kind = "The ropes";
    int id = 0;
    Clip rope;
    double ropeX = 0, ropeY = 0, ropeZ = 0;
    int ropeAnim = 0, ropeAnimTim = 0, ropeFrame = 1;
};

/// One wall of the cage, numbered as the ropes.
struct CageRecord {
    static constexpr const char* kind = "The cage";
    int id = 0;
    Clip cage;
    int cageShakeX = 0, cageShakeY = 0;
    double cageShakeTX = 0, cageShakeTY = 0;
};

/// What a piece of furniture is doing.
namespace ItemAnim { enum : int { Idle = 0, Wobble = 1, Break = 10, Rattle = 11, SetUp = 20 }; }

/// Furniture of the scene.
struct ItemRecord {
    static constexpr const char* kind = "The furniture";
    int id = 0;
    int iType = 0;
    Clip iSprite;
    int iLogID = 0;
    double iX = 0, iY = 0, iOldX = 0, iOldY = 0;
    double iTravelX = 0, iTravelY = 0;   ///< its way in the last frame: what stands or lies on it comes along
    double iGround = 0;                  ///< the floor line under it; above it, it is lifted
    double iZ = 0, iFilterZ = 0;         ///< the depth at which it is drawn, without and with the ring in front of it
    double iAngle = 0, iTargetAngle = 0;  ///< its tilt
    int iDir = 1;
    int iAnim = ItemAnim::Idle, iAnimTim = 0;
    int iFrame = 1;
    int iBroken = 0;
    int iStacked = 0;              ///< the item it stands on
    int iCarrier = 0, iRider = 0;  ///< people
    double iPushX = 0, iPushY = 0;
    int iPushTim = 0;
    int iFire = 0;  ///< frames of burning left
    double iWheelSpin = 0, iWheelAngle = 0;
};

/// Something to hold: a weapon, a belt, a prop.
struct WeaponRecord {
    static constexpr const char* kind = "The list of weapons";
    int id = 0;
    int weapType = 0;
    Clip weapSprite;
    int weapLogID = 0;
    double weapX = 0, weapY = 0;  ///< its lowest point
    double weapGround = 0;        ///< the line on which it rests: the floor below it, or the top of what it lies on
    double weapOldY = -1;
    double weapZ = 0, weapFilterZ = 0;  ///< its depth, and the depth at which it is drawn
    double weapAngle = 0, weapTargetAngle = 0;
    int weapDir = 1;
    int weapAnim = 0, weapAnimTim = 0;  ///< 1 while it wobbles
    int weapFrame = 1;
    int weapStacked = 0;  ///< the item on which it lies
    int weapHolder = 0;
    int weapWear = 0;  ///< 0 carried in the hand; a belt 1 round the waist, 2 over the shoulder; a guitar 1 slung
    double weapGravity = 0, weapFlight = 0;  ///< px a frame, downward and to the right
    int weapFire = 0;                        ///< frames of burning left
};

/// What a figure outside the match shows in its hand, by the figure's slot.
struct PortraitPropRecord {
    static constexpr const char* kind = "The list of figures with props";
    int id = 0;
    Clip propSprite;
    int propLogID = 0;
    int propShown = 0;  ///< the kind that its picture shows
};

/// How what flies or lies looks: its colour, and what it does.
namespace EffectStyle { enum : int { Blast = 1, Foam, Water, Beer, Blood, Yellow, Mist, Scorch }; }

/// A burst of fire or of liquid.
struct ExplosionRecord {
    static constexpr const char* kind = "The list of explosions";
    int id = 0;
    Clip exSprite;
    int exSpriteType = 0;  ///< 1 its picture is a splash, 0 a blast
    int exType = 0, exState = 0, exTim = 0;
    double exX = 0, exY = 0, exGround = 0, exZ = 0;
    int exLogID = 0;
    double exSizeX = 1, exSizeY = 1;
};

/// A short spray. Its picture hangs on the limb with which it moves.
struct SpurtRecord {
    static constexpr const char* kind = "The list of spurts";
    int id = 0;
    Clip spurtSprite;
    int spurtType = 0, spurtState = 0, spurtTim = 0, spurtSpeed = 2;
    double spurtX = 0, spurtY = 0, spurtZ = 0;
    double spurtGround = 0;  ///< the floor line below it, where its pool lies
    int spurtLogID = 0, spurtDir = 0;
    double spurtSize = 1, spurtAlpha = 0, spurtAngle = 0;
};

/// A puddle or a scorch mark.
struct PoolRecord {
    static constexpr const char* kind = "The list of pools";
    int id = 0;
    Clip poolSprite;
    int poolState = 0;
    double poolX = 0, poolY = 0;
    int poolDir = 1, poolLogID = 0;
    double poolSizeX = 1, poolSizeY = 1, poolAlpha = 0;
};

/// What a match has built to be seen flying. Each new one takes the next in turn, also from match to match.
struct Effects {
    Table<ExplosionRecord> explosions;
    Table<SpurtRecord> spurts;
    Table<PoolRecord> pools;
    int exRotor = 0, spurtRotor = 0, poolRotor = 0;
};

struct ArenaPictures {
    Clip gUpperCrowd, gLowerCrowd, gEntrance, gMatting, gCanvas, gApron;
};

struct ArenaState : ArenaRecord, RingGeometry, CameraState, LightingState, RingBounce, ArenaPictures, Effects {
    Table<RopeRecord, 4> ropes;
    Table<CageRecord, 4> cages;
    Table<ItemRecord> items;
    Table<WeaponRecord> weapons;
    Table<PortraitPropRecord> portraitProps;
    int no_explosions = 0, no_spurts = 0, no_pools = 0;  ///< how many of each can be seen at once
    int no_items = 0, no_weaps = 0;  ///< things in the scene
    int no_bookedWeaps = 0;          ///< how many weapons the match had before people brought theirs
    int itemSelection = 0, itemLayout = 0, weapSelection = 0, weapLayout = 0;
};
