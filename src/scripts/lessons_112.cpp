#include "promos/script.h"

const Scenes lessons112{

// Moves in full run
{113, {
    {A2, A1, Angry, PushAway, "Give me a moment! I'm looking for my breath.", "It was here before you were.",
        Chinese("很好！让我喘口气，", "然后继续上课。"), Japanese("いいぞ！息を整えさせてくれ、", "それから続けよう。")},
    {Neutral, "One last thing about moves. You may have seen", "that you can turn round in the middle of one.",
        Chinese("关于招式还有一点：", "使用时可以改变方向。"), Japanese("技について最後に一つ。", "技の途中で向きを変えられる。")},
    {Docile, Point, "That's useful: it decides whether I land in", "the ring or in somebody's popcorn.",
        Chinese("这很有用，", "因为招式也能把对手扔出或扔进擂台。"), Japanese("これは便利だ。", "相手をリングの外にも中にも投げられる。")},
    {Docile, Beckon, "Choose any move you like, and send me flying", "out of the ring! I've warned row one.",
        Chinese("选一个学过的招式，", "把我扔出擂台！"), Japanese("習った技をどれか選んで、", "俺をリングの外へ飛ばせ！")},
}},

};
