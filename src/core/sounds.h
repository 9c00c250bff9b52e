#pragma once
#include <string_view>

#include "core/table.h"

/// A sound is known by the name of its file. An empty name is no sound.
using Sound = std::string_view;

// the interface
inline constexpr Sound sClick = "ClickSound";  // a value changed, the focus moved
inline constexpr Sound sBrowse = "BrowseSound";  // another page of the same screen
inline constexpr Sound sProceed = "ProceedSound";  // a confirmed choice
inline constexpr Sound sBack = "BackSound";
inline constexpr Sound sBlock = "BlockSound";  // a refused choice
inline constexpr Sound sTrash = "TrashSound";
// career screens
inline constexpr Sound sCash = "CashSound";
inline constexpr Sound sPage = "PageSound";
inline constexpr Sound sScribble = "ScribbleSound";
inline constexpr Sound sTick = "TickSound";
inline constexpr Sound sSignature = "SignatureSound";
inline constexpr Sound sWhistle = "WhistleSound";
// bodies
inline constexpr Sound sThud = "ThudSound";
inline constexpr Sound sFall = "FallSound";
inline constexpr Sound sHardFall = "HardFall";
inline constexpr Sound sSwing = "SwingSound";
inline constexpr Sound sChoke = "ChokeSound";
inline constexpr Sound sFemChoke = "FemChoke";
inline constexpr Sound sBleed = "BleedSound";
inline constexpr Sound sBend = "BendSound";  // a limb bent
// ring and props
inline constexpr Sound sRope = "RopeSwing";
inline constexpr Sound sItem = "ItemSound";  // furniture underfoot, stacked or shaken
inline constexpr Sound sCageSmash = "SmashCage";  // cage and barbed wire
inline constexpr Sound sCageStep = "MetalImpact";  // climbing the cage
inline constexpr Sound sSplash = "SplashSound";
inline constexpr Sound sGlass = "SmashGlass";
inline constexpr Sound sEngine = "EngineSound";
inline constexpr Sound sWheels = "WheelSound";
inline constexpr Sound sGunshot = "GunShot";
// fire
inline constexpr Sound sFireLoop = "FireLoop";
inline constexpr Sound sIgnite = "IgniteSound";
inline constexpr Sound sExpire = "ExpireSound";
inline constexpr Sound sExplode = "ExplodeSound";
// the match
inline constexpr Sound sBell = "BellSound";
inline constexpr Sound sBuzzer = "BuzzerSound";
inline constexpr Sound sDQ = "DQ";
inline constexpr Sound sRopeBreak = "RopeBreak";
inline constexpr Sound sPowerCut = "SmashElectric";
inline constexpr Sound sCrowdLoop = "CrowdLoop";

// Families, whose entries count from 1
inline constexpr ListFrom1<Sound, 8> sStep{{
    "", "Step01", "Step02", "Step03", "Step04", "Step05", "Step06", "Step07", "Step08"
}};  // in pairs: ring, floor, (unused), special footwear
inline constexpr ListFrom1<Sound, 5> sHighImpact{{"", "HighImpact01", "HighImpact02", "HighImpact03", "HighImpact04", "HighImpact05"}};
inline constexpr ListFrom1<Sound, 5> sLowImpact{{"", "LowImpact01", "LowImpact02", "LowImpact03", "LowImpact04", "LowImpact05"}};
inline constexpr ListFrom1<Sound, 5> sPain{{"", "Pain01", "Pain02", "Pain03", "Pain04", "Pain05"}};
inline constexpr ListFrom1<Sound, 5> sFemPain{{"", "FemPain01", "FemPain02", "FemPain03", "FemPain04", "FemPain05"}};
inline constexpr ListFrom1<Sound, 3> sAgony{{"", "Agony01", "Agony02", "Agony03"}};
inline constexpr ListFrom1<Sound, 3> sFemAgony{{"", "FemAgony01", "FemAgony02", "FemAgony03"}};
inline constexpr ListFrom1<Sound, 10> sCount{{
    "", "Count01", "Count02", "Count03", "Count04", "Count05", "Count06", "Count07", "Count08", "Count09", "Count10"
}};  // the referee says the number
/// By the codes of namespace Crowd; 0 is a special moment in an empty hall.
inline constexpr ListFrom1<Sound, 21> sCrowd{{
    "EmptySpecial", "YesSound", "CheerSound", "BooSound", "YaySound", "GroanSound", "ExciteSound", "MurmurSound", "LaughSound",
    "ApplauseSound", "SpecialChant", "BoredChant", "YesChant", "NameChant", "AwesomeChant", "VeteranChant", "FederationChant", "WowChant",
    "MessedUpChant", "WrestleChant", "RubbishChant", "WhatSound"
}};
inline constexpr ListFrom1<Sound, 3> sAtmos{{"", "EmptyAtmos", "CityAtmos", "BeachAtmos"}};
/// By the place where people talk; an office is quiet.
inline constexpr ListFrom1<Sound, 9> sRoom{{"", "", "", "RainAtmos", "DripAtmos", "TubeAtmos", "TubeAtmos", "BarAtmos", "GymAtmos", "TubeAtmos"}};

constexpr int no_themes = 61;  ///< Theme01..Theme61; the first is the music of the menus
