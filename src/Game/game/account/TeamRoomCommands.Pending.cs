/*
 * Ends both commands as soon as they start: start() only reports success through finish(true), and
 * no answer is awaited.
 */
namespace brav.vrk.battle.logic.net.command;

[Pending]
public sealed class ChangeBattleRoomStateCommand(bool isReady) : SessionCommand
{
    public bool isReady { get; } = isReady;

    public override void start() => finish(true);

    public sealed class FinishEvent : EventBase;
}

[Pending]
public sealed class QueryMpRaidDataCommand : SessionCommand
{
    /// <summary>
    /// Gives no command, so callers must handle null.
    /// </summary>
    public static QueryMpRaidDataCommand? fastConstruct() => null;

    public override void start() => finish(true);

    public sealed class FinishEvent : EventBase
    {
        public bool result;
    }
}
