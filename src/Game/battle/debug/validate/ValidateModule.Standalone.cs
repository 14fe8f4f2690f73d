using System.Diagnostics;
using brav.vrk.battle.logic.debug.command;
using brav.vrk.battle.logic.net;

namespace brav.vrk.battle.logic.validate;

// A program that only validates has no launcher, no game core and no frame loop: these methods block and drive the modules.
public sealed partial class ValidateModule
{
    private const int IDLE_SLEEP = 100;

    /// <summary>No launcher has run, so there is no patch version or web configuration to check.</summary>
    public bool isStandalone { get; private set; }

    /// <summary>Validates what the server hands out, and returns when the server can't be reached any more.</summary>
    public void serve(string ip, ushort port)
    {
        startModules();
        while (true)
        {
            startValidate(ip, port, UNLIMITED);
            runWhile(static () => commands.hasCommand() && !checkNetState());
            if (!checkNetState())
                return;
            runWhile(static () => commands.hasCommand() || checkNetState());
        }
    }

    /// <summary>Compares a user's gain files in a battle's folder with a new validation; see <see cref="GainCheck"/>.</summary>
    public void check(string dir, int userID, string ip, ushort port) => new GainCheck(dir, userID).run(battleID =>
    {
        debuger.log("battle id = {0}, ip = {1}, port = {2}", battleID, ip, port);
        startModules();
        validateBattle(ip, port, battleID, writeLog: false, debugLog: false);
        debuger.log("begin routine");
        runWhile(() => enable);
        return BattleModule.getInstance().getBattle();
    });

    private void startModules()
    {
        (isStandalone, enable, commands.logFlag) = (true, true, false);
        Clock.getInstance().setTime();
        debuger.assert(Service.getInstance().start() == 0, "the service did not start");
    }

    private static void runWhile(Func<bool> condition)
    {
        var clock = Stopwatch.StartNew();
        for (long last = 0; condition();)
        {
            var elapsed = (int)(clock.ElapsedMilliseconds - last);
            last += elapsed;
            Clock.getInstance().setTime();
            Service.getInstance().routine(elapsed);
            Selector.getInstance().run();
            BattleSessionModule.getInstance().routine(elapsed);
            Thread.Sleep(commands.getCurrentCommand() switch
            {
                RequestValidateBattleCommand => IDLE_SLEEP,
                ValidateBattleCommand => 0,
                _ => 1,
            });
        }
    }
}
