using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static ProtoC.POSITION_TYPE;

namespace game.ui.uidata.guild;

/// <summary>The member list. It owns the dialogs for a member, the applicants and the offices' rights.</summary>
public sealed class MyGuildMemberComponent : GuildPage
{
    private readonly GuildList<MemberData> m_members;
    private readonly Button m_joinListButton_btn;
    private readonly Node m_joinRedPoint_go;
    private readonly Button m_resignation_btn;
    private readonly JoinListComponent m_joinList;
    private readonly MemberCardComponent m_memberCard;

    /// <summary>Left out of the list before the answer, which would otherwise move the rows under the player's finger.</summary>
    private readonly HashSet<int> m_kickedIDs = [];

    public MyGuildMemberComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_joinList = new(root.Need("Applicants"), setLock);
        m_memberCard = new(root.Need("Card"), setLock, kick);
        m_members = new(root.Need("List"), row => new MemberUI(row, m_memberCard.show));
        m_joinListButton_btn = root.OnClick("ShowApplicants", m_joinList.show).Need<Button>();
        m_joinRedPoint_go = root.Need("ShowApplicants/New");
        m_resignation_btn = root.OnClick("Resign", () => CommitTip.confirm(GuildStringTable.DoubleCheckResignation, resign)).Need<Button>();
        root.OnClick("ShowRights", new JobFuncComponent(root.Need("Rights"), setLock).show);
    }

    /// <summary>Whether applicants wait for the player's decision.</summary>
    public static bool hasApplicants => guild.initiationList.Count > 0 && hasRight(AUTHORITY_TYPE.AUT_APPOINTMENT);

    private static bool canResign => guild.getPosition() is >= (int)PT_ACTING_PRESIDENT and <= (int)PT_RECRUITER;

    public override void show()
    {
        guild.tryResetDonateInfo();
        m_joinList.setActive(false);
        m_kickedIDs.Clear();
        closeCard();
    }

    /// <summary>The server has answered. A member who couldn't be kicked is listed again.</summary>
    public void finishKick(int userID)
    {
        m_kickedIDs.Remove(userID);
        updateUI();
    }

    public void closeCard()
    {
        m_memberCard.setActive(false);
        updateUI();
    }

    public void updateUI()
    {
        if (!isShown)
            return;
        m_joinListButton_btn.setUsable(hasRight(AUTHORITY_TYPE.AUT_APPOINTMENT));
        m_resignation_btn.setUsable(canResign);
        m_joinRedPoint_go.Active = hasApplicants;
        if (m_memberCard.isShown)
            m_memberCard.updateUI();
        guild.sortMemberList();
        m_members.replaceData(guild.memberInfoList.Where(member => !m_kickedIDs.Contains(member.data.userID)));
    }

    public void updateJoinList()
    {
        m_joinList.updateUI();
        m_joinRedPoint_go.Active = hasApplicants;
    }

    private void kick(int userID)
    {
        Requests.send(new GuildKickUserCommand(userID));
        m_kickedIDs.Add(userID);
        closeCard();
    }

    private void resign()
    {
        if (canResign)
            request(new GuildChangePositionCommand(LocalPlayer.account!.userID, (byte)(guild.getPosition() + 1)));
    }

    private sealed class MemberUI(Node row, Action<MemberData> onClick) : IGuildRow<MemberData>
    {
        private readonly Label m_name_lbl = row.Need<Label>("Name");
        private readonly Label m_job_lbl = row.Need<Label>("Position");
        private readonly Label m_level_lbl = row.Need<Label>("Level");
        private readonly Label m_dayContribute_lbl = row.Need<Label>("Day");
        private readonly Label m_weekContribute_lbl = row.Need<Label>("Week");
        private readonly Label m_enterTime_lbl = row.Need<Label>("Joined");
        private readonly Label m_offTime_lbl = row.Need<Label>("State");

        public void setUI(MemberData member, int index)
        {
            m_name_lbl.Text = member.shownName;
            m_job_lbl.Text = GuildTexts.positionName(member.position);
            m_level_lbl.Text = $"{member.data.level}";
            m_dayContribute_lbl.Text = $"{member.dayContribution}";
            m_weekContribute_lbl.Text = $"{member.weekContribution}";
            m_enterTime_lbl.Text = time.toString(member.joinTime, "yyyy/MM/dd");
            m_offTime_lbl.Text = member.getState();
            m_offTime_lbl.Alpha = member.online ? 1 : GuildTexts.DIMMED;
            row.OnClick("", () => onClick(member));
        }
    }
}
