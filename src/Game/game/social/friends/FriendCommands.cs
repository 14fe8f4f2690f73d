using brav.vrk.account.e;
using brav.vrk.battle.logic.command;

namespace brav.vrk.battle.logic.net.command;

public sealed class LoadFriendCommand : CountedLoadCommand
{
    private readonly List<FriendDesc> m_friendInfos = [];

    public override void start()
    {
        session.loadFriend();
        onAnswer<P_SC_LoadFriend_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_LoadFriendData_Ntf>(notice =>
        {
            m_friendInfos.AddRange(notice.friendList);
            received(notice.friendList.Count);
        });
    }

    protected override void onLoaded() => account?.friendControl.loadFriendList(m_friendInfos);
}

/// <summary>Asks which friends are online and where they are.</summary>
/// <param name="openPanel">Opens the battle screen's friends panel with the answer.</param>
public sealed class UpdateFriendCommand(bool openPanel = false) : CountedLoadCommand
{
    private readonly List<FriendDesc> m_activeFriendInfos = [];

    public override void start()
    {
        session.updateFriend();
        onAnswer<P_SC_UpdateFriend_Ack>(ack => expect(ack.count));
        onAnswer<P_SC_UpdateFriendData_Ntf>(notice =>
        {
            m_activeFriendInfos.AddRange(notice.friendList);
            received(notice.friendList.Count);
        });
    }

    public override void onFinish() => EventModule.raise<FinishEvent>(e => e.openPanel = openPanel);

    protected override void onLoaded() => account?.friendControl.updateFriendList(m_activeFriendInfos);

    public sealed class FinishEvent : EventBase
    {
        public bool openPanel;
    }
}

/// <summary>Sends a friend request. The friend arrives with a notice once the request is accepted.</summary>
/// <param name="successText">Shown if the server has passed the request on.</param>
public sealed class AddFriendCommand(UTF8String nickname, LangText? successText = null) : SingleAnswerCommand<P_SC_AddFriend_Ack>
{
    private const int LIST_FULL = 4;

    protected override bool expectsRefusal(int code) => code == LIST_FULL;

    protected override void send() => session.addFriend(nickname);

    protected override void handle(P_SC_AddFriend_Ack ack)
    {
        if (describe(ack.code) is { } text)
            toast(text);
    }

    private LangText? describe(ushort code) => code switch
    {
        0 => successText,
        1 => CommonStringTable.DataError,
        2 => CommonStringTable.HasNoPlayerOfThisNickName,
        3 => CommonStringTable.UserOutLine,
        5 => CommonStringTable.AlreadyFriend,
        _ => null,
    };
}

/// <param name="accept">1 accepts the user's friend request, 0 refuses it.</param>
public sealed class ConfirmFriendCommand(byte accept, ulong userID) : SingleAnswerCommand<P_SC_ConfirmFriend_Ack>
{
    public bool isAbout(ulong requester) => requester == userID;

    /// <summary>
    /// The server may have the answer already. An accepted request then goes when the friends load; otherwise it stays, because the
    /// server may not send it again.
    /// </summary>
    public override void interrupted()
    {
        base.interrupted();
        if (accept == 0)
            account?.friendControl.removeFriendInvitation(userID);
    }

    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.confirmFriend(accept, userID);

    protected override void handle(P_SC_ConfirmFriend_Ack ack)
    {
        if (ack.code == 0)
        {
            EventModule.raise<FriendCountChangeEvent>();
            account?.friendControl.removeFriendInvitation(userID);
        }
        EventModule.raise<FinishEvent>(e => e.code = ack.code);
    }

    public sealed class FinishEvent : EventBase
    {
        public ushort code;
    }
}

public sealed class DeleteFriendCommand(uint userID) : SingleAnswerCommand<P_SC_DeleteFriend_Ack>
{
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.deleteFriend(userID);

    protected override void handle(P_SC_DeleteFriend_Ack ack)
    {
        if (ack.code == 0)
        {
            account?.friendControl.removeFriend(userID, fromNotify: false);
            EventModule.raise<FriendCountChangeEvent>();
        }
    }
}

/// <summary>Invites a user into the player's battle.</summary>
/// <param name="subID">The raid's stage.</param>
public sealed class InviteFriendCommand(uint userID, int raidID, int subID) : SessionCommand
{
    public override void start()
    {
        session.sendInviteBattle(userID, raidID, subID);
        var roundTrip = RoundTrip.start();
        onAnswer<P_BC_InviteBattle_Ack>(ack =>
        {
            var isValidating = BattleModule.getInstance().getBattle()?.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_VALIDATE;
            if (ack.code == 0 && !isValidating)
                CommandModule.getInstance().addCommand(ReportDelayDataUtils.RaidInviteReq(userID, roundTrip.half));
            EventModule.raise<FinishEvent>(e => e.success = ack.code == 0);
            finish(true);
        });
    }

    public sealed class FinishEvent : EventBase
    {
        public bool success;
    }
}

/// <summary>Delays an action until a friend who has joined the battle has a hero in it.</summary>
public sealed class FriendOnGround(ulong friendID) : IDelaySendCommandCondition
{
    public bool passCheck() =>
        BattleModule.getInstance().getBattle() is { } battle
        && battle.playerControl.getPlayerDataByPlayerId((int)friendID)?.handle != Handle.INVALID;
}
