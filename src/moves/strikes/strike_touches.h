/*
 * Declares the extra steps of single strikes. Each takes the running StrikeTick, the form
 * StrikeTick::Run calls after pose and lift, before the blow is tested, drawn and moved.
 */
#pragma once

class StrikeTick;

/// What single strikes do beside what their row says.
void DoDropkick(StrikeTick&);
void DoFrontDropkick(StrikeTick&);
void DoMuleKick(StrikeTick&);
void DoRightUppercut(StrikeTick&);
void DoBrogueKick(StrikeTick&);
void DoSpinningPunch(StrikeTick&);
void DoFlyingClothesline(StrikeTick&);
void DoSuperKick(StrikeTick&);
void DoFlyingKick(StrikeTick&);
void DoSpear(StrikeTick&);
void DoShove(StrikeTick&);
void DoSpit(StrikeTick&);
void DoSupermanPunch(StrikeTick&);
void DoChairOnLying(StrikeTick&);
void DoSwingLong(StrikeTick&);
void DoLongOnLying(StrikeTick&);
