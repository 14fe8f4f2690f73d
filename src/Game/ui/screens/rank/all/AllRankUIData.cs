using Assets.Scripts.game.ui.uidata.raid.challenge;
using brav.vrk.guild.command;
using brav.vrk.guild.e;
using brav.vrk.rank;
using brav.vrk.rank.net;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

/// <summary>The rankings of endless mode, floors, guilds and raids, for this server or for all servers.</summary>
public sealed class AllRankUIData : RankScreen
{
    private const int NONE = -1;

    private AllRankChallengComponent m_challenge;
    private AllRankTuanBenComponent m_raid;
    private AllRankTab[] m_localTabs;
    private AllRankTab[] m_allServerTabs;
    private Toggle[] m_tabs;
    private Label m_changeButtonLabel;
    private Node m_previewWindow;
    private int m_selectIndex = NONE;
    private bool m_firstOpen = true;
    private serverType m_currType;

    public enum TabType
    {
        AllRank_Challeng,
        AllRank_ShengYuan,
        AllRank_GongHui,
        AllRank_TuanBen,
    }

    public enum serverType
    {
        LocalServer,
        ALLServer,
    }

    /// <summary>Returns the display text for the name of a <see cref="SERVER_INDEX"/>.</summary>
    public static string? serverNameMapping(string? name) => name switch
    {
        null or "" => null,
        nameof(SERVER_INDEX.ASIA) => RankStringTable.ASIA,
        nameof(SERVER_INDEX.AMERICA) => RankStringTable.AMERICA,
        nameof(SERVER_INDEX.EUROPE) => RankStringTable.ERUOPE,
        _ => "",
    };

    protected override void Initialize()
    {
        base.Initialize();
        var local = Node.Need("RankInfo/Ranking/Local");
        var all = Node.Need("RankInfo/Ranking/AllServer");
        var floors = new AllRankShengYuanComponent(local.Need("shengyuan"), selectUser);
        var globalFloors = new AllRankShengYuanServerComponent(all.Need("shengyuan"));
        var guilds = new AllRankGuildComponent(local.Need("gonghui"));
        m_challenge = new AllRankChallengComponent(local.Need("tiaozhan"), selectUser);
        m_raid = new AllRankTuanBenComponent(local.Need("tuanben"));
        m_localTabs = [m_challenge, floors, guilds, m_raid];
        m_allServerTabs =
        [
            new AllRankChallengServerComponent(all.Need("tiaozhan")),
            globalFloors,
            new AllRankGuildServerComponenet(all.Need("gonghui")),
            new AllRankTuanBenServerComponent(all.Need("tuanben")),
        ];

        m_tabs = Node.Need("RankInfo/Tabs/Grid").bindToggles(clickTab);
        m_changeButtonLabel = Node.OnClick("ChangeButton", handleClickChangeServer).Need<Label>("Label");
        m_previewWindow = Node.Need("PreviewWindow");

        takeEvent<GetFloorRankCommand.FinishLoadFloorRankEvent>(e => floors.updateRankData(e.datas));
        takeEvent<GetGlobalFloorRankCommand.FinishLoadGlobalFloorRankEvent>(e => globalFloors.updateRankData(e.datas));
        takeEvent<FinishLoadGuildRankListEvent>(_ => guilds.updateRankData());
        takeEvent<GetHistoryRankCommand.FinishEvent>(e => m_challenge.setData(e.rankData));
        takeEvent<GetWeaponRankCommand.FinishEvent>(m_challenge.onGetWeaponRankFinish);
        takeEvent<FinishLoadGuildRaidRankEvent>(_ => m_raid.doAfterAck());
    }

    protected override void ShowImp()
    {
        resetAllUI();
        m_raid.forgetRequests();
        m_firstOpen = true;
        setVariant(serverType.LocalServer);

        Requests.send(new GetFloorRankCommand());
        Requests.send(new GetGlobalFloorRankCommand());
        Requests.send(new LoadGuildRankListCommand());
        Requests.send(new GetHistoryRankCommand());
        Requests.send(new RankUpdateFinishCommand(_ => onRankingsLoaded()));
    }

    /// <summary>Redraws what the player has chosen meanwhile, or else shows the first tab.</summary>
    private void onRankingsLoaded()
    {
        var index = Math.Max(m_selectIndex, 0);
        m_firstOpen = false;
        m_selectIndex = NONE;
        clickTab(index);
    }

    private void handleClickChangeServer()
    {
        if (!m_firstOpen)
            setVariant(m_currType == serverType.LocalServer ? serverType.ALLServer : serverType.LocalServer);
        m_firstOpen = false;
        resetAllUI();
        clickTab((int)TabType.AllRank_Challeng);
    }

    /// <summary>The change button names the other variant.</summary>
    private void setVariant(serverType type)
    {
        m_currType = type;
        m_changeButtonLabel.Text = type == serverType.LocalServer
            ? ChallengeStringTable.AllServer
            : ChallengeStringTable.LocalServer;
    }

    private void clickTab(int index)
    {
        m_tabs[index].Value = true;
        if (index == m_selectIndex && (TabType)index != TabType.AllRank_Challeng)
            return;
        m_selectIndex = index;
        hideTabs();

        var isLocal = m_currType == serverType.LocalServer;
        (isLocal ? m_localTabs : m_allServerTabs)[index].show();
        m_previewWindow.Active = isLocal && ((TabType)index is TabType.AllRank_Challeng or TabType.AllRank_ShengYuan);
        if (!m_previewWindow.Active)
            hidePreview();
    }

    private void resetAllUI()
    {
        hideTabs();
        hidePreview();
        m_previewWindow.Active = false;
        m_selectIndex = NONE;
    }

    private void hideTabs()
    {
        foreach (var tab in m_localTabs.Concat(m_allServerTabs))
            tab.hide();
    }
}
