/*
 * Runs the debug scene from entry to exit and carries out what its panel asks for. Entering
 * restores the remembered inputs and opens the panel; leaving closes the battle, drops the loaded
 * snapshots and destroys the panel. A replay from a server is a chain of commands queued in
 * CommandModule, a script's commands go to TestModule, and validation is handed to ValidateModule.
 * The static methods that switch the screens' debug mode need no instance of the scene, so the
 * event handler at the end can use them too.
 */
using brav.conf;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.debug;
using brav.vrk.battle.logic.debug.command;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.validate;
using Engine;
using Engine.Widgets;

namespace game.scenes;

/// <summary>A developer's scene that replays recorded battles, starts the validator and runs test scripts.</summary>
public sealed partial class BattleLogDebugScene : SceneRoot
{
    /// <summary>
    /// These are the names under which Preferences keeps the inputs, so changing one loses the
    /// stored value. The folder's key also keeps the path of the last script.
    /// </summary>
    private const string FOLDER_KEY = "LastCheckedBattleLog";
    private const string ADDRESS_KEY = "LastCheckedNetLog";
    private const string BATTLE_KEY = "LastCheckedBattleID";

    /// <summary>In place of a battle's id, this stands for the validator's list file.</summary>
    private const string LIST_FILE = "validate";

    private ToolPanel m_tools;
    /// <summary>
    /// Holds a battle's log directory for a replay, but the path of a script file when commands are
    /// to be run.
    /// </summary>
    private string m_battleFolder = "";
    private string m_netlogPath = "";
    private string m_battleID = "";
    private uint m_frame;
    private int m_analyzeCount = 1;
    private bool m_writeLog;

    /// <summary>
    /// Asks the module each time, since the current battle changes during the scene; null while
    /// there is none.
    /// </summary>
    private static Battle? battle => BattleModule.getInstance().getBattle();

    public static void startReplayUI() => restrictScreens(BaseUIModule.DEBUG_MODE.REPLAY);

    public static void stopReplayUI() => restrictScreens(BaseUIModule.DEBUG_MODE.OFF);

    public static void startValidateUI() => restrictScreens(BaseUIModule.DEBUG_MODE.VALIDATE);

    /// <summary>
    /// Resets the mode and leaves open screens alone, whereas stopReplayUI closes them first.
    /// </summary>
    public static void stopValidateUI() => UIModule.getInstance().debugMode = BaseUIModule.DEBUG_MODE.OFF;

    /// <summary>Queues a script's commands, one a line: a class name and its constructor's arguments.</summary>
    public static void runScript(string path)
    {
        // Empty lines are skipped. A line that gives no command is logged, and the lines after it
        // are still queued.
        foreach (var line in File.ReadLines(path).Where(static line => line != ""))
        {
            debuger.log(line);
            // A line "Name 1 2" becomes the class Name with the arguments "1" and "2". Since
            // spaces separate the words, an argument can't contain one.
            if (createCommand(line.Split(' ')) is { } command)
                TestModule.getInstance().addCommand(command);
            else
                Log.Error($"'{line}' is not a command.");
        }
        TestModule.getInstance().enable = true;
    }

    /// <summary>Describes a unit of the current battle: "ai HANDLE,SERIAL", or "buff HANDLE,SERIAL" with its buffs.</summary>
    public static string execDebugString(string text)
    {
        // Two words are needed and further ones are ignored. "buff 12,3" gives the topic buff and
        // the name "12,3", while in "buff 12, 3" the name is "12,", which matches no unit.
        if (text.Split(' ') is not [var topic, var name, ..])
            return "使用说明:\nai   [handle,serial]\nbuff [handle,serial]\n";
        // Without a current battle the whole chain yields null, which ends in the same failure
        // text as an unknown unit.
        return battle?.unitPool.findFirstUnit(unit => name == $"{unit.handle.handle},{unit.handle.serial}") is { } found
            ? $"{found}\n{(topic == "buff" ? found.buff : null)}"
            : "查询失败";
    }

    public override void onEnter()
    {
        // The scene can also be the first that the program shows.
        GameCore.getInstance();
        CommonUIModule.getInstance().closeAll();
        UIModule.getInstance().closeAll();
        // An empty stored folder counts as none, and the field then starts at the log root.
        m_battleFolder = Preferences.GetText(FOLDER_KEY) is { Length: > 0 } folder ? folder : Config.LogRootDir;
        m_netlogPath = Preferences.GetText(ADDRESS_KEY);
        m_battleID = Preferences.GetText(BATTLE_KEY);
        // Opened after the fields are filled, because drawPanel shows them and writes them back.
        m_tools = ToolPanel.Open(drawPanel);
    }

