#pragma once
#include <string>
#include <vector>

#include "core/table.h"

namespace Fed { enum : int { Legends, Global, Liberty, Crown, Crane, Lakes, Dorada, School, Hollywood, IronWill }; }
namespace Title { enum : int { World = 1, Inter, TagOne, TagTwo, Cup }; }
namespace Policy {
enum : int { None, PaidUpFront, Salaries, ShortContracts, LongContracts, NoCreativeControl, OwnGimmicks, NoShowNoPay, GuaranteedPay, NoHealthCover, HealthCover };
}

/// A promotion with its people. Federation 0 holds those who left the business.
struct FederationRecord {
    static constexpr const char* kind = "The list of federations";
    int id = 0;
    std::string fedName, fedShortName;
    int fedPop = 75, fedOldPop = 75, fedRep = 75, fedOldRep = 75, fedBank = 0;
    std::vector<int> fedRoster{0};  ///< from 1, in the order shown
    int fedSize = 0;
    int fedBooker = 0, fedOwner = 0;
    ListFrom1<int, 5> fedChamp, fedOldChamp;
    ListFrom1<std::string, 2> fedBeltName;
    int fedPolicy = Policy::None, fedBannedMove = 0;
    ListFrom1<std::string, 15> fedCity;  ///< from 0, by the arena's place
};
