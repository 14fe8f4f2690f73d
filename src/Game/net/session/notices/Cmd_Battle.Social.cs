using brav.vrk.account.e;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.logic.room.e;
using Engine;

namespace brav.vrk.battle.logic;

// Friends, chat, broadcasts and mail.
public static partial class Cmd_Battle
{
    private const int ALL_WORLDS = 0;

    public static void onInviteFriend(P_SC_InviteFriend_Ntf notice) => account?.friendControl.addFriendInvitation(notice.info);

    public static void onNewFriend(P_SC_NewFriend_Ntf notice)
    {
        if (account == null)
            return;
        account.friendControl.addNewFriend(notice.friendDesc);
        EventModule.raise<FriendCountChangeEvent>();
    }

    public static void onDeleteFriendNotify(P_SC_DeleteFriend_Ntf notice)
    {
        if (account == null)
            return;
        account.friendControl.removeFriend(notice.userID, fromNotify: true);
        EventModule.raise<FriendCountChangeEvent>();
    }

    /// <summary>Also keeps what arrives between two battles: the history isn't loaded again for it.</summary>
    public static void onChatBrd(P_SC_Chat_Brd notice)
    {
        if (account == null)
            return;
        account.chatControl.receiveChatInfo(notice.info);
        if (!account.chatControl.inBlackList(notice.info.speaker))
            EventModule.raise<ReceiveNewChatEvent>(e => e.newChatInfo = notice.info);
    }

    public static void onBroadCastMessage(P_SC_BroadCastMessage_Ntf notice)
    {
        if (account == null || (notice.world != ALL_WORLDS && notice.world != account.selectWorldID))
            return;
        EventModule.getInstance().dispatchEvent(
            new BroadCastEvent { content = notice.content, interval = notice.interval, count = notice.count, id = notice.id });
    }

    public static void onNewMailListNtf(P_SC_UpdateMail_Ntf notice)
    {
        account?.mailControl.addNewMail(notice.mailList);

        // On another server these rows may say anything.
        if (!BattleSessionModule.getInstance().getSession().hasExtensions)
            return;

        // At the end of the frame, because the answer to the request that paid the items may show a text of its own.
        if (notice.mailList.Exists(static mail => mail.mailInfoID == MultilingualMailData.OVERFLOW))
            World.RunAtFrameEnd(static () => Toast.low(CommonStringTable.NoRoomInBags, ToastLength.Long));
        if (notice.mailList.Find(static mail => mail.mailInfoID == MultilingualMailData.FLOOR_RESTARTED) is { } explanation)
            Toast.middle(explanation.getTitle(), ToastLength.Long);
    }
}
