using brav.vrk.battle.logic.net.command;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.raid;

/// <summary>A room's number, password and members, with the buttons to leave, get ready, start, kick and invite.</summary>
public sealed class BaseRaidRoom
{
    private readonly Node m_go;
    private readonly BaseRaidCharInfo[] m_charInfos;
    private readonly Label m_state_str;
    private readonly Node m_roomLock;
    private readonly Label m_roomNum;
    private readonly Label m_roomPwd;
    private readonly TouchArea m_pwdSetting;
    private readonly Node m_pwdLabel;
    private readonly CostTip m_changePwdTip;
    private readonly TextInput m_pwdInput;
    private readonly RaidInviteUI m_inviteUI;

    /// <param name="onClickState">Handles the button that reads "ready", "cancel" or "start".</param>
    public BaseRaidRoom(Node go, int teamSize, Action onClickState)
    {
        m_go = go;
        m_charInfos = go.numbered("Grid/charInfo", teamSize, node =>
            new BaseRaidCharInfo(node, onClickKickHandle, onClickInviteHandle));
        m_state_str = go.OnClick("Status", onClickState).Need<Label>("Label");
        go.OnClick("Quit", RaidCommand.onLeaveRoom);
        m_pwdSetting = go.OnClick("RoomInfo", showPasswordTip).Need<TouchArea>();
        m_roomLock = go.Need("RoomInfo/Lock");
        m_roomNum = go.Need<Label>("RoomInfo/Number");
        m_roomPwd = go.Need<Label>("RoomInfo/Pwd");
        m_pwdLabel = go.Need("RoomInfo/Label");
        m_changePwdTip = new CostTip(go.Need("ChangePwd/CommitTips")) { onClickButton = onPwdClickHandle };
        m_pwdInput = go.Need<TextInput>("ChangePwd/CommitTips/Info/NewPassword");
        m_inviteUI = new RaidInviteUI(go.Need("Invite"));
    }

    public bool isShown => m_go.Active;

    private RaidInviteUI? shownInviteUI => m_inviteUI.isShown ? m_inviteUI : null;

    public void show()
    {
        m_go.Active = true;
        m_changePwdTip.hide();
    }

    public void hide()
    {
        hideFriend();
        m_go.Active = false;
    }

    public void update(RoomDetailData room)
    {
        setupRoomID(room.roomID);
        setupRoomPwd(room.passWord);
        if (room.charList.Find(static member => member.charData.userID == LocalPlayer.account?.userID) is { } local)
            setupCharInfo(local, room.charList.FindAll(member => member != local));
    }

    public void updateFriend() => shownInviteUI?.refreshFriend();

    public void onUpdateMembers() => shownInviteUI?.refreshMembers();

    public void onSelfKickedOutGuild() => shownInviteUI?.onSelfKickedOutGuild();

    public void hideFriend() => shownInviteUI?.hide();

    private static void onClickKickHandle(RoomCharacterData member) =>
        CommitTip.confirm(BaseRaidStringTable.WhetherOrNotPlease.format(Markup.Escape(member.charData.nickname)), () =>
        {
            // Looked up again, because somebody else may have taken the place while the question was open.
            if (LocalPlayer.character?.roomCtrl.findRoomCharacterData(member.charData.userID) is { } current)
                RaidCommand.onKickUser(current.index);
        });

    private void setupRoomID(int roomID) => m_roomNum.Text = $"{BaseRaidStringTable.Room}{roomID}";

    private void setupRoomPwd(string password)
    {
        m_roomPwd.Text = $"{BaseRaidStringTable.Password}{password}";
        m_roomLock.Active = !string.IsNullOrEmpty(password);
    }

    /// <summary>The local player takes the first slot, and the others keep the server's order.</summary>
    private void setupCharInfo(RoomCharacterData local, List<RoomCharacterData> others)
    {
        foreach (var (index, slot) in m_charInfos.Index())
            slot.show(index == 0 ? local : others.ElementAtOrDefault(index - 1), local.roomOwner);
        var memberText = local.isReady ? BaseRaidStringTable.Cancel : BaseRaidStringTable.Ready;
        m_state_str.Text = local.roomOwner ? BaseRaidStringTable.StartBattle : memberText;
        m_pwdSetting.Enabled = m_pwdLabel.Active = local.roomOwner;
    }

    private void onClickInviteHandle()
    {
        if (!m_inviteUI.isShown)
            m_inviteUI.show();
        Requests.send(new UpdateFriendCommand());
        Requests.send(new LoadMyGuildInfoCommand(openTab: false));
    }

    private void showPasswordTip()
    {
        m_pwdInput.Value = "";
        m_changePwdTip.setActive(true);
    }

    private void onPwdClickHandle(bool isConfirmed)
    {
        if (isConfirmed)
            RaidCommand.onChangeRoomPwd(m_pwdInput.Value);
    }
}
