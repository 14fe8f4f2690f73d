using brav.setting;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>The page for a player without a guild: the list of guilds, the search and the button that founds one.</summary>
public sealed partial class GuildJoinComponent : GuildPage
{
    private readonly Component m_taskInvoker;
    private readonly GuildList<GuildData> m_guilds;
    private readonly TextInput m_serach_input;
    private readonly Node m_coolTime_go;
    private readonly Label m_coolTime_lbl;
    private readonly GuildCard m_guildCard;
    private readonly Node m_serachPanel;
    private readonly GuildUI m_searchGuild;

    private TaskRun? m_countdownTask;
    private GuildData? m_selected;

    /// <summary>The last term that found nothing.</summary>
    private string m_serachErrString = "";

    public GuildJoinComponent(Component taskInvoker, Node root, Action<bool> setLock, Action<GuildCreateComponent.EditorType> onCreateGuild)
        : base(root, setLock)
    {
        m_taskInvoker = taskInvoker;
        m_guilds = new(root.Need("List"), row => new GuildUI(row, this));
        m_serach_input = root.Need<TextInput>("Term");
        m_coolTime_go = root.Need("Cooldown");
        m_coolTime_lbl = root.Need<Label>("Cooldown/Time");
        m_guildCard = new(root.Need("Card"), setLock, handleApplyGuild);
        m_serachPanel = root.Need("Result");
        m_searchGuild = new(root.Need("Result/Row"), this);
        root.OnClick("Result/Close", hideSearchPanel);
        root.OnClick("Search", onSerachGuild);
        root.OnClick("Found", () => onCreateGuild(GuildCreateComponent.EditorType.CreateGuild));
    }

    public override void show()
    {
        m_selected = null;
        m_serach_input.Value = "";
        m_guildCard.setActive(false);
        hideSearchPanel();
        m_guilds.setData(guild.guildInfoList);
        m_countdownTask?.Stop();
        m_countdownTask = m_taskInvoker.Run(countDown());
    }

    public void updateJoinFlag() => m_guilds.redraw();

    public void failedSerach(string serachName)
    {
        toast(GuildStringTable.CannotFindGuild, ToastLocation.Mid);
        m_serachErrString = serachName;
    }

    public void showSerachPanel(GuildData data)
    {
        m_serachPanel.Active = true;
        m_searchGuild.setUI(data, 0);
    }

    public void hideSearchPanel() => m_serachPanel.Active = false;

    private void onClickGuild(GuildData data)
    {
        m_selected = data;
        m_guilds.redraw();
        m_guildCard.show(data);
    }

    private void handleApplyGuild(GuildData data)
    {
        if (guild.getRejoinWait() > 0)
            toast(GuildStringTable.JoinTimeLimit.format(GuildTexts.rejoinHours));
        else if (guild.checkJoined(data.realName))
            toast(GuildStringTable.JoinRepeat);
        else
            request(new JoinGuildCommand(data.realName));
    }

    private void onSerachGuild()
    {
        var term = m_serach_input.Value;
        if (term == "")
            return;
        if (term == m_serachErrString)
            toast(GuildStringTable.CannotFindGuild, ToastLocation.Mid);
        else if (BagUIUtils.checkSerachCount(GameSetting.CharacterPref.GUILD_SERACH_COUNT))
            CommandModule.getInstance().addCommand(new SerachGuildCommand(term));
        else
            toast(GuildStringTable.SerachCountLimit, ToastLocation.Mid);
    }

    private IEnumerator<Wait> countDown()
    {
        var end = time.now() + guild.getRejoinWait();
        for (var now = time.now(); isShown && now < end; now = time.now())
        {
            m_coolTime_go.Active = true;
            m_coolTime_lbl.Text = time.getTimeStr((uint)(end - now));
            while (time.now() == now)
                yield return Wait.NextFrame;
        }
        m_coolTime_go.Active = false;
    }
}
