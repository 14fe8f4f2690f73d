using brav.conf;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata;

/// <summary>The choice of a game server: the chosen one with its start button, and the list of all by area, with their latencies.</summary>
public sealed class ServerChoice
{
    private const string LAST_IP_KEY = "lastSelectedServerIp";
    private const string LAST_PORT_KEY = "lastSelectedServerPort";
    private const int FAIR_PING = 30;
    private const int MAX_FAIR_PING = 150;

    private readonly Node m_group;
    private readonly Node m_panel;
    private readonly TabRow m_tabRow;
    private readonly GrowingRows<Node> m_tabs;
    private readonly Label m_selectedName;
    private readonly ChoiceList m_list;
    private readonly Action<ServerConfig> m_connect;
    private readonly RequestLock m_measuring;

    private List<Area> m_areas = [];
    private Area? m_shownArea;
    private (Area area, ServerConfig server)? m_selected;

    public ServerChoice(Node screen, Action<ServerConfig> connect)
    {
        m_connect = connect;
        m_group = screen.Need("ChooseAreaServer");
        m_selectedName = m_group.Need<Label>("choose/selectedName");
        m_panel = screen.Need("AreaList");
        m_tabRow = new TabRow(m_panel.Need("Tab"));
        m_tabs = new GrowingRows<Node>(m_panel.Need("Tab/Grid"), (tab, index) => tab.OnClick("", () => showArea(m_areas[index])));
        m_list = new ChoiceList(m_panel.Need("lista"));
        m_measuring = new RequestLock(isHeld =>
        {
            screen.Need("Waiting").Active = isHeld;
            if (!isHeld)
                onMeasured();
        });

        m_group.OnClick("choose", showList);
        m_group.OnClick("start", () => onFinishChooseServer(m_selected?.server));
        m_panel.OnClick("close", () => m_panel.Active = false);
        m_panel.OnClick("refresh", startUpdateServerPingData);
    }

    public bool isEmpty => m_areas.Count == 0;

    private static ReqPingControl pings => GameDataCenter.getInstance().reqPingControl;

    /// <summary>Returns a latency as markup in green, yellow or red.</summary>
    public static string getPingStr(int ping)
    {
        var color = ping switch
        {
            >= 0 and < FAIR_PING => "80F265FF",
            >= FAIR_PING and <= MAX_FAIR_PING => "C1BE51FF",
            _ => "FF6B6BFF",
        };
        return $"[{color}]{ping}ms[-]";
    }

    public void setActive(bool active)
    {
        m_group.Active = active;
        m_panel.Active = false;
    }

    /// <summary>Leaves out areas without a server that the player can choose.</summary>
    public void initServerList(List<AreaConfig> areas)
    {
        m_areas =
        [
            .. areas.Where(area => area.serverConfigList.Count > 0).Select(area =>
                new Area(area.areaName, [.. area.serverConfigList.DistinctBy(server => (server.ip, server.port))])),
        ];
        m_shownArea = null;
        m_selected = null;
        m_selectedName.Text = "";
        foreach (var server in m_areas.SelectMany(area => area.servers))
            pings.add(server.ip, server.port);

        m_tabs.show(m_areas.Count > 1 ? m_areas : [], static (tab, area) => tab.Need<Label>("areaName").Text = area.name);
    }

    /// <summary>Measures the servers of the area that is shown, or all before one is.</summary>
    public void startUpdateServerPingData()
    {
        foreach (var server in m_shownArea?.servers ?? m_areas.SelectMany(area => area.servers))
            pings.updatePing(server.ip, server.port);
        m_measuring.hold();
    }

    /// <summary>Connects to a random server of a random area, on channels where the player has no choice.</summary>
    public void onRandomServer()
    {
        var servers = m_areas[World.Random.Next(m_areas.Count)].servers;
        onFinishChooseServer(servers[World.Random.Next(servers.Count)]);
    }

    /// <summary>Chooses the server that was used last, or else the fastest.</summary>
    public void autoSelectAreaServer()
    {
        var last = (Preferences.GetText(LAST_IP_KEY), Preferences.GetInt(LAST_PORT_KEY, missing: -1));
        var ranked = from area in m_areas
                     from server in area.servers
                     orderby (server.ip, server.port) == last descending, getPing(server)
                     select (area, server);
        foreach (var (area, server) in ranked.Take(1))
            select(area, server);
    }

    public void showList()
    {
        m_panel.Active = m_shownArea != null;
        if (m_shownArea != null && m_tabs.shown.Count > 0)
            m_tabRow.reposition(m_tabs.shown[m_areas.IndexOf(m_shownArea)]);
    }

    private static int getPing(ServerConfig server) => pings.getPing(server.ip, server.port);

    private void onMeasured()
    {
        if (m_selected is var (area, server))
            showSelected(area, server);
        else
            autoSelectAreaServer();
        if (m_shownArea != null)
            showArea(m_shownArea);
    }

    private void select(Area area, ServerConfig server)
    {
        m_selected = (area, server);
        m_panel.Active = false;
        showSelected(area, server);
        showArea(area);
    }

    private void showSelected(Area area, ServerConfig server) =>
        m_selectedName.Text = LoginStringTable.SelectedAreaServer.format(area.name, server.name, getPingStr(getPing(server)));

    private void showArea(Area area)
    {
        m_shownArea = area;
        m_panel.Need<Label>("title/Label").Text = area.name;
        foreach (var (index, tab) in m_tabs.shown.Index())
            tab.Need("selected").Active = index == m_areas.IndexOf(area);
        m_list.show(area.servers.Select(server =>
            new Choice(server.name, getPingStr(getPing(server)), server == m_selected?.server, () => select(area, server))));
    }

    private void onFinishChooseServer(ServerConfig? server)
    {
        if (server == null)
            return;
        Preferences.Set(LAST_IP_KEY, server.ip);
        Preferences.Set(LAST_PORT_KEY, server.port);
        m_connect(server);
    }

    private sealed record Area(string name, List<ServerConfig> servers);
}
