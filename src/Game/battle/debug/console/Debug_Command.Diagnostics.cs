/*
 * Binds words to short handlers that flip flags on the battle or the profile module, print state
 * to the log or a toast, or set off failures on this client. The failures are raised as events or
 * set on the UDP session, so their handling can be watched without waiting for a real one.
 * Sub-words that match no case mostly end without output. The toast lengths also serve the account
 * words.
 */
using System.Net.Sockets;
using brav.debug.profile;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using game.ui.uidata.battle;

namespace brav.vrk.battle.logic;

// Words that switch logs on, print what the client knows, or provoke a failure.
public sealed partial class Debug_Command
{
    private const string NO_BOSS_KILLS = "客户端不能设置kill boss";
    private const int SHORT_TOAST = 2000;
    private const int LONG_TOAST = 5000;

    private void registerDiagnosticWords()
    {
        // "log" flips the flag and reads no parameter, while "Log" hands the line to setSwitch.
        // The two words differ only in case, so they must not be folded together.
        registerLocal("log", static line => line.battle.writeLogFlag = !line.battle.writeLogFlag);
        // The flag goes by reference so that setSwitch can write it in place; an ordinary property
        // couldn't be passed this way.
        registerLocal("Log", static line => setSwitch(line, ref line.battle.writeLogFlag));
        registerLocal("record", static line => setSwitch(line, ref line.battle.recordFlag));
        registerLocal("profile", static line => setSwitch(line, ref ProfileModule.getInstance().profileFlag));
        registerLocal("monitor", onSwitchStatistics);
        registerLocal("debug", onDebug);
        registerLocal("udp", onUdp);
        registerLocal("draw", onDraw);
        registerLocal("moveCamera", static line => line.battle.cameraGroupControl.getMainCameraController()?.updateActiveHandle());
        registerLocal("show", onShow);
        registerLocal("info", static _ => debuger.log("account id {0} name {1}", account?.userID ?? 0, $"{character?.charData.nickname}"));
        registerLocal("showTutorialStatus", onShowTutorialStatus);
        registerLocal("sts", onShowTutorialStatus);
        registerLocal("showBoss", onShowBoss);
        registerLocal("srd", onStatRaidData);
        registerLocal("debugrecord", static _ => debuger.log("shopID {0} timestamp {1}", 1, time.now()));
        registerLocal("commandhistory", static _ => debuger.log(CommandModule.getInstance().getDebugInfo2()));
        registerLocal("logincallback", onDebugLoginCallBack);
        registerLocal("killboss", onKillBoss);
        registerLocal("killall", static _ => debuger.error(NO_BOSS_KILLS));
        registerLocal("errver", static _ => EventModule.raise<VersionCheckError>());
        registerLocal("sk", static _ => EventModule.raise<ServerKickUserEvent>());
        registerRetired("showArea", "validate");
    }

    private static void onSwitchStatistics(DebugLine line)
    {
        // The flag on the battle changes first and is then passed on, so it holds its new value
        // even when there is no battle UI to tell.
        line.battle.showStatistices = !line.battle.showStatistices;
        UIModule.getInstance().getUIData<BattleUIdata>()?.switchStatistics(line.battle.showStatistices);
    }

    private static void onDebug(DebugLine line)
    {
        var commands = CommandModule.getInstance();
        // Cases are tried from top to bottom, and several words appear twice: the guarded case
        // must stand above the plain one. "debug state" in FM_SINGLE notifies the server, and in
        // any other mode falls to onSingle. "enter" without a name, "net" without a connected
        // socket and "pack" with a bad count do nothing.
        switch (line[1])
        {
            case "state" when line.battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE:
                session.sendMessage(Message.staticInstance.ID(CS_DEBUGCHANGESTATE_NTF));
                break;
            case "state":
                onSingle(line);
                break;
            case "enter" when line[2] != "":
                request(new EnterBattleCommand(line[2], "debug"));
                break;
            case "command" when commands.hasCommand():
                toast(commands.ToString(), SHORT_TOAST);
                break;
            case "command":
                toast("no commands", LONG_TOAST);
                break;
            case "net" when session.getSocket() is { Connected: true } socket:
                toast(describe(socket), LONG_TOAST);
                break;
            // The measurement runs to its end before this call returns, so the count is held to 1
            // to 100; measure itself doesn't check it.
            case "pack" when line.tryGet(2, out int count) && count is > 0 and <= CodecTiming.MAX_COUNT:
                toast(CodecTiming.measure(line.battle, count), LONG_TOAST);
                break;
        }
    }

#pragma warning disable CS0618 // The overlapped flag is obsolete, but still part of the report.
    private static string describe(Socket socket) =>
        $"nodely:{socket.NoDelay}\nblocking:{socket.Blocking}\ndontFragment:{socket.DontFragment}\nttl:{socket.Ttl}"
        + $"\nlappedIO:{socket.UseOnlyOverlappedIO}";
#pragma warning restore CS0618

