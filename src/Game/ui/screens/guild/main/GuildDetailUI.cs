using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static ProtoC.POSITION_TYPE;

namespace game.ui.uidata.guild;

/// <summary>The guild's figures, its notice and the main page's buttons.</summary>
public sealed class GuildDetailUI : GuildPane
{
    private readonly Node m_figures;
    private readonly TextInput m_annoucement_ipt;
    private readonly Node m_editorContent_btn;
    private readonly Node m_leave_go;
    private readonly Node m_dissolve_go;
    private readonly Node m_donateNotice_go;
    private readonly Grid m_btns_grid;
    private readonly WordCheck m_wordCheck = new();
    private string m_savedNotice = "";

    public GuildDetailUI(Node root, Action<bool> setLock, Action onShowNews, Action onShowDonate) : base(root, setLock)
    {
        m_figures = root.Need("Figures");
        m_annoucement_ipt = root.Need<TextInput>("Notice/Input");
        m_editorContent_btn = root.OnClick("Notice/Submit", onClickEditor);
        m_btns_grid = root.Need<Grid>("Buttons");
        m_leave_go = root.OnClick("Buttons/Leave", () =>
            CommitTip.confirm(GuildStringTable.DoubleCheckLeave, () => request(new LeaveGuildCommand())));
        m_dissolve_go = root.OnClick("Buttons/Dissolve", onClickDissolve);
        m_donateNotice_go = root.Need("Buttons/Donate/New");
        root.OnClick("Buttons/News", onShowNews);
        root.OnClick("Buttons/Donate", () =>
        {
            guild.refreshDonateNoticeTime();
            onShowDonate();
            updateDonateNotice();
        });
    }

    public void setUI()
    {
        updateFigures();
        var canEdit = hasRight(AUTHORITY_TYPE.AUT_NOTICE);
        // The player may be writing while somebody changes something else.
        if (!canEdit || mainInfo.notice != m_savedNotice)
            setNotice(mainInfo.notice);
        m_editorContent_btn.Active = m_annoucement_ipt.Node.Need<TouchArea>().Enabled = canEdit;
    }

    /// <summary>Leaves the notice alone, which the player may be editing while somebody donates.</summary>
    public void updateFigures()
    {
        if (GuildInfoReader.getInstance().getItem(mainInfo.data.level) is not { } level)
            return;

        // Counted from the list, which unlike the loaded number follows joins and leaves.
        var memberCount = guild.memberInfoList.Count;
        showFigure("President", mainInfo.data.ownerName);
        showFigure("Members", $"{memberCount}/{level.maxMembers}");
        showFigure("Contribution", $"{mainInfo.data.contribution}");
        showOffice("VicePresidents", PT_ACTING_PRESIDENT);
        showOffice("Admins", PT_ADMIN);
        showOffice("Recruiters", PT_RECRUITER);
        showFigure("Coins", $"{guild.guildCash}");
        showFigure("Funds", $"{mainInfo.gcash}");

        m_leave_go.Active = !guild.isPresident();
        m_dissolve_go.Active = memberCount == 1;
        m_btns_grid.Reposition();
        updateDonateNotice();
    }

    public void updateDonateNotice() => m_donateNotice_go.Active = guild.checkDonateNotice();

    public void setNotice(string notice) => m_annoucement_ipt.Value = m_savedNotice = notice;

    private void showFigure(string name, string value) => m_figures.Need<Label>($"{name}/Value").Text = value;

    private void showOffice(string name, POSITION_TYPE position) =>
        showFigure(name, $"{guild.getCountByPosition((int)position)}/{GuildControl.getPositionLimitCount((int)position)}");

    private void onClickEditor()
    {
        if (m_annoucement_ipt.Value == m_savedNotice)
            Toast.low(GuildStringTable.SameContent);
        else
            m_wordCheck.checkText(m_annoucement_ipt, GuildStringTable.AnnouencementForbid, author: null, text =>
                request(new GuildAnnoucementCommand(text)));
    }

    private void onClickDissolve()
    {
        if (guild.checkCanDissolve())
            CommitTip.confirm(GuildStringTable.DoubleCheckDissolve, () => request(new DissolveGuildCommand()));
    }
}
