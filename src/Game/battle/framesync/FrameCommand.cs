namespace brav.vrk.battle.logic.framesynchr;

/// <summary>An action and the frame in which it happens.</summary>
public sealed class FrameCommand
{
    public uint frameNum;
    public ProtoC.Action action;

    /// <summary>Takes a command from the pool.</summary>
    public static FrameCommand take(uint frameNum, ProtoC.Action action)
    {
        FrameCommand command = ClassObjectPool<FrameCommand>.getInstance().get();
        command.frameNum = frameNum;
        command.action = action;
        return command;
    }

    /// <summary>Releases the command to its pool.</summary>
    /// <param name="withAction">Releases the action too; nothing else may refer to it.</param>
    public void release(bool withAction)
    {
        if (withAction)
            ClassObjectPool<ProtoC.Action>.getInstance().release(action);
        action = null!;
        ClassObjectPool<FrameCommand>.getInstance().release(this);
    }

    public override string ToString() =>
        xstring.get().format("frameNum {0} type {1} index {2}", frameNum, action.type, action.index);
}
