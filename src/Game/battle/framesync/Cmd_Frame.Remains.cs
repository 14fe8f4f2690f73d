namespace brav.vrk.battle.logic.framesynchr.command;

public static partial class Cmd_Frame
{
    /// <summary>Has the local hero explore a boss's remains.</summary>
    public static void sendBoPi(Handle zongzi)
    {
        var action = ProtoC.Action.take(ActionType.AT_BOPI);
        (action.body.boPi ??= new()).zongzi = zongzi;
        FrameCommandUtils.sendAction(action);
    }
}
