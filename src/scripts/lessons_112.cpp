/*
 * Holds the trainer's spoken lessons on moves, ground holds, taunts, pins and the count, as one
 * table that pairs a scene number with its lines. Where touch and buttons need different words, an
 * If line and its Else stand side by side. What happens in the ring besides the talk hangs on a
 * line through Always: LetGo on the line that introduces the holds, LieDown on the one that offers
 * a pin. LieDown writes straight into the trainer's record in the running game, and keeps no
 * memory of its own between calls.
 */
#include "bodies/viability.h"
#include "promos/script.h"

namespace {

/// He lies down as soon as he can, long enough for a pin.
void LieDown(const Talk& talk) {
    // Taken by reference, because the fields below have to change in the game's own list of
    // players; a copy would be lost at the end of the call. Slot turns A2, the name that stands
    // first in each scene's opening line, into an index for that list, so the function doesn't
    // depend on the trainer having a fixed place in it.
    PlayerRecord& trainer = talk.game.players[talk.Slot(A2)];
    // Asked before the first write, so that a refusal leaves pHP, pDT and pStagger as they were
    // and not half changed. The refusal isn't recorded: the next call simply asks again. If he is
    // refused twice and accepted the third time, the values arrive with the third call. Below the
    // writes, the question would be put about a man whose pHP is already 0, which may be another
    // question altogether.
    if (!CollapseViable(talk.game, trainer)) return;
    // Set, not reduced, so it doesn't matter what the earlier lessons have left him: 900 and 3
    // both become 0. A second call changes nothing more here. BreakDown, at the end of the
    // training, writes the same three fields but doesn't ask CollapseViable first, so a change to
    // how he goes down probably concerns both.
    trainer.pHP = 0;
    // Also an assignment, so calls don't add up: two in a row leave 500, not 1000. If the value
    // has gone down in the meantime, a call that passes the check puts it back to 500. That's five
    // times the 100 in BreakDown, because here the player is asked how long he can hold the pin
    // and needs the time to do it.
    trainer.pDT = 500;
    // pStagger takes a position, not a yes or no: with pX at 120 it becomes 120. It's read afresh
    // in each call that gets this far, so a trainer who has moved since the last one gets his
    // present place and not an old one.
    trainer.pStagger = trainer.pX;  // where he stands
}

}  // namespace

