using brav.setting;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>The page for a player without a guild: the list of guilds, the search and the button that founds one.</summary>
public sealed partial class GuildJoinComponent : GuildPage
{
    private readonly GuildList<GuildData> m_guilds;
    private readonly TextInput m_serach_input;
    private readonly Node m_coolTime_go;
    private readonly CountdownLabel m_coolTime;
    private readonly GuildCard m_guildCard;
    private readonly Node m_serachPanel;
    private readonly GuildUI m_searchGuild;

    private GuildData? m_selected;

    /// <summary>The last term that found nothing.</summary>
    private string m_serachErrString = "";

    public GuildJoinComponent(
        Component taskInvoker, Node root, Action<bool> setLock, Action<GuildCreateComponent.EditorType> onCreateGuild)
        : base(root, setLock)
    {
        m_guilds = new(root.Need("List"), row => new GuildUI(row, this));
        m_serach_input = root.Need<TextInput>("Term");
        m_coolTime_go = root.Need("Cooldown");
        m_coolTime = new(taskInvoker, root.Need<Label>("Cooldown/Time"));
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
        showRejoinWait();
    }

    public void updateJoinFlag() => m_guilds.redraw();

    public void failedSerach(string serachName)
    {
        Toast.middle(GuildStringTable.CannotFindGuild);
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
            Toast.low(GuildStringTable.JoinTimeLimit.format(GuildTexts.rejoinHours));
        else if (guild.checkJoined(data.realName))
            Toast.low(GuildStringTable.JoinRepeat);
        else
            request(new JoinGuildCommand(data.realName));
    }

    private void onSerachGuild()
    {
        var term = m_serach_input.Value;
        if (term == "")
            return;
        if (term == m_serachErrString)
            Toast.middle(GuildStringTable.CannotFindGuild);
        else if (BagUIUtils.checkSerachCount(GameSetting.CharacterPref.GUILD_SERACH_COUNT))
            Requests.send(new SerachGuildCommand(term));
        else
            Toast.middle(GuildStringTable.SerachCountLimit);
    }

    private void showRejoinWait()
    {
        var end = time.now() + guild.getRejoinWait();
        m_coolTime_go.Active = true;
        m_coolTime.start(
            end, static left => time.getTimeStr((uint)left), endText: "", onEnded: () => m_coolTime_go.Active = false);
    }
}
