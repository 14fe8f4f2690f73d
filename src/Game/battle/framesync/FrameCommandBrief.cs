using brav.vrk.battle.logic.framesynchr;

/// <summary>What tells one command of a battle from another.</summary>
public readonly record struct FrameCommandBrief(uint frameNum, int actionType, long index)
{
    public FrameCommandBrief(FrameCommand command) : this(command.frameNum, command.action.type, command.action.index) { }
}
