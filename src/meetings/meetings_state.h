#pragma once
#include <vector>

#include "core/table.h"

/// Where people talk; negSetting. From the street to the gym it is backstage.
namespace MeetingPlace { enum : int { Anywhere, Office, HighOffice, Street, Washroom, CarPark, SickBay, Bar, Gym, PoliceStation }; }
/// How a meeting ends; go.
namespace Ending { enum : int { GoesOn, Over, Brawl, ExtraMatch, GuestManager, GuestReferee }; }
/// How talks about a contract end; go.
namespace Deal { enum : int { None = -1, Made = 1 }; }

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

/// The deal on the table, beside what is paid at once.
struct NegotiationRecord {
    int negWorth = 0;                     ///< a week, as the other side sees it
    int negSalary = 0, negContract = 0;   ///< a week, and for how many weeks
    ListFrom1<int, 3> negClause;
    int negOldPayOff = 0, negOldSalary = 0, negOldContract = 0;  ///< as first offered
    ListFrom1<int, 3> negOldClause;
    int negBuyOut = 0;                    ///< what his present house wants for him
    int negArriveDelay = 0;               ///< weeks until he can start
    double negPayOffPrefer = 0;           ///< the share of the whole that he wants at once, -1 nothing
    ListFrom1<int, 3> negClausePrefer;
    int negContractWorth = 0, negClauseWorth = 0;  ///< a week, for so many weeks; and with these clauses
    int negPayment = 0, negMax = 0;       ///< what the deal brings him in all, and what it should
    int negReason = 0;                    ///< what a wrestler's talk is about while his manager advises him
    int negPitch = 0;                     ///< what is asked of a booker for somebody's release
    int negChances = 0;                   ///< refusals until the talk is over
    int negChanged = 0;                   ///< 1 when it was touched since the last verdict
    int negSignTim = 0, negChangeTim = 0; ///< frames of the signature, and since a figure went up or, below 0, down
};

/// Whom a booker has to talk to about a contract in this week. Once a talk begins its negRenewChar is 0.
struct Renewal { int negRenewChar = 0, negRenewTopic = 0; };
struct RenewalQueue { std::vector<Renewal> renewals; };

struct MeetingsState : MeetingRecord, NegotiationRecord, RenewalQueue {};
