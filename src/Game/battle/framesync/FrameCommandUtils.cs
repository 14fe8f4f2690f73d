namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>Sends what the local player does to all players.</summary>
[Pending]
public static class FrameCommandUtils
{
    /// <summary>Forgets what was sent last, so that the same may be sent again.</summary>
    public static void resetFilter() { }

    public static void sendAction(ProtoC.Action action) { }
}