// Each scene opens with an answer to the task that closed the one before: 113 is out of breath
// after the scoop in 112, 114 has just flown out of 113. Changing the order or the numbers breaks
// that thread. An Else belongs to the If line directly above it, so nothing may come between them:
// 114 has twelve entries with two such pairs, and one reader sees ten. Words in braces are
// placeholders and need their exact spelling in all three languages. An Always belongs to its own
// line and has to move with it.
const Scenes lessons112{

// Moves on somebody who runs
{112, {
    {A2, A1, Docile, PushAway, "I'd never met that one before! It's good to have", "something of your own. Even if I get it first.",
        Chinese("这招我从没见过！有自己独门的招式是好事，", "哪怕第一个挨的是我。"), Japanese("あんな技は初めて見た！自分だけの技が", "あるのはいいことだ。最初に食らったのは不運だけど。")},
    {Docile, Point, "There's another way to make a move hurt more: let", "your opponent bring the speed.",
        Chinese("还有一个办法能让招式威力更大：", "让奔跑的对手自己带来速度。"), Japanese("技の威力を上げる方法がもう一つある。", "走っている相手の勢いを使うことだ。")},
    {Docile, "Grab somebody who is running, and it becomes a", "quick move with all that momentum in it.",
        Chinese("趁对手奔跑时一把抓住，", "就会使出快速的借势招式。"), Japanese("走っている相手をつかむと、", "その勢いを乗せた素早いカウンター技になる。")},
    {Neutral, ThumbOut, "So send me into the ropes again. When I come back,", "reach out at the right moment and scoop me up!",
        Chinese("再把我甩向围绳。等我弹回来，", "看准时机伸手，把我抄起来！"), Japanese("もう一度ロープへ振って。はね返ってきたら、", "タイミングよくつかんで、すくい上げて！")},
}},

// Which way a move goes
{113, {
    {A2, A1, Angry, PushAway, "Give me a moment! I'm looking for my breath.", "It was here before you were.",
        Chinese("等一下！我在找我的呼吸。", "你来之前它还在的。"), Japanese("ちょっと待って！息がどこかへ行った。", "君が来る前は、ここにあったのに。")},
    {Neutral, "One last thing about moves. You may have seen", "that you can turn round in the middle of one.",
        Chinese("关于招式还有最后一点。你可能发现了，", "招式使到一半，还能转身换方向。"), Japanese("技について最後に一つ。気づいたかな、", "技の途中で向きを変えられる。")},
    {Docile, Point, "That's useful: it decides whether I land in", "the ring or in row one. Luckily it's empty.",
        Chinese("这很有用：它决定我落在擂台里，", "还是落在第一排。幸好那里没人坐。"), Japanese("これは便利だ。リングの中に落ちるか、", "最前列に落ちるかが決まる。空席で助かった。")},
    {Docile, Beckon, "Drag me to the ropes, choose any move, and send", "me flying! I've always wanted a front seat.",
        Chinese("把我拖到围绳边，随便用哪招把我扔出去！", "我一直想坐一回前排。"), Japanese("ロープ際まで引っぱって、好きな技で場外へ！", "一度は最前列に座ってみたかった。")},
}},

// Moves on somebody who lies
{114, {
    {A2, A1, Docile, Gesture(189), "I can fly! It might have hurt, but it was fun, and", "it must have looked marvellous.",
        Chinese("我会飞了！说不定挺疼的，但是真好玩，", "看起来一定很壮观。"), Japanese("空を飛んだ！痛かったかもしれないけど、", "楽しかったし、見事な飛びっぷりだったはずだ。")},
    {Neutral, "You know that you hit people differently when they", "lie down. The moves are different there, too.",
        Chinese("你知道，对倒地的人，打法不一样。", "抓住以后能用的招式也不一样。"), Japanese("倒れた相手には攻撃が変わるよね。", "つかんだ後の技も、やっぱり変わる。")},
    {Docile, Despair, "Grab me as you always do. Only now you choose an", "end: the head or the legs.",
        Chinese("照常抓就行，", "只是现在要选一头：抓头还是抓腿。"), Japanese("つかみ方はいつもと同じ。ただし、", "頭をつかむか、脚をつかむかを選ぶ。")},
    {Neutral, "Once you've got hold, you can drag me anywhere", "and put me down again. Like shopping.",
        Chinese("抓住以后，可以把我拖到任何地方再放下。", "跟拎菜一样。"), Japanese("つかんだら、好きな所まで引きずって", "また下ろせる。買い物袋みたいに。")},
    {Angry, "But you'd rather know how to hurt me down there.", "You're so easy to teach.",
        Chinese("不过你更想知道，我躺下以后怎么收拾我吧。", "教你真省心。"), Japanese("でも知りたいのは、寝ている相手の", "痛めつけ方だよね。教えやすい生徒だ。")},
    {Neutral, If(ByTouch), "Swipe UP, DOWN, LEFT or RIGHT, just as when we", "stand. Down here there are only these four.",
        Chinese("和站着时一样，朝上、下、左、右滑动。", "在地上只有这四种选择。"), Japanese("立っている時と同じで、上、下、左、右へ", "スワイプ。グラウンド技はこの4つだけだ。")},
    {Neutral, Else, "There are four things to do. Press ATTACK, RUN,", "PICK-UP or GRAPPLE. You'll like three of them.",
        Chinese("有四种选择：{attack}、{run}、", "{pick up}或{grab}。你会喜欢其中三种。"), Japanese("選択肢は4つ。{attack}、{run}、", "{pick up}、{grab}。3つは気に入るよ。")},
    {Docile, Despair, "The head and the legs lead to different things.", "I have both, so you can try it all.",
        Chinese("抓头和抓腿，能用的招式不同。", "我两头都有，你可以全试一遍。"), Japanese("頭と脚では、かけられる技が違う。", "両方そろっているから、全部試せるよ。")},
    {Docile, "Sometimes it's best to pull your opponent back up.", "Nobody falls from the floor.",
        Chinese("有时候，把对手拉起来才最实际。", "躺在地上的人是摔不倒的。"), Japanese("相手を引き起こすのが一番いい時もある。", "床に寝ている人は、もう落ちようがない。")},
    {Neutral, If(ByTouch), "Swipe UPWARDS to drag me to my feet. The other", "three directions are the painful ones.",
        Chinese("朝上滑动就把我拉起来。", "另外三个方向才是疼的。"), Japanese("上へスワイプすると引き起こす。", "残りの3方向は、痛い技だ。")},
    {Neutral, Else, "As when you send me running: a DIRECTION with", "the {grab} drags me up. Alone, it lets go.",
        Chinese("和让对手跑起来一样，按住方向再按{grab}，", "就把我拉起来。只按它就是松手。"), Japanese("走らせる時と同じ。方向と{grab}で", "引き起こす。{grab}だけなら手を離す。")},
    {Docile, Beckon, "So put me down, and then drag me back up on my", "feet! It's the kindest thing you'll do today.",
        Chinese("来，先把我放倒，再把我拉起来！", "这会是你今天做的最善良的事。"), Japanese("さあ、倒してから、もう一度引き起こして！", "今日一番の親切になるよ。")},
}},

// Holds
{115, {
    {A2, A1, Docile, "That was smooth! Take control of a fight, and your", "opponent is always where you want them.",
        Chinese("真流畅！掌握了主动权，", "对手就总在你想要的位置上。"), Japanese("なめらかだったね！主導権を握れば、", "相手はいつも思い通りの場所にいる。")},
    {Neutral, "Now for the holds you could have put on me down", "there. I'm glad you didn't know them yet.", Always(LetGo),
        Chinese("现在讲讲刚才在地上可以用的锁技。", "幸好你当时还不会。"), Japanese("次は、倒れた相手をじっくり苦しめる技だ。", "さっき君がまだ知らなくて助かったよ。")},
    {Docile, If(ByTouch), "You can choose from three: swipe DOWNWARDS or to", "either SIDE. I can't recommend any of them.",
        Chinese("有三种可选：朝下滑动，或朝左右滑动。", "我一个都不推荐。"), Japanese("選べるのは3つ。下か、左右のどちらかへ", "スワイプする。どれもお勧めはできない。")},
    {Docile, Else, "You can choose from three: ATTACK, RUN or PICK-UP.", "I can't recommend any of them.",
        Chinese("有三种可选：{attack}、{run}", "或{pick up}。我一个都不推荐。"), Japanese("選べるのは3つ。{attack}、{run}、", "{pick up}。どれもお勧めはできない。")},
    {Neutral, "Most of them are submission holds: they don't", "hurt at once, they go on. Like wedding speeches.",
        Chinese("大多是降服技：不是疼一下，而是一直疼。", "就像婚礼上的致辞。"), Japanese("ほとんどは関節技で、一瞬ではなく、", "じわじわ長く効く。結婚式のスピーチと同じだ。")},
    {Angry, Flex, "Hold on tightly, and your opponent may give up.", "Then you've won, and nobody has to count.",
        Chinese("锁得够紧，对手就可能认输。", "那你就赢了，连读秒都省了。"), Japanese("がっちり極めれば、相手がギブアップするかも。", "それで勝ちだ。カウントもいらない。")},
    {Neutral, WaveOff, "Lean to one side to yank at me, and to the other", "to loosen your grip.",
        Chinese("把方向推向一边，就会用力扳我；", "推向另一边，就会放松。"), Japanese("方向を片側へ入れると、ぐいっと引っぱる。", "反対側へ入れると、ゆるめる。")},
    {Angry, Flex, "Pulling hurts me more, but I slip out more often.", "So you must ease off now and then. I insist.",
        Chinese("扳得越紧越疼，但也越容易被挣脱。", "所以时不时要松一松。我强烈要求。"), Japanese("引けば痛いけど、逃げられやすくもなる。", "だから時々ゆるめること。ぜひお願いしたい。")},
    {Docile, ThumbOut, "The direction can also keep your opponent from", "crawling to the ropes. They're safe there.",
        Chinese("控制方向还能阻止对手爬向围绳。", "抓到围绳，对手就逃脱了。"), Japanese("方向を使えば、相手がロープまで", "這って逃げるのも防げる。ロープは安全地帯だ。")},
    {Docile, Beckon, "Now put a hold on me and make me tap out!", "I'm told I do it beautifully.",
        Chinese("现在对我用锁技，让我拍垫认输！", "听说我拍得很优美。"), Japanese("さあ、関節技をかけて、タップさせて！", "叩き方がきれいだと評判なんだ。")},
}},

// To taunt
{116, {
    {A2, A1, Angry, PushAway, "Enough, enough! Even if tapping out doesn't end", "the match, it does a lot of damage. Ow.",
        Chinese("够了够了！就算拍垫认输不能结束比赛，", "伤害也很大。哎哟。"), Japanese("もう十分！タップで試合が終わらなくても、", "ダメージは大きい。いたた。")},
    {Neutral, "Next: manners. How should a wrestler behave in the", "ring? Forget all you were told at home.",
        Chinese("下一课：礼仪。摔角手在台上该怎么表现？", "把家里教你的全忘掉。"), Japanese("次はお行儀。リングではどう振る舞うべきか？", "家で教わったことは全部忘れて。")},
    {Docile, SideToSide, "Taunt your opponent and play to the crowd. Half a", "match is won between the ears.",
        Chinese("挑衅对手，讨好观众。", "比赛有一半是靠心理赢的。"), Japanese("アピールで相手を挑発し、観客を沸かせること。", "試合の半分は心理戦で決まる。")},
    {Docile, RaiseArms, If(ByTouch), "Whenever there's nothing more important to do,", "< PART > two fingers, and you'll taunt.",
        Chinese("只要没有更要紧的事，随时都可以：", "两根手指张开，就会挑衅。"), Japanese("もっと大事な用がなければ、いつでもいい。", "二本の指を広げるとアピールする。")},
    {Docile, RaiseArms, Else, "Whenever there's nothing more important to do,", "you can taunt with the {taunt}.",
        Chinese("只要没有更要紧的事，", "随时都可以用{taunt}来挑衅。"), Japanese("もっと大事な用がなければ、いつでもいい。", "{taunt}でアピールできる。")},
    {Docile, "Go on until I'm offended! Show a little more", "personality. Borrow some, if you have to.",
        Chinese("来，一直挑衅到我生气！多展现一点个性。", "没有就先借一点。"), Japanese("さあ、怒らせるまで続けて！もっと個性を。", "足りなければ、借りてきてもいい。")},
}},

// To pin
{117, {
    {A2, A1, Angry, "That was wonderfully rude! But perhaps you should", "have something to celebrate first.",
        Chinese("真是讨厌得恰到好处！不过，", "也许该先有点值得庆祝的事。"), Japanese("見事な憎たらしさだ！でも、", "まずは何か祝うことがあった方がいいかな。")},
    {Neutral, "When you're close to somebody who is down, the", "same command pins them.",
        Chinese("离倒地的对手够近时，", "挑衅的操作就变成压制。"), Japanese("倒れた相手のすぐそばなら、", "アピールと同じ操作でフォールになる。")},
    {Docile, "A handful of moves even turn into a pin by", "themselves, if you keep on pressing.",
        Chinese("有几个招式，只要你一直按着，", "就会直接变成压制。"), Japanese("押し続けていれば、", "そのままフォールになる技もいくつかある。")},
    {Neutral, "I'll lie down for you. How long can you pin me?", "Take your time. It's the best part of my day.", Always(LieDown),
        Chinese("我躺下给你练。看你能压我多久？", "慢慢来，这是我今天最舒服的时候。"), Japanese("横になるよ。どれだけ長く押さえていられる？", "ごゆっくり。今日一番の休憩だ。")},
}},

// To count
{118, {
    {A2, A1, Docile, HandOnHeart, "Very good, that felt like a real one! Hold a pin", "until the count of 3, and you've scored a fall.",
        Chinese("很好，压得像真的一样！", "压制到数完3下，就拿下一局。"), Japanese("いいね、本番みたいなフォールだった！", "カウント3まで押さえれば、1本取れる。")},
    {Docile, "At times you may be the one who counts: a referee", "uses the very same command.",
        Chinese("有时候，数数的人会是你：", "当裁判时，用的也是同一个操作。"), Japanese("自分がカウントする側になることもある。", "レフェリーも、まったく同じ操作を使う。")},
    {Neutral, "It makes a referee turn to what is most urgent.", "There's always something.",
        Chinese("裁判一用它，就会去处理最要紧的事。", "总有事要处理。"), Japanese("それでレフェリーは、一番急ぐ仕事に向かう。", "仕事はいつでもある。")},
    {Docile, "We can't try that: there are only two of us. But", "some day they may call you as a guest referee.",
        Chinese("我们只有两个人，没法练这个。", "不过也许哪天会请你当特邀裁判。"), Japanese("二人だけでは、これは練習できない。", "でもいつか、特別レフェリーに呼ばれるかもね。")},
}},

};
