#include "promos/script.h"

const Scenes lessons105{

// Attacks on somebody who lies
{105, {
    {A2, A1, Angry, PushAway, "Ow! I felt that one in last week! But I'm", "glad to see you try different attacks.",
        Chinese("哎哟！这一下真疼！", "不过很高兴你会用不同的招式。"), Japanese("痛っ！今のは効いた！", "でも、いろんな攻撃を試していて感心だ。")},
    {Angry, "Since you're so keen to knock me down,", "let's see what you can do while I'm there.",
        Chinese("既然你这么想打倒我，", "就来学学怎么攻击倒地的对手。"), Japanese("そんなに倒したいなら、", "倒れた相手への攻撃を学ぼう。")},
    {Neutral, Stomp, If(ByTouch), "Touch somebody who lies there and let go:", "that will kick him. Charming!",
        Chinese("触摸倒地的对手然后松开，就能踢他。"), Japanese("倒れた相手に触れて離すとキックする。")},
    {Neutral, Stomp, Else, "Hold the {attack} and let go of it to kick", "somebody who lies there. Charming!",
        Chinese("按住{attack}再松开，", "就能踢倒地的对手。"), Japanese("{attack}を押して離すと、", "倒れた相手をキックする。")},
    {Docile, If(ByTouch), "An extra touch turns that quick stomp into", "a big crush. It hurts more. I've checked.",
        Chinese("多触摸一下，踩踏就会变成", "威力更大的重压。"), Japanese("もう一度触れると、", "もっと痛い押しつぶしになる。")},
    {Docile, Else, "The {run} and the {attack} together", "turn that stomp into a big crush. I've checked.",
        Chinese("同时按{run}和{attack}，", "踩踏就会变成重压。"), Japanese("{run}と{attack}を同時に押すと", "押しつぶしになる。")},
    {Docile, "It's like any other move: take a run-up, and", "it hits harder. So does the floor, if you miss.",
        Chinese("和其他招式一样，助跑会增加威力。"), Japanese("他の技と同じく、助走すると勢いがつく。")},
    {Neutral, Beckon, "So, the next time you knock me down, I want", "to see it all. Well, I don't. But you should!",
        Chinese("下次把我打倒时，", "让我看看这些地面攻击吧。"), Japanese("次に俺を倒したら、", "この攻撃を見せてくれ。")},
}},

};
