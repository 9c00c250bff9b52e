#include "promos/script.h"

const Scenes lessons101{

// To run
{102, {
    {A2, A1, Docile, "Your first steps in a ring, and you're still", "on your feet! Let's do that faster.",
        Chinese("你在擂台上迈出了第一步，还没摔倒！", "现在快一点。"), Japanese("リングでの第一歩、まだ立っているな！", "次はもっと速くだ。")},
    {Neutral, If(ByTouch), "Swipe to where you want to be, and you'll run", "there. Brakes cost extra.",
        Chinese("朝想去的地方滑动，就会跑过去。"), Japanese("行きたい方へスワイプすると、そこまで走る。")},
    {Neutral, Else, "Hold the {run} while you move, or press it", "alone to charge straight ahead.",
        Chinese("移动时按住{run}就能奔跑，", "单独按就会直冲。"), Japanese("移動中に{run}を押し続けると走る。", "それだけ押すと突進だ。")},
    {Docile, "Now run against the ropes! They send you back", "faster than you came. They're not polite.",
        Chinese("现在跑向围绳！", "它会把你更快地弹回来。"), Japanese("さあロープへ走れ！", "来た時より速くはね返してくれる。")},
}},

};
