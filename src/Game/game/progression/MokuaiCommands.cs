namespace brav.vrk.battle.logic.net.command;

/// <summary>Locks a magic block, so that it can't be taken apart, or unlocks it.</summary>
[Pending]
public sealed class LockMokuaiCommand : Command
{
    public LockMokuaiCommand(string uuid, bool needLock) { }
}
