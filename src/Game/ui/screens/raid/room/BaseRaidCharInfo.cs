using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.raid;

/// <summary>One place in a room: a member, or a button to invite somebody.</summary>
public sealed class BaseRaidCharInfo
{
    private readonly Node m_info;
    private readonly Node m_invite;
    private readonly Node m_owner;
    private readonly Node m_ready;
    private readonly Label m_ready_str;
    private readonly Label m_roleName;
    private readonly Label m_level;
    private readonly Node m_exit;
    private RoomCharacterData? m_member;

    public BaseRaidCharInfo(Node go, Action<RoomCharacterData> onClickKick, Action onClickInvite)
    {
        m_info = go.Need("Info");
        m_invite = go.OnClick("Invite", onClickInvite);
        m_owner = m_info.Need("Owner");
        m_ready = m_info.Need("Ready");
        m_ready_str = m_ready.Need<Label>("Label");
        m_roleName = m_info.Need<Label>("Role_Name");
        m_level = m_info.Need<Label>("Exp/Value");
        m_exit = m_info.OnClick("Exit", () => onClickKick(m_member!));
    }

    /// <param name="member">Null for a free place.</param>
    /// <param name="isRoomOwner">Whether the local player owns the room.</param>
    public void show(RoomCharacterData? member, bool isRoomOwner)
    {
        m_member = member;
        m_info.Active = member != null;
        m_invite.Active = member == null;
        if (member == null)
            return;

        m_roleName.Text = member.charData.nickname;
        m_roleName.Color = BattleUIUtils.getNameColorByCardLevel(member.charData.card);
        m_level.Text = $"{member.charData.level}";
        m_owner.Active = member.roomOwner;
        m_exit.Active = isRoomOwner && !member.roomOwner;
        m_ready.Active = member.isReady;
        m_ready_str.Text = member.roomOwner ? BaseRaidStringTable.Captainc : BaseRaidStringTable.Ready;
    }
}
