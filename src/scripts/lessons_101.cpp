/*
 * Teaches the first four training lessons, walking, running, striking and striking hard, as tables
 * of pages in English, Chinese and Japanese. Where the controls matter, tests on the game's
 * options choose the page that names the right gesture, stick or key. The lessons build on each
 * other: 102 praises the first steps, 103 refers back to the running, and 104 begins by calling a
 * halt to the blows that 103 asked for. A change in what one lesson asks for can therefore make
 * the opening of the next one wrong.
 */
#include "arena/ring_geometry.h"
#include "promos/script.h"

namespace {

// A value of 0 or less means that no controller is in use, the same border that LeaveOutZigZag
// draws in the later lessons. The walking lesson asks this after ByTouch and before OnlyWatches,
// so a controller gets the page about the stick even when optControl is Scheme::Computer. Swapping
// those two pages would take the instructions away from that player.
bool ByController(const Talk& talk) { return talk.game.optGamepad > 0; }
// Picks a page that has just the first line in each language, since there is no control to explain
// to somebody who doesn't steer. It must come before the last Else of the walking lesson, which
// would otherwise tell this player about the arrow keys. It compares the control scheme alone and
// leaves the controller to the test before it.
bool OnlyWatches(const Talk& talk) { return talk.game.optControl == Scheme::Computer; }
/// His entrance was skipped.
bool IsInRing(const Talk& talk) { return InsideRing(talk.game, talk.game.players[talk.Slot(A1)]); }

}  // namespace

