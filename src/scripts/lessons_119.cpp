/*
 * Closes the training with lessons on items, tables and weapons, and adds the talk before and
 * after the first real match. In two scenes Demonstrate runs beside the text and lets the trainer
 * show a motion once, timed by the page and its clock; one Demonstration in the game remembers
 * whether he has. The farewell scene needs its order: BreakDown hangs on its first line and puts
 * him down, and EndTraining comes after the last one and resets the match and tutorial fields.
 */
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "promos/lessons/practice.h"
#include "promos/script.h"

namespace {

// ---- What the trainer shows, with nothing in his hands ----

struct Demonstration : ScreenMemory { bool isSeen = false; };

/// In the middle of the second page. Whoever reads faster, or finds him on the floor, sees it a little later.
template <int motion>
void Demonstrate(const Talk& talk) {
    constexpr int page = 2, halfRead = 50;
    GameState& game = talk.game;
    PlayerRecord& trainer = game.players[talk.Slot(A2)];
    // A reference into memory that the game keeps, since a local flag would be forgotten after
    // each call. Both versions of the template, picking up and dropping, share this one flag, so
    // it has to be cleared between their scenes; the last line sees to that.
    bool& isSeen = game.Own<Demonstration>().isSeen;
    // Page 2 at 49 isn't due, page 2 at 50 is. Later pages count whatever their clock says, or
    // somebody who turns the page at 30 would never see the motion.
    const bool isDue = game.promoPage > page || (game.promoPage == page && game.promoTim >= halfRead);
    // Fixed before ChangeAnim, which may alter pAnim. The last line needs to know how he was when
    // the call began.
    const bool isFree = trainer.pAnim == Anim::Stance || trainer.pAnim == Anim::Walk;
    if (isDue && !isSeen && isFree) {
        ChangeAnim(trainer, motion);
        // He only goes through the motion, so no item is left noted as the one to pick up. It
        // comes after ChangeAnim, so this value is the one that stands.
        trainer.pPickUp = PickUp::Nothing;
        trainer.pStagger = trainer.pX;  // where he stands
    }
    // Does two jobs. Due at 50 while he lies on the floor: nothing is shown and the flag stays
    // false. Free at 60: the motion runs and the flag turns true, so 61 doesn't start it again. On
    // the first page of the next scene isDue is false, which clears the flag for that scene's own
    // motion.
    isSeen = isDue && (isSeen || isFree);
}

// ---- The end of the training ----

void BreakDown(const Talk& talk) {
    PlayerRecord& trainer = talk.game.players[talk.Slot(A2)];
    trainer.pHP = 0;
    // A fifth of what LieDown gives him: nobody has to practise a pin here. Repeated calls set it
    // to 100 again and don't add to it.
    trainer.pDT = 100;
    trainer.pStagger = trainer.pX;
}

/// Nobody has won: everybody may go home.
void EndTraining(const Talk& talk) {
    // The practice is cleared together with the match fields below, so that no lesson is left set
    // once the training is over.
    talk.game.gamTutorial = Practice::Nothing;
    talk.game.matchState = -1;
    // Runs from right to left: matchPromo becomes 0, and gotim takes that same 0.
    talk.game.gotim = talk.game.matchPromo = 0;
}

}  // namespace

