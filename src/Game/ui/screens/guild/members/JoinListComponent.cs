using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.guild;

/// <summary>The dialog in which applicants are approved or rejected.</summary>
public sealed class JoinListComponent : GuildPane
{
    private readonly GuildList<GuidUserData> m_applicants;
    private EntryGuard m_guard;

    public JoinListComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_applicants = new(root.Need("List"), row => new JoinItem(row, answer));
        root.OnClick("ApproveAll", () => answerAll(approval: true));
        root.OnClick("RejectAll", () => answerAll(approval: false));
        root.OnClick("Close", onClose);
    }

    public void show()
    {
        setActive(true);
        updateUI();
    }

    /// <summary>Shows the applicants without those whose answer is still on its way to the server.</summary>
    public void updateUI()
    {
        if (!isShown)
            return;
        GuidUserData[] applicants = [.. guild.initiationList.Where(static applicant =>
            !CommandModule.getInstance().hasCommand<HandleInitationList>(command => command.isAbout(applicant)))];
        m_guard.onChange(m_applicants.entries, applicants);
        m_applicants.replaceData(applicants);
    }

    /// <summary>Doesn't block the screen, so that the next applicant can be answered at once.</summary>
    private void answer(GuidUserData applicant, bool approval)
    {
        if (!m_guard.acceptsTaps)
            return;
        Requests.send(new HandleInitationList(applicant, approval, unLock: true));
        updateUI();
    }

    private void answerAll(bool approval)
    {
        var applicants = m_applicants.entries;
        if (applicants.Count == 0)
            return;
        request([.. applicants.Select(applicant => new HandleInitationList(applicant, approval, unLock: applicant == applicants[^1]))]);
        updateUI();
    }

    private sealed class JoinItem(Node row, Action<GuidUserData, bool> answer) : IGuildRow<GuidUserData>
    {
        private readonly Label m_name_lbl = row.Need<Label>("Name");
        private readonly Label m_level_lbl = row.Need<Label>("Level");

        public void setUI(GuidUserData applicant, int index)
        {
            m_name_lbl.Text = applicant.nickname;
            m_level_lbl.Text = $"{GuildStringTable.Level}{applicant.level}";
            row.OnClick("Approve", () => answer(applicant, true));
            row.OnClick("Reject", () => answer(applicant, false));
        }
    }
}
