/*
 * Fills the battle screen's chat with a fixed conversation and opens it in several states.
 * ChatSample feeds messages straight into the account's chatControl and then taps the chat open;
 * the other samples derive from it, call its openPanel first and go on from the open panel with
 * taps and events. Their paths name nodes of the screen's template, so renaming a node there
 * breaks the sample that taps it.
 */
using brav.vrk.chat.e;
using Engine.Widgets;
using game.ui.samples;
using game.ui.uidata.battle;
using game.ui.uidata.friend;
using static ProtoC.CHAT_CHANNEL_TYPE;

namespace game.ui.uidata.chat;

[SampleOf(UIPaths.BATTLE + " chat")]
public class ChatSample : CampPanelSample
{
    protected static readonly ChatUser Raven = new() { userID = 1, nickname = "夜行的白鸦" };

    private static readonly ChatUser Odalys = new() { userID = 2, nickname = "Lampwright Odalys" };
    private static readonly ChatUser Stranger = new() { userID = 77, nickname = "灰烬旅人" };
    private static readonly ChatUser Self = new() { userID = SamplePlayer.USER_ID, nickname = SamplePlayer.NICKNAME };

    protected override void openPanel()
    {
        FriendSample.addFriends();
        // The sample needs a hero with a main weapon, as neither is checked for null.
        var sword = LocalPlayer.hero!.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)!;
        say(CCT_WORLD, Raven, 1, "有人一起下第十二层吗？还差一个能扛的。");
        say(CCT_WORLD, Odalys, 3, "Count me in. I only need a moment at the forge, and somebody has to bring the lamp oil this time.");
        // The link is made for slot 0 because say attaches the sword as the message's only item.
        say(CCT_WORLD, Self, 1, $"我来，刚打出一把{ItemLinks.create(0, sword)}", sword);
        say(CCT_WORLD, Stranger, 4, "收余烬之尘，量大从优。");
        say(CCT_WORLD, Raven, 1, "好，洞口见！");
        say(CCT_TEAM, Odalys, 3, "Two for the crypt.");
        say(CCT_PRIVATE, Odalys, 3, "Are you there?");
        say(CCT_PRIVATE, Raven, 1, "昨天那枚戒指还在吗？");
        say(CCT_PRIVATE, Self, 1, "在仓库里。");
        tap("Liaotian_s/Sprite");
    }

    /// <summary>
    /// Every message gets a target, whatever its channel: Raven for the player's own, the player
    /// for all others. A private line from Self therefore belongs to the talk with Raven and can't
    /// answer Odalys.
    /// </summary>
    private static void say(CHAT_CHANNEL_TYPE channel, ChatUser speaker, int card, string text, Item? item = null) =>
        SamplePlayer.account.chatControl.receiveChatInfo(new ChatInfo
        {
            type = (byte)channel,
            time = time.now(),
            speaker = speaker,
            speakerColor = $"{card}",
            target = speaker == Self ? Raven : Self,
            content = new FChatContent { content = text, attachedItem = item == null ? [] : [new FChatItem { item = item }] },
        });
}

[SampleOf(UIPaths.BATTLE + " whisper")]
public sealed class WhisperSample : ChatSample
{
    protected override void openPanel()
    {
        base.openPanel();
        OpenPrivateChatUserEvent.fireEvent(Raven.userID);
        // Ends the partner list's animation now, so that the following steps don't run in the
        // middle of it.
        screen.Need<TweenScale>("Liantian_bg/Window/Partners").Finish();
        screen.Need<FChatInput>("Liantian_bg/Window/Bar/Input/Field").AttachText("营地的篝火旁见");
        tap("Liantian_bg/Window/Messages/MessageScrollView/Grid/Message (0)/Speaker");
    }
}

[SampleOf(UIPaths.BATTLE + " link")]
public sealed class ItemLinkSample : ChatSample
{
    protected override void openPanel()
    {
        base.openPanel();
        tap("Liantian_bg/Window/Bar/Input/OpenBag");
    }
}

[SampleOf(UIPaths.BATTLE + " report")]
public sealed class ReportSample : ChatSample
{
    protected override void openPanel()
    {
        base.openPanel();
        // User 78 is none of the other speakers (1, 2 and 77), so the tab gets an entry while
        // their messages stay unblocked.
        SamplePlayer.account.chatControl.addBlackList(new ChatUser { userID = 78, nickname = "金币批发商" });
        tap("Liantian_bg/Window/Tabs/Blacklist");
        OpenReportChatUserEvent.fireEvent(Raven, "", time.now());
    }
}
