namespace brav.vrk.battle.logic.framesynchr.command;

// Using what stands on a floor: chests, holes, corpses, mechanisms, sleepers and merchants.
public static partial class Cmd_Frame
{
    public static void sendTriggerEvent(Handle eventHandle, bool hasTeam)
    {
        ProtoC.Action action = ClassObjectPool<ProtoC.Action>.getInstance().get();
        action.type = (byte)ActionType.AT_TRIGGER_EVENT;
        ProtoC.Action.BODY.TriggerEvent body = action.body.triggerEvent ??= new();
        body.eventUnitHandle = eventHandle;
        body.hasTeam = hasTeam;
        FrameCommandUtils.sendAction(action);
    }

    [Pending]
    public static void onTriggerEvent(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onWarning(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onBuyRandomGoods(Battle battle, uint frame, ProtoC.Action action) { }
}