// A page with both Else and If is a further link in a chain, and a plain Else ends it. With no
// touch and an optGamepad of 1, the walking lesson skips the touch page, shows the one about the
// stick and passes over the other two. The next If, on IsInRing, starts a new chain. The page
// about the entrance names A2 alone, so the two pages after it name A2 and A1 again. Words in
// braces, such as {run} and {attack}, have to stay spelled alike in all three languages, while
// their place in the sentence is free.
const Scenes lessons101{

// To walk
{101, {
    {A2, A1, Docile, "Welcome to Ringcraft! I'll talk you through it.", "You do the hitting, I do the falling.",
        Chinese("欢迎来到Ringcraft！我来一步步教你。", "你管打人，我管倒地。"), Japanese("Ringcraftへようこそ！順番に教えるよ。", "殴るのが君、倒れるのがコーチだ。")},
    {Neutral, If(ByTouch), "You must learn to walk before you run. Touch any", "place in the arena, and you'll go there.",
        Chinese("先学会走，才能跑。", "触摸场内任何地方，就会走过去。"), Japanese("走る前に、まず歩くこと。", "会場の好きな場所に触れると、そこへ歩く。")},
    {Else, Neutral, If(ByController), "You must learn to walk before you run.", "The left stick or the D-pad takes you anywhere.",
        Chinese("先学会走，才能跑。", "用左摇杆或十字键，想去哪就去哪。"), Japanese("走る前に、まず歩くこと。", "左スティックか十字ボタンで、どこへでも行ける。")},
    {Else, Neutral, If(OnlyWatches), "You must learn to walk before you run.",
        Chinese("先学会走，才能跑。"), Japanese("走る前に、まず歩くこと。")},
    {Else, Neutral, "You must learn to walk before you run.", "The four arrows take you anywhere you like.",
        Chinese("先学会走，才能跑。", "用四个方向键，想去哪就去哪。"), Japanese("走る前に、まず歩くこと。", "四つの矢印キーで、どこへでも行ける。")},
    {Docile, If(IsInRing), "If something is in your way, walk against it,", "and you'll climb over. The ropes don't mind.",
        Chinese("前面有东西挡路，就一直朝它走，", "你会爬过去的。围绳也不介意。"), Japanese("邪魔な物があったら、そのまま向かって歩けば", "乗り越えられる。ロープも気にしない。")},
    {Else, Docile, "Come and join me in the ring! If something is in", "your way, walk against it, and you'll climb over.",
        Chinese("到擂台上来吧！前面有东西挡路，", "就一直朝它走，你会爬过去的。"), Japanese("リングに上がっておいで！邪魔な物があったら、", "そのまま向かって歩けば乗り越えられる。")},
    {A2, Angry, Point, "Had enough already? Walk back out through the", "entrance whenever you like. It's always open.",
        Chinese("已经受够了？随时都可以从入口走出去。", "那扇门从来不锁。"), Japanese("もう嫌になった？いつでも入場口から", "歩いて帰っていい。鍵はかけていないよ。")},
    {A2, A1, Neutral, If(ByTouch), "Touch the clock, and everything stops. You can", "leave from there, too. I'm paid by the hour.",
        Chinese("触摸时钟，一切都会暂停，也能从那里离开。", "我反正是按小时收费的。"), Japanese("時計に触れると全部止まる。そこからも帰れる。", "こっちは時給だから、ごゆっくり。")},
    {A2, A1, Neutral, Else, "Press pause, and everything stops. You can leave", "from there, too. I'm paid by the hour.",
        Chinese("按暂停，一切都会停下，也能从那里离开。", "我反正是按小时收费的。"), Japanese("ポーズを押すと全部止まる。そこからも帰れる。", "こっちは時給だから、ごゆっくり。")},
}},

// To run
{102, {
    {A2, A1, Docile, "Your first steps in a ring, and you're still", "on your feet! Let's do that faster.",
        Chinese("第一次在擂台上走路，居然还站着！", "现在快一点。"), Japanese("リングでの第一歩、まだ立っているね！", "次はもっと速く。")},
    {Neutral, If(ByTouch), "Swipe to where you want to be, and you'll run", "there. Brakes cost extra.",
        Chinese("朝想去的地方滑动，就会跑过去。", "刹车另外收费。"), Japanese("行きたい所へスワイプすると、そこまで走る。", "ブレーキは別料金。")},
    {Neutral, Else, "Hold the {run} while you move, or press it", "alone to charge straight ahead.",
        Chinese("移动时按住{run}就能奔跑，", "只按它就会笔直往前冲。"), Japanese("移動しながら{run}を押し続けると走る。", "それだけを押すと、まっすぐ突進する。")},
    {Docile, "Now run against the ropes! They send you back", "faster than you came. They're not polite.",
        Chinese("现在朝围绳跑！它会把你弹回来，", "比去的时候还快。它可不讲礼貌。"), Japanese("さあ、ロープへ走って！来た時より速く", "はね返される。遠慮のないロープだから。")},
}},

// To strike
{103, {
    {A2, A1, Docile, "Look at you: an athlete! But running was only", "the warm-up. I'm the exercise.",
        Chinese("瞧瞧，像个运动员了！不过跑步只是热身，", "真正的练习对象是我。"), Japanese("もう立派なアスリートだね！でも走るのは", "準備運動。本番の相手はこのコーチだ。")},
    {Neutral, "Nobody has ever won a match by running away.", "It's time you learned how to hit somebody.",
        Chinese("从来没有人靠逃跑赢过比赛。", "该学学怎么打人了。"), Japanese("逃げ回って試合に勝った人はいない。", "そろそろ殴り方を覚えよう。")},
    {Docile, ReadyToHit, If(ByTouch), "Touch an opponent, and you'll walk over there.", "Once you're close enough, you can attack.",
        Chinese("触摸对手，就会朝对手走过去。", "离得够近，就可以攻击了。"), Japanese("相手に触れると、そこまで歩いていく。", "十分に近づいたら攻撃できる。")},
    {Docile, ReadyToHit, Else, "Stand beside your target, not behind. Then hold", "the {attack} to get a blow ready.",
        Chinese("走到目标旁边，和他站在同一条线上，", "再按住{attack}，准备出手。"), Japanese("狙った相手の真横に立つ。奥や手前はだめ。", "{attack}を押し続けると構える。")},
    {Docile, "Let go, and the blow goes through. The sooner", "the better: I can see it coming, too.",
        Chinese("一松开就会打出去。越早越好：", "你准备的时候，我也看得见。"), Japanese("離すと攻撃が出る。早いほどいい。", "構えているのは、こっちにも見えるから。")},
    {Neutral, CutThroat, If(ByTouch), "Where you touch the body is where you'll hit:", "high or low, left or right. I can't choose.",
        Chinese("触摸身体的哪里，就打哪里：", "上下左右都行。我可没得选。"), Japanese("体のどこに触れるかで、狙いが決まる。", "上か下か、左か右か。こっちは選べない。")},
    {Neutral, CutThroat, Else, "Hold a direction as well, and it's a quick blow", "high up. Stand still, and it's slow and low.",
        Chinese("同时按住方向，就是快速的上段攻击；", "站着不动，就是慢一点的下段攻击。"), Japanese("方向も押していると、素早い上段攻撃。", "止まったままなら、遅めの下段攻撃だ。")},
    {Neutral, Beckon, "Now hit me until I say stop! I won't hit back.", "Yet. Enjoy it while it lasts.",
        Chinese("来，一直打到我喊停！我保证不还手。", "暂时不还。趁现在好好享受吧。"), Japanese("さあ、「やめ」と言うまで打ってごらん！", "殴り返さない。当分はね。今のうちに楽しんで。")},
}},

// To strike hard
{104, {
    {A2, A1, Angry, PushAway, "That's enough! Save the best for somebody who", "fights back. They deserve it more than I do.",
        Chinese("够了够了！最好的几招，", "留给会还手的人吧，他们更该挨。"), Japanese("もういい！とっておきの一発は、", "殴り返してくる相手に取っておこう。")},
    {Neutral, CutThroat, "Quick jabs keep a fight under control. But to do", "real damage you have to hit harder.",
        Chinese("快拳能控制局面，", "但要真正伤到对手，就得打得更狠。"), Japanese("速いジャブなら試合を支配できる。", "でも本当に効かせるには、もっと強く。")},
    {Docile, BigSwing, If(ByTouch), "Touch your opponent in two places at once:", "that's a big attack, and hurts twice as much.",
        Chinese("同时触摸对手身上两个地方，", "就是重攻击，威力加倍。"), Japanese("相手の体を二か所同時に触れると強攻撃。", "痛さも二倍だ。")},
    {Docile, BigSwing, Else, "Press the {run} and the {attack}", "together: a big attack hurts twice as much.",
        Chinese("同时按{run}和{attack}，", "就是重攻击，威力加倍。"), Japanese("{run}と{attack}を同時に押すと", "強攻撃。痛さも二倍だ。")},
    {Docile, "Any attack with a good run-up is powerful, too.", "It's the one thing you can learn from buses.",
        Chinese("好好助跑，任何攻击都会变重。", "这一点可以跟公共汽车学。"), Japanese("しっかり助走すれば、どんな攻撃も重くなる。", "バスを見習うといい。")},
    {Angry, Beckon, "Now give me the big ones until I've had enough!", "My dentist wants a new boat.",
        Chinese("有胆量就一直用重攻击，打到我受不了！", "我的牙医正想买条新船。"), Japanese("参ったと言うまで、強攻撃を当ててごらん！", "かかりつけの歯医者が船を欲しがっている。")},
}},

};