// The numbers needn't follow on from each other: 123 is followed by 190. In 119 and 120 the motion
// is handed over as .always for the whole scene, not tied to a line, because Demonstrate picks its
// own moment by page; a line put in before the second would shift the motion against the words it
// belongs to. Scenes 190 and 191 carry English text only.
const Scenes lessons119{

// To pick up
{119, {
    {A2, A1, Docile, "One last subject: all the things that stand and", "lie around here. They aren't decoration.",
        Chinese("最后一个科目：场内到处摆着的那些东西。", "它们可不是装饰品。"), Japanese("最後の科目は、そこらにある道具だ。", "飾りで置いてあるわけじゃない。")},
    {Neutral, If(ByTouch), "Pick up anything, big or small, with a > PINCH <,", "as though it were an opponent.",
        Chinese("东西不管大小，两指捏合就能拿起来，", "和抓对手一样。"), Japanese("大きい物も小さい物も、指でつまめば拾える。", "相手をつかむ時と同じだ。")},
    {Neutral, Else, "{your pick-up}. It takes hold", "of the closest item, big or small.",
        Chinese("{pick up}用来拾取，", "会拿起最近的东西，不管大小。"), Japanese("{pick up}は「拾う」だ。大きくても", "小さくても、一番近い物を手に取る。")},
    {Docile, Gesture(272), "Get your priorities right, and you can carry a", "small weapon and something large, both at once.",
        Chinese("分清先后，就能同时拿一件小武器，", "再搬一件大东西。"), Japanese("順番を考えれば、小さい凶器と大きい物を", "同時に運べる。")},
    {Neutral, ThumbOut, "Now go and bring me something back, to show me", "you've got it! I'd love a chair.",
        Chinese("去给我拿点东西回来，证明你学会了！", "最好是椅子。"), Japanese("何か取ってきて、できるところを見せて！", "椅子だとうれしい。")},
}, {.always = Demonstrate<Anim::PickUpWeapon>}},

// To drop, to stack and to climb
{120, {
    {A2, A1, Docile, "What a nice find! But you're a wrestler, and not", "a removal firm.",
        Chinese("找到好东西了！不过你是摔角手，", "不是搬家公司。"), Japanese("いい物を見つけたね！でも君はレスラーで、", "引っ越し業者じゃない。")},
    {Neutral, If(ByTouch), "Drop it with a < PART >, as when you cancel", "anything else. Mind your toes.",
        Chinese("两指张开就会放下，", "和取消其他动作一样。小心脚趾。"), Japanese("二本の指を広げると落とす。他の動作を", "取り消す時と同じだ。つま先に注意。")},
    {Neutral, Else, "Press the {pick up} again to drop it.", "Mind your toes.",
        Chinese("再按一次{pick up}就会放下。", "小心脚趾。"), Japanese("もう一度{pick up}を押すと落とす。", "つま先に注意。")},
    {Docile, Gesture(274), "Put one piece of furniture on top of another, and", "they stack. As high as you like, and dare.",
        Chinese("把一件家具放在另一件上，就会叠起来。", "想叠多高就叠多高，只要你敢。"), Japanese("家具の上に家具を置くと、積み重なる。", "好きなだけ高くできる。度胸があればね。")},
    {Neutral, "You can climb it all, too. Just walk against it,", "as you do with the corners.",
        Chinese("这些东西都能爬上去，", "像爬角柱一样朝它走就行。"), Japanese("どれも登ることができる。", "コーナーと同じで、向かって歩くだけだ。")},
    {Docile, HandOnHeart, "What you do down here you can do on a table. So", "grab me, and drag me up onto one with you!",
        Chinese("在下面能做的，在桌子上也都能做。", "来，抓住我，把我也拖到桌子上！"), Japanese("ここでできることは、テーブルの上でもできる。", "つかんで、一緒に上まで引きずり上げて！")},
}, {.always = Demonstrate<Anim::DropWeapon>}},

// Through the table
{121, {
    {A2, A1, Angry, "I'm not sure I've thought this through.", "It's a bit scary up here.",
        Chinese("我好像没把这事想清楚。", "上面有点吓人。"), Japanese("よく考えていなかった気がする。", "ここ、ちょっと怖い。")},
    {Neutral, "Any move works up here. And if we go through the", "table, there's extra damage. For free.",
        Chinese("在上面什么招式都能用。", "要是把桌子砸穿，还有额外伤害，免费的。"), Japanese("ここでも、どんな技でも使える。テーブルを", "突き破れば、ダメージのおまけ付きだ。")},
    {Docile, "The table may break, or it may not. Or I fly off", "the side before we find out.",
        Chinese("桌子可能会碎，也可能不会。", "也可能还没等知道，我就从旁边飞出去了。"), Japanese("テーブルは壊れるかもしれないし、壊れない", "かもしれない。その前に横へ飛んでいくかも。")},
    {Angry, "So smash me through a table! Let's hope it's less", "painful than it looks.",
        Chinese("来，用我把桌子砸穿！", "但愿没有看起来那么疼。"), Japanese("さあ、叩きつけてテーブルをぶち破って！", "見た目ほど痛くないことを祈ろう。")},
}},

// Weapons
{122, {
    {A2, A1, Docile, Gesture(97), "Yes, it does hurt. But it's worth it, because it's", "so cool! Remind me of that tomorrow.",
        Chinese("没错，真的疼。但是值得，因为太酷了！", "明天记得提醒我这句话。"), Japanese("うん、やっぱり痛い。でも、かっこいいから", "それでいい！明日、この言葉を思い出させて。")},
    {Neutral, Beckon, "While I'm feeling so tough, you may hit me with", "a weapon or two. Quick, before it passes!",
        Chinese("趁我正觉得自己刀枪不入，", "让你用武器打几下。快点，一会儿就过去了！"), Japanese("強くなった気でいるうちに、凶器で何発か", "殴っていいよ。気が変わる前に、早く！")},
    {Docile, "A weapon in your hand changes many of your", "attacks, so that they make the most of it.",
        Chinese("手里拿着武器，很多攻击都会改变，", "好把武器的威力发挥出来。"), Japanese("凶器を持つと、多くの攻撃が変わる。", "その凶器を一番生かせる形になるんだ。")},
    {Docile, "Keep it in your hand, and even your moves can use", "it. In a hold it gives you extra leverage.",
        Chinese("一直拿在手里，连招式都能用上它。", "用锁技时，它还能帮你加力。"), Japanese("持ったままなら、技の中でも使える。", "関節技では、てこになってもっと効く。")},
    {Neutral, ThumbOut, "Now grab a weapon and hit me until I regret it!", "I'm halfway there already.",
        Chinese("拿件武器，一直打到我后悔！", "我已经后悔一半了。"), Japanese("さあ、凶器を取って、後悔するまで殴って！", "もう半分は後悔している。")},
}},

// The end of the training
{123, {
    {A2, A1, Angry, PushAway, "That's the end of your training. Mostly because", "I can't stand up straight any more.", Always(BreakDown),
        Chinese("训练到此结束。", "主要是因为我已经站不直了。"), Japanese("これで訓練は終わり。一番の理由は、", "もうまっすぐ立てないからだ。")},
    {Docile, "Congratulations! You'll be a great wrestler. Now", "leave me alone and go and fight somebody else!",
        Chinese("恭喜！你会成为了不起的摔角手。", "现在放过我吧，上台去找别人打！"), Japanese("おめでとう！きっといいレスラーになる。", "もう放っておいて、別の誰かとリングに上がって！")},
    End(EndTraining),
}},

// Before the first real match
{190, {
    {A2, A1, Docile, "This one is real! I'll come at you with all", "I have. Most of it still works.", AnyMixed(Speaker)},
    {Angry, "For weeks you've kicked me, thrown me and", "dropped me. Today I'd like to join in.", AnyMixed(Speaker)},
    {Neutral, "Remember what I taught you, and it will be", "a decent match. Forget it, and it will be short.", AnyMixed(Speaker)},
}},

// After it. The camera stays with whom it has
{191, {
    {A2, A1, Docile, "You've come so far, and I'm proud of you! I saw", "great things in that match. Some from below.", AnyMixed(Speaker)},
    {Docile, "I'm glad I could be a part of it. Now go on and", "become somebody! I'll say I always knew.", AnyMixed(Speaker)},
}, {.leads = Speaker}},

};
