using brav.vrk.battle.logic.framesynchr;

/// <summary>The key that identifies a command within a battle.</summary>
public readonly record struct FrameCommandBrief(uint frameNum, int actionType, long index)
{
    public FrameCommandBrief(FrameCommand command) : this(command.frameNum, command.action.type, command.action.index) { }
}
