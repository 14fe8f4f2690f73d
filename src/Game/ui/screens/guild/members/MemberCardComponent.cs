using brav.vrk.battle.logic.net.command;
using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.friend;
using static ProtoC.POSITION_TYPE;

namespace game.ui.uidata.guild;

/// <summary>The dialog of one member: befriend, kick or appoint.</summary>
public sealed class MemberCardComponent : GuildPane
{
    private readonly Label m_name_lbl;
    private readonly Label m_level_lbl;
    private readonly Label m_job_lbl;
    private readonly Label m_contribute_lbl;
    private readonly Button m_addFriend_btn;
    private readonly Button m_kick_btn;
    private readonly Button m_promotion_btn;
    private readonly PromotionListComponent m_promotion;
    private readonly Action<int> m_kick;
    private MemberData m_data;

    /// <param name="kick">Gets the user id of a member whom the player wants to kick.</param>
    public MemberCardComponent(Node root, Action<bool> setLock, Action<int> kick) : base(root, setLock)
    {
        m_kick = kick;
        m_name_lbl = root.Need<Label>("Name");
        m_level_lbl = root.Need<Label>("Level/Value");
        m_job_lbl = root.Need<Label>("Position/Value");
        m_contribute_lbl = root.Need<Label>("Contribution/Value");
        m_addFriend_btn = root.OnClick("AddFriend", onAddFriend).Need<Button>();
        m_kick_btn = root.OnClick("Kick", onKick).Need<Button>();
        m_promotion_btn = root.OnClick("Appoint", onPromotion).Need<Button>();
        m_promotion = new(root.Need("Positions"), setLock, sendPromotion);
        root.OnClick("Close", onClose);
    }

    private bool isSelf => m_data.data.userID == LocalPlayer.account!.userID;

    public void show(MemberData member)
    {
        m_data = member;
        setActive(true);
        m_promotion.setActive(false);
        m_addFriend_btn.setUsable(!isSelf);
        updateUI();
    }

    /// <summary>Keeps the card open while other members come and go.</summary>
    public void updateUI()
    {
        if (!guild.memberInfoList.Contains(m_data))
        {
            onClose();
            return;
        }
        m_name_lbl.Text = m_data.data.nickname;
        m_level_lbl.Text = $"{m_data.data.level}";
        m_job_lbl.Text = GuildTexts.positionName(m_data.position);
        m_contribute_lbl.Text = $"{m_data.contribution}";

        var isBelowPlayer = !isSelf && guild.getPosition() < m_data.position;
        m_kick_btn.setUsable(isBelowPlayer && hasRight(AUTHORITY_TYPE.AUT_KICKUSER));
        m_promotion_btn.setUsable(isBelowPlayer && hasRight(AUTHORITY_TYPE.AUT_APPOINTMENT));
    }

    /// <summary>The presidency is always free, because appointing to it hands it over.</summary>
    private static bool isVacant(int position)
    {
        var limit = GuildControl.getPositionLimitCount(position);
        return position == (int)PT_PRESIDENT || limit == GuildControl.NO_LIMIT || guild.getCountByPosition(position) < limit;
    }

    private void onAddFriend()
    {
        if (LocalPlayer.account!.friendControl.hasFriend((ulong)m_data.data.userID))
        {
            Toast.middle(GuildStringTable.HasFriend);
            return;
        }
        m_addFriend_btn.setUsable(false);
        Requests.send(new AddFriendCommand(m_data.data.nickname, FriendStringTable.HasSendFriendInvite));
    }

    private void onKick()
    {
        var userID = m_data.data.userID;
        CommitTip.confirm(GuildStringTable.DoubleCheckKick, () => m_kick(userID));
    }

    private void onPromotion()
    {
        if (m_data.position == (byte)PT_MEMBER)
            Toast.middle(GuildStringTable.NewMemberPromotionLimit);
        else
            m_promotion.show();
    }

    private void sendPromotion(int position)
    {
        if (isSelf)
            Toast.low(GuildStringTable.CannotPromotionMyself);
        else if (isVacant(position))
            request(new GuildChangePositionCommand(m_data.data.userID, (byte)position));
        else
            Toast.middle(GuildStringTable.PromotionCountLimit, ToastLength.Long);
    }
}