    private static void onUdp(DebugLine line)
    {
        const int TEST_LENGTH = 1000;
        var udp = line.battle.udp;
        switch (line[1])
        {
            case "show":
                debuger.log($"{udp}");
                break;
            case "disconnect":
                // Puts the session into the ping timeout error by hand; without a session nothing
                // happens.
                udp.getSession()?.setError(SessionError.ERROR_PINGTIMEOUT);
                break;
            case "test":
                // The static message is shared, so it is filled and sent at once, with nothing in
                // between that could use it. The content is 1000 characters long.
                Message.staticInstance.ID(CS_TESTUDP_REQ).pack(new P_CS_TestUdp_Req { content = new string('1', TEST_LENGTH) });
                udp.sendMessage(Message.staticInstance);
                break;
        }
    }

    private static void onDraw(DebugLine line)
    {
        if (line[1] == "map")
            line.battle.mapControl.getMap().drawMap();
    }

    private static void onShow(DebugLine line)
    {
        // The pattern wants the word and exactly one parameter, so "show money 1" prints nothing.
        if (line.cmdParams is [_, "money"] && character != null)
            debuger.log("rcash:{0}", character.getCharDetailData().rcash);
    }

    private static void onShowTutorialStatus(DebugLine line)
    {
        // Each flag prints as its name and True or False, as in "name--True", joined by commas.
        var states = Enum.GetValues<TUTORIAL_FLAG>().Select(flag => $"{flag}--{line.hero.asHero().tutorialControl.hasFlag(flag)}");
        debuger.log("Tutorial Status => " + string.Join(',', states));
    }

    /// <summary>
    /// IDs without a unit row or with an empty name are left out. Without a character the list is
    /// empty and an empty line is logged.
    /// </summary>
    private static void onShowBoss(DebugLine line) => debuger.log(string.Concat(
        from id in character?.getCharDetailData().killBossList ?? []
        let name = UnitReader.getInstance().getItem((uint)id)?.name.getText()
        where !string.IsNullOrEmpty(name)
        select $"{id}:{name}   "));

    private static void onStatRaidData(DebugLine line)
    {
        debuger.warning("stat data");
        foreach (var player in line.battle.playerControl.playerList)
        {
            // The figures come from the active unit behind the player's handle, as the player
            // entry only leads to it.
            if (line.battle.unitPool.findActiveUnit(player.handle) is not { } hero)
                return;
            debuger.warning("role.id: {0} damage = {1} heal = {2} hurt = {3}",
                hero.asHero().charDetailData.nickname.ToString(), hero.statistics.damage, hero.statistics.heal, hero.statistics.hurt);
        }
    }

    private static void onDebugLoginCallBack(DebugLine line)
    {
        // Lists the whole table of SDK error codes with their texts, at error level; no login is
        // attempted and no callback is run.
        var errors = SdkErrorCodeInfoReader.getInstance();
        foreach (var error in errors.getAllItem().Values)
            debuger.error("errorCode : {0}, desc : {1}", error.errorCode, errors.getTextByErrorCode(error.errorCode));
    }

    private static void onKillBoss(DebugLine line)
    {
        const int BOSS = 5;
        // Kills nothing: it only logs the refusal, and only for a single number that names a
        // monster of the boss type. An unknown ID gives null, which doesn't equal BOSS, so the
        // line ends silently.
        if (line.tryMatch(out uint id) && MonsterInfoReader.getInstance().getItem(id)?.type == BOSS)
            debuger.error(NO_BOSS_KILLS);
    }
}
