using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.guild;

/// <summary>The dialog in which applicants are approved or rejected.</summary>
public sealed class JoinListComponent : GuildPane
{
    private readonly GuildList<GuidUserData> m_applicants;

    public JoinListComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_applicants = new(root.Need("List"), row => new JoinItem(row, this));
        root.OnClick("ApproveAll", () => dealWithInitiation(guild.initiationList, approval: true));
        root.OnClick("RejectAll", () => dealWithInitiation(guild.initiationList, approval: false));
        root.OnClick("Close", onClose);
    }

    public void show()
    {
        setActive(true);
        updateUI();
    }

    public void updateUI()
    {
        if (isShown)
            m_applicants.setData(guild.initiationList);
    }

    private void dealWithInitiation(List<GuidUserData> applicants, bool approval)
    {
        if (applicants.Count > 0)
            request([.. applicants.Select(applicant => new HandleInitationList(applicant, approval, unLock: applicant == applicants[^1]))]);
    }

    private sealed class JoinItem(Node row, JoinListComponent list) : IGuildRow<GuidUserData>
    {
        private readonly Label m_name_lbl = row.Need<Label>("Name");
        private readonly Label m_level_lbl = row.Need<Label>("Level");
        private EntryGuard<int> m_guard;

        public void setUI(GuidUserData applicant, int index)
        {
            m_guard.show(applicant.userID);
            m_name_lbl.Text = applicant.nickname;
            m_level_lbl.Text = $"{GuildStringTable.Level}{applicant.level}";
            row.OnClick("Approve", () => answer(applicant, approval: true));
            row.OnClick("Reject", () => answer(applicant, approval: false));
        }

        private void answer(GuidUserData applicant, bool approval)
        {
            if (m_guard.acceptsTaps)
                list.dealWithInitiation([applicant], approval);
        }
    }
}
