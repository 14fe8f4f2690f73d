using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic.debug.command;

/// <summary>A command that works on a recorded battle.</summary>
public abstract class ValidatorCommand : SessionCommand
{
    private const int FRAMES_PER_SECOND = 15;

    protected static ValidateModule validator => ValidateModule.getInstance();

    protected static BattleModule battles => BattleModule.getInstance();

    public override string ToString() => GetType().Name;

    /// <summary>Nobody watches a validator, and most of the time there is nothing to validate.</summary>
    protected override bool expectsRefusal(int code) => true;

    protected static void trace(string step) => validator.addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, step);

    /// <summary>Opens a battle that was built from its record. It starts paused.</summary>
    protected static void open(Battle battle, FrameSynchr.FRAME_MODE mode, uint lastFrame)
    {
        battle.frame.setDefaultMode(mode);
        battle.frame.reset(mode);
        battle.frame.resetServerFrame(lastFrame);
        battle.frame.setReadyFrame(0);
        battle.open();
    }

    /// <summary>Opens a battle and lets it run without presentation, as fast as it is advanced.</summary>
    protected static void openForValidation(Battle battle, uint lastFrame)
    {
        open(battle, FrameSynchr.FRAME_MODE.FM_VALIDATE, lastFrame);
        battle.routineType = Battle.ROUTINE_TYPE.RT_LOGIC;
        battle.frame.setSynchrRunning(true);
    }

    /// <summary>Formats the time that the frames took, and their speed relative to real time.</summary>
    protected static string describeCost(long frames, TimeSpan time)
    {
        var speed = time.Ticks == 0 ? 0 : frames * TimeSpan.TicksPerSecond / (time.Ticks * FRAMES_PER_SECOND);
        return xstring.get().format("cost:{0} s\t({1}X)\t", (float)time.TotalSeconds, speed);
    }

    /// <summary>
    /// Runs work on a recorded battle. A record can hold anything, so an exception only fails this command and leaves
    /// the validator running.
    /// </summary>
    protected bool tryRun(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure)
        {
            validator.abandonBattle(failure);
            finish(false);
            return false;
        }
    }
}
