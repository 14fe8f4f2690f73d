using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.guild;

/// <summary>The guild screen: six tabs for a member, the list of guilds for anybody else.</summary>
public sealed partial class GuildUIData : UIBaseData
{
    private MyGuildMainComponent m_main_component;
    private MyGuildMemberComponent m_member_component;
    private MyGuildFunctionComponent m_func_component;
    private MyGuildRewardComponent m_reward_component;
    private MyGuildRankComponent m_rank_component;
    private MyGuildBattleComponent m_battle_component;
    private GuildCreateComponent m_guildCreate;
    private GuildJoinComponent m_guildJoin;
    private Node m_tabs_go;
    private TabUI[] m_tabs;
    private Button m_help_btn;
    private RequestLock m_lock;
    private TabType m_selectIndex;

    public enum TabType
    {
        Guild_Main,
        Guild_Member,
        Guild_Function,
        Guild_Reward,
        Guild_Rank,
        Guild_Battle,
        Count,
    }

    private static GuildControl? guild => LocalPlayer.account?.guildControl;

    /// <summary>Tapping the selected tab again only rebuilds the main page.</summary>
    public void clickTab(TabType tab)
    {
        if (tab == TabType.Guild_Main || tab != m_selectIndex)
            showPage(tab);
    }

    protected override void Initialize()
    {
        m_lock = new RequestLock(Node.Need("Blocker"));
        m_guildCreate = new(Node.Need("Create"), setLock);
        m_guildJoin = new(this, Node.Need("Join"), setLock, onCreateGuild: m_guildCreate.show);
        m_main_component = new(Node.Need("Pages/Main"), setLock, onOpenCreate: m_guildCreate.show);
        m_member_component = new(Node.Need("Pages/Members"), setLock);
        m_func_component = new(this, Node.Need("Pages/Development"), setLock);
        m_reward_component = new(Node.Need("Pages/Welfare"), setLock);
        m_rank_component = new(Node.Need("Pages/Rank"), setLock);
        m_battle_component = new(Node.Need("Pages/Battle"), setLock, onStartBattle: onClose);

        m_tabs_go = Node.Need("Tabs");
        m_tabs =
        [
            bindTab("Main", m_main_component, TabType.Guild_Main),
            bindTab("Members", m_member_component, TabType.Guild_Member),
            bindTab("Development", m_func_component, TabType.Guild_Function),
            bindTab("Welfare", m_reward_component, TabType.Guild_Reward),
            bindTab("Rank", m_rank_component, TabType.Guild_Rank),
            bindTab("Battle", m_battle_component, TabType.Guild_Battle),
        ];
        m_help_btn = Node.OnClick("Help", onShowHelp).Need<Button>();
        Node.OnClick("Window/Close", onClose);
        registerAnswers();
        resetUI();
    }

    protected override void ShowImp()
    {
        if (guild == null)
            return;
        if (!isHidden) // A screen that was only covered keeps it.
            m_main_component.forgetDraft();
        setLock(true);
        Requests.send(new LoadGuildNewsCommand());
        Requests.send(new LoadMyGuildInfoCommand(openTab: true));
    }

    private TabUI bindTab(string name, GuildPage page, TabType type)
    {
        var node = m_tabs_go.OnClick(name, () => clickTab(type));
        var help = Node.Find($"Helps/{name}") is { } box ? new VrkHelpBox(box) : null;
        return new(node.Need<Toggle>(), node.Need("New"), page, help);
    }

    private void setLock(bool isLock) => m_lock.setHeld(isLock);

    private void showTabs()
    {
        if (guild == null)
            return;
        var hasGuild = guild.checkHaveMyGuild();
        m_tabs_go.Active = hasGuild;
        m_guildJoin.setActive(!hasGuild);
        // The player may have been admitted or kicked while this dialog was open.
        m_guildCreate.setActive(false);
        if (hasGuild)
        {
            // Also if the tab is still selected: its page may have been hidden or belong to an earlier guild.
            showPage(m_selectIndex);
            updateNotice();
        }
        else
        {
            resetUI();
            m_guildJoin.show();
        }
    }

    private void showPage(TabType type)
    {
        resetUI();
        m_selectIndex = type;
        var tab = m_tabs[(int)type];
        tab.toggle.Value = true;
        m_help_btn.Node.Active = tab.help != null;
        tab.page.setActive(true);
        tab.page.show();
    }

    private void resetUI()
    {
        m_help_btn.Node.Active = false;
        foreach (var tab in m_tabs)
        {
            tab.help?.setActive(false);
            tab.page.setActive(false);
        }
    }

    private void updateNotice()
    {
        if (guild == null)
            return;
        m_tabs[(int)TabType.Guild_Member].notice.Active = MyGuildMemberComponent.hasApplicants;
        m_tabs[(int)TabType.Guild_Reward].notice.Active = guild.checkCanGuildSign();
        m_tabs[(int)TabType.Guild_Battle].notice.Active = guild.checkGuildBattleNotice();
    }

    private void onShowHelp() => m_tabs[(int)m_selectIndex].help?.setActive(true);

    private void onClose()
    {
        m_selectIndex = TabType.Guild_Main;
        closeSelf();
    }

    private sealed record TabUI(Toggle toggle, Node notice, GuildPage page, VrkHelpBox? help);
}