    public override void onLeave()
    {
        BattleModule.getInstance().closeBattle();
        // The snapshots are static and would otherwise stay in memory after the scene.
        g_datas.Clear();
        m_tools.Node.Destroy();
    }

    private static void restrictScreens(BaseUIModule.DEBUG_MODE mode)
    {
        UIModule.getInstance().closeAll();
        CommonUIModule.getInstance().closeAll();
        UIModule.getInstance().debugMode = mode;
    }

    /// <summary>A script may only name commands: the constructor of any other class could do anything.</summary>
    private static Command? createCommand(string[] words)
    {
        var classes = AssemblyModule.getInstance();
        try
        {
            // An unknown class gives null, which is not true, and so no command. IsSubclassOf also
            // turns down Command itself.
            return classes.getType(words[0])?.IsSubclassOf(typeof(Command)) == true
                ? (Command?)classes.createInstance(words[0], words[1..])
                : null;
        }
        catch (Exception failure)
        {
            // A constructor that fails or doesn't fit the arguments ends here. runScript then logs
            // the line as well, so the log shows both the reason and the place.
            Log.Error(failure.Message);
            return null;
        }
    }

    private void runTypedScript()
    {
        if (!File.Exists(m_battleFolder))
        {
            Log.Error(WRONG_PATH);
            return;
        }
        Preferences.Set(FOLDER_KEY, m_battleFolder);
        runScript(m_battleFolder);
    }

    private ServerAddress? rememberServer()
    {
        // Both inputs are stored before the address is parsed, so even a mistyped one is there to
        // be corrected next time. On null the callers stop.
        Preferences.Set(ADDRESS_KEY, m_netlogPath);
        Preferences.Set(BATTLE_KEY, m_battleID);
        return ServerAddress.parse(m_netlogPath);
    }

    private void replayFromServer()
    {
        if (rememberServer() is not { } server)
            return;
        GameDataCenter.getInstance().currentAccount = null;

        // An earlier validation has switched scrambling off, but the players' port expects it.
        BattleSessionModule.getInstance().getSession().encode = true;
        var commands = CommandModule.getInstance();
        // The order matters: the old connection goes before the new one is made, and the battle
        // must be downloaded before it can be replayed.
        commands.addCommand(new DisconnectCommand());
        commands.addCommand(new ConnectCommand(server.ip, server.port));
        commands.addCommand(new DownloadBattleCommand(m_battleID, FrameSynchr.FRAME_MODE.FM_REPLAY));
        commands.addCommand(new ReplayBattleCommand { writeLog = m_writeLog });
        commands.addCommand(new StopValidateBattleCommand());
    }

    private void validateOnServer()
    {
        // rememberServer comes first, so the inputs are stored even when waiting commands prevent
        // the validation.
        if (rememberServer() is not { } server || CommandModule.getInstance().hasCommand())
            return;
        // Checked before startValidateUI, so that a missing list leaves the screens and the debug
        // mode as they were.
        if (m_battleID == LIST_FILE && !File.Exists(ValidateModule.listPath))
        {
            Log.Error($"The list file '{ValidateModule.listPath}' does not exist.");
            return;
        }

        startValidateUI();
        CommandModule.getInstance().logFlag = m_writeLog;
        // The typed port is the players'; the validator's lies at a fixed distance from it.
        var (validator, port) = (ValidateModule.getInstance(), (ushort)(server.port + ValidateModule.PORT_OFFSET));
        // An empty id validates without a limit and LIST_FILE works through the list. With a
        // battle's id, a count of 1 or less validates it once, and a count of 5, say, goes to
        // analyzeBattle.
        if (m_battleID == "")
            validator.startValidate(server.ip, port, ValidateModule.UNLIMITED);
        else if (m_battleID == LIST_FILE)
            validator.startReferValidate(server.ip, port, m_writeLog, writeLastLog: true, debugLog: false);
        else if (m_analyzeCount < 2)
            validator.validateBattle(server.ip, port, m_battleID, m_writeLog, debugLog: false);
        else
            validator.analyzeBattle(server.ip, port, m_battleID, m_writeLog, m_analyzeCount, debugLog: false);
    }

    [RegisterEvent(typeof(ReplayBattleLoadedEvent))]
    public sealed class onReplayBattleLoadedEvent : EventHandler
    {
        public override void onEvent(EventBase e) => startReplayUI();
    }
}
