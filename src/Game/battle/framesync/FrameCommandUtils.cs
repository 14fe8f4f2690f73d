namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>Sends what the local player does to all players.</summary>
[Pending]
public static class FrameCommandUtils
{
    public static void sendAction(ProtoC.Action action) { }
}
