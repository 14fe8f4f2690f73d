using System.Runtime.CompilerServices;
using brav.conf;
using brav.core;
using brav.resource;
using brav.vrk.account;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.net;
using brav.vrk.item.command;
using Content;
using Engine;
using game;
using game.ui.samples;
using LocalServer;
using LocalServer.Game;
using lumo.pyxo;
using static ProtoC;
using Account = brav.vrk.account.Account;
using Action = System.Action;

/// <summary>
/// The base of tests that play the real client, without a window, against a local server in the same process. Both
/// follow one clock that advances with the frames, so <c>step</c> and <c>tap</c> work as in any screen test. An
/// exception on either side fails the test.
/// </summary>
[Trait("Category", "Slow")]
public abstract partial class ClientFixture : ScreenTest
{
    private const int MAX_WAITED_FRAMES = 3000;

    private readonly (string writable, string packaged) m_folders = (Folders.Writable, Folders.Packaged);
    private readonly DirectoryInfo m_data = Directory.CreateTempSubdirectory("client");
    private readonly TestServer m_server;

    /// <param name="isOnDisk">Keeps the server's state in a file, so that it survives <see cref="restartServer"/>.</param>
    protected ClientFixture(bool isOnDisk = false)
    {
        m_server = new TestServer(isOnDisk);
        Folders.Writable = m_data.FullName;
        Folders.Packaged = Path.Combine(Repository.Root, Repository.Output, "packaged");
        Clock.source = m_server.Time;

        // No patch is newer than this.
        Directory.CreateDirectory(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT);
        File.WriteAllText(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + "version", $"{int.MaxValue}");
        startClient();
    }

    /// <summary>While set, the server does nothing: it neither answers nor runs frames.</summary>
    protected bool isServerPaused { get; set; }

    protected GameServer server => m_server.Server.Game;

    protected List<string> serverLog => m_server.Log;

    /// <summary>The identifiers of the messages that the server has received, oldest first.</summary>
    protected List<ushort> requests => m_server.Requests;

    protected static BattleSession session => BattleSessionModule.getInstance().getSession();

    protected static Account account => GameDataCenter.getInstance().currentAccount!;

    protected static Character character => GameDataCenter.getInstance().currentCharacter!;

    protected static Battle battle => BattleModule.getInstance().getBattle()!;

    protected static BattleUnit hero => battle.playerControl.getLocalPlayerBattleUnit()!;

    /// <summary>The server's side of the selected character.</summary>
    protected Player player => new(new User(server, account.userID), account.selectCharacterIndex);

    public override void Dispose()
    {
        session.Dispose();
        World.Quit();
        Platform.IsQuitting = false;
        m_server.Dispose();

        // Tests that spawn a bare hero must not get one that has been a player's.
        while (UnitPool.getCacheUnit(UNIT_TYPE.HT_HERO) != null)
        {
        }
        (Folders.Writable, Folders.Packaged) = m_folders;
        (Clock.source, GMConfig.baseAddress) = (TimeProvider.System, null);
        m_data.Delete(recursive: true);
        base.Dispose();
    }

    /// <summary>Changes the character on the server, and waits until the client and its hero have heard of it.</summary>
    protected void arrange(Action<Player> change)
    {
        server.Transact(() => change(player));
        settle();
    }

    /// <summary>Reads the character's state on the server.</summary>
    protected T stored<T>(Func<Player, T> read) => server.Transact(() => read(player));

    /// <summary>Queues a command and waits for it and its effects.</summary>
    protected void run(Command command)
    {
        if (command is ItemCommand)
            AssetsCommandModule.getInstance().addCommand(command);
        else
            CommandModule.getInstance().addCommand(command);
        settle();
    }

    /// <summary>Waits until no request is under way and the actions that were sent or caused have run.</summary>
    protected void settle()
    {
        const int FRAMES_FOR_A_ROUND_TRIP = 15;
        runUntil(() => !isBusy, "idle command queues");
        step(FRAMES_FOR_A_ROUND_TRIP);
        runUntil(() => !isBusy, "idle command queues");
    }

    protected void runUntil(Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string awaited = "")
    {
        for (var i = 0; i < MAX_WAITED_FRAMES && errors.Count == 0 && !isDone(); i++)
            step();
        Assert.True(errors.Count == 0, errors.FirstOrDefault());
        if (!isDone())
            Assert.Fail($"Waited in vain for {awaited}.\n{describeState()}");
    }

    protected static void runSeconds(float seconds) => step((int)(seconds / FRAME));

    /// <summary>A second player, signed in with a character, for whom the client and the server go on while it waits.</summary>
    protected ScriptedPeer addPeer(string name) => m_server.Connect(() => step()).Play(name);

    /// <summary>Ends the client without a word to the server, and starts it again with the same files.</summary>
    protected void restartClient()
    {
        session.Dispose();
        World.Quit();
        Platform.IsQuitting = false;
        ScreenSample.beginAnew();
        startClient();
    }

    /// <summary>The server gets a new web address, so the client has to be restarted after it.</summary>
    protected void restartServer() => m_server.Restart();

    private static bool isBusy => CommandModule.getInstance().hasCommand() || AssetsCommandModule.getInstance().hasCommand();

    private void startClient()
    {
        GMConfig.baseAddress = m_server.Server.Address;
        World.RealTime = () => m_server.Time.Elapsed.TotalSeconds;
        new Node(nameof(ServerPump)) { Persistent = true }.Add<ServerPump>().pump = pump;
        GameCore.getInstance();
        step();
    }

    private void pump()
    {
        m_server.Time.Elapsed += TimeSpan.FromSeconds(FRAME);
        if (!isServerPaused)
            m_server.Step();
        ClientThreads.Await();
    }

    private string describeState() => $"""
        link: {session.getLinkState()}, scene: {Scenes.Current}
        battle: {BattleModule.getInstance().getState()} {battle?.frame}, left: {battle?.leaveBattleUnitList.Count}
        command: {CommandModule.getInstance().getCurrentCommand()} {AssetsCommandModule.getInstance().getCurrentCommand()}
        client: {string.Join(" | ", reportedErrors.TakeLast(5))}
        seat: {server.Connections.LastOrDefault()?.Seat?.State} {server.Connections.LastOrDefault()?.Seat?.Host.Mode}
        server: {string.Join(" | ", serverLog.TakeLast(5))}
        """;

    private sealed class ServerPump : Component, IFrameStep
    {
        public Action pump;

        void IFrameStep.OnFrame() => pump();
    }
}
