using brav.vrk.account;
using brav.vrk.battle.logic.net;

namespace brav.vrk.battle.logic;

public delegate void DEBUG_COMMAND(DebugLine line);

/// <summary>
/// The debug console. A line travels as an action, so every client, replay and validator runs it in the same frame.
/// Changes to the battle happen on all of them; other effects (requests, files, screens) only on the sender's client.
/// A line with missing or unreadable parameters does nothing.
/// </summary>
public sealed partial class Debug_Command : Module<Debug_Command>
{
    /// <summary>Limits the loops that a line can ask for, because they block the frame on every client.</summary>
    private const int MAX_REPEATS = 100_000;

    private readonly Dictionary<string, DEBUG_COMMAND> m_commands = [];

    public Debug_Command()
    {
        registerHeroWords();
        registerItemWords();
        registerUnitWords();
        registerTravelWords();
        registerDiagnosticWords();
        registerAccountWords();
        registerModeWords();
        registerBlockWords();
        registerScreenWords();
    }

    public IEnumerable<string> words => m_commands.Keys;

    private static Account? account => GameDataCenter.getInstance().currentAccount;

    private static Character? character => GameDataCenter.getInstance().currentCharacter;

    private static BattleSession session => BattleSessionModule.getInstance().getSession();

    public static bool checkBattle() => BattleModule.getInstance().getBattle() != null;

    /// <summary>Adds a word that runs on every client. Registering a word again has no effect.</summary>
    public void registerCommand(string cmd, DEBUG_COMMAND func) => m_commands.TryAdd(cmd, func);

    /// <returns>False when the word is known but there is no battle to run it on.</returns>
    public bool parseCommand(Battle battle, BattlePlayer? player, string cmd)
    {
        var cmdParams = cmd.Split(' ');
        if (!m_commands.TryGetValue(cmdParams[0], out var handler))
            return true;
        if (!checkBattle())
            return false;
        if (player != null && battle.unitPool.findActiveUnit(player.handle) is { } hero && hero.isHero())
            handler(new DebugLine(hero, cmdParams));
        return true;
    }

    public override int stop()
    {
        m_commands.Clear();
        return base.stop();
    }

    /// <summary>Adds a word that runs only on the client where it was typed. It must not change the battle.</summary>
    private void registerLocal(string cmd, DEBUG_COMMAND func) => registerCommand(cmd, line =>
    {
        if (line.isOwn)
            func(line);
    });

    /// <summary>Adds a word that runs on every client, except in the camp, where the server owns the hero.</summary>
    private void registerOnFloor(string cmd, DEBUG_COMMAND func, string? refusal = null) => registerCommand(cmd, line =>
    {
        if (!line.battle.floor.isLobby())
            func(line);
        else if (refusal != null)
            debuger.error(refusal);
    });

    /// <summary>Adds words that old test scripts still use, and that do nothing any more.</summary>
    private void registerRetired(params ReadOnlySpan<string> cmds)
    {
        foreach (var cmd in cmds)
            registerCommand(cmd, static _ => { });
    }

    private static void request(Command command) => Requests.send(command);

    private static void toast(string text, int milliseconds) => ToastModule.getInstance().show(text, ToastLocation.Mid, milliseconds);

    private static void logLines(params ReadOnlySpan<string> lines)
    {
        foreach (var text in lines)
            debuger.log(text);
    }

    /// <summary>Handles "show" and "hide", which switch a detail of the statistics panel. Returns false for any other line.</summary>
    private static bool trySwitchInfo(DebugLine line, ref bool isShown, string topic)
    {
        if (line[1] is not ("show" or "hide"))
            return false;
        if (line.isOwn)
            isShown = line[1] == "show";
        debuger.log(line[1] == "show" ? "start show {0} info" : "stop show {0} info", topic);
        return true;
    }
}
