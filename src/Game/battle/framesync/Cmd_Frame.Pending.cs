namespace brav.vrk.battle.logic.framesynchr.command;

public static partial class Cmd_Frame
{
    [Pending]
    public static void onBoPi(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onGemRevert(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onGuildSkillLevelUp(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onSelectCurse(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onSelectGemPlan(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onServerUpdateUnitBopiCount(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onSoulBind(Battle battle, uint frame, ProtoC.Action action) { }

    [Pending]
    public static void onTurnCompass(Battle battle, uint frame, ProtoC.Action action) { }
}
